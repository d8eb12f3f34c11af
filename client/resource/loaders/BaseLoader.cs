namespace Client.Resource;

/// <summary>The base class of both kinds of loaders. A loader opens something, waits until it is loaded, and gives up after some time.</summary>
public abstract class BaseLoader : ILoader
{
    /// <summary>After how many seconds a loader gives up.</summary>
    public static int s_MaxLoadTime = 15;

    protected float m_StaLoadTime;
    protected AssetResource? m_AssetResource;
    protected ELoaderStateType m_LoaderStateType = ELoaderStateType.ELoaderState_Waiting;
    protected bool m_LoadFailed;

    public abstract ELoaderType LoaderType { get; }

    public AssetResource? assetResource => m_AssetResource;

    public ELoaderStateType loaderStateType => m_LoaderStateType;

    public abstract float progress { get; }

    public bool isDone => m_LoaderStateType == ELoaderStateType.ELoaderState_Done;

    public virtual bool AwaitsFile => false;

    public bool loadFailed => m_LoadFailed;

    public virtual void Init(AssetResource? resource) => m_AssetResource = resource;

    public virtual void StartLoad()
    {
        m_LoadFailed = m_AssetResource == null;
        m_LoaderStateType = m_LoadFailed ? ELoaderStateType.ELoaderState_Done : ELoaderStateType.ELoaderState_Waiting;
    }

    public virtual void Update()
    {
        if (isDone)
            return;
        if (m_AssetResource == null)
            End(failed: true);
        else if (m_LoaderStateType == ELoaderStateType.ELoaderState_Waiting)
        {
            m_StaLoadTime = 0;
            m_LoaderStateType = ELoaderStateType.ELoaderState_Loading;
            Open(m_AssetResource);
        }
        else
            Watch(m_AssetResource);
    }

    /// <summary>Starts to load the resource.</summary>
    protected abstract void Open(AssetResource resource);

    /// <summary>Called in each frame. When loading has ended, passes the result to the resource.</summary>
    protected abstract void Watch(AssetResource resource);

    protected bool IsTimeOver()
    {
        m_StaLoadTime += Time.Delta;
        return m_StaLoadTime >= s_MaxLoadTime;
    }

    protected void End(bool failed)
    {
        m_LoadFailed = failed;
        m_LoaderStateType = ELoaderStateType.ELoaderState_Done;
    }

    public virtual void Dispose()
    {
        m_LoadFailed = false;
        m_LoaderStateType = ELoaderStateType.ELoaderState_Waiting;
        m_AssetResource = null;
        m_StaLoadTime = 0;
    }
}
