namespace Client.UI;

/// <summary>The scrolling functions for scripts. They use the scroll view's normalized positions, from 0 to 1.</summary>
public partial class UIDynamicWarpContent
{
    private const float NearEnd = 0.1f;

    // The start of the list. Normalized positions count from the left and from the bottom.
    private float StartPosition => arrangement == Arrangement.Vertical ? 1 : 0;

    private float EndPosition => 1 - StartPosition;

    private float Range => content.IsAlive() && scrollRect.IsAlive() ? content.Rect.Size[Along] - scrollRect.Viewport.Rect.Size[Along] : 0;

    public bool IsMoveEnd() => Range - MathF.Max(0, Scrolled[Along]) < NearEnd;

    public void MoveToStart(bool immediately) => Move(StartPosition, immediately);

    public void MoveToEnd(bool immediately) => Move(EndPosition, immediately);

    /// <summary>
    /// Scrolls in proportion to the entry's number. As the entries differ in size, this is corrected so that the entry is always visible.
    /// </summary>
    public void MoveTo(int index, bool immediately)
    {
        if (dataCount == 0)
            return;
        ApplySizes();
        index = Math.Clamp(index, 0, dataCount - 1);
        float start = MathF.Abs(GetLocalPositionByIndex(index)[Along]), end = start + (HasSizes ? SizeOf(index) : Cell[Along]);
        float byNumber = index / MathF.Max(1, dataCount - 1) * Range;
        float scrolled = MathF.Min(start, MathF.Max(end - ViewSize[Along], byNumber));
        Move(float.Lerp(StartPosition, EndPosition, Range > 0 ? scrolled / Range : 0), immediately);
    }

    /// <summary>Scrolls a vertical list at once, just far enough to make the entry completely visible.</summary>
    public void MoveToEx(int index)
    {
        ApplySizes();
        if (index < 0 || index >= dataCount || arrangement != Arrangement.Vertical || Range <= 0)
            return;

        float top = -GetLocalPositionByIndex(index).Y;
        float atBottom = top + SizeOf(index) - scrollRect!.Viewport.Rect.Height;
        if (Scrolled.Y > top || Scrolled.Y < atBottom)
            Move(1 - (Scrolled.Y < atBottom ? atBottom : top) / Range, immediately: true);
    }

    private void Move(float target, bool immediately)
    {
        m_MoveTargetPos = target;
        m_IsMove = !immediately;
        if (!immediately)
            return;
        ApplySizes();
        Jump(target);
        if (HasViewMoved)
            ShowView();
    }

    private void StepMove()
    {
        // If everything fits into the visible area, there is nothing to scroll, so the movement ends at once.
        m_IsMove = Range > 0;
        Jump(m_IsMove ? StepMove(scrollRect!.NormalizedPosition[Along]) : m_MoveTargetPos);
        if (HasViewMoved)
            ShowView();
    }

    private void Jump(float position)
    {
        if (Range > 0)
            SetNormalizedPosition(position);
        else
            Scrolled = With(Scrolled, Along, 0);
    }
}
