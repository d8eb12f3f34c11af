namespace Engine.Rendering;

/// <summary>The point in the drawing of a camera at which a pass runs.</summary>
public enum RenderMoment
{
    BeforeOpaques = 250,
    AfterOpaques = 300,
    AfterSky = 400,
    AfterTransparents = 500,

    /// <summary>The whole scene has been drawn as linear light, and post-processing is about to turn it into the finished picture.</summary>
    BeforePostProcessing = 550
}

/// <summary>A step that a render feature adds to the drawing of a camera.</summary>
public abstract class RenderPass
{
    public RenderMoment Moment { get; set; } = RenderMoment.AfterTransparents;

    public abstract void Execute(RenderContext context);
}
