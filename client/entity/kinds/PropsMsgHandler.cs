using Solen.MsgHandle;

namespace Client.Entity;

/// <summary>Receives the properties of characters.</summary>
[Pending("entity/kinds")]
public sealed partial class PropsMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
