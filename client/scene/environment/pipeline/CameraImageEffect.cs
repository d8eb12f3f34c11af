using Engine.Rendering;

namespace Client.Scene;

/// <summary>Changes a camera's picture with a material while this component is enabled. This works with every renderer that the camera can use.</summary>
public abstract class CameraImageEffect : Component
{
    [Authored] public Camera? m_Camera;

    private readonly ActionPass m_Pass;

    protected CameraImageEffect() => m_Pass = new ActionPass(RenderMoment.AfterTransparents, Execute);

    /// <summary>Returns the material with the values for this frame, or null if the picture must not be changed.</summary>
    protected abstract Material? Prepare(RenderContext context);

    protected override void OnEnabled() => (m_Camera ??= GetComponent<Camera>())?.OwnPasses.Add(m_Pass);

    protected override void OnDisabled() => m_Camera?.OwnPasses.Remove(m_Pass);

    private void Execute(RenderContext context)
    {
        if (Prepare(context) is { } material)
            ActionPass.Filter(context, context.GetTemporary(), material);
    }
}
