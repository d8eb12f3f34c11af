using System.Numerics;
using PBProto;
using Engine.Rendering;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

/// <summary>The block world of the present scene: a square grid of chunks, of which those around the player are loaded. Main thread only.</summary>
public sealed partial class ChunkManager
{
    public const string RoomClipKeyword = "_ROOMCLIP";

    /// <summary>How deep feet may stand in a block, whose rim is bevelled.</summary>
    private const float DeepestStand = 0.5f;

    private static ChunkManager? s_Instance;

    public readonly List<Chunk> mChunkList = [];
    public readonly List<int> mChunkIndexList = [];
    public readonly List<RepairBlock> mRepairBlock = [];
    public readonly Dictionary<int, HomelandObject> mHomelandObjectDictionary = [];
    private SceneObject? mChunkRoot;

    public static ChunkManager instance => s_Instance ??= new ChunkManager();

    public int mTerrainSize { get; private set; } = 512;
    public int chunk_row_count { get; private set; } = 32;

    /// <summary>The scene has a block world, so heights and paths come from the blocks.</summary>
    public bool has_chunk { get; private set; }

    public SceneObject chunk_root => mChunkRoot = mChunkRoot.OrNull() ?? NewLastingRoot("Chunk_Root");
    public CfgHomelandConfig? homelandConfig => HomelandConfigUtils.GetInstance().GetHomelandConfig();

    public void Init(int terrainSize) => (mTerrainSize, chunk_row_count) = (terrainSize, ChunksFor(terrainSize));

    public void OnEnterScene(bool hasChunk)
    {
        RemoveAll();
        has_chunk = hasChunk;
        Init(GameSceneManager.GetInstance().size);
        CheckGuides();
        Shader.Globals.SetKeyword(RoomClipKeyword, hasChunk);

        // The scene that is being left stands for some more frames, and must not ask for chunks of a scene that has none.
        Zk_ChunkResource.sInst.OrNull()?.Enabled = hasChunk;
    }

    /// <summary>Guides, objects and blocks hang below roots that outlive scenes, and would stand behind the login screens.</summary>
    public void ReturnLogin()
    {
        RemoveGuides(static _ => true);
        RemoveAllHomelandObject();
        OnEnterScene(hasChunk: false);
    }

    /// <summary>After a lost connection blocks may have changed. The chunks are asked for again, and stand until they have come.</summary>
    public void AskAgain()
    {
        ForgetRequests();
        ClearRepairBlock();
        m_Outdated.UnionWith(mChunkIndexList);
    }

    public void RemoveAll()
    {
        for (int i = mChunkList.Count - 1; i >= 0; i--)
            RemoveChunk(mChunkIndexList[i]);
        ForgetRequests();
        ClearRepairBlock();
        mBuildRoomFxList.Clear();
    }

    /// <param name="bytes">One byte a block; y runs fastest, then x, then z.</param>
    public void AddChunk(int chunk_index, int chunk_x, int chunk_z, byte[]? bytes, List<PBBrokenBlock>? brokenBlocks)
    {
        if (GetChunk(chunk_index) is { } known && (!m_Outdated.Contains(chunk_index) || bytes?.Length == ChunkBytes))
            RenewChunk(known, bytes, brokenBlocks);
        else if ((uint)chunk_index >= chunk_row_count * chunk_row_count || !IsInGrid(chunk_x, chunk_z))
            RejectChunk(chunk_index, "it lies outside the grid");
        else if (bytes?.Length != ChunkBytes)
            RejectChunk(chunk_index, $"it has {bytes?.Length ?? 0} blocks");
        else
            LoadChunk(chunk_index, chunk_x, chunk_z, bytes, brokenBlocks);
    }

    public void RemoveChunk(int chunk_index)
    {
        int at = mChunkIndexList.IndexOf(chunk_index);
        if (at < 0)
            return;

        mChunkList[at].Clear();
        mChunkList.RemoveAt(at);
        mChunkIndexList.RemoveAt(at);
        m_Outdated.Remove(chunk_index);
        mTriggerRequest = true;
        CheckGuides();
    }

    public void ChangeBlock(int x, int y, int z, byte block)
    {
        if (GetChunk(x, z) is not { } chunk)
            return;

        chunk.Change(x % ChunkWidth, y, z % ChunkWidth, block);

        // At the rim of a chunk, the faces and bevels of the next one change too.
        foreach (var (aside, ahead) in (ReadOnlySpan<(int, int)>)[(-1, 0), (1, 0), (0, -1), (0, 1)])
        {
            if (GetChunk(x + aside, z + ahead) is { } neighbour && neighbour != chunk)
                neighbour.Change();
        }
        CheckGuides();
    }

    public Chunk? GetChunk(int x, int z) => IsInGrid(x, z) ? GetChunkByIndexXZ(x / ChunkWidth, z / ChunkWidth) : null;

    public Chunk? GetChunk(int index) => mChunkIndexList.IndexOf(index) is >= 0 and var at ? mChunkList[at] : null;

    public Chunk? GetChunkByIndexXZ(int cx, int cz) => (uint)cx < chunk_row_count && (uint)cz < chunk_row_count ? GetChunk(cx + cz * chunk_row_count) : null;

    /// <summary>Null where the chunk is not loaded.</summary>
    public byte? GetBlock(int x, int y, int z) => GetChunk(x, z)?.GetBlock(x % ChunkWidth, y, z % ChunkWidth);

    /// <summary>The top of the first filled cell at or below a height; the height itself where there is none.</summary>
    public float GetHeight(int x, int z, float height)
    {
        if (GetChunk(x, z) is not { } chunk || !float.IsFinite(height))
            return height;

        for (int y = Math.Min((int)height, ChunkHeight - 1); y >= 0; y--)
        {
            if (chunk.GetBlock(x % ChunkWidth, y, z % ChunkWidth) != VoxelInvalid)
                return y + 1;
        }
        return height;
    }

    /// <summary>Where somebody can stand who is inside the blocks or below them: the first free place above. Others keep their height.</summary>
    public float GetFreeHeight(Vector3 place)
    {
        var (x, feet, z) = Zk_Voxel_Int3.Of(place + Vector3.UnitY * DeepestStand);
        if (!has_chunk || GetChunk(x, z) is not { } chunk || feet >= ChunkHeight)
            return place.Y;

        int free = Math.Max(feet, 0);
        while (IsBlocked(free) || IsBlocked(free + 1))
            free++;
        return free == feet ? place.Y : free;

        bool IsBlocked(int y) => IsDrawn(chunk.GetBlock(x % ChunkWidth, y, z % ChunkWidth));
    }

    /// <summary>Whether the place lies in the block world, but its chunk has not been built yet.</summary>
    public bool IsComing(Vector3 place)
    {
        var (x, _, z) = Zk_Voxel_Int3.Of(place);
        return has_chunk && IsInGrid(x, z) && GetChunk(x, z) is not { mCreated: true };
    }

    public void AddVoxelModel(int modelId) => BlocksOf(modelId)?.ForEach(cell => ChangeBlock(cell.x, cell.y, cell.z, (byte)cell.block));

    public void RemoveVoxelModel(int modelId) => BlocksOf(modelId)?.ForEach(cell => ChangeBlock(cell.x, cell.y, cell.z, VoxelInvalid));

    public void AddBrokenBlock(int x, int y, int z, long hp) => GetChunk(x, z)?.AddBrokenBlock(x, y, z, hp);

    public void ChangeBrokenBlock(int x, int y, int z, long hp) => GetChunk(x, z)?.ChangeBrokenBlock(x, y, z, hp);

    public void DeleteBrokenBlock(int x, int y, int z) => GetChunk(x, z)?.DeleteBrokenBlock(x, y, z);

    public void AddRepairBlock(int x, int y, int z) => mRepairBlock.Add(new RepairBlock(x, y, z));

    public void ClearRepairBlock() => mRepairBlock.Clear();

    /// <summary>An object that is known already is replaced.</summary>
    public void AddHomelandObject(PBEntityData record)
    {
        RemoveHomelandObject(record.entity_id);
        var pos = record.pos ?? new PBPosition();
        var placed = mHomelandObjectDictionary[record.entity_id] = new HomelandObject();
        placed.Create(record.entity_id, (int)record.sheet_id, pos.x, pos.y, pos.z, record.angle);
    }

    public void RemoveHomelandObject(int entityId)
    {
        if (mHomelandObjectDictionary.Remove(entityId, out var placed))
            placed.Destroy();
    }

    public void RemoveAllHomelandObject()
    {
        foreach (var placed in mHomelandObjectDictionary.Values)
            placed.Destroy();
        mHomelandObjectDictionary.Clear();
    }

    internal static SceneObject NewLastingRoot(string name)
    {
        var root = new SceneObject(name);
        root.SurviveSceneChange();
        return root;
    }

    private bool IsInGrid(int x, int z) => (uint)x < chunk_row_count * ChunkWidth && (uint)z < chunk_row_count * ChunkWidth;

    private void LoadChunk(int index, int x, int z, byte[] bytes, List<PBBrokenBlock>? brokenBlocks)
    {
        var blocks = new byte[ChunkWidth, ChunkHeight, ChunkWidth];
        for (int lz = 0; lz < ChunkWidth; lz++)
            for (int lx = 0; lx < ChunkWidth; lx++)
                for (int ly = 0; ly < ChunkHeight; ly++)
                    blocks[lx, ly, lz] = bytes[ByteOf(lx, ly, lz)];

        var chunk = new Chunk();
        chunk.Load(index, x, z, blocks, brokenBlocks);
        mChunkIndexList.Add(index);
        mChunkList.Add(chunk);
        mTriggerRequest = true;
        EndRequest(index);
        CheckGuides();
    }

    private void RenewChunk(Chunk chunk, byte[]? bytes, List<PBBrokenBlock>? brokenBlocks)
    {
        EndRequest(chunk.index);
        if (!m_Outdated.Remove(chunk.index))
            return;

        for (int lz = 0; lz < ChunkWidth; lz++)
            for (int lx = 0; lx < ChunkWidth; lx++)
                for (int ly = 0; ly < ChunkHeight; ly++)
                    if (bytes![ByteOf(lx, ly, lz)] is var block && block != chunk.GetBlock(lx, ly, lz))
                        ChangeBlock(chunk.mIndex_X * ChunkWidth + lx, ly, chunk.mIndex_Z * ChunkWidth + lz, block);
        chunk.SetBrokenBlocks(brokenBlocks);
    }

    private static List<CfgVoxelModelBlock>? BlocksOf(int modelId) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgVoxelModelSheet>(modelId)?.block;
}
