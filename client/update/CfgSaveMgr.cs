using Client.Resource;
using Engine;

namespace Client.Update;

/// <summary>Keeps the configuration files unpacked in the persistent folder.</summary>
public static partial class CfgSaveMgr
{
    /// <summary>The path of a configuration file, which is unpacked first when it is missing.</summary>
    public static string GetCfgPath(string fileName)
    {
        string path = $"{ResourcePath.persistentConfPath}/{fileName}";
        if (!File.Exists(path))
            DecompressConf(path);
        return path;
    }

    [Pending("update")]
    public static void DecompressConf(string filePath)
    {
    }
}
