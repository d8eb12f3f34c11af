using QZGameMsg;

namespace Client.Platform;

/// <summary>Puts the kit of the PC edition that the build's settings name in the place of the phone's.</summary>
public static class PcEditions
{
    /// <summary>Started by the publisher's launcher, which passes the login.</summary>
    public const string Launcher = "launcher";

    /// <summary>Logs in and pays through the PC publisher's library.</summary>
    public const string Library = "library";

    /// <summary>Called once, before the game starts.</summary>
    public static void Choose()
    {
        switch (BuildSettings.PcEdition)
        {
            case Launcher:
                _ = new QZMsgHandler();
                SDKInterface.Instance = new SDKInterfacePC();
                break;
            case Library:
                SDKInterface.Instance = new SDKInterfacePC_Lumo();
                Guarded.Run("starting the publisher's library", () => SDKInterface.Instance.InitCallbackStartGame());
                break;
            case not "":
                Log.Error($"There is no PC edition \"{BuildSettings.PcEdition}\"");
                break;
        }
    }
}
