namespace Engine.Device;

/// <summary>A call to the platform that did not work: nothing of that name, other arguments, or an error inside it.</summary>
public sealed class PlatformException(string message, Exception? cause = null) : Exception(message, cause);
