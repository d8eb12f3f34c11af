using System.Numerics;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

// Walking paths over the blocks: A* in eight directions.
public sealed partial class ChunkManager
{
    public const int DIRECT_VALUE = 10;
    public const int OBLIQUE_VALUE = 14;
    public const int INERTIA_VALUE = 2;
    public const int CLIMB_HEIGHT = 1;
    public const int JUMP_HEIGHT = 4;
    public const int MAX_TRY_TIMES = 256;

    private readonly List<ChunkPathNode> openList = [];
    private readonly List<ChunkPathNode> closeList = [];

    /// <param name="endPos">Must lie in the cell in which one stands there.</param>
    /// <param name="path">Gets both ends, and the middles of the cells between them.</param>
    public bool FindPath(Vector3 beginPos, Vector3 endPos, List<Vector3> path)
    {
        path.Clear();
        ChunkPathNode start = new(beginPos), goal = new(endPos);
        if (start.cell == goal.cell)
            goal.parent = start;
        else if (!Search(start, goal))
            return false;

        for (var node = goal; node != null; node = node.parent)
            path.Add(node.position);
        path.Reverse();
        return true;
    }

    private bool Search(ChunkPathNode start, ChunkPathNode goal)
    {
        openList.Clear();
        closeList.Clear();
        openList.Add(start);
        while (openList.Count is > 0 and <= MAX_TRY_TIMES && closeList.Count <= MAX_TRY_TIMES)
        {
            var node = openList[0];
            if (node == goal)
                return true;

            openList.RemoveAt(0);
            closeList.Add(node);
            Expand(node, goal);
        }
        return false;
    }

    /// <summary>A diagonal needs both straight steps beside it, so that no corner is cut.</summary>
    private void Expand(ChunkPathNode node, ChunkPathNode goal)
    {
        bool left = Step(-1, 0, dir: 1), back = Step(0, -1, dir: 2), right = Step(1, 0, dir: 3), front = Step(0, 1, dir: 4);
        if (left && back)
            Step(-1, -1, dir: 5);
        if (right && back)
            Step(1, -1, dir: 6);
        if (right && front)
            Step(1, 1, dir: 7);
        if (left && front)
            Step(-1, 1, dir: 8);

        // Of ways that promise the same, the one that has come farthest is tried first. On open ground that leads straight to the goal.
        openList.Sort(static (a, b) => (a.g + a.h, a.h).CompareTo((b.g + b.h, b.h)));

        bool Step(int x, int z, int dir)
            => FindFooting(node.cell.X + x, node.cell.Y, node.cell.Z + z) is { } cell
            && Reach(cell, node, x != 0 && z != 0 ? OBLIQUE_VALUE : DIRECT_VALUE, dir, goal);
    }

    /// <summary>The cell of a column in which somebody stands who comes from a height. The head needs the cell above.</summary>
    private Zk_Voxel_Int3? FindFooting(int x, int fromY, int z)
    {
        if (GetChunk(x, z) is not { } chunk || IsFilled(fromY + CLIMB_HEIGHT))
            return null;

        for (int drop = -CLIMB_HEIGHT; drop <= JUMP_HEIGHT; drop++)
        {
            int y = fromY - drop;
            if (IsFilled(y - 1))
                return IsFilled(y + 1) ? null : new Zk_Voxel_Int3(x, y, z);
        }
        return null;

        bool IsFilled(int y) => chunk.GetBlock(x % ChunkWidth, y, z % ChunkWidth) != VoxelInvalid;
    }

    private bool Reach(Zk_Voxel_Int3 cell, ChunkPathNode from, int cost, int dir, ChunkPathNode goal)
    {
        if (NodeAt(closeList, cell) != null)
            return false;

        int g = from.g + cost + (dir == from.dir ? 0 : INERTIA_VALUE);
        var node = NodeAt(openList, cell);
        if (node == null)
        {
            node = cell == goal.cell ? goal : new ChunkPathNode(cell.Floor());
            node.h = Estimate(cell, goal.cell);
            openList.Add(node);
        }
        else if (g >= node.g)
        {
            return true;
        }

        (node.g, node.parent, node.dir) = (g, from, dir);
        return true;
    }

    /// <summary>The cost over open ground, by diagonal and straight steps.</summary>
    private static int Estimate(Zk_Voxel_Int3 from, Zk_Voxel_Int3 to)
    {
        int x = Math.Abs(to.X - from.X), z = Math.Abs(to.Z - from.Z), oblique = Math.Min(x, z);
        return oblique * OBLIQUE_VALUE + (Math.Max(x, z) - oblique) * DIRECT_VALUE;
    }

    private static ChunkPathNode? NodeAt(List<ChunkPathNode> nodes, Zk_Voxel_Int3 cell)
    {
        foreach (var node in nodes)
        {
            if (node.cell == cell)
                return node;
        }
        return null;
    }
}
