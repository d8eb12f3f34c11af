namespace Engine.Rendering;

/// <summary>A thin dark line around characters. One that fades has none: the line is a dark hull behind it.</summary>
public sealed class OutlineFeature() : RenderFeature("outline")
{
    private readonly OutlinePass _pass = new();

    /// <summary>Gives the line its width and colour; without one the engine's own is taken.</summary>
    [Authored] public Material? Material;

    [Authored] public int Layers = -1;

    public override void Create()
    {
        Material = Material.OrNull() ?? new Material("Effects/Outline");
        _pass.Feature = this;
        _pass.Moment = RenderMoment.AfterOpaques;
    }

    public override void AddPasses(RenderContext context) => context.Add(_pass);

    private sealed class OutlinePass : RenderPass
    {
        public OutlineFeature Feature = null!;

        public override void Execute(RenderContext context) => context.DrawSolidCharactersAgain(Feature.Material!, Feature.Layers);
    }
}
