using Engine.Device;

namespace Client.Update;

// Downloads a package slowly during play, but only on networks that are free of charge for the player.
public sealed partial class UpdateAppController
{
    private const int RestMilliseconds = 25;

    /// <summary>How many bytes are read between two pauses.</summary>
    public static int s_MaxReadStreamSize = 256;

    /// <summary>How many MiB must stay free besides the package.</summary>
    public static int s_NeedExtraSpaceSize = 200;

    public static int s_TryRequestHttpMaxCnt = 3;

    /// <summary>How many frames pass between two checks of the network.</summary>
    public static int s_CheckNetInterval = 100;

    private Action? m_OnBackgroundUpdateEnd;
    private string m_LocalAppFilePath = "";
    private int m_UpdateAppSize;
    private int m_UpdateFrame;
    private NetworkKind m_CurNetState;

    /// <param name="appSize">The size of the package in MiB.</param>
    /// <param name="callback">Called once when the download has ended, even if it has failed.</param>
    public void StaBackgroundUpdateApp(string url, int appSize, Action callback)
    {
        if (!IsPackage(url) || PackageFile(url) is not { Length: > 0 } file)
            return;
        Log.Info($"BackgroundUpdateApp localFilePath = {file}");
        m_LocalAppFilePath = file;
        m_UpdateAppSize = appSize;
        m_OnBackgroundUpdateEnd = callback;
        long position = ResumePosition(file, UpdateManager.GetInstance().realLatestAppVersion);
        m_Download = new AppDownload(url, file, position, () => s_MaxReadStreamSize, RestMilliseconds, s_TryRequestHttpMaxCnt)
        {
            IsPaused = true,
            Announced = (long)appSize << 20,
        };
        m_Download.Start();
        m_CurNetState = Network.Kind;
        if (m_CurNetState == NetworkKind.Local)
            PauseUpdate(false);
    }

    public void PauseUpdate(bool pause)
    {
        if (m_OnBackgroundUpdateEnd == null || m_Download == null || m_Download.IsPaused == pause)
            return;
        long free = PluginTool.instance.GetInstallAssetsSDCardSize();
        if (!pause && free >= 1 && free <= ((long)m_UpdateAppSize + s_NeedExtraSpaceSize) << 20)
            EndBackground(new AppDownload.Outcome(ERR_NO_ENOUGH_SPACE));
        else
            m_Download.IsPaused = pause;
    }

    public void OnNetStateChange(NetworkKind netState)
    {
        if (netState == m_CurNetState)
            return;
        m_CurNetState = netState;
        PauseUpdate(netState != NetworkKind.Local);
    }

    protected override void OnUpdate()
    {
        if (m_OnBackgroundUpdateEnd == null || m_Download == null)
            return;
        if (m_Download.Ended is { } outcome)
        {
            EndBackground(outcome);
            return;
        }
        if (m_UpdateFrame++ < s_CheckNetInterval)
            return;
        m_UpdateFrame = 0;
        StorePosition();
        OnNetStateChange(Network.Kind);
    }

    private void EndBackground(AppDownload.Outcome outcome)
    {
        StopDownload();
        if (outcome.Code == 0)
            StoreComplete(m_LocalAppFilePath, UpdateManager.GetInstance().realLatestAppVersion, "DownloadApp end");
        else
            Log.Info($"Background updateApp fail : {outcome.Code}");
        var callback = m_OnBackgroundUpdateEnd;
        m_OnBackgroundUpdateEnd = null;
        callback?.Invoke();
    }
}
