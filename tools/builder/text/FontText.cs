/*
 * Builds a font from its face blocks and hands it to the bundle's writer. Faces are added in the
 * order in which they are written, so moving one can change which face supplies a character.
 */
using Engine.UI;

namespace Tools.Builder.Text;

/// <summary>
/// Reads fonts: `font name { face { file: /usr/share/fonts/…  index: 2  bold: true } }`. Each character is taken from the first face that contains
/// it.
/// </summary>
internal sealed class FontText : AssetText
{
    public override string Word => "font";

    public override void Read(SourceItem item, TextBundle into)
    {
        var font = new Font(item.TakeName());
        foreach (var face in item.Value.TakeBlock())
        {
            if (face.Key != "face")
                throw face.Mistake($"a font has no \"{face.Key}\"");
            AddFace(font, face);
        }
        into.Writer.Add(font);
    }

    /// <summary>
    /// The settings are collected before the face is added, since they may come in any order.
    /// Without them the index is 0 and the face isn't bold.
    /// </summary>
    private static void AddFace(Font font, SourceItem face)
    {
        string file = "";
        int index = 0;
        bool bold = false;
        foreach (var part in face.Value.TakeBlock())
        {
            switch (part.Key)
            {
                case "file": file = part.Value.Take("a file"); break;
                case "index": index = (int)part.Value.TakeNumber(); break;
                case "bold": bold = FieldText.ReadTruth(part.Value); break;
                default: throw part.Mistake($"a face has no \"{part.Key}\"");
            }
        }
        // A refused face ends the reading, so the font isn't written without it.
        if (!font.AddFace(file, index, bold))
            throw face.Mistake($"there is no font in {file}");
    }
}
