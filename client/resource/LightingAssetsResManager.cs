/*
 * Takes requests by name for sets of lights; both calls return without any effect.
 */
namespace Client.Resource;

/// <summary>The loaded sets of lights.</summary>
[Pending("resource")]
public sealed partial class LightingAssetsResManager : ComponentSingleton<LightingAssetsResManager>
{
    public void LoadRes(string name) { }

    public void UnLoadRes(string name) { }
}
