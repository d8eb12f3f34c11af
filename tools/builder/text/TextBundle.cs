using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>The bundle that an authored file makes, while its assets are read.</summary>
internal sealed class TextBundle(BundleWriter writer, AssetIndex index, TemplateSource templates, string folder)
{
    public BundleWriter Writer => writer;

    /// <summary>Templates that can be copied into others.</summary>
    public TemplateSource Templates => templates;

    /// <summary>
    /// The asset that a reference means: "name" in the same file, "folder/bundle" for the main asset of another bundle, or
    /// "folder/bundle#name".
    /// </summary>
    public AssetAddress FindAsset(Type type, string reference, SourceValue at)
    {
        int mark = reference.IndexOf('#');
        string bundle = mark >= 0 ? reference[..mark] : reference.Contains('/') ? reference : "";
        string name = mark >= 0 ? reference[(mark + 1)..] : bundle.Length > 0 ? "" : reference;
        bundle = bundle.Length == 0 ? writer.Name : bundle.ToLowerInvariant() + ".bundle";
        return index.Find(bundle, name, type) ?? throw at.Mistake($"there is no {type.Name} \"{name}\" in {bundle}");
    }

    /// <summary>Adds an asset that only the file itself refers to.</summary>
    public AssetAddress AddInner(string name, DataRecord asset)
    {
        string free = name;
        for (int number = 2; writer.Assets.Any(a => a.Kind == "data" && a.Name == free); number++)
            free = $"{name} {number}";
        return writer.AddData(free, asset);
    }

    /// <summary>A file that an asset is made from, named relative to the authored file.</summary>
    public byte[] ReadFile(SourceValue name)
    {
        string path = Path.Combine(folder, name.Take("a file name"));
        return File.Exists(path) ? File.ReadAllBytes(path) : throw name.Mistake($"there is no file {path}");
    }
}
