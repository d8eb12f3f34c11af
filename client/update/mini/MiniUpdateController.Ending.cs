using static Client.Update.MiniUpdateDelegate;

namespace Client.Update;

// The download of everything at once, and the end of the micro client.
public sealed partial class MiniUpdateController
{
    /// <summary>Downloads everything now. False if the download can't go on.</summary>
    /// <param name="updateResMode">Whether the regular updater downloads the remaining files.</param>
    public bool ForceDownloadAllRes(ResUpdateComplete? callback, bool updateResMode)
    {
        // Set before the download begins, because that may end at once.
        var before = m_OnMiniUpdateComplete;
        m_OnMiniUpdateComplete = callback;
        if ((updateResMode && HandOver()) || PauseUpdate(false))
            return true;
        m_OnMiniUpdateComplete = before;
        return false;
    }

    /// <summary>
    /// Called when the player has left the loading screen, where it waited for the whole download. The download goes on without a callback.
    /// </summary>
    public static void ForgetWholeDownload()
    {
        if (s_Instance.OrNull() is not { m_OnMiniUpdateComplete: not null } controller)
            return;
        controller.m_OnMiniUpdateComplete = null;
        UILoadingPanel.s_Instance.OrNull()?.Close(preload: false);
    }

    /// <summary>Ends the download.</summary>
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

        // The threads are stopped first. Otherwise bundles that they still record would be missing in the list for the regular updater.
        PauseUpdate(true);
        StopThreads(withGrace: false);
        WriteFileListInfo();
        m_StartupUpdate = false;

        // If this was done before, the updater has already downloaded some of the bundles.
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

        // The updater has also downloaded bundles, without reporting them. Whoever waits for one of them is told here.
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

        // If space is short, the download stays paused, but what the player waits for is downloaded all the same.
        RunUpdateThread();
        PauseUpdate(false);
    }

    /// <summary>If the server doesn't have a bundle, this stays a micro client, and the next start asks for it again.</summary>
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
