using static Client.Update.MiniUpdateDelegate;

namespace Client.Update;

// Downloads all missing content at once, and ends the download when the client has everything.
public sealed partial class MiniUpdateController
{
    /// <summary>Downloads all missing content now. Returns false if the download can't continue.</summary>
    /// <param name="updateResMode">Whether the regular updater downloads the remaining files.</param>
    public bool ForceDownloadAllRes(ResUpdateComplete? callback, bool updateResMode)
    {
        // This must be set before the download starts, because it may end at once.
        var before = m_OnMiniUpdateComplete;
        m_OnMiniUpdateComplete = callback;
        if ((updateResMode && HandOver()) || PauseUpdate(false))
            return true;
        m_OnMiniUpdateComplete = before;
        return false;
    }

    /// <summary>
    /// Called when the player returns to the login while the loading screen waits for the whole download. The download continues, but without a callback.
    /// </summary>
    public static void ForgetWholeDownload()
    {
        if (s_Instance.OrNull() is not { m_OnMiniUpdateComplete: not null } controller)
            return;
        controller.m_OnMiniUpdateComplete = null;
        UILoadingPanel.s_Instance.OrNull()?.Close(preload: false);
    }

    /// <summary>Ends the download.</summary>
    /// <param name="code">0 when everything has been downloaded.</param>
    public void UpdateEnd(int code)
    {
        var waiting = m_OnMiniUpdateComplete;
        Log.Info(code == 0 ? "MiniClient update success!" : "MiniClient update failed!");
        Requests.Clear();
        m_Queue.Fill([]);
        m_ServerMiniFileList = null;
        m_OnMiniUpdateComplete = null;
        if (code != 0)
            return;
        Guarded.Run("telling the scripts that everything has arrived", CallLuaMethodManager.OnMiniClientUpdateEnd);
        Guarded.Run("telling that everything has arrived", () => waiting?.Invoke(true, []));
    }

    private bool HandOver()
    {
        if (!m_Queue.LacksBundles)
            return false;

        // The threads must be stopped first. Otherwise the list for the regular updater wouldn't contain the bundles that they are just saving.
        PauseUpdate(true);
        StopThreads(withGrace: false);
        WriteFileListInfo();
        m_StartupUpdate = false;

        // If this has been done before, the regular updater may already have downloaded some of the bundles.
        var bundles = m_Queue.Lacking.ToLookup(static bundle => FileList.FindLocalFile(bundle.bundleName));
        foreach (var bundle in bundles[true])
            Record(bundle);
        if (UpdateController.instance.ForceDownloadAllRes([.. bundles[false]], localFileList, OnForegroundEnded, checkMiniClientRes: false))
            return true;
        m_StartupUpdate = true;
        return false;
    }

    private void OnForegroundEnded(int code)
    {
        UILoadingPanel.SetViceLoadingText("");
        ReloadLocalFileList();
        var missing = code == 0 ? [] : FindMissing(localFileList).ConvertAll(bundle => GetMiniBundleInfo(bundle.bundleName) ?? bundle);
        if (code != 0)
            Log.Error($"MiniClient ForceDownloadAllRes fail, left downloadRes count : {missing.Count}");

        // The regular updater doesn't report the bundles that it downloads. So those who wait for them are told here.
        var arrived = m_Queue.Lacking.Except(missing).ToList();
        while (m_Queue.TryTakeOutcome(out var bundle, out bool success))
        {
            bool isThere = success || arrived.Contains(bundle!);
            Requests.OnResDownloaded(bundle, isThere, mayStillCome: !isThere);
        }
        Want(missing);
        arrived.ForEach(bundle => Requests.OnResDownloaded(bundle, success: true));
        var waiting = m_OnMiniUpdateComplete;
        m_OnMiniUpdateComplete = null;
        Guarded.Run("telling how the whole download went", () => waiting?.Invoke(code == 0, []));

        m_StartupUpdate = missing.Count > 0;
        if (!m_StartupUpdate)
        {
            Finish(code);
            return;
        }

        // If there is too little space, the download stays paused. Bundles for which the player is waiting are still downloaded.
        RunUpdateThread();
        PauseUpdate(false);
    }

    /// <summary>
    /// Called when there is nothing more to download. If the server doesn't have some of the bundles, this stays a micro client, and the next start
    /// requests them again.
    /// </summary>
    private void OnNothingLeft()
    {
        if (m_Queue.LacksBundles)
        {
            var waiting = m_OnMiniUpdateComplete;
            m_OnMiniUpdateComplete = null;
            waiting?.Invoke(false, []);
            return;
        }
        WriteFileListInfo();
        SendFailLogs();
        Finish(0);
    }

    private void Finish(int code)
    {
        m_StartupUpdate = false;
        MiniClientManager.GetInstance().SetMiniClientState(false);
        if (UpdateController.instance.m_InitFileList && FileList.CheckResComplete(localFileList.m_FileList, m_LocalBundleFolder))
            ClientVersion.resVersion = Server.updateResVersion;
        UpdateEnd(code);
        Leave();
    }

    private void Leave()
    {
        Dispose();
        s_Instance = null;
        Owner.Destroy();
    }
}
