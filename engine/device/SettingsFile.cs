namespace Engine.Device;

/// <summary>Reads files of "name = value" lines. A line that begins with # is a comment; of two equal names the later holds.</summary>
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
