/*
 * Picks a skill by running candidates through Beats, which lets a slot win only if its priority is
 * higher than the best so far and CheckSkill accepts it; the winner is carried along in a
 * SlotChoice. GetAutoSkillSlot feeds it the bar, the slots from the settings and the skills that
 * the scripts offer, and falls back on switching the specialisation when nothing wins.
 * GetAutoTankSkillSlot uses the same contest on the bar alone. AutoCombo stands apart: it draws an
 * attack key by weight and presses it, provided that the resulting skill can be cast.
 */
using System.Runtime.InteropServices;
using PBProto;

namespace Client.Combat;

// Which skill the automatic fight casts next. It never shows a message.
public sealed partial class UseSkillModule
{
    /// <summary>The slot that switches the specialisation.</summary>
    private const int SwitchSlot = 5;
    /// <summary>
    /// The dragon's skills use the indexes 1 to DragonSlots of m_OfferedSlots and the treasure's
    /// uses 0, so the array needs one slot more than this number.
    /// </summary>
    private const int DragonSlots = 2;

    /// <summary>For the skills that the scripts offer: the treasure's, then the dragon's.</summary>
    private readonly SkillSlot[] m_OfferedSlots = [new(), new(), new()];

    /// <summary>The usable slot of the highest priority.</summary>
    /// <param name="useSkill">False leaves out all slots of the bar but the first.</param>
    /// <param name="targetId">The target of the last slot that was tried.</param>
    public SkillSlot? GetAutoSkillSlot(bool useSkill, out int targetId)
    {
        // With nothing chosen yet the priority to beat is -1, so a skill of priority 0 can win.
        // Ties stay with the earlier slot: of 3, 5 and 5 the first 5 is kept, which makes the
        // order of the steps below matter.
        var best = new SlotChoice();
        // useSkill limits this loop only. The slots from the settings and the offered skills are
        // tried either way.
        for (int slot = 0; slot < (useSkill ? SkillSlotMgr.SKILL_COUNT : 1); slot++)
            TryBarSlot(slot, ref best);
        foreach (int slot in CollectionsMarshal.AsSpan(Settings.GetAutoFightSkillSlot()))
            TryBarSlot(slot, ref best);

        if (LogicUserAutoFightState.s_autoQiBao)
            TryOffered(m_OfferedSlots[0], CallLuaMethodManager.GetQiBaoSlotSkill(), ref best);
        for (int dragon = 1; LogicUserAutoFightState.s_autoLongHou && dragon <= DragonSlots; dragon++)
            TryOffered(m_OfferedSlots[dragon], CallLuaMethodManager.GetDragonSlotSkill(dragon), ref best);

        targetId = best.TargetId;
        // The switch is considered only when no skill has won; TryBarSlot leaves its slot out for
        // that reason.
        return best.Slot ?? SwitchingSlot();
    }

    /// <summary>
    /// Unlike GetAutoSkillSlot it asks neither the player's automatic settings nor the scripts
    /// about a slot, and it does not treat the switching slot apart.
    /// </summary>
    public SkillSlot? GetAutoTankSkillSlot(bool useSkill, out int targetId)
    {
        var best = new SlotChoice();
        for (int number = 0; number < (useSkill ? SkillSlotMgr.SKILL_COUNT : 1); number++)
        {
            if (SlotAt(number) is { } slot && Beats(slot, ref best))
                best.Slot = slot;
        }
        targetId = best.TargetId;
        return best.Slot;
    }

    /// <summary>The slot's skill can be cast now, has a target, and is of use.</summary>
    public bool CheckSkill(SkillSlot? slot, out int targetId)
    {
        targetId = 0;
        var gauges = m_OwnerEntity.m_PropertyModule;
        if (slot?.GetConfSkill() is not { shield_auto: false } skill)
            return false;
        // A threshold below 1 sets no limit. Health must not be above its threshold and energy not
        // below: with 500 and 30, a health of 501 or an energy of 29 rules the skill out, while
        // 500 and 30 pass.
        if ((skill.hp_threshold >= 1 && gauges.currentHp > skill.hp_threshold) || (skill.ep_threshold >= 1 && gauges.CurEP < skill.ep_threshold))
            return false;
        if (!IsCanCastSkill(skill, buff_reminder: false, ep_reminder: false) || !IsCanCastSkillNow(skill))
            return false;

        targetId = Targets.GetTargetBySkill(m_OwnerEntity.m_EntityID, skill, autoFight: true);
        // Target id 0 means that none was found. Healing skills must also have somebody to heal;
        // for the others a target is enough.
        return targetId != 0 && skill.skill_tag switch
        {
            ESkillTagType.ESkillTag_HealMulti => hasAutoHealTarget(),
            ESkillTagType.ESkillTag_HealSingle => UserTargetMgr.NeedsHealing(EntityManager.GetInstance().GetEntity<CharacterEntity>(targetId))
                || hasAutoHealTarget(),
            _ => true,
        };
    }

    /// <summary>Presses an attack key, drawn by the weights that the combo so far gives. False when that would cast nothing.</summary>
    public bool AutoCombo()
    {
        // The key is drawn once per call. If its skill fails the tests, no other key is tried
        // until the next call.
        if (DrawKey(GetAutoCombo()) is not { } key || SkillRows.Of(GetComboNextSkillId(key)) is not { } skill)
            return false;
        if (Targets.GetTargetBySkill(m_OwnerEntity.m_EntityID, skill, autoFight: false) == 0
            || !IsCanCastSkill(skill, buff_reminder: false, ep_reminder: false))
            return false;

        OnAttackKeyInput(key, autoFight: true);
        return true;
    }

    public bool hasAutoHealTarget() => EntityManager.GetInstance().hasAutoHealTarget(Settings.GetAutoHealDistance());

    /// <summary>No skill of the other specialisations is cooling down.</summary>
    public bool IsNextSpecSkillCDEnd()
    {
        // When the player or the occupation's skills are unknown, the answer is no, which also
        // keeps ShouldSwitchSpec from switching.
        if (User is not { } user || OccupationSkills is not { } occupation)
            return false;

        foreach (var spec in occupation.spec)
        {
            // For the player's current specialisation the condition fails at once, so its skills
            // are passed over.
            for (int i = 0; spec.spec_id != user.GetSpecId() && i < spec.skill.Count; i++)
            {
                if (IsInCDStatus(SkillRows.Of(spec.skill[i].skill_id)))
                    return false;
            }
        }
        return true;
    }

    /// <summary>
    /// The combo that the keys so far have made comes first; if there is none, or it has no table,
    /// the group's table is used.
    /// </summary>
    private CfgSkillAutoComobo? GetAutoCombo() => GetCfgSkillCombo(mInputList)?.auto_combo ?? ComboGroup?.auto_combo;

    private static EAttackKeyType? DrawKey(CfgSkillAutoComobo? table)
    {
        var entries = CollectionsMarshal.AsSpan(table?.input_weight);
        int total = 0;
        foreach (var entry in entries)
            total += entry.weight;

        // Each entry takes a stretch as long as its weight. With weights 30, 50 and 20 a draw of
        // 45 passes the first, leaves 15 and falls into the second. A missing or empty table ends
        // in null.
        int drawn = GameRandom.Range(0, total);
        foreach (var entry in entries)
        {
            if (drawn < entry.weight)
                return entry.attack_key;
            drawn -= entry.weight;
        }
        return null;
    }

    /// <summary>
    /// Goes by the slot's own number, not its place in the list, so gaps give null.
    /// </summary>
    private SkillSlot? SlotAt(int number) => SkillSlotMgr.GetInstance().GetSkillDataBySlot(m_OwnerEntity.m_EntityID, number);

    private void TryBarSlot(int number, ref SlotChoice best)
    {
        if (number != SwitchSlot && SlotAt(number) is { } slot && LogicUserAutoFightState.isSlotSkillCanAuto(number, slot.GetConfSkill())
            && Beats(slot, ref best) && CallLuaMethodManager.IsSlotSkillAutoUse(number))
            best.Slot = slot;
    }

    private void TryOffered(SkillSlot slot, int skillId, ref SlotChoice best)
    {
        // The scripts return 0 when they offer nothing.
        if (skillId == 0)
            return;

        // The same object is filled again at each choice, so a slot returned earlier changes its
        // skill with the next call.
        slot.Init(skillId, slot: -1, left_count: 1, existTime: 0, disappearTime: 0, restoreTime: 0);
        if (Beats(slot, ref best))
            best.Slot = slot;
    }

    /// <summary>The priority comes first, as it saves the search for a target.</summary>
    private bool Beats(SkillSlot slot, ref SlotChoice best)
        => slot.GetConfSkill()?.priority > (best.Slot?.GetConfSkill()?.priority ?? -1) && CheckSkill(slot, out best.TargetId);

    /// <summary>
    /// Asks only whether the switching skill can be cast, not CheckSkill, so it needs no target.
    /// </summary>
    private SkillSlot? SwitchingSlot()
        => ShouldSwitchSpec() && SlotAt(SwitchSlot) is { } slot && IsCanCastSkill(slot.GetConfSkill(), buff_reminder: false, ep_reminder: false) ? slot : null;

    private bool ShouldSwitchSpec()
    {
        if (!LogicUserAutoFightState.s_autoSwitch || m_OwnerEntity is not UserEntity user || !user.IsReallyFighting())
            return false;
        // A healer switches when need and specialisation disagree: somebody to heal outside the
        // healing one, or nobody to heal within it.
        if (user.IsHealOccu())
            return hasAutoHealTarget() != user.IsHealSpec();
        return EntityManager.GetInstance().GetEntity<CharacterEntity>(Targets.mTargetId) is { mCanAttack: true } target
            && target.m_BuffModule.IsCanAttacked() && IsNextSpecSkillCDEnd();
    }

    /// <summary>
    /// A mutable struct, so it must be passed by ref; a copy would lose the choice.
    /// </summary>
    private struct SlotChoice
    {
        public SkillSlot? Slot;
        public int TargetId;
    }
}
