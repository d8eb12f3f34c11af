using Solen.MsgHandle;

namespace Client.Homeland;

/// <summary>Receives the blocks of the homeland.</summary>
[Pending("homeland")]
public sealed partial class ChunkMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() { }
}
