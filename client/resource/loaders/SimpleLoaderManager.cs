namespace Client.Resource;

/// <summary>
/// Decides in which order bundles are loaded. Icons have their own small queue; all others are loaded by priority. During play, only a few loaders work at
/// the same time. During a scene change there are more, and they may be limited to the kinds of assets that the scene needs.
/// </summary>
public sealed class SimpleLoaderManager : ComponentSingleton<SimpleLoaderManager>
{
    public const int MAX_LOADING_CNT = 20;
    public const int MAX_SMALLRES_LOADING_CNT = 10;

    /// <summary>The number of loaders that work at a time while a scene loads, and in normal play.</summary>
    public static int s_MaxLoadingCount = 10;
    public static int s_NormalLoadingCount = 2;

    private readonly LoaderLane m_NormalLane = new(MAX_LOADING_CNT);
    private readonly LoaderLane m_SmallResLane = new(MAX_SMALLRES_LOADING_CNT);
    private readonly Queue<ResLoadingInfo> m_DelayResLoadingInfoList = new();
    private readonly bool[] m_AssetTypeFilters = new bool[(int)EAssetType.EAsset_All + 1];
    private bool m_EnableFilter;
    private int m_MaxLoadingCount = 10;
    private int m_MaxSmallResLoadingCount = 2;

    public int maxLoadingCount
    {
        get => m_MaxLoadingCount;
        set => m_MaxLoadingCount = Math.Min(value, MAX_LOADING_CNT);
    }

    public int maxSmallResLoadingCount
    {
        get => m_MaxSmallResLoadingCount;
        set => m_MaxSmallResLoadingCount = Math.Min(value, MAX_SMALLRES_LOADING_CNT);
    }

    /// <summary>True while only some kinds of assets are loaded.</summary>
    public bool IsFiltering => m_EnableFilter;

    public bool AddTask(ResLoadingInfo? loadingInfo)
    {
        if (loadingInfo == null)
            return false;
        m_DelayResLoadingInfoList.Enqueue(loadingInfo);
        return true;
    }

    public void OpenMaxLoadCount() => maxLoadingCount = s_MaxLoadingCount;

    public void RecoverNormalLoadCount() => maxLoadingCount = ResourceConst.s_LoadType == ELoadType.ELoad_AssetBundle ? s_NormalLoadingCount : 1;

    public void SetMaxLoadCount(int count) => maxLoadingCount = count;

    /// <summary>Limits loading to some kinds of assets, and adds one of them.</summary>
    public void EnableLimitAndRegisterAllow(EAssetType allowType)
    {
        m_EnableFilter = true;
        m_AssetTypeFilters[(int)allowType] = true;
    }

    public void DisableLimitAndRegisterAllow()
    {
        m_EnableFilter = false;
        Array.Clear(m_AssetTypeFilters);
    }

    public int FindFreeLoaderPos() => m_NormalLane.FindFreePos();

    public int FindFreeSmallResLoaderPos() => m_SmallResLane.FindFreePos();

    public static int SortLoaderByPriority(ResLoadingInfo a, ResLoadingInfo b) => a.m_Priority.CompareTo(b.m_Priority);

    public override void OnUpdate(float deltaTime)
    {
        m_NormalLane.UpdateLoaders();
        m_SmallResLane.UpdateLoaders();

        DistributeNew();
        var allowed = m_EnableFilter ? m_AssetTypeFilters : null;
        m_NormalLane.StartLoaders(m_MaxLoadingCount, allowed);
        m_SmallResLane.StartLoaders(m_MaxSmallResLoadingCount, allowed);
    }

    private void DistributeNew()
    {
        bool needSort = false;
        while (m_DelayResLoadingInfoList.TryDequeue(out var info))
        {
            bool isSmall = info.m_Resource?.assetType == EAssetType.EAsset_Icon;
            (isSmall ? m_SmallResLane : m_NormalLane).Add(info);
            needSort |= !isSmall;
        }
        if (needSort)
            m_NormalLane.Sort();
    }
}
