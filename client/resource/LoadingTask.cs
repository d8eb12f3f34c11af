using System.Collections;

namespace Client.Resource;

/// <summary>
/// One request for a bundle and all that it needs. It holds its resources until the requester disposes of it; the resource
/// processor makes it and <see cref="LoadingTaskManager"/> carries it out.
/// </summary>
public sealed class LoadingTask
{
    /// <summary>How many bundles of a cutscene are unpacked between two frames.</summary>
    private const int UnpackedPerFrame = 5;

    /// <summary>Whether the assets of cutscenes are loaded during several frames.</summary>
    public static bool s_CutsceneAsync = true;

    private readonly List<AssetResource> m_ResourceList = [];
    private bool m_IsDataLocked;
    private int m_RefCount;
    private int m_CurLoadedCount;
    private ELoadingStateType m_LoadingStateType = ELoadingStateType.ELoadingState_Waiting;
    private object?[]? m_Params;
    private AssetResource? m_MainResource;
    private Action<LoadingTask>? m_TaskCompletedCallback;
    private Action<AssetResource>? m_MainResLoadedCallback;

    public EAssetType assetType { get; set; }

    /// <summary>True while files that the task needs are being downloaded. The task starts afterwards.</summary>
    public bool AwaitsFiles { get; set; }

    /// <summary>
    /// True for resources that the player would miss on the screen: the interface, figures on its stages, the player's own character and the ground of the
    /// homeland. The lighting of a scene counts too, because the loading screen waits for it.
    /// </summary>
    public bool IsUrgent => assetType is EAssetType.EAsset_Default or EAssetType.EAsset_UI or EAssetType.EAsset_UITexture or EAssetType.EAsset_Icon or EAssetType.EAsset_LoadingTexture
        or EAssetType.EAsset_User or EAssetType.EAsset_CubeWorld;

    /// <summary>Smaller ones load earlier.</summary>
    public int priority { get; set; }

    public IReadOnlyList<AssetResource> resourceList => m_ResourceList;

    public int resourceCount => m_ResourceList.Count;

    public object?[]? Params
    {
        get => m_Params;
        set => m_Params = value;
    }

    public float progress => m_ResourceList.Count == 0 ? 0 : m_CurLoadedCount / (float)m_ResourceList.Count;

    public bool isDone => m_LoadingStateType == ELoadingStateType.ELoadingState_Done || m_ResourceList.Count == 0;

    public AssetResource? GetMainResource() => m_MainResource;

    /// <summary>Returns a parameter of the task. If it doesn't exist or has another type, returns the default value.</summary>
    public T? GetParameter<T>(int index) => m_Params != null && (uint)index < m_Params.Length && m_Params[index] is T value ? value : default;

    /// <summary>Adds a resource to the task. Returns false if the task has already started.</summary>
    public bool AddResource(AssetResource? resource, bool isMainResource)
    {
        if (resource == null || m_IsDataLocked)
            return false;
        if (isMainResource)
            m_MainResource = resource;
        if (!IsContainsResource(resource.ResourceKey))
            m_ResourceList.Add(resource);
        return true;
    }

    public bool IsContainsResource(string resKey)
    {
        if (string.IsNullOrEmpty(resKey))
            return false;
        foreach (var resource in m_ResourceList)
            if (resource.ResourceKey == resKey)
                return true;
        return false;
    }

    public void AddTaskCompletedCallback(Action<LoadingTask>? callback) => m_TaskCompletedCallback += callback;

    public void AddMainResLoadedCallback(Action<AssetResource>? callback) => m_MainResLoadedCallback += callback;

    /// <summary>Marks all resources of the task as used by it, so that they aren't unloaded.</summary>
    public void AddRefCount()
    {
        if (m_RefCount != 0)
            return;
        m_RefCount = 1;
        foreach (var resource in m_ResourceList)
            resource.refCount++;
    }

    /// <summary>Marks the resources as no longer used by this task. If the caller wants it, those that no other task uses are unloaded.</summary>
    public void ClearRefCount(bool unloadUnuse, bool unloadAllLoadedObjects)
    {
        if (m_RefCount != 1)
            return;
        m_RefCount = 0;
        foreach (var resource in m_ResourceList)
            if (--resource.refCount < 1 && unloadUnuse)
                resource.UnLoad(unloadAllLoadedObjects);
    }

    public void TaskStartLoading()
    {
        m_IsDataLocked = true;
        m_CurLoadedCount = 0;
        m_LoadingStateType = ELoadingStateType.ELoadingState_Loading;
    }

    public void DoUpdate()
    {
        if (m_LoadingStateType == ELoadingStateType.ELoadingState_Loading)
            UpdateLoading();
        else if (m_LoadingStateType == ELoadingStateType.ELoadingState_Unpacking && !IsUnpackedByRoutine)
            UnpackAndEnd();
    }

    private bool IsUnpackedByRoutine => s_CutsceneAsync && assetType == EAssetType.EAsset_Cinema;

    private void UpdateLoading()
    {
        int ready = 0;
        foreach (var resource in m_ResourceList)
            if (resource.isReady)
                ready++;
        m_CurLoadedCount = ready;
        if (ready < m_ResourceList.Count)
            return;

        if (assetType is EAssetType.EAsset_Shader or EAssetType.EAsset_Scene)
            m_LoadingStateType = ELoadingStateType.ELoadingState_Done;
        else if (IsUnpackedByRoutine)
        {
            m_LoadingStateType = ELoadingStateType.ELoadingState_Unpacking;
            ResourceProcessor.GetInstance().StartRoutine(UnpackResourcesAsync());
        }
        else
            UnpackAndEnd();
    }

    private void UnpackAndEnd()
    {
        UnpackResources();
        m_LoadingStateType = ELoadingStateType.ELoadingState_Done;
    }

    public void UnpackResources()
    {
        foreach (var resource in m_ResourceList)
            if (resource.needUnpack && !resource.isUnpacked)
                resource.TryUnpack();
    }

    public IEnumerator UnpackResourcesAsync()
    {
        for (int i = 0; i < m_ResourceList.Count; i++)
        {
            var resource = m_ResourceList[i];
            if (resource == m_MainResource || !resource.needUnpack || resource.isUnpacked)
                continue;
            resource.TryUnpack();
            if ((i + 1) % UnpackedPerFrame == 0)
                yield return null;
        }
        if (m_MainResource != null)
            yield return ResourceProcessor.GetInstance().StartRoutine(m_MainResource.TryUnpackAsync());

        // If the state is a different one, the task was disposed while its assets were being loaded.
        if (m_LoadingStateType == ELoadingStateType.ELoadingState_Unpacking)
            m_LoadingStateType = ELoadingStateType.ELoadingState_Done;
    }

    public void CompletedNotify()
    {
        m_TaskCompletedCallback?.Invoke(this);
        if (m_MainResource != null)
            m_MainResLoadedCallback?.Invoke(m_MainResource);
    }

    /// <summary>Releases everything. No callback is called any more.</summary>
    public void Dispose(bool unloadUnuse, bool unloadAllLoadedObjects)
    {
        ClearRefCount(unloadUnuse, unloadAllLoadedObjects);
        m_IsDataLocked = false;
        m_Params = null;
        m_MainResource = null;
        m_TaskCompletedCallback = null;
        m_MainResLoadedCallback = null;
        m_CurLoadedCount = 0;
        m_LoadingStateType = ELoadingStateType.ELoadingState_Waiting;
        m_ResourceList.Clear();
    }
}
