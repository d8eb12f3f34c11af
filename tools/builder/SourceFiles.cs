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
}
