using Engine.Device;

namespace Client.Resource;

/// <summary>The folders that content is read from.</summary>
public static partial class ResourcePath
{
    public static string persistentConfPath => $"{Folders.Persistent}/DataAndroid/conf_data/config_dat";

    public static string persistentOperConfDataPath => $"{Folders.Persistent}/oper_dat";
}
