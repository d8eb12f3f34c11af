using System.Collections;
using System.Collections.Concurrent;
using static Client.Update.MiniUpdateResCodeDefine;

namespace Client.Update;

// The download threads. There is one more thread that only downloads forced bundles, so that the player doesn't have to wait for a large bundle before
// them. The threads only use the queue, the local list and the disk. Results are reported through the queue.
public sealed partial class MiniUpdateController
{
    private const int IdleSleep = 30, FailureSleep = 1000, ShortSleep = 1;
    private const double GraceSeconds = 1;

    /// <summary>The local list is saved when more than this many bundles, or MiB, have been downloaded since the last time.</summary>
    public static volatile int s_DownloadSaveCount = 50, s_DownloadSaveSize = 30;

    /// <summary>The number of download threads. A change counts when they are started next.</summary>
    public static int s_DownloadThreadCount = 1;

    /// <summary>If true, the threads get a second to stop by themselves before the game waits for them.</summary>
    public static bool s_UseGraceBreakThread;

    private readonly List<Thread> m_UpdateThreads = [];
    private readonly List<MiniUpdateDownloadingInfo> m_DownloadingResInfoList = [];
    private readonly ConcurrentQueue<string> m_DownloadFailLogList = [];
    private readonly ConcurrentDictionary<string, bool> m_DownloadFailResLogList = [];

    /// <summary>The lock for the local list and the two counters below.</summary>
    private readonly Lock m_ListLock = new();
    private FileList? m_LocalFileList;

    /// <summary>
    /// The time of the list's file when this game last read or wrote it. If the file now has another time, another running game has installed a newer release.
    /// </summary>
    private DateTime m_ListTime;
    private int m_TmpDownloadedCount;
    private long m_TmpDownloadedSize;

    /// <summary>The last error code since the last frame, or 0. A full disk may be the cause, so the free space is then read again.</summary>
    private int m_UpdateResErrorCode;

    public FileList localFileList
    {
        get
        {
            lock (m_ListLock)
            {
                if (m_LocalFileList == null)
                    ReloadLocalFileList();
                return m_LocalFileList!;
            }
        }
    }

    /// <summary>Saves the list, from any thread. The old file stays until the new one is complete.</summary>
    public void WriteFileListInfo()
    {
        Log.Info("MiniClient WriteFileListInfo!");
        lock (m_ListLock)
        {
            (m_TmpDownloadedCount, m_TmpDownloadedSize) = (0, 0);
            var list = localFileList;
            if (File.GetLastWriteTimeUtc(UpdateManager.localFileListPath) != m_ListTime)
                return;
            UpdateManager.SaveFileList(list, UpdateManager.localFileListPath);
            m_ListTime = File.GetLastWriteTimeUtc(UpdateManager.localFileListPath);
        }
    }

    public void RunUpdateThread()
    {
        HttpDownloadFile.s_ForceBreak = false;
        if (m_UpdateThreads.Count > 0)
            return;

        var stop = HttpDownloadFile.BreakToken;
        int count = Math.Max(1, s_DownloadThreadCount);
        for (int i = 0; i <= count; i++)
        {
            int index = i;
            var worker = new MiniUpdateDownloadingInfo();
            m_DownloadingResInfoList.Add(worker);
            m_UpdateThreads.Add(new Thread(() => DownloadResThread(worker, index, onlyForced: index == count, stop)) { IsBackground = true, Name = $"micro client {i}" });
            m_UpdateThreads[i].Start();
        }
    }

    /// <summary>Stops the threads. Each ends when it reads or waits next.</summary>
    public void Dispose() => StopThreads(withGrace: s_UseGraceBreakThread);

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused && m_UpdateThreads.Count > 0)
            WriteFileListInfo();
    }

    protected override void OnQuit() => OnDestroyed();

    protected override void OnDestroyed()
    {
        if (m_UpdateThreads.Count == 0)
            return;
        StopThreads(withGrace: false);
        WriteFileListInfo();
    }

    private void StopThreads(bool withGrace)
    {
        HttpDownloadFile.s_ForceBreak = true;
        if (withGrace)
            CoroutineManager.Instance.StartRoutine(ThreadAbortAsync([.. m_UpdateThreads]));
        else
            m_UpdateThreads.ForEach(thread => thread.Join());
        m_UpdateThreads.Clear();
        m_DownloadingResInfoList.Clear();
        m_DownloadFailResLogList.Clear();
    }

    private static IEnumerator ThreadAbortAsync(Thread[] threads)
    {
        Log.Info("ThreadAbortAsync");
        yield return new WaitForSeconds(GraceSeconds);
        for (int i = 0; i < threads.Length; i++)
        {
            Log.Info($"ThreadAbortAsync m_MultiUpdateThread[{i}].Abort()");
            threads[i].Join();
        }
    }

    private void ReloadLocalFileList()
    {
        lock (m_ListLock)
        {
            m_ListTime = File.GetLastWriteTimeUtc(UpdateManager.localFileListPath);
            m_LocalFileList = UpdateManager.LoadLocalFileList() ?? new FileList();
        }
    }

    private void DownloadResThread(MiniUpdateDownloadingInfo worker, int index, bool onlyForced, CancellationToken stop)
    {
        while (!stop.IsCancellationRequested)
        {
            var bundle = ApplicationSetting.is_background ? null : m_Queue.Take(onlyForced || m_IsPauseUpdate);
            stop.WaitHandle.WaitOne(bundle == null ? IdleSleep : Fetch(bundle, worker));
        }
        Log.Info($"DownloadResMultiThread[ {index} ] Exits Gracefully");
    }

    /// <summary>Downloads a bundle and returns how many milliseconds the thread should wait afterwards.</summary>
    private int Fetch(BundleInfo bundle, MiniUpdateDownloadingInfo worker)
    {
        (worker.m_CurDownloadBundleSize, worker.m_CurDownloadBundleInfo) = (0, bundle);
        int result = ActionDownloadRes(bundle, out bool reLoad, worker);
        worker.m_CurDownloadBundleInfo = null;
        switch (result)
        {
            case HttpDownloadFile.Stopped:
                m_Queue.PutBack(bundle);
                return 0;

            case MINI_UPDATERES_SUCCESS:
                ResDownloaded(bundle);
                m_Queue.Arrived(bundle);
                return ShortSleep;

            default:
                bool triesAgain = reLoad || MiniClientManager.s_ForceReloadAllRes, wasForced = m_Queue.IndexOfForced(bundle) >= 0;
                Interlocked.Exchange(ref m_UpdateResErrorCode, result);
                AddResUpdateFailLog(bundle, result);
                m_Queue.Failed(bundle, triesAgain);
                return triesAgain || wasForced ? FailureSleep : ShortSleep;
        }
    }

    /// <summary>Downloads a bundle to a temporary file. It only replaces the old file if its size and its checksum are those in the list.</summary>
    private int ActionDownloadRes(BundleInfo bundle, out bool reLoad, MiniUpdateDownloadingInfo worker)
    {
        string temporary = ResourcePath.PathInside(m_TmpCacheResPath, bundle.bundleName), target = ResourcePath.PathInside(m_LocalBundleFolder, bundle.bundleName);
        reLoad = false;
        if (temporary.Length == 0 || target.Length == 0)
            return MINI_UPDATERES_INFO_ERROR;

        int result = worker.m_HttpDownloadFile.Download(UrlOf(m_ResUpdateUrl, bundle.bundleName), temporary, bundle.size, out reLoad, limit: true, worker,
            mustGiveWay: () => m_Queue.MustGiveWay(bundle));
        if (result != 0)
            return result;
        try
        {
            if (!InstalledFiles.IsAsListed(temporary, bundle))
            {
                File.Delete(temporary);
                return MINI_UPDATERES_INFO_ERROR;
            }
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(temporary, target, overwrite: true);
            return MINI_UPDATERES_SUCCESS;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"ActionDownloadRes move res:{bundle.bundleName} fail {exception.Message}");
            return MINI_UPDATERES_MOVE_ERROR;
        }
    }

    private void ResDownloaded(BundleInfo bundle)
    {
        Interlocked.Add(ref m_NeedDownloadSize, -bundle.size);
        Interlocked.Add(ref m_LocalSDCardSize, -bundle.size);
        lock (m_ListLock)
        {
            Record(bundle);
            m_TmpDownloadedSize += bundle.size;
            if (++m_TmpDownloadedCount > s_DownloadSaveCount || m_TmpDownloadedSize > (long)s_DownloadSaveSize << 20)
                WriteFileListInfo();
        }
    }

    private void Record(BundleInfo bundle) => localFileList.AddBundleInfo(bundle.bundleName, bundle.crc, bundle.size, bundle.md5).stream = false;

    /// <summary>Stores a failure for the report to the publisher. Each bundle is only reported once, until the threads are stopped.</summary>
    private void AddResUpdateFailLog(BundleInfo bundle, int code)
    {
        if (MiniClientManager.s_IsReportLog && m_DownloadFailResLogList.TryAdd(bundle.bundleName, true))
            m_DownloadFailLogList.Enqueue($"{bundle.bundleName}_{code}");
    }

    private void SendFailLogs()
    {
        while (m_DownloadFailLogList.TryDequeue(out string? line))
        {
            TAManager.TATrackEvent("mini_client_log", new() { ["base_log_process"] = $"微端资源更新错误_{line}" }, "");
            Log.Error($"微端资源更新错误:{line}");
        }
    }
}
