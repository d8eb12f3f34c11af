using Engine.Assets;

namespace Sample.Builder.Text;

/// <summary>`template name { … }` with the content of its first object; see <see cref="TreeText"/>.</summary>
internal sealed class TemplateText : AssetText
{
    public override string Word => "template";

    public override AssetInfo Describe(SourceItem item, TextBundle into)
    {
        into.Templates.Add(into, item);
        return base.Describe(item, into);
    }

    public override void Read(SourceItem item, TextBundle into)
        => into.Writer.AddTemplate(item.TakeName(), into.Templates.Find(new AssetAddress(into.Writer.Name, item.TakeName()), item));
}
