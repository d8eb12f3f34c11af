/*
 * Marks the ground cells that a farmland object would change and sums up whether they suit it.
 * PrepareFarmland fills a pool with one mark per cell; UpdateFarmlandFx then runs for each new
 * centre, resets both flags and lets MarkCell add its finding for each cell. ClearFarmlandFx stops
 * the effects but keeps the pool for the next update.
 */
using System.Numerics;

namespace Client.Homeland;

// The marks under an object that turns the ground into farmland.
public sealed partial class PreviewObject
{
    private const byte FarmlandBlock = 5;

    private readonly List<FarmlandFx> mFarmlandFxList = [];
    private CfgCreatureFarmland? m_Farmland;

    public bool farmland => m_Farmland != null;

    /// <summary>Some cell outside the object's own row and column can become farmland.</summary>
    public bool framlandCanPut { get; private set; }

    /// <summary>Some cell is farmland already.</summary>
    public bool farmlandOverlap { get; set; }

    private void PrepareFarmland(CfgCreatureFarmland field)
    {
        (m_Farmland, framlandCanPut) = (field, false);
        for (int i = 0; i < field.length * field.width * field.height; i++)
            mFarmlandFxList.Add(new FarmlandFx());
    }

    private void UpdateFarmlandFx(Vector3 centre)
    {
        // Reset before the early return, so an object without farmland reports false for both.
        // MarkCell can only raise them.
        framlandCanPut = farmlandOverlap = false;
        if (m_Farmland is not { } field)
            return;

        // Counts marks in use, not cells visited: an unloaded cell leaves its mark to the next
        // cell.
        int used = 0;
        // The middle of the corner cell with the lowest x and z, one block below the box. With
        // length 3 and centre x 10.5 it is 10.5 + 0.5 - 1.5 = 9.5, so the cells lie at 9.5, 10.5
        // and 11.5.
        var first = centre + new Vector3(0.5f - field.length / 2f, -mHeight / 2 - 1, 0.5f - field.width / 2f);
        for (int x = 0; x < field.length; x++)
            for (int z = 0; z < field.width; z++)
                for (int depth = 0; depth < field.height && used < mFarmlandFxList.Count; depth++)
                    used += MarkCell(field, mFarmlandFxList[used], first + new Vector3(x, -depth, z), centre) ? 1 : 0;

        for (; used < mFarmlandFxList.Count; used++)
            mFarmlandFxList[used].ClearFx();
    }

    private void ClearFarmlandFx() => mFarmlandFxList.ForEach(static mark => mark.ClearFx());

    /// <summary>False where the cell is not loaded.</summary>
    private bool MarkCell(CfgCreatureFarmland field, FarmlandFx mark, Vector3 place, Vector3 centre)
    {
        var (x, y, z) = Zk_Voxel_Int3.Of(place);
        if (ChunkManager.instance.GetBlock(x, y, z) is not { } block)
            return false;

        bool canChange = field.src_block.Contains(block);
        farmlandOverlap |= block == FarmlandBlock;
        framlandCanPut |= canChange && x != (int)centre.X && z != (int)centre.Z;
        mark.PlayFx(canChange ? field.can_change_fx : field.can_not_change_fx, place.X, place.Y, place.Z);
        return true;
    }
}
