using System.Numerics;
using PBProto;

namespace Client.Combat;

// Whom a skill should hit.
public sealed partial class UserTargetMgr
{
    private const int FriendsOnly = 1 << (int)ERelationType.ERelation_Friend;

    /// <summary>A copy of the registry's answer, which any search of the scripts would overwrite while it is being filtered.</summary>
    private readonly List<int> m_Candidates = [];

    private static CfgSkillSheet? NormalAttack => User?.m_UseSkillModule?.getNormalAttackSheet(EAttackKeyType.EAttackKey_0);

    /// <summary>The present target while it will do, else the best one around. It is the caller who makes it the enemy target.</summary>
    /// <param name="srcEntityID">The local player or its pet.</param>
    public int GetTargetBySkill(int srcEntityID, CfgSkillSheet? skill, bool autoFight)
    {
        if (skill == null || !(skill.is_need_target || (autoFight && skill.auto_fight_need_target))
            || MeasuredFrom(CharacterOf(srcEntityID), skill) is not { } src)
            return INVALID_TARGET;
        if (src is UserPetEntity pet && pet.GetAttackTargetID() is var petTarget && IsValidTarget(pet, skill, petTarget))
            return petTarget;

        if (skill.relation_mask == FriendsOnly)
        {
            bool heals = skill.skill_tag is ESkillTagType.ESkillTag_HealSingle or ESkillTagType.ESkillTag_HealMulti;
            return heals && !CallLuaMethodManager.IsAutoFightRecoverOther() ? src.m_EntityID : GetFriendTargetBySkill(src, skill, autoFight);
        }

        // Only for the local player and its pets. Others search here too when their casts are shown, and who taunts them is no concern of the player's.
        if (src.IsMyEntity() && Entities.GetEntity(src.m_BuffModule.GetTauntTargetId()) is { } taunter && taunter.m_EntityID != mTargetId)
            SetTargetForUserEntity(taunter.m_EntityID);
        if (IsValidTarget(src, skill, mTargetId) || User is not { } user)
            return mTargetId;

        GatherEnemies(user, src);
        return BestCandidate(skill);
    }

    /// <summary>A target that was chosen earlier is still good for this skill. The masks also say whether it must live: some skills raise the fallen.</summary>
    public bool IsValidTarget(CharacterEntity? src, CfgSkillSheet? skill, int targetID)
    {
        if (skill == null || MeasuredFrom(src, skill) is not { } origin || CharacterOf(targetID) is not { } target)
            return false;
        if (!mTaskNPCUnion.IsEmpty() && !mTaskNPCUnion.IsSearchEntity(target))
            return false;
        if (skill.relation_mask != FriendsOnly && Zk_Utils.GetDistance(origin.position, target.position) > KeepDistance(target))
            return false;
        return PassesMasks(skill, targetID) && Entities.CheckEntityTypeMask(skill.entity_type_mask, targetID);
    }

    /// <summary>The chosen friend, or else the one who needs help most.</summary>
    public int GetFriendTargetBySkill(CharacterEntity? src, CfgSkillSheet? skill, bool autoFight)
    {
        if (!autoFight && IsValidTarget(src, skill, mFriendTargetId))
            return mFriendTargetId;
        if (src is not UserEntity user)
            return INVALID_TARGET;

        GatherAround(user, user, filter: null);
        MaskEntityListBySkillAndSort(m_Candidates, skill);
        CharacterEntity? neediest = null;
        foreach (int id in m_Candidates)
        {
            if (CharacterOf(id) is { } friend && (neediest == null || NeedOf(friend, user).CompareTo(NeedOf(neediest, user)) < 0))
                neediest = friend;
        }
        return neediest?.m_EntityID ?? INVALID_TARGET;
    }

    public bool UserHasTeamFollowAutoFightTarget()
        => User is { IsAutoFight: true } user && GetTargetBySkill(user.m_EntityID, NormalAttack, autoFight: true) != INVALID_TARGET;

    /// <summary>Its health is below the share at which the automatic fight heals.</summary>
    public static bool NeedsHealing(CharacterEntity? friend) => friend?.m_PropertyModule.hpPercent
        < (friend is UserEntity ? CallLuaMethodManager.GetAutoFightRecoverSelfRate() : CallLuaMethodManager.GetAutoFightRecoverOtherRate());

    /// <summary>Smaller is more urgent: the team first, then those below their threshold, then the weakest.</summary>
    private static (bool IsStranger, bool IsWell, float Health) NeedOf(CharacterEntity friend, UserEntity user)
        => (!IsTeammate(friend, user), !NeedsHealing(friend), friend.m_PropertyModule.hpPercent);

    private static bool IsTeammate(CharacterEntity character, UserEntity user)
        => character is PlayerEntity player && user.GetTeamId() != 0 && player.GetTeamId() == user.GetTeamId();

    /// <summary>How far a target may get before another is looked for.</summary>
    private static float KeepDistance(CharacterEntity target) => Settings.GetWarningConf() is not { } warning ? 0
        : target.m_CurEntityLogicType == EEntityLogicType.EEntityLogic_Boss ? warning.lock_boss_dis
        : target.IsPlayer() ? warning.lock_player_dis
        : Settings.GetChangeTargetRadius();

    private void GatherEnemies(UserEntity user, CharacterEntity src)
    {
        if (!user.IsAutoFight || CallLuaMethodManager.GetTeamCaptainId() is not (>= 1 and var captainId))
            GatherAround(user, src, mTaskNPCUnion);
        else if (Entities.GetEntity(captainId) is { } captain)
            Gather(captain.position, CallLuaMethodManager.GetTeamFollowHangupRange(), mTaskNPCUnion);
        else
            m_Candidates.Clear();
    }

    private void GatherAround(UserEntity user, CharacterEntity src, ISearchEntity? filter)
    {
        bool keepsToPoint = user.IsAutoFight && GameSceneManager.GetInstance().hangupType == (int)EHangupType.EHangup_Point;
        Gather(keepsToPoint ? user.mHangupPos : src.position, user.IsAutoFight ? Settings.GetHangupFindRange() : Settings.GetWarningRange(), filter);
    }

    private void Gather(Vector3 centre, float radius, ISearchEntity? filter)
    {
        m_Candidates.Clear();
        m_Candidates.AddRange(Entities.GetAliveEntitiesInRange(centre.X, centre.Y, centre.Z, radius, filter));
    }

    /// <summary>Finding a path is the expensive test, so it stops at the first candidate that has one.</summary>
    private int BestCandidate(CfgSkillSheet skill)
    {
        Filter(m_Candidates, skill, needsPath: false);
        SortByWeight(m_Candidates);
        foreach (int id in m_Candidates)
        {
            if (Entities.CheckNavPathSuccess(id))
                return id;
        }
        return INVALID_TARGET;
    }
}
