namespace Client.Config;

/// <summary>Bytes that are no valid record: cut short, of the wrong form, or nested too deep.</summary>
public sealed class WireException(string message) : Exception(message);
