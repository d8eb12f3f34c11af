using Engine.Rendering;

namespace Client.Scene;

/// <summary>Changes the picture of the camera on its object by a material while it is enabled, whichever renderer the camera uses.</summary>
public abstract class CameraImageEffect : Component
{
    [Authored] public Camera? m_Camera;

    private readonly ActionPass m_Pass;

    protected CameraImageEffect() => m_Pass = new ActionPass(RenderMoment.AfterTransparents, Execute);

    /// <summary>Returns the material with this frame's values, or null to leave the picture as it is.</summary>
    protected abstract Material? Prepare(RenderContext context);

    protected override void OnEnabled() => (m_Camera ??= GetComponent<Camera>())?.OwnPasses.Add(m_Pass);

    protected override void OnDisabled() => m_Camera?.OwnPasses.Remove(m_Pass);

    private void Execute(RenderContext context)
    {
        if (Prepare(context) is { } material)
            ActionPass.Filter(context, context.GetTemporary(), material);
    }
}
