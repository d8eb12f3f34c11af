using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Clips the elements below its object to the object's rectangle. With nested masks, only the area inside all of them is visible.</summary>
[NeedsTransform(typeof(RectTransform))]
public class RectMask : Component, IRaycastFilter
{
    private static readonly List<RectMask> s_active = [];
    private static readonly List<RectMask> s_above = [];

    private readonly List<MaskableGraphic> _graphics = [];
    private int _seenVersion = -1;
    private Rect _clip;
    private bool _applied;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>
    /// Returns the nearest enabled mask at or above a place. The search ends at a canvas with its own sorting order, which masks don't affect.
    /// </summary>
    public static RectMask? FindAbove(Transform from)
    {
        for (Transform? at = from; at != null; at = at.Parent)
        {
            if (at.Owner.GetComponent<RectMask>() is { IsActiveAndEnabled: true } mask)
                return mask;
            if (at is RectTransform { Canvas: { OverrideSorting: true } })
                return null;
        }
        return null;
    }

    /// <summary>Returns the area that lies inside all given masks, in the space of the root canvas.</summary>
    /// <returns>False if they have no common area. Then nothing is visible.</returns>
    public static bool TryIntersect(IReadOnlyList<RectMask> masks, out Rect clip)
    {
        clip = default;
        if (masks.Count == 0)
            return false;
        clip = masks[0].FindCanvasRect();
        for (int i = 1; i < masks.Count; i++)
            clip = clip.Intersect(masks[i].FindCanvasRect());
        return clip is { Width: > 0, Height: > 0 };
    }

    /// <summary>Returns the mask's rectangle in the space of the root canvas.</summary>
    public Rect FindCanvasRect()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        RectTransform.GetWorldCorners(corners);
        if (Canvases.FindAbove(Transform)?.Root is { } root)
            foreach (ref var corner in corners)
                corner = root.Transform.InverseTransformPoint(corner);
        var min = Vector2.Min(corners[0].XY(), corners[2].XY());
        return Rect.FromMinMax(min, Vector2.Max(corners[0].XY(), corners[2].XY()));
    }

    internal void Add(MaskableGraphic graphic)
    {
        _graphics.Add(graphic);
        _seenVersion = -1;
    }

    internal void Remove(MaskableGraphic graphic)
    {
        _graphics.Remove(graphic);
        if (graphic.Renderer.IsAlive())
            graphic.Renderer.DisableRectClipping();
    }

    internal void Apply(MaskableGraphic graphic) => graphic.Renderer.EnableRectClipping(_clip);

    internal static void UpdateAll()
    {
        for (int i = 0; i < s_active.Count; i++)
            s_active[i].Guard(static c => ((RectMask)c).UpdateClipping(), nameof(UpdateClipping));
    }

    /// <summary>Updates the clipping of the graphics if this mask or one above it has moved. Called once per frame, after the layouts.</summary>
    protected virtual void UpdateClipping()
    {
        int version = FindVersion();
        if (version == _seenVersion && _applied)
            return;
        _seenVersion = version;
        _applied = true;

        TryIntersect(s_above, out _clip);
        foreach (var graphic in _graphics)
            Apply(graphic);
    }

    // Also fills s_above with this mask and those above it, the nearest first.
    private int FindVersion()
    {
        s_above.Clear();
        int version = _graphics.Count;
        for (var mask = this; mask != null; mask = mask.Transform.Parent is { } parent && !EndsReach(mask.Transform) ? FindAbove(parent) : null)
        {
            s_above.Add(mask);
            version = HashCode.Combine(version, mask.Transform.Version, mask.RectTransform.Rect);
        }
        return HashCode.Combine(version, Canvases.FindAbove(Transform)?.Root.Transform.Version);
    }

    private static bool EndsReach(Transform at) => at is RectTransform { Canvas: { OverrideSorting: true } };

    public virtual bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => RectTransform.ContainsScreenPoint(screenPoint, camera);

    protected internal override void OnEnabled()
    {
        s_active.Add(this);
        TellBelow();
    }

    protected internal override void OnDisabled()
    {
        s_active.Remove(this);
        TellBelow();
    }

    private void TellBelow()
    {
        foreach (var graphic in Owner.GetComponentsInChildren<MaskableGraphic>())
            graphic.RecalculateClipping();
    }
}
