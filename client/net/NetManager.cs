using Client.Config;
using Client.Script;

namespace Client.Net;

/// <summary>The connection to the game server.</summary>
[Pending("net")]
public sealed partial class NetManager : ComponentSingleton<NetManager>
{
    public bool m_AutoReconnectFlag = true;

    /// <summary>Whether a server accepted; shows the player why not.</summary>
    public static bool HandleReturnCode(int return_code, params object[] args) => CallLuaMethodManager.ParseReturnCode(return_code, args);

    public void Register<T>(int msgId, Action<int, T?> handler) where T : WireRecord, new() { }

    public void Send<T>(int msgId, T message) where T : WireRecord { }

    public void DisConnect(int timeout, bool silence) { }

    public void StopAutoReconnect() { }
}
