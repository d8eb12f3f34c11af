using System.Collections;

namespace Client.Resource;

// Unloads bundles that nobody holds, together and a few frames after they were released.
public sealed partial class ResourceProcessor
{
    /// <summary>Seconds between two passes that unload.</summary>
    private const double UnloadInterval = 1;
    private const int FramesBeforeUnload = 3;

    private readonly List<List<AssetResource>> mWaitUnloadCache = [];
    private readonly HashSet<string> m_LeavingKeys = new(StringComparer.OrdinalIgnoreCase);
    private List<AssetResource> mWaitUnload = [];
    private double m_UnloadTimeLock;

    /// <summary>Marks every bundle that no task uses for unloading.</summary>
    public void UnloadUnusedAssets()
    {
        for (int i = m_AssetResourceList.Count - 1; i >= 0; i--)
            if (m_AssetResourceList[i].refCount < 1)
                m_AssetResourceList[i].UnLoad(true);
    }

    public void AddUnloadTag(AssetResource? resource)
    {
        if (resource == null || resource.IsTaggedForUnload)
            return;
        resource.IsTaggedForUnload = true;
        mWaitUnload.Add(resource);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (mWaitUnload.Count == 0 || Time.Now <= m_UnloadTimeLock)
            return;
        m_UnloadTimeLock = Time.Now + UnloadInterval;
        StartRoutine(DelayUnload());
    }

    /// <summary>Unloads the marked bundles some frames later, except for those that are used again by then.</summary>
    public IEnumerator DelayUnload()
    {
        var marked = mWaitUnload;
        mWaitUnload = GetWaitList();
        foreach (var resource in marked)
            resource.IsTaggedForUnload = false;

        for (int i = 0; i < FramesBeforeUnload; i++)
            yield return null;
        yield return WaitForEndOfFrame.Instance;

        AddWhatWouldBreak(marked);
        foreach (var resource in marked)
            resource.RealUnload(true);
        marked.Clear();
        mWaitUnloadCache.Add(marked);
    }

    /// <summary>
    /// Adds open bundles that refer to one in the list and that nobody holds either. If they stayed open, their references would still point to the
    /// unloaded assets after that bundle has been loaded again.
    /// </summary>
    private void AddWhatWouldBreak(List<AssetResource> leaving)
    {
        m_LeavingKeys.Clear();
        foreach (var resource in leaving)
            if (resource.refCount < 1)
                m_LeavingKeys.Add(resource.ResourceKey);
        foreach (var resource in m_AssetResourceList)
            if (resource is { refCount: < 1, isReady: true, isInvalid: false } && !m_LeavingKeys.Contains(resource.ResourceKey) && NeedsLeaving(resource))
                leaving.Add(resource);
    }

    private bool NeedsLeaving(AssetResource resource)
    {
        foreach (string needed in GetAllDependencies(resource.ResourceKey) ?? [])
            if (m_LeavingKeys.Contains(needed))
                return true;
        return false;
    }

    public List<AssetResource> GetWaitList()
    {
        if (mWaitUnloadCache.Count == 0)
            return [];
        var spare = mWaitUnloadCache[^1];
        mWaitUnloadCache.RemoveAt(mWaitUnloadCache.Count - 1);
        return spare;
    }
}
