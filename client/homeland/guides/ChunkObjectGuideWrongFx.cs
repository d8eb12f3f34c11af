namespace Client.Homeland;

/// <summary>The mark on a block that is in the way of an object. Owned by the object's guide.</summary>
public sealed class ChunkObjectGuideWrongFx(Zk_Voxel_Int3 cell)
{
    public readonly Zk_Voxel_Int3 cell = cell;
    private FxInstance? mFxInstance;

    public void PlayFx(string fxName) => HomelandFx.Keep(ref mFxInstance, fxName, cell.Floor());

    public void DestroyFx() => HomelandFx.Release(ref mFxInstance);
}
