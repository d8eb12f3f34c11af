namespace Engine.Rendering;

/// <summary>When a pass runs while a camera draws.</summary>
public enum RenderMoment
{
    BeforeOpaques = 250,
    AfterOpaques = 300,
    AfterSky = 400,
    AfterTransparents = 500,

    /// <summary>The light is gathered and settled; what follows turns it into the finished picture.</summary>
    BeforePostProcessing = 550
}

/// <summary>A step that a render feature adds to the drawing of a camera.</summary>
public abstract class RenderPass
{
    public RenderMoment Moment { get; set; } = RenderMoment.AfterTransparents;

    public abstract void Execute(RenderContext context);
}
