using Engine.Rendering;

namespace Client.Scene;

/// <summary>Sends the picture of the camera on its object through a material while it is enabled, whatever renderer the camera has.</summary>
public abstract class CameraImageEffect : Component
{
    [Authored] public Camera? m_Camera;

    private readonly ActionPass m_Pass;

    protected CameraImageEffect() => m_Pass = new ActionPass(RenderMoment.AfterTransparents, Execute);

    /// <summary>The material with this frame's values; null leaves the picture as it is.</summary>
    protected abstract Material? Prepare(RenderContext context);

    protected override void OnEnabled() => (m_Camera ??= GetComponent<Camera>())?.OwnPasses.Add(m_Pass);

    protected override void OnDisabled() => m_Camera?.OwnPasses.Remove(m_Pass);

    private void Execute(RenderContext context)
    {
        if (Prepare(context) is { } material)
            ActionPass.Filter(context, context.GetTemporary(), material);
    }
}
