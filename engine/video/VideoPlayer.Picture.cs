using Engine.Rendering;

namespace Engine.Video;

/// <summary>Where the pictures go: into a texture of the film's own size, and from there into a target of any shape.</summary>
public sealed partial class VideoPlayer
{
    private Texture2D? _frame;
    private bool _hasPicture;

    /// <summary>Gets every picture too, fitted as <see cref="Fit"/> says.</summary>
    [Authored]
    public RenderTexture? Target;

    [Authored]
    public VideoFit Fit = VideoFit.Inside;

    /// <summary>The present picture; null before the first decoded one and after stopping.</summary>
    public Texture2D? Picture => _hasPicture ? _frame : null;

    /// <summary>Shows a change of target or fit at once, also while no new pictures come.</summary>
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

    // In parts of the target; what lies outside of it is cut.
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
