namespace Client.Update;

/// <summary>One caller's request to be told when a set of bundles has been downloaded. Owned by <see cref="MiniUpdateDelegate"/>.</summary>
public sealed class MiniResDelInfo(long id, List<BundleInfo> bundles, MiniUpdateDelegate.ResUpdateComplete callback, object?[]? args, bool isPatient)
{
    public readonly long m_uDelID = id;

    /// <summary>If true, the request keeps waiting after a failure if the download will be tried again.</summary>
    public readonly bool isPatient = isPatient;

    private readonly List<BundleInfo> m_BundleInfoList = bundles;
    private bool m_IsSuccess = true;

    public void OnResDownloaded(BundleInfo bundleInfo, bool success)
    {
        if (m_BundleInfoList.RemoveAll(awaited => awaited == bundleInfo) == 0)
            return;
        m_IsSuccess &= success;
        if (m_BundleInfoList.Count > 0)
            return;
        Guarded.Run("telling that bundles have arrived", () => callback(m_IsSuccess, args));
        MiniUpdateDelegate.GetInstance().RemoveResUpdateDelegate(m_uDelID);
    }

    public void Clear()
    {
        foreach (var bundle in m_BundleInfoList)
            MiniUpdateDelegate.GetInstance().RemoveResDelegate(bundle, this);
        m_BundleInfoList.Clear();
    }
}
