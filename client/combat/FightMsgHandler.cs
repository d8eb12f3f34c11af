using Solen.MsgHandle;

namespace Client.Combat;

/// <summary>Receives the reports of fights.</summary>
[Pending("combat")]
public sealed partial class FightMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
