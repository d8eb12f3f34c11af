using Engine.Scripting;

namespace Client.Script;

/// <summary>The script interface to the game server. It also provides timers.</summary>
[ScriptClass("NetManagerToLua")]
public sealed partial class NetManagerToLua : Singleton<NetManagerToLua>
{
    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }

    /// <summary>
    /// Connects to the game server. The function is called with 0 when the connection is established and with -1 when it failed. Does nothing until
    /// the configuration has been verified.
    /// </summary>
    public static void Connect(string? host, int port, ScriptFunction? func)
    {
        if (ApplicationSetting.IsVerifyed())
            NetManager.GetInstance().Connect(host, port, connected => func?.Call().With(connected ? 0 : -1).Run());
    }

    public static void DisConnect(int timeout, int silence) => NetManager.GetInstance().DisConnect(silence == 1);

    public static void Send(int msgId, byte[]? buffer) => NetManager.GetInstance().Send(msgId, buffer);

    /// <summary>The function is called with the id and the content of each message of this type. It replaces a function registered before.</summary>
    public void Register(int msgId, ScriptFunction? callback) => NetManager.GetInstance().Register(msgId, callback);

    /// <summary>The function is called when the connection is lost. It must be registered again after each new connection.</summary>
    public static void RegisterDisconnectDelegate(ScriptFunction? callback) => NetManager.GetInstance().RegisterDisconnectDelegate(() => callback?.Call().Run());

    public static void SetMsgCount(int msgCount, int clear_msg) => NetManager.GetInstance().setMsgCount(msgCount, clear_msg == 1);

    public static void StopAutoReconnect() => NetManager.GetInstance().StopAutoReconnect();

    public static void OnReConnectServer(object[]? args) => LoginManager.GetInstance().OnReConnectServer();

    public static void Return2Login(int return_code) => LoginManager.GetInstance().Return2Login();

    /// <summary>Returns 1 when the client will reconnect by itself as soon as the game window has the focus again.</summary>
    public static int OnSceneServerDisconnected()
    {
        LoginManager.GetInstance().OnSceneServerDisconnected(out bool isFocusAutoRecover);
        return isFocusAutoRecover ? 1 : 0;
    }

    /// <summary>The same for older scripts, which pass an argument. It is ignored.</summary>
    public static int OnSceneServerDisconnected(object? placeholder) => OnSceneServerDisconnected();

    public static string? SecurityPassword(string? userName, string? userPassword) => userPassword;
}
