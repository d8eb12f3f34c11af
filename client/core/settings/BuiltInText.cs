using Engine.Device;

namespace Client.Core;

/// <summary>Reads the texts that are built into the package and needed before any bundle is there.</summary>
internal static class BuiltInText
{
    public static string? Read(string name)
    {
        string path = $"{Folders.Package}/resources/{name}.bytes";
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }
}
