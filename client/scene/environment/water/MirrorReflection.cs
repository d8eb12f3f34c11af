using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Draws the reflection in a mirror to a texture, which only the mirror's renderer uses. Done while the camera is near the mirror and in front of it.
/// </summary>
[UpdateOrder(CameraControl.Order + 20)]
public sealed class MirrorReflection : Component
{
    public enum EMirrorNormal { Up, Forward, Right }

    private const float LeastDistanceInFront = 0.1f;

    [Authored] public int m_TextureSize = 256;
    [Authored] public float m_ClipPlaneOffset = 0.07f;
    [Authored] public int m_ReflectLayers = -1;
    [Authored] public EMirrorNormal m_MirrorNormal;
    [Authored] public int m_MaterialIndex;

    /// <summary>The camera that looks at the mirror; null for the main camera.</summary>
    [Authored] public Camera? mMainCam;

    /// <summary>Up to which distance of the camera the reflection is drawn. If negative, at any distance.</summary>
    [Authored] public float m_RenderingDistance = 10;

    private readonly ReflectionCamera m_ReflectionCamera = new("Mirror Refl Camera");
    private readonly PropertyBlock m_Block = new();
    private Renderer? m_Renderer;

    private Vector3 Normal => m_MirrorNormal switch
    {
        EMirrorNormal.Up => Transform.Up,
        EMirrorNormal.Forward => Transform.Forward,
        EMirrorNormal.Right => Transform.Right,
        _ => Vector3.Zero,
    };

    public bool IsShownTo(Vector3 eye)
    {
        Vector3 way = eye - Transform.Position;
        return Vector3.Dot(Normal, way) >= LeastDistanceInFront && (m_RenderingDistance < 0 || way.Length() <= m_RenderingDistance);
    }

    protected override void OnStarted() => m_Renderer = GetComponent<Renderer>();

    protected override void OnDisabled() => m_ReflectionCamera.Release();

    protected override void OnLateUpdate()
    {
        if (m_Renderer.OrNull() is not { Enabled: true, IsVisible: true, SharedMaterial: not null } renderer)
            return;
        if ((mMainCam.OrNull() ?? Camera.Main) is not { } viewer || !IsShownTo(viewer.Transform.Position))
            return;

        Plane plane = ReflectionCamera.PlaneAt(Transform.Position, Normal, m_ClipPlaneOffset);
        Camera camera = m_ReflectionCamera.Aim(viewer, plane, plane, m_TextureSize, m_TextureSize);
        (camera.Clear, camera.Background, camera.CullingMask) = (CameraClear.Color, Color.Black, m_ReflectLayers);
        camera.Render();
        m_Block.SetTexture(ReflectionCamera.TextureId, m_ReflectionCamera.texture);
        renderer.SetPropertyBlock(m_Block, m_MaterialIndex);
    }
}
