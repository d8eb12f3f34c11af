namespace Client.Resource;

/// <summary>One resource of one task, as it waits for a loader. Pooled by the task manager.</summary>
public sealed class ResLoadingInfo
{
    public AssetResource? m_Resource;
    public int m_Priority;

    /// <summary>What the task loads. The resource only knows what the latest request that needs it was for.</summary>
    public EAssetType m_AssetType;

    public void Dispose()
    {
        m_AssetType = EAssetType.EAsset_Default;
        m_Resource = null;
        m_Priority = 0;
    }
}
