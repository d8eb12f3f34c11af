using System.Numerics;

namespace Client.UI;

/// <summary>The scrolling functions for scripts, immediate or smooth. While the list has a header, only <see cref="MoveToEx"/> works.</summary>
public partial class UIWarpContent
{
    /// <summary>Called with the scroll view's normalized position when the list comes to rest.</summary>
    public delegate void OnMoveStop(float x, float y);

    /// <summary>Below this speed, in units per second, the list counts as resting.</summary>
    private const float RestingSpeed = 10;
    private const float NearEnd = 0.1f;

    public OnMoveStop? onMoveStop;

    private float mAnotherMoveTargetPos;
    private bool m_ScrollRectMoving;

    /// <summary>How far the list can scroll.</summary>
    private Vector2 Range => content.IsAlive()
        ? Vector2.Max(content.Rect.Size - Vector2.Max(rectTran.Rect.Size, scrollRect.OrNull()?.Viewport.Rect.Size ?? default), Vector2.Zero)
        : default;

    /// <summary>The position of the content. In a horizontal list it is negative.</summary>
    public float GetCurMovePos() => content.OrNull()?.AnchoredPosition[Along] ?? 0;

    public bool IsMoveEnd() => scrollRect.IsAlive() && MathF.Abs(scrollRect.NormalizedPosition[Along] - Across) < NearEnd;

    /// <summary>Scrolls to an entry. About half of the line before it stays visible.</summary>
    public void MoveTo(int index, bool immediately)
    {
        if (dataCount > 0)
            MoveOnBothAxes(CellOf(Math.Clamp(index, 0, dataCount - 1)) * Pitch - Vector2.Max(Cell - Gap, Vector2.Zero) / 2, immediately);
    }

    /// <summary>Scrolls just far enough to make the entry visible.</summary>
    public void MoveToEx(int index, bool immediately)
    {
        if (dataCount == 0)
            return;
        float start = Math.Clamp(index, 0, dataCount - 1) / PerLine * Pitch[Along] + Header[Along];
        float atFarEdge = start + Pitch[Along] - rectTran.Rect.Size[Along];
        if (Scrolled[Along] > start)
            Move(start, immediately);
        else if (Scrolled[Along] < atFarEdge)
            Move(atFarEdge, immediately);
    }

    public void MoveToStart(bool immediately) => MoveOnBothAxes(Vector2.Zero, immediately);

    public void MoveToEnd(bool immediately) => MoveOnBothAxes(Range, immediately);

    /// <param name="targetPos">A position as <see cref="GetCurMovePos"/> returns it.</param>
    public void MoveToPos(float targetPos, bool immediately)
    {
        if (!m_ShowSpecialNode)
            Move(arrangement == Arrangement.Vertical ? targetPos : -targetPos, immediately);
    }

    private void MoveOnBothAxes(Vector2 target, bool immediately)
    {
        if (m_ShowSpecialNode)
            return;
        mAnotherMoveTargetPos = Math.Clamp(target[Across], 0, Range[Across]);
        if (immediately && anotherDirViweLimit)
            Scrolled = With(Scrolled, Across, mAnotherMoveTargetPos);
        Move(target[Along], immediately);
    }

    private void Move(float target, bool immediately)
    {
        // If the player has just flung the list, the remaining speed would carry it past the target.
        scrollRect.OrNull()?.StopMovement();
        m_MoveTargetPos = Math.Clamp(target, 0, Range[Along]);
        m_IsMove = !immediately;
        if (!immediately)
            return;
        Scrolled = With(Scrolled, Along, m_MoveTargetPos);
        ShowView();
    }

    private void StepMove()
    {
        // Entries may have been removed since the movement began.
        m_MoveTargetPos = MathF.Min(m_MoveTargetPos, Range[Along]);
        var scrolled = With(Scrolled, Along, StepMove(Scrolled[Along]));
        if (anotherDirViweLimit)
            scrolled[Across] = Ease(scrolled[Across], mAnotherMoveTargetPos);
        Scrolled = scrolled;
        ShowView();
    }

    private void WatchForRest()
    {
        if (!scrollRect.IsAlive())
            return;
        bool wasMoving = m_ScrollRectMoving;
        m_ScrollRectMoving = MathF.Abs(scrollRect.Velocity.X) > RestingSpeed || MathF.Abs(scrollRect.Velocity.Y) > RestingSpeed;
        if (wasMoving && !m_ScrollRectMoving)
            onMoveStop?.Invoke(scrollRect.HorizontalNormalizedPosition, scrollRect.VerticalNormalizedPosition);
    }
}
