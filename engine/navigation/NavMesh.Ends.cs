using System.Numerics;

namespace Engine.Navigation;

// Finds the start and end of a path when a position is in the air, or on ground that an obstacle covers.
public sealed partial class NavMesh
{
    private const float EndReachAside = 4;
    private const float EndReachDown = 200;

    /// <summary>Finds the highest ground directly below a position. If there is none, the nearest ground a little to the side is used.</summary>
    public bool Below(Vector3 position, int areas, out Vector3 below)
    {
        CarveStale();
        return FindBelow(position, areas, out below) != null;
    }

    private NavPolygon? FindEnd(Vector3 position, int areas, out Vector3 end)
        => FindNearest(position, _agentHeight, areas, out end)
        ?? FindNearest(position, EndReachAside, areas, out end)
        ?? FindBelow(position, areas, out end);

    private NavPolygon? FindBelow(Vector3 position, int areas, out Vector3 below)
    {
        below = position;
        if (!position.IsFinite())
            return null;

        NavPolygon? found = null;
        (float Aside, float Drop) best = (EndReachAside, EndReachDown);
        Vector2 spot = Flat.Of(position);
        var (from, to) = CellsOf(spot - new Vector2(EndReachAside), spot + new Vector2(EndReachAside));
        for (int z = from.Z; z <= to.Z; z++)
            for (int x = from.X; x <= to.X; x++)
            {
                if (!_cells.TryGetValue((x, z), out var cell))
                    continue;
                foreach (NavPolygon polygon in cell)
                {
                    Vector3 level = position.WithY(polygon.HeightAt(spot.X, spot.Y));
                    Vector3 ground = polygon.Contains(spot.X, spot.Y) ? level : polygon.NearestOnRim(level);
                    (float Aside, float Drop) away = (Vector2.Distance(Flat.Of(ground), spot), position.Y - ground.Y);
                    if (polygon.Allows(areas) && away.Drop is >= 0 and <= EndReachDown && away.CompareTo(best) < 0)
                        (found, best, below) = (polygon, away, ground);
                }
            }
        return found;
    }
}
