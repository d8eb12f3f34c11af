using Engine.UI;

namespace Engine.Assets;

/// <summary>Fonts with the files of their faces. Faces that share a file share its bytes.</summary>
internal sealed class FontKind : AssetKind<Font>
{
    public override string Name => "font";

    protected override void Write(Font asset, AssetWriter to)
    {
        to.Write(asset.Files.Count);
        for (int i = 0; i < asset.Files.Count; i++)
        {
            var file = asset.Files[i];
            int same = asset.Files.FindIndex(f => f.Path == file.Path && f.Content.Equals(file.Content));
            to.Write(file.Index);
            to.Write(file.Bold);
            to.Write(same);
            if (same == i)
                to.WriteArray(file.ReadAll().Span);
        }
    }

    protected override Font Read(AssetReader from)
    {
        var font = new Font("");
        var files = new ReadOnlyMemory<byte>[from.ReadCount()];
        for (int i = 0; i < files.Length; i++)
        {
            int index = from.ReadInt();
            bool bold = from.ReadBool();
            int same = from.ReadInt();
            if (same < 0 || same > i)
                throw new BrokenDataException($"face {i} of a font can't share the file of face {same}");
            files[i] = same == i ? from.ReadArray<byte>() : files[same];
            if (!font.AddFace(files[i], index, bold))
                throw new BrokenDataException($"face {i} of a font is broken");
        }
        return font;
    }
}
