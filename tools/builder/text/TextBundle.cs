using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>The bundle for an authored file, and what it was made from.</summary>
public sealed class TextBundle(BundleWriter writer, TextCompiler compiler, string file)
{
    private const string DataKindName = "data";

    private readonly HashSet<string> _dataNames = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> _uniqueInner = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<(string Template, string Name, DataRecord Data)> _inner = [];

    public BundleWriter Writer => writer;

    public SourceNeeds Needs { get; } = new() { Files = [file] };

    internal TextCompiler Compiler => compiler;

    /// <summary>The names of the navigation meshes, each by the hash of everything that it was calculated from.</summary>
    public Dictionary<string, string> Grounds { get; } = [];

    /// <summary>
    /// Returns the asset to which a reference points: "name" in the same file, "folder/bundle" for the main asset of another bundle, or
    /// "folder/bundle#name".
    /// </summary>
    internal AssetAddress FindAsset(Type type, string reference, SourceValue at)
    {
        int mark = reference.IndexOf('#');
        string bundle = mark >= 0 ? reference[..mark] : reference.Contains('/') ? reference : "";
        string name = mark >= 0 ? reference[(mark + 1)..] : bundle.Length > 0 ? "" : reference;
        bundle = bundle.Length == 0 ? writer.Name : bundle.ToLowerInvariant() + ".bundle";
        if (bundle != writer.Name)
            Needs.Names.Add(bundle);
        return compiler.Index.Find(bundle, name, type) ?? throw at.Mistake($"there is no {type.Name} {(name.Length > 0 ? $"\"{name}\" " : "")}in {bundle}");
    }

    /// <summary>
    /// Returns all assets to which references can point: the assets of the file, and those written inside of them as `field ClassName name { … }`. If
    /// several inner assets have the same name, references can't point to them.
    /// </summary>
    internal List<AssetInfo> Describe(List<AssetInfo> outer, IEnumerable<SourceItem> items)
    {
        _dataNames.UnionWith(outer.Where(asset => asset.Kind == DataKindName).Select(asset => asset.Name));
        var named = items.SelectMany(InnerAssets).GroupBy(asset => asset.Name, StringComparer.OrdinalIgnoreCase);
        AssetInfo[] unique = [.. named.Where(same => same.Count() == 1 && !_dataNames.Contains(same.Key)).Select(same => same.Single())];
        _uniqueInner.UnionWith(unique.Select(asset => asset.Name));
        return [.. outer, .. unique];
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

    /// <summary>
    /// Adds an asset that is written inside another one. Other files may copy one template of this file before the others are read, so the names of
    /// what is inside of templates must not depend on the order.
    /// </summary>
    /// <param name="template">The template that contains it; empty if another kind of asset does.</param>
    internal AssetAddress AddInner(string template, string name, DataRecord asset)
    {
        if (template.Length > 0 && !_uniqueInner.Contains(name))
            name = $"{template}/{name}";
        string free = name;
        for (int number = 2; !_dataNames.Add(free); number++)
            free = $"{name} {number}";
        _inner.Add((template, free, asset));
        return new AssetAddress(writer.Name, free, DataKindName);
    }

    /// <summary>Inner assets are added last, because the first asset is the main asset of the bundle.</summary>
    internal void WriteInner()
    {
        foreach (var (_, name, data) in _inner.OrderBy(inner => inner.Template.Length == 0).ThenBy(inner => inner.Template, StringComparer.Ordinal))
            writer.AddData(name, data);
        _inner.Clear();
    }

    /// <summary>Returns the path of a file that is named in the authored file, relative to that.</summary>
    internal string PathOf(SourceValue name) => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, name.Take("a file name")));

    internal byte[] ReadFile(SourceValue name)
    {
        string path = PathOf(name);
        Needs.Files.Add(path);
        return compiler.Sums.Of(path).Length > 0 ? File.ReadAllBytes(path) : throw name.Mistake($"there is no file {path}");
    }
}
