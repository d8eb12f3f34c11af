using PBProto;

namespace Client.Entity;

// Fighting, death and revival.
public abstract partial class CharacterEntity
{
    public int m_Killer;

    /// <summary>The game time from which on the death is shown.</summary>
    public double m_DeathTime;

    /// <summary>The present death has been shown.</summary>
    public bool m_IsShowDeath;

    /// <summary>It is dead, and its death has been shown.</summary>
    public bool IsShownDead => m_IsShowDeath && IsDead();

    public bool IsFighting() => m_PropertyModule.IsFighting;

    public bool IsReallyFighting() => m_PropertyModule.IsReallyFighting;

    public bool IsInvisible() => m_BuffModule.IsInvisible();

    public bool IsShufu() => m_BuffModule.IsShufu();

    public bool IsShiHua() => m_BuffModule.IsShiHua();

    public virtual void UpdateFightMode(int fightMode) => m_PropertyModule.fightMode = fightMode;

    /// <summary>Something that its states depend on has changed, such as swimming.</summary>
    public virtual void ChangeFsm() => LoadStates();

    /// <summary>Only stores the state: a death is shown by the next update.</summary>
    public void SetEntityState(EEntityStateType state)
    {
        if (IsDead() && state != EEntityStateType.EEntityState_Death)
            m_EntityDisplay.ActorInstance?.ClearDieEffect();
        m_StateType = state;
    }

    /// <summary>Goes back to standing or running, on the ground or in the air.</summary>
    public void ResetState()
    {
        mStateManager.ResetCurStateLayer();
        var state = (isFlying, m_MoveModule.IsClientMoving()) switch
        {
            (true, true) => EAniStateType.Fly_Run,
            (true, false) => EAniStateType.Fly_Stand,
            (false, true) => EAniStateType.Pao,
            (false, false) => EAniStateType.ZhanLi,
        };
        mStateManager.SetState(state, force: !m_SkillModule.isCastingSkill);
    }

    public void SetKiller(int killer) => m_Killer = killer;

    public void UpdateDeath(double time)
    {
        if (!m_IsShowDeath && IsDead() && time >= m_DeathTime)
            SetDeathState(showDeadImmediately: false, m_Killer);
    }

    public virtual void SetDeathState(bool showDeadImmediately, int killEntityID)
    {
        m_IsShowDeath = true;
        m_PropertyModule.SetDeath(showDeadImmediately, killEntityID);
    }

    public virtual void OnDeath(bool showDeadImmediately)
    {
        m_PropertyModule.OnDeath();
        DisposeShadowModule();
        m_StateType = EEntityStateType.EEntityState_Death;
        CallLuaMethodManager.UpdateEntityState(m_EntityID, (int)EEntityStateType.EEntityState_Death);
        if (!IsPlayerOrUser() && m_EntityDisplay.ActorInstance is { } model)
        {
            m_TintModule.ClearAddColorEffect();
            model.PlayDieEffect(1, delay: 0, duration: 0, reverse: false);
        }

        UserTargetMgr.GetInstance().OnEntityDie(m_EntityID);
        ForEachPartDress(static dress => dress.OnDeath());
    }

    /// <summary>The caller then sets the entity's state, which lifts the look of death.</summary>
    public virtual void SetReviveState()
    {
        ClearDeathData();
        m_PropertyModule.SetRevive();
        RecoverShadowModule();
        ForEachPartDress(static dress => dress.OnRevive());
    }

    public void ClearDeathData()
    {
        m_IsShowDeath = false;
        m_Killer = 0;
    }

    public virtual void PlayDieEffect(float elapsedTime) { }

    public virtual void PlayHitBlinkEffect(Color color, float time) { }
}
