using Engine.Rendering;

namespace Client.Homeland;

/// <summary>One block material, and those who wait for it. Owned by <see cref="Chunk_VoxelRes"/>.</summary>
public sealed class Chunk_VoxelMat
{
    private const string StandInShader = "World/Lit";

    private LoadingTask? mLoadingTask;
    private Action<Material?>? mLoadedCallBack;

    public string mat_name { get; private set; } = "";
    public Material? mat { get; private set; }
    public bool loaded { get; private set; }

    /// <summary>The material is only a stand-in.</summary>
    public bool HasFailed { get; private set; }

    public void Load(string? name, Action<Material?>? call_back)
    {
        if (string.IsNullOrEmpty(name) || call_back == null)
            return;

        (mat_name, mLoadedCallBack) = (name, call_back);
        var processor = ResourceProcessor.GetInstance();
        mLoadingTask = processor.CreateResLoadingTask(processor.GetResPath(name, EBundleType.EBundle_CubeMat), name, OnMatLoaded, EAssetType.EAsset_CubeWorld);
        // Without a task nothing would ever call back, so the failure is handled here and the
        // waiting callers still get a material.
        if (mLoadingTask == null)
            OnMatLoaded(null);
        else if (mLoadingTask.AwaitsFiles)
            Take(StandIn());
    }

    /// <summary>
    /// Callbacks are used up by the next Take, so one added when loaded is already true waits for a
    /// further Take.
    /// </summary>
    public void RegisterLoadedCallback(Action<Material?> call_back) => mLoadedCallBack += call_back;

    public void Clear()
    {
        mLoadedCallBack = null;
        mLoadingTask?.Dispose(unloadUnuse: false, unloadAllLoadedObjects: false);
        mLoadingTask = null;
    }

    private void OnMatLoaded(AssetResource? resource)
    {
        // Read before Take, which sets loaded itself. If it was already true, the callbacks have
        // been spent on an earlier material, and only a change of the chunks brings in the new
        // one.
        bool isLate = loaded;
        // A missing resource, an empty one, or one whose first asset is no material all count as
        // missed.
        Take(resource?.LoadAllAssets() is [Material first, ..] ? first : Missed());
        if (isLate)
            ChunkManager.instance.mChunkList.ForEach(static chunk => chunk.Change());
    }

    private void Take(Material shown)
    {
        mat = shown;
        ActionLoadedCallBack();
    }

    private Material Missed()
    {
        HasFailed = true;
        Log.Warning($"The block material \"{mat_name}\" could not be loaded");
        return StandIn();
    }

    private void ActionLoadedCallBack()
    {
        // The callbacks are taken out before they run, so one that registers again meanwhile is
        // kept for the next time.
        var waiting = mLoadedCallBack;
        (loaded, mLoadedCallBack) = (true, null);
        waiting?.Invoke(mat);
    }

    // Blocks without a material are neither seen nor solid, and the player would fall through them.
    private static Material StandIn() => new(StandInShader) { Color = Color.Grey };
}
