using Engine.Assets;
using Engine.Device;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Loads scripts from script bundles, or from single files when bundles are not used.</summary>
public sealed class LuaLoader : ScriptFileLoader
{
    private readonly Dictionary<string, Bundle> m_Bundles = [];

    public bool BundleMode { get; } = AppConst.LuaBundleMode;

    /// <summary>Opens a script bundle. It stays open until <see cref="Close"/>. A missing or damaged bundle is skipped.</summary>
    public void AddBundle(string bundleName)
    {
        string folder = $"{ResourcePath.persistentBundlePath}/{ResourceConst.resourceLuaPath}";
        // The names come from a downloaded list, so a name must not lead outside the folder.
        string? path = Folders.PathInside(folder, bundleName.ToLowerInvariant() + ResourceConst.BundleExtensions);
        if (path == null || !File.Exists(path) || Bundle.Open(path) is not { } bundle)
            return;

        string key = bundleName.Replace(ResourceConst.BundleExtensions, "").ToLowerInvariant();
        if (m_Bundles.Remove(key, out var replaced))
            replaced.Close(withAssets: true);
        m_Bundles[key] = bundle;
    }

    public override byte[]? ReadFile(string name) => BundleMode ? ReadFromBundle(name) : ReadFromDirectories(name);

    public void Close()
    {
        foreach (var bundle in m_Bundles.Values)
            bundle.Close(withAssets: true);
        m_Bundles.Clear();
    }

    /// <summary>
    /// The script "UI/Bag/Item" is the file "Item.lua.bytes" in the bundle "ui_bag". Scripts without a folder are in the bundle "root".
    /// </summary>
    private byte[]? ReadFromBundle(string name)
    {
        string key = "root", file = name;
        int slash = name.LastIndexOf('/');
        if (slash >= 1)
        {
            key = name[..slash].ToLowerInvariant().Replace('/', '_');
            file = name[(slash + 1)..];
        }
        if (!file.EndsWith(".lua", StringComparison.Ordinal))
            file += ".lua";
        return m_Bundles.GetValueOrDefault(key)?.Load<TextAsset>(file + ".bytes")?.Bytes;
    }
}
