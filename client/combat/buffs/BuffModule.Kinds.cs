/*
 * Works out from the owner's buffs the taunt target, the player's shape and skill change, the
 * hidden pet and the ban on qinggong, and answers queries about skill slots and ranges. OnUpdate
 * calls FollowKinds when the list was flagged as changed, after the control effects. Each result
 * is recomputed from the whole list, so overlapping buffs need no counting. The list is newest
 * first, so the first match is the newest.
 */
namespace Client.Combat;

// What single kinds of buffs switch on. It is worked out from all that are there whenever one has come or gone.
public sealed partial class BuffModule
{
    /// <summary>
    /// Values of buff_param3 in a range row: they say whether buff_param2 is compared with the
    /// skill's id or its type.
    /// </summary>
    private const int RangeBySkillID = 0, RangeBySkillType = 1;
    private const int TankMovement = 1;

    private int mTauntTargetId;

    /// <summary>The buff whose shape a player has taken.</summary>
    private EntityBuffInfo? m_Shape;

    public int GetTauntTargetId() => mTauntTargetId;

    /// <summary>The skill that a buff has put into a slot of the skill bar, or 0.</summary>
    public int getCoexistSkill(int slotId)
        => Newest(slotId, static (buff, slot) => buff.kind == EBuffType.BUFF_TYPE_COEXIST_SKILL && buff.m_CfgBuffSheet.buff_param?.buff_param1 == slot)
            ?.m_CfgBuffSheet.buff_param?.buff_param2 ?? 0;

    /// <summary>
    /// Adds the newest change for the skill's id to the newest for its type. With +2 and an older
    /// +5 on the id and +3 on the type, the result is 2 + 3 = 5.
    /// </summary>
    public float GetBuffModifyRange(CfgSkillSheet? skill)
        => skill == null ? 0 : RangeChange(RangeBySkillID, skill.id) + RangeChange(RangeBySkillType, skill.skill_type);

    public static bool GetSkillChangeRangeInfo(CfgBuffSheet? row, out int skillID, out float changeRange, out int idType)
    {
        // A null row, another kind or missing parameters give false and zeros. Callers must test
        // the result, as 0 is also RangeBySkillID.
        var param = row?.buff_type == (int)EBuffType.BUFF_TYPE_CHANGE_ATTACK_RANGE ? row.buff_param : null;
        (skillID, changeRange, idType) = (param?.buff_param2 ?? 0, param?.buff_param1 ?? 0, param?.buff_param3 ?? 0);
        return param != null;
    }

    private static bool IsTransformer(CfgBuffSheet row) => row.buff_type == (int)EBuffType.BUFF_TYPE_TRANSFORMER;

    private static bool ChangesSkills(CfgBuffSheet row)
        => row.buff_type == (int)EBuffType.BUFF_TYPE_CHANGE_SKILL || (IsTransformer(row) && row.bianshen is { change_skill: true });

    // Changes of one range do not add up: the newest counts.
    private float RangeChange(int keyType, int key)
    {
        foreach (var buff in Buffs)
            if (GetSkillChangeRangeInfo(buff.m_CfgBuffSheet, out int id, out float change, out int idType) && id == key && idType == keyType)
                return change;
        return 0;
    }

    private void TellOfCoexistSkill(EntityBuffInfo buff)
    {
        if (buff.kind == EBuffType.BUFF_TYPE_COEXIST_SKILL && m_OwnerEntity.IsUser())
            Events.PushEvent(ClientEventID.CE_Coexist_Skill_Change, isImmediately: false);
    }

    private void FollowKinds()
    {
        // Falls back to 0 once no taunt is left.
        mTauntTargetId = Newest(EBuffType.BUFF_TYPE_TAUNT_PLAYER, static (buff, kind) => buff.kind == kind)?.m_ActorID ?? 0;
        if (m_OwnerEntity is not PlayerEntity player)
            return;

        // Taking a shape fills the skill bar anew, so the flag that it reads comes first.
        bool hadOtherSkills = player.m_IsChangeSkill;
        player.m_IsChangeSkill = Any(ChangesSkills);
        FollowShape(player);
        if (hadOtherSkills && !player.m_IsChangeSkill && player.IsUser())
            Events.PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);

        // Compared with the player's own flag, so that HidePet runs only when the answer flips.
        if (Any(static row => row.hide_pet) is var hidesPet && hidesPet != player.m_IsHidePet)
            HidePet(player, hidesPet);
        if (Any(static row => row.not_allow_qinggong) is var forbids && forbids != player.m_NotAllowQinggong)
            ForbidLeaping(player, forbids);
    }

    /// <summary>The player wears the shape of the newest buff that gives one.</summary>
    private void FollowShape(PlayerEntity player)
    {
        var newest = Newest(this, static (buff, _) => IsTransformer(buff.m_CfgBuffSheet) && buff.m_CfgBuffSheet.buff_param != null);
        // Compares instances, not rows: a newer buff with the same row transforms the player
        // again, while null against null skips the revert.
        if (newest == m_Shape)
            return;

        m_Shape = newest;
        (player as UserEntity)?.m_TransformHideChangeTarget = newest?.m_CfgBuffSheet.bianshen is { hide_change_target: true };
        if (newest is { m_CfgBuffSheet: { buff_param: { } param } row })
        {
            player.Transform2Npc(param.buff_param1, param.buff_param2, row.show_jump);
            MoveAsTank(player, param.buff_param3 == TankMovement);
            return;
        }

        player.TankMoveActive = false;
        player.RevertTransform();
        player.CheckOtherTransform();
        // OnUpdate has already taken this flag, so setting it here brings one more announcement
        // and pass in the next update. There FollowShape stops at its comparison unless the shape
        // buff has changed again.
        m_ActionShowBuffListDirty = true;
    }

    private static void MoveAsTank(PlayerEntity player, bool isTank)
    {
        player.TankMoveActive = isTank;
        if (!isTank || !player.IsUser())
            return;
        Events.PushEvent(ClientEventID.CE_Entity_TankMoveChange, isImmediately: false);
        Events.PushEventToLua(ClientEventID.CE_Entity_TankMoveChange, isImmediately: false);
    }

    private static void HidePet(PlayerEntity player, bool hide)
    {
        player.m_IsHidePet = hide;
        if (player.IsUser())
            Events.PushEvent(ClientEventID.GE_Partner_BuffChange);
    }

    private static void ForbidLeaping(PlayerEntity player, bool forbid)
    {
        // Set before a path already under way is checked again.
        player.m_NotAllowQinggong = forbid;
        if (player.IsFindingPath())
            player.m_AIController?.CheckSpeacialMove();
    }
}
