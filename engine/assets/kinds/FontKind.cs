/*
 * Stores the faces of a font, with path, file bytes, index and boldness for each. Reading adds
 * them one by one to an empty font, in the stored order.
 */
using Engine.UI;

namespace Engine.Assets;

/// <summary>Fonts either contain their font files or refer to files of the computer.</summary>
internal sealed class FontKind : AssetKind<Font>
{
    public override string Name => "font";

    protected override bool NeedsMainThread => true;

    protected override void Write(Font asset, AssetWriter to)
    {
        to.Write(asset.Sources.Count);
        foreach (var face in asset.Sources)
        {
            to.Write(face.Path);
            to.WriteArray<byte>(face.File);
            to.Write(face.Index);
            to.Write(face.IsBold);
        }
    }

    protected override Font Read(AssetReader from)
    {
        var font = new Font("");
        for (int left = from.ReadCount(4); left > 0; left--)
        {
            string path = from.ReadText();
            byte[] file = from.ReadArray<byte>();
            int index = from.ReadInt();
            bool bold = from.ReadBool();
            // A path wins over the bytes, which are used only when the path is empty. A face that
            // can't be added is logged and skipped, so the other faces still work.
            if (!(path.Length > 0 ? font.AddFace(path, index, bold) : font.AddFace(file, index, bold)))
                Log.Error($"There is no font in {(path.Length > 0 ? path : "the bytes of a bundle's font")}");
        }
        return font;
    }
}
