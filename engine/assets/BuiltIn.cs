using Engine.Device;

namespace Engine.Assets;

/// <summary>
/// The application's own resources: one bundle in its package, whose assets are named by paths such as "Camera/dialog".
/// Only what is asked for is read. Names ignore case.
/// </summary>
public static class BuiltIn
{
    public const string BundleName = "resources.bundle";

    private static Bundle? s_bundle;

    /// <summary>The resource, or null when there is none of this name and kind.</summary>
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
