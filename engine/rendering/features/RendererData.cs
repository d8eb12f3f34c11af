namespace Engine.Rendering;

/// <summary>A set of render features and default post effects. Each camera chooses one by <see cref="Camera.RendererIndex"/>.</summary>
public sealed class RendererData(string name = "") : Asset(name)
{
    private static readonly List<RendererData> s_all = [new RendererData("main")];

    [Authored] public List<RenderFeature> Features = [];

    /// <summary>
    /// The post effects that apply where no volume sets others. When null, cameras of this renderer get no post effects, not even those of volumes.
    /// </summary>
    [Authored] public PostProfile? PostProfile = new("default");

    /// <summary>Only stored, because content sets it.</summary>
    [Authored] public bool UsesNativePasses;

    static RendererData() => FrameLoop.WorldEmptied += static () => Install([]);

    /// <summary>All renderers. A camera with a number that doesn't exist uses the first one.</summary>
    public static IReadOnlyList<RendererData> All => s_all;

    /// <summary>Replaces all renderers. An empty list installs one plain renderer, as in a new world.</summary>
    public static void Install(IEnumerable<RendererData> renderers)
    {
        RendererData[] given = [.. renderers];
        s_all.Clear();
        s_all.AddRange(given.Length > 0 ? given : [new RendererData("main")]);
    }

    internal static RendererData Of(Camera camera) => s_all[(uint)camera.RendererIndex < (uint)s_all.Count ? camera.RendererIndex : 0];
}
