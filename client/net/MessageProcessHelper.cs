namespace Client.Net;

/// <summary>Decodes and hands out received messages.</summary>
[Pending("net")]
public partial class MessageProcessHelper
{
    public static int s_FrameDisCount = 40;
    public static bool s_ParseMessageNew;
}
