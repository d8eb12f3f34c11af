using Solen.MsgHandle;

namespace Client.Movement;

/// <summary>Receives what the server says about flying.</summary>
[Pending("movement")]
public sealed partial class FlyMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
