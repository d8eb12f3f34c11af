using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>The files of a source folder, always in the same order. A game that needs no such folder may leave it out.</summary>
internal static class SourceFiles
{
    public static string[] In(string folder, string pattern = "*", SearchOption depth = SearchOption.AllDirectories)
    {
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, pattern, depth) : [];
        Array.Sort(files, StringComparer.Ordinal);
        return files;
    }

    /// <summary>The files of several folders that make one together, each with its path in there, which only one of them may have.</summary>
    public static List<(string Name, string File)> Together(IEnumerable<string> folders, string pattern)
    {
        var files = new List<(string Name, string File)>();
        foreach (string folder in folders)
            foreach (string file in In(folder, pattern))
            {
                string name = Path.GetRelativePath(folder, file);
                if (files.Find(other => other.Name.Equals(name, StringComparison.OrdinalIgnoreCase)).File is { } taken)
                    throw new SourceException(file, 1, $"it would take the place of {taken}");
                files.Add((name, file));
            }
        return files;
    }
}
