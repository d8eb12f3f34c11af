using Engine.Rendering;

namespace Engine.Video;

/// <summary>
/// The part that shows the pictures. They go into a texture of the film's own size, and from there into <see cref="Target"/> of any size.
/// </summary>
public sealed partial class VideoPlayer
{
    private Texture2D? _frame;
    private bool _hasPicture;

    /// <summary>If set, every picture is also copied into this texture, scaled according to <see cref="Fit"/>.</summary>
    [Authored]
    public RenderTexture? Target;

    [Authored]
    public VideoFit Fit = VideoFit.Inside;

    /// <summary>The current picture. Null before the first one is decoded and after stopping.</summary>
    public Texture2D? Picture => _hasPicture ? _frame : null;

    /// <summary>
    /// Copies the current picture into the target again. Call this after changing the target or the fit, so that it is visible even while no new
    /// pictures arrive.
    /// </summary>
    public void Redraw()
    {
        if (Picture is { } picture && Target.IsAlive())
            Draw(picture, Target);
    }

    protected internal override void OnDestroyed() => _frame?.Destroy();

    private void Show(Color32[] pixels, int width, int height)
    {
        if (!_frame.IsAlive() || _frame.Width != width || _frame.Height != height)
        {
            _frame?.Destroy();
            _frame = new Texture2D(width, height, name: "film") { Wrap = TextureWrap.Clamp };
        }
        _frame.SetPixels(pixels);
        _hasPicture = true;
        Redraw();
    }

    private void Draw(Texture2D picture, RenderTexture target)
    {
        Rect part = Place(picture.Size.X, picture.Size.Y, target.Size.X, target.Size.Y);
        if (part.Width < 1 || part.Height < 1)
            Drawing.Copy(Texture2D.Black, target);
        Drawing.Copy(picture, target, null, part);
    }

    // Returns the area that the film covers, as fractions of the target. What lies outside of the target is cut off.
    private Rect Place(float width, float height, float targetWidth, float targetHeight)
    {
        float across = targetWidth / width, up = targetHeight / height;
        float scale = Fit switch
        {
            VideoFit.None => 1,
            VideoFit.Vertically => up,
            VideoFit.Horizontally => across,
            VideoFit.Outside => Math.Max(across, up),
            _ => Math.Min(across, up),
        };
        if (Fit == VideoFit.Stretch)
            return new Rect(0, 0, 1, 1);
        float partWidth = width * scale / targetWidth, partHeight = height * scale / targetHeight;
        return new Rect((1 - partWidth) / 2, (1 - partHeight) / 2, partWidth, partHeight);
    }
}
