/*
 * Measures target choice in a running game, first with creatures spread in the open and then with
 * a smaller group shut in by a fence. Run sets up the scene, times the choice of the best target
 * and the filtering of the whole list, then removes the creatures. MeasureFence puts new ones
 * under the same ids, swaps the navigation mesh for a large one and times the same choice again,
 * besides a bare path search.
 */
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Script;
using Engine;
using Engine.Navigation;
using static Bench.SceneGame;

namespace Bench;

/// <summary>
/// What choosing a target costs in the running client, with 60 boars around the player on the meadow; and on a map of 2 km, with a fence around 20 of them.
/// </summary>
public sealed class TargetsBenchmark : IBenchmark
{
    private const int Meadow = 1002;
    private const int Boar = 2001;
    private const int Cut = 101;
    private const int Boars = 60, Fenced = 20;
    private const int MapMetres = 2000, Cell = 4;

    private static readonly Vector3 s_start = new(70, 10, 30);

    public void Run(Figures figures)
    {
        using var game = new SceneGame(Meadow, s_start);
        // Answers relation 2 for ids above 1 and 0 for the rest: id 5 gives 2, id 1 gives 0.
        AppFacade.Instance.GetManager<LuaManager>(nameof(LuaManager))!
            .LoadLuaContent("function CallMethodFromCS.GetUserRelationType(id) return id > 1 and 2 or 0 end", "targets");

        int[] all = [.. Enumerable.Range(UserId + 1, Boars)];
        // The id serves as angle in radians and sets the distance, so no two stand equally far
        // away: id 10 is 2 + 10 * 0.2 = 4 m from the start.
        foreach (int id in all)
            Add(id, EEntityType.NPC, s_start + new Vector3(MathF.Cos(id), 0, MathF.Sin(id)) * (2 + id * 0.2f), Boar);
        RunFor(seconds: 1);

        // The list has room for all ids from the outset, so refilling it does not allocate and the
        // goal of zero bytes can hold.
        var (targets, skill, ids) = (UserTargetMgr.GetInstance(), SkillRows.Of(Cut), new List<int>(Boars));
        Action best = () => targets.GetTargetBySkill(UserId, skill, autoFight: false);
        Action sortAll = () =>
        {
            // The call below filters and sorts this list in place, so each round has to begin with
            // the full set.
            ids.Clear();
            ids.AddRange(all);
            targets.MaskEntityListBySkillAndSort(ids, skill);
        };
        figures.Add($"the best of {Boars} targets", Figures.Milliseconds(best, rounds: 2000), "ms", "< 0.3");
        figures.Add($"all {Boars} filtered by their paths and sorted", Figures.Milliseconds(sortAll, rounds: 2000), "ms", "< 0.3");
        // Reads what the last round of sortAll left in the list.
        figures.Add("of them reachable", ids.Count, "");
        figures.Add("bytes allocated by both", Figures.BytesAllocated(best + sortAll), "bytes", "0");

        // The ids are used again behind the fence, so these creatures have to go first.
        Array.ForEach(all, EntityManager.GetInstance().RemoveEntity);
        MeasureFence(figures, best);
    }

    /// <summary>Their ground is cut off from that of the player, on which a search for a way would have to look everywhere.</summary>
    private static void MeasureFence(Figures figures, Action best)
    {
        Vector3 pen = s_start + new Vector3(0, 0, 9);
        // Four rows of five, 1 m apart around the middle of the pen: i = 0 stands at (-2, -1.5), i
        // = 19 at (2, 1.5).
        for (int i = 0; i < Fenced; i++)
            Add(UserId + 1 + i, EEntityType.NPC, pen + new Vector3(i % 5 - 2, 0, i / 5 - 1.5f), Boar);
        RunFor(seconds: 1);

        // Land with many holes, as between houses and trees.
        var random = new Random(1);
        var builder = new NavMeshBuilder(new NavBuildSettings());
        var (vertices, indices) = BenchLand.Make(MapMetres / Cell, Cell);
        // Six indices are the two triangles of one square. About one square in twelve is left out,
        // the same ones in each run because the seed is fixed.
        builder.AddTriangles(vertices, [.. indices.Chunk(6).Where(_ => random.Next(12) > 0).SelectMany(static square => square)]);
        Navigation.Use(builder.Build());
        // Offset and size of the four walls. They overlap at the corners, so the ring has no gap,
        // and the creatures stand well inside it.
        foreach (var (x, z, width, depth) in (ReadOnlySpan<(float, float, float, float)>)[(0, -4, 10, 1), (0, 4, 10, 1), (-4.5f, 0, 1, 9), (4.5f, 0, 1, 9)])
        {
            var fence = new SceneObject("fence").AddComponent<NavigationObstacle>();
            fence.Transform.Position = pen + new Vector3(x, 0, z);
            (fence.Size, fence.Carving) = (new Vector3(width, 60, depth), true);
        }

        Vector3 there = EntityManager.GetInstance().GetEntity(UserId + 1)!.position;
        figures.Add("search for a way behind a fence on a map of 2 km",
            Figures.Milliseconds(() => NavMeshController.NavMeshCalculatePath(s_start, there, NavAreas.All), rounds: 5), "ms", "< 1");
        figures.Add($"the best of {Fenced} targets behind it", Figures.Milliseconds(best, rounds: 2000), "ms", "< 1");
    }
}
