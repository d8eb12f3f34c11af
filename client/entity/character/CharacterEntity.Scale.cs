/*
 * Blends a character's logic scale linearly over time. ChangeScale records start, target and
 * clock; each UpdateScale call then moves the value on and gives the model that value times the
 * buff scale. Both do nothing while LogicScaleValid is false.
 */
namespace Client.Entity;

// Growing and shrinking over a time, as buffs and the server ask.
public abstract partial class CharacterEntity
{
    /// <summary>A change is running.</summary>
    public bool mChangeScale;
    public float mBeginScaleTime;
    public float mScaleTime;
    public float mTargetScale = 1;
    public float mLogicScale = 1;
    public float mBeginScale = 1;

    public virtual bool LogicScaleValid() => false;

    /// <summary>
    /// Starts from the current value, so interrupting a running change causes no jump.
    /// </summary>
    public virtual void ChangeScale(float scale, float changeTime)
    {
        if (!LogicScaleValid())
            return;

        (mBeginScale, mTargetScale) = (mLogicScale, scale);
        (mBeginScaleTime, mScaleTime) = ((float)Time.Now, changeTime);
        mChangeScale = true;
    }

    public virtual void UpdateScale()
    {
        if (!mChangeScale || !LogicScaleValid())
            return;

        var model = m_EntityDisplay.ActorInstance;
        float passed = (float)Time.Now - mBeginScaleTime;
        // Without a model the change stays pending past its end, so a later model still gets the
        // target.
        if (passed > mScaleTime && model != null)
            (mLogicScale, mChangeScale) = (mTargetScale, false);
        else if (passed > 0 && passed <= mScaleTime)
            mLogicScale = float.Lerp(mBeginScale, mTargetScale, passed / mScaleTime);
        else
            return;

        model?.SetLogicScale(mLogicScale * m_BuffModule.GetBuffScale());
    }

    /// <summary>
    /// Resets the numbers only, without resizing the model.
    /// </summary>
    public void ClearScale()
    {
        mChangeScale = false;
        mBeginScaleTime = mScaleTime = 0;
        mTargetScale = mLogicScale = mBeginScale = 1;
    }
}
