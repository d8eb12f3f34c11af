namespace Engine.Device;

/// <summary>An object of the platform that takes some calls as mere notices: they need no answer and nothing happens.</summary>
public interface IPlatformNotices
{
    bool Takes(string method);
}
