using Engine.Rendering;

namespace Client.Scene;

/// <summary>A render pass whose work is a method of the feature or component that owns it.</summary>
internal sealed class ActionPass : RenderPass
{
    private readonly Action<RenderContext> m_Execute;

    public ActionPass(RenderMoment moment, Action<RenderContext> execute) => (Moment, m_Execute) = (moment, execute);

    /// <summary>
    /// Copies the camera's picture into a temporary target and back, each time through a material. Without a material it is a plain copy.
    /// </summary>
    public static void Filter(RenderContext context, RenderTexture temporary, Material? there, Material? back = null)
    {
        context.Copy(context.ColorTarget, temporary, there);
        context.Copy(temporary, context.ColorTarget, back);
    }

    /// <summary>Null when there is no such shader.</summary>
    public static Material? MaterialOf(Shader? shader) => shader.IsAlive() ? new Material(shader) : null;

    public override void Execute(RenderContext context) => m_Execute(context);
}
