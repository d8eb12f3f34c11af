/*
 * Takes one camera through a frame in a fixed order: Prepare, Send, Draw, then Clear. Prepare
 * collects the visible items, chooses lights, sets up shadows and builds the sorted batches and
 * shader constants, which the later steps only read. Draw has two paths: DrawAsColors writes
 * straight to the target, while DrawAsLight draws into a temporary texture, applies
 * post-processing and then adds the batches that write screen colours. Both share DrawWorld for
 * the scene itself. The field _drawsLight, set in Prepare, picks the path and also affects size,
 * shader use and background colour.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Draws one camera in one frame. First it collects what the camera sees (culling), without using the device; after all data has been sent, it draws.
/// </summary>
internal sealed class CameraPass
{
    private readonly DrawList _list = new();
    private readonly DrawQueue _queue = new();
    private readonly LightChoice _lights = new();
    private readonly ShadowPass _shadow = new();
    private readonly RenderContext _context = new();
    private Camera _camera = null!;
    private ShaderUse _use;
    /// <summary>
    /// The place of this camera's constants in the frame constant buffer, kept from Prepare until
    /// DrawWorld binds them.
    /// </summary>
    private int _frame;
    /// <summary>
    /// Batches from this index on are left out of DrawWorld. It equals the batch count when there
    /// are none to hold back.
    /// </summary>
    private int _firstScreenColor;
    private bool _drawsLight;
    /// <summary>
    /// The size in pixels at which the world is drawn, after the render scale.
    /// </summary>
    private int _width, _height;

    /// <summary>True when the camera draws over the whole screen, so that nothing of the last frame remains.</summary>
    public bool FillsScreen => IsForScreen && _camera.Clear is CameraClear.Sky or CameraClear.Color && _camera.Viewport == new Rect(0, 0, 1, 1);

    /// <summary>
    /// A camera without a target draws to the screen. Only then may batches be left to the shader
    /// warm-up.
    /// </summary>
    private bool IsForScreen => _camera.Target == null;

    public void Prepare(Camera camera)
    {
        _camera = camera;
        // A camera that keeps the colours already in its target can't take this path, because the
        // temporary texture doesn't contain them.
        _drawsLight = camera.PostProcessing && !QualitySettings.Current.Lean && (camera.Clear is CameraClear.Sky or CameraClear.Color);
        float scale = _drawsLight ? QualitySettings.Current.RenderScale : 1;
        // A width of 1920 at scale 0.75 gives 1440. The minimum of 1 keeps the reciprocals in
        // Describe finite.
        _width = Math.Max((int)(camera.PixelWidth * scale), 1);
        _height = Math.Max((int)(camera.PixelHeight * scale), 1);
        // The eye has to be set before Collect, which measures layer distances from it.
        _list.Eye = camera.Transform.Position;
        _list.Right = camera.Transform.Right;
        _list.Up = camera.Transform.Up;

        _list.DetailBias = camera.DetailBias;
        Collect(camera.Frustum);
        if (camera.Replacement is { } replacement)
            Replace(replacement);
        _lights.Choose(camera);
        // The shadow pass receives these constants by reference, so they are added to the buffer
        // only at the end of Prepare. It also needs the sun, so the lights are chosen first.
        var constants = Describe();
        float shadowReach = _shadow.Prepare(camera, _lights.Sun, ref constants);
        // Finishes is set when the colours go straight to a target that isn't Hdr. Lean takes
        // precedence over Reflects, so the two are never set together.
        _use = (_drawsLight || camera.Target is { Format: RenderFormat.Hdr } ? 0 : ShaderUse.Finishes)
            | (QualitySettings.Current.Lean ? ShaderUse.Lean : RenderSettings.Drawn.Surroundings != null ? ShaderUse.Reflects : 0);
        _queue.Build(_list, _lights, _use, shadowReach);
        if (IsForScreen)
            ShaderWarmUp.MakeRoom(_queue.Batches);
        FindScreenColors();
        _frame = FrameConstantBuffer.Add(constants);
    }

    public void Send()
    {
        foreach (ref readonly var batch in _queue.Batches)
            batch.Geometry.Prepare();
        _shadow.Send();
    }

    /// <summary>
    /// A failure is logged on the camera and not thrown on, and the device state is put back either
    /// way.
    /// </summary>
    public void Draw()
    {
        var target = _camera.Target ?? Drawing.Screen;
        try
        {
            _shadow.Draw(IsForScreen);
            if (_drawsLight)
                DrawAsLight(target);
            else
                DrawAsColors(target);
        }
        catch (Exception exception)
        {
            _camera.LogFailure(exception, "drawing");
        }
        finally
        {
            // An exception in DrawWorld can skip its own reset and leave the winding reversed for
            // whatever is drawn next.
            GraphicsDevice.Gl.FrontFace(FrontFaceDirection.CW);
            GraphicsDevice.SetScissor();
            target.Settle(withDepth: false);
            _context.End();
        }
    }

    /// <summary>
    /// Releases all references to what was drawn. Passes are reused and may wait long for their next camera, and a single renderer would keep its
    /// whole scene in memory.
    /// </summary>
    public void Clear()
    {
        // From here until the next Prepare the camera is null, so neither Draw nor FillsScreen may
        // be used.
        _camera = null!;
        _list.Clear();
        _queue.Clear();
        _lights.Clear();
        _shadow.Clear();
    }

    private void DrawAsColors(RenderTexture target)
    {
        var part = ViewportOf(target);
        target.UsePartAsTarget(part);
        DrawWorld(target, part);
        BatchDrawer.Draw(_queue.Batches[_firstScreenColor..], "main", IsForScreen);
    }

    private void DrawAsLight(RenderTexture target)
    {
        var format = _camera.HighDynamicRange ? RenderFormat.Hdr : RenderFormat.Rgb30;
        var light = RenderTexture.GetTemporary(_width, _height, 24, format, QualitySettings.Current.Samples);
        try
        {
            light.UseAsTarget();
            DrawWorld(light, (0, 0, _width, _height));
            light.Settle(withDepth: true);
            _context.Run(RenderMoment.BeforePostProcessing);

            // Made on first use and kept on the camera, so later frames use the same one.
            var post = _camera.Post ??= new PostProcessing();
            var finished = post.Prepare(light, _camera);
            // The target is bound only after post.Prepare, right before the finished picture is
            // written to the camera's viewport in it.
            target.UsePartAsTarget(ViewportOf(target));
            post.Finish(finished);
            DrawScreenColors(light, target);
        }
        finally
        {
            // Runs after a failed draw too, so the temporary texture always goes back.
            RenderTexture.ReleaseTemporary(light);
        }
    }

    private void Collect(in Frustum frustum)
    {
        int mask = _camera.CullingMask;
        var distances = _camera.LayerDistances;
        foreach (var renderer in Renderer.Active)
        {
            // Each layer is one bit of the mask: layer 5 is tested with 32. Renderers that only
            // cast shadows or are fully faded out are skipped as well.
            int layer = renderer.Owner.Layer;
            if ((mask & 1 << layer) == 0 || renderer.Shadows == ShadowCasting.Only || renderer.Fade <= 0)
                continue;

            // A layer distance of 0 means no limit. Otherwise the near side of the bounding sphere
            // counts: a centre 110 away with a radius of 15 gives 95 and passes a limit of 100.
            var bounds = renderer.WorldBounds;
            if (!frustum.Touches(bounds) || distances[layer] > 0 && Vector3.Distance(bounds.Center, _list.Eye) - bounds.Extents.Length() > distances[layer])
                continue;
            renderer.MarkSeen();
            renderer.HandIn(_list);
        }

        // These draws are not put through the layer and distance tests above.
        DrawnOnce.Collect(_camera, _list, shadows: false);
        foreach (var source in Drawing.Sources)
            source.CollectDraws(_camera, _list);
    }

    private void Replace(Material replacement)
    {
        foreach (ref var item in _list.Items)
        {
            // This must read the item's own material, so it comes before the replacement.
            // Transparent items stay in the list but get no indices, which leaves nothing of them
            // to draw.
            if (item.Material.RenderQueue > Shader.LastOpaqueQueue)
                item.IndexCount = 0;
            item.Material = replacement;
        }
    }

    // Objects that write screen colours are drawn after post-processing, so they are moved behind the other transparent ones.
    private void FindScreenColors()
    {
        // With 10 batches of which 2 write screen colours, the index becomes 8: DrawWorld stops
        // before it and DrawScreenColors draws the rest.
        _firstScreenColor = _queue.Batches.Length;
        if (_drawsLight)
            _firstScreenColor = _queue.MoveScreenColorsBack();
    }

    /// <summary>
    /// The caller must have bound the target already, since Wipe clears whatever is bound.
    /// Transparent batches come after the sky because they blend with what is behind them.
    /// </summary>
    private void DrawWorld(RenderTexture target, (int X, int Y, int Width, int Height) part)
    {
        FrameConstantBuffer.Use(_frame);
        Wipe();
        _shadow.UseMap();
        if ((_use & ShaderUse.Reflects) != 0)
            RenderSettings.Drawn.Surroundings?.Use(ShaderProgram.ReflectionUnit);
        _context.Begin(_camera, target, part, _queue);
        var batches = _queue.Batches;
        // Inverted faces turn clockwise triangles into counter-clockwise ones, so the front side
        // is swapped until the world is drawn.
        if (_camera.InvertsFaces)
            GraphicsDevice.Gl.FrontFace(FrontFaceDirection.Ccw);
        _context.Run(RenderMoment.BeforeOpaques);
        BatchDrawer.Draw(batches[.._queue.FirstTransparent], "main", IsForScreen);
        _context.Run(RenderMoment.AfterOpaques);
        if (_camera.Clear == CameraClear.Sky)
            Drawing.DrawCopy(null, RenderSettings.Drawn.Skybox.OrNull() ?? Drawing.DefaultSky, _use, IsForScreen);
        _context.Run(RenderMoment.AfterSky);
        BatchDrawer.Draw(batches[_queue.FirstTransparent.._firstScreenColor], "main", IsForScreen);
        _context.Run(RenderMoment.AfterTransparents);
        GraphicsDevice.Gl.FrontFace(FrontFaceDirection.CW);
    }

    private void DrawScreenColors(RenderTexture light, RenderTexture target)
    {
        var batches = _queue.Batches[_firstScreenColor..];
        if (batches.IsEmpty)
            return;
        // The world's depth is in the light texture. The target needs it so that the world can
        // hide these late objects.
        if (target.HasDepth)
            target.TakeDepth(light, ViewportOf(target));
        target.UsePartAsTarget(ViewportOf(target));
        BatchDrawer.Draw(batches, "main", IsForScreen);
    }

    private void Wipe()
    {
        const ClearBufferMask Depth = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        // Depth and stencil are wiped together. When drawing light, the background is made linear
        // like the rest of the scene, with its alpha unchanged.
        if (_camera.Clear == CameraClear.Depth)
            GraphicsDevice.Clear(Depth);
        else if (_camera.Clear != CameraClear.Nothing)
            GraphicsDevice.Clear(Depth | ClearBufferMask.ColorBufferBit, _drawsLight ? new Vector4(Colors.ToLinear(_camera.Background), _camera.Background.A) : _camera.Background);
    }

    /// <summary>
    /// The viewport is given in fractions of the target: X = 0.5 on a width of 1920 starts at 960.
    /// The size is the camera's full pixel size, without the render scale.
    /// </summary>
    private (int X, int Y, int Width, int Height) ViewportOf(RenderTexture target) =>
        ((int)MathF.Round(_camera.Viewport.X * target.Width), (int)MathF.Round(_camera.Viewport.Y * target.Height), _camera.PixelWidth, _camera.PixelHeight);

    private FrameConstants Describe()
    {
        var view = _camera.View;
        var projection = _camera.Projection;
        // The rows of the inverted view hold the camera's right, up and ahead axes in the world,
        // and its translation is the eye.
        Matrix4x4.Invert(view, out var back);
        // The temporary light texture is filled from its corner, so the offset is zero there.
        var (left, bottom, _, _) = _drawsLight ? default : ViewportOf(_camera.Target ?? Drawing.Screen);
        // Half the height of the view, at distance 1 for a perspective camera. A 90 degree view
        // gives 1, and with an aspect of 2 the half width is 2. These scale RayUp and RayRight to
        // reach the picture's edges.
        float up = _camera.Orthographic ? _camera.OrthographicSize : 1 / projection.M22;
        float right = _camera.Orthographic ? up * _camera.Aspect : 1 / projection.M11;
        var constants = new FrameConstants
        {
            ViewProjection = view * projection,
            View = view,
            Eye = new Vector4(back.Translation, _camera.Far),
            RayAhead = new Vector4(back.M31, back.M32, back.M33, _camera.Near),
            RayRight = new Vector4(back.M11, back.M12, back.M13, 0) * right,
            RayUp = new Vector4(back.M21, back.M22, back.M23, 0) * up,
            Screen = new Vector4(_width, _height, 1f / _width, 1f / _height),
            Clock = FrameConstants.ClockNow,
            Picture = new Vector4(left, bottom, 1, 0)
        };
        // Has to run before the orthographic case, which then overrides the fog values.
        RenderSettings.Drawn.Describe(ref constants);

        // Orthographic cameras, as for the interface or a map, have no fog.
        if (_camera.Orthographic)
            constants.FogColor.W = constants.Picture.Z = 0;
        _lights.Describe(ref constants);
        return constants;
    }
}
