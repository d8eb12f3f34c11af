/*
 * Keeps the blocks of one column, the effects on its damaged blocks, and a mesh that also depends
 * on the blocks next door. Load fills it, BuildLinkChunk then finds the four neighbours, and
 * Update builds or drops the mesh by the player's distance. A block change only sets mChanged and
 * the next Update rebuilds, so many changes between two updates cost one rebuild. GetBlock, Change
 * and HasAdjacent count cells from the chunk's own corner, while the damage methods count them
 * over the whole grid.
 */
using System.Numerics;
using PBProto;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

/// <summary>A column of blocks with its mesh and its damage marks. Owned by <see cref="ChunkManager"/>.</summary>
public sealed class Chunk
{
    public readonly List<BrokenBlock> mBrokenBlocks = [];
    /// <summary>
    /// mIndex is mIndex_X + mIndex_Z * chunk_row_count. With 32 chunks in a row, index 35 is X 3
    /// and Z 1.
    /// </summary>
    public int mIndex, mIndex_X, mIndex_Z;
    public int mPosX, mPosZ;
    public byte[,,] mBlocks = new byte[0, 0, 0];
    public Transform? mChunkTran;
    /// <summary>
    /// Left and right lie one chunk down and up in x, back and forward in z. Null where none is
    /// loaded or the grid ends, and the faces at that border then count as open.
    /// </summary>
    public Chunk? mLeftChunk, mRightChunk, mForwardChunk, mBackChunk;
    public bool mChanged;
    public bool mCreated;

    public int index => mIndex;

    /// <summary>In chunks, along the axis on which it is farther from the player.</summary>
    public int userDistance => Math.Max(Math.Abs(World.user_index_x - mIndex_X), Math.Abs(World.user_index_z - mIndex_Z));

    private static ChunkManager World => ChunkManager.instance;

    public void Load(int index, int x, int z, byte[,,] blocks, List<PBBrokenBlock>? brokenBlocks)
    {
        // The index is set before Clear, which hands it to EnableMesh and would otherwise name
        // chunk 0.
        mIndex = index;
        Clear();
        (mIndex_Z, mIndex_X) = Math.DivRem(index, World.chunk_row_count);
        (mPosX, mPosZ, mBlocks) = (x, z, blocks);
        // The blocks must be in place by now, because a damage mark reads its block type from
        // them.
        SetBrokenBlocks(brokenBlocks);
    }

    public void SetBrokenBlocks(List<PBBrokenBlock>? brokenBlocks)
    {
        // The effects are released while the list still holds them. Null then simply leaves the
        // chunk without marks.
        mBrokenBlocks.ForEach(static broken => broken.Clear());
        mBrokenBlocks.Clear();
        brokenBlocks?.ForEach(broken => AddBrokenBlock(broken.x, broken.y, broken.z, broken.hp));
    }

    /// <summary>
    /// Cells outside the chunk read as empty, above and below as well, so the top of the highest
    /// layer stays visible.
    /// </summary>
    public byte GetBlock(int lx, int ly, int lz) => Contains(lx, ly, lz) ? mBlocks[lx, ly, lz] : VoxelInvalid;

    public void Change(int lx, int ly, int lz, byte block)
    {
        if (!Contains(lx, ly, lz))
            return;

        // Damage belongs to the block that was there, so a new type drops it and the same type
        // keeps it. Marks are kept in grid cells: cell 4 of chunk 2 is 2 * 16 + 4 = 36.
        if (mBlocks[lx, ly, lz] != block)
            DeleteBrokenBlock(mIndex_X * ChunkWidth + lx, ly, mIndex_Z * ChunkWidth + lz);
        mBlocks[lx, ly, lz] = block;
        mChanged = true;
    }

    public void Change() => mChanged = true;

    public bool HasAdjacent(int lx, int ly, int lz, Zk_Voxel_Direction dir) => dir switch
    {
        Zk_Voxel_Direction.Up => HasAdjacent(lx, ly + 1, lz),
        Zk_Voxel_Direction.Down => HasAdjacent(lx, ly - 1, lz),
        Zk_Voxel_Direction.Left => HasAdjacent(lx - 1, ly, lz),
        Zk_Voxel_Direction.Right => HasAdjacent(lx + 1, ly, lz),
        Zk_Voxel_Direction.Front => HasAdjacent(lx, ly, lz + 1),
        Zk_Voxel_Direction.Back => HasAdjacent(lx, ly, lz - 1),
        _ => true,
    };

    /// <summary>Whether a cell, which may lie one step into a neighbour, hides the faces beside it.</summary>
    public bool HasAdjacent(int ax, int ay, int az) => IsDrawn((ax, az) switch
    {
        ( < 0, _) => mLeftChunk?.GetBlock(ChunkWidth - 1, ay, az) ?? VoxelInvalid,
        ( >= ChunkWidth, _) => mRightChunk?.GetBlock(0, ay, az) ?? VoxelInvalid,
        (_, < 0) => mBackChunk?.GetBlock(ax, ay, ChunkWidth - 1) ?? VoxelInvalid,
        (_, >= ChunkWidth) => mForwardChunk?.GetBlock(ax, ay, 0) ?? VoxelInvalid,
        _ => GetBlock(ax, ay, az),
    });

    public void AddBrokenBlock(int x, int y, int z, long hp)
    {
        // The remainder turns a grid cell into a local one, 36 % 16 = 4, and needs x and z of zero
        // or more. The hit points are set before PlayFx, which picks the crack by them.
        var broken = new BrokenBlock(x, y, z, GetBlock(x % ChunkWidth, y, z % ChunkWidth)) { hp = hp };
        mBrokenBlocks.Add(broken);
        broken.PlayFx();
    }

    public void ChangeBrokenBlock(int x, int y, int z, long hp)
    {
        if (mBrokenBlocks.Find(mark => mark.IsAt(x, y, z)) is not { } broken)
            return;

        broken.hp = hp;
        broken.PlayFx();
    }

    public void DeleteBrokenBlock(int x, int y, int z)
    {
        // Runs backwards so that a removal does not shift marks still to be visited, and to the
        // end so that double marks go too.
        for (int i = mBrokenBlocks.Count - 1; i >= 0; i--)
        {
            if (!mBrokenBlocks[i].IsAt(x, y, z))
                continue;
            mBrokenBlocks[i].Clear();
            mBrokenBlocks.RemoveAt(i);
        }
    }

    public void BuildLinkChunk()
    {
        Link(ref mLeftChunk, -1, 0);
        Link(ref mRightChunk, 1, 0);
        Link(ref mForwardChunk, 0, 1);
        Link(ref mBackChunk, 0, -1);
    }

    /// <summary>The outermost ring of chunks has no mesh: it only tells the next one which faces are hidden.</summary>
    public void Update()
    {
        // With a view distance of 6, chunks up to 5 away get a mesh.
        bool isNear = userDistance < ChunkManager.sChunkViewDistance;
        // ClearMesh resets mCreated, so a changed chunk that is near goes on to Create in this
        // same call.
        if (mCreated && (mChanged || !isNear))
            ClearMesh();
        if (mCreated || !isNear)
            return;

        Create();
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ChunkCreate);
    }

    public void Create()
    {
        if (!mChunkTran.IsAlive())
        {
            mChunkTran = new SceneObject($"{mIndex}____{mPosX}_{mPosZ}", World.chunk_root.Transform).Transform;
            mChunkTran.LocalPosition = new Vector3(mPosX, 0, mPosZ);
        }

        (mChanged, mCreated) = (false, true);
        // The mesh builder asks HasAdjacent about hidden faces, so the neighbours should be linked
        // before this.
        Zk_Voxel_Core.CreateMesh(mBlocks, mChunkTran, HasAdjacent, has_collider: true, merge_optimize: true);
        VoxelOriginalMesh.EnableMesh(mIndex, false);
    }

    public void Clear()
    {
        ClearMesh();
        SetBrokenBlocks(null);
    }

    private void Link(ref Chunk? side, int x, int z)
    {
        var neighbour = World.GetChunkByIndexXZ(mIndex_X + x, mIndex_Z + z);

        // The mesh was built without this neighbour, which hides faces at the border. So it is built anew.
        mChanged |= mCreated && neighbour != null && neighbour != side;
        // A neighbour that has gone is stored as null, but does not cause a rebuild.
        side = neighbour;
    }

    private void ClearMesh()
    {
        VoxelOriginalMesh.EnableMesh(mIndex, true);
        Zk_VoxelMesh.Destroy(mChunkTran?.Owner);
        (mChanged, mCreated, mChunkTran) = (false, false, null);
    }

    /// <summary>
    /// As uint a negative number becomes huge, so one comparison checks both ends of the range.
    /// </summary>
    private static bool Contains(int lx, int ly, int lz) => (uint)lx < ChunkWidth && (uint)ly < ChunkHeight && (uint)lz < ChunkWidth;
}
