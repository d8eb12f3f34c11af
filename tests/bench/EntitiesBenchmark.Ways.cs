/*
 * Measures path finding with the crowd that Run has already put on the meadow: single queries
 * first, then 50 walkers that all plan again together.
 */
using System.Numerics;
using Client.Entity;
using Client.Movement;
using Engine;
using static Bench.SceneGame;

namespace Bench;

// Ways across the meadow, into its wood.
public sealed partial class EntitiesBenchmark
{
    private const int Walkers = 50;

    private static readonly Vector3 s_wood = new(28, 10, 92);

    private static void MeasureWays(Figures figures)
    {
        int areas = NavMeshManager.GetInstance().GetCanWalkLayer();
        figures.Add("path across the meadow", Figures.Nanoseconds(100, () => Repeat(Ask, 100)) / 1000, "µs", "< 100");

        var walkers = Entities.allEntity.Skip(1).OfType<CharacterEntity>().Take(Walkers).Select(static walker => walker.AIController!).ToList();
        walkers.ForEach(static walker => walker.DoMoveAction(s_wood.WithY(0)));
        // Tells whether the next figure really stands for 50 walkers under way.
        figures.Add("walkers that have found a way", walkers.Count(static walker => walker.IsFindingPath()), "");
        figures.Add($"{Walkers} walkers planning anew", Figures.Milliseconds(() => walkers.ForEach(static walker => walker.ReCalculatePath()),
            rounds: 120), "ms", "< 2");
        walkers.ForEach(static walker => walker.Stop(EPathStopType.EPathStop_None));

        // A missing way throws, so that a quick failure cannot pass for a fast path.
        void Ask() => _ = NavMeshController.NavMeshCalculatePath(s_start, s_wood, areas)
            ?? throw new InvalidOperationException("There is no way");
    }
}
