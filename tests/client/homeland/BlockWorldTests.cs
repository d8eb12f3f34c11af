/*
 * Checks the land of blocks from two sides: the mesh builder alone, and the chunk manager with its
 * loading, heights, paths and guides. Mesh tests give a block array to Build and count or measure
 * what comes back. World tests play the server: Answer hands a packed chunk to the message
 * handler, and a later World.OnUpdate makes it stand, so both must run before a test looks at the
 * land. The manager is one shared instance, which the constructor sets up again for each test
 * case.
 */
using System.IO.Compression;
using System.Numerics;
using Client.Homeland;
using Client.Presentation;
using Engine;
using Engine.Rendering;
using PBProto;
using Solen.Common;
using static Client.Homeland.ChunkConst;

namespace Tests;

public sealed class BlockWorldTests : IDisposable
{
    /// <summary>
    /// Flat fills heights 0 to 4, so 5 is both the lowest empty cell and the height at which a
    /// walker stands.
    /// </summary>
    private const int Ground = 5;

    private readonly TableFixture _tables = new("CfgItemSheet 1 { homeland { object_sheet_id: 9 } }");

    public BlockWorldTests()
    {
        var material = new Material((Shader?)null);
        Zk_Voxel_Core._GetMatName = (voxel, _) => $"m{voxel}";
        Zk_Voxel_Core.s_LoadMat = (_, loaded) => loaded(material);
        // Width 32 gives two by two chunks, each 16 wide: numbers 0 and 1 run along x, 2 and 3 lie
        // behind them in z.
        World.Init(32);
    }

    private static ChunkManager World => ChunkManager.instance;

    public void Dispose() => _tables.Dispose();

    /// <summary>
    /// An open face is three by three quads, so a lone block has 6 * 9 = 54. In a row of five, each
    /// long side has six quads on either end cell and three on each middle cell; merging turns
    /// those nine middle quads into three. That makes 78 quads merged and 102 unmerged, with four
    /// vertices each.
    /// </summary>
    [Theory]
    [InlineData(1, true, 6 * 9)]
    [InlineData(5, true, 2 * 9 + 4 * (6 + 3 + 6))]
    [InlineData(5, false, 2 * 9 + 4 * (6 + 3 * 3 + 6))]
    public void ARowHasBevelsAlongItsOpenEdgesAndMergesItsMiddle(int length, bool merges, int quads)
    {
        var row = new byte[length, 1, 1];
        for (int x = 0; x < length; x++)
            row[x, 0, 0] = 1;

        Assert.Equal(quads * 4, Build(row, merges).Single().VertexCount);
    }

    [Fact]
    public void RandomBlocksAreCoveredExactlyByFacesOfTheirOwnMaterialThatLookOutward()
    {
        var (random, blocks) = (new Random(4), new byte[7, 6, 5]);
        var cells = new BlockVolume(Vector3.Zero, new Vector3(7, 6, 5)).Cells().ToList();
        cells.ForEach(cell => blocks[cell.X, cell.Y, cell.Z] = ((byte[])[0, 255, 1, 1, 1, 2, 2, 3])[random.Next(8)]);
        byte At(Zk_Voxel_Int3 cell) => cells.Contains(cell) ? blocks[cell.X, cell.Y, cell.Z] : VoxelInvalid;
        // Floor is needed because a cast cuts towards zero: -0.5 would land in cell 0 instead of
        // -1.
        byte Near(Vector3 point) => At(new Zk_Voxel_Int3((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), (int)MathF.Floor(point.Z)));

        float area = 0;
        foreach (var mesh in Build(blocks, merges: true))
        {
            var tangents = mesh.Tangents.ToArray();
            mesh.RecalculateTangents();
            Assert.All(tangents.Zip(mesh.Tangents.ToArray()), pair => Assert.True(Vector4.Distance(pair.First, pair.Second) < 0.01f));
            foreach (int[] corners in mesh.Triangles.ToArray().Chunk(3))
            {
                Vector3 a = mesh.Vertices[corners[0]], b = mesh.Vertices[corners[1]], c = mesh.Vertices[corners[2]];
                // The cross product is twice as long as the triangle's area. Uneven weights help
                // to keep the sample off the lines between cells: with corners at x 0, 0 and 3 the
                // centroid falls on 1, this point on 1.08.
                Vector3 facing = Vector3.Cross(b - a, c - a), step = facing.Normalized() / 2, middle = a * 0.31f + b * 0.33f + c * 0.36f;
                area += facing.Length() / 2;
                Assert.Equal($"m{Near(middle - step)}_0", mesh.Name);
                Assert.False(IsDrawn(Near(middle + step)));

                // A normal leans only towards a side on which the block has no neighbour.
                var lean = Vectors.ProjectOnPlane(mesh.Normals[corners[0]], facing.Normalized());
                if (MathF.Abs(lean.Length() - Zk_Voxel_Area.SQRT_2) < 0.001f)
                    Assert.False(IsDrawn(Near(middle - step + lean.Normalized())));
            }
        }

        // A drawn block owes one unit of area for each side without a drawn neighbour. A gap would
        // make the measured area smaller, a doubled face larger.
        int exposed = cells.Where(cell => IsDrawn(At(cell))).Sum(cell => Enum.GetValues<Zk_Voxel_Direction>().Count(dir => !IsDrawn(At(cell.Beside(dir)))));
        Assert.Equal(exposed, area, tolerance: 0.05f);
    }

    [Fact]
    public void ALargeMeshIsCutIntoParts()
    {
        var blocks = new byte[16, 16, 16];
        foreach (var (x, y, z) in new BlockVolume(Vector3.Zero, new Vector3(8)).Cells())
            blocks[x * 2, y * 2, z * 2] = 1;

        // None of the 512 blocks touch, so each has 54 quads or 216 vertices, 110592 in all. The
        // first part ends after 16383 whole quads, in the middle of a block.
        Assert.Equal([("m1_0", 65532), ("m1_1", 512 * 54 * 4 - 65532)], Build(blocks, merges: true).Select(mesh => (mesh.Name, mesh.VertexCount)));
    }

    [Fact]
    public void TheFirstTwentyChunksAreAskedForLastFirst()
    {
        World.Init(520);
        World.OnUpdate(-3, 0, 0);
        World.OnUpdate(-3, 0, 0);

        // 20 and 29 make seven by seven chunks, and the second update at the same place must add
        // none. Width 520 needs 33 chunks a row. Counted with z running fastest, the twentieth
        // chunk is x 2, z 5, so its number is 167; it stands first and chunk 0 last.
        Assert.Equal((20, 29), (World.m_Requesting.Count, World.m_WaitingRequest.Count));
        Assert.Equal((2 + 5 * 33, 0), (World.m_Requesting[0], World.m_Requesting[^1]));
    }

    [Theory]
    [InlineData("short")]
    [InlineData("long")]
    [InlineData("damaged")]
    [InlineData("outside")]
    [InlineData("refused")]
    [InlineData("silent")]
    public void ABadChunkLeavesTheOthersStandingAndIsAskedForAgainAfterAPause(string fault)
    {
        World.OnUpdate(0, 0, 0);
        for (int index = 0; index < 3; index++)
            Answer(index, Pack(Flat()));
        switch (fault)
        {
            case "short": Answer(3, Pack(Flat()[1..])); break;
            case "long": Answer(3, Pack([.. Flat(), 0])); break;
            case "damaged": Answer(3, Pack(Flat())[..20]); break;
            case "outside": Answer(3, Pack(Flat()), shift: 16); break;
            case "refused": Answer(3, Pack(Flat()), code: 1); break;
            default: Frames.RunSeconds(ChunkManager.RequestTimeOutSeconds + 0.1); break;
        }

        World.OnUpdate(0, 0, 0);
        Assert.Equal([true, true, true], World.mChunkList.Select(chunk => chunk.mCreated));
        Assert.Empty(World.m_Requesting);

        Frames.RunSeconds(ChunkManager.RetryPauseSeconds + 0.1);
        // This edit shows that a missing chunk does not hold up one that stands: the same update
        // asks for 3 again and rebuilds 0.
        World.ChangeBlock(1, Ground, 1, 2);
        World.OnUpdate(0, 0, 0);
        Assert.Equal([3], World.m_Requesting);
        Assert.False(World.GetChunk(0)!.mChanged);
    }

    [Fact]
    public void AfterALostConnectionTheLandStandsUntilItHasComeAgain()
    {
        LoadAll();
        World.AddBrokenBlock(20, 4, 3, hp: 30);
        World.AskAgain();
        World.OnUpdate(0, 0, 0);
        Assert.Equal((4, 4), (World.mChunkList.Count(chunk => chunk.mCreated), World.m_Requesting.Count));

        byte[] changed = Flat();
        changed[ByteOf(3, Ground, 2)] = 7;
        Answer(1, Pack(changed));
        World.OnUpdate(0, 0, 0);
        Assert.Equal((4, 3), (World.mChunkList.Count(chunk => chunk.mCreated), World.m_Requesting.Count));
        // Chunk 1 starts at x 16, so its local column 3 is world column 19. Its new data also
        // drops the damage marks of the old.
        Assert.Equal<byte?>(7, World.GetBlock(19, Ground, 2));
        Assert.Empty(World.GetChunk(1)!.mBrokenBlocks);
    }

    [Fact]
    public void TheLandStandsWhileMemoryRunsShort()
    {
        LoadAll();
        ResourceManager.UnLoadAllRes(returnLogin: false, realtime: true);
        Assert.DoesNotContain(World.mChunkList, static chunk => chunk.mChanged || !chunk.mCreated);
    }

    [Fact]
    public void AChunkThatComesLateLeavesNoSeams()
    {
        LoadAll();
        int corners = CountCorners();
        World.RemoveAll();
        World.OnUpdate(0, 0, 0);
        // Code 1 refuses chunk 3, so 1 and 2 are first built with an open side towards it. When it
        // comes they must be rebuilt, or the sum would differ from that of four chunks loaded
        // together.
        for (int index = 0; index < 4; index++)
            Answer(index, Pack(Flat()), code: index == 3 ? 1 : 0);
        World.OnUpdate(0, 0, 0);
        Answer(3, Pack(Flat()));
        World.OnUpdate(0, 0, 0);

        Assert.Equal(corners, CountCorners());

        static int CountCorners() => World.chunk_root.GetComponentsInChildren<MeshRenderer>().Sum(static part => part.Mesh!.VertexCount);
    }

    [Fact]
    public void AChangeAtTheRimRebuildsTheNeighbourButNeverAcrossTheEdgeOfTheGrid()
    {
        LoadAll();
        // Column 0 at z 20 is the left rim of chunk 2 and of the grid; the chunk numbered one
        // less, 1, is no neighbour and must stay unchanged. Column 16 is the left rim of chunk 3,
        // so chunk 2 is marked too. Column -1 must not be taken for chunk 0.
        World.ChangeBlock(0, 9, 20, 1);
        World.ChangeBlock(16, 9, 19, 1);
        World.ChangeBlock(-1, 9, 3, 1);

        Assert.Equal([false, false, true, true], World.mChunkList.Select(chunk => chunk.mChanged));
        Assert.Null(World.GetChunk(2)!.mLeftChunk);
        Assert.Null(World.GetChunk(32, 0));
    }

    [Fact]
    public void ADamageMarkStaysThroughARebuildAndGoesWithItsBlock()
    {
        LoadAll();
        World.AddBrokenBlock(20, 4, 3, hp: 30);
        World.AddBrokenBlock(21, 4, 3, hp: 30);
        World.ChangeBlock(21, 4, 3, VoxelInvalid);
        World.OnUpdate(0, 0, 0);
        World.ChangeBrokenBlock(20, 4, 3, hp: 10);

        Assert.Equal([(20, 10L)], World.GetChunk(1)!.mBrokenBlocks.Select(mark => (mark.x, mark.hp)));
    }

    /// <summary>
    /// The object at height 10 has its top at 11. From 9 the search starts below it and finds the
    /// ground; from -2 nothing lies below, and the start itself comes back.
    /// </summary>
    [Theory]
    [InlineData(30, 11)]
    [InlineData(9, Ground)]
    [InlineData(1e9f, 11)]
    [InlineData(-2, -2)]
    public void ThingsLandOnTheFirstFilledCellBelow(float from, float height)
    {
        LoadAll();
        World.ChangeBlock(3, 10, 3, VoxelObject);

        Assert.Equal(height, World.GetHeight(3, 3, from));
    }

    /// <summary>
    /// A step up of one and a drop of four are taken straight on, a step of two is walked round,
    /// and from a ledge five high no way leads down.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "straight")]
    [InlineData(2, 0, "round")]
    [InlineData(4, 4, "straight")]
    [InlineData(5, 5, "none")]
    public void APathClimbsOneBlockDropsFourAndGoesRoundTheRest(int wall, int startAbove, string way)
    {
        LoadAll();

        // A wall of three cells across the way; where the walker starts high, it is a ledge under its feet.
        foreach (var (x, y, z) in new BlockVolume(new(startAbove > 0 ? 4 : 6, Ground, 7), new(7, Ground + wall, 10)).Cells())
            World.ChangeBlock(x, y, z, 1);
        List<Vector3> path = [];
        Vector3 from = new(4.2f, Ground + startAbove, 8.5f), to = new(8.5f, Ground + 0.3f, 8.5f);

        Assert.Equal(way, !World.FindPath(from, to, path) ? "none" : path.TrueForAll(point => point.Z == from.Z) ? "straight" : "round");
        Assert.True(way == "none" || (path[0], path[^1]) == (from, to));
        Assert.DoesNotContain(path, point => World.GetBlock((int)point.X, (int)point.Y, (int)point.Z) != VoxelInvalid);
    }

    [Fact]
    public void APathLeadsThroughNoOpeningThatIsTooLowForTheHead()
    {
        LoadAll();
        foreach (var (x, y, z) in new BlockVolume(new(6, Ground, 7), new(7, Ground + 3, 10)).Cells())
            World.ChangeBlock(x, y, z, 1);
        // Leaves a hole one cell high whose sill, one block up, could be climbed, with a block
        // right above it.
        World.ChangeBlock(6, Ground + 1, 8, VoxelInvalid);
        List<Vector3> path = [];

        Assert.True(World.FindPath(new(4.5f, Ground, 8.5f), new(8.5f, Ground, 8.5f), path));
        Assert.DoesNotContain(path, point => point.X == 6.5f && point.Z == 8.5f);
    }

    [Fact]
    public void EveryPlaceOnOpenGroundIsFoundFromEveryCorner()
    {
        LoadAll();
        List<Vector3> path = [];
        foreach (var corner in (Vector3[])[new(0.5f, Ground, 0.5f), new(31.5f, Ground, 31.5f), new(0.5f, Ground, 31.5f)])
            for (int x = 1; x < 32; x += 3)
                for (int z = 2; z < 32; z += 3)
                    Assert.True(World.FindPath(corner, new(x + 0.5f, Ground, z + 0.5f), path), $"from {corner} to {x}, {z}");
    }

    [Fact]
    public void APutCountsWhereAnyGuideOfItsKindWantsIt()
    {
        AddGuide(task: 1, x: 10, "");
        AddGuide(task: 2, x: 20, "");
        AddGuide(task: 2, x: 3.9f, "1,2");
        // 300 does not fit into a byte, and the checks below expect this guide to accept not even
        // block 1.
        AddGuide(task: 3, x: 4, "1,300");

        Assert.Equal([true, true, false], ((float[])[10.005f, 20, 15]).Select(x => World.CheckTaskPutPosition(9, x, 4, 10)));
        Assert.Equal([true, false, false], new[] { (2, 3), (3, 3), (1, 4) }.Select(put => World.CheckTaskPutBlockPosition(put.Item1, put.Item2, 4, 10)));

        World.ClearGuide(2);
        // Both guides of task 2 are gone. Task 1 still wants an object, so 20 is refused, but with
        // no valid block guide left a block may go anywhere.
        Assert.False(World.CheckTaskPutPosition(9, 20, 4, 10));
        Assert.True(World.CheckTaskPutBlockPosition(3, 0, 0, 0));
    }

    [Theory]
    [InlineData("")]
    [InlineData("2")]
    public void AGuideIsMarkedAsSoonAsItsEffectMayShow(string blocks)
    {
        World.OnEnterScene(hasChunk: true);
        World.Init(32);
        LoadAll();
        var effects = FxManager.GetInstance();
        effects.disableFx = true;
        effects.UpdateAllDisable();
        AddGuide(task: 1, x: 10, blocks, "mark");

        effects.disableFx = false;
        effects.UpdateAllDisable();
        Assert.Equal(1, effects.GetParticleCount(EFxType.EFx_Scene, EFxStateType.EFxState_Real));
        World.ClearGuide(1);
        Assert.Equal(0, effects.GetParticleCount(EFxType.EFx_Scene, EFxStateType.EFxState_All));
    }

    private static void AddGuide(int task, float x, string blocks, string mark = "")
        => World.AddGuide(task, default, itemId: 1, mark, mark, "", 0, x, 4, 10, 0, "", blocks);

    private static List<Mesh> Build(byte[,,] blocks, bool merges)
    {
        var root = new SceneObject("blocks");
        Zk_Voxel_Core.CreateMesh(blocks, root.Transform, adjacency: null, has_collider: false, merges);
        return root.GetComponentsInChildren<MeshRenderer>().ConvertAll(renderer => renderer.Mesh!);
    }

    /// <summary>
    /// Height runs fastest: byte i lies at height i % ChunkHeight, so each column begins with five
    /// filled cells.
    /// </summary>
    private static byte[] Flat() => [.. Enumerable.Range(0, ChunkBytes).Select(i => (byte)(i % ChunkHeight < Ground ? 1 : 0))];

    private static byte[] Pack(byte[] blocks)
    {
        using var packed = new MemoryStream();
        // The packer must be closed before the bytes are read, because closing writes the end of
        // the stream. ToArray still works on a MemoryStream that has been closed with it.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
            packer.Write(blocks);
        return packed.ToArray();
    }

    private static void Answer(int index, byte[] payload, int shift = 0, int code = 0) => ChunkMsgHandler.OnLoadResponse(new PBMsgChunkLoadResponse
    {
        return_code = code, chunk = new PBChunk { index = index, x = index % 2 * 16 + shift, z = index / 2 * 16, block = payload },
    });

    private static void LoadAll()
    {
        for (int index = 0; index < 4; index++)
            Answer(index, Pack(Flat()));
        World.OnUpdate(0, 0, 0);
    }
}
