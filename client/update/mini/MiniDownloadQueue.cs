namespace Client.Update;

/// <summary>
/// The missing bundles of a micro client, in their order of download: forced ones first, then those with a higher priority, then the rest. The main
/// thread and the download threads share it under one lock. A bundle stays in its list while it is being downloaded, so that others can wait for it.
/// </summary>
public sealed class MiniDownloadQueue
{
    private const int FirstRest = 1000, LongestRest = 300_000;

    private readonly Lock m_Lock = new();
    private readonly List<BundleInfo> m_DownloadList = [];
    private readonly List<BundleInfo> m_PriorityList = [];
    private readonly List<MiniBundleInfo> m_ForceDownloadList = [];
    private readonly HashSet<BundleInfo> m_UnderWay = [];

    /// <summary>
    /// How often the download of a bundle has failed, and when it is tried again. If the bundle is forced or gets a higher priority, it doesn't have to
    /// wait.
    /// </summary>
    private readonly Dictionary<BundleInfo, (int Failures, long RestsUntil)> m_Resting = [];

    /// <summary>Bundles that the server doesn't have. They are only requested again if they are forced.</summary>
    private readonly List<BundleInfo> m_SkippedList = [];
    private readonly Queue<BundleInfo> m_DownLoadedList = [];
    private readonly Queue<BundleInfo> m_DownloadFailList = [];

    /// <summary>A forced bundle, and how often its download has failed since it was forced.</summary>
    private sealed record MiniBundleInfo(BundleInfo m_BundleInfo, int m_TryCount);

    /// <summary>All bundles that haven't been downloaded yet, including those that the server doesn't have.</summary>
    public List<BundleInfo> Lacking
    {
        get
        {
            lock (m_Lock)
                return [.. m_DownloadList, .. m_SkippedList];
        }
    }

    public bool LacksBundles
    {
        get
        {
            lock (m_Lock)
                return m_DownloadList.Count + m_SkippedList.Count > 0;
        }
    }

    /// <summary>True when there is nothing more to download and all results have been reported.</summary>
    public bool IsIdle
    {
        get
        {
            lock (m_Lock)
                return m_DownloadList.Count + m_DownLoadedList.Count + m_DownloadFailList.Count == 0;
        }
    }

    public void Fill(IEnumerable<BundleInfo> bundles)
    {
        lock (m_Lock)
        {
            m_DownloadList.Clear();
            m_PriorityList.Clear();
            m_ForceDownloadList.Clear();
            m_UnderWay.Clear();
            m_Resting.Clear();
            m_SkippedList.Clear();
            m_DownLoadedList.Clear();
            m_DownloadFailList.Clear();
            m_DownloadList.AddRange(bundles);
        }
    }

    public BundleInfo? Find(string? name)
    {
        lock (m_Lock)
            return FileList.GetBundleInfo(name, m_DownloadList) ?? FileList.GetBundleInfo(name, m_SkippedList);
    }

    /// <summary>True when the server doesn't have the bundle.</summary>
    public bool HasRefused(BundleInfo? bundle)
    {
        lock (m_Lock)
            return bundle != null && m_SkippedList.Contains(bundle);
    }

    /// <summary>Finds a missing bundle by its name. Also finds one that has been downloaded but not reported yet.</summary>
    public BundleInfo? FindAwaitable(string? name)
    {
        lock (m_Lock)
            return Find(name) ?? m_DownLoadedList.FirstOrDefault(bundle => bundle.bundleName == name);
    }

    /// <summary>Returns the position of a bundle among the forced ones; −1 if it isn't forced.</summary>
    public int IndexOfForced(BundleInfo? bundle)
    {
        lock (m_Lock)
            return m_ForceDownloadList.FindIndex(forced => forced.m_BundleInfo.bundleName == bundle?.bundleName);
    }

    public void Force(string name)
    {
        lock (m_Lock)
        {
            if (Find(name) is not { } bundle)
                return;
            if (m_SkippedList.Remove(bundle))
                m_DownloadList.Add(bundle);
            Unrank(bundle);
            m_Resting.Remove(bundle);
            m_ForceDownloadList.Insert(0, new MiniBundleInfo(bundle, 0));
        }
    }

    public void Raise(string name)
    {
        lock (m_Lock)
        {
            if (FileList.GetBundleInfo(name, m_DownloadList) is not { } bundle || IndexOfForced(bundle) >= 0)
                return;
            Unrank(bundle);
            m_PriorityList.Insert(0, bundle);
        }
    }

    /// <summary>Called when these bundles are requested. Those that the server doesn't have are reported as failed again.</summary>
    public void Await(List<BundleInfo> bundles)
    {
        lock (m_Lock)
            foreach (var bundle in bundles.Where(m_SkippedList.Contains))
                m_DownloadFailList.Enqueue(bundle);
    }

    /// <summary>
    /// Takes the next bundle that no other thread is downloading. The caller must then call <see cref="Arrived"/>, <see cref="Failed"/> or
    /// <see cref="PutBack"/>.
    /// </summary>
    public BundleInfo? Take(bool onlyForced)
    {
        lock (m_Lock)
        {
            var candidates = m_ForceDownloadList.Select(static forced => forced.m_BundleInfo).Where(HasRested);
            return (onlyForced || IsForcedWanted ? candidates : candidates.Concat(m_PriorityList).Concat(m_DownloadList.Where(HasRested))).FirstOrDefault(m_UnderWay.Add);
        }
    }

    /// <summary>Whether a download under way has to pause, because the player is waiting for other bundles and needs the whole line for them.</summary>
    public bool MustGiveWay(BundleInfo bundle)
    {
        lock (m_Lock)
            return IsForcedWanted && IndexOfForced(bundle) < 0;
    }

    public void PutBack(BundleInfo bundle)
    {
        lock (m_Lock)
            m_UnderWay.Remove(bundle);
    }

    public void Arrived(BundleInfo bundle)
    {
        lock (m_Lock)
        {
            m_UnderWay.Remove(bundle);
            m_Resting.Remove(bundle);
            Unrank(bundle);
            if (m_DownloadList.Remove(bundle))
                m_DownLoadedList.Enqueue(bundle);
        }
    }

    /// <summary>
    /// Called when a download has failed. The bundle is put at the end of its list. If it is forced, the failure is only reported after some more attempts, and
    /// it stays forced. If the server doesn't have the bundle, it isn't requested again.
    /// </summary>
    public void Failed(BundleInfo bundle, bool isWorthRetrying)
    {
        lock (m_Lock)
        {
            var forced = m_ForceDownloadList.Find(one => one.m_BundleInfo == bundle);
            m_UnderWay.Remove(bundle);
            Rest(bundle);
            Unrank(bundle);
            int lastTry = MiniClientManager.s_TryReDownloadCnt;
            bool isLacking = !isWorthRetrying && !(forced?.m_TryCount < lastTry);
            if (isLacking || forced?.m_TryCount == lastTry)
                m_DownloadFailList.Enqueue(bundle);

            if (m_DownloadList.Remove(bundle))
                (isLacking ? m_SkippedList : m_DownloadList).Add(bundle);
            if (forced != null && !isLacking)
                m_ForceDownloadList.Add(forced with { m_TryCount = forced.m_TryCount + 1 });
        }
    }

    /// <summary>Takes the oldest result that hasn't been reported yet. Failures come first.</summary>
    public bool TryTakeOutcome(out BundleInfo? bundle, out bool success)
    {
        lock (m_Lock)
        {
            success = m_DownloadFailList.Count == 0;
            return (success ? m_DownLoadedList : m_DownloadFailList).TryDequeue(out bundle);
        }
    }

    /// <summary>Lets failed bundles be tried again at once.</summary>
    public void EndRests()
    {
        lock (m_Lock)
            m_Resting.Clear();
    }

    /// <summary>Whether a forced bundle is being downloaded or will be next. One whose download has just failed doesn't hold up the others.</summary>
    private bool IsForcedWanted => m_ForceDownloadList.Exists(forced => HasRested(forced.m_BundleInfo));

    private bool HasRested(BundleInfo bundle) => !m_Resting.TryGetValue(bundle, out var rest) || rest.RestsUntil <= Environment.TickCount64;

    /// <summary>
    /// Lets a bundle wait before the next attempt. The pause doubles with each failure, because all attempts fail if the server's list has a wrong
    /// checksum.
    /// </summary>
    private void Rest(BundleInfo bundle)
    {
        int failures = m_Resting.GetValueOrDefault(bundle).Failures;
        double rest = Math.Min(FirstRest * Math.Pow(2, failures), LongestRest);
        m_Resting[bundle] = (failures + 1, Environment.TickCount64 + (long)rest);
    }

    private void Unrank(BundleInfo bundle)
    {
        m_PriorityList.Remove(bundle);
        m_ForceDownloadList.RemoveAll(forced => forced.m_BundleInfo == bundle);
    }
}
