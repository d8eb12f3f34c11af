namespace Engine.Device;

/// <summary>An object of the platform that accepts calls of some methods although it doesn't have them. They do nothing.</summary>
public interface IPlatformNotices
{
    bool Takes(string method);
}
