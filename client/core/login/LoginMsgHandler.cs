/*
 * Connects the network layer to the login flow in both directions. RegisterMsgHandler binds server
 * message ids to handlers. Many of those only pass the message on to LoginManager, while the
 * private methods here also update the skill slots or the clock, or raise client events. The
 * static Send methods go the other way and wrap one request each. The class holds no state of its
 * own; the one flag it resets lives in LoginManager.
 */
using PBProto;
using Solen.MsgHandle;

namespace Client.Core;

/// <summary>Receives the server's answers about roles and about entering the world, and sends the requests of that flow.</summary>
public sealed class LoginMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler()
    {
        var net = NetManager.GetInstance();
        var login = LoginManager.GetInstance();
        // The lambdas drop the message id and pass the message on unchecked, return code included,
        // so judging the answer is left to the method they call.
        net.Register<PBMsgLoginDataResponse>((int)CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE, (_, message) => login.OnLoginDataResponseNew(message));
        net.Register<PBMsgNewRoleResponse>((int)CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE, (_, message) => login.OnNewRoleResponseNew(message));
        net.Register<PBMsgEnterGameSceneResponse>((int)CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, (_, message) => login.OnEnterGameSceneResponseNew(message));
        net.Register<PBMsgSwitchServerNotify>((int)CORE_MOD_MSGID.MSGID_CORE_SWITCH_SERVER_NOTIFY, (_, message) => login.OnSwitchServerNotify(message));
        net.Register<PBSkillInfoList>((int)FIGHT_MOD_MSGID.MSGID_FIGHT_SKILLLIST_NOTIFY, OnSkillInfoResponse);
        net.Register<PBMsgRemoveRoleResponse>((int)CORE_MOD_MSGID.MSGID_CORE_REMOVE_ROLE_RESPONSE, OnRemoveRoleResponse);
        net.Register<PBMsgRecoverRoleResponse>((int)CORE_MOD_MSGID.MSGID_CORE_RECOVER_ROLE_RESPONSE, (_, message) => login.OnRecoverRoleResponse(message));
        net.Register<PBMsgEnterGameSceneNotify>((int)CORE_MOD_MSGID.MSGID_CORE_ENTERED_GAMESCENE_NOTIFY, OnEnterGameSceneNotify);
        net.Register<PBMsgLoginQueueResponse>((int)CORE_MOD_MSGID.MSGID_CORE_LOGIN_QUEUE_RESPONSE, static (_, _) => { }); // The scripts show the queue.
        net.Register<PBMsgServerTimerNotify>((int)CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, OnServerTimeChangeNotify);
        net.Register<PBMsgFightComboListNotify>((int)FIGHT_MOD_MSGID.MSGID_FIGHT_COMBO_LIST_NOTIFY, OnMsgFightComboListNotify);
        net.Register<PBMsgRoleRandomNameResponse>((int)CORE_MOD_MSGID.MSGID_CORE_ROLE_RANDOM_NAME_RESPONSE,
            (_, message) => RoleRandomNameManager.GetInstance().OnRandomNames(message));
    }

    /// <summary>
    /// A null request is dropped silently; the caller gets no sign that nothing was sent.
    /// </summary>
    public static void SendNewRoleRequest(PBMsgNewRoleRequest? pb)
    {
        if (pb != null)
            SendToServer((int)CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_REQUEST, pb);
    }

    public static void SendEnterGameSceneRequest(PBMsgEnterGameSceneRequest? pbEnterGame)
    {
        if (pbEnterGame != null)
            SendToServer((int)CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST, pbEnterGame);
    }

    public static void SendRandRoleNameRequest(int gender)
        => SendToServer((int)CORE_MOD_MSGID.MSGID_CORE_ROLE_RANDOM_NAME_REQUEST, new PBMsgRoleRandomNameRequest { male_num = gender, female_num = gender });

    /// <summary>
    /// LoginManager hears of a removal only when HandleReturnCode accepts the code; a null message
    /// or a refused code ends here.
    /// </summary>
    private static void OnRemoveRoleResponse(int msgId, PBMsgRemoveRoleResponse? message)
    {
        if (message != null && NetManager.HandleReturnCode(message.return_code))
            LoginManager.GetInstance().OnRemoveRoleResponse(message);
    }

    /// <summary>
    /// The message is never read, so even a null one runs all three steps. LoginManager is told
    /// before the scripts get CE_EnterGame, which is pushed for immediate handling.
    /// </summary>
    private static void OnEnterGameSceneNotify(int msgId, PBMsgEnterGameSceneNotify? message)
    {
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillInitData);
        LoginManager.GetInstance().OnEnterGameSceneNotify();
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_EnterGame, isImmediately: true);
    }

    private static void OnServerTimeChangeNotify(int msgId, PBMsgServerTimerNotify? message)
    {
        if (message == null)
            return;
        // The same stamp goes to the client's clock and to the scripts; updating only one would
        // let the two disagree.
        TimeManager.SyncServerTime(message.time_stamp);
        CallLuaMethodManager.SetServerTime(message.time_stamp);
    }

    private static void OnSkillInfoResponse(int msgId, PBSkillInfoList? message)
    {
        if (message == null)
            return;
        // The slots are filled before the event is pushed, so that a listener redrawing the skill
        // bar reads the new list.
        SkillSlotMgr.GetInstance().InitConfig(message);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);
        if (!LoginManager.GetInstance().m_ShengbingQuickChange)
            return;
        // The flag works once: it is reset here, so later skill lists refresh only the bar until
        // something sets it again.
        LoginManager.GetInstance().m_ShengbingQuickChange = false;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillChangeRota);
    }

    private static void OnMsgFightComboListNotify(int msgId, PBMsgFightComboListNotify? message)
    {
        if (message == null)
            return;
        SkillSlotMgr.GetInstance().InitCombo(message);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);
    }
}
