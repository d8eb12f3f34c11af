using Engine.Assets;

namespace Tools.Builder;

/// <summary>All assets of the package by bundle, whether they were built now or before. References are checked against it.</summary>
public sealed class AssetIndex
{
    private readonly Dictionary<string, List<AssetInfo>> _bundles = new(StringComparer.OrdinalIgnoreCase);

    public void Set(string bundle, IEnumerable<AssetInfo> assets) => _bundles[bundle] = [.. assets];

    /// <summary>The address of the first asset of a name that can be given to a field of a type. An empty name fits all.</summary>
    public AssetAddress? Find(string bundle, string name, Type wanted)
    {
        var found = _bundles.GetValueOrDefault(bundle)?.Find(a => (name.Length == 0 || a.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) && a.CanBe(wanted));
        return found == null ? null : new AssetAddress(bundle, found.Name, found.Kind);
    }
}
