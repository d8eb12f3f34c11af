namespace Client.Entity;

// How a death and a revival are shown.
public sealed partial class PropertyModule
{
    private Engine.Timer? m_DelayedDeath;

    /// <summary>An effect has taken the body's place.</summary>
    public bool IsBodyReplaced { get; private set; }

    public void SetDeath(bool showDeadImmediately, int killEntityID)
    {
        var owner = m_OwnerEntity;
        var entities = EntityManager.GetInstance();
        int life = owner.life;
        if (entities.userEntity != null && UserTargetMgr.GetInstance().mTargetId == owner.m_EntityID)
            UserEntity.TargetChangedNotify();

        var events = ClientEventManager.GetInstance();
        int entityID = owner.m_EntityID;
        events.PushEvent(ClientEventID.CE_Entity_Death, isImmediately: true, timeLock: 0, entityID);
        events.PushEventToLua(ClientEventID.CE_Entity_Death, isImmediately: true, timeLock: 0, entityID);

        // A listener may have removed the entity.
        if (owner.life != life)
            return;

        owner.mStateManager.PlayDead(falls: !showDeadImmediately && !owner.m_IsUseFake);
        owner.m_SkillModule.ForceStopSkillExpress();

        // The strikes before which these marks warn will not come any more.
        EarlyWarningManager.GetInstance().RemoveEarlyWarning(entityID);
        owner.OnDeath(showDeadImmediately);
        if (owner.life == life && owner.IsNpc() && entities.GetEntity(killEntityID) is { } killer)
            Face(killer);
    }

    public void OnDeath()
    {
        PlayUnlessSavingPower(m_OwnerEntity.deathAttachFxID);
        m_DelayedDeath?.Cancel();
        m_DelayedDeath = Timers.After(SettingMgr.GetInstance().death_delay_time, DelayPlayDeath);
    }

    /// <summary>Where the creature has an effect to take its body's place, the body goes. Others stay in their last pose.</summary>
    public void DelayPlayDeath()
    {
        int fxID = m_OwnerEntity.deathReplaceAttachFxID;
        if (fxID <= 0 || m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } model)
            return;

        m_OwnerEntity.HideAllAttachFx();
        PlayUnlessSavingPower(fxID);
        IsBodyReplaced = true;
        model.ChangeShowState(true);
        m_OwnerEntity.HideHeadInfo();
    }

    public void SetRevive()
    {
        bool returns = IsBodyReplaced;
        ForgetDeath();
        if (returns)
        {
            m_OwnerEntity.SetObjShowState(m_OwnerEntity.m_IsUseFake);
            m_OwnerEntity.RevertAllAttachFx();
            m_OwnerEntity.ShowHeadInfo();
        }

        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_Revive, isImmediately: true, timeLock: 0, m_OwnerEntity.m_EntityID, true);

        // The entity still counts as dead here, so the dead state would refuse a mere request.
        m_OwnerEntity.mStateManager.ForceSetState((int)EAniStateType.Born, EAllowMoveType.Allow_All);
    }

    private void Face(BaseEntity killer)
    {
        m_OwnerEntity.LookAtPoint(killer.position);
        m_OwnerEntity.m_MoveModule.curRealDir = m_OwnerEntity.forward;
        if (m_OwnerEntity is NPCEntity npc)
            npc.rotateAfterDie = true;
    }

    private void PlayUnlessSavingPower(int fxID)
    {
        if (fxID > 0 && !PowerSaving.IsPowerSaving)
            m_OwnerEntity.PlayFxOnSelf(fxID);
    }

    private void ForgetDeath()
    {
        m_DelayedDeath?.Cancel();
        m_DelayedDeath = null;
        IsBodyReplaced = false;
    }
}
