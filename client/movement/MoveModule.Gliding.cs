/*
 * Runs the dash and the glide as timed states of flight. OnUpdateSpecialHeight calls
 * OnUpdateFlySkill and then OnUpdateGliding while the owner flies and nothing else places it. The
 * state itself lives in the entity: the methods here change it through SetFlyStatus, and the
 * entity answers with ResetFlyData, which sets the three timers to 0. That is why no method here
 * clears a timer on entering or leaving a state. Both the dash and the glide end in EFlyState_Fly.
 */
using System.Numerics;
using PBProto;

namespace Client.Movement;

// The two fast ways of flying: the dash of the flight skill, and the glide that comes by itself after flying on for a while.
public sealed partial class MoveModule
{
    private const int NoAnimationState = -1;

    private float m_FlySkillTimer;
    /// <summary>
    /// Time of unbroken movement in normal flight, not the whole time in the air.
    /// </summary>
    private float m_FlyMoveTimer;
    private float m_FlyGlidingTimer;

    /// <param name="isMsg">A refusal is shown to the player.</param>
    /// <param name="isForce">The cool-down does not count.</param>
    public void UseSkillFly(bool isMsg, bool isForce)
    {
        // Returns silently even when isMsg is set; only the refusals below reach the player.
        if (FlyManager.IsInFlyDungeon || !m_OwnerEntity.isFlyingNormal)
            return;

        if (FlySkillRefusal(isForce) is { } code)
        {
            Refuse(code, isMsg);
            return;
        }

        var flight = FlyManager.GetInstance();
        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Skill, markServer: true);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenAddPermanent, isImmediately: true, timeLock: 0, flight.FlySkillEffect);
        GraphicToggleSetting.instance?.BeginMotionBlur(flight.FlySkillMotionBlur);
    }

    public void ForceStopFlySkill()
    {
        if (!m_OwnerEntity.isFlyingSkill)
            return;

        // EndFlySkill changes the flight state but not the animation, so a dash cut short sets its
        // standing pose here.
        m_OwnerEntity.mStateManager.SetState(EAniStateType.Fly_Stand, force: false);
        EndFlySkill();
    }

    /// <summary>
    /// Null means that the dash may start. The order decides which message wins when several
    /// reasons apply. Force lifts the cool-down alone, not the other two, and an owner without a
    /// cool-down module counts as ready.
    /// </summary>
    private int? FlySkillRefusal(bool isForce)
    {
        // While something else places the owner, nothing would advance the dash.
        if (m_OwnerEntity.IsSpecialDongzuo() || m_OwnerEntity.m_IsDongzuoConterol)
            return MsgCodeDefine.Fly_Skill_Fobid2;
        if (!isForce && m_OwnerEntity.m_SkillCDModule?.IsInCDStatus(FlyManager.GetInstance().FlySkillCDId) == true)
            return MsgCodeDefine.Fly_Skill_InCD;

        return m_OwnerEntity.m_PropertyModule.IsPvPStatus ? MsgCodeDefine.Fly_Skill_Fobid : null;
    }

    private void OnUpdateFlySkill(float deltaTime)
    {
        if (!m_OwnerEntity.isFlyingSkill)
            return;

        // The step is cut to the time left, so the distance does not depend on the frame rate.
        // With a duration of 1 and frames of 0.4, the dash moves for 0.4, 0.4 and 0.2; the timer
        // then stands at 1.2, and the fourth frame ends it.
        float left = Flight.fly_skill_duration - m_FlySkillTimer;
        if (left <= 0)
        {
            EndFlySkill();
            return;
        }

        // Taken in the next frame, so the last one ends the dash after it.
        m_FlySkillTimer += deltaTime;
        Vector3 forward = m_OwnerEntity.forward;
        m_OwnerEntity.MoveToPosition(m_OwnerEntity.m_Pos + forward * (MathF.Min(deltaTime, left) * m_FlySkillSpeed), forward, m_FlySkillSpeed);
    }

    private void EndFlySkill()
    {
        if (m_OwnerEntity.IsUser())
            m_OwnerEntity.ResetHangupPos(isforce: false);

        // This change also clears m_FlyMoveTimer through ResetFlyData, so a glide needs the full
        // enter_gliding_time after a dash.
        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
    }

    private void OnUpdateGliding(float deltaTime)
    {
        if (m_OwnerEntity.isGliding)
        {
            m_FlyGlidingTimer += deltaTime;
            if (m_FlyGlidingTimer >= Flight.gliding_duration || !IsClientMoving())
                EndFlyGliding();
        }
        else if (m_OwnerEntity.isFlyingNormal && IsClientMoving())
        {
            m_FlyMoveTimer += deltaTime;
            if (m_FlyMoveTimer >= Flight.enter_gliding_time)
                StartFlyGliding();
        }
        else
        {
            // A single frame without movement, or outside normal flight, starts the count again.
            // With an entry time of 3, flying for 2.9, pausing and flying on takes another 3.
            m_FlyMoveTimer = 0;
        }
    }

    private void StartFlyGliding()
    {
        // The effects and the pose are not played here. ShowGliding does that apart from the
        // timers, so it also serves a glide announced by the server.
        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Gliding, markServer: true);
        if (m_OwnerEntity.IsUser())
            GraphicToggleSetting.instance?.BeginMotionBlur(FlyManager.GetInstance().FlyGlidingMotionBlur);
    }

    /// <summary>
    /// Shows the effects and the pose of gliding. For another player the server may announce the glide before this client has counted the
    /// time.
    /// </summary>
    internal void ShowGliding()
    {
        var owner = m_OwnerEntity;
        bool isUser = owner.IsUser();
        int afxID = owner.GetGlidingAfxID();
        owner.m_FlyEffectRuntimeID = Attach(afxID, owner.m_EntityDisplay.ActorInstance, isUser ? EFxType.EFx_User : EFxType.EFx_Player);
        // Without a positive effect ID, a known set or a state other than -1, the current
        // animation goes on.
        if (afxID > 0 && SheetCfgManager.GetInstance().GetSheetConfigByID<ConfAnimationFxSet>(afxID) is { stateType: not NoAnimationState } set)
            owner.mStateManager.SetState(set.stateType, force: true, (EAllowMoveType)set.allow_move_type, Flight.gliding_duration);

        if (owner.isRiding && owner.m_MountModule?.m_MountInstance.OrNull() is { } mount)
            owner.m_FlyMountEffectRuntimeID = Attach(owner.GetGlidingMountAfxID(), mount, isUser ? EFxType.EFx_UserMount : EFxType.EFx_PlayerMount);
    }

    private void EndFlyGliding()
    {
        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        var state = IsClientMoving() ? EAniStateType.Fly_Run : EAniStateType.Fly_Stand;
        // Not forced during a cast, so that the end of the glide does not push aside the animation
        // of the skill.
        m_OwnerEntity.mStateManager.SetState(state, force: !m_OwnerEntity.m_SkillModule.isCastingSkill);
    }

    /// <summary>
    /// Gives null for an ID of 0 or less or without a model, so a caller need not check either
    /// first.
    /// </summary>
    private static List<int>? Attach(int afxID, ActorInstance? model, EFxType fxType)
        => afxID > 0 && model != null ? AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(afxID, model, fxType) : null;
}
