namespace Client.Resource;

/// <summary>One resource of one task, as it waits for a loader. Pooled by the task manager.</summary>
public sealed class ResLoadingInfo
{
    public AssetResource? m_Resource;
    public int m_Priority;

    public void Dispose()
    {
        m_Resource = null;
        m_Priority = 0;
    }
}
