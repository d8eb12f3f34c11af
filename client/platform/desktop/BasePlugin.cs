using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>The game's base plug-in: package files, storage, memory, clipboard, brightness and plain dialogs.</summary>
public sealed class BasePlugin
{
    private const int FullBrightness = 255;
    private const int AllSignalBars = 3;

    private string[] m_FilesToCopy = [];
    private int m_Brightness = FullBrightness;

    public bool Init() => true;

    public bool HasViberator() => Vibration.IsPresent;

    public void HitHard() => Vibration.Once();

    public bool DataExist(string name) => Folders.PathInside(Folders.Persistent, name) is { } path && Path.Exists(path);

    public bool FileExist(string srcPath) => PackageFiles.Has(srcPath);

    /// <summary>Lists the package's files under a folder for the copying that follows, and answers how many there are.</summary>
    public int BeginCopyDataFiles(string assetDir)
    {
        m_FilesToCopy = PackageFiles.Under(assetDir);
        return m_FilesToCopy.Length;
    }

    public string GetNeedCopyFileName(int index) => m_FilesToCopy[index];

    /// <summary>Copies a file of the package. The target appears when it is complete: a kill leaves no half file under its name.</summary>
    public void CopyAFile(string srcFile, string destFile)
    {
        string source = Folders.PathInside(Folders.Package, srcFile.TrimStart('/')) ?? throw new FileNotFoundException($"Not in the package: {srcFile}");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(destFile))!);
        string unfinished = destFile + ".part";
        File.Copy(source, unfinished, overwrite: true);
        File.Move(unfinished, destFile, overwrite: true);
    }

    public void CopyAssets(string assetDir, string destDir)
    {
        foreach (string file in PackageFiles.Under(assetDir))
            CopyAFile(file, Path.Combine(destDir, file[(assetDir.Trim('/').Length + 1)..]));
    }

    public string GetCpuInfo() => DeviceFacts.Processor;

    public void Mess(string titleInfo, string messageInfo, string positiveButton, string delFun) => Say(titleInfo, messageInfo);

    public void MessDoubleButton(string titleInfo, string messageInfo, string cancelButton, string otherButton, string cancelFun, string otherFun) =>
        Say(titleInfo, messageInfo);

    public void ShowProgressDialog(string titleInfo, string messageInfo) => Say(titleInfo, messageInfo);

    /// <summary>On the desktop the dialog is only a line in the log.</summary>
    public void CancleProgressDialog()
    {
    }

    public string GetBundleId() => Product.Identifier;

    public string GetBundleVersion() => Product.Version;

    public int GetBundleVersionCode() => Version.TryParse(Product.Version, out Version? version)
        ? version.Major * 10000 + version.Minor * 100 + Math.Max(version.Build, 0)
        : 0;

    public string GetSDCardPath() => Folders.Persistent;

    public string GetSysPath() => Folders.Persistent;

    public long GetSDFreeSize(string path) => FreeBytes(path);

    public long GetFreeSize() => FreeBytes(Folders.Persistent);

    public long GetInstallAssetsSDCardSize() => FreeBytes(Folders.Persistent);

    // The callers take 0 for an unknown size. On a full disk the size is known.
    private static long FreeBytes(string path) => Folders.FreeBytes(path) is var free && free == 0 ? 1 : free;

    /// <summary>The number of signal bars to light.</summary>
    public int GetNetState() => Network.Kind == NetworkKind.None ? 0 : AllSignalBars;

    public void CopyTextToClipboard(string text) => Clipboard.Text = text;

    public string GetTextFromClipboard() => Clipboard.Text;

    /// <summary>The desktop locks its screen by itself.</summary>
    public void EnableLockScreen()
    {
    }

    public string GetAvailMemory() => $"{DeviceFacts.FreeMemory} MB";

    public string GetTotalMemory() => $"{DeviceFacts.Memory} MB";

    public string GetMemInfo() => $"{DeviceFacts.FreeMemory} MB / {DeviceFacts.Memory} MB";

    // A window does not own the screen's brightness; the value is kept so that reading gives what was set.
    public int getScreenBrightness() => m_Brightness;

    public void setBrightness(int brightness) => m_Brightness = brightness;

    public void resetBrightness() => m_Brightness = FullBrightness;

    private static void Say(string title, string message) => Log.Info($"{title}: {message}");
}
