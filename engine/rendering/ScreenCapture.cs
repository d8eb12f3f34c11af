using Engine.Pictures;

namespace Engine.Rendering;

/// <summary>Takes the picture of the whole screen.</summary>
public static class ScreenCapture
{
    /// <summary>Call it after drawing, as in an end-of-frame routine.</summary>
    public static Picture Take()
    {
        var picture = Drawing.Screen.ToPicture();
        foreach (ref var pixel in picture.Pixels.AsSpan())
            pixel.A = 255;
        return picture;
    }
}
