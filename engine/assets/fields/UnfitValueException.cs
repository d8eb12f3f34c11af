namespace Engine.Assets;

/// <summary>A value can't be given to a field of its type.</summary>
internal sealed class UnfitValueException(string message) : Exception(message);
