using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Finds the data of templates that other files copy. Authored templates are read when they are first needed; others were created by code.
/// </summary>
internal sealed class TemplateSource(TextCompiler compiler)
{
    private readonly Dictionary<(string Bundle, string Name), (TextBundle Bundle, SourceItem Item)> _authored = [];
    private readonly Dictionary<(string Bundle, string Name), TreeData?> _read = [];

    public void Add(TextBundle bundle, SourceItem template) => _authored[(bundle.Writer.Name, template.Words[0])] = (bundle, template);

    /// <param name="into">The bundle that gets a copy.</param>
    public TreeData Find(AssetAddress address, SourceItem askedBy, TextBundle into)
    {
        compiler.Open(address.Bundle);
        var tree = Find(address, askedBy);
        compiler.AddNeeds(into, address.Bundle);
        return tree;
    }

    private TreeData Find(AssetAddress address, SourceItem askedBy)
    {
        var key = (address.Bundle, address.Name);
        if (_read.TryGetValue(key, out var known))
            return known ?? throw askedBy.Mistake($"the template {address} would hold itself");

        _read[key] = null;
        try
        {
            return _read[key] = _authored.TryGetValue(key, out var authored) ? ReadAuthored(authored.Bundle, authored.Item) : ReadBuilt(address, askedBy);
        }
        catch
        {
            // If another file copies the template too, it must report the same mistake.
            _read.Remove(key);
            throw;
        }
    }

    private static TreeData ReadAuthored(TextBundle bundle, SourceItem item)
    {
        var tree = new TreeText(bundle, isScene: false);
        if (item.Words.Length == 2)
            tree.AddCopy(item, item.Words[1], item.Words[0], -1);
        else
            tree.AddObject(item.TakeName(), -1, item.Value.TakeBlock());
        return tree.Finish();
    }

    private TreeData ReadBuilt(AssetAddress address, SourceItem askedBy)
    {
        var bundle = Bundle.Open(Path.Combine(compiler.PackageFolder, address.Bundle));
        var tree = bundle?.ReadTemplateData(address.Name);
        bundle?.Close(withAssets: true);
        return tree ?? throw askedBy.Mistake($"the template {address} can't be read");
    }
}
