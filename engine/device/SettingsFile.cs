namespace Engine.Device;

/// <summary>
/// Reads files with lines of the form "name = value". Lines that begin with # are comments. If a name appears twice, the later value is used.
/// </summary>
public static class SettingsFile
{
    public static Dictionary<string, string> Read(string path)
    {
        var values = new Dictionary<string, string>();
        foreach (string line in File.ReadLines(path))
            if (!line.StartsWith('#') && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var value])
                values[name] = value;
        return values;
    }
}
