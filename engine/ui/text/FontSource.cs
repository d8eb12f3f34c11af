namespace Engine.UI;

/// <summary>Where a face of a font came from: a file of the machine, or bytes.</summary>
internal sealed record FontSource(string Path, byte[] File, int Index, bool IsBold);
