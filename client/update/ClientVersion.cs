using Engine.Device;

namespace Client.Update;

/// <summary>The versions of what is installed on this device.</summary>
public static partial class ClientVersion
{
    private const string ResVersionKey = "ResVersionKey";
    private const string ConfResVersionKey = "ConfResVersionKey";

    public static int resVersion => Preferences.ReadInt(ResVersionKey);

    public static int confResVersion => Preferences.ReadInt(ConfResVersionKey);
}
