namespace Engine.Device;

/// <summary>
/// Thrown when a call to the platform fails: there is no such member, the arguments don't fit, or the member has thrown an exception.
/// </summary>
public sealed class PlatformException(string message, Exception? cause = null) : Exception(message, cause);
