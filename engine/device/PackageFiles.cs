namespace Engine.Device;

/// <summary>
/// The list of files in the installation folder. Upper and lower case are equal. The folder is only read once, because it doesn't change while the
/// program runs and there are thousands of queries at start-up.
/// </summary>
public static class PackageFiles
{
    private static readonly Lock s_gate = new();
    private static string? s_folder;
    private static string[] s_sorted = [];
    private static HashSet<string> s_names = [];

    /// <summary>True when the installation contains this file. The path is relative to the installation folder.</summary>
    public static bool Has(string path) => !string.IsNullOrEmpty(path) && Names().Contains(Plain(path));

    /// <summary>All files below a folder of the installation, sorted. The paths are relative to the installation folder.</summary>
    public static string[] Under(string folder)
    {
        string start = Plain(folder);
        Names();
        return start.Length == 0
            ? [.. s_sorted]
            : [.. s_sorted.Where(name => name.Length > start.Length && name[start.Length] == '/' && name.StartsWith(start, StringComparison.OrdinalIgnoreCase))];
    }

    /// <summary>Makes the next query read the folder again. For tools that write installations.</summary>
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
