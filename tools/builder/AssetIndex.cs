using Engine.Assets;

namespace Tools.Builder;

/// <summary>Lists all assets of the package by bundle, including those from earlier builds. References are checked with it.</summary>
public sealed class AssetIndex
{
    private readonly Dictionary<string, List<AssetInfo>> _bundles = new(StringComparer.OrdinalIgnoreCase);

    public void Set(string bundle, IEnumerable<AssetInfo> assets) => _bundles[bundle] = [.. assets];

    /// <summary>
    /// Returns the address of the first asset with this name that fits a field of the given type. An empty name matches every asset.
    /// </summary>
    public AssetAddress? Find(string bundle, string name, Type wanted)
    {
        var found = _bundles.GetValueOrDefault(bundle)?.Find(a => (name.Length == 0 || a.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) && a.CanBe(wanted));
        return found == null ? null : new AssetAddress(bundle, found.Name, found.Kind);
    }
}
