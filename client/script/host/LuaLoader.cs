using Engine.Assets;
using Engine.Device;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Finds scripts in the script bundles, or in loose files when the host does not use bundles.</summary>
public sealed class LuaLoader : ScriptFileLoader
{
    private readonly Dictionary<string, Bundle> m_Bundles = [];

    public bool BundleMode { get; } = AppConst.LuaBundleMode;

    /// <summary>Opens a script bundle and keeps it for the life of the state. A missing or broken one is passed over.</summary>
    public void AddBundle(string bundleName)
    {
        string folder = $"{ResourcePath.persistentBundlePath}/{ResourceConst.resourceLuaPath}";
        // The names come from a downloaded list.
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

    /// <summary>"UI/Bag/Item" is the text "Item.lua.bytes" of the bundle "ui_bag"; a name without a folder stands in "root".</summary>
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
