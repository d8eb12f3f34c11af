/*
 * Provides the sharing singleton, whose initialisation only sets isInited.
 */
namespace Client.Platform;

/// <summary>Shares pictures.</summary>
[Pending("platform")]
public sealed partial class ShareManager : BaseSingle<ShareManager>
{
    public override void OnInit() => isInited = true;
}
