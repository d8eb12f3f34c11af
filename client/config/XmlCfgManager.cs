namespace Client.Config;

/// <summary>Gives access to the configuration's documents.</summary>
public static class XmlCfgManager
{
    private static IFileCfgManager? _instance;

    public static IFileCfgManager GetInstance() => _instance ??= new BinaryFileCfgManager();
}
