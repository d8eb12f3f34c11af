namespace Client.Platform;

/// <summary>The preferences that the desktop edition's store keeps for the player. Used only while the store client is up.</summary>
[Pending("platform")]
public static partial class SteamScript
{
    public static void PrefsSetString(string key, string value) { }

    public static void PrefsSetInt(string key, int value) { }

    public static void PrefsSetFloat(string key, float value) { }

    public static string PrefsGetString(string key, string value) => value;

    public static int PrefsGetInt(string key, int value) => value;

    public static float PrefsGetFloat(string key, float value) => value;

    public static void PrefsSave() { }
}
