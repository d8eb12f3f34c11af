namespace Client.Scene;

/// <summary>The pieces of the scene's original ground, one for each chunk of the homeland. A chunk hides its piece while it has its own mesh.</summary>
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
