using System.Collections;

namespace Client.Update;

// Newer application packages. If the player installs one, the update ends here.
public sealed partial class UpdateController
{
    private const float QuitDelay = 0.2f;

    /// <param name="goesOn">Set to false when the player installs a new package, which ends this update.</param>
    private IEnumerator CheckUpdate(UpdateAnswer<bool> goesOn)
    {
        StartupLogUtil.Log("检查更新", report_back: true);
        if (!Server.hasGetUpdateAppInfo)
        {
            var answered = new UpdateAnswer<bool>();
            Server.RequestAppUpdateInfo((_, _, _) => answered.Set(true));
            yield return answered;
        }

        var type = (EAppUpdateType2)Server.updateAppType;
        StartupLogUtil.Log($"App请求更新结果_{type}", report_back: true);
        var takesPackage = new UpdateAnswer<bool>();
        if (type == EAppUpdateType2.EAppUpdate_Force)
            Server.ShowForceUpdatePanel(Server.latestVersion, Server.updateAppSize, takesPackage.Button(true), (Action)UpdateManager.QuitGame);
        else if (CheckEnableInstallLocalApp(Server.latestVersion))
        {
            yield return OfferLocalApp(goesOn);
            yield break;
        }
        else if (type == EAppUpdateType2.EAppUpdate_Recommend)
            Server.ShowRecommendUpdatePanel(Server.latestVersion, Server.updateAppSize, takesPackage.Button(true), takesPackage.Button(false));
        else
            takesPackage.Set(false);

        yield return takesPackage;
        if (takesPackage.Value)
            yield return OnUpdateApp();
        goesOn.Set(!takesPackage.Value);
    }

    /// <summary>Whether an earlier run has downloaded a package that is at least as new as the one that the server offers.</summary>
    private static bool CheckEnableInstallLocalApp(int latestVersion)
    {
        if (!Server.enableBackgroundUpdateApp)
            return false;
        if (Server.realLatestAppVersion == 0)
        {
            FileUtils.DeleteOwnDirectory(UpdateAppController.PackageFolder);
            return false;
        }
        return Server.realLatestAppVersion >= latestVersion && UpdateAppController.CheckEnableInstallLatestApp(Server.backgroundUpdateAppUrl, checkDel: true);
    }

    private IEnumerator OfferLocalApp(UpdateAnswer<bool> goesOn)
    {
        var installs = new UpdateAnswer<bool>();
        Server.ShowRecommendInstallPanel(Server.realLatestAppVersion, installs.Button(true), installs.Button(false));
        yield return installs;
        if (installs.Value)
        {
            StartupLogUtil.Log("选择安装新端", report_back: true, report_third: true);
            yield return KeepPackagedFiles();
            StartupLogUtil.Log("安装新端", report_back: true);
            PluginTool.instance.Install(UpdateAppController.PackageFile(Server.backgroundUpdateAppUrl));
            CoroutineManager.Quit(QuitDelay);
        }
        goesOn.Set(!installs.Value);
    }

    private IEnumerator OnUpdateApp()
    {
        StartupLogUtil.Log($"选择更新新端_{Server.isCopyResPreUpdateApp}", report_back: true);
        if (Server.isCopyResPreUpdateApp)
            yield return KeepPackagedFiles();
        if (string.IsNullOrEmpty(Server.updateAppUrl))
        {
            // The player wants the new package, but the server has sent no address for it. So the game can only end.
            StartupLogUtil.LogError("新端地址为空", report_back: true);
            Server.ShowUpdateAppFailedPanel("", (Action)UpdateManager.QuitGame, (Action)UpdateManager.QuitGame);
            yield break;
        }
        Part(ref m_UpdateAppController).OpenUpdateURL(Server.updateAppUrl);
    }

    /// <summary>Copies files that only the package holds, before another package replaces it.</summary>
    private IEnumerator KeepPackagedFiles()
    {
        UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_Install);
        var copied = new UpdateAnswer<bool>();
        Part(ref m_InstallController).CopyStreamingFileToLocal(() => copied.Set(true));
        yield return copied;
    }

    /// <summary>Downloads the newest package slowly during play. It is offered at the next start.</summary>
    public void CheckNeedBackgroundUpdateApp()
    {
        if (!Server.enableBackgroundUpdateApp || Server.realLatestAppVersion == 0 || UpdateAppController.CheckEnableInstallLatestApp(Server.backgroundUpdateAppUrl, checkDel: false))
            return;
        var settings = SettingMgr.GetInstance();
        UpdateAppController.s_MaxReadStreamSize = settings.updateAppReadStreamSize;
        UpdateAppController.s_NeedExtraSpaceSize = settings.updateAppNeedFreeSpaceSize;
        UpdateAppController.s_TryRequestHttpMaxCnt = settings.updateAppRetryTimes;
        Part(ref m_UpdateAppController).StaBackgroundUpdateApp(Server.backgroundUpdateAppUrl, Server.backgroundUpdateAppSize, BackgroundUpdateAppComplete);
    }

    private void BackgroundUpdateAppComplete()
    {
        Remove(ref m_UpdateAppController);
        Log.Info("BackgroundUpdateAppComplete !!!!!!!!");
    }
}
