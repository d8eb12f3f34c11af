using PBProto;

namespace Client.Entity;

// How states, fights and scripts play animations on the model. Most calls do nothing on a fake.
public abstract partial class CharacterEntity
{
    private ActorInstance? ShownModel => m_IsUseFake ? null : m_EntityDisplay.ActorInstance;

    private bool IsFrozen => m_BuffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Ice) && !IsDead();

    private CharacterInstance? ShownCharacter => m_IsUseFake ? null : m_EntityDisplay.characterInstance;

    public virtual void InitAnimationSpeedInfo() { }

    public virtual bool IsTransformMecha() => false;

    public virtual bool TankAllPartPlayAnimation(ConfFSMStateInfo? confFsmStateInfo, float crossFadeTime, float speed, bool restart, float beginTime) => false;

    /// <summary>Plays a clip on the character and, if one is named, another on its mount. True when both play.</summary>
    public virtual bool PlayAnimation(string? animation, string? mountAni, float crossFadeTime, bool force, float speed = 1, float beginTime = 0)
    {
        if (string.IsNullOrEmpty(animation) || m_EntityDisplay.ActorInstance is not { } model)
            return false;
        if (IsFrozen)
            return false;

        bool plays = model.PlayAnimation(animation, crossFadeTime, speed, restart: force, beginTime);
        if (string.IsNullOrEmpty(mountAni))
            return plays;

        return m_MountModule?.m_MountInstance.OrNull() is { } mount
            && mount.PlayAnimation(mountAni, crossFadeTime, m_MountModule.GetCurPlayAniSpeedRate(mountAni), restart: false, beginTime)
            && plays;
    }

    // Passed on also while the character is hidden. Otherwise a clip or a lock that has ended meanwhile would still be there when it is shown.
    public virtual void PlayAnimationForLayer2(string animation, bool replay, int crossFadeTime)
        => m_EntityDisplay.characterInstance?.PlayAnimationLayer2(animation, replay, crossFadeTime);

    public void UpdateUpperLowerBodySpeed(float upperBodySpeed, float lowerBodySpeed)
        => m_EntityDisplay.characterInstance?.UpdateUpperLowerBodySpeed(upperBodySpeed, lowerBodySpeed);

    public void PlayExtraLayerAnimation(EExtraLayerType extraLayerType, string animation, bool replay, int crossFadeTime)
        => m_EntityDisplay.characterInstance?.PlayExtraLayerAnimation(extraLayerType, animation, replay, crossFadeTime);

    public void ClearAllExtraLayerAnimation() => PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, "", replay: false, crossFadeTime: 0);

    public void PlayHitAnimation(string animation, int crossFadeTime) => ShownCharacter?.PlayHitAnimation(animation, crossFadeTime);

    public void LockLayer2(bool lock_layer) => m_EntityDisplay.characterInstance?.lockLayer2 = lock_layer;

    public void SetBoneLookTarget(Transform? targetTran) => m_EntityDisplay.characterInstance?.SetLookAtTarget(targetTran);

    /// <summary>Lets the clip move the character.</summary>
    public void ApplyMotion(bool apply_motion, float max_distance, int lock_time)
        => m_EntityDisplay.ActorInstance?.ApplyMotion(apply_motion, max_distance, lock_time);

    public bool IsAnimationPlaying(string aniName, int loopTimes) => m_EntityDisplay.ActorInstance?.IsAnimationPlaying(aniName, loopTimes) == true;

    /// <summary>
    /// Halts character and mount, or lets them go on; whom a buff has frozen stays halted. This reaches a fake too, for somebody who was halted in sight
    /// and goes on out of sight must not come back as a statue.
    /// </summary>
    public void PauseAnimation(bool pause)
    {
        m_EntityDisplay.ActorInstance?.PauseAnimation(pause || IsFrozen);
        m_MountModule?.m_MountInstance?.PauseAnimation(pause || IsFrozen);
    }

    public void SetAnimationSpeed(float speed) => ShownModel?.SetAnimationSpeed(speed);

    public void PlayAnimationClip(string animName) => ShownModel?.PlayAnimationClip(animName);
}
