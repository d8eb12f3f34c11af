/*
 * Lets scripts steer and watch the resource download of the micro client, follow the download of a
 * new app, and show the dialogs of the update screen. Switches cross the boundary as integers,
 * where an incoming 1 means true and other values mean false. The tuning calls write static fields
 * of the download classes, so they are not tied to one download. CheckShowMiniDownload has the
 * longest path: it tests whether a full download is due, tries to start it, and only then shows
 * the loading panel.
 */
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// The downloads of the micro client (a small installation that downloads its resources while playing), and the dialogs of the update screen.
public sealed partial class CallHostFromLua
{
    private static MiniClientManager MiniClient => MiniClientManager.GetInstance();

    public static void IsMiniClient(out int isMiniClient) => isMiniClient = Flag(MiniClient.m_IsMiniClient);

    public static void PauseMiniUpdate(int pause)
    {
        // The error code does not end the call: the scripts get it first, and the resume below
        // still goes through.
        if (pause != 1 && !UpdateController.instance.m_InitFileList)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.FileListError_OpenMiniUpdate);
        MiniClient.PauseUpdate(pause == 1);
    }

    public static void IsMiniUpdatePause(out int pause) => pause = Flag(MiniClient.IsPauseUpdate());

    /// <summary>
    /// Each call overwrites both switches, so a caller that wants to change one must pass the
    /// present value of the other again.
    /// </summary>
    public static void SetMiniResDownloadType(int forceScene, int forceUI)
    {
        MiniClientManager.s_ForceDownloadSceneRes = forceScene == 1;
        MiniClientManager.s_ForceDownloadUIRes = forceUI == 1;
    }

    public static void GetMiniUpdateProgress(out uint curSize, out uint totalSize)
    {
        // The manager holds what is still missing, so the finished part is a difference: a total
        // of 500 with 120 needed gives 380. The values are unsigned, so this relies on the need
        // not exceeding the total.
        totalSize = (uint)MiniClient.totalDownloadSize;
        curSize = totalSize - (uint)MiniClient.needDownloadSize;
    }

    public static void OpenMiniMaxDownloadSet() => MiniClient.OpenMiniMaxDownloadSet();

    public static void RecoverMiniNormalDownloadSet() => MiniClient.RecoverMiniNormalDownloadSet();

    public static void SetMiniDownloadedFrameCount(int downloadedFrameCount) => MiniUpdateController.s_DownloadedFrameCount = downloadedFrameCount;

    public static void SetMiniDownloadSaveVal(int downloadSaveCount, int downloadSaveSize)
    {
        Log.Info($"SetMiniDownloadSaveVal   {downloadSaveCount}    {downloadSaveSize}");
        MiniUpdateController.s_DownloadSaveCount = downloadSaveCount;
        MiniUpdateController.s_DownloadSaveSize = downloadSaveSize;
    }

    public static void SetMiniCheckNetInterval(int checkNetInterval) => MiniUpdateController.s_CheckNetInterval = checkNetInterval;

    public static void SetHttpDownloadFileVal(int size, int interval)
    {
        Log.Info($"SetHttpDownloadFileVal   {size}    {interval}");
        HttpDownloadFile.s_MaxReadStreamSize = size;
        HttpDownloadFile.s_MaxReadStreamInterval = interval;
    }

    public static void SetMiniClientReportLog(int open) => MiniClientManager.s_IsReportLog = open == 1;

    public static void IsShowSceneMiniDownloadUI(out int show, int sceneID, int raisePrority)
        => show = Flag(Scenes.ShowMiniDownloadUI(sceneID, realChangeScene: false, raisePrority == 1));

    public static void MiniCheckVideoRes(out int exist, string? videoName, int raisePrority)
        => exist = Flag(MiniClientResManager.GetInstance().CheckVideoRes(videoName, raisePrority == 1));

    /// <summary>
    /// From a certain role level on, all remaining files must be downloaded before the game continues. Sets showMiniDownload to 1 when that download
    /// has begun.
    /// </summary>
    public static void CheckShowMiniDownload(out int showMiniDownload, int max_role_lv)
    {
        // Set before the first check, so that each early return reports 0.
        showMiniDownload = 0;
        if (!MiniClient.m_IsMiniClient || SongshenManager.GetInstance().IsSongshen())
            return;
        // Runs before the level and space checks, so the old information is gone even if they end
        // the call without a new download.
        MiniClient.ClearForceDownloadInfo();
        var rules = MiniClientResManager.GetInstance();
        // With download_all_lv at 50, a max_role_lv of 50 returns here and 51 goes on. The level
        // is tested first, so the space check does not run for lower levels.
        if (rules.download_all_lv >= max_role_lv || !MiniClient.CheckLocalSpaceEnough(MiniClient.needDownloadSize, resetSize: true))
            return;
        // On false the panel stays hidden and the result stays 0. The callback does not look at
        // isSuccess, so LoginManager is told of the end either way.
        if (!MiniClient.ForceDownloadAllRes((isSuccess, _) => LoginManager.GetInstance().OnMiniResUpdateComplete(), rules.download_all_res_update))
            return;
        // The panel may not exist. The result still becomes 1, because it reports the download and
        // not the panel.
        UILoadingPanel.s_Instance.OrNull()?.Show(0, pause: true);
        showMiniDownload = 1;
    }

    /// <summary>
    /// Needs no subtraction, unlike GetMiniUpdateProgress, because the controller keeps the
    /// position already reached.
    /// </summary>
    public static void GetUpdateAppProgress(out uint curSize, out uint totalSize)
        => (curSize, totalSize) = ((uint)UpdateController.instance.curDownloadAppPos, (uint)UpdateController.instance.totalDownloadAppSize);

    public static void SetUpdateAppMaxReadStreamSize(int maxReadStreamSize) => UpdateAppController.s_MaxReadStreamSize = maxReadStreamSize;

    public static void ShowUpdateSingleConfirmPanel(string? titleStr, string? content, string? okStr, ScriptFunction? okFunc, ScriptFunction? cancelFunc)
        => UpdateManager.GetInstance().ShowUIInfo(UpdateManager.EUpdateType.EUpdate_CommonSingle, titleStr, content, okStr, Logged(okFunc),
            Logged(cancelFunc));

    public static void ShowUpdateMultiConfirmPanel(string? titleStr, string? content, string? okStr, string? cancelStr, ScriptFunction? okFunc,
        ScriptFunction? cancelFunc)
        => UpdateManager.GetInstance().ShowUIInfo(UpdateManager.EUpdateType.EUpdate_CommonMulti, titleStr, content, okStr, cancelStr, Logged(okFunc),
            Logged(cancelFunc));
}
