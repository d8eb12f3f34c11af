namespace Engine.Rendering;

/// <summary>One way of drawing a camera: its features in order, and the post effects that count when no volume says otherwise.</summary>
public sealed class RendererData(string name = "") : Asset(name)
{
    private static readonly List<RendererData> s_all = [new RendererData("main")];

    [Authored] public List<RenderFeature> Features = [];

    /// <summary>Without it cameras of this renderer get no post effects beyond the plain finish.</summary>
    [Authored] public PostProfile? PostProfile = new("default");

    /// <summary>Stored for content that sets it.</summary>
    [Authored] public bool UsesNativePasses;

    static RendererData() => FrameLoop.WorldEmptied += static () => Install([]);

    /// <summary>All renderers; a camera chooses one by its number, and gets the first for a number that has none.</summary>
    public static IReadOnlyList<RendererData> All => s_all;

    /// <summary>Replaces all renderers. Without any there is a plain one, as in a new world.</summary>
    public static void Install(IEnumerable<RendererData> renderers)
    {
        RendererData[] given = [.. renderers];
        s_all.Clear();
        s_all.AddRange(given.Length > 0 ? given : [new RendererData("main")]);
    }

    internal static RendererData Of(Camera camera) => s_all[(uint)camera.RendererIndex < (uint)s_all.Count ? camera.RendererIndex : 0];
}
