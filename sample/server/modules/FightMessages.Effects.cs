using Client.Combat;
using PBProto;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static PBProto.FIGHT_MOD_MSGID;

namespace Sample.Server;

// What a skill does besides hurting: it threatens while it is sung, leaves buffs behind, and harms the element that it counters.
public sealed partial class FightMessages
{
    private const int ControlBuff = 4;

    /// <summary>Shows where the skill will strike, and ties the caster to its target.</summary>
    private void Threaten(WorldEntity caster, Cast cast)
    {
        CfgSkillSheet skill = cast.Skill;
        if (skill.target_action_info is [{ early_warning: true, early_warning_fx_id: var mark }, ..])
            Report(caster, Action(EFightAction_EarlyWarning, caster, mark, caster.Id, 0, 0, 0, skill.sing_ms,
                (long)EWarningAreaType.CircleOnCaster, (long)(WhirlRadius(skill) * 1000), 0, 0, 0, 0, 0));
        if (cast.Target == null || EffectsOf(skill, "line").FirstOrDefault() is not [var row, ..])
            return;

        var line = new PBSkillLine { line_id = caster.Id, sheet_id = row, begin_entity_id = caster.Id, end_entity_id = cast.Target.Id };
        World.Tell(caster, MSGID_FIGHT_ADD_SKILL_LINE_NOTIFY, new PBMsgFightAddSkillLineNotify { line = line });
        World.After(Seconds(skill.sing_ms),
            () => World.Tell(caster, MSGID_FIGHT_REMOVE_SKILL_LINE_NOTIFY, new PBMsgFightRemoveSkillLineNotify { line_id = caster.Id }));
    }

    private void AddBuffs(CfgSkillSheet skill, WorldEntity caster, Fighter struck)
    {
        foreach (int[] effect in EffectsOf(skill, "buff"))
            if (effect is [var row, var milliseconds])
                AddBuff(caster, struck, row, milliseconds);
    }

    private void AddBuff(WorldEntity caster, Fighter struck, int row, int milliseconds)
    {
        const int Stacks = 1, Active = 1;
        double end = struck.BuffEnds[row] = _clock + Seconds(milliseconds);
        if (GameData.Row<CfgBuffSheet>(row)?.buff_type == ControlBuff && IsMonster(struck.Entity))
        {
            Break(struck, EFightAction_AbortSkill);
            (struck.HeldUntil, struck.Entity.Walk) = (Math.Max(struck.HeldUntil, end), null);
        }

        Report(struck.Entity, Action(EFightAction_BuffAdd, caster, struck.Entity.Id, row, row, milliseconds, milliseconds, Stacks, Active));
        World.After(Seconds(milliseconds), () =>
        {
            if (struck.BuffEnds.GetValueOrDefault(row) != end)
                return;
            struck.BuffEnds.Remove(row);
            Report(struck.Entity, Action(EFightAction_BuffRemove, struck.Entity, row));
        });
    }

    private static bool Counters(WorldEntity attacker, WorldEntity victim) => victim.Data.element != EElementType.EElement_Null
        && GameData.Document<CfgElementConfig>("element_config")?.element_config.Find(element => element.id == (int)attacker.Data.element)?.ke_element_id
            == (int)victim.Data.element;

    // Written as "buff 1 1500".
    private static IEnumerable<int[]> EffectsOf(CfgSkillSheet skill, string kind)
        => from info in skill.target_action_info
           from effect in info.action_info
           let words = effect.action_type.Split(' ')
           where words[0] == kind
           select words.Skip(1).Select(int.Parse).ToArray();
}
