namespace Client.Config;

/// <summary>Gives access to the configuration's operation files.</summary>
public static class OperCfgManager
{
    private static IOperCfgManager? _instance;

    public static IOperCfgManager GetInstance() => _instance ??= new OperBinaryCfgManager();
}
