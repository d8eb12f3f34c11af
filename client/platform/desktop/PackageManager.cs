namespace Client.Platform.Desktop;

/// <summary>Knows how to start installed programs; here that is the game alone.</summary>
public sealed class PackageManager
{
    public LaunchIntent getLaunchIntentForPackage(string packageName) => new();
}
