namespace Engine.Device;

/// <summary>
/// Answers which files the package holds, in any case of their names. The package never changes while the program runs, so its folder is read
/// once; after that thousands of questions at start-up cost a look-up each.
/// </summary>
public static class PackageFiles
{
    private static readonly Lock s_gate = new();
    private static string? s_folder;
    private static string[] s_sorted = [];
    private static HashSet<string> s_names = [];

    /// <summary>Whether the package holds a file, by its path relative to the package folder.</summary>
    public static bool Has(string path) => !string.IsNullOrEmpty(path) && Names().Contains(Plain(path));

    /// <summary>All files below a folder of the package, as paths relative to the package, in a fixed order.</summary>
    public static string[] Under(string folder)
    {
        string start = Plain(folder);
        Names();
        return start.Length == 0
            ? [.. s_sorted]
            : [.. s_sorted.Where(name => name.Length > start.Length && name[start.Length] == '/' && name.StartsWith(start, StringComparison.OrdinalIgnoreCase))];
    }

    /// <summary>Reads the folder anew at the next question. For tools that write packages.</summary>
    public static void Forget()
    {
        lock (s_gate)
            s_folder = null;
    }

    private static HashSet<string> Names()
    {
        lock (s_gate)
        {
            string folder = Folders.Package;
            if (s_folder == folder)
                return s_names;

            s_sorted = Directory.Exists(folder)
                ? [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))]
                : [];
            Array.Sort(s_sorted, StringComparer.Ordinal);
            s_names = new HashSet<string>(s_sorted, StringComparer.OrdinalIgnoreCase);
            s_folder = folder;
            return s_names;
        }
    }

    private static string Plain(string path) => path.Replace('\\', '/').Trim('/');
}
