using Engine.Rendering;

namespace VARPLearn;

/// <summary>
/// Draws each <see cref="Water"/> a second time, as a mask for its refraction. Not done for cameras that draw over the picture of another camera.
/// </summary>
public sealed class WaterFeature : RenderFeature
{
    [Authored] public RenderMoment renderPassEvent = RenderMoment.AfterOpaques;

    private ActionPass _pass = null!;

    public override void Create() => _pass = new ActionPass(renderPassEvent, DrawRefractionMask);

    public override void AddPasses(RenderContext context)
    {
        if (context.Camera.Clear is CameraClear.Sky or CameraClear.Color)
            context.Add(_pass);
    }

    private static void DrawRefractionMask(RenderContext context)
    {
        foreach (var water in Water.visibles)
            if (water.GetComponent<Renderer>() is { SharedMaterial: { } material } renderer)
                context.Draw(renderer, material);
    }
}
