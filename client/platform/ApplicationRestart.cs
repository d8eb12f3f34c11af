using Engine.Device;

namespace Client.Platform;

/// <summary>Ends the game and has the system start it anew.</summary>
internal static class ApplicationRestart
{
    private const int NewTaskAlone = 0x10008000;
    private const string OwnProcess = "android.os.Process";

    public static void Run()
    {
        var activity = PlatformBridge.Activity ?? throw new PlatformException("The game has no activity");
        var intent = activity.Call<PlatformObject>("getPackageManager").Call<PlatformObject>("getLaunchIntentForPackage", PluginTool.GetPackageName());
        intent.Call("setFlags", NewTaskAlone);
        activity.Call("startActivity", intent);
        activity.Call("finish");
        PlatformBridge.CallStatic(OwnProcess, "killProcess", PlatformBridge.CallStatic<int>(OwnProcess, "myPid"));
    }
}
