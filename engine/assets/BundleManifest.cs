namespace Engine.Assets;

/// <summary>The list of all bundles of an installation and the bundles that each of them needs. Upper and lower case are equal.</summary>
public sealed class BundleManifest : Asset
{
    private readonly Dictionary<string, string[]> _needs;

    /// <param name="direct">For each bundle, the bundles to which it refers itself.</param>
    public BundleManifest(string name, IReadOnlyDictionary<string, string[]> direct) : base(name)
    {
        var ignoringCase = new Dictionary<string, string[]>(direct, StringComparer.OrdinalIgnoreCase);
        _needs = direct.Keys.ToDictionary(bundle => bundle, bundle => Follow(bundle, ignoringCase), StringComparer.OrdinalIgnoreCase);
    }

    internal BundleManifest(string name, Dictionary<string, string[]> complete) : base(name) => _needs = complete;

    public IReadOnlyCollection<string> Bundles => _needs.Keys;

    /// <summary>
    /// Returns all bundles that a bundle needs, directly or indirectly. First come those to which it refers itself, in their order, then the ones
    /// that these need. Each appears once, and the bundle itself never. Empty for an unknown bundle.
    /// </summary>
    public string[] GetAllDependencies(string bundle) => _needs.GetValueOrDefault(bundle) ?? [];

    private static string[] Follow(string bundle, Dictionary<string, string[]> direct)
    {
        var found = new List<string>();
        var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase) { bundle };
        for (int i = -1; i < found.Count; i++)
            foreach (string next in direct.GetValueOrDefault(i < 0 ? bundle : found[i]) ?? [])
                if (seen.Add(next))
                    found.Add(next);
        return [.. found];
    }
}
