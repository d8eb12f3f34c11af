using Engine.Rendering;

namespace Client.Scene;

/// <summary>A render pass that calls a method of the render feature or component to which it belongs.</summary>
internal sealed class ActionPass : RenderPass
{
    private readonly Action<RenderContext> m_Execute;

    public ActionPass(RenderMoment moment, Action<RenderContext> execute) => (Moment, m_Execute) = (moment, execute);

    /// <summary>
    /// Copies the camera's picture to a temporary target and back. Each copy can use a material that changes the picture.
    /// </summary>
    public static void Filter(RenderContext context, RenderTexture temporary, Material? there, Material? back = null)
    {
        context.Copy(context.ColorTarget, temporary, there);
        context.Copy(temporary, context.ColorTarget, back);
    }

    /// <summary>Returns a new material for the shader, or null if the shader is missing.</summary>
    public static Material? MaterialOf(Shader? shader) => shader.IsAlive() ? new Material(shader) : null;

    public override void Execute(RenderContext context) => m_Execute(context);
}
