using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Reads templates: `template name { … }` with the content of the first object (see <see cref="TreeText"/>). `template name other { … }` starts with
/// a copy of another template.
/// </summary>
internal sealed class TemplateText : AssetText
{
    public override string Word => "template";

    public override AssetInfo Describe(SourceItem item, TextBundle into)
    {
        if (item.Words.Length is not (1 or 2))
            throw item.Mistake("a template needs a name, and perhaps the template that it is made from");
        into.Compiler.Templates.Add(into, item);
        return new AssetInfo(Word, "", item.Words[0]);
    }

    public override void Read(SourceItem item, TextBundle into)
        => into.Writer.AddTemplate(item.Words[0], into.Compiler.Templates.Find(new AssetAddress(into.Writer.Name, item.Words[0]), item, into));
}
