namespace Client.Config;

/// <summary>Gives access to the configuration's sheets.</summary>
public static class SheetCfgManager
{
    private static ISheetCfgManager? _instance;

    public static ISheetCfgManager GetInstance() => _instance ??= new BinarySheetCfgManager();
}
