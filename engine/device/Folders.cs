namespace Engine.Device;

/// <summary>
/// The folders of the application: the read-only folder in which it is installed, the folder for its permanent data and the one for temporary data.
/// They have the usual locations by default; the program can set others at start-up.
/// </summary>
public static class Folders
{
    private static string? s_package, s_persistent, s_temporary, s_pictures;

    public static string Package
    {
        get => s_package ??= Path.Combine(AppContext.BaseDirectory, "package");
        set => s_package = WithoutEndSlash(value);
    }

    public static string Persistent
    {
        get => Existing(s_persistent ??= Path.Combine(Home("XDG_DATA_HOME", ".local/share"), Product.Identifier));
        set => s_persistent = WithoutEndSlash(value);
    }

    public static string Temporary
    {
        get => Existing(s_temporary ??= Path.Combine(Home("XDG_CACHE_HOME", ".cache"), Product.Identifier));
        set => s_temporary = WithoutEndSlash(value);
    }

    /// <summary>The folder for pictures that the player wants to find outside the game.</summary>
    public static string Pictures
    {
        get => s_pictures ??= Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } known
            ? known
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Pictures");
        set => s_pictures = WithoutEndSlash(value);
    }

    /// <summary>
    /// Returns the path of a file in a folder. The name may come from a server, a list or an archive. Null when it leads out of the folder.
    /// </summary>
    public static string? PathInside(string folder, string? name)
    {
        if (string.IsNullOrEmpty(name) || name.Contains('\0'))
            return null;

        string root = WithoutEndSlash(folder);
        string path = Path.GetFullPath(Path.Combine(root, name.Replace('\\', '/')));
        return path.StartsWith(root + '/', StringComparison.Ordinal) ? path : null;
    }

    /// <summary>The same for names that must not contain a path: the result is also null when the name contains a separator or "..".</summary>
    public static string? FileInside(string folder, string? name) =>
        name == null || name.AsSpan().ContainsAny('/', '\\') || name.Contains("..", StringComparison.Ordinal) ? null : PathInside(folder, name);

    /// <summary>True when a path is in one of the application's own folders.</summary>
    public static bool IsOwn(string path) => (PathInside(Package, path) ?? PathInside(Persistent, path) ?? PathInside(Temporary, path)) != null;

    /// <summary>Creates a folder that other users of the computer can't open. An existing one stays as it is.</summary>
    public static void CreatePrivate(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>The free space on the disk of a folder, in bytes; -1 when it is unknown.</summary>
    public static long FreeBytes(string folder)
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return -1;
        }
    }

    private static string Home(string variable, string customary) =>
        Environment.GetEnvironmentVariable(variable) is { Length: > 0 } set && Path.IsPathRooted(set)
            ? set
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), customary);

    private static string Existing(string folder)
    {
        if (!Directory.Exists(folder))
            CreatePrivate(folder);
        return folder;
    }

    private static string WithoutEndSlash(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
}
