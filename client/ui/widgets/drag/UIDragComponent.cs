using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A floating widget that the player can drag anywhere. When released, it glides to the nearer side of the screen, and it stays at that side when the
/// screen size changes.
/// </summary>
public sealed class UIDragComponent : Component
{
    /// <summary>The object that is moved. It must be anchored at the middle of the left edge.</summary>
    [Authored] public RectTransform? mDragTarget;

    /// <summary>The panel around the widget. Its left and right insets reduce the available width.</summary>
    [Authored] public RectTransform? mPanelTran;

    /// <summary>Its size is used to keep the widget completely on the screen.</summary>
    [Authored] public RectTransform? mSelfTran;
    [Authored] public bool mEnableKeepSide = true;
    [Authored] public float mTweenDuration = 0.2f;
    [Authored] public int mTweenEase = Ease.OutBack;
    [Authored] public int mOffsetLeft, mOffsetRight, mOffsetTop, mOffsetBottom;

    private EventTriggerListener mListnener = null!;
    private Tween? m_Tweener;

    /// <summary>The room for which the widget was placed last; null before the first drag and during a drag.</summary>
    private Room? m_RestsIn;
    private bool m_IsRight;
    private bool m_IsDragged;

    /// <summary>The area in which the widget may be, in interface units: horizontally from the left edge, vertically from the middle.</summary>
    private readonly record struct Room(int Left, int Right, int Bottom, int Top, int Width);

    protected override void OnCreated()
    {
        mListnener = EventTriggerListener.Get(Owner);
        mListnener.onBeginDrag.Add(OnBeginDrag);
        mListnener.onDrag.Add(OnDrag);
        mListnener.onEndDrag.Add(OnEndDrag);
    }

    protected override void OnUpdate()
    {
        if (m_RestsIn is not { } before || FindRoom() is var room && room == before || mDragTarget.OrNull() is not { } target)
            return;
        m_Tweener?.Kill();
        m_RestsIn = room;
        target.AnchoredPosition = FindRest(target.AnchoredPosition, room);
    }

    protected override void OnDisabled()
    {
        OnEndDrag(null);
        m_Tweener?.Complete();
    }

    private void OnBeginDrag(PointerEvent? e)
    {
        // The release at the end of a drag must not count as a click. The lock is never removed: it doesn't affect plain clicks, and after a drag
        // that was ended by hiding the widget, the release still follows.
        mListnener.SetLockClick(true);
        if (!IsActiveAndEnabled)
            return;
        m_Tweener?.Kill();
        m_RestsIn = null;
        m_IsDragged = true;
    }

    private void OnDrag(PointerEvent? e)
    {
        if (e == null || AutoUIScale.s_UIScreenScale <= 0)
            return;

        // The widget was hidden for a moment during the drag, which ended it. The drag begins again.
        if (!m_IsDragged)
            OnBeginDrag(e);
        if (!m_IsDragged)
            return;
        mDragTarget.OrNull()?.LocalPosition += new Vector3(e.Delta * AutoUIScale.s_UIScreenScale, 0);
    }

    private void OnEndDrag(PointerEvent? e)
    {
        if (!m_IsDragged)
            return;
        m_IsDragged = false;
        if (mDragTarget.OrNull() is not { } target)
            return;
        var room = FindRoom();
        m_RestsIn = room;
        if (!mEnableKeepSide)
            return;
        m_IsRight = target.AnchoredPosition.X > room.Width / 2;
        var (start, goal) = (target.AnchoredPosition, FindRest(target.AnchoredPosition, room));
        target.AnchoredPosition = start with { Y = goal.Y };
        m_Tweener = Tweens.Float(start.X, goal.X, mTweenDuration, x => target.OrNull()?.AnchoredPosition = goal with { X = x }).Ease(mTweenEase);
    }

    private Room FindRoom()
    {
        var screen = Canvases.ScreenSize * AutoUIScale.s_UIScreenScale;
        var half = (mSelfTran.OrNull()?.Rect.Size ?? Vector2.Zero) / 2;
        int insets = mPanelTran.IsAlive() ? (int)mPanelTran.OffsetMin.X + (int)-mPanelTran.OffsetMax.X : 0;
        int width = (int)(screen.X - insets);
        int reach = (int)(screen.Y / 2) - (int)half.Y;
        return new Room(mOffsetLeft + (int)half.X, width - mOffsetRight - (int)half.X, mOffsetBottom - reach, reach - mOffsetTop, width);
    }

    private Vector2 FindRest(Vector2 place, in Room room)
    {
        int y = (int)place.Y < room.Bottom ? room.Bottom : Math.Min((int)place.Y, room.Top);
        float x = !mEnableKeepSide ? MathF.Max(room.Left, MathF.Min(place.X, room.Right)) : m_IsRight ? room.Right : room.Left;
        return new Vector2(x, y);
    }
}
