/*
 * Drives a character through its frame callbacks. OnUpdate runs controllers, ground and fading
 * first, then input and skills, then UpdateBody, which moves the character, places it on the
 * ground, updates its states and turns its model. Position changes travel through flags:
 * mPosChanged and mPosForceUpdate make UpdatePosChanged do its work, and are cleared afterwards.
 */
namespace Client.Entity;

// A character's frame. The order of the steps matters: input before moves, moves before states, states before turning.
public abstract partial class CharacterEntity
{
    /// <summary>The entity may leave the scene in here; a kind that goes on afterwards checks <see cref="BaseEntity.m_IsInPool"/>.</summary>
    public override void OnUpdate(double time, float deltaTime)
    {
        // Steps below can end this life, so the number is compared after them; a difference means
        // the rest of the frame must not touch the entity.
        int thisLife = life;
        m_AIController?.DoUpdate(deltaTime);
        if (Time.Frame % EntityManager.PeriodicCheckFrames == 0)
        {
            // Lets a character that stands still pass the first test of UpdatePosChanged, so its
            // height is rechecked periodically.
            mPosForceUpdate = true;
            m_JianpoModule?.Update();
        }

        m_GroundModule.UpdateInMobileGround();
        m_TrafficModule?.UpdateInTraffic(deltaTime);
        if (life != thisLife)
            return;

        FinishBuild();
        UpdateControl();
        m_FadeModule.UpdateSetAlpha();
        if (life != thisLife)
            return;

        m_TintModule.UpdateAddColorEffect();
        // During loading the steps above still run, while input, movement, states and death wait.
        if (GameSceneManager.GetInstance().isLoadingState)
            return;

        CheckLeftBehind();
        EntityVisibilityManager.CheckHideEntity(this);
        DoInputProcess(time, deltaTime);
        m_SkillModule.OnUpdate();
        m_PropertyModule.OnUpdate();
        if (life != thisLife)
            return;

        UpdateBody(time, deltaTime);
        UpdateCompanionModules(deltaTime);
        UpdateDeath(time);
        UpdateCloseToUser();
        m_ScaleModule.UpdateScale();
    }

    public override void OnFixedUpdate(double fixedTime, float fixedDeltaTime)
    {
        if (IsKartMoveActive && !IsKartControlActive && !GameSceneManager.GetInstance().isLoadingState)
            m_MoveModule.UpdateKartMovePosition(fixedTime, fixedDeltaTime);
    }

    public override void OnLateUpdate(double time, float deltaTime)
    {
        if (!IsSkillReportEntity())
            UpdateShadowModule();
    }

    /// <summary>The local player reads its input here.</summary>
    public virtual void DoInputProcess(double time, float deltaTime) { }

    /// <summary>Finds the ground under a character that has moved, and brings the model after it.</summary>
    public void UpdatePosChanged(float deltaTime)
    {
        if (!mPosChanged && !mInMobileGround && !mPosForceUpdate && !m_MoveModule.isQingGong)
            return;
        // These returns come before mPosChanged is cleared, so a change made while carried or
        // attached is still handled once that ends.
        if (GameSceneManager.GetInstance().isLoadingState || m_InTraffic || m_IsDongzuoConterol || IsCarried || GetAttachedEntityId() != 0)
            return;
        if (m_IsUseFake && !force_update_logic && !IsUser())
            return;

        mPosChanged = false;
        // Without height updates, a user's pet still looks for moving ground, and a character in
        // the air on moving ground still gets its jump check.
        if (updateHeight)
        {
            m_MoveModule.JumpModuleCheck();
            m_GroundModule.UpdateHeight(deltaTime);
        }
        else if (IsUserPet())
        {
            m_GroundModule.CheckMobileGround();
        }
        else if (mInMobileGround && IsInTheAir)
        {
            m_MoveModule.JumpModuleCheck();
        }

        ActionMoveTo();
    }

    private void UpdateBody(double time, float deltaTime)
    {
        // Kart control skips position and turning here, but the states still update.
        if (!IsKartControlActive)
        {
            m_MoveModule.UpdatePosition(time, deltaTime);
            UpdatePosChanged(deltaTime);
        }

        // Cleared only after UpdatePosChanged has read it; any earlier and the forced check would
        // be lost.
        mPosForceUpdate = false;
        if (!m_IsUseFake || force_update_logic)
            mStateManager.OnUpdate();
        if (!IsKartControlActive)
            UpdateAngle(deltaTime);
    }

    private void UpdateCompanionModules(float deltaTime)
    {
        m_BuffModule.OnUpdate();
        m_WingModule?.OnUpdate();
        m_UseSkillModule?.Update();
        m_QiBaoModule?.OnUpdate(deltaTime);
        m_FollowMountModule?.OnUpdate(deltaTime);
    }
}
