namespace Engine.Rendering;

/// <summary>What render passes work with while a camera draws.</summary>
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

    /// <summary>What the camera has drawn so far. As light when the camera has post-processing, otherwise as finished colours.</summary>
    public RenderTexture ColorTarget { get; private set; } = null!;

    /// <summary>How far away that is, for shaders to read. Null when the camera draws without depth.</summary>
    public Texture? Depth => ColorTarget.Depth;

    public int Width => ColorTarget.Width;

    public int Height => ColorTarget.Height;

    public void Add(RenderPass pass) => _passes.Add(pass);

    /// <summary>A texture like the colour target, smaller by halving it some times; given back by itself after the camera.</summary>
    public RenderTexture GetTemporary(int halvings = 0, bool withDepth = false) => GetTemporary(Width >> halvings, Height >> halvings, withDepth);

    public RenderTexture GetTemporary(int width, int height, bool withDepth = false)
    {
        var texture = RenderTexture.GetTemporary(width, height, withDepth ? 24 : 0, ColorTarget.Format);
        _temporaries.Add(texture);
        return texture;
    }

    /// <summary>Draws a texture over a whole target through a material. Of the colour target only the camera's own part changes.</summary>
    public void Copy(Texture source, RenderTexture target, Material? material = null)
    {
        if (target == ColorTarget)
            target.LimitTo(_part);
        else
            GraphicsDevice.SetScissor();
        Drawing.Copy(source, target, material);
    }

    /// <summary>Draws the skinned things of the given layers once more, but for those that can be seen through at the moment.</summary>
    public void DrawSolidCharactersAgain(Material material, int layers)
    {
        foreach (ref readonly var batch in _queue.Batches)
            if ((layers & 1 << batch.Layer) != 0 && batch.IsSkinned && !batch.HasHoles)
                BatchDrawer.Draw(batch, "main", material);
    }

    /// <summary>Draws one renderer with another material. Nothing happens when this camera does not see it.</summary>
    public void Draw(Renderer renderer, Material material, string pass = "main")
    {
        foreach (ref readonly var batch in _queue.Batches)
            if (ReferenceEquals(batch.Renderer, renderer))
                BatchDrawer.Draw(batch, pass, material);
    }

    /// <param name="part">What the camera fills of the colour target, in pixels.</param>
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

        // Passes read the colour target as a texture: what was drawn with several samples must be there first, and go on from there afterwards.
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
