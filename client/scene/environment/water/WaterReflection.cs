/*
 * Each late update, a hidden camera draws the world mirrored at the water plane, and the picture
 * goes to those materials of this object that have the reflection property. The materials are read
 * once, at the start; without them, or with an orthographic main camera, nothing is drawn.
 * Disabling the component or clearing the static switch releases the camera and its texture, and
 * the next drawing makes them again.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Draws the reflection of the world in a flat water surface, on devices whose grade allows it.</summary>
[UpdateOrder(CameraControl.Order + 20)]
public sealed class WaterReflection : Component
{
    /// <summary>
    /// Render removes this layer from the mask even if m_ReflectLayers contains it.
    /// </summary>
    private const int WaterLayer = 4;

    public static bool s_enable = true;

    [Authored] public bool m_DisablePixelLights = true;
    [Authored] public int m_TextureSize = 256;
    [Authored] public float m_ClipPlaneOffset = 0.07f;
    [Authored] public Color m_BackColor = Color.Clear;
    [Authored] public int m_ReflectLayers = 1 << 9 | 1 << 15 | 1 << 30;

    private readonly ReflectionCamera m_ReflectionCamera = new("Water Refl Camera");
    private Material?[] materials = [];

    protected override void OnStarted() => materials = GetComponent<Renderer>()?.SharedMaterials ?? [];

    protected override void OnDisabled() => m_ReflectionCamera.Release();

    protected override void OnLateUpdate()
    {
        // When reflections are switched off, the last picture must not stay on the water.
        if (!s_enable)
            m_ReflectionCamera.Release();
        else if (Drawing.IsOn && materials.Length > 0 && Camera.Main is { Orthographic: false } viewer)
            Render(viewer);
    }

    private void Render(Camera viewer)
    {
        // The offset raises the plane: at height 2 with 0.07, D is -2.07, so it lies at y = 2.07.
        Plane plane = ReflectionCamera.PlaneAt(Transform.Position, Vector3.UnitY, m_ClipPlaneOffset);
        // Aim copies the viewer's settings, so the changes below must come after it and before
        // Render.
        Camera camera = m_ReflectionCamera.Aim(viewer, plane, plane, m_TextureSize, m_TextureSize);
        (camera.Background, camera.CullingMask) = (m_BackColor, m_ReflectLayers & ~(1 << WaterLayer));
        camera.UsesLamps = !m_DisablePixelLights;
        camera.Render();
        foreach (var material in materials)
            if (material.IsAlive() && material.HasProperty(ReflectionCamera.TextureId))
                material.SetTexture(ReflectionCamera.TextureId, m_ReflectionCamera.texture);
    }
}
