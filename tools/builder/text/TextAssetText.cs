using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>`text name { content: "…" }` or `text name { file: name.lua }`</summary>
internal sealed class TextAssetText : AssetText
{
    public override string Word => "text";

    public override void Read(SourceItem item, TextBundle into)
    {
        if (item.Value.TakeBlock() is not [var content])
            throw item.Mistake("a text needs its content or a file");
        into.Writer.Add(content.Key switch
        {
            "content" => new TextAsset(item.TakeName(), content.Value.Take("a text")),
            "file" => new TextAsset(item.TakeName(), into.ReadFile(content.Value)),
            _ => throw content.Mistake($"a text has no \"{content.Key}\""),
        });
    }
}
