using Engine.Pictures;
using Engine.Window;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Takes the picture that is about to be shown in the window.</summary>
public static class ScreenCapture
{
    private static GL? s_gl;
    private static GameWindow? s_window;

    /// <summary>Call it after drawing and before the picture is presented, as in an end-of-frame routine.</summary>
    public static unsafe Picture Take()
    {
        var window = GameWindow.Current ?? throw new InvalidOperationException("No window is open");
        if (s_gl == null || s_window != window)
        {
            s_gl = GL.GetApi(window.FindGraphicsFunction);
            s_window = window;
        }

        var picture = new Picture(window.Width, window.Height);
        s_gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        fixed (Color32* pixels = picture.Pixels)
            s_gl.ReadPixels(0, 0, (uint)picture.Width, (uint)picture.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        TurnOver(picture);
        return picture;
    }

    // The device counts rows from below and keeps whatever alpha was drawn.
    private static void TurnOver(Picture picture)
    {
        for (int y = 0; y < picture.Height / 2; y++)
        {
            var upper = picture.Pixels.AsSpan(y * picture.Width, picture.Width);
            var lower = picture.Pixels.AsSpan((picture.Height - 1 - y) * picture.Width, picture.Width);
            for (int x = 0; x < upper.Length; x++)
                (upper[x], lower[x]) = (lower[x], upper[x]);
        }
        foreach (ref var pixel in picture.Pixels.AsSpan())
            pixel.A = 255;
    }
}
