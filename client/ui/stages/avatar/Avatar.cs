namespace Solen.Common;

/// <summary>Draws models into pictures of the interface.</summary>
[Pending("ui/stages")]
public partial class Avatar
{
    public static int s_RT_depth;
    public static int s_RT_depthStencilFormat = 90;
}
