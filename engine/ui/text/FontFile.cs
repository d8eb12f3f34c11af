namespace Engine.UI;

/// <summary>Where a face of a font came from, so that the font can be stored with its files.</summary>
internal readonly record struct FontFile(string? Path, ReadOnlyMemory<byte> Content, int Index, bool Bold)
{
    public ReadOnlyMemory<byte> ReadAll() => Path != null ? File.ReadAllBytes(Path) : Content;
}
