using Solen.MsgHandle;

namespace Client.Entity;

/// <summary>Receives what the server says about entities.</summary>
[Pending("entity")]
public sealed partial class EntityMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
