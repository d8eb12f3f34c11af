using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>Returns the files of source folders, always in the same order. Missing folders are treated as empty.</summary>
internal static class SourceFiles
{
    public static string[] In(string folder, string pattern = "*", SearchOption depth = SearchOption.AllDirectories)
    {
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, pattern, depth) : [];
        Array.Sort(files, StringComparer.Ordinal);
        return files;
    }

    /// <summary>Combines the files of several folders. Each file is returned with its relative path, which must be unique.</summary>
    public static List<(string Name, string File)> Together(IEnumerable<string> folders, string pattern)
    {
        var files = new List<(string Name, string File)>();
        var taken = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string folder in folders)
            foreach (string file in In(folder, pattern))
            {
                string name = Path.GetRelativePath(folder, file);
                if (!taken.TryAdd(name, file))
                    throw new SourceException(file, 1, $"it would take the place of {taken[name]}");
                files.Add((name, file));
            }
        return files;
    }
}
