using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Fades all elements below its object together and decides whether they react to input. Elements with an alpha of 0 still receive the pointer.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class CanvasGroup : Component, IRaycastFilter
{
    [Authored] private float _alpha = 1;
    [Authored] private bool _interactable = true;
    [Authored] private bool _blocksRaycasts = true;
    [Authored] private bool _ignoreParentGroups;

    public float Alpha
    {
        get => _alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_alpha == value)
                return;
            _alpha = value;
            MarkStale();
        }
    }

    /// <summary>When false, the controls below are disabled and also look disabled.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            foreach (var control in Owner.GetComponentsInChildren<Selectable>())
                control.OnGroupChanged();
        }
    }

    /// <summary>When false, the pointer ignores everything below.</summary>
    public bool BlocksRaycasts
    {
        get => _blocksRaycasts;
        set => _blocksRaycasts = value;
    }

    public bool IgnoreParentGroups
    {
        get => _ignoreParentGroups;
        set
        {
            _ignoreParentGroups = value;
            MarkStale();
        }
    }

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => _blocksRaycasts;

    /// <summary>Returns whether all groups above a place allow its controls to react.</summary>
    internal static bool AllowsInput(Transform from)
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (at is not RectTransform { Group: { IsActiveAndEnabled: true } group })
                continue;
            if (!group._interactable)
                return false;
            if (group._ignoreParentGroups)
                return true;
        }
        return true;
    }

    private void MarkStale() => Canvases.MarkAllBelow(Transform);

    /// <summary>Returns the combined alpha of all groups above a place.</summary>
    internal static float AlphaAbove(Transform at)
    {
        float alpha = 1;
        for (var above = at.Parent; above != null; above = above.Parent)
        {
            if (above is not RectTransform { Group: { IsActiveAndEnabled: true } group })
                continue;
            alpha *= group._alpha;
            if (group._ignoreParentGroups)
                break;
        }
        return alpha;
    }

    protected internal override void OnCreated() => ((RectTransform)Transform).Group = this;

    protected internal override void OnEnabled() => MarkStale();

    protected internal override void OnDisabled() => MarkStale();

    protected internal override void OnDestroyed()
    {
        var rect = (RectTransform)Transform;
        if (rect.Group == this)
            rect.Group = null;
    }
}
