using Engine.Assets;

namespace Tools.Builder;

/// <summary>Lists all assets of the package by bundle, including those from earlier builds. References are checked with it.</summary>
public sealed class AssetIndex
{
    private readonly Dictionary<string, List<AssetInfo>> _bundles = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, string> _sums = [];

    public void Set(string bundle, IEnumerable<AssetInfo> assets)
    {
        _bundles[bundle] = [.. assets];
        _sums.Remove(bundle);
    }

    /// <summary>The assets of a bundle; empty if there is no such bundle.</summary>
    public IReadOnlyList<AssetInfo> Of(string bundle) => _bundles.GetValueOrDefault(bundle) ?? [];

    /// <summary>Returns a hash of the names and kinds of a bundle's assets.</summary>
    public string SumOf(string bundle)
    {
        if (!_sums.TryGetValue(bundle, out string? sum))
            _sums[bundle] = sum = FileSums.OfText(Of(bundle).Select(asset => asset.ToString()));
        return sum;
    }

    /// <summary>
    /// Returns the address of the first asset with this name that fits a field of the given type. An empty name matches every asset.
    /// </summary>
    public AssetAddress? Find(string bundle, string name, Type wanted)
    {
        var found = _bundles.GetValueOrDefault(bundle)?.Find(a => (name.Length == 0 || a.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) && a.CanBe(wanted));
        return found == null ? null : new AssetAddress(bundle, found.Name, found.Kind);
    }
}
