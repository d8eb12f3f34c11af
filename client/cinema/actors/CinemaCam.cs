using Engine.Rendering;

namespace Client.Cinema;

/// <summary>Makes a cutscene's camera known while it is on, and lets it see as far as the world's.</summary>
public sealed class CinemaCam : Component
{
    [Authored] public Camera? m_Cam;

    public static Camera? curCinemaCam { get; private set; }

    protected override void OnEnabled()
    {
        if (!m_Cam.IsAlive())
            return;
        curCinemaCam = m_Cam;
        m_Cam.OcclusionCulling = true;
        if (CameraControl.instance?.mainCamera.OrNull() is { } world)
            m_Cam.LayerDistances = [.. world.LayerDistances];
    }

    protected override void OnDisabled()
    {
        if (curCinemaCam == m_Cam)
            curCinemaCam = null;
    }
}
