using Engine.Assets;
using Engine.Device;

namespace Client.Resource;

/// <summary>
/// The folders from which content is read: the read-only package, and the client's own data folder, whose files have precedence. Every path made from
/// a name in a server's answer, a list or a script goes through <see cref="PathInside"/>.
/// </summary>
public static partial class ResourcePath
{
    public static string streamingAssetsPath => Folders.Package;

    public static string wwwStreamingAssetsPath => $"{Folders.Package}/";

    public static string wwwStreamingBundlePath => $"{Folders.Package}/{ResourceConst.PkgBundleFolder}/";

    public static string streamingBundlePath => $"{Folders.Package}/{ResourceConst.PkgBundleFolder}";

    public static string streamingConfPath => $"{streamingBundlePath}/{ResourceConst.ConfDataFolder}/{ResourceConst.ConfigFolder}";

    public static string streamingLuaPath => $"{streamingBundlePath}/{ResourceConst.resourceLuaPath}";

    public static string persistentDataPath => Folders.Persistent;

    public static string wwwPersistentDataPath => $"file://{Folders.Persistent}/";

    public static string persistentBundlePath => $"{Folders.Persistent}/{ResourceConst.PkgBundleFolder}";

    public static string persistentConfDataBundlePath => $"{persistentBundlePath}/{ResourceConst.ConfDataFolder}";

    public static string persistentConfPath => $"{persistentConfDataBundlePath}/{ResourceConst.ConfigFolder}";

    public static string persistentLuaPath => $"{persistentBundlePath}/{ResourceConst.resourceLuaPath}";

    public static string persistentOperConfPath => Folders.Persistent;

    public static string persistentOperConfDataPath => $"{Folders.Persistent}/{ResourceConst.OperBundleFolder}";

    /// <summary>The file to open for a bundle path; empty when neither the own data nor the package has it.</summary>
    public static string GetBundleResPath(string? resPath)
    {
        if (string.IsNullOrEmpty(resPath))
            return "";
        return FindPersistent(resPath) is { Length: > 0 } own ? own : FindInPackage(resPath);
    }

    public static string GetVideoPath(string videoName)
        => string.IsNullOrEmpty(videoName) ? videoName : GetBundleResPath($"{ResourceConst.ResourceVideo}/{videoName}.mp4");

    public static string GetStreamingVideoPath(string videoName)
        => string.IsNullOrEmpty(videoName) ? videoName : PathInside(streamingAssetsPath, videoName);

    /// <summary>The path of a file in a folder, by a name from outside; empty, with a line in the log, for a name that leads out of the folder.</summary>
    public static string PathInside(string folder, string? name)
    {
        if (Folders.PathInside(folder, name) is { } path)
            return path;
        if (!string.IsNullOrEmpty(name))
            Log.Warning($"\"{name}\" is no name of a file below {folder}");
        return "";
    }

    // Bundles have lower-case file names, but some callers write folders with capitals.
    private static string FindPersistent(string name)
    {
        string path = PathInside(persistentBundlePath, name);
        if (path.Length == 0 || File.Exists(path))
            return path;
        string lowered = PathInside(persistentBundlePath, name.ToLowerInvariant());
        return File.Exists(lowered) ? lowered : "";
    }

    private static string FindInPackage(string name)
        => PackageFiles.Has($"{ResourceConst.PkgBundleFolder}/{name}") ? FilePaths.FindIgnoringCase($"{streamingBundlePath}/{name}") : "";
}
