using Engine.Device;

namespace Client.Resource;

/// <summary>The folders that content is read from.</summary>
public static partial class ResourcePath
{
    public static string wwwStreamingAssetsPath => $"{Folders.Package}/";

    public static string persistentBundlePath => $"{Folders.Persistent}/DataAndroid";

    public static string persistentConfDataBundlePath => $"{persistentBundlePath}/conf_data";

    public static string persistentConfPath => $"{persistentConfDataBundlePath}/config_dat";

    public static string persistentOperConfDataPath => $"{Folders.Persistent}/oper_dat";
}
