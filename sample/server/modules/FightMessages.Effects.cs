using Client.Combat;
using PBProto;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static PBProto.FIGHT_MOD_MSGID;

namespace Sample.Server;

// The part for the effects of skills besides damage: they show a warning during the cast, give buffs, and are stronger against certain elements.
public sealed partial class FightMessages
{
    private const int ControlBuff = 4;

    /// <summary>Shows where the skill will hit, and draws a line from the caster to its target.</summary>
    private void Threaten(WorldEntity caster, Cast cast)
    {
        CfgSkillSheet skill = cast.Skill;
        if (skill.target_action_info is [{ early_warning: true, early_warning_fx_id: var mark, delay_ms: var delay }, ..])
            Report(caster, Action(EFightAction_EarlyWarning, caster, mark, caster.Id, 0, 0, 0, skill.sing_ms + delay,
                (long)EWarningAreaType.CircleOnCaster, (long)(WhirlRadius(skill) * 1000), 0, 0, 0, 0, 0));
        if (cast.Target == null || EffectsOf(skill, "line").FirstOrDefault() is not [var row, ..])
            return;

        var line = new PBSkillLine { line_id = caster.Id, sheet_id = row, begin_entity_id = caster.Id, end_entity_id = cast.Target.Id };
        World.Tell(caster, MSGID_FIGHT_ADD_SKILL_LINE_NOTIFY, new PBMsgFightAddSkillLineNotify { line = line });
        World.After(Seconds(skill.sing_ms),
            () => World.Tell(caster, MSGID_FIGHT_REMOVE_SKILL_LINE_NOTIFY, new PBMsgFightRemoveSkillLineNotify { line_id = caster.Id }));
    }

    /// <summary>Gives an entity a buff. It is also stored in the entity's data for players who see the entity later.</summary>
    public void GiveBuff(WorldEntity from, WorldEntity to, int row, long milliseconds)
    {
        const int Stacks = 1, Active = 1;
        Forget(to, row);
        (to.Data.buff_list ??= new PBBuffList()).entity_buff.Add(new PBEntityBuff
        {
            identify_id = row, buff_id = row, end_time = milliseconds, all_time = milliseconds, buff_num = Stacks, active_flag = true, src_id = from.Id,
        });
        Report(to, Action(EFightAction_BuffAdd, from, to.Id, row, row, milliseconds, milliseconds, Stacks, Active));
    }

    public void TakeBuff(WorldEntity entity, int row)
    {
        Forget(entity, row);
        Report(entity, Action(EFightAction_BuffRemove, entity, row));
    }

    private static void Forget(WorldEntity entity, int row) => entity.Data.buff_list?.entity_buff.RemoveAll(buff => buff.identify_id == row);

    private void AddBuffs(CfgSkillSheet skill, WorldEntity caster, Fighter struck)
    {
        foreach (int[] effect in EffectsOf(skill, "buff"))
            if (effect is [var row, var milliseconds])
                AddBuff(caster, struck, row, milliseconds);
    }

    private void AddBuff(WorldEntity caster, Fighter struck, int row, int milliseconds)
    {
        double end = struck.BuffEnds[row] = _clock + Seconds(milliseconds);
        if (GameData.Row<CfgBuffSheet>(row)?.buff_type == ControlBuff)
        {
            Break(struck, EFightAction_AbortSkill);
            if (IsMonster(struck.Entity))
                (struck.HeldUntil, struck.Entity.Walk) = (Math.Max(struck.HeldUntil, end), null);
        }

        GiveBuff(caster, struck.Entity, row, milliseconds);
        World.After(Seconds(milliseconds), () =>
        {
            if (struck.BuffEnds.GetValueOrDefault(row) != end)
                return;
            struck.BuffEnds.Remove(row);
            TakeBuff(struck.Entity, row);
        });
    }

    /// <summary>Returns whether an entity has a buff under which the skill can't be used.</summary>
    private static bool IsHeld(WorldEntity entity, CfgSkillSheet skill) => entity.Data.buff_list?.entity_buff.Exists(buff =>
        GameData.Row<CfgBuffSheet>(buff.buff_id) is { buff_type: ControlBuff, buff_param.buff_param1: var effect } && (skill.canntbe_mask & 1 << effect) != 0) == true;

    private static bool Counters(WorldEntity attacker, WorldEntity victim) => victim.Data.element != EElementType.EElement_Null
        && GameData.Document<CfgElementConfig>("element_config")?.element_config.Find(element => element.id == (int)attacker.Data.element)?.ke_element_id
            == (int)victim.Data.element;

    // Returns the effects of a type with their numbers. An effect is written as "buff 1 1500".
    private static IEnumerable<int[]> EffectsOf(CfgSkillSheet skill, string kind)
        => from info in skill.target_action_info
           from effect in info.action_info
           let words = effect.action_type.Split(' ')
           where words[0] == kind
           select words.Skip(1).Select(int.Parse).ToArray();
}
