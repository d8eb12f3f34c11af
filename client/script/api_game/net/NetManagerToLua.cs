using Engine.Scripting;

namespace Client.Script;

/// <summary>The scripts' way to the game server, and their timers.</summary>
[ScriptClass("NetManagerToLua")]
public sealed partial class NetManagerToLua : Singleton<NetManagerToLua>
{
    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }

    /// <summary>The function is given 0 when the connection stands and -1 when it failed. Without a verified configuration nothing happens.</summary>
    public static void Connect(string? host, int port, ScriptFunction? func)
    {
        if (ApplicationSetting.IsVerifyed())
            NetManager.GetInstance().Connect(host, port, connected => func?.Call().With(connected ? 0 : -1).Run());
    }

    public static void DisConnect(int timeout, int silence) => NetManager.GetInstance().DisConnect(silence == 1);

    public static void Send(int msgId, byte[]? buffer) => NetManager.GetInstance().Send(msgId, buffer);

    /// <summary>The function is given the id and the bytes of each such message. The newest one holds.</summary>
    public void Register(int msgId, ScriptFunction? callback) => NetManager.GetInstance().Register(msgId, callback);

    /// <summary>The function is called when the connection is lost. It has to be given anew after each connecting.</summary>
    public static void RegisterDisconnectDelegate(ScriptFunction? callback) => NetManager.GetInstance().RegisterDisconnectDelegate(() => callback?.Call().Run());

    public static void SetMsgCount(int msgCount, int clear_msg) => NetManager.GetInstance().setMsgCount(msgCount, clear_msg == 1);

    public static void StopAutoReconnect() => NetManager.GetInstance().StopAutoReconnect();

    public static void OnReConnectServer(object[]? args) => LoginManager.GetInstance().OnReConnectServer();

    public static void Return2Login(int return_code) => LoginManager.GetInstance().Return2Login();

    /// <summary>1 when the connection comes back by itself once the game has the focus again.</summary>
    public static int OnSceneServerDisconnected()
    {
        LoginManager.GetInstance().OnSceneServerDisconnected(out bool isFocusAutoRecover);
        return isFocusAutoRecover ? 1 : 0;
    }

    /// <summary>The same for scripts that pass an argument where the answer was once written; it is ignored.</summary>
    public static int OnSceneServerDisconnected(object? placeholder) => OnSceneServerDisconnected();

    public static string? SecurityPassword(string? userName, string? userPassword) => userPassword;
}
