namespace Engine.UI;

/// <summary>Where a font face was read from: a file on this machine, or bytes.</summary>
internal sealed record FontSource(string Path, byte[] File, int Index, bool IsBold);
