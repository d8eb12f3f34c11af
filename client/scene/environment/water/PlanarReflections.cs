using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Draws the reflection of the world at a plane to a texture that all shaders can use. This is done before a camera draws the world to the screen.
/// </summary>
public sealed class PlanarReflections : Component
{
    public enum ResolutionMulltiplier { Full, Half, Third, Quarter }

    private const float ClipBelow = 0.1f;

    public static bool Enable = true;

    [Authored] public PlanarReflectionSettings m_settings = new();
    [Authored] public int m_RenderIndex = 4;

    /// <summary>Whether the reflection is drawn in every frame, even if the camera doesn't move.</summary>
    [Authored] public bool m_DisableTranDiry;
    [Authored] public SceneObject? target;
    [Authored] public float m_planeOffset;

    private readonly ReflectionCamera m_ReflectionCamera = new("Planar Reflections");

    /// <summary>
    /// The camera and its matrix when the reflection was last drawn. The matrix also changes with the size of the window and the field of view.
    /// </summary>
    private (Camera? Camera, Matrix4x4 ViewProjection) m_LastCam;

    /// <summary>Called with the reflection camera just before it draws.</summary>
    public static event Action<Camera>? BeginPlanarReflections;

    private float Resolution => m_settings.m_ResolutionMultiplier switch
    {
        ResolutionMulltiplier.Full => 1,
        ResolutionMulltiplier.Third => 0.33f,
        ResolutionMulltiplier.Quarter => 0.25f,
        _ => 0.5f,
    };

    public void ExecutePlanarReflections(Camera viewer)
    {
        if (!Enable || viewer is not { Orthographic: false, Enabled: true, Target: null, Clear: CameraClear.Sky or CameraClear.Color })
            return;
        if (!m_DisableTranDiry && m_LastCam == (viewer, viewer.ViewProjection))
            return;
        m_LastCam = (viewer, viewer.ViewProjection);

        Camera camera = Aim(viewer);
        BeginPlanarReflections?.Invoke(camera);
        camera.Render();
        Shader.Globals.SetTexture(ReflectionCamera.TextureId, m_ReflectionCamera.texture);
    }

    protected override void OnEnabled() => Drawing.BeforeCamera += ExecutePlanarReflections;

    protected override void OnDisabled()
    {
        Drawing.BeforeCamera -= ExecutePlanarReflections;
        m_ReflectionCamera.Release();
        m_LastCam = default;
    }

    private Camera Aim(Camera viewer)
    {
        var (point, normal) = target.IsAlive()
            ? (target.Transform.Position + Vector3.UnitY * m_planeOffset, target.Transform.Up)
            : (Vector3.Zero, Vector3.UnitY);
        Plane mirror = ReflectionCamera.PlaneAt(point, normal, m_settings.m_ClipPlaneOffset);
        Plane clip = ReflectionCamera.PlaneAt(point - Vector3.UnitY * ClipBelow, normal, m_settings.m_ClipPlaneOffset);
        float scale = QualitySettings.Current.RenderScale * Resolution;
        Camera camera = m_ReflectionCamera.Aim(viewer, mirror, clip, (int)(viewer.PixelWidth * scale), (int)(viewer.PixelHeight * scale));
        (camera.Clear, camera.Background, camera.CullingMask) = (CameraClear.Sky, Color.Clear, m_settings.m_ReflectLayers);
        (camera.RendersShadows, camera.RendererIndex, camera.DetailBias) = (m_settings.m_Shadows, m_RenderIndex, 0.5f);
        return camera;
    }

    [Authored]
    public sealed class PlanarReflectionSettings
    {
        public ResolutionMulltiplier m_ResolutionMultiplier = ResolutionMulltiplier.Third;
        public float m_ClipPlaneOffset = -0.01f;
        public int m_ReflectLayers = -1;
        public bool m_Shadows;
    }
}
