using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Script;
using static Bench.SceneGame;

namespace Bench;

/// <summary>What choosing a target costs in the running client, with 60 boars around the player on the meadow.</summary>
public sealed class TargetsBenchmark : IBenchmark
{
    private const int Meadow = 1002;
    private const int Boar = 2001;
    private const int Cut = 101;
    private const int Boars = 60;

    private static readonly Vector3 s_start = new(70, 10, 30);

    public void Run(Figures figures)
    {
        using var game = new SceneGame(Meadow, s_start);
        AppFacade.Instance.GetManager<LuaManager>(nameof(LuaManager))!
            .LoadLuaContent("function CallMethodFromCS.GetUserRelationType(id) return id > 1 and 2 or 0 end", "targets");

        int[] all = [.. Enumerable.Range(UserId + 1, Boars)];
        foreach (int id in all)
            Add(id, EEntityType.NPC, s_start + new Vector3(MathF.Cos(id), 0, MathF.Sin(id)) * (2 + id * 0.2f), Boar);
        RunFor(seconds: 1);

        var (targets, skill, ids) = (UserTargetMgr.GetInstance(), SkillRows.Of(Cut), new List<int>(Boars));
        Action best = () => targets.GetTargetBySkill(UserId, skill, autoFight: false);
        Action sortAll = () =>
        {
            ids.Clear();
            ids.AddRange(all);
            targets.MaskEntityListBySkillAndSort(ids, skill);
        };
        figures.Add($"the best of {Boars} targets", Figures.Milliseconds(best, rounds: 2000), "ms", "< 0.3");
        figures.Add($"all {Boars} filtered by their paths and sorted", Figures.Milliseconds(sortAll, rounds: 2000), "ms", "< 0.3");
        figures.Add("of them reachable", ids.Count, "");
        figures.Add("bytes allocated by both", Figures.BytesAllocated(best + sortAll), "bytes", "0");
    }
}
