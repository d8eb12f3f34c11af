using Client.Core;
using Client.Scene;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>What the client looks for in the scene that it begins with. It can't say itself that they are missing: its window stays empty.</summary>
internal static class StartScene
{
    public const string Name = "start";
    public const string Bundle = $"scenes/{Name}.bundle";

    private static readonly string[] s_loadingScreen = ["Canvas", "Top", "LoadScenePanel"];

    /// <summary>The first thing that is missing, or null.</summary>
    public static string? FindMissing(TreeData scene)
    {
        if (!scene.Objects.Exists(Has<Main>))
            return $"an object with the component {nameof(Main)}";
        if (!scene.Objects.Exists(o => o.Name == "GameManager"))
            return "an object GameManager, which carries the managers";
        if (scene.Objects.Find(o => IsAt(scene, o, s_loadingScreen)) is not { } loading || !Has<UILoadingPanel>(loading))
            return $"the loading screen, {string.Join('/', s_loadingScreen)} with the component {nameof(UILoadingPanel)}";
        return null;
    }

    private static bool Has<T>(ObjectData o) => o.Components.Exists(component => component.ClassName == typeof(T).FullName);

    private static bool IsAt(TreeData scene, ObjectData o, ReadOnlySpan<string> path)
        => o.Name == path[^1] && (path.Length == 1 || o.Parent >= 0 && IsAt(scene, scene.Objects[o.Parent], path[..^1]));
}
