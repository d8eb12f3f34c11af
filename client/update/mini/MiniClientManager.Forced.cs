using static Client.Update.EMiniForceUpdateState;

namespace Client.Update;

// The speed of the download, and downloads for which the player waits at the loading screen.
public sealed partial class MiniClientManager
{
    private const int FramesBetweenProgress = 30;

    /// <summary>How many bytes are read at once: in the background, and while the player is waiting.</summary>
    public static int s_NormalReadStreamSize = 512, s_MaxReadStreamSize = 512;

    /// <summary>How often data is read in a frame: in the background, and while the player is waiting.</summary>
    public static int s_NormalReadStreamInterval = 25, s_MaxReadStreamInterval = 25;

    private EMiniForceUpdateState m_MiniForceUpdatedState;
    private List<BundleInfo>? m_MiniForceDownloadResList;
    private long m_MiniDownloadSize;
    private string m_MiniDownloadTip = "";

    public override void DoUpdate(float deltaTime)
    {
        if (m_MiniForceUpdatedState == EMiniForceUpdate_None || Time.Frame % FramesBetweenProgress != 0)
            return;

        if (!m_IsMiniClient)
            m_MiniForceUpdatedState = EMiniForceUpdate_None;
        else if (m_MiniForceUpdatedState == EMiniForceUpdate_All)
            ShowWholeProgress();
        else
            ShowForcedProgress();
    }

    /// <summary>Sets the speed, which depends on the grade of the device. The number of threads changes when they are started next.</summary>
    public void InitSetting(CfgAdapterMiniSetting? setting)
    {
        if (!m_IsMiniClient || setting == null)
            return;

        (s_NormalReadStreamSize, s_MaxReadStreamSize) = (setting.normal_read_size, setting.max_read_size);
        (s_NormalReadStreamInterval, s_MaxReadStreamInterval) = (setting.normal_read_cnt, setting.max_read_cnt);
        RecoverMiniNormalDownloadSet();
        MiniUpdateController.s_DownloadSaveCount = setting.down_save_cnt;
        MiniUpdateController.s_DownloadSaveSize = setting.down_save_size;
        MiniUpdateController.s_CheckNetInterval = setting.check_net_interval;
        MiniUpdateController.s_DownloadThreadCount = setting.download_thread_cnt;
        Log.Info($"mini client s_normal_read_size = {setting.normal_read_size}, s_normal_read_interval = {setting.normal_read_cnt}, "
            + $"s_max_read_size = {setting.max_read_size}, s_max_read_interval = {setting.max_read_cnt} s_download_save_cnt = {setting.down_save_cnt} "
            + $"s_download_save_size = {setting.down_save_size} s_download_thread_count = {setting.download_thread_cnt}");
    }

    public void OpenMiniMaxDownloadSet() => SetPace(s_MaxReadStreamSize, s_MaxReadStreamInterval);

    public void RecoverMiniNormalDownloadSet() => SetPace(s_NormalReadStreamSize, s_NormalReadStreamInterval);

    /// <summary>Downloads all missing content now. Returns false if the download can't start.</summary>
    /// <param name="updateResMode">Whether the regular updater downloads the files and shows its own progress.</param>
    public bool ForceDownloadAllRes(MiniUpdateDelegate.ResUpdateComplete? callback, bool updateResMode)
    {
        if (!m_IsMiniClient)
            return false;
        if (!UpdateController.instance.m_InitFileList || !Controller.isMiniClientReady)
        {
            UpdateManager.GetInstance().ShowUIInfo(UpdateManager.EUpdateType.EUpdate_MiniError, (Action)UpdateManager.QuitGame);
            return false;
        }
        if (!Controller.ForceDownloadAllRes(callback, updateResMode))
            return false;

        m_MiniForceUpdatedState = updateResMode ? EMiniForceUpdate_None : EMiniForceUpdate_All;
        if (updateResMode)
            return true;
        OpenMiniMaxDownloadSet();
        m_MiniDownloadTip = MiniClientResManager.GetInstance().miniDownloadAllTip;
        return true;
    }

    /// <param name="miniDownloadTip">
    /// A format text. Its arguments are the number of finished bundles, of all bundles, of received bytes and of all bytes.
    /// </param>
    public void SetForceDownloadInfo(List<BundleInfo>? forceDownloadResList, long size, string miniDownloadTip)
    {
        if (!m_IsMiniClient)
            return;
        (m_MiniForceDownloadResList, m_MiniDownloadSize, m_MiniDownloadTip) = (forceDownloadResList, size, miniDownloadTip);
        m_MiniForceUpdatedState = EMiniForceUpdate_Res;
        OpenMiniMaxDownloadSet();
    }

    public void ClearForceDownloadInfo()
    {
        if (!m_IsMiniClient)
            return;
        m_MiniForceUpdatedState = EMiniForceUpdate_None;
        m_MiniForceDownloadResList?.Clear();
        (m_MiniDownloadSize, m_MiniDownloadTip) = (0, "");
        RecoverMiniNormalDownloadSet();
    }

    private static void SetPace(int size, int interval) => (HttpDownloadFile.s_MaxReadStreamSize, HttpDownloadFile.s_MaxReadStreamInterval) = (size, interval);

    private void ShowForcedProgress()
    {
        if (m_MiniForceDownloadResList is not { } bundles || m_MiniDownloadSize == 0)
        {
            m_MiniForceUpdatedState = EMiniForceUpdate_None;
            UILoadingPanel.SetLoadingText("");
            return;
        }

        int finished = 0;
        long received = 0;
        foreach (var bundle in bundles)
        {
            finished += IsMiniBundleDownloaded(bundle, out long size) ? 1 : 0;
            received += size;
        }
        received = Math.Min(received, m_MiniDownloadSize);
        ShowProgress((float)received / m_MiniDownloadSize, finished, bundles.Count, SizeText(received), SizeText(m_MiniDownloadSize));
    }

    private void ShowWholeProgress()
    {
        long total = totalDownloadSize, done = Math.Clamp(total - needDownloadSize, 0, total);
        ShowProgress(total == 0 ? 1 : (float)done / total, SizeText(done), SizeText(total));
    }

    private void ShowProgress(float progress, params object[] values)
    {
        UILoadingPanel.SetProgress(progress);
        UILoadingPanel.SetLoadingText(string.Format(m_MiniDownloadTip, values));
    }

    private static string SizeText(long bytes) => CommonUtilities.SizeConvert2Str((ulong)bytes);
}
