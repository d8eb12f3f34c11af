using Engine.Device;

namespace Engine.Assets;

/// <summary>
/// The resources that belong to the application itself. They are in one bundle of the installation and have paths as names, such as "Camera/dialog".
/// Only the requested ones are loaded. Upper and lower case are equal.
/// </summary>
public static class BuiltIn
{
    public const string BundleName = "resources.bundle";

    private static Bundle? s_bundle;

    /// <summary>Returns the resource with this name and type, or null.</summary>
    public static T? Load<T>(string path) where T : EngineObject
    {
        string file = Path.Combine(Folders.Package, BundleName);
        if (s_bundle is { IsOpen: true } && s_bundle.Path != file)
            s_bundle.Close(withAssets: true);
        if (s_bundle is not { IsOpen: true })
            s_bundle = File.Exists(file) ? Bundle.Open(file) : null;
        return s_bundle?.Load<T>(path);
    }
}
