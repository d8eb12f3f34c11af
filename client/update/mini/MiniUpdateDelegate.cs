namespace Client.Update;

/// <summary>Stores who is waiting for which bundles of the micro client. Entries are compared by reference. Main thread only.</summary>
public sealed class MiniUpdateDelegate : SingletonBase<MiniUpdateDelegate>
{
    public const long NoRequest = -1;

    public delegate void ResUpdateComplete(bool isSuccess, object?[]? args);

    private readonly Dictionary<long, MiniResDelInfo> m_MiniResDelInfos = [];
    private readonly Dictionary<BundleInfo, List<MiniResDelInfo>> m_MiniBundleDelInfos = [];
    private long m_LastID;

    /// <summary>Adds a request. It uses the given list itself, and removes each bundle from it when it has been downloaded.</summary>
    public long AddResUpdateDelegate(List<BundleInfo>? bundleInfoList, ResUpdateComplete? callback, object?[]? args, bool isPatient = false)
    {
        if (bundleInfoList is not { Count: > 0 } || callback == null)
            return NoRequest;

        var request = new MiniResDelInfo(++m_LastID, bundleInfoList, callback, args, isPatient);
        m_MiniResDelInfos.Add(request.m_uDelID, request);
        foreach (var bundle in bundleInfoList.Distinct())
        {
            if (!m_MiniBundleDelInfos.TryGetValue(bundle, out var waiting))
                m_MiniBundleDelInfos[bundle] = waiting = [];
            waiting.Add(request);
        }
        return request.m_uDelID;
    }

    /// <summary>Cancels a request. Its callback isn't called.</summary>
    public void RemoveResUpdateDelegate(long uDelID)
    {
        if (m_MiniResDelInfos.Remove(uDelID, out var request))
            request.Clear();
    }

    public void RemoveResDelegate(BundleInfo bundleInfo, MiniResDelInfo request)
    {
        if (m_MiniBundleDelInfos.TryGetValue(bundleInfo, out var waiting) && waiting.Remove(request) && waiting.Count == 0)
            m_MiniBundleDelInfos.Remove(bundleInfo);
    }

    /// <param name="mayStillCome">True when the download has failed but will be tried again. Patient requests aren't told of that.</param>
    public void OnResDownloaded(BundleInfo? bundleInfo, bool success, bool mayStillCome = false)
    {
        if (bundleInfo == null || !m_MiniBundleDelInfos.Remove(bundleInfo, out var waiting))
            return;
        if (mayStillCome && waiting.FindAll(static request => request.isPatient) is { Count: > 0 } patient)
        {
            m_MiniBundleDelInfos[bundleInfo] = patient;
            waiting = waiting.FindAll(static request => !request.isPatient);
        }
        waiting.ForEach(request => request.OnResDownloaded(bundleInfo, success));
    }

    /// <summary>Forgets all requests without calling them back.</summary>
    public void Clear()
    {
        m_MiniResDelInfos.Clear();
        m_MiniBundleDelInfos.Clear();
    }
}
