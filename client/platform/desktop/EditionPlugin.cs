using System.Diagnostics;
using System.Globalization;
using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>The edition's plug-in: device model, temperature, running programs and the choice of a video.</summary>
public sealed class EditionPlugin
{
    private static readonly string[] s_VideoPatterns = ["*.mp4", "*.mov", "*.mkv", "*.webm"];

    public bool Init() => true;

    public bool IsRunning(string packageName, bool isEquals)
    {
        if (packageName.Length == 0)
            return false;
        foreach (Process process in Process.GetProcesses())
            using (process)
                if (isEquals ? process.ProcessName == packageName : process.ProcessName.Contains(packageName, StringComparison.Ordinal))
                    return true;
        return false;
    }

    /// <summary>A phone's package cannot be installed here; the player updates the desktop client as it was installed.</summary>
    public void InstallApk(string file) => Log.Warning($"Not installed, no package for this system: {file}");

    public string GetMobilePhoneMode() => DeviceFacts.Model;

    public string GetCpuInfo() => DeviceFacts.Processor;

    /// <summary>In bytes. The device is graded by it as memory, so it is the memory's size.</summary>
    public long GetRomSpace() => DeviceFacts.Memory * 1024L * 1024;

    public string GetCpuTemp() => DeviceFacts.Temperature?.ToString("0.0", CultureInfo.InvariantCulture) ?? "";

    public void ChoiceVideo() => FilePicker.Choose("Video", s_VideoPatterns, static file => DesktopPlatform.Answer("PicCallFunc", file ?? ""));

    /// <summary>The path itself when there is such a file, else nothing.</summary>
    public string isExists(string path) => File.Exists(path) ? path : "";
}
