namespace Client.Entity;

/// <summary>Lets a character grow and shrink over a time, as the server asks. Buffs scale it on top of that.</summary>
public sealed class ScaleModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public float mLogicScale = 1;

    /// <summary>A change is running.</summary>
    private bool mChangeScale;
    private double mBeginScaleTime;
    private float mScaleTime;
    private float mTargetScale = 1;
    private float mBeginScale = 1;

    /// <summary>The size that a running change leads to; null while there is none.</summary>
    public float? goal => mChangeScale ? mTargetScale : null;

    public void ChangeScale(float scale, float changeTime)
    {
        if (!m_OwnerEntity.LogicScaleValid())
            return;

        (mBeginScale, mTargetScale) = (mLogicScale, scale);
        (mBeginScaleTime, mScaleTime) = (Time.Now, changeTime);
        mChangeScale = true;
    }

    public void UpdateScale()
    {
        if (!mChangeScale || !m_OwnerEntity.LogicScaleValid())
            return;

        var model = m_OwnerEntity.m_EntityDisplay.ActorInstance;
        float passed = (float)(Time.Now - mBeginScaleTime);
        if (passed > mScaleTime && model != null)
            (mLogicScale, mChangeScale) = (mTargetScale, false);
        else if (passed > 0 && passed <= mScaleTime)
            mLogicScale = float.Lerp(mBeginScale, mTargetScale, passed / mScaleTime);
        else
            return;

        model?.SetLogicScale(mLogicScale * m_OwnerEntity.m_BuffModule.GetBuffScale());
    }

    public void Clear()
    {
        mChangeScale = false;
        mBeginScaleTime = mScaleTime = 0;
        mTargetScale = mLogicScale = mBeginScale = 1;
    }
}
