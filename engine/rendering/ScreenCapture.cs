using Engine.Pictures;

namespace Engine.Rendering;

/// <summary>Takes a picture of the screen.</summary>
public static class ScreenCapture
{
    /// <summary>Call this after the frame has been drawn, for example in a routine that waits for the end of the frame.</summary>
    public static Picture Take()
    {
        var picture = Drawing.Screen.ToPicture();
        foreach (ref var pixel in picture.Pixels.AsSpan())
            pixel.A = 255;
        return picture;
    }
}
