/*
 * Carries the pet through a fight: Fight checks on each update that fighting is still allowed,
 * then tries an ultimate skill or a change of pet, and only if neither happened goes on with the
 * normal skills. NextNormalSkill finds the skill at the shared index, and Attack either steps
 * closer or casts it and moves the index on. AutoChangePet is also called for a dead pet, outside
 * the Fight state, and changePetTime spaces its successes.
 */
using PBProto;

namespace Client.Combat;

// Attacking the owner's target, and in the automatic fight casting ultimate skills and changing pets for them.
public sealed partial class LogicUserPetAIState
{
    /// <summary>Metres inside a skill's range up to which it closes in.</summary>
    private const float RangeMargin = 0.5f;

    /// <summary>Seconds between two automatic changes or ultimate skills.</summary>
    private const float ChangeInterval = 1;

    /// <summary>
    /// Set only by a successful change or ultimate skill, so a failed try may be repeated on the
    /// next update.
    /// </summary>
    private double changePetTime;
    /// <summary>
    /// May stand one past the end after a cast; NextNormalSkill brings it back to 0 before reading.
    /// </summary>
    private int m_NormalSkillSequnceIndex;

    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    private bool CanFight(PlayerEntity owner)
    {
        if (!owner.IsReallyFighting() || owner.IsInvisible() || GameSceneManager.GetInstance().forbid_use_pet_skill)
            return false;
        if (m_TargetId <= 0 || EntityManager.GetInstance().GetEntity<CharacterEntity>(m_TargetId) is not { } target)
            return false;

        // The limit is compared with the target's userDistance, not with its distance from the
        // pet. A leash of 6, a skill range of 4 and a radius of 1 allow up to 11.
        float reach = IsMountPet ? Config.dragon_skill_range : m_Pet.m_ForceFollowDis + Config.skill_range;
        return target.userDistance <= target.m_PropertyModule.Radius + reach;
    }

    private void Fight(PlayerEntity owner)
    {
        if (!CanFight(owner))
        {
            ChangeState(ePetAIState.Idle);
            return;
        }
        // A hidden pet stays in the Fight state without acting, so it can go on when it is shown
        // again.
        if (owner.m_IsHidePet || m_Pet.m_UseSkillModule is not { } skills)
            return;

        // A change or ultimate skill uses up this update; a normal skill waits for the next one.
        if (!AutoChangePet() && NextNormalSkill() is { } skill)
            Attack(skills, skill);
    }

    private CfgSkillSheet? NextNormalSkill()
    {
        var sequence = m_Pet.m_NormalSkillSequence;
        // Counting the tries ends the loop when no id has a row. With three ids and the index at
        // 3, it wraps to 0 and looks at 0, 1 and 2 at most. A found skill leaves the index on
        // itself, so it is offered again until Attack moves on.
        for (int tries = 0; tries < sequence.Count; tries++, m_NormalSkillSequnceIndex++)
        {
            if (m_NormalSkillSequnceIndex >= sequence.Count)
                m_NormalSkillSequnceIndex = 0;
            if (SkillRows.Of(sequence[m_NormalSkillSequnceIndex]) is { } skill)
                return skill;
        }
        return null;
    }

    private void Attack(UseSkillModule skills, CfgSkillSheet skill)
    {
        // The target is chosen for this skill and may differ from m_TargetId, which only decided
        // whether to fight.
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(Targets.GetTargetBySkill(m_Pet.m_EntityID, skill, autoFight: false)) is not { } target)
            return;

        // A range of 3 makes the pet walk until it is nearer than 2.5, so a small move of the
        // target does not put it out of range at once.
        float reach = MathF.Max(Targets.GetCanAttackRange(skill, m_Pet, target) - RangeMargin, 0);
        if (Zk_Utils.GetDistance(m_Pet.position, target.position) >= reach)
        {
            StepTowards(target.position, WalkingSpeed);
        }
        else if (!skills.RestsAfterRefusal && m_Pet.skillCDModule?.IsSkillInCD(skill) == false && skills.IsCanCastSkillNow(skill))
        {
            // The index moves on before the full check, so a skill that is refused there gives way
            // to the next one instead of holding up the sequence.
            m_NormalSkillSequnceIndex++;
            if (!skills.IsCanCastSkill(skill, buff_reminder: false, ep_reminder: false))
                return;
            m_Pet.SendStopMoveReport();
            skills.UseSkillByID(skill.id, autoFight: false);
        }
    }

    private bool AutoChangePet()
    {
        if (!TryChangePet())
            return false;
        changePetTime = Time.Now;
        return true;
    }

    /// <summary>
    /// Casts the fighting pet's ultimate skill, or changes to another prepared pet: to one whose ultimate skill is ready, or to any if the
    /// present one is dead.
    /// </summary>
    private bool TryChangePet()
    {
        if (!LogicUserAutoFightState.s_autoPet || IsMountPet || GameSceneManager.s_close_auto || Time.Now - changePetTime < ChangeInterval)
            return false;
        if (User is not { IsAutoFight: true, m_UserGameState: UserEntity.UserGameState.Normal, m_IsHidePet: false } user || !user.IsReallyFighting())
            return false;
        // A cast in progress holds up a living pet only; a dead one can be replaced even if it
        // still counts as casting.
        if (EntityManager.GetInstance().userPetEntity is not CharacterEntity { m_UseSkillModule: { RestsAfterRefusal: false } skills } pet
            || (pet.m_SkillModule.isCastingSkill && !pet.IsDead()) || pet.skillCDModule == null || !CallLuaMethodManager.IsPetSkillOpen())
            return false;

        int fightingId = CallLuaMethodManager.GetFightPetID();
        // Once the living pet's own ultimate skill has cooled down, its result is final: if the
        // cast fails, no other pet is tried in this update.
        if (!pet.IsDead() && UltimateOf(fightingId) is { } ultimate && HasCooledDown(skills, ultimate))
            return CastUltimate(pet, skills, ultimate);

        // A missing list counts as empty. The first pet that passes the checks is taken, so the
        // order of the list is the order of preference.
        foreach (int petId in CallLuaMethodManager.GetPreparePetID() ?? [])
        {
            if (ReadyUltimateOf(petId, pet, skills) is not { } prepared)
                continue;
            // Only a dead pet gets here under the fighting id, since a living one with a cooled
            // ultimate skill has returned above. The try ends as a success without a change.
            if (petId == fightingId)
                return true;
            if (!CallLuaMethodManager.CanPetPrepare2Fight(petId))
                continue;

            CallLuaMethodManager.PetPrepare2Fight(petId, handle: false);
            skills.NormalCastSkill(prepared, EAttackKeyType.EAttackKey_Null, buffReminder: false, autoFight: true, isBurstsShot: false);
            return true;
        }
        return false;
    }

    private static bool CastUltimate(CharacterEntity pet, UseSkillModule skills, CfgSkillSheet ultimate)
    {
        if (!skills.IsCanCastSkill(ultimate, buff_reminder: false, ep_reminder: false))
            return false;

        // A target id of 0 skips the range check and goes straight to the cast; any other target
        // must be in range.
        int targetId = Targets.GetTargetBySkill(pet.m_EntityID, ultimate, autoFight: true);
        return (targetId == 0 || Targets.IsValidRange(pet.m_EntityID, ultimate, targetId)) && skills.UseSkillByID(ultimate.id, autoFight: true);
    }

    private static CfgSkillSheet? ReadyUltimateOf(int petId, CharacterEntity fighting, UseSkillModule skills)
    {
        // GetPetPrepareCD is compared as a point in time, so a pet whose time is exactly now still
        // waits. A missing row or an orientation of 0 rules the pet out.
        if (PetRow(petId)?.pet_client is not { orientation: not 0 } || CallLuaMethodManager.GetPetPrepareCD(petId) >= Time.Now
            || UltimateOf(petId) is not { } ultimate)
            return null;

        // When the fighting pet is dead, a replacement needs no ready ultimate skill, but it must
        // still have one and be set to use it automatically.
        bool isReady = fighting.IsDead() || (HasCooledDown(skills, ultimate) && skills.IsCanCastSkill(ultimate, buff_reminder: false, ep_reminder: false));
        return isReady && CallLuaMethodManager.IsPetAutoUseSkill(petId) ? ultimate : null;
    }

    private static bool HasCooledDown(UseSkillModule skills, CfgSkillSheet skill) => !skills.IsInCDStatus(skill) && !skills.IsServerCommonCDStatus(skill);

    private static CfgPetSheet? PetRow(int petId) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgPetSheet>(petId);

    private static CfgSkillSheet? UltimateOf(int petId)
        => SkillRows.Of(PetEntity.CalculatePetUltimateSkillId(PetRow(petId), CallLuaMethodManager.GetFightPetSkinByPetID(petId)));
}
