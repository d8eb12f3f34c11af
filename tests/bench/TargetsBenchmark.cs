using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Watched;

namespace Bench;

/// <summary>What choosing a target costs in the running client, with 60 boars around the player on the meadow.</summary>
public sealed class TargetsBenchmark : IBenchmark
{
    private const int Meadow = 1002;
    private const int Boar = 2001;
    private const int Cut = 101;
    private const int UserId = 1;
    private const int Boars = 60;

    private static readonly Vector3 s_start = new(70, 10, 30);

    public void Run(Figures figures)
    {
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        using var game = new SampleGame();
        game.StartClient();
        Drawing.IsOn = false;
        RunUntil(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        Add(UserId, EEntityType.User, s_start);
        GameSceneManager.GetInstance().LoadScene(Meadow, s_start, s_start);
        RunUntil(() => !UILoadingPanel.s_IsLoading);
        AppFacade.Instance.GetManager<LuaManager>(nameof(LuaManager))!
            .LoadLuaContent("function CallMethodFromCS.GetUserRelationType(id) return id > 1 and 2 or 0 end", "targets");

        int[] all = [.. Enumerable.Range(UserId + 1, Boars)];
        foreach (int id in all)
            Add(id, EEntityType.NPC, s_start + new Vector3(MathF.Cos(id), 0, MathF.Sin(id)) * (2 + id * 0.2f));
        double until = Time.RealSinceStart + 1;
        RunUntil(() => Time.RealSinceStart > until);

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
        FrameLoop.Quit();
    }

    private static void Add(int id, EEntityType kind, Vector3 place) => EntityManager.GetInstance().AddEntity(id, kind, new PBEntityData
    {
        entity_id = id, entity_type = (uint)kind, sheet_id = Boar, can_select = true, pos = new PBPosition { x = place.X, y = place.Y, z = place.Z },
    });

    private static void RunUntil(Func<bool> reached)
    {
        for (double deadline = Time.RealSinceStart + 90; !reached(); Thread.Sleep(1))
        {
            if (Time.RealSinceStart > deadline)
                throw new TimeoutException("The client did not get there.");
            FrameLoop.RunFrame(1 / 60.0);
        }
    }
}
