/*
 * Stores the names of the bundles, each with the names of all bundles it depends on. Reading
 * rebuilds that table and makes the manifest from it.
 */
namespace Engine.Assets;

internal sealed class ManifestKind : AssetKind<BundleManifest>
{
    public override string Name => "manifest";

    protected override void Write(BundleManifest asset, AssetWriter to)
    {
        to.Write(asset.Bundles.Count);
        foreach (string bundle in asset.Bundles)
        {
            to.WriteName(bundle);
            string[] needs = asset.GetAllDependencies(bundle);
            to.Write(needs.Length);
            foreach (string need in needs)
                to.WriteName(need);
        }
    }

    protected override BundleManifest Read(AssetReader from)
    {
        // Names that differ only in case are one bundle, so a later entry replaces an earlier one.
        var needs = new Dictionary<string, string[]>(StringComparer.OrdinalIgnoreCase);
        for (int left = from.ReadCount(2); left > 0; left--)
        {
            string bundle = from.ReadName();
            // A bundle without dependencies gets an empty array, not null.
            string[] needed = new string[from.ReadCount()];
            for (int i = 0; i < needed.Length; i++)
                needed[i] = from.ReadName();
            needs[bundle] = needed;
        }
        return new BundleManifest("", needs);
    }
}
