using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Creates bundles from authored files. Each "*.assets" file describes one bundle. Its main asset, which the client shows as a panel, model or
/// effect, is the first template, or the first asset if there is no template.
/// </summary>
public sealed class TextCompiler(AssetIndex index, string packageFolder)
{
    private readonly TemplateSource _templates = new(packageFolder);
    private readonly List<(TextBundle Bundle, List<SourceItem> Items)> _bundles = [];

    /// <summary>All mistakes, each with its file and line.</summary>
    public List<string> Mistakes { get; } = [];

    /// <summary>All other files that the authored ones use.</summary>
    public IEnumerable<string> ReadFiles => _bundles.SelectMany(b => b.Bundle.ReadFiles);

    /// <summary>Reads a file and registers its assets, so that other files can refer to them.</summary>
    public void Add(string bundleName, string file, string text) => Try(() =>
    {
        var items = SourceFile.Read(file, text).OrderBy(item => FindText(item) is not TemplateText).ToList();
        var bundle = new TextBundle(new BundleWriter(bundleName), index, _templates, Path.GetDirectoryName(file)!);
        index.Set(bundleName, bundle.Describe(items.ConvertAll(item => FindText(item).Describe(item, bundle)), items));
        _bundles.Add((bundle, items));
    });

    public List<BundleWriter> Compile()
    {
        foreach (var (bundle, items) in _bundles)
        {
            foreach (var item in items)
                Try(() => Read(item, bundle));
            Try(bundle.WriteInner);
        }
        return _bundles.ConvertAll(b => b.Bundle.Writer);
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

    private void Try(Action read)
    {
        try
        {
            read();
        }
        catch (Exception e) when (e is SourceException or ArgumentException or FormatException)
        {
            // A mistake in a template is reported once for each copy, but only added once.
            if (!Mistakes.Contains(e.Message))
                Mistakes.Add(e.Message);
        }
    }
}
