using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Makes bundles from authored files: each file "*.assets" lists the assets of one bundle. The main asset, the one that the client shows
/// as a panel, a model or an effect, is the first template, or the first asset where there is none.
/// </summary>
public sealed class TextCompiler(AssetIndex index, string packageFolder)
{
    private readonly TemplateSource _templates = new(packageFolder);
    private readonly List<(TextBundle Bundle, List<SourceItem> Items)> _bundles = [];

    /// <summary>What is wrong, each with its file and line.</summary>
    public List<string> Mistakes { get; } = [];

    /// <summary>The other files that the authored ones are made from.</summary>
    public IEnumerable<string> ReadFiles => _bundles.SelectMany(b => b.Bundle.ReadFiles);

    /// <summary>Reads a file and notes its assets, so that those of other files can refer to them.</summary>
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

    /// <summary>Whatever refuses the asset knows nothing of its source.</summary>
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
            // A mistake in a template is met by all who copy it.
            if (!Mistakes.Contains(e.Message))
                Mistakes.Add(e.Message);
        }
    }
}
