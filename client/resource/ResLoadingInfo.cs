namespace Client.Resource;

/// <summary>A resource of a task that waits for a loader. Pooled by the task manager.</summary>
public sealed class ResLoadingInfo
{
    public AssetResource? m_Resource;
    public int m_Priority;

    /// <summary>What the task is for. The resource itself only knows this of its latest request.</summary>
    public EAssetType m_AssetType;

    public void Dispose()
    {
        m_AssetType = EAssetType.EAsset_Default;
        m_Resource = null;
        m_Priority = 0;
    }
}
