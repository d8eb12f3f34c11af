/*
 * Measures how long the chunk manager takes to turn block data into meshes and colliders. Run
 * replaces the material lookups, then calls PassAt for a first entry, a walk, a later entry and a
 * changed block, and at last times updates in which nothing is new. PassAt hands over the chunks
 * around a place and times the update and one ray cast. The chunk manager is shared, so RemoveAll
 * empties it between entries and at the end.
 */
using System.Diagnostics;
using Client.Homeland;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;
using static Client.Homeland.ChunkConst;

namespace Bench;

/// <summary>What the homeland's meshes and their colliders cost, on the sample's land repeated to 512 blocks.</summary>
public sealed class BlocksBenchmark : IBenchmark
{
    private const int Middle = 200;

    private readonly BlockLand _land = new();

    private static ChunkManager World => ChunkManager.instance;

    public void Run(Figures figures)
    {
        var material = new Material((Shader?)null);
        Zk_Voxel_Core._GetMatName = (voxel, dir) => $"{voxel}{(voxel == BlockLand.Grass && dir == Zk_Voxel_Direction.Up ? "top" : "")}";
        // Hands back one ready material for every name, at once, so no loading of materials enters
        // the figures.
        Zk_Voxel_Core.s_LoadMat = (_, loaded) => loaded(material);

        figures.Add("121 chunks on the first entry", PassAt(Middle), "ms", "< 400");
        // Each step moves by one chunk. The eight times are sorted and the fifth is taken.
        figures.Add("11 chunks while walking", Enumerable.Range(1, 8).Select(step => PassAt(Middle + step * ChunkWidth)).Order().ElementAt(4), "ms", "< 40");
        World.RemoveAll();
        figures.Add("121 chunks on a later entry", PassAt(Middle), "ms", "< 400");
        World.ChangeBlock(Middle, 30, Middle, BlockLand.Brick);
        figures.Add("one changed block", PassAt(Middle), "ms");

        // The delegate is made once, ahead of the measurement, so it isn't counted among the
        // bytes.
        Action steady = () => World.OnUpdate(Middle, 0, Middle);
        figures.Add("a steady frame", Figures.Milliseconds(steady), "ms");
        figures.Add("bytes allocated in it", Figures.BytesAllocated(steady), "bytes", "0");
        World.RemoveAll();
    }

    /// <summary>The milliseconds of the frame in which everything around a place has arrived.</summary>
    private double PassAt(int x)
    {
        int reach = ChunkManager.sChunkViewDistance;
        for (int cx = x / ChunkWidth - reach; cx <= x / ChunkWidth + reach; cx++)
            for (int cz = Middle / ChunkWidth - reach; cz <= Middle / ChunkWidth + reach; cz++)
                World.AddChunk(cx + cz * World.chunk_row_count, cx * ChunkWidth, cz * ChunkWidth, PayloadOf(cx, cz), brokenBlocks: null);

        // The clock starts after the chunks are handed over, so copying their payloads isn't
        // timed.
        var watch = Stopwatch.StartNew();
        World.OnUpdate(x, 0, Middle);

        // The first cast brings the new colliders into the world.
        Cast.Ray(new(x, ChunkHeight, Middle), new(0, -1, 0), out _);
        return watch.Elapsed.TotalMilliseconds;
    }

    /// <summary>
    /// The remainders repeat the sample's land: column Rows + 2 gets the bytes of column 2. The
    /// chunk numbers must not be negative, as % keeps the sign. Each chunk gets its own copy of the
    /// bytes.
    /// </summary>
    private byte[] PayloadOf(int cx, int cz)
        => _land.Bytes.AsSpan((cx % BlockLand.Rows + cz % BlockLand.Rows * BlockLand.Rows) * ChunkBytes, ChunkBytes).ToArray();
}
