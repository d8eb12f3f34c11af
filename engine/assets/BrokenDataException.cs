namespace Engine.Assets;

/// <summary>The bytes of a bundle or asset are not what they should be.</summary>
public sealed class BrokenDataException(string message) : Exception(message);
