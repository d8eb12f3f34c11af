/*
 * Resizes its own rectangle to the minimum or preferred size of its content, separately for each
 * axis. Changed modes, enabling and changes of the rectangle only mark it for LayoutRebuild; the
 * size itself is set in SetLayout.
 */
namespace Engine.UI;

/// <summary>
/// Unconstrained must stay first: as the value 0 it is the default of both fields, so a new
/// component changes no size.
/// </summary>
public enum FitMode { Unconstrained, MinSize, PreferredSize }

/// <summary>Adjusts the rectangle of its object to the size of its content.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class ContentSizeFitter : Component, ILayoutSelfController
{
    [Authored] private FitMode _horizontalFit;
    [Authored] private FitMode _verticalFit;

    public FitMode HorizontalFit
    {
        get => _horizontalFit;
        set => Set(ref _horizontalFit, value);
    }

    public FitMode VerticalFit
    {
        get => _verticalFit;
        set => Set(ref _verticalFit, value);
    }

    private void Set(ref FitMode field, FitMode value)
    {
        if (field == value)
            return;
        field = value;
        LayoutRebuild.Mark((RectTransform)Transform);
    }

    public void SetLayout(int axis)
    {
        var mode = axis == 0 ? _horizontalFit : _verticalFit;
        // An unconstrained axis keeps the size it has.
        if (mode == FitMode.Unconstrained)
            return;
        var rect = (RectTransform)Transform;
        rect.SetSize(axis, mode == FitMode.MinSize ? LayoutSizes.Min(rect, axis) : LayoutSizes.Preferred(rect, axis));
    }

    protected internal override void OnEnabled() => LayoutRebuild.Mark((RectTransform)Transform);

    protected internal override void OnRectChanged() => LayoutRebuild.Mark((RectTransform)Transform);
}
