using Engine.UI;

namespace Client.UI;

/// <summary>Arranges a list along an arc: the further an item is from a centre line, the further a part of it is moved sideways.</summary>
public sealed class UIWarpContentItemOffset : Component
{
    public enum OffsetDirection { Left, Right }

    private const float LeastMove = 0.1f;

    /// <summary>The content of the list.</summary>
    [Authored] public RectTransform? mStandardTran;
    [Authored] public float mCenterOffsetY;

    /// <summary>The radius of the arc.</summary>
    [Authored] public float mRange = 500;

    /// <summary>The rectangle that is moved.</summary>
    [Authored] public RectTransform? mRootTran;
    [Authored] public RectTransform? mTran;
    [Authored] public OffsetDirection m_OffsetDir = OffsetDirection.Right;
    [Authored] public float mOffsetX;

    private float mLastHeight = float.MinValue;
    private float mLastSelfHeight = float.MinValue;

    public void UpdateOffset()
    {
        mTran ??= Transform as RectTransform;
        if (!mStandardTran.IsAlive() || !mTran.IsAlive() || !mRootTran.IsAlive())
            return;
        float height = mStandardTran.AnchoredPosition.Y, ownHeight = mTran.AnchoredPosition.Y;
        if (MathF.Abs(height - mLastHeight) < LeastMove && MathF.Abs(ownHeight - mLastSelfHeight) < LeastMove)
            return;

        (mLastHeight, mLastSelfHeight) = (height, ownHeight);
        float away = MathF.Min(MathF.Abs(height + ownHeight - mCenterOffsetY), mRange);
        float offset = mRange - MathF.Sqrt(mRange * mRange - away * away);
        mRootTran.AnchoredPosition = mRootTran.AnchoredPosition with { X = mOffsetX + (m_OffsetDir == OffsetDirection.Left ? offset : -offset) };
    }

    protected override void OnUpdate() => UpdateOffset();

    protected override void OnDisabled() => mLastHeight = mLastSelfHeight = float.MinValue;
}
