using Solen.MsgHandle;

namespace Client.Net;

/// <summary>Receives the answers of the heartbeat.</summary>
[Pending("net")]
public sealed partial class HeartbeatMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
