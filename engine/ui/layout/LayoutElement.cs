/*
 * Supplies fixed layout sizes from its fields, with X for axis 0 and Y for axis 1. Each changed
 * value, as well as enabling or disabling the component, marks the rectangle for LayoutRebuild,
 * since the sizes are only read during a layout.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Sets the layout sizes of its object and overrides those of its other components. Negative values don't override anything.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class LayoutElement : Component, ILayoutElement, ILayoutIgnorer
{
    /// <summary>
    /// The default of -1 leaves the decision to other components, whereas 0 is a real size and
    /// overrides them.
    /// </summary>
    [Authored] private Vector2 _min = new(-1);
    [Authored] private Vector2 _preferred = new(-1);
    [Authored] private Vector2 _flexible = new(-1);
    [Authored] private bool _ignoresLayout;

    public Vector2 Min
    {
        get => _min;
        set => Set(ref _min, value);
    }

    public Vector2 Preferred
    {
        get => _preferred;
        set => Set(ref _preferred, value);
    }

    public Vector2 Flexible
    {
        get => _flexible;
        set => Set(ref _flexible, value);
    }

    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set => Set(ref _ignoresLayout, value);
    }

    /// <summary>
    /// Ranks above the interface's default of 0, so a size set here wins even when another
    /// component asks for more.
    /// </summary>
    public int LayoutPriority => 1;

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        LayoutRebuild.Mark((RectTransform)Transform);
    }

    /// <summary>
    /// The sizes are plain fields, so there is nothing to prepare.
    /// </summary>
    public void CalculateInput(int axis)
    {
    }

    public float MinSize(int axis) => _min[axis];

    public float PreferredSize(int axis) => _preferred[axis];

    public float FlexibleSize(int axis) => _flexible[axis];

    protected internal override void OnEnabled() => LayoutRebuild.Mark((RectTransform)Transform);

    protected internal override void OnDisabled() => LayoutRebuild.Mark((RectTransform)Transform);
}
