namespace Client.Resource;

// Parts of paths, written with either separator.
public static partial class FileUtils
{
    /// <summary>Returns the folder of a path, with a "/" at its end.</summary>
    public static string GetFileDir(string? path)
    {
        if (string.IsNullOrEmpty(path))
            return "";
        path = path.Replace('\\', '/');
        int end = path.LastIndexOf('/');
        return end < 0 ? path + "/" : path[..(end + 1)];
    }

    public static string GetFileNameWithSuffix(string? path)
        => string.IsNullOrEmpty(path) ? "" : path[(path.Replace('\\', '/').LastIndexOf('/') + 1)..];

    /// <summary>Returns the name of a file up to its first point.</summary>
    public static string GetFileName(string? path)
    {
        string name = GetFileNameWithSuffix(path);
        int point = name.IndexOf('.');
        return point < 0 ? name : name[..point];
    }

    public static string GetLowerFileNameWithSuffix(string? path) => GetFileNameWithSuffix(path).ToLowerInvariant();

    public static string GetLowerFileName(string? path) => GetFileName(path).ToLowerInvariant();
}
