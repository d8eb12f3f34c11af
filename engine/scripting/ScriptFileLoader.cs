namespace Engine.Scripting;

/// <summary>Finds script files for the state, by default in search directories. A game derives from it to read packed scripts.</summary>
public class ScriptFileLoader
{
    private readonly List<string> _directories = [];

    /// <summary>Directories are searched in the order in which they were added.</summary>
    public void AddSearchDirectory(string directory) => _directories.Add(directory);

    /// <summary>The file's bytes, or null when there is none. Folders in a module's name are parted by "/" or ".".</summary>
    public virtual byte[]? ReadFile(string name) => ReadFromDirectories(name);

    protected byte[]? ReadFromDirectories(string name)
    {
        if (name.Length == 0)
            return null;
        string file = FileOf(name);
        foreach (string directory in _directories)
        {
            string path = Path.GetFullPath(Path.Combine(directory, file));
            // A script must not read what lies outside its folders.
            if (path.StartsWith(Path.GetFullPath(directory).TrimEnd('/') + "/", StringComparison.Ordinal) && File.Exists(path))
                return File.ReadAllBytes(path);
        }
        return null;
    }

    private static string FileOf(string name) =>
        name.EndsWith(".lua", StringComparison.Ordinal) ? name : name.Replace('.', '/') + ".lua";
}
