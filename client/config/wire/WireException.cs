namespace Client.Config;

/// <summary>Bytes that are no valid record: cut short or of the wrong form.</summary>
public sealed class WireException(string message) : Exception(message);
