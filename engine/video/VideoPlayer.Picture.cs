namespace Engine.Video;

/// <summary>Where the pictures go.</summary>
public sealed partial class VideoPlayer
{
    public Engine.Pictures.Picture? LastPicture;

    private void Show(Color32[] pixels, int width, int height)
    {
        if (LastPicture is null || LastPicture.Width != width || LastPicture.Height != height)
            LastPicture = new Engine.Pictures.Picture(width, height);
        pixels.CopyTo(LastPicture.Pixels, 0);
    }
}
