using Engine.Rendering;
using Engine.UI;

namespace Client.Platform;

/// <summary>A picture off screen that cameras draw into, one over the other.</summary>
internal sealed class CameraPhoto : IDisposable
{
    private const int DepthBits = 24;
    private const int LargestSide = 8192;

    private readonly RenderTexture m_Target;

    /// <param name="scale">Of the screen's size.</param>
    public CameraPhoto(float scale)
    {
        // A panel that was hidden in this frame would still be in the picture.
        Canvases.Rebuild();
        var screen = Canvases.ScreenSize;
        var size = screen * MathF.Min(scale, LargestSide / MathF.Max(screen.X, screen.Y));
        m_Target = new RenderTexture(Side(size.X), Side(size.Y), DepthBits, name: "photo");
    }

    /// <summary>
    /// The world as the player sees it. Grass, clouds and blob shadows are no objects of the scene and have to be handed in anew for each
    /// picture.
    /// </summary>
    public void DrawScene() => Draw(Camera.Main, ShareManager.DrawAllMeshInstanced);

    /// <summary>All that is on the screen, from back to front: the world or what covers it, such as a panel's stage, and the interface.</summary>
    public void DrawScreen()
    {
        foreach (var camera in Camera.Active.Where(static camera => camera.Target == null).ToArray())
            Draw(camera, ShareManager.DrawAllMeshInstanced);
    }

    public void Draw(Camera? camera, Action? handIn = null)
    {
        if (!camera.IsAlive())
            return;
        camera.Target = m_Target;
        try
        {
            camera.Render(handIn);
        }
        finally
        {
            camera.Target = null;
        }
    }

    public void SaveJpeg(string path, int quality) => File.WriteAllBytes(path, m_Target.ToPicture().EncodeJpeg(quality));

    public void Dispose() => m_Target.Destroy();

    private static int Side(float pixels) => Math.Clamp((int)pixels, 1, LargestSide);
}
