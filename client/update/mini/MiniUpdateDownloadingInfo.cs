namespace Client.Update;

/// <summary>The state of one download thread. Written by that thread and read by the main thread.</summary>
public sealed class MiniUpdateDownloadingInfo
{
    public readonly HttpDownloadFile m_HttpDownloadFile = new();
    public volatile BundleInfo? m_CurDownloadBundleInfo;

    /// <summary>How many bytes of that bundle have been received.</summary>
    public volatile uint m_CurDownloadBundleSize;

    public void Update() => m_HttpDownloadFile.Update();
}
