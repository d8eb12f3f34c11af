using static Client.Update.MiniUpdateDelegate;

namespace Client.Update;

// Fetching everything at once, and the end of the micro-client mode.
public sealed partial class MiniUpdateController
{
    /// <summary>False when the download can't go on.</summary>
    /// <param name="updateResMode">Hands what is left to the regular updater.</param>
    public bool ForceDownloadAllRes(ResUpdateComplete? callback, bool updateResMode)
    {
        // Before it begins, for it may end at once.
        var before = m_OnMiniUpdateComplete;
        m_OnMiniUpdateComplete = callback;
        if ((updateResMode && HandOver()) || PauseUpdate(false))
            return true;
        m_OnMiniUpdateComplete = before;
        return false;
    }

    /// <summary>Forgets who waited behind the loading screen for the whole download, because the player has left that screen. The download goes on.</summary>
    public static void ForgetWholeDownload()
    {
        if (s_Instance.OrNull() is not { m_OnMiniUpdateComplete: not null } controller)
            return;
        controller.m_OnMiniUpdateComplete = null;
        UILoadingPanel.s_Instance.OrNull()?.Close(preload: false);
    }

    /// <param name="code">0 when everything has arrived.</param>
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

        // The threads end first: what they still book would be missing from the list that the updater takes over.
        PauseUpdate(true);
        StopThreads(withGrace: false);
        WriteFileListInfo();
        m_StartupUpdate = false;

        // Where the updater is asked for a second time, it has brought some already.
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

        // The updater has fetched bundles too, and told nobody of them. Whoever waits for one is told here.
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

        // Where room is short the download stays paused, but what the player waits for is fetched all the same.
        RunUpdateThread();
        PauseUpdate(false);
    }

    /// <summary>While the server lacks a bundle the client stays a micro client, and the next start asks again.</summary>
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
