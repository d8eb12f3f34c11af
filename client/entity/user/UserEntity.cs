using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// The local player: a player that this client steers, and whose moves it reports to the server.
/// The registry keeps it in its first slot, through all changes of scene.
/// </summary>
public sealed partial class UserEntity : PlayerEntity
{
    private const int KartTransformId = 110001251;

    /// <summary>Where the local player stands. Every entity measures its distance from here.</summary>
    public static Vector3 s_UserPostion => EntityManager.GetInstance().userEntity?.m_Pos ?? Vector3.Zero;

    /// <summary>Its steps leave no marks, as for a photograph.</summary>
    public static bool isPhotoShieldFootstep;

    /// <summary>In flight every frame is reported.</summary>
    public static bool s_forceFlySyncPos;

    /// <summary>There from the first build until the clear.</summary>
    public UserController? m_UserController;
    public readonly MoveReportModule m_ReportModule;
    public readonly SteeringModule m_SteeringModule;
    public readonly AutoFightModule m_AutoFightModule;
    public readonly CameraFollowModule m_CameraFollowModule;
    public readonly WhereaboutsModule m_WhereaboutsModule;
    public readonly PutPreviewModule m_PutPreviewModule = new();
    public readonly EntityColliderModule m_ColliderModule;
    public readonly MoveLimitModule m_MoveLimitModule;
    public readonly ElevatorModule m_ElevatorModule;

    /// <summary>Taps on the scene choose no target.</summary>
    public bool m_ShieldClickSelectTraget;

    /// <summary>The scripts say when it talks to somebody.</summary>
    public bool m_UserInDialog;

    /// <summary>Followers stay where a dialog found them, until the player moves on.</summary>
    public bool m_PauseClientNpcFollow;

    /// <summary>The scripts announce that it is about to mount or to dismount.</summary>
    public bool m_ReadyMount;
    public bool m_ReadyUnmount;

    /// <summary>A teleport waits for its transition.</summary>
    public bool m_DelayResetPos;

    /// <summary>The buff that gives its shape takes the button for other targets away.</summary>
    public bool m_TransformHideChangeTarget;
    public int m_Energy = -1;
    public int m_MaxEnergy;
    public UserGameState m_UserGameState;

    private readonly KartMoveModule _mKartMoveModule;
    private readonly KartComponent _kartComponent = new();
    private readonly (int ID, ClientEventManager.EventDelegate Handler)[] m_EventHandlers;

    public enum UserGameState
    {
        Normal = 0,
        PlayCutscene = 1,
    }

    public UserEntity()
    {
        m_UseSkillModule = new UseSkillModule(this);
        m_ReportModule = new MoveReportModule(this);
        m_SteeringModule = new SteeringModule(this);
        m_AutoFightModule = new AutoFightModule(this);
        m_CameraFollowModule = new CameraFollowModule(this);
        m_WhereaboutsModule = new WhereaboutsModule(this);
        m_ColliderModule = new EntityColliderModule(this);
        _mKartMoveModule = new KartMoveModule(this);
        m_MoveLimitModule = new MoveLimitModule(this);
        m_ElevatorModule = new ElevatorModule(this);
        m_AIController = AIControllerManager.GetUserAIController(this);
        m_StandHandler = m_ReportModule.OnStand;
        m_EventHandlers =
        [
            (ClientEventID.CE_Entity_RemoveEntity, OnEntityRemoved),
            (ClientEventID.CE_Change_Scene, OnChangeScene),
            (ClientEventID.CE_Execute_Task, m_AutoFightModule.OnExecuteTask),
            (ClientEventID.CE_LerpCamera_Break, _ => m_AIController?.CameraFollowBreak()),
            (ClientEventID.CE_StopToGather, m_AutoFightModule.OnStopToGather),
        ];
    }

    public override EEntityType entityType => EEntityType.User;
    public override int layerMask => LayerUtils.UserLayer;
    public override AIController? AIController => m_AIController;
    public override bool IsKartControlActive => mTransformNpcId == KartTransformId;

    public UserController? userController => m_UserController;
    public EntityColliderModule ColliderModule => m_ColliderModule;
    public KartMoveModule KartMoveModule => _mKartMoveModule;
    public MoveLimitModule MoveLimitModule => m_MoveLimitModule;
    public ElevatorModule elevatorModule => m_ElevatorModule;
    public KartComponent KartComponent => _kartComponent;
    public bool delayResetPos { get => m_DelayResetPos; set => m_DelayResetPos = value; }
    public bool shieldClickSelectTraget { get => m_ShieldClickSelectTraget; set => m_ShieldClickSelectTraget = value; }
    public bool pauseClientNpcFollow { get => m_PauseClientNpcFollow; set => m_PauseClientNpcFollow = value; }
    public bool transformHideChangeTarget { get => m_TransformHideChangeTarget; set => m_TransformHideChangeTarget = value; }
    public int energy { get => m_Energy; set => m_Energy = value; }
    public int maxEnergy { get => m_MaxEnergy; set => m_MaxEnergy = value; }

    public bool ReadyMount
    {
        get => m_ReadyMount;
        set
        {
            m_ReadyMount = value;
            ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
        }
    }

    public bool ReadyUnmount
    {
        get => m_ReadyUnmount;
        set
        {
            m_ReadyUnmount = value;
            ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
        }
    }

    public bool userInDialog
    {
        get => m_UserInDialog;
        set
        {
            m_UserInDialog = value;
            ActorLookAtUser.s_UpdateLookAt = !value;
            m_PauseClientNpcFollow |= value;
        }
    }

    public UserGameState userGameState
    {
        get => m_UserGameState;
        set
        {
            if (m_UserGameState == value)
                return;
            m_UserGameState = value;
            UserPetManager.GetInstance().SetAIState(value == UserGameState.Normal);
        }
    }

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    public override void InitEntity() => mStateManager = new UserStateManager(this);

    public override bool UseAnimantionPosition() => true;

    public override bool IsMoving() => m_MoveModule.IsClientMoving();

    public override bool IsPhoto() => m_UserController is { isPhoto: true };

    /// <summary>The next update looks for the ground although it has not moved.</summary>
    public void SetForceUpdate() => mPosForceUpdate = true;

    public override void OnPosChangBefore(Vector3 pos) => m_ReportModule.OnPosChangBefore(pos);

    public override void SendMoveReport(bool force) => m_ReportModule.SendMoveReport(force);

    public override void SendStopMoveReport() => m_ReportModule.SendStopMoveReport();

    public override void SendMobileGroundStateChangeReport() => m_ReportModule.SendMobileGroundStateChangeReport();

    public override void OnUpdate(double time, float deltaTime)
    {
        int thisLife = life;
        m_UserController?.Update();
        base.OnUpdate(time, deltaTime);
        if (life != thisLife)
            return;

        if (IsKartControlActive && !m_InTraffic && !GameSceneManager.GetInstance().isLoadingState)
        {
            SetPosition(_mKartMoveModule.KartPosition);
            rotation = _mKartMoveModule.KartRotation;
        }

        SendMoveReport(force: false);

        m_AutoFightModule.Update(deltaTime);
        UpdateDownGround(deltaTime);
        m_PutPreviewModule.Update();
        m_WhereaboutsModule.UpdateAreaDiff(deltaTime);
        mPosForceUpdate = false;
        m_CameraFollowModule.UpdateCameraAngleFollow();
        m_SteeringModule.UpdateJumpMoving();
        m_ColliderModule.Update();
        m_ElevatorModule.Update();
    }

    public override void OnFixedUpdate(double fixedTime, float fixedDeltaTime)
    {
        if (IsKartControlActive)
            m_SteeringModule.DoKartInputProcess(fixedDeltaTime);
    }

    public override void OnLateUpdate(double time, float deltaTime)
    {
        m_UserController?.OnLateUpdate();
        base.OnLateUpdate(time, deltaTime);
    }

    /// <summary>The status changes at once. A server that refuses it answers with the status to go back to.</summary>
    public override void SetFlyStatus(EFlyStateType status, bool markServer, bool change = true)
    {
        // The scripts hear of a landing only from the server. Until then they may ask for the drop of a player who stands on the ground already.
        if (markServer && status == EFlyStateType.EFlyState_Drop && !isFlying)
            return;

        var before = m_FlyStatus;
        bool wasFlying = isFlying;
        base.SetFlyStatus(status, markServer, change);
        if (markServer)
        {
            if (!isRealRiding)
                CallLuaMethodManager.OnUserRideMount();
            FlyMsgHandler.SendChangeFlyStateRequest(status);
        }

        if (wasFlying != isFlying)
            m_AIController?.ReCalculatePath();
        if (isFlying && !wasFlying)
            OnTakeOff();
        if (wasFlying && !isFlying)
            m_SteeringModule.TurnAlong(forward.WithY(0));
        if (status is not (EFlyStateType.EFlyState_Skill or EFlyStateType.EFlyState_Gliding))
            GraphicToggleSetting.instance?.StopMotionBlur();
        if (status == before)
            return;

        // Done in this method, because a dash also ends when the server refuses it.
        if (before == EFlyStateType.EFlyState_Skill)
            TakeDashOffScreen();

        // A thumb that still holds the stick would make it run on the spot.
        if (isDroping || !isFlying)
            m_UserController?.OnFlyingMoveEnd();
        if (isDroping)
        {
            CallLuaMethodManager.StopUserFollow();
            m_AIController?.Stop(EPathStopType.EPathStop_Dropping);
        }
        Events.PushEvent(ClientEventID.CE_FlyStatus_Change);
    }

    public override void SetDeathState(bool showDeadImmediately, int killEntityID)
    {
        base.SetDeathState(showDeadImmediately, killEntityID);
        m_AIController?.Stop(EPathStopType.EPathStop_Death);
        m_MoveModule.mQingGongModule.BreakOff();
        m_UseSkillModule?.LeaveCastsBehind();
        ScreenPromptManager.GetInstance().ClearAttackCount();
        m_DelayResetPos = false;
    }

    /// <summary>Members of a team see each other through invisibility.</summary>
    public override void UpdateTeamInfo(int teamId, int teamType, string teamLeaderName)
    {
        if (pbRoleMainData is not { } role)
            return;
        int before = role.team_id;
        (role.team_id, role.team_type, role.teamleader_name) = (teamId, (ETeamType)teamType, teamLeaderName);
        if (teamId == before)
            return;

        foreach (var member in MembersOf(before).Where(static member => member.IsInvisible()))
            member.SetInvisibleIncludeHolds(invisible: true);
        foreach (var member in MembersOf(teamId).Where(static member => member.GetRelationType() == ERelationType.ERelation_Friend))
        {
            member.SetInvisibleIncludeHolds(invisible: false);
            member.CheckChangeMaterial();
        }

        static List<PlayerEntity> MembersOf(int team) => team == 0 ? [] : EntityManager.GetInstance().GetTeamMembers(team);
    }

    private static void TakeDashOffScreen()
        => Events.PushEvent(ClientEventID.CE_ScreenRemovePermanent, isImmediately: true, timeLock: 0, FlyManager.GetInstance().FlySkillEffect);

    private void OnTakeOff()
    {
        // Time near the ground in earlier flights must not end this one before it has climbed.
        m_AutoGroundTimer = 0;
        CallLuaMethodManager.ShowHudSkill();
        SoundManager.GetInstance().PlaySound(FlyManager.GetInstance().FlyAudio);
        Events.PushEvent(ClientEventID.CE_Fly_Start);
    }
}
