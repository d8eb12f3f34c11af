/*
 * Decides whether a camera gets sun shadows, fits an orthographic view from the sun around the
 * visible area and draws the opaque casters into a square depth map. Prepare sets _isOn, on which
 * Send, Draw and UseMap depend, and writes the shadow values into the camera's constants. Draw
 * creates the map, so UseMap must come after it. Clear drops the collected draws but keeps the map
 * for later frames.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Draws the shadow map of the sun for one camera.</summary>
internal sealed class ShadowPass
{
    private readonly DrawList _list = new();
    private readonly DrawQueue _queue = new();
    private readonly LightChoice _noLights = new();
    private RenderTexture? _map;
    private int _frame;
    private bool _isOn;

    /// <returns>Up to which distance from the camera there are shadows; 0 for none.</returns>
    public float Prepare(Camera camera, Light? sun, ref FrameConstants constants)
    {
        var quality = QualitySettings.Current;
        _isOn = camera.RendersShadows && !camera.Orthographic && sun is { CastsShadows: true, ShadowStrength: > 0 } && quality.ShadowCasters != ShadowCasters.None;
        if (!_isOn)
            return 0;

        float reach = MathF.Min(quality.ShadowDistance, camera.Far);
        var (matrix, frustum) = Fit(camera, sun!, reach, quality.ShadowSize);
        _list.Eye = camera.Transform.Position;
        Collect(camera, frustum, quality.ShadowCasters == ShadowCasters.Characters);
        _queue.Build(_list, _noLights, quality.Lean ? ShaderUse.Lean : ShaderUse.None);

        // With an empty shadow map every pixel would search it for nothing, so it is left out.
        _isOn = _queue.FirstTransparent > 0;
        // FirstTransparent is also the number of opaque batches, the only ones that Draw puts into
        // the map. With transparent objects alone it is 0, and the pass switches itself off.
        if (!_isOn)
            return 0;

        constants.ShadowMatrix = matrix;
        constants.Shadow = new Vector4(sun!.ShadowStrength, 1f / quality.ShadowSize, 1 / reach, 0);
        _frame = FrameConstantBuffer.Add(new FrameConstants { ViewProjection = matrix, View = camera.View, Eye = new Vector4(_list.Eye, 0), Clock = constants.Clock });
        return reach;
    }

    public void Send()
    {
        if (!_isOn)
            return;
        foreach (ref readonly var batch in _queue.Batches)
            batch.Geometry.Prepare();
    }

    public void Draw(bool mayBeCovered)
    {
        if (!_isOn)
            return;
        int size = QualitySettings.Current.ShadowSize;
        // The map is kept between frames and made again only when it is gone or the quality
        // settings ask for another size.
        if (!_map.IsAlive() || _map.Width != size)
        {
            _map?.Destroy();
            _map = new RenderTexture(size, size, 24, RenderFormat.Shadow, name: "shadow map");
        }

        _map.UseAsTarget();
        GraphicsDevice.Clear(ClearBufferMask.DepthBufferBit);
        FrameConstantBuffer.Use(_frame);
        BatchDrawer.Draw(_queue.Batches[.._queue.FirstTransparent], "shadow", mayBeCovered);
    }

    public void UseMap()
    {
        if (_isOn)
            _map!.Use(ShaderProgram.ShadowMapUnit);
    }

    public void Clear()
    {
        _list.Clear();
        _queue.Clear();
    }

    private void Collect(Camera camera, in Frustum frustum, bool onlyMoving)
    {
        foreach (var renderer in Renderer.Active)
        {
            if (renderer.Shadows == ShadowCasting.Off || (camera.CullingMask & 1 << renderer.Owner.Layer) == 0)
                continue;
            // The frustum is that of the sun's view, not the camera's, so an object outside the
            // picture can still throw its shadow into it. With onlyMoving, everything but skinned
            // renderers is skipped.
            if (onlyMoving && renderer is not SkinnedRenderer || !frustum.Touches(renderer.WorldBounds))
                continue;
            renderer.HandIn(_list);
        }

        if (!onlyMoving)
            DrawnOnce.Collect(camera, _list, shadows: true);
    }

    // Places the shadow map around the visible area, up to the given distance. It moves only by whole texels; otherwise the edges of all shadows
    // would flicker when the camera moves.
    private static (Matrix4x4 Matrix, Frustum Frustum) Fit(Camera camera, Light sun, float reach, int size)
    {
        float tangent = MathF.Tan(Angles.ToRadians(camera.FieldOfView) * 0.5f);
        float corner = reach * tangent * MathF.Sqrt(1 + camera.Aspect * camera.Aspect);
        // The point ahead that is equally far from the camera and from the far corners of the
        // view, but never beyond reach. For a reach of 60, an angle of 60 degrees and an aspect of
        // 1, corner is about 49, and middle and radius are both 50.
        float middle = MathF.Min(reach * 0.5f * (1 + corner * corner / (reach * reach)), reach);
        // A sphere of this radius holds the whole visible part. Its size does not change when the
        // camera turns, so the texel size stays constant, which the rounding below relies on.
        float radius = MathF.Max(MathF.Sqrt(corner * corner + (reach - middle) * (reach - middle)), middle);

        var rotation = sun.Transform.Rotation;
        var center = camera.Transform.Position + camera.Transform.Forward * middle;
        var inLight = Vector3.Transform(center, Rotations.Inverse(rotation));
        float texel = radius * 2 / size;
        inLight.X = MathF.Round(inLight.X / texel) * texel;
        inLight.Y = MathF.Round(inLight.Y / texel) * texel;

        const float Behind = 150;
        // The eye lies 150 metres before the sphere, so that casters between the sun and the
        // visible area are drawn too. The depth range ends at the far side of the sphere.
        var eye = Vector3.Transform(inLight - new Vector3(0, 0, radius + Behind), rotation);
        var matrix = Camera.ViewFrom(eye, rotation) * Projections.Orthographic(radius * 2, radius * 2, 0, radius * 2 + Behind);
        return (matrix, new Frustum(matrix));
    }
}
