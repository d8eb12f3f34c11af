using System.Numerics;
using PBProto;
using static PBProto.EAttackKeyType;

namespace Client.Combat;

/// <summary>
/// Turns the wish to cast into a request, for the local player and its pets. The server decides every cast: this refuses only what is
/// plainly impossible, picks target and direction, and keeps one cast waiting while the running skill cannot be broken.
/// </summary>
public sealed partial class UseSkillModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The angles, in radians, of the last casts that named no target, by skill. Several may still wait for their reports.</summary>
    private readonly Dictionary<int, float> m_Aims = [];

    private static UserEntity? User => EntityManager.GetInstance().userEntity;
    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();
    private static FightSettingConfigManager Settings => FightSettingConfigManager.GetInstance();

    public AskedCasts Asked { get; } = new();

    /// <summary>A skill is running, or will be when the server has heard of it.</summary>
    public bool IsCasting => m_OwnerEntity.m_SkillModule.isCastingSkill || Asked.Running != null;

    private float Facing => Zk_Utils.Vector3ToAngle(m_OwnerEntity.forward);

    /// <summary>Casts at the target that fits the skill. Out of range, a cast by hand strikes the air, and an automatic one walks up first.</summary>
    /// <param name="buffReminder">The player is told why a cast is refused.</param>
    public void NormalCastSkill(CfgSkillSheet? skill, EAttackKeyType attackKey, bool buffReminder, bool autoFight, bool isBurstsShot)
    {
        if (!MayRequest(skill, buffReminder))
            return;

        if (!CanBreakRunningSkill(skill))
        {
            if ((Asked.Running?.id ?? m_OwnerEntity.m_SkillModule.m_SkillLogicID) != skill.id)
                AddToSkillCache(attackKey, skill.id, Facing, m_OwnerEntity.position, normalCast: true, showUI: true);
            return;
        }
        if (HasCommonCD(skill) && IsServerCommonCDStatus(skill))
            return;

        int targetId = Targets.GetTargetBySkill(m_OwnerEntity.m_EntityID, skill, autoFight);
        bool isInRange = targetId != 0 && Targets.IsValidRange(m_OwnerEntity.m_EntityID, skill, targetId);
        if (targetId == 0 || (!autoFight && !isInRange))
        {
            StartCastSkill(skill, 0, GetCastSkillAngle(skill, 0), m_OwnerEntity.position, emptyCast: true, isBurstsShot, longPress: false);
            AfterCast(attackKey, tellByHand: !autoFight);
            return;
        }

        // An NPC whose ground is not known yet has no place to aim at.
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(targetId) is not { } target || (target.IsNpc() && target.m_MoveModule.m_GroundHeight <= 0))
            return;

        if (isInRange)
        {
            StartCastSkill(skill, targetId, GetCastSkillAngle(skill, targetId), target.position, emptyCast: false, isBurstsShot, longPress: true);
            AfterCast(attackKey, tellByHand: false);
        }
        else if (m_OwnerEntity is UserEntity user)
        {
            WalkIntoRange(user, skill, attackKey, target);
        }
        else
        {
            LeadOwnerIntoRange(skill, attackKey, target);
        }
    }

    /// <summary>Casts an aimed skill. The angle is in radians, from the x axis towards the z axis.</summary>
    public void DirctionCastSkill(CfgSkillSheet? skill, float angle, Vector3 targetPos, bool isBurstsShot, bool longPress)
    {
        if (!MayRequest(skill, reminder: true))
            return;

        if (!CanBreakRunningSkill(skill))
        {
            AddToSkillCache(EAttackKey_Null, skill.id, angle, targetPos, normalCast: false, showUI: true);
            return;
        }
        StartCastSkill(skill, 0, angle, targetPos, emptyCast: false, isBurstsShot, longPress);
        AfterCast(EAttackKey_Null, tellByHand: true);
    }

    /// <summary>Starts a skill that lasts while its button is held. It never waits in the queue.</summary>
    public void LongPressCastSkill(CfgSkillSheet? skill, float angle, Vector3 targetPos, bool isBurstsShot)
    {
        if (!MayRequest(skill, reminder: true) || !CanBreakRunningSkill(skill))
            return;

        StartCastSkill(skill, TargetInRange(skill), angle, targetPos, emptyCast: false, isBurstsShot, longPress: false);
        AfterCast(EAttackKey_Null, tellByHand: false);
    }

    /// <summary>Turns to where the skill was aimed, if it named no target.</summary>
    public void FaceAim(int skillId)
    {
        if (m_Aims.TryGetValue(skillId, out float angle))
            m_OwnerEntity.LookAtPoint(m_OwnerEntity.position + Zk_Utils.RadianToVector3(angle));
    }

    /// <summary>False when there is no such skill.</summary>
    public bool UseSkillByID(int skillID, bool autoFight) => Use(SkillRows.Of(skillID), autoFight);

    public bool UseSkillBySlot(int slot)
        => Use(SkillSlotMgr.GetInstance().GetSkillDataBySlot(m_OwnerEntity.m_EntityID, slot)?.GetConfSkill(), autoFight: false);

    /// <summary>Walks into the range of the normal attack, and strikes.</summary>
    public void AttackToTarget(int targetId)
    {
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(targetId) is { } target && SkillRows.Of(GetComboNextSkillId(EAttackKey_0)) is { } skill)
            WalkUp(m_OwnerEntity, target, Targets.GetCanAttackRange(skill, m_OwnerEntity, target), skill.id);
    }

    /// <summary>Queues a normal attack at the end of the walk into its range.</summary>
    internal void StrikeOnArrival(int skillId) => AddToSkillCache(EAttackKey_0, skillId, Facing, m_OwnerEntity.position, normalCast: true, showUI: false);

    /// <summary>The button of a held skill was let go.</summary>
    public void UserStopSkill() => FightMsgHandler.SendRequestStopSkill(new PBMsgStopSkillRequest());

    /// <summary>Does nothing: only the server ends a skill.</summary>
    public void StopSkill() { }

    /// <summary>Told of each cast that the server reports; nothing of it is kept.</summary>
    public void SetClientShowInfo(CfgSkillSheet? skill) { }

    public void StopSkillSing() => Asked.EndSong();

    /// <summary>The player dies or leaves the place. The server reports no cast from before any more, and a skill that waits had its target there.</summary>
    public void LeaveCastsBehind()
    {
        Asked.Clear();
        ClearSkillCache();
    }

    public void Update()
    {
        UpdateCache();
        UpdateCombo();
    }

    public void Clear()
    {
        Asked.Clear();
        m_CacheSkillId = 0;
        m_Aims.Clear();
        m_CommonCDTime = m_ClientShowCDTime = 0;
        m_CacheAttackKey = EAttackKey_Null;
        mInputList.Clear();
        ClearSkillRangeFx();
    }

    /// <summary>Towards the target if the skill turns to it, else where the joystick points, else straight on.</summary>
    public float GetCastSkillAngle(CfgSkillSheet? skill, int targetId)
    {
        if (skill == null)
            return 0;

        var target = EntityManager.GetInstance().GetEntity(targetId != 0 ? targetId : Targets.mTargetId);
        if (skill.force_look_target && target != null && target != m_OwnerEntity)
            return Zk_Utils.Vector3ToAngle(target.position - m_OwnerEntity.position);
        return User?.m_UserController is { isJoystaickInput: true } stick ? Zk_Utils.Vector3ToAngle(stick.inputDir.WithY(0).Normalized()) : Facing;
    }

    private bool Use(CfgSkillSheet? skill, bool autoFight)
    {
        NormalCastSkill(skill, EAttackKey_Null, buffReminder: true, autoFight, isBurstsShot: false);
        return skill != null;
    }

    private void AfterCast(EAttackKeyType attackKey, bool tellByHand)
    {
        ClearSkillCache();
        if (attackKey != EAttackKey_Null)
            AddCombo(attackKey);
        else
            ClearCombo();
        if (tellByHand && m_OwnerEntity.IsUser())
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_UseSkillByHand);
    }

    private void WalkIntoRange(UserEntity user, CfgSkillSheet skill, EAttackKeyType attackKey, CharacterEntity target)
    {
        if (user.IsJoystaickInput())
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SkillOutOfRange, skill.id);
            return;
        }

        float range = Targets.GetCanAttackRange(skill, user, target);
        WalkUp(user, target, range);
        AddToSkillCache(attackKey, skill.id, Facing, user.position, normalCast: true, showUI: false);
        if (skill.lerp_camera)
            FightCamera.LerpFightCameraAngleX();

        // For the last steps into range the player's steering is locked, so that the attack is sure to come.
        var settings = SettingMgr.GetInstance();
        float missing = Vector3.Distance(user.position, target.position) - range;
        if (missing > 0 && missing < settings.force_attack_dis)
            user.skillMoveLockTimer = Time.Now + settings.force_attack_time;
    }

    private void LeadOwnerIntoRange(CfgSkillSheet skill, EAttackKeyType attackKey, CharacterEntity target)
    {
        float range = Targets.GetCanAttackRange(skill, m_OwnerEntity, target);
        if (User is not { m_SkillModule.isCastingSkill: false } user || Vector3.Distance(user.position, target.position) <= range)
            return;

        WalkUp(user, target, range);
        AddToSkillCache(attackKey, skill.id, Facing, m_OwnerEntity.position, normalCast: true, showUI: false);
    }

    /// <param name="skillId">The attack that follows; 0 where the caller sees to that.</param>
    private static void WalkUp(CharacterEntity walker, CharacterEntity target, float range, int skillId = 0)
        => walker.AIController?.DoAttackAction(skillId, target.position, range, isCameraFollow: false, target.m_EntityID);

    private void StartCastSkill(CfgSkillSheet skill, int targetId, float angle, Vector3 pos, bool emptyCast, bool isBurstsShot, bool longPress)
    {
        var user = m_OwnerEntity as UserEntity;
        if (m_OwnerEntity.IsUserPet())
            m_OwnerEntity.SendStopMoveReport();
        if (targetId != 0)
            Targets.SetTargetForUserEntity(targetId);

        // A character that goes on running while it casts keeps its direction. Any other turns to where the skill was aimed.
        bool keepsItsWay = (emptyCast || skill.can_move) && m_OwnerEntity.m_MoveModule.IsClientMoving();
        if (user != null && targetId == 0 && !keepsItsWay)
            m_Aims[skill.id] = angle;
        else
            m_Aims.Remove(skill.id);

        bool invalidFlag = user is { IsAutoFight: true } && LogicUserAutoFightState.s_autoInvalid;
        SendUseSkillRequest(skill.id, targetId, angle, pos, emptyCast, isBurstsShot, longPress, invalidFlag);
        if (user != null && skill.lerp_camera)
            FightCamera.LerpFightCameraAngleX();
        StartCommonCD(skill);
        Asked.Add(skill);
        if (user != null)
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_UseSkillBySlot);
        ShowCast(skill, targetId);
    }

    private void SendUseSkillRequest(int skillId, int targetId, float angle, Vector3 pos, bool emptyCast, bool isBurstsShot, bool longPress, bool invalidFlag)
    {
        if (m_OwnerEntity.IsUser())
        {
            m_OwnerEntity.SendStopMoveReport();
            m_OwnerEntity.OnRestMount();
        }

        FightMsgHandler.SendRequestUseSkill(new PBMsgUseSkillRequest
        {
            user = m_OwnerEntity.IsUser(),
            pet_entity_type = (m_OwnerEntity as UserPetEntity)?.m_EPetEntityType ?? default,
            target_id = targetId,
            skill_id = skillId,
            angle = angle,
            target_position = FightMsgHandler.OnTheWire(pos),
            empty_cast = emptyCast,
            is_bursts_shot = isBurstsShot,
            long_press = longPress,
            invalid_flag = invalidFlag,
        });
    }
}
