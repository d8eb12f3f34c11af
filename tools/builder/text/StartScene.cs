using Client.Core;
using Client.Scene;
using Engine.Assets;
using Engine.Rendering;
using Engine.UI;

namespace Tools.Builder.Text;

/// <summary>
/// Checks the first scene of the client for everything that the client needs in it. The client couldn't report that something is missing, because its
/// window would stay empty.
/// </summary>
internal static class StartScene
{
    public const string Name = "start";
    public const string Bundle = $"scenes/{Name}.bundle";

    private const string MainCamera = "MainCamera";

    private static readonly string[] s_loadingScreen = ["Canvas", "Top", "LoadScenePanel"];
    private static readonly string[] s_dialogParts = ["m_ContentText", "m_OKBtn"];

    /// <summary>Returns a description of the first thing that is missing, or null.</summary>
    public static string? FindMissing(TreeData scene)
    {
        if (!scene.Objects.Exists(Has<Main>))
            return $"an object with the component {nameof(Main)}";
        if (!scene.Objects.Exists(o => o.Name == "GameManager"))
            return "an object GameManager, which carries the managers";
        if (!scene.Objects.Exists(o => o.Tag == MainCamera && Has<Camera>(o)))
            return $"a main camera: an object with the tag {MainCamera} and a {nameof(Camera)}";
        if (!scene.Objects.Exists(o => IsAt(scene, o, s_loadingScreen.AsSpan(..1)) && Has<Canvas>(o)))
            return $"an object {s_loadingScreen[0]} with the component {nameof(Canvas)}";
        if (scene.Objects.Find(o => IsAt(scene, o, s_loadingScreen)) is not { } loading || !Has<UILoadingPanel>(loading))
            return $"the loading screen, {string.Join('/', s_loadingScreen)} with the component {nameof(UILoadingPanel)}";
        if (!CanAsk(scene, loading))
            return $"the dialog of the loading screen: the {nameof(UILoadingPanel)} needs an updateConfirmPanel, and this its contentText and oKBtn";
        return null;
    }

    /// <summary>The client shows all errors in this dialog that occur before the game has started.</summary>
    private static bool CanAsk(TreeData scene, ObjectData loading)
    {
        var screen = loading.Components.Find(component => component.ClassName == typeof(UILoadingPanel).FullName)!;
        if (screen.Fields.Fields.LastOrDefault(field => field.Name == nameof(UILoadingPanel.m_UpdateConfirmPanel)).Value is not { Kind: DataKind.Component } dialog)
            return false;
        var fields = scene.Objects[dialog.ObjectIndex].Components[dialog.ComponentIndex].Fields.Fields;
        return Array.TrueForAll(s_dialogParts, part => fields.Exists(field => field.Name == part && field.Value.Kind == DataKind.Component));
    }

    private static bool Has<T>(ObjectData o) => o.Components.Exists(component => component.ClassName == typeof(T).FullName);

    private static bool IsAt(TreeData scene, ObjectData o, ReadOnlySpan<string> path)
        => o.Name == path[^1] && (path.Length == 1 || o.Parent >= 0 && IsAt(scene, scene.Objects[o.Parent], path[..^1]));
}
