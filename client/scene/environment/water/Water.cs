using System.Numerics;
using Engine.Rendering;

namespace VARPLearn;

/// <summary>A water surface. Before a camera draws it, its material gets the matrices of the camera.</summary>
public sealed class Water : Component
{
    private static readonly HashSet<Water> _visibles = [];

    public static HashSet<Water> visibles => _visibles;

    public void OnBeginCameraRendering(Camera camera)
    {
        // This is called for all cameras before the first one draws, and the matrices of the last call are used. So a camera that doesn't draw the water
        // must not set them.
        if ((camera.CullingMask & 1 << Owner.Layer) == 0 || GetComponent<Renderer>()?.SharedMaterial is not { } material)
            return;
        Matrix4x4.Invert(camera.ViewProjection, out var inverse);
        material.SetMatrix("MatrixVP", camera.ViewProjection);
        material.SetMatrix("MatrixInvVP", inverse);
    }

    protected override void OnEnabled()
    {
        Drawing.BeforeCamera += OnBeginCameraRendering;
        _visibles.Add(this);
    }

    protected override void OnDisabled()
    {
        Drawing.BeforeCamera -= OnBeginCameraRendering;
        _visibles.Remove(this);
    }
}
