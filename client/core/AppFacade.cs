using Client.Script;

namespace Client.Core;

/// <summary>The application's facade, made on first use and kept to the end of the process.</summary>
public sealed partial class AppFacade : Facade
{
    private static AppFacade? _instance;

    public static AppFacade Instance => _instance ??= new AppFacade();
}
