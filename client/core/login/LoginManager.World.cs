using PBProto;

namespace Client.Core;

/// <summary>How the player enters the world.</summary>
public sealed partial class LoginManager
{
    private const float MoveSpeedUnits = 1000;

    public void OnEnterGameSceneResponseNew(PBMsgEnterGameSceneResponse? message)
    {
        if (message is not { return_code: 0 })
            return;
        WingInstanceManager.GetInstance().Clear();
        TimeManager.SyncServerTime(message.server_time);
        if (VoiceManager.IsYouMi())
        {
            RecordVoiceYouMe.Instance.Login(message.role_id);
            RealTimeVoiceYouMe.Instance.UserID = message.role_id.ToString();
        }
        if (message.user_entity == null)
            return;

        // Cleared before the player is built, because that loads ahead what the player needs.
        PreloadResManager.GetInstance().Clear();
        RebuildEntities(message, message.user_entity);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        MsgHeartbeatManager.GetInstance().StartPingGameServer();
        ClientDataManager.GetInstance().InitializeServerData(message.front_data);
        PreloadResManager.GetInstance().EnterGameScenePreloadRes();

        isDebug = message.user_cmd;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ShowFPSPanel, isImmediately: true, 0, message.user_cmd);
        EntityManager.GetInstance().m_OriginMoveSpeed = message.origin_move_speed / MoveSpeedUnits;
    }

    /// <summary>
    /// Replaces all entities by those of the server's answer. What the player was doing automatically, such as walking to a task, goes on
    /// afterwards.
    /// </summary>
    private static void RebuildEntities(PBMsgEnterGameSceneResponse message, PBEntityData user)
    {
        var entities = EntityManager.GetInstance();
        var before = entities.userEntity;
        if (before != null)
            AIControllerManager.RecordCurUserAI();

        // An automatic fight that was paused is started again, because the pause belonged to the old entity.
        var autoState = before is null or { m_AutoState: UserEntity.AutoState.None } ? UserEntity.AutoState.None : UserEntity.AutoState.AutoFight;

        entities.RemoveAllEntity();
        user.entity_type = 0;
        entities.AddEntity(user.entity_id, EEntityType.User, user);
        if (user.role_main_data is { } role)
            SongshenManager.GetInstance().SetIsSongshen(role.gateway_id);
        if (!message.open_report)
            TAManager.TAOutTracking();
        if (entities.userEntity is { } now)
        {
            now.autoState = autoState;
            now.AIController?.TakeOver(before?.AIController);
        }
        foreach (var entity in message.entity_list)
            entities.AddEntity(entity.entity_id, (EEntityType)entity.entity_type, entity);
        if (before != null)
            StepOrder.Run(EMoment.Rebuilt);
    }

    /// <summary>The server has placed the player in the world.</summary>
    public void OnEnterGameSceneNotify()
    {
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillRedReminder);
        PanelCoreManager.GetInstance().m_EnableActiveUIRoot = false;
        PanelCoreManager.GetInstance().CheckEnterMainUIActive();
        if (EntityManager.GetInstance().userEntity is { m_AutoState: UserEntity.AutoState.AutoFight } user)
            user.StartAutoFight(false);
    }
}
