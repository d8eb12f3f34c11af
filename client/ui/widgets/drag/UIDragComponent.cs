using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>A floating widget that is dragged freely and then glides to the nearer side of the screen.</summary>
public sealed class UIDragComponent : Component
{
    /// <summary>Anchored at the middle of the left edge.</summary>
    [Authored] public RectTransform? mDragTarget;

    /// <summary>Its insets narrow the width.</summary>
    [Authored] public RectTransform? mPanelTran;

    /// <summary>Its size stays inside the edges.</summary>
    [Authored] public RectTransform? mSelfTran;
    [Authored] public bool mEnableKeepSide = true;
    [Authored] public float mTweenDuration = 0.2f;
    [Authored] public int mTweenEase = Ease.OutBack;
    [Authored] public int mOffsetLeft, mOffsetRight, mOffsetTop, mOffsetBottom;

    private EventTriggerListener mListnener = null!;
    private Tween? m_Tweener;

    protected override void OnCreated()
    {
        mListnener = EventTriggerListener.Get(Owner);
        mListnener.onBeginDrag.Add(OnBeginDrag);
        mListnener.onDrag.Add(OnDrag);
        mListnener.onEndDrag.Add(OnEndDrag);
    }

    protected override void OnDisabled()
    {
        mListnener.SetLockClick(false);
        m_Tweener?.Kill();
    }

    private void OnBeginDrag(PointerEvent? e)
    {
        mListnener.SetLockClick(true);
        m_Tweener?.Kill();
    }

    private void OnDrag(PointerEvent? e)
    {
        if (e != null && AutoUIScale.s_UIScreenScale > 0)
            mDragTarget.OrNull()?.LocalPosition += new Vector3(e.Delta * AutoUIScale.s_UIScreenScale, 0);
    }

    private void OnEndDrag(PointerEvent? e)
    {
        mListnener.SetLockClick(false);
        if (!mEnableKeepSide || mDragTarget.OrNull() is not { } target)
            return;
        var (start, goal) = (target.AnchoredPosition, FindRest(target.AnchoredPosition));
        target.AnchoredPosition = start with { Y = goal.Y };
        m_Tweener = Tweens.Float(start.X, goal.X, mTweenDuration, x => target.OrNull()?.AnchoredPosition = goal with { X = x }).Ease(mTweenEase);
    }

    private Vector2 FindRest(Vector2 dropped)
    {
        var screen = Canvases.ScreenSize * AutoUIScale.s_UIScreenScale;
        var half = (mSelfTran.OrNull()?.Rect.Size ?? Vector2.Zero) / 2;
        int insets = mPanelTran.IsAlive() ? (int)mPanelTran.OffsetMin.X + (int)-mPanelTran.OffsetMax.X : 0;
        int width = (int)(screen.X - insets);
        int x = dropped.X <= width / 2 ? mOffsetLeft + (int)half.X : width - mOffsetRight - (int)half.X;

        int reach = (int)(screen.Y / 2) - (int)half.Y;
        int y = (int)dropped.Y < mOffsetBottom - reach ? mOffsetBottom - reach : Math.Min((int)dropped.Y, reach - mOffsetTop);
        return new Vector2(x, y);
    }
}
