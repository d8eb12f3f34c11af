namespace Client.Resource;

/// <summary>
/// One of the two queues for loading, with its waiting resources and its active loaders. A resource that several tasks need is in the queue several
/// times, but is loaded once.
/// </summary>
internal sealed class LoaderLane(int slots)
{
    private static readonly Comparison<ResLoadingInfo> s_ByPriority = SimpleLoaderManager.SortLoaderByPriority;

    private readonly ILoader?[] m_ActiveLoaderList = new ILoader?[slots];
    private readonly List<ResLoadingInfo> m_ActiveResLoadingInfoList = [];
    private int m_ActiveLoadingCount;

    public void Add(ResLoadingInfo info) => m_ActiveResLoadingInfoList.Add(info);

    public void Sort() => m_ActiveResLoadingInfoList.Sort(s_ByPriority);

    /// <summary>The lowest free slot, or -1.</summary>
    public int FindFreePos() => Array.IndexOf(m_ActiveLoaderList, null);

    public void UpdateLoaders()
    {
        m_ActiveLoadingCount = 0;
        for (int i = 0; i < m_ActiveLoaderList.Length; i++)
        {
            if (m_ActiveLoaderList[i] is not { } loader || !TryUpdate(loader))
                continue;
            if (!loader.isDone)
            {
                m_ActiveLoadingCount += loader.AwaitsFile ? 0 : 1;
                continue;
            }
            m_ActiveLoaderList[i] = null;
            LoaderFactory.RecoverLoader(loader);
        }
    }

    /// <summary>Starts loaders in the order of the queue, as long as the limit allows.</summary>
    /// <param name="allowed">Which kinds of assets may be loaded, by their number; null allows all. Other entries keep their places in the queue.</param>
    public void StartLoaders(int limit, bool[]? allowed)
    {
        if (m_ActiveLoadingCount >= limit)
            return;

        int next = 0, kept = 0;
        while (next < m_ActiveResLoadingInfoList.Count && m_ActiveLoadingCount < limit && FindFreePos() is var free and >= 0)
        {
            var info = m_ActiveResLoadingInfoList[next++];
            if (info.m_Resource is not { resStateType: EResStateType.EResState_Indexed } resource)
            {
                LoadingTaskManager.ReclaimResourceLoadingInfo(info);
                continue;
            }
            m_ActiveResLoadingInfoList[kept++] = info;
            if (allowed == null || allowed[(int)resource.assetType] || allowed[(int)info.m_AssetType])
                StartLoader(resource, free);
        }
        m_ActiveResLoadingInfoList.RemoveRange(kept, next - kept);
    }

    private void StartLoader(AssetResource resource, int slot)
    {
        var loader = LoaderFactory.CreateLoader(resource);
        resource.resStateType = EResStateType.EResState_Loading;
        m_ActiveLoaderList[slot] = loader;
        m_ActiveLoadingCount++;
        loader.StartLoad();
        TryUpdate(loader);
    }

    private static bool TryUpdate(ILoader loader) => Guarded.Run("loading", loader, static running => running.Update());
}
