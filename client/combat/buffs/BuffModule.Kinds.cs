namespace Client.Combat;

// What single kinds of buffs switch on. Each lasts for as long as any buff that asks for it remains.
public sealed partial class BuffModule
{
    private const int RangeBySkillID = 0, RangeBySkillType = 1;
    private const int TankMovement = 1;

    private int mTauntTargetId;
    private bool mCheckTransformBuff;
    private bool m_CheckChangeSkillBuff;
    private bool mCheckTaunt;
    private bool mCheckHidePetBuff;

    public int GetTauntTargetId() => mTauntTargetId;

    /// <summary>The skill that a buff has put into a slot of the skill bar, or 0.</summary>
    public int getCoexistSkill(int slotId)
        => Newest(slotId, static (buff, slot) => buff.kind == EBuffType.BUFF_TYPE_COEXIST_SKILL && buff.m_CfgBuffSheet.buff_param?.buff_param1 == slot)
            ?.m_CfgBuffSheet.buff_param?.buff_param2 ?? 0;

    public float GetBuffModifyRange(CfgSkillSheet? skill)
        => skill == null ? 0 : RangeChange(RangeBySkillID, skill.id) + RangeChange(RangeBySkillType, skill.skill_type);

    public static bool GetSkillChangeRangeInfo(CfgBuffSheet? row, out int skillID, out float changeRange, out int idType)
    {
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

    private void BeginKind(EntityBuffInfo buff)
    {
        var row = buff.m_CfgBuffSheet;
        NoteTauntAndCoexist(buff);
        if (m_OwnerEntity is not PlayerEntity player)
            return;

        if (buff.kind == EBuffType.BUFF_TYPE_COLLIDER && player is UserEntity user)
            user.m_ColliderModule.AddProbe(new EntityColliderProbeByBuff(user, buff.m_BuffID, row.id));

        // Taking the shape fills the skill bar anew, so the flags that it reads come first.
        player.m_IsChangeSkill |= ChangesSkills(row);
        if (IsTransformer(row) && row.buff_param != null)
            Transform(player, row, row.buff_param);
        if (row.hide_pet)
            HidePet(player, hide: true);
        if (row.not_allow_qinggong)
            ForbidLeaping(player, forbid: true);
    }

    private void EndKind(EntityBuffInfo buff)
    {
        var row = buff.m_CfgBuffSheet;
        NoteTauntAndCoexist(buff);
        if (m_OwnerEntity is not PlayerEntity player)
            return;

        mCheckTransformBuff |= IsTransformer(row);
        m_CheckChangeSkillBuff |= ChangesSkills(row);
        mCheckHidePetBuff |= row.hide_pet;
        if (buff.kind == EBuffType.BUFF_TYPE_CHANGE_SKILL)
            player.m_IsChangeSkill = Any(ChangesSkills);
        if (row.hide_pet)
            player.m_IsHidePet = Any(static other => other.hide_pet);
        if (row.not_allow_qinggong)
            ForbidLeaping(player, Any(static other => other.not_allow_qinggong));
    }

    private void NoteTauntAndCoexist(EntityBuffInfo buff)
    {
        mCheckTaunt |= buff.kind == EBuffType.BUFF_TYPE_TAUNT_PLAYER;
        if (buff.kind == EBuffType.BUFF_TYPE_COEXIST_SKILL && m_OwnerEntity.IsUser())
            Events.PushEvent(ClientEventID.CE_Coexist_Skill_Change, isImmediately: false);
    }

    private static void Transform(PlayerEntity player, CfgBuffSheet row, CfgBuffParam param)
    {
        (player as UserEntity)?.m_TransformHideChangeTarget = row.bianshen is { hide_change_target: true };
        player.Transform2Npc(param.buff_param1, param.buff_param2, row.show_jump);
        if (param.buff_param3 != TankMovement)
            return;

        player.TankMoveActive = true;
        if (!player.IsUser())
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
        player.m_NotAllowQinggong = forbid;
        player.m_AIController?.CheckSpeacialMove();
    }

    private void RunKindChecks()
    {
        if (Take(ref mCheckTaunt))
            mTauntTargetId = Newest(EBuffType.BUFF_TYPE_TAUNT_PLAYER, static (buff, kind) => buff.kind == kind)?.m_ActorID ?? 0;
        if (m_OwnerEntity is not PlayerEntity player)
            return;

        if (Take(ref mCheckTransformBuff))
            CheckTransform(player);
        if (Take(ref m_CheckChangeSkillBuff) && !Any(ChangesSkills))
            RestoreSkills(player);
        if (Take(ref mCheckHidePetBuff) && !Any(static row => row.hide_pet))
            HidePet(player, hide: false);
    }

    private void CheckTransform(PlayerEntity player)
    {
        if (player is UserEntity user && !Any(static row => IsTransformer(row) && row.bianshen is { hide_change_target: true }))
            user.m_TransformHideChangeTarget = false;
        if (Any(IsTransformer))
            return;

        player.TankMoveActive = false;
        player.RevertTransform();
        player.CheckOtherTransform();
        m_ActionShowBuffListDirty = true;
    }

    private static void RestoreSkills(PlayerEntity player)
    {
        player.m_IsChangeSkill = false;
        if (player.IsUser())
            Events.PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);
    }

    private void ForgetChecks()
    {
        mTauntTargetId = 0;
        mCheckBuffState = mCheckTransformBuff = m_CheckChangeSkillBuff = mCheckTaunt = mCheckHidePetBuff = false;
    }
}
