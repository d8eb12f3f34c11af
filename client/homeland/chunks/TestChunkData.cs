/*
 * Feeds ChunkManager from a local file. OnStarted publishes the instance and starts the loading of
 * resources; when that ends, InitEnd cuts the file into one slice per chunk and sets up the
 * manager. From then on OnUpdate passes it the marker's position each frame. The static Test
 * methods reach the slices through the shared instance, and do nothing unless that is alive and
 * has mEnableCreate set.
 */
using Engine.Assets;
using Engine.Rendering;
using Engine.Window;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

/// <summary>
/// For development scenes: serves the chunks from a file in place of the server and streams them around a marker.
/// M puts a block in front of the marker, N takes one away.
/// </summary>
public sealed class TestChunkData : Component
{
    public static TestChunkData? sInstance;

    [Authored] public Transform? mUser;

    /// <summary>The unpacked payloads of all chunks, in the order of their indices.</summary>
    [Authored] public TextAsset? mTerrainBytes;

    [Authored] public int mTerrainWidth;
    [Authored] public int mTerrainLength;
    [Authored] public int m_sChunkViewDis = 3;
    [Authored] public bool mEnableCreate;
    [Authored] public SceneObject? mMeshTemplate;

    private byte[][] mChunks = [];
    private bool m_IsPreparing;

    private static TestChunkData? Serving => sInstance.OrNull() is { mEnableCreate: true } loader ? loader : null;

    public static void InitInst(TestChunkData instance) => sInstance = instance;

    public static SceneObject? GetMeshTemplate() => sInstance.OrNull()?.mMeshTemplate;

    public static void TestAddChunk(int index)
    {
        // The cast turns a negative index into a huge one, so a single comparison guards both
        // ends: -1 becomes 4294967295.
        if (Serving is not { } loader || (uint)index >= loader.mChunks.Length)
            return;

        // Indices run along x first. With 4 chunks in a row, index 6 gives row 1 and column 2, so
        // the chunk starts at x = 2 * ChunkWidth, z = ChunkWidth.
        var (row, column) = Math.DivRem(index, ChunksFor(loader.mTerrainWidth));
        ChunkManager.instance.AddChunk(index, column * ChunkWidth, row * ChunkWidth, loader.mChunks[index], brokenBlocks: null);
    }

    public static void TestRemoveChunk(int index)
    {
        if (Serving != null)
            ChunkManager.instance.RemoveChunk(index);
    }

    public static void TestChangeBlock(int x, int y, int z, byte block)
    {
        if (Serving != null)
            ChunkManager.instance.ChangeBlock(x, y, z, block);
    }

    public void InitChunks()
    {
        if (mTerrainBytes.OrNull()?.Bytes is not { Length: > 0 } bytes)
            return;

        mChunks = new byte[ChunksFor(mTerrainLength) * ChunksFor(mTerrainWidth)][];
        // Both ends of a slice are held to the file's length, so a short file does not throw. With
        // data for 2.5 chunks, index 2 gets half a payload and index 3 an empty one.
        for (int i = 0; i < mChunks.Length; i++)
            mChunks[i] = bytes[Math.Min(i * ChunkBytes, bytes.Length)..Math.Min((i + 1) * ChunkBytes, bytes.Length)];
        // Comes after the slicing, so that TestAddChunk can already answer when the manager
        // starts.
        ChunkManager.instance.Init(mTerrainWidth);
    }

    protected override void OnStarted()
    {
        // Done even when mEnableCreate is off, because GetMeshTemplate needs only the instance.
        InitInst(this);
        if (!mEnableCreate)
            return;

        // Set before the loading starts: if InitEnd were called back at once, setting it
        // afterwards would block OnUpdate for good.
        m_IsPreparing = true;
        ResourceProcessor.GetInstance().InitResources(InitEnd);
        XmlCfgManager.GetInstance().OnInit();
        SheetCfgManager.GetInstance().OnInit();
        Chunk_VoxelRes.Init();
        ChunkManager.sChunkViewDistance = m_sChunkViewDis;
    }

    protected override void OnUpdate()
    {
        // Requests made before the file is read would go unanswered.
        if (m_IsPreparing)
            return;

        if (mUser.IsAlive())
        {
            ChunkManager.instance.OnUpdate(mUser.Position);
            if (Input.WentDown(Key.M))
                ChunkManager.instance.TestPlayerCreateCube(mUser);
            if (Input.WentDown(Key.N))
                ChunkManager.instance.TestPlayerRemoveCube(mUser);
        }
        EntityManager.GetInstance().ChunkUpdate();
    }

    /// <summary>
    /// A global keyword outlives this component and would go on affecting other scenes.
    /// </summary>
    protected override void OnDisabled() => Shader.Globals.SetKeyword(ChunkManager.RoomClipKeyword, false);

    private void InitEnd()
    {
        m_IsPreparing = false;
        InitChunks();
    }
}
