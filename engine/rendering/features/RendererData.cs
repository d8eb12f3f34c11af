namespace Engine.Rendering;

/// <summary>One way of drawing a camera: its features in order, and the post effects that count when no volume says otherwise.</summary>
public sealed class RendererData : Asset
{
    public RendererData(string name = "") : base(name)
    {
    }

    /// <summary>All renderers; a camera chooses one by its number.</summary>
    public static List<RendererData> All { get; } = [new RendererData("main")];

    public List<RenderFeature> Features { get; } = [];

    /// <summary>Without it cameras of this renderer get no post effects beyond the plain finish.</summary>
    public PostProfile? PostProfile { get; set; } = new PostProfile("default");

    /// <summary>Stored for content that sets it.</summary>
    public bool UsesNativePasses { get; set; }

    internal static RendererData Of(Camera camera) => All[Math.Clamp(camera.RendererIndex, 0, All.Count - 1)];
}
