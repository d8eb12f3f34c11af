/*
 * Chooses the clips of a state's row and keeps the second layer in step with them. StartClips
 * begins with the enter clip if the row has one; WaitsForEnterClip then reports whether it still
 * runs, and SkipEnterClip goes over to the main clip. PlayAnimation picks the main clip by the
 * first that applies: riding, flying, invisible, on foot. What the next state must compare with,
 * such as the seat and the last root motion, is kept in mStateMgr, as it outlives this state.
 */
namespace Client.Combat;

// Which clips a state plays, on the body and on the second layer, which is the legs.
public abstract partial class AnimatorStateBase
{
    /// <summary>A state that follows another within so many seconds fades in twice as fast.</summary>
    private const float QuickChange = 0.2f;
    private const float UnlimitedRootMotion = 10000;

    private string mCurAni = "";
    /// <summary>
    /// True while the lock on the second layer is one that this state took in the Action case.
    /// </summary>
    private bool mActionLockLayer2;
    private bool mEnterAnimationPlayed = true;

    // Kept for the main clip while the enter clip plays.
    private float mSpeed;
    private float mBeginTime;

    /// <summary>The clip that leads into the state still plays.</summary>
    public bool IsEntering => !mEnterAnimationPlayed;

    public void SkipEnterClip()
    {
        if (mEnterAnimationPlayed || mStateInfo is not { } row)
            return;

        // The flags change before the clip starts, so IsEntering is already false while the main
        // clip is being set up.
        mEnterAnimationPlayed = mFistFrame = true;
        PlayAnimation(row);
    }

    private void StartClips(ConfFSMStateInfo row, float speed, float beginTime)
    {
        (mCurAni, mSpeed, mBeginTime) = ("", speed, beginTime);
        mEnterAnimationPlayed = row.enter_animation.Length == 0;
        if (mEnterAnimationPlayed)
        {
            PlayAnimation(row);
            return;
        }

        int crossFade = CrossFadeOf(row);
        // Root motion is not touched here; it is set when the main clip starts.
        m_Entity.PlayAnimation(row.enter_animation, null, crossFade, force: true, speed, beginTime);
        ApplyLayerRules(row, row.enter_animation, crossFade);
    }

    private bool WaitsForEnterClip()
    {
        if (mEnterAnimationPlayed || mStateInfo is not { } row)
            return false;
        // While mFistFrame is set, the enter clip counts as playing without asking the entity.
        // After that, one full run ends the wait.
        if (mFistFrame || m_Entity.IsAnimationPlaying(row.enter_animation, loopTimes: 1))
        {
            mFistFrame = false;
            return true;
        }

        SkipEnterClip();
        return false;
    }

    /// <summary>
    /// A crossFadeTime of 151 becomes 75, by integer division, if the last action was 0.1 s ago.
    /// </summary>
    private int CrossFadeOf(ConfFSMStateInfo row) => Time.Now - mStateMgr.lastActionTime < QuickChange ? row.crossFadeTime / 2 : row.crossFadeTime;

    private void PlayAnimation(ConfFSMStateInfo row)
    {
        // A character that mounts or gets off is in its new place at once. In a blend of both clips, its legs would pass through the mount.
        bool isSeated = m_Entity.isRealRiding && m_Entity.m_MountModule != null;
        // IsSeated still tells how the previous clip was played, so it must be compared before the
        // next line overwrites it. A main clip that follows an enter clip starts without a blend
        // as well.
        int crossFade = row.enter_animation.Length > 0 || isSeated != mStateMgr.IsSeated ? 0 : CrossFadeOf(row);
        mStateMgr.IsSeated = isSeated;
        if (isSeated)
            PlayRiding(row, crossFade);
        else if (m_Entity.isFlyingNormal)
            PlayOnWholeBody(row, row.fly_animation, mountClip: null, crossFade);
        else if (m_Entity.IsInvisible())
            PlayOnWholeBody(row, row.invisible_animation.Length > 0 ? row.invisible_animation : row.animation, mountClip: null, crossFade);
        else
            PlayOnFoot(row, crossFade);
        ApplyRootMotion(row, crossFade);
    }

    private void PlayRiding(ConfFSMStateInfo row, int crossFade)
    {
        int rideType = m_Entity.rideType;
        // The cast turns a negative rideType into a huge number, so -1 fails the same test as an
        // index past the end, and both fall back to the plain clip.
        PlayOnWholeBody(row, (uint)rideType < row.ride_animations.Count ? row.ride_animations[rideType] : row.animation, row.mount_animation, crossFade);
        m_Entity.TankAllPartPlayAnimation(row, crossFade, speed: 1, restart: true, beginTime: 0);
    }

    /// <summary>
    /// Plays without mSpeed and mBeginTime, which only count on foot. A row with layer_mask stops
    /// the second layer, so that this clip moves the legs too.
    /// </summary>
    private void PlayOnWholeBody(ConfFSMStateInfo row, string clip, string? mountClip, int crossFade)
    {
        mCurAni = clip;
        m_Entity.PlayAnimation(clip, mountClip, crossFade, force: true);
        if (row.layer_mask)
            mStateMgr.StopLayer2();
    }

    private void PlayOnFoot(ConfFSMStateInfo row, int crossFade)
    {
        var move = m_Entity.m_MoveModule;
        mCurAni = row.moving_ani.Length > 0 && (move.IsClientMoving() || move.isJumping) ? row.moving_ani : row.animation;
        m_Entity.PlayAnimation(mCurAni, null, crossFade, force: true, mSpeed, mBeginTime);
        m_Entity.TankAllPartPlayAnimation(row, crossFade, mSpeed, restart: true, mBeginTime);
        // The legs get the plain clip even when the body plays moving_ani.
        ApplyLayerRules(row, row.animation, crossFade);
    }

    private void ApplyLayerRules(ConfFSMStateInfo row, string clip, int crossFade)
    {
        // Pairs that are not listed, such as Action or Move without a mask, leave the second layer
        // as it is.
        switch ((EAnimatorStateLayer)row.state_layer, row.layer_mask)
        {
            case (EAnimatorStateLayer.Stand or EAnimatorStateLayer.Move, true):
                m_Entity.PlayAnimationForLayer2(clip, replay: true, crossFade);
                break;
            case (EAnimatorStateLayer.Jump, true):
                m_Entity.PlayAnimationForLayer2(clip, replay: true, crossFade);
                m_Entity.LockLayer2(mActionLockLayer2);
                break;
            case (EAnimatorStateLayer.Action, true):
                mStateMgr.StopLayer2();
                // Tells ReleaseLayer2 that there is a lock to take back.
                mActionLockLayer2 = true;
                m_Entity.LockLayer2(lock_layer: true);
                break;
            // During a jump the legs keep their clip, so a standing state without a mask does not
            // stop them.
            case (EAnimatorStateLayer.Stand, false) when !m_Entity.m_MoveModule.isJumping:
                mStateMgr.StopLayer2();
                break;
            case (EAnimatorStateLayer.Jump, false):
                m_Entity.LockLayer2(lock_layer: false);
                mStateMgr.StopLayer2();
                break;
        }
    }

    private void ReleaseLayer2()
    {
        // A lock that this state did not take stays in place, and a second call does nothing.
        if (mActionLockLayer2)
            m_Entity.LockLayer2(lock_layer: false);
        mActionLockLayer2 = false;
    }

    /// <summary>Lets clips that lunge move the character, if the state's row says so. The local player is stopped short of its target.</summary>
    private void ApplyRootMotion(ConfFSMStateInfo row, int crossFade)
    {
        bool applies = row.apply_motion && !m_Entity.isRealRiding && !m_Entity.isFlyingNormal;
        // The local player may lunge as far as its target's distance, or 0 if the row has no
        // motion; others get the fixed limit.
        float limit = !m_Entity.IsUser() ? UnlimitedRootMotion : applies ? UserTargetMgr.GetInstance().GetTargetDistance() : 0;
        // The fade is passed on only if the previous clip had root motion too; otherwise it is 0.
        // The flag is therefore updated after this call.
        m_Entity.ApplyMotion(applies, limit, mStateMgr.last_apply_motion ? crossFade : 0);
        mStateMgr.last_apply_motion = applies;
    }
}
