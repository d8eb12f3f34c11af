namespace Engine.Assets;

/// <summary>Thrown when the data of a bundle or asset is damaged.</summary>
public sealed class BrokenDataException(string message) : Exception(message);
