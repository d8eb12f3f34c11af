namespace Engine.Rendering;

/// <summary>
/// Draws a thin dark line around characters. The line is a larger dark copy behind the character, so a character that is being faded gets none.
/// </summary>
public sealed class OutlineFeature() : RenderFeature("outline")
{
    private readonly OutlinePass _pass = new();

    /// <summary>Gives the line its width and colour. When null, the engine's own outline material is used.</summary>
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
