namespace Client.Core;

/// <summary>Adds the script host and the controller of the start-up to the manager object.</summary>
public sealed class StartUpCommand : ControllerCommand
{
    public override void Execute(Message message)
    {
        AppFacade.Instance.AddManager<LuaManager>(nameof(LuaManager));
        AppFacade.Instance.AddManager<StartupController>(nameof(StartupController));
    }
}
