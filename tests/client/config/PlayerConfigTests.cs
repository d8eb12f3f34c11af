/*
 * Checks lookups that work out an answer from several entries: inherited states, body scales,
 * weapon visibility and texts with placeholders. Each test first builds a TableFixture with just
 * the tables it needs and keeps it until the end of the method, because the code under test reads
 * the shared databases. ConfFSMUtils holds results in static state beyond that, so its test clears
 * it before and after.
 */
using Client.Config;

namespace Tests;

public sealed class PlayerConfigTests
{
    [Fact]
    public void StateMachinesInheritFromSmallerIdsAndOnlyWhatTheyLack()
    {
        // A base counts only if its id is smaller. 7010 has jump, takes limp from 7008 and,
        // through it, stand from 7005; walk is left out because state type 2 is already there, and
        // never because 7012 is larger than both machines that name it.
        using var fixture = new TableFixture("""
            ConfFSMInfo 7005 { stateList { stateType: 1 animation: "stand" } stateList { stateType: 2 animation: "walk" } }
            ConfFSMInfo 7008 { basic_ids: [7005, 7012] stateList { stateType: 2 animation: "limp" } }
            ConfFSMInfo 7010 { basic_ids: [7008, 7012] stateList { stateType: 3 animation: "jump" } }
            ConfFSMInfo 7012 { stateList { stateType: 9 animation: "never" } }
            """, ("state_map_config", "CfgStateMapConfig { state_map { id: 4 state { state_type: 1 target_type: 2 } state { state_type: 1 target_type: 3 } } }"));
        ConfFSMUtils.ClearConfig();

        var machine = ConfFSMUtils.GetConFsmInfo(7010)!;
        Assert.Equal(["jump", "limp", "stand"], machine.stateList.Select(state => state.animation));
        Assert.Null(ConfFSMUtils.GetConFsmInfo(7999));
        // Merging by hand follows the same rule: walk of 7005 gives way to limp of 7008. The names
        // are sorted because their order does not matter here.
        Assert.Equal(["limp", "stand"], ConfFSMUtils.MergeConfFSMInfo(ConfFSMUtils.GetConFsmInfo(7005), 7008)!.stateList.Select(state => state.animation).Order());
        // Map 4 lists state 1 twice and the last target, 3, wins. A state without an entry, or a
        // map that does not exist, gives the state back unchanged.
        Assert.Equal((3, 2, 1), (ConfFSMUtils.GetModifyState(4, 1), ConfFSMUtils.GetModifyState(4, 2), ConfFSMUtils.GetModifyState(5, 1)));
        ConfFSMUtils.ClearConfig();
    }

    [Fact]
    public void PlayersAreFoundByTheLowByteOfTheirOccupation()
    {
        using var fixture = new TableFixture("", ("role_templete_cfg", """
            CfgPlayerTempleteConfig {
              player_info {
                style: 3
                gender_info { gender: 1 weapon_occu: 259 bone: "hero_characterbase" }
                gender_info { gender: 2 weapon_occu: 259 bone: "heroine_characterbase" }
                figure { part_index: 2 min: 0.8 max: 1.2 }
                figure { part_index: 4 min: 1 max: 1 }
              }
              ani_info { weapon_occu: 7 animation: ["sit"] xp_animation: ["storm"] }
              hide_weapon_ani: ["swim"]
              disable_dbone_part { part_name: "cape" animation: ["roll"] }
            }
            """), ("chuangjue", """
            CfgCreatePlayerConfig {
              select_info {
                index: 1
                ani_info { animation: "default" }
                occu_ani_info { occu_id: 2 animation: "two" }
                occu_ani_info { gender: 1 animation: "any man" }
                occu_ani_info { occu_id: 3 animation: "three" }
              }
            }
            """));
        var players = new PlayerConfigManager();

        // 0x103 is 259 and its low byte 3 is the style. The model name is the bone name without
        // "_characterbase".
        Assert.Equal(("hero", "heroine"), (players.GetPlayerFaceExpressionModelName(0x103), players.GetPlayerFaceExpressionModelName(0x103, gender: 2)));
        // The result is the place of the scale between min and max: (1 - 0.8) / (1.2 - 0.8) = 0.5.
        // Values outside stop at 0 or 1, and a part with min equal to max, or without a figure,
        // gives 0. Rounding hides float errors.
        Assert.Equal([0.5f, 1, 1, 0, 0, 0], new[] { (2, 1f), (2, 1.2f), (2, 1.3f), (2, 0.7f), (4, 1f), (9, 1f) }
            .Select(part => MathF.Round(players.CalcPartBoneScaleOffset(0x103, part.Item1, part.Item2), 4)));
        Assert.Equal(0.5f, players.CalcPartBoneScaleOffset(8, 2, 1));
        // The flag picks the list that hides the weapon: xp_animation when true, animation when
        // false. Occupation 1 has no entry of its own, yet swim hides its weapon through
        // hide_weapon_ani.
        Assert.Equal((false, true, false, false, true), (players.GetWeaponActive(7, false, "sit"), players.GetWeaponActive(7, true, "sit"),
            players.GetWeaponActive(7, true, "storm"), players.GetWeaponActive(1, false, "swim"), players.GetWeaponActive(1, false, "sit")));
        Assert.Equal((false, true), (players.CheckDynamicBone(3, "roll", "cape"), players.CheckDynamicBone(3, "roll", "hair")));

        var info = players.GetSelectPlayerInfo(1);
        // The first fitting entry wins, and a gender or occupation left out fits everyone:
        // occupation 3 with gender 1 gets "any man" although "three" would fit too. The default is
        // used when none fits.
        Assert.Equal(["any man", "default", "two"], new[] { (3, 1), (0, 0), (2, 2) }.Select(who => players.GetSelectPlayerAniInfo(info, who.Item1, who.Item2, 0)!.animation));
    }

    [Fact]
    public void TextsFallBackToTheirKeys()
    {
        using var fixture = new TableFixture("", ("static_string", """
            CfgStaticString {
              info { key: "FormatTimeHour" value: "{0}h {1}m {2}s" }
              info { key: "FormatTimeHour" value: "second" }
              info { key: "FormatTimeDay" value: "{0}d {1}h" }
              info { key: "FormatTimeMinute" value: "{0}m {1}s" }
              info { key: "FormatTimeSecond" value: "{0}s" }
            }
            """));
        var texts = StaticStringManager.GetInstance();
        // Only the static_string type falls back to the key itself; the skill type gives an empty
        // text.
        Assert.Equal(("unknown", "", ""), (texts.GetStaticString(EStaticStringType.static_string, "unknown"),
            texts.GetStaticString(EStaticStringType.static_string_skill, "unknown"), texts.GetStaticString(EStaticStringType.static_string, "")));

        // A larger unit starts only above its length, so exactly 86400 is still 24h and exactly 60
        // is 60s. 90000 is 86400 + 3600, hence 1d 1h. Of the two FormatTimeHour entries the first
        // is used.
        int[] durations = [3661, 90000, 86400, 3600, 60, 59];
        Assert.Equal(["1h 1m 1s", "1d 1h", "24h 0m 0s", "60m 0s", "60s", "59s"], durations.Select(Client.Core.TimeManager.GetTimeFormat1));
    }
}
