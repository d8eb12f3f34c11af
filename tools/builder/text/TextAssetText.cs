using System.Text.Json;
using Client.Core;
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
        var text = content.Key switch
        {
            "content" => new TextAsset(item.TakeName(), content.Value.Take("a text")),
            "file" => new TextAsset(item.TakeName(), into.ReadFile(content.Value)),
            _ => throw content.Mistake($"a text has no \"{content.Key}\""),
        };
        if (text.Name == ApplicationFixedText.ResourceName)
            CheckFixedTexts(text, content, into);
        into.Writer.Add(text);
    }

    /// <summary>With a mistake in these the client would show keys in place of words.</summary>
    private static void CheckFixedTexts(TextAsset text, SourceItem content, TextBundle into)
    {
        try
        {
            ApplicationFixedText.Read(text.Text);
        }
        catch (JsonException e)
        {
            // What follows in the message counts lines from 0.
            string what = $"these texts can't be read: {e.Message.Split(" Path: ")[0]}";
            throw content.Key == "file" ? new SourceException(into.ReadFiles[^1], (int)(e.LineNumber ?? 0) + 1, what) : content.Mistake(what);
        }
    }
}
