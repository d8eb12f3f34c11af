namespace Engine.Scripting;

/// <summary>
/// Finds and reads script files. This class looks in search directories; a game can derive a class that reads scripts from packages.
/// </summary>
public class ScriptFileLoader
{
    private readonly List<string> _directories = [];

    /// <summary>Directories are searched in the order in which they were added.</summary>
    public void AddSearchDirectory(string directory) => _directories.Add(directory);

    /// <summary>Returns the file's bytes, or null when it doesn't exist. Folders in the name are separated by "/" or ".".</summary>
    public virtual byte[]? ReadFile(string name) => ReadFromDirectories(name);

    protected byte[]? ReadFromDirectories(string name)
    {
        if (name.Length == 0)
            return null;
        string file = FileOf(name);
        foreach (string directory in _directories)
        {
            string path = Path.GetFullPath(Path.Combine(directory, file));
            // Scripts must not read files outside their directories.
            if (path.StartsWith(Path.GetFullPath(directory).TrimEnd('/') + "/", StringComparison.Ordinal) && File.Exists(path))
                return File.ReadAllBytes(path);
        }
        return null;
    }

    private static string FileOf(string name) =>
        name.EndsWith(".lua", StringComparison.Ordinal) ? name : name.Replace('.', '/') + ".lua";
}
