namespace Client.Platform;

/// <summary>Tells whether the desktop edition's store client is up. This build has none.</summary>
public static partial class SteamManager
{
    public static bool Initialized => false;
}
