/*
 * Measures children and then places them, one axis at a time. CalculateInput sums the children's
 * sizes along MainAxis and takes the largest across it. SetLayout then places them one after
 * another on MainAxis, or each on its own across it. CalculateInput has to run first for an axis,
 * because PlaceInLine divides the space by the group's totals.
 */
namespace Engine.UI;

/// <summary>Base of groups that arrange their children in a row or column.</summary>
public abstract class LineLayoutGroup : LayoutGroup
{
    [Authored] private float _spacing;
    [Authored] private bool _controlWidth = true;
    [Authored] private bool _controlHeight = true;
    [Authored] private bool _expandWidth;
    [Authored] private bool _expandHeight;

    /// <summary>The gap between neighbours.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>When true, children get their preferred width; otherwise they keep their own.</summary>
    public bool ControlWidth
    {
        get => _controlWidth;
        set => Set(ref _controlWidth, value);
    }

    public bool ControlHeight
    {
        get => _controlHeight;
        set => Set(ref _controlHeight, value);
    }

    /// <summary>When true, the children share all available space.</summary>
    public bool ExpandWidth
    {
        get => _expandWidth;
        set => Set(ref _expandWidth, value);
    }

    public bool ExpandHeight
    {
        get => _expandHeight;
        set => Set(ref _expandHeight, value);
    }

    /// <summary>0 for a row, 1 for a column.</summary>
    private protected abstract int MainAxis { get; }

    private bool Controls(int axis) => axis == 0 ? _controlWidth : _controlHeight;

    private bool Expands(int axis) => axis == 0 ? _expandWidth : _expandHeight;

    /// <summary>
    /// On an axis without control, the minimum and preferred size are both the child's present
    /// size, so its slot can't shrink. With expansion it still gets a flexible share of at least 1,
    /// so the slot may grow around it.
    /// </summary>
    private (float Min, float Preferred, float Flexible) Wishes(RectTransform child, int axis)
    {
        bool controls = Controls(axis);
        float own = child.Rect.Size[axis];
        float flexible = controls ? LayoutSizes.Flexible(child, axis) : 0;
        return (controls ? LayoutSizes.Min(child, axis) : own, controls ? LayoutSizes.Preferred(child, axis) : own, Expands(axis) ? MathF.Max(1, flexible) : flexible);
    }

    public override void CalculateInput(int axis)
    {
        base.CalculateInput(axis);
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in LaidOutChildren)
        {
            var wish = Wishes(child, axis);
            if (axis == MainAxis)
            {
                min += wish.Min + _spacing;
                preferred += wish.Preferred + _spacing;
                flexible += wish.Flexible;
            }
            else
            {
                min = MathF.Max(min, wish.Min);
                preferred = MathF.Max(preferred, wish.Preferred);
                flexible = MathF.Max(flexible, wish.Flexible);
            }
        }
        // The loop added one gap per child, but n children have only n - 1 gaps. Without children
        // there is none to take back.
        if (axis == MainAxis && LaidOutChildren.Count > 0)
        {
            min -= _spacing;
            preferred -= _spacing;
        }
        float padding = PaddingOn(axis);
        SetTotals(axis, min + padding, MathF.Max(min, preferred) + padding, flexible);
    }

    public override void SetLayout(int axis)
    {
        if (axis == MainAxis)
            PlaceInLine(axis);
        else
            PlaceAcross(axis);
    }

    private void PlaceAcross(int axis)
    {
        float room = RectTransform.Rect.Size[axis] - PaddingOn(axis);
        foreach (var child in LaidOutChildren)
        {
            var wish = Wishes(child, axis);
            // The upper limit is raised to at least the minimum, since Math.Clamp throws if the
            // limits cross. With a minimum of 20 and a preferred size of 60, a room of 100 gives
            // 60, or 100 if flexible, and a room of 10 gives 20.
            float size = Math.Clamp(room, wish.Min, MathF.Max(wish.Min, wish.Flexible > 0 ? room : wish.Preferred));
            PlaceChild(child, axis, StartOffset(axis, size), Controls(axis) ? size : null);
        }
    }

    private void PlaceInLine(int axis)
    {
        float size = RectTransform.Rect.Size[axis];
        float min = MinSize(axis), preferred = PreferredSize(axis), flexible = FlexibleSize(axis);
        float left = MathF.Max(0, size - preferred);
        // Only space beyond the preferred total is shared: 300 available, 200 preferred and 4
        // shares give 25 per share.
        float perShare = flexible > 0 ? left / flexible : 0;
        // How far all children grow from minimum to preferred: totals of 100 and 200 in a size of
        // 150 give 0.5. Equal totals give 1, which avoids a division by zero.
        float part = preferred > min ? Math.Clamp((size - min) / (preferred - min), 0, 1) : 1;
        // Flexible children use up the spare space, so the line starts at the padding. Otherwise
        // the line is aligned as a block.
        float position = flexible > 0 && left > 0 ? FirstPadding(axis) : StartOffset(axis, MathF.Max(min, MathF.Min(preferred, size)) - PaddingOn(axis));
        foreach (var child in LaidOutChildren)
        {
            var wish = Wishes(child, axis);
            float length = wish.Min + (wish.Preferred - wish.Min) * part + wish.Flexible * perShare;
            bool controls = Controls(axis);
            // A child that keeps its size is moved within its slot: 60 in a slot of 100 at
            // alignment 0.5 shifts by 20.
            float shift = controls ? 0 : (length - child.Rect.Size[axis]) * AlignmentOn(axis);
            PlaceChild(child, axis, position + shift, controls ? length : null);
            position += length + _spacing;
        }
    }
}
