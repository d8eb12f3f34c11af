namespace Engine.Assets;

/// <summary>Thrown when a value can't be converted to the type of its field.</summary>
internal sealed class UnfitValueException(string message) : Exception(message);
