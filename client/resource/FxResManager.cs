/*
 * Keeps one integer setting, which is zero until a caller assigns it.
 */
namespace Client.Resource;

/// <summary>The loaded effects.</summary>
[Pending("resource")]
public sealed partial class FxResManager : ComponentSingleton<FxResManager>
{
    public int cacheFxMaxCnt { get; set; }
}
