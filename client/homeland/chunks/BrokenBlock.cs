using System.Numerics;

namespace Client.Homeland;

/// <summary>A damaged block, with the crack that its row names for the hit points left. Owned by its chunk.</summary>
public sealed class BrokenBlock(int x, int y, int z, byte block)
{
    public readonly int x = x, y = y, z = z;
    public readonly byte block = block;
    public long hp;
    public FxInstance? mFxInstance;

    public bool IsAt(int x, int y, int z) => (this.x, this.y, this.z) == (x, y, z);

    public void PlayFx()
    {
        Clear();
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCubeWorldBlockSheet>(block)?.broken_fx.Find(stage => stage.hp == hp) is { } crack)
            mFxInstance = HomelandFx.Show(crack.broken_fx, new Vector3(x + 0.5f, y + 0.5f, z + 0.5f));
    }

    public void Clear() => HomelandFx.Release(ref mFxInstance);
}
