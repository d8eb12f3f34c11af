using System.Globalization;
using System.Net.Sockets;

namespace Client.Core;

/// <summary>The way back to the login screen, and what happens when the connection is lost.</summary>
public sealed partial class LoginManager
{
    private const int LoginScene = 999;
    private const int NewRoleTimeout = 80007;
    private const int EnterSceneTimeout = 80017;

    private static readonly TimeSpan s_longestSilence = TimeSpan.FromSeconds(10);

    private HashSet<int>? m_ReconnectSocketError;

    /// <summary>
    /// How long a new connection may be silent. Where the scripts restore one that has timed out, they hear of it soon. Elsewhere the player would only
    /// lose the game by that, and <see cref="MsgHeartbeatManager"/> gives the server more time.
    /// </summary>
    internal TimeSpan? LongestSilence => (m_ReconnectSocketError ?? AskForSocketErrors()).Contains((int)SocketError.TimedOut) ? s_longestSilence : null;

    public void Return2Login()
    {
        StepOrder.Run(EMoment.ReturnLogin);
        LeaveForLogin();

        VoiceManager.Logout();
    }

    internal static void LeaveServer()
    {
        var net = NetManager.GetInstance();
        net.DisConnect(silence: true);
        net.m_AutoReconnectFlag = false;
        MsgHeartbeatManager.GetInstance().StopPingGameServer();
        GetInstance().m_LastLoginInfo = PreLoginInfo.emptyLoginInfo;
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
        Guarded.Run("telling that there was no answer", static () => CallLuaMethodManager.ParseMsgCode(NewRoleTimeout));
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
        // Remembers what the player was doing automatically, such as walking to a task, so that it goes on once the player is back in the world.
        AIControllerManager.RecordCurUserAI();
        AIControllerManager.s_UserAIController?.Stop(EPathStopType.EPathStop_DisConnectServer);

        // The scripts may now ask the player whether to reconnect, and the panel would cover the question.
        GameSceneManager.EndWait();
        isFocusAutoRecover = MsgHeartbeatManager.GetInstance().IsFocusAutoRecover();
        if (!isFocusAutoRecover)
            MsgHeartbeatManager.GetInstance().StopPingGameServer();
    }

    public void OnReConnectServer() => StepOrder.Run(EMoment.Reconnect);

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
