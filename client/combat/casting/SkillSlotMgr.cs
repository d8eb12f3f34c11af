using System.Runtime.InteropServices;
using PBProto;

namespace Client.Combat;

/// <summary>The slots of the skill bar and of pets, and the skills and combos that are unlocked. All stays until the server sends the next list.</summary>
public sealed class SkillSlotMgr : Singleton<SkillSlotMgr>
{
    /// <summary>How many slots the automatic choice looks at.</summary>
    public static int SKILL_COUNT = 6;

    private readonly Dictionary<int, List<SkillSlot>> mSkillDataDic = [];
    private List<int> mComboList = [];
    private List<int> mUnlockSkillList = [];
    private int mComboGroupId;

    /// <summary>In the order of the server's list.</summary>
    public List<SkillSlot> userSkillList { get; private set; } = [];

    public void InitConfig(PBSkillInfoList? skills)
    {
        if (skills == null)
            return;

        userSkillList = [];
        foreach (var info in skills.skillinfo_list)
        {
            var slot = new SkillSlot { m_normalSkill = true };
            slot.Init(info.skill_id, info.skill_slot, info.left_use_count, info.exist_time, info.disappear_time, info.restore_time);
            if (SettingMgr.GetInstance().preload_user_skill_fx)
                PreloadResManager.GetInstance().PreLoadSkillRes(slot.GetSkillID());
            userSkillList.Add(slot);
        }

        mUnlockSkillList = [.. skills.skill_id];
    }

    public void InitCombo(PBMsgFightComboListNotify? combos)
    {
        if (combos != null)
            (mComboList, mComboGroupId) = (combos.skill_id, combos.group_id);
    }

    public bool IsSkillUnlock(int id) => mUnlockSkillList.Contains(id);

    public bool IsComboUnlock(int id) => mComboList.Contains(id);

    public int GetComboGroupId() => mComboGroupId;

    /// <param name="restore_time">Seconds until the next use comes back.</param>
    public void ChangeLeftUseCount(int skill_id, int left_use_count, float restore_time)
    {
        foreach (var slot in userSkillList)
        {
            if (slot.mGroudConfSkill?.id == skill_id)
                (slot.left_use_count, slot.restore_time) = (left_use_count, Time.UnscaledNow + restore_time);
        }
    }

    /// <summary>A skill without a limit always has one use left, and one without a row none.</summary>
    public int GetLeftUseCount(int skill_id) => SkillRows.Of(skill_id) switch
    {
        null => 0,
        { max_use_count: < 1 } => 1,
        _ => SlotWithSkill(userSkillList, skill_id)?.left_use_count ?? 1,
    };

    public SkillSlot? GetSkillDataBySlot(int entityID, int slot)
    {
        foreach (var candidate in CollectionsMarshal.AsSpan(SlotsOf(entityID)))
        {
            if (candidate.mSlot == slot)
                return candidate;
        }
        return null;
    }

    public SkillSlot? GetSkillDataBySlotUser(int entityID, int slot) => GetSkillDataBySlot(entityID, slot);

    /// <summary>Makes the slot when the entity has none for this skill.</summary>
    public SkillSlot GetSkillDataBySkillID(int entityID, int skillID)
    {
        var slots = SlotsOf(entityID) ?? (mSkillDataDic[entityID] = []);
        if (SlotWithSkill(slots, skillID) is { } known)
            return known;

        slots.Add(CreateSkillData(skillID));
        return slots[^1];
    }

    public SkillSlot CreateSkillData(int skillID)
    {
        var slot = new SkillSlot { m_normalSkill = true };
        slot.Init(skillID, slot: skillID, left_count: 1, existTime: 0, disappearTime: 0, restoreTime: 0);
        return slot;
    }

    public string GetSkillTriggerID(int slot) => EntityManager.GetInstance().userEntity is { } user ? $"Skill_{user.Occupation}_{slot}" : "";

    /// <summary>Does nothing: the slots change only with the server's next list.</summary>
    public void OnSkillTriggerChange(ClientEvent clientEvent) { }

    // The player's list is kept apart from those by entity id: it may come before the player's entity, whose id may change with the scene.
    private List<SkillSlot>? SlotsOf(int entityID)
        => EntityManager.GetInstance().IsUserEntity(entityID) ? userSkillList : mSkillDataDic.GetValueOrDefault(entityID);

    private static SkillSlot? SlotWithSkill(List<SkillSlot> slots, int skillID)
    {
        foreach (var slot in slots)
        {
            if (slot.mSkillId == skillID)
                return slot;
        }
        return null;
    }
}
