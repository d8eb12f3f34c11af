using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The position and size of an interface element. Anchors attach its rectangle to that of its parent, so that it follows when the parent's rectangle
/// changes. Anchors and pivot are fractions of a rectangle; (0, 0) is its lower left corner.
/// </summary>
public sealed partial class RectTransform : Transform, IFilledFromData
{
    private const int MostChanges = 1_000_000;

    private static readonly List<RectTransform> s_changed = [];
    private static bool s_telling;

    [Authored] private Vector2 _anchorMin = new(0.5f);
    [Authored] private Vector2 _anchorMax = new(0.5f);
    [Authored] private Vector2 _pivot = new(0.5f);
    [Authored] private Vector2 _anchoredPosition;
    [Authored] private Vector2 _sizeDelta = new(100);
    private Rect _rect = new(-50, -50, 100, 100);

    // Components on this object that drawing needs often, so that it needn't search for them.
    internal Canvas? Canvas;
    internal CanvasGroup? Group;
    internal CanvasRenderer? Renderer;
    internal StencilMask? Mask;

    /// <summary>Creates a new interface object.</summary>
    public static RectTransform New(string name, Transform? parent = null)
    {
        var made = new SceneObject(name, parent, new RectTransform());
        if (parent != null)
            made.Layer = parent.Owner.Layer;
        return (RectTransform)made.Transform;
    }

    public RectTransform? ParentRect => Parent as RectTransform;

    /// <summary>The rectangle in local units. The pivot is at (0, 0).</summary>
    public Rect Rect => _rect;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>
    /// How much larger the rectangle is than the area between its anchors. If the anchors are a single point, this is the rectangle's size.
    /// </summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>The position of the lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set
        {
            var change = value - OffsetMin;
            _sizeDelta -= change;
            _anchoredPosition += change * (Vector2.One - _pivot);
            Apply();
        }
    }

    /// <summary>The position of the upper right corner relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var change = value - OffsetMax;
            _sizeDelta += change;
            _anchoredPosition += change * _pivot;
            Apply();
        }
    }

    /// <summary>Makes the rectangle fill its parent, except for these margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        _sizeDelta = new Vector2(-left - right, -bottom - top);
        _anchoredPosition = new Vector2(left, bottom) + _sizeDelta * _pivot;
        Apply();
    }

    /// <summary>Sets anchors, pivot, position and size together. Both anchors and the pivot get the same value.</summary>
    public void Place(Vector2 anchor, Vector2 position, Vector2 size) => Place(anchor, anchor, position, size);

    public void Place(Vector2 anchor, Vector2 pivot, Vector2 position, Vector2 size)
    {
        _anchorMin = _anchorMax = anchor;
        _pivot = pivot;
        _anchoredPosition = position;
        _sizeDelta = size;
        Apply();
    }

    /// <summary>Sets the size along one axis (0 horizontal, 1 vertical), whatever the anchors are.</summary>
    public void SetSize(int axis, float size)
    {
        float span = (ParentRect?._rect.Size ?? Vector2.Zero)[axis] * (_anchorMax[axis] - _anchorMin[axis]);
        var delta = _sizeDelta;
        delta[axis] = size - span;
        SizeDelta = delta;
    }

    /// <summary>
    /// Attaches the rectangle to one edge of its parent, with a distance and a size: for axis 0 to the left edge, for axis 1 to the lower one. With
    /// fromEnd it is the right or the upper edge.
    /// </summary>
    public void SetInset(int axis, float inset, float size, bool fromEnd = false)
    {
        _anchorMin[axis] = _anchorMax[axis] = fromEnd ? 1 : 0;
        _sizeDelta[axis] = size;
        _anchoredPosition[axis] = fromEnd ? -inset - size * (1 - _pivot[axis]) : inset + size * _pivot[axis];
        Apply();
    }

    /// <summary>Returns the corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var matrix = LocalToWorld;
        corners[0] = Vector3.Transform(new Vector3(_rect.X, _rect.Y, 0), matrix);
        corners[1] = Vector3.Transform(new Vector3(_rect.X, _rect.YMax, 0), matrix);
        corners[2] = Vector3.Transform(new Vector3(_rect.XMax, _rect.YMax, 0), matrix);
        corners[3] = Vector3.Transform(new Vector3(_rect.XMax, _rect.Y, 0), matrix);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Apply();
    }

    /// <summary>Recalculates the rectangle and those of all children that depend on it, then notifies the components.</summary>
    private void Apply()
    {
        Refit();
        TellChanged();
    }

    private void Refit()
    {
        var parent = ParentRect?._rect ?? default;
        var size = parent.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        var position = new Vector3(AnchorPoint(parent) + _anchoredPosition, StoredLocalPosition.Z);
        if (position != StoredLocalPosition)
        {
            StoreLocalPosition(position);
            MarkStale();
        }

        var rect = new Rect(-_pivot * size, size);
        if (rect == _rect)
            return;
        _rect = rect;
        s_changed.Add(this);
        for (int i = 0; i < ChildCount; i++)
            if (GetChild(i) is RectTransform child)
                child.Refit();
    }

    public override Vector3 Anchor => new(AnchorPoint(ParentRect?._rect ?? default), 0);

    /// <summary>The place in the parent's local space from which <see cref="AnchoredPosition"/> is measured.</summary>
    private Vector2 AnchorPoint(Rect parent) => parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);

    // The callbacks may change further rectangles. These are added to the end of the list and notified in the same loop.
    private static void TellChanged()
    {
        if (s_telling)
            return;
        s_telling = true;
        for (int i = 0; i < s_changed.Count; i++)
        {
            if (i == MostChanges)
            {
                Log.Error($"{s_changed[i].Owner.Path}: rectangles that change each other find no end");
                break;
            }
            if (s_changed[i].IsAlive())
                s_changed[i].TellOwnComponents();
        }
        s_changed.Clear();
        s_telling = false;
    }

    private void TellOwnComponents()
    {
        for (int i = 1; i < Owner.ComponentCount; i++)
        {
            var component = Owner.GetComponentAt(i);
            if (component.Class.Has(Callbacks.RectChanged) && component.IsActiveAndEnabled)
                component.Guard(static c => c.OnRectChanged(), nameof(OnRectChanged));
        }
    }

    protected override void OnParentSet() => Apply();

    protected override void OnChildrenChanged()
    {
        Canvases.MarkTreeStale(this);
        Canvases.MarkOrderStale();
        LayoutRebuild.Mark(this);
    }

    protected internal override void OnEnabled() => LayoutRebuild.Mark(ParentRect);

    protected internal override void OnDisabled() => LayoutRebuild.Mark(ParentRect);

    void IFilledFromData.OnFilled() => Apply();

    protected override void OnLocalPositionSet()
        => _anchoredPosition = StoredLocalPosition.XY() - AnchorPoint(ParentRect?._rect ?? default);

    internal override Transform NewOfSameKind() => new RectTransform();

    internal override void CopyPlaceFrom(Transform other)
    {
        base.CopyPlaceFrom(other);
        if (other is not RectTransform rect)
            return;
        _anchorMin = rect._anchorMin;
        _anchorMax = rect._anchorMax;
        _pivot = rect._pivot;
        _anchoredPosition = rect._anchoredPosition;
        _sizeDelta = rect._sizeDelta;
    }
}
