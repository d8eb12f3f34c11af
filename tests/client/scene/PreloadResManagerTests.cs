/*
 * Checks which effects stay preloaded through login, a skill load and a reconnect. The tables say
 * which effects the login, a skill and a task need, a package of templates supplies the prefabs,
 * and the test asks FxManager which names it holds. The steps build on one another, because the
 * managers keep their state between calls.
 */
using Client.Scene;
using Solen.Common;

namespace Tests;

public sealed class PreloadResManagerTests : IDisposable
{
    /// <summary>
    /// Skill 1 reaches slash by name through row 10, and spark and cursor through ids 20 and 21. Id
    /// 11 has no row and one effect_list is empty, so the load also has to cope with gaps.
    /// </summary>
    private const string Rows = """
        CfgSkillSheet 1 { skill_show_id: 10  move_skill_show_id: 11 }
        CfgSkillExpressSheet 10 {
          cast_animationFx { effect_list { effect { fx_Name: "slash" } }  effect_list {} }
          hit_animationFx { effectID_list: [20, 21] }
        }
        ConfEffect 20 { fx_Name: "spark" }
        ConfEffect 21 { fx_Name: "cursor" }
        """;

    private static readonly string[] s_effects = ["cursor", "slash", "spark", "herald"];

    private readonly ContentPackage _package = new();
    private readonly TableFixture _tables = new(Rows, ("preload_cfg", """
        CfgPreloadConfig {
          sta_fx_res: ["cursor"]  sta_creature_id: [0, 404]
          task_preload { task_id: 5 }
          task_preload { task_id: 5  status { task_status: 1  fx_res: ["herald"] } }
        }
        """));

    public void Dispose()
    {
        _tables.Dispose();
        _package.Dispose();
    }

    /// <summary>
    /// Follows the order of s_effects, not that of loading.
    /// </summary>
    private static string Kept => string.Join(' ', s_effects.Where(FxManager.GetInstance().IsPreload));

    [Fact]
    public void WhatTheLoginLoadsStaysAndWhatSkillsLoadGoesWithTheWorld()
    {
        foreach (string name in s_effects)
            _package.Add("prefab/fx/" + name, ContentPackage.Template(name));
        _package.Start();
        var preloads = PreloadResManager.GetInstance();
        preloads.LoginPreloadRes();
        preloads.PreLoadSkillRes(1);
        Assert.Equal("cursor slash spark", Kept);

        // Skill 1 asked for cursor too, yet it stays because the login had loaded it.
        preloads.OnReConnect();
        Assert.Equal("cursor", Kept);
        preloads.PreLoadSkillRes(1);
        Assert.Equal("cursor slash spark", Kept);

        // An entry without states hides none that has some.
        preloads.OnTaskPreloadRes(5, 1);
        RunUntil(() => ContentPackage.StateOf("prefab/fx/herald") == EResStateType.EResState_Loaded);
    }
}
