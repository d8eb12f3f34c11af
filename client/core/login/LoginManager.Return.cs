using System.Globalization;

namespace Client.Core;

/// <summary>The way back to the login screen, and what happens when the connection is lost.</summary>
public sealed partial class LoginManager
{
    private const int LoginScene = 999;
    private const int NewRoleTimeout = 80007;
    private const int EnterSceneTimeout = 80017;

    private HashSet<int>? m_ReconnectSocketError;

    public void Return2Login(int return_code = 0)
    {
        var net = NetManager.GetInstance();
        net.DisConnect(timeout: 0, silence: true);
        net.m_AutoReconnectFlag = false;
        MsgHeartbeatManager.GetInstance().StopPingGameServer();
        m_LastLoginInfo = PreLoginInfo.emptyLoginInfo;

        AIControllerManager.s_UserAIController?.ClearAiAction();
        EntityManager.GetInstance().RemoveAllEntity();
        ClientEntityManager.GetInstance().DestoryAllEntity();
        PreloadResManager.GetInstance().Clear();
        if (CameraControl.instance is { } camera)
            camera.targetTrans = null;
        PanelCoreManager.GetInstance().m_EnableActiveUIRoot = true;

        Guarded.Run("clearing the game for the login", Return2LoginClear);
        LeaveForLogin();

        VoiceManager.Logout();
    }

    private static void Return2LoginClear()
    {
        DelegateUtils.ReturnLogin();
        SoundManager.GetInstance().Clear();
        BaseManager.ClearAll();
        BaseManager.ReturnLoginAll();
        MiniClientManager.GetInstance().Clear();
        ChunkManager.instance.ReturnLogin();
        HomelandBuildModeManager.GetInstance().ReturnLogin();
        Util.Call("Game.ReturnLogin");
        DynamicTrigger.s_DynamicTriggerCount = 0;
        TAManager.TAInTracking();
    }

    private static void LeaveForLogin()
    {
        var state = ClientStateMgr.GetInstance().cur_stateType;
        if (state == EGameStateType.Login)
            return;
        PanelCoreManager.GetInstance().ChangeSceneCloseAllUI(true);
        if (state == EGameStateType.Game)
            GameSceneManager.GetInstance().LoadLoginScene(LoginScene, LoadCallback, isReturnLogin: true);
        else
            LoadCallback();

        static void LoadCallback() => ClientStateMgr.GetInstance().EnterState(EGameStateType.Login);
    }

    public void OnCreateRoleTimeout(float deltaTime)
    {
        CallLuaMethodManager.ParseMsgCode(NewRoleTimeout);
        PanelCoreManager.GetInstance().ShowUIPanel("ConnectingPanel", active: false);
        Return2Login();
    }

    public void OnEnterGameSceneTimeout(float deltaTime)
    {
        PanelCoreManager.GetInstance().ShowUIPanel("ConnectingPanel", active: false);
        Return2Login();
        CallLuaMethodManager.ParseMsgCode(EnterSceneTimeout);
    }

    /// <summary>Answers whether the connection is being restored without the player noticing.</summary>
    public void OnSceneServerDisconnected(out bool isFocusAutoRecover)
    {
        PutActionAside(EPathStopType.EPathStop_DisConnectServer);
        isFocusAutoRecover = MsgHeartbeatManager.GetInstance().IsFocusAutoRecover();
        if (!isFocusAutoRecover)
            MsgHeartbeatManager.GetInstance().StopPingGameServer();
    }

    public void OnReConnectServer(params object[] args)
    {
        NetManager.GetInstance().OnReConnect();
        BaseManager.ReConnectAll();
        PutActionAside(EPathStopType.EPathStop_ReConnectServer);
        CallLuaMethodManager.OnTryConnectGameService();
        NetManager.GetInstance().StopAutoReconnect();
        Util.Call("Game.OnReConnect");
    }

    /// <summary>What the player was doing by itself can go on when it is back in the world.</summary>
    private static void PutActionAside(EPathStopType code)
    {
        AIControllerManager.RecordCurUserAI();
        AIControllerManager.s_UserAIController?.Stop(code);
    }

    /// <summary>Whether a socket error is one after which the game reconnects by itself. The scripts name them, once.</summary>
    public bool SoecketActionReConnect(int error)
    {
        if (ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Game)
            return false;
        m_ReconnectSocketError ??= AskForSocketErrors();
        if (!m_ReconnectSocketError.Contains(error))
            return false;
        MsgHeartbeatManager.GetInstance().socketActionAutoReConnect = true;
        return true;
    }

    private static HashSet<int> AskForSocketErrors()
    {
        HashSet<int> errors = [];
        foreach (object? item in CallLuaMethodManager.GetAutoConnectSocketErrors() ?? [])
            if (int.TryParse(Convert.ToString(item, CultureInfo.InvariantCulture), out int error) && error != 0)
                errors.Add(error);
        return errors;
    }
}
