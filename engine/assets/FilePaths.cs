namespace Engine.Assets;

/// <summary>Finds files regardless of upper and lower case in their paths.</summary>
public static class FilePaths
{
    /// <summary>Returns the path as it is spelled on the disk. When there is no such file, the given path is returned.</summary>
    public static string FindIgnoringCase(string path)
    {
        if (path.Length == 0)
            return path;
        path = Path.GetFullPath(path);
        if (File.Exists(path) || FindFolder(Path.GetDirectoryName(path)) is not { } folder)
            return path;
        return Match(Directory.EnumerateFiles(folder), Path.GetFileName(path)) ?? path;
    }

    private static string? FindFolder(string? path)
    {
        if (path == null || Directory.Exists(path))
            return path;
        return FindFolder(Path.GetDirectoryName(path)) is { } parent ? Match(Directory.EnumerateDirectories(parent), Path.GetFileName(path)) : null;
    }

    private static string? Match(IEnumerable<string> entries, string name)
        => entries.FirstOrDefault(e => Path.GetFileName(e.AsSpan()).Equals(name, StringComparison.OrdinalIgnoreCase));
}
