using PBProto;

namespace Client.Net;

/// <summary>One player of the load test: logs in, makes a role if it has none, enters the world and repeats the recording.</summary>
public sealed class RobotPlayer : Component
{
    public enum ERobotState
    {
        ROBOT_STATE_LOGIN = 0,
        ROBOT_STATE_GAME = 1,
        ROBOT_ERROR_OCCU = 999,
    }

    private const int CodeNotCounted = -11428;

    public string m_Account = "test_1106";
    public string m_Passwd = BuildSettings.RobotPassword;
    public PBRobotSendingRecord? m_Record;

    private readonly RobotNetwork m_NetWork = new();
    private int m_PacketNo;
    private int m_SwitchSceneCount;
    private DateTime m_StartDateTime;
    private int m_RoleId;
    private int m_AccId;

    public ERobotState m_RobotState { get; private set; }

    protected override void OnStarted()
    {
        m_NetWork.Register<PBMsgLoginDataResponse>((int)CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE, OnLoginResponse);
        m_NetWork.Register<PBMsgNewRoleResponse>((int)CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE, OnNewRoleResponse);
        m_NetWork.Register<PBMsgAddInGameResponse>((int)CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_RESPONSE, OnJoinResponse);
        m_NetWork.Register<PBMsgEnterGameSceneResponse>((int)CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, OnEnterResponse);
        m_NetWork.Register<PBMsgSceneSwitchSceneNotify>((int)SCENE_MOD_MSGID.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, (_, _) => m_SwitchSceneCount++);
        m_NetWork.Register<PBMsgSwitchServerNotify>((int)CORE_MOD_MSGID.MSGID_CORE_SWITCH_SERVER_NOTIFY, OnSwitchServer);

        if (RobotClient.instance is not { } driver)
            return;
        m_NetWork.ConnectServer(driver.m_LoginAddress, driver.m_LoginPort);
        Send(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_REQUEST,
            new PBMsgLoginDataRequest { client_version = "0.0.8.0", user_name = m_Account, password = m_Passwd });
    }

    protected override void OnUpdate()
    {
        if (m_RobotState == ERobotState.ROBOT_ERROR_OCCU)
            return;
        if (m_NetWork.Update() < 0)
        {
            RobotClient.m_LoginErrorCount++;
            m_RobotState = ERobotState.ROBOT_ERROR_OCCU;
            Owner.Destroy();
        }
        else if (m_RobotState == ERobotState.ROBOT_STATE_GAME)
            RepeatRecording();
    }

    protected override void OnDestroyed() => m_NetWork.DisconnectServer();

    private void RepeatRecording()
    {
        var packets = m_Record?.packet ?? [];
        double time = (DateTime.UtcNow - m_StartDateTime).TotalSeconds;
        for (; m_PacketNo < packets.Count; m_PacketNo++)
        {
            var packet = packets[m_PacketNo];
            if (packet.sending_time > time || packet.switch_scene_cnt > m_SwitchSceneCount)
                return;
            if (packet.sending_data is { } data)
                m_NetWork.SendMessage(data, 0, data.Length);
        }
        Owner.Destroy();
        Log.Info($"{m_RoleId} run end!");
    }

    private void OnLoginResponse(int msgId, PBMsgLoginDataResponse response)
    {
        if (response.return_code == CodeNotCounted)
            Log.Warning($"{m_Account}Login Failed {response.return_code}");
        else if (response.return_code != 0)
            Fail($"{m_Account}Login Failed {response.return_code}");
        else if (response.acc_role_list == null)
            Fail("OnLoginResponse PBMsgS2CLoginInfoResponse data is error!");
        else if (response.acc_role_list.acc_role is [var role, ..])
            Join(role);
        else
            CreateRole();
    }

    private void CreateRole()
    {
        if (RobotClient.instance is { } driver)
            Send(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_REQUEST, new PBMsgNewRoleRequest
            {
                role_name = m_Account,
                gender_id = driver.m_Gender,
                occup_id = driver.m_Occupation,
                role_face = driver.m_FaceId,
                style = driver.m_Style,
                fashion_view = PlayerConfigManager.GetInstance().GetPBRoleFashionView(),
            });
    }

    private void OnNewRoleResponse(int msgId, PBMsgNewRoleResponse response)
    {
        if (response is { return_code: 0, acc_role_list.acc_role: [var role, ..] })
            Join(role);
        else
            Fail($"{m_Account} : creatre role {response.return_code}");
    }

    private void Join(PBAccRole4Login role)
        => Send(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_REQUEST, new PBMsgAddInGameRequest { role_id = role.role_id });

    private void OnJoinResponse(int msgId, PBMsgAddInGameResponse response)
    {
        if (response.return_code != 0)
        {
            Fail($"{m_Account} Join Game Fialed {response.return_code} ｛2｝");
            return;
        }
        m_NetWork.DisconnectServer();
        m_NetWork.ConnectServer(response.scene_listen_ip, response.scene_listen_port);
        m_RoleId = response.role_id;
        m_AccId = response.acc_id;
        Enter(response.scene_session_id);
        Log.Info($"{m_RoleId} Join Game");
        m_StartDateTime = DateTime.UtcNow;
    }

    private void OnEnterResponse(int msgId, PBMsgEnterGameSceneResponse response)
    {
        if (response.return_code == 0)
            m_RobotState = ERobotState.ROBOT_STATE_GAME;
        else
            Fail($"{m_Account}Enter Game Failed {response.return_code}");
    }

    private void OnSwitchServer(int msgId, PBMsgSwitchServerNotify notice)
    {
        m_NetWork.DisconnectServer();
        if (!m_NetWork.ConnectServer(notice.service_listen_ip, notice.service_listen_port))
            Fail($"{m_Account}Switch Server Failed");
        Enter(notice.session_id);
        Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_REQUEST, new PBMsgSceneEnterReadyRequest());
    }

    private void Enter(int session) => Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST,
        new PBMsgEnterGameSceneRequest { scene_session_id = session, role_id = m_RoleId, acc_id = m_AccId });

    private void Send(Enum id, WireRecord message) => m_NetWork.SendMessage(Convert.ToInt32(id), message);

    private static void Fail(string text)
    {
        RobotClient.m_LoginErrorCount++;
        Log.Error(text);
    }
}
