using Engine.Assets;
using Engine.Navigation;

namespace Tools.Builder.Text;

/// <summary>
/// Creates bundles from authored files. Each "*.assets" file describes one bundle. Its main asset, which the client shows as a panel, model or
/// effect, is the first template, or the first asset if there is no template.
/// </summary>
public sealed class TextCompiler(AssetIndex index, string packageFolder)
{
    private readonly Dictionary<string, (TextBundle Bundle, List<SourceItem> Items)> _open = [];
    private readonly Dictionary<string, string> _unopened = [];
    private readonly List<string> _unopenedShaders = [];
    private TemplateSource? _templates;

    /// <summary>All mistakes, each with its file and line.</summary>
    public List<string> Mistakes { get; } = [];

    internal AssetIndex Index => index;

    internal string PackageFolder => packageFolder;

    internal TemplateSource Templates => _templates ??= new(this);

    internal FileSums Sums { get; init; } = new();

    /// <summary>The hash of the code that calculates navigation meshes.</summary>
    internal string Code { get; init; } = "";

    /// <summary>Returns the navigation mesh that was calculated from the same things in an earlier build, or null.</summary>
    internal Func<string, NavMesh?> FindGround { get; init; } = static _ => null;

    /// <summary>Reads a file and registers its assets, so that other files can refer to them.</summary>
    public void Add(string bundleName, string file, string text) => Try(() =>
    {
        var items = SourceFile.Read(file, text).OrderBy(item => FindText(item) is not TemplateText).ToList();
        var bundle = new TextBundle(new BundleWriter(bundleName), this, file);
        index.Set(bundleName, bundle.Describe(items.ConvertAll(item => FindText(item).Describe(item, bundle)), items));
        _open[bundleName] = (bundle, items);
    });

    /// <summary>Registers the assets of a file that hasn't changed since the last build. It is only read if another file copies something from it.</summary>
    internal void AddUnchanged(string bundleName, string file, IReadOnlyList<AssetInfo> assets)
    {
        index.Set(bundleName, assets);
        _unopened[bundleName] = file;
        if (assets.Any(asset => asset.CanBe(typeof(Engine.Rendering.Shader))))
            _unopenedShaders.Add(bundleName);
    }

    internal void Open(string bundleName)
    {
        if (_unopened.Remove(bundleName, out string? file))
            Add(bundleName, file, File.ReadAllText(file));
    }

    /// <summary>Returns the bundle of a file, or null if the file has mistakes.</summary>
    public TextBundle? Compile(string bundleName)
    {
        // Materials find their shader by its name, wherever it is.
        _unopenedShaders.ForEach(Open);
        _unopenedShaders.Clear();
        Open(bundleName);
        if (!_open.TryGetValue(bundleName, out var open))
            return null;

        bool isWhole = true;
        foreach (var item in open.Items)
            isWhole &= Try(() => Read(item, open.Bundle));
        open.Items.Clear();
        return Try(open.Bundle.WriteInner) && isWhole ? open.Bundle : null;
    }

    /// <summary>Notes that a bundle contains something from another one, or from an authored shader.</summary>
    internal void AddNeeds(TextBundle bundle, string? of)
    {
        if (of == null || of == bundle.Writer.Name)
            return;
        if (_open.TryGetValue(of, out var authored))
            bundle.Needs.Add(authored.Bundle.Needs);
        else
            bundle.Needs.Contents.Add(of);
    }

    /// <summary>The code that reports such a mistake doesn't know the file, so the file and line are added here.</summary>
    private static void Read(SourceItem item, TextBundle into)
    {
        try
        {
            FindText(item).Read(item, into);
        }
        catch (Exception e) when (e is ArgumentException or FormatException)
        {
            throw item.Mistake(e.Message);
        }
    }

    private static AssetText FindText(SourceItem item)
        => AssetText.All.GetValueOrDefault(item.Key) ?? throw item.Mistake($"there is no kind of asset \"{item.Key}\"; there are {string.Join(", ", AssetText.All.Keys)}");

    private bool Try(Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception e) when (e is SourceException or ArgumentException or FormatException)
        {
            // A mistake in a template is reported once for each copy, but only added once.
            if (!Mistakes.Contains(e.Message))
                Mistakes.Add(e.Message);
            return false;
        }
    }
}
