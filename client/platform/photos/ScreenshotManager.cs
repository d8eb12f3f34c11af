using System.Collections;
using Engine.Device;

namespace Client.Platform;

/// <summary>Keeps what the player sees, the scene with the interface over it, as a file named after a panel.</summary>
public sealed class ScreenshotManager : ComponentSingleton<ScreenshotManager>
{
    private const string screenshotFolder = "GameScreenshots";
    private const int Quality = 70;

    private string basePath = "";

    /// <summary>Returns at once; the picture is that of the next frame.</summary>
    public void CaptureShotPanel(string? panelName, string? index_str)
    {
        if (!string.IsNullOrEmpty(panelName) && Folders.FileInside(basePath, $"{panelName}_{index_str}.jpg") is { } file)
            StartRoutine(Capture(file));
    }

    protected override void OnInit()
    {
        basePath = Path.Combine(Folders.Persistent, screenshotFolder);
        if (Directory.Exists(basePath))
            return;
        Directory.CreateDirectory(basePath);
        Log.Info("截图目录已创建: " + basePath);
    }

    private static IEnumerator Capture(string file)
    {
        yield return WaitForEndOfFrame.Instance;
        yield return WaitForEndOfFrame.Instance;
        using var photo = new CameraPhoto(scale: 1);
        photo.DrawScreen();
        photo.SaveJpeg(file, Quality);
    }
}
