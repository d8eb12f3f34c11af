namespace Client.Net;

/// <summary>The form of messages on the wire.</summary>
[Pending("net")]
public partial class MessageProtocal
{
    public static bool _SocketJudge = true;
}
