/*
 * Offers a component singleton whose quality setter accepts any level and changes nothing.
 */
namespace Client.Resource;

/// <summary>Loads scenes.</summary>
[Pending("resource")]
public sealed partial class SceneResManager : ComponentSingleton<SceneResManager>
{
    public void SetSceneQuality(int level) { }
}
