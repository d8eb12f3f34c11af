using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>The bundle for an authored file while its assets are read.</summary>
internal sealed class TextBundle(BundleWriter writer, AssetIndex index, TemplateSource templates, string folder)
{
    private const string DataKindName = "data";

    private readonly HashSet<string> _dataNames = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<(string Name, DataRecord Data)> _inner = [];

    public BundleWriter Writer => writer;

    /// <summary>The other files from which assets were created.</summary>
    public List<string> ReadFiles { get; } = [];

    /// <summary>The templates that can be copied into others.</summary>
    public TemplateSource Templates => templates;

    /// <summary>
    /// Returns the asset to which a reference points: "name" in the same file, "folder/bundle" for the main asset of another bundle, or
    /// "folder/bundle#name".
    /// </summary>
    public AssetAddress FindAsset(Type type, string reference, SourceValue at)
    {
        int mark = reference.IndexOf('#');
        string bundle = mark >= 0 ? reference[..mark] : reference.Contains('/') ? reference : "";
        string name = mark >= 0 ? reference[(mark + 1)..] : bundle.Length > 0 ? "" : reference;
        bundle = bundle.Length == 0 ? writer.Name : bundle.ToLowerInvariant() + ".bundle";
        return index.Find(bundle, name, type) ?? throw at.Mistake($"there is no {type.Name} {(name.Length > 0 ? $"\"{name}\" " : "")}in {bundle}");
    }

    /// <summary>
    /// Returns all assets to which references can point: the assets of the file, and those written inside of them as `field ClassName name { … }`. If
    /// several inner assets have the same name, references can't point to them.
    /// </summary>
    public List<AssetInfo> Describe(List<AssetInfo> outer, IEnumerable<SourceItem> items)
    {
        _dataNames.UnionWith(outer.Where(asset => asset.Kind == DataKindName).Select(asset => asset.Name));
        var named = items.SelectMany(InnerAssets).GroupBy(asset => asset.Name, StringComparer.OrdinalIgnoreCase);
        return [.. outer, .. named.Where(same => same.Count() == 1 && !_dataNames.Contains(same.Key)).Select(same => same.Single())];
    }

    private static IEnumerable<AssetInfo> InnerAssets(SourceItem outer)
    {
        foreach (var item in outer.Value.Block ?? [])
        {
            if (item.Words is [var className, var name] && ContentClasses.FindByShortName(className).FirstOrDefault(typeof(Asset).IsAssignableFrom) is { } type)
                yield return new AssetInfo(DataKindName, type.FullName!, name);
            foreach (var deeper in InnerAssets(item))
                yield return deeper;
        }
    }

    /// <summary>Adds an asset that is written inside another one.</summary>
    public AssetAddress AddInner(string name, DataRecord asset)
    {
        string free = name;
        for (int number = 2; !_dataNames.Add(free); number++)
            free = $"{name} {number}";
        _inner.Add((free, asset));
        return new AssetAddress(writer.Name, free, DataKindName);
    }

    /// <summary>Inner assets are added last, because the first asset is the main asset of the bundle.</summary>
    public void WriteInner()
    {
        foreach (var (name, data) in _inner)
            writer.AddData(name, data);
        _inner.Clear();
    }

    /// <summary>Reads a file for an asset. Its name is relative to the authored file.</summary>
    public byte[] ReadFile(SourceValue name)
    {
        string path = Path.Combine(folder, name.Take("a file name"));
        ReadFiles.Add(Path.GetFullPath(path));
        return File.Exists(path) ? File.ReadAllBytes(path) : throw name.Mistake($"there is no file {path}");
    }
}
