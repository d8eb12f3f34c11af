namespace Engine.Rendering;

/// <summary>What the passes of render features use to draw: the current camera, its targets and helpers for copying and drawing.</summary>
public sealed class RenderContext
{
    private readonly List<RenderPass> _passes = [];
    private readonly List<RenderTexture> _temporaries = [];
    private DrawQueue _queue = null!;
    private (int X, int Y, int Width, int Height) _part;

    internal RenderContext()
    {
    }

    public Camera Camera { get; private set; } = null!;

    /// <summary>
    /// The picture that the camera has drawn so far. With post-processing it holds linear light, otherwise finished screen colours.
    /// </summary>
    public RenderTexture ColorTarget { get; private set; } = null!;

    /// <summary>The depth of <see cref="ColorTarget"/>, for shaders to read. Null when the camera draws without depth.</summary>
    public Texture? Depth => ColorTarget.Depth;

    public int Width => ColorTarget.Width;

    public int Height => ColorTarget.Height;

    public void Add(RenderPass pass) => _passes.Add(pass);

    /// <summary>
    /// Returns a texture like the colour target, halved in size this many times. It is released automatically when the camera has finished.
    /// </summary>
    public RenderTexture GetTemporary(int halvings = 0, bool withDepth = false) => GetTemporary(Width >> halvings, Height >> halvings, withDepth);

    public RenderTexture GetTemporary(int width, int height, bool withDepth = false)
    {
        var texture = RenderTexture.GetTemporary(width, height, withDepth ? 24 : 0, ColorTarget.Format);
        _temporaries.Add(texture);
        return texture;
    }

    /// <summary>
    /// Draws a texture over a whole target through a material. In the colour target only the part that belongs to the camera is changed.
    /// </summary>
    public void Copy(Texture source, RenderTexture target, Material? material = null)
    {
        if (target == ColorTarget)
            target.LimitTo(_part);
        else
            GraphicsDevice.SetScissor();
        Drawing.Copy(source, target, material);
    }

    /// <summary>Draws the skinned objects of the given layers once more, except those that are being faded or dissolved.</summary>
    public void DrawSolidCharactersAgain(Material material, int layers)
    {
        foreach (ref readonly var batch in _queue.Batches)
            if ((layers & 1 << batch.Layer) != 0 && batch.IsSkinned && !batch.HasHoles)
                BatchDrawer.Draw(batch, "main", material);
    }

    /// <summary>Draws one renderer once more with another material. Does nothing when this camera doesn't see the renderer.</summary>
    public void Draw(Renderer renderer, Material material, string pass = "main")
    {
        foreach (ref readonly var batch in _queue.Batches)
            if (ReferenceEquals(batch.Renderer, renderer))
                BatchDrawer.Draw(batch, pass, material);
    }

    /// <param name="part">The area of the colour target that the camera draws into, in pixels.</param>
    internal void Begin(Camera camera, RenderTexture colorTarget, (int X, int Y, int Width, int Height) part, DrawQueue queue)
    {
        Camera = camera;
        ColorTarget = colorTarget;
        _part = part;
        _queue = queue;
        foreach (var feature in RendererData.Of(camera).Features)
            if (feature.IsAlive() && feature.IsActive)
                Collect(feature);
        _passes.AddRange(camera.OwnPasses);
    }

    private void Collect(RenderFeature feature)
    {
        try
        {
            feature.CollectPasses(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Camera.Owner.Path}: the render feature {feature.GetType().Name} failed");
        }
    }

    internal void Run(RenderMoment moment)
    {
        bool any = false;
        foreach (var pass in _passes)
            any |= pass.Moment == moment;
        if (!any)
            return;

        // Passes may read the colour target as a texture. So a target with several samples per pixel is first resolved into a plain texture, which
        // the passes draw into; the result is copied back afterwards.
        ColorTarget.Settle(withDepth: true);
        ColorTarget.IsDrawnSettled = true;
        foreach (var pass in _passes)
            if (pass.Moment == moment)
                Execute(pass);
        ColorTarget.IsDrawnSettled = false;
        if (ColorTarget.Samples > 1 && moment != RenderMoment.BeforePostProcessing)
            Copy(ColorTarget, ColorTarget);
        ColorTarget.UsePartAsTarget(_part);
    }

    private void Execute(RenderPass pass)
    {
        ColorTarget.UsePartAsTarget(_part);
        try
        {
            pass.Execute(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Camera.Owner.Path}: the render pass {pass.GetType().Name} failed");
        }
    }

    internal void End()
    {
        Camera = null!;
        ColorTarget = null!;
        _passes.Clear();
        foreach (var texture in _temporaries)
            RenderTexture.ReleaseTemporary(texture);
        _temporaries.Clear();
    }
}
