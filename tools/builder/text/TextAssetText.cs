using System.Text.Json;
using Client.Core;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Reads texts: `text name { content: "…" }` or `text name { file: name.lua }`.</summary>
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

    /// <summary>
    /// Checks the texts that the client itself shows. If the file can't be read, the client would show the keys instead of the texts.
    /// </summary>
    private static void CheckFixedTexts(TextAsset text, SourceItem content, TextBundle into)
    {
        try
        {
            ApplicationFixedText.Read(text.Text);
        }
        catch (JsonException e)
        {
            // The rest of the message contains line numbers that start at 0.
            string what = $"these texts can't be read: {e.Message.Split(" Path: ")[0]}";
            throw content.Key == "file" ? new SourceException(into.PathOf(content.Value), (int)(e.LineNumber ?? 0) + 1, what) : content.Mistake(what);
        }
    }
}
