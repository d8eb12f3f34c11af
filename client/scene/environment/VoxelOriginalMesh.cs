namespace Client.Scene;

/// <summary>The scene's own pieces of ground by chunk. A homeland chunk hides its piece while it has a mesh of its own.</summary>
public sealed class VoxelOriginalMesh : Component
{
    public static VoxelOriginalMesh? instance;

    [Authored] public Transform?[]? mesh_trans;

    public static void EnableMesh(int index, bool enable) => instance.OrNull()?.mesh_trans?.ElementAtOrDefault(index).OrNull()?.Owner.SetActive(enable);

    protected override void OnCreated()
    {
        instance = this;

        // After a reload of the scene, some chunks may have meshes already.
        foreach (var chunk in ChunkManager.instance.mChunkList)
            if (chunk.mCreated)
                EnableMesh(chunk.mIndex, false);
    }
}
