using Client.Core;
using Client.Platform.Desktop;
using Client.Resource;
using Client.Update;
using Engine;
using Engine.Assets;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Watched.Update;

/// <summary>Runs only the updater, without a window, as every start of the game does first. For trying out what a kill leaves behind.</summary>
public static class UpdateCommand
{
    private const int MostSeconds = 300;

    /// <returns>0 when the update came to its end by itself.</returns>
    public static int Run(string package, string home, string version)
    {
        Folders.Package = package;
        ResEncryptionConst.ResEncryptionEnable = ScrambledPackage.IsOne(package);
        ServerSettings.Read().ApplyToClient();
        Folders.Persistent = home;
        Product.Version = version;
        ContentClasses.Add(typeof(UpdateController).Assembly);
        DesktopPlatform.Install();
        Publisher.Trust();
        Zk_WebRequest.s_Patience = WatchedScene.WebPatience;

        FrameLoop.Reset();
        ApplicationSetting.Init(UpdateController.BeginUpdate);
        return RunUntil(() => UpdateController.instance.IsUpdateEnd) && FetchTheRest() ? 0 : 1;
    }

    /// <summary>What a micro client does once its scripts have started.</summary>
    private static bool FetchTheRest()
    {
        var mini = MiniClientManager.GetInstance();
        Network.Pretended = NetworkKind.Local;
        MiniUpdateController.s_DownloadThreadCount = 3;
        MiniUpdateController.s_DownloadSaveCount = 5;
        mini.StartupUpdate();
        mini.PauseUpdate(false);
        return RunUntil(() => !mini.isMiniClient);
    }

    private static bool RunUntil(Func<bool> reached)
    {
        while (!reached() && Time.RealSinceStart < MostSeconds)
        {
            FrameLoop.RunFrame(1 / 60.0);
            Thread.Sleep(1);
        }
        return reached();
    }
}
