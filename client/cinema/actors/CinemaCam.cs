using Engine.Rendering;

namespace Client.Cinema;

/// <summary>Makes a cutscene's camera known while it is on, and lets it see as the world's does: as far, and in the same range of light.</summary>
public sealed class CinemaCam : Component
{
    private static readonly HeldValue<Camera?> s_Cameras = new(null);

    [Authored] public Camera? m_Cam;

    private IDisposable? m_Turn;

    /// <summary>The camera that was switched on last, of all that are on.</summary>
    public static Camera? curCinemaCam => s_Cameras.Current;

    protected override void OnEnabled()
    {
        if (!m_Cam.IsAlive())
            return;
        m_Turn = s_Cameras.Hold(m_Cam);
        m_Cam.OcclusionCulling = true;
        if (CameraControl.instance?.mainCamera.OrNull() is not { } world)
            return;
        m_Cam.LayerDistances = [.. world.LayerDistances];

        // In another range some drivers compile all shaders of the scene anew, and the cutscene would begin with a halt.
        m_Cam.HighDynamicRange = world.HighDynamicRange;
    }

    protected override void OnDisabled() => m_Turn?.Dispose();
}
