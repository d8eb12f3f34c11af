using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Base of all components that arrange the children of their object. It finds the children that take part and stores the total sizes.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    [Authored] private Vector4 _padding;
    [Authored] private TextAlignment _childAlignment;
    private Vector2 _min;
    private Vector2 _preferred;
    private Vector2 _flexible;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The space that stays free at the edges: left, bottom, right, top.</summary>
    public Vector4 Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    public TextAlignment ChildAlignment
    {
        get => _childAlignment;
        set => Set(ref _childAlignment, value);
    }

    /// <summary>The active children that take part in the layout, in order. Updated in each horizontal pass.</summary>
    protected List<RectTransform> LaidOutChildren { get; } = [];

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SetDirty();
    }

    public void SetDirty()
    {
        if (IsActiveAndEnabled)
            LayoutRebuild.Mark(RectTransform);
    }

    public virtual void CalculateInput(int axis)
    {
        if (axis == 0)
            FindChildren();
    }

    private void FindChildren()
    {
        LaidOutChildren.Clear();
        for (int i = 0; i < RectTransform.ChildCount; i++)
            if (RectTransform.GetChild(i) is RectTransform child && child.Owner.ActiveSelf && !IsOutside(child))
                LaidOutChildren.Add(child);
    }

    private static bool IsOutside(RectTransform child)
    {
        for (int i = 1; i < child.Owner.ComponentCount; i++)
            if (child.Owner.GetComponentAt(i) is ILayoutIgnorer { IgnoresLayout: true })
                return true;
        return false;
    }

    public abstract void SetLayout(int axis);

    /// <summary>Sets the sizes of the group itself along an axis.</summary>
    protected void SetTotals(int axis, float min, float preferred, float flexible)
    {
        _min[axis] = min;
        _preferred[axis] = preferred;
        _flexible[axis] = flexible;
    }

    public float MinSize(int axis) => _min[axis];

    public float PreferredSize(int axis) => _preferred[axis];

    public float FlexibleSize(int axis) => _flexible[axis];

    /// <summary>0 for left or top, 0.5 for the middle, 1 for right or bottom.</summary>
    protected float AlignmentOn(int axis) => (axis == 0 ? (int)_childAlignment % 3 : (int)_childAlignment / 3) * 0.5f;

    /// <summary>The padding at both ends of an axis together.</summary>
    protected float PaddingOn(int axis) => _padding[axis] + _padding[axis + 2];

    /// <summary>The padding at the end where the children start: left or top.</summary>
    protected float FirstPadding(int axis) => axis == 0 ? _padding.X : _padding.W;

    /// <summary>Returns where content of this size starts, measured from the left or top edge.</summary>
    protected float StartOffset(int axis, float contentSize)
    {
        float free = RectTransform.Rect.Size[axis] - PaddingOn(axis) - contentSize;
        return FirstPadding(axis) + free * AlignmentOn(axis);
    }

    /// <summary>Places a child at a distance from the left or top edge.</summary>
    protected static void PlaceChild(RectTransform child, int axis, float position, float? size = null)
    {
        // Positions are measured from the upper left corner.
        float length = size ?? child.Rect.Size[axis];
        child.SetInset(axis, position, length, fromEnd: axis == 1);
    }

    protected internal override void OnEnabled() => SetDirty();

    protected internal override void OnDisabled() => LayoutRebuild.Mark(RectTransform);

    protected internal override void OnRectChanged() => SetDirty();
}
