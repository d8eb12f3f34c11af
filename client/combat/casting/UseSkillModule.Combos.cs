using System.Runtime.InteropServices;
using PBProto;
using static PBProto.EAttackKeyType;

namespace Client.Combat;

// The attack keys. The whole sequence pressed so far names the skill that a press casts. Times are on the unscaled clock.
public sealed partial class UseSkillModule
{
    private readonly List<EAttackKeyType> mInputList = [];
    private readonly List<EAttackKeyType> m_AttackKeyList = [];
    private double mInputTime;

    private static CfgOccuSkillList? OccupationSkills
        => User is { } user ? SheetCfgManager.GetInstance().GetSheetConfigByID<CfgOccuSkillList>(user.Occupation) : null;
    private static CfgSkillComboGroup? ComboGroup => GetComboGroupConf(OccupationSkills, SkillSlotMgr.GetInstance().GetComboGroupId());

    private float SinceInput => (float)(Time.UnscaledNow - mInputTime);

    public List<EAttackKeyType> GetInputList() => mInputList;

    public double GetInputTime() => mInputTime;

    /// <summary>A key that does not continue the combo begins a new one.</summary>
    public void OnAttackKeyInput(EAttackKeyType attackKey, bool autoFight)
    {
        if (!m_OwnerEntity.IsUser())
            return;
        if (attackKey == EAttackKey_Jump)
        {
            Jump();
            return;
        }

        int skillId = GetComboSkillId(attackKey);
        if (skillId == 0)
        {
            ClearCombo();
            skillId = GetComboSkillId(attackKey);
        }
        NormalCastSkill(SkillRows.Of(skillId), attackKey, buffReminder: !autoFight, autoFight, isBurstsShot: false);
    }

    public void AddCombo(EAttackKeyType attackKey)
    {
        mInputList.Add(attackKey);
        mInputTime = Time.UnscaledNow;
        if (GetCfgSkillCombo(mInputList) is { loop: true })
            mInputList.RemoveAt(0);
        AnnounceCombo();
    }

    public void ClearCombo()
    {
        if (mInputList.Count == 0)
            return;

        mInputList.Clear();
        AnnounceCombo();
    }

    public void UpdateCombo()
    {
        if (mInputList.Count == 0 || Settings.GetFightCombo() is not { } timing)
            return;

        if (SinceInput > timing.clear_combo_time
            || (SinceInput > timing.success_disappear_time && GetComboSkillId(EAttackKey_0) == 0 && GetComboSkillId(EAttackKey_1) == 0))
            ClearCombo();
    }

    /// <summary>The skill with which this key continues the combo now; 0 for none.</summary>
    public int GetComboSkillId(EAttackKeyType attackKey)
        => ComboAfter(mInputList, attackKey) is { } step && SkillSlotMgr.GetInstance().IsComboUnlock(step.skill_id)
            && (mInputList.Count == 0 || SinceInput <= step.valid_time) ? step.skill_id : 0;

    /// <summary>The skill that a press of this key would cast, also as the start of a new combo.</summary>
    public int GetComboNextSkillId(EAttackKeyType nextKey) => GetComboSkillId(nextKey) is not 0 and var skillId ? skillId : ComboOf([nextKey])?.skill_id ?? 0;

    public string GetComboNextSkillIcon(EAttackKeyType nextKey) => SkillRows.Of(GetComboNextSkillId(nextKey))?.ui_info?.icon ?? "";

    public CfgSkillSheet? getNormalAttackSheet(EAttackKeyType attackKeyType) => SkillRows.Of(ComboOf([attackKeyType])?.skill_id ?? 0);

    public CfgSkillCombo? GetCfgSkillCombo(List<EAttackKeyType>? keys) => keys == null ? null : ComboOf(CollectionsMarshal.AsSpan(keys));

    /// <summary>No attack key leads on from these.</summary>
    public bool IsComboComplete(List<EAttackKeyType> keys) => ComboAfter(keys, EAttackKey_0) == null && ComboAfter(keys, EAttackKey_1) == null;

    public static CfgSkillComboGroup? GetComboGroupConf(CfgOccuSkillList? occupation, int groupId)
    {
        foreach (var group in CollectionsMarshal.AsSpan(occupation?.combo_group))
        {
            if (group.id == groupId)
                return group;
        }
        return null;
    }

    private CfgSkillCombo? ComboAfter(List<EAttackKeyType> keys, EAttackKeyType next)
    {
        m_AttackKeyList.Clear();
        m_AttackKeyList.AddRange(keys);
        m_AttackKeyList.Add(next);
        return GetCfgSkillCombo(m_AttackKeyList);
    }

    private static CfgSkillCombo? ComboOf(ReadOnlySpan<EAttackKeyType> keys)
    {
        foreach (var combo in CollectionsMarshal.AsSpan(ComboGroup?.combo))
        {
            if (keys.SequenceEqual(CollectionsMarshal.AsSpan(combo.attack_key)))
                return combo;
        }
        return null;
    }

    private static void AnnounceCombo() => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_SkillComboChange, isImmediately: false);

    private void Jump()
    {
        var owner = m_OwnerEntity;
        var state = owner.m_MoveModule.jumpStateType;

        // A leap has a height of its own. After its landing the jump would go on from high up.
        if (owner.m_MoveModule.isQingGong)
            return;
        if (state == EJumpStateType.EJumpState_Two || !owner.mStateManager.CanMove(EMoveStateType.Normal, only_user: true) || !owner.m_BuffModule.IsCanMove())
            return;
        if ((Asked.Running ?? SkillRows.Of(owner.m_SkillModule.m_SkillLogicID)) is { jump_break: false })
            return;

        owner.m_MoveModule.JumpUp(state == EJumpStateType.EJumpState_Normal ? EJumpStateType.EJumpState_One : EJumpStateType.EJumpState_Two);

        // One who slides down a slope stays on the ground, and must not jump on the others' screens.
        if (owner.m_MoveModule.jumpStateType == state)
            return;
        EntityMsgHandler.SendJumpRequest();
        ClearCombo();
        AddCombo(EAttackKey_Jump);
    }
}
