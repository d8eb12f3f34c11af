/*
 * Runs one pass per update through a fixed order of checks, and the first that applies ends the
 * pass: switched off or held up, picking up, returning to the hang-up point, waiting out a cast,
 * casting, gathering. UpdateAutoFight answers true for each of these, and OnUpdate then stamps the
 * time. Only an unbroken run of false answers lets the idle time grow until CheckOtherCondition
 * hands the player back. The target ids are shared through UserTargetMgr, and the debug line
 * reuses the same checks and ChooseSlot.
 */
using System.Numerics;
using PBProto;

namespace Client.Combat;

/// <summary>
/// Fights for the local player: it picks up drops, returns to the hang-up point, closes in, casts, and gathers. When there has been
/// nothing to do for a while it hands the player back to the scripts' tasks.
/// </summary>
public sealed partial class LogicUserAutoFightState : LogicStateBase
{
    /// <summary>Metres inside the skill's range at which a chase stops.</summary>
    private const float RangeMargin = 0.3f;

    /// <summary>
    /// The state that was built or updated last. It is null until the first one is built, which the
    /// debug line checks for.
    /// </summary>
    public static LogicUserAutoFightState? s_Inst;

    /// <summary>
    /// Null when the entity is no UserEntity; each update then ends at the first check and counts
    /// as busy.
    /// </summary>
    private readonly UserEntity? _user;

    /// <summary>When it was last busy; 0 once the player has been handed back.</summary>
    private double m_CheckAutoTaskTrackTime;
    /// <summary>
    /// The lowest double makes the first selection run at once, because any wait has passed since
    /// then.
    /// </summary>
    private double m_SelectSkillFailTime = double.MinValue;

    public LogicUserAutoFightState(CharacterEntity entity, StateManager stateManager, AnimatorStateManager animatorManager)
        : base(entity, stateManager, animatorManager)
    {
        _user = entity as UserEntity;
        s_Inst = this;
    }

    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    public override void OnUpdate()
    {
        // An entity that comes back from the pool brings its old state along.
        s_Inst = this;
        // Being switched off or held up counts as busy too, so the idle time starts only once the
        // fight is on and free to act.
        if (UpdateAutoFight())
            m_CheckAutoTaskTrackTime = Time.Now;
    }

    /// <summary>False when the automatic fight is on and finds nothing to do.</summary>
    private bool UpdateAutoFight()
    {
        if (_user is not { m_UseSkillModule: { } skills } user || !IsSwitchedOn(user) || IsHeldUp(user))
            return true;

        // Null when the id names no character; the steps below accept that.
        var target = EntityManager.GetInstance().GetEntity<CharacterEntity>(Targets.mTargetId);
        if (PicksUp(user, target))
            return true;

        if (user.CanReturnHangupPos())
        {
            Targets.SetTargetForUserEntity(UserTargetMgr.INVALID_TARGET);
            user.m_AutoFightModule.ReturnToHangupPos();
            return true;
        }
        if (IsCastingOrCooling(skills))
        {
            KeepUp(user, skills, target);
            return true;
        }
        // With only mIsAutoAttack on, the pass ends as busy here, so gathering and handing back
        // belong to IsAutoFight alone.
        return UpdateSkill(user, skills) || !user.IsAutoFight || CheckOtherCondition(user);
    }

    private static bool IsSwitchedOn(UserEntity user)
        => !GameSceneManager.s_close_auto && user.m_UserGameState == UserEntity.UserGameState.Normal && (user.IsAutoFight || user.mIsAutoAttack);

    private static bool IsHeldUp(UserEntity user)
        => user.m_PBEntityData?.watch_mode == true || user.IsDead() || user.isControlled || AIControllerManager.IsCannotOperateManual()
            || user.isGathering || user.m_MoveModule.IsClientMoving() || user.IsFindingPath();

    private static bool IsCastingOrCooling(UseSkillModule skills)
        => skills.IsCasting || skills.IsInClientShowCDStatus() || skills.IsInCommonCDStaus();

    /// <summary>
    /// A missing controller fails the pattern, so without one nothing counts as at leisure and no
    /// walk or pick-up is started.
    /// </summary>
    private static bool IsAtLeisure(AIController? controller) => controller is { curExecuteActionType: < 0 };

    private static void WalkTo(UserEntity user, Vector3 place, float offset)
        => user.AIController?.DoMoveAction(place, isCameraFollow: false, offset, EPathStopType.EPathStop_None);

    /// <summary>Drops come first as long as no fight has begun.</summary>
    private static bool PicksUp(UserEntity user, CharacterEntity? target)
    {
        // Without a target the comparison is null == false, which does not hold, so drops may be
        // picked up; a target that has lost health forbids it.
        if (Targets.mPausePick || target?.m_PropertyModule.isFullHp == false || user.GetValidPickItemEntity() is not { } drop)
            return false;

        Targets.mPickTargetId = drop.m_EntityID;
        // An action that is already running is left alone, but the drop still claims this pass, so
        // no skill is cast meanwhile.
        if (!IsAtLeisure(user.AIController))
            return true;

        // A drop that cannot be reached is told so, and the pass ends as busy either way.
        if (user.CheckNavToDropEntity(drop))
            user.AIController?.DoGoPickAction(drop.m_EntityID, drop.m_DropPos);
        else
            drop.OnUserFindPathFailed();
        return true;
    }

    /// <summary>Follows the target during a skill that lets it walk; otherwise lets go of a held skill.</summary>
    private static void KeepUp(UserEntity user, UseSkillModule skills, CharacterEntity? target)
    {
        var skill = SkillRows.Of(user.m_SkillModule.m_SkillLogicID);
        if (target != null && user.m_SkillModule.IsCanMove())
        {
            // Walks only if the target is out of range and no other action runs. A range of 5
            // gives a stop at 4.7, and one of 0.2 gives 0 instead of a negative distance.
            if (skill != null && !Targets.IsValidRange(user.m_EntityID, skill, target.m_EntityID) && IsAtLeisure(user.AIController))
                WalkTo(user, target.position, MathF.Max(Targets.GetCanAttackRange(skill, user, target) - RangeMargin, 0));
        }
        else if (user.m_AutoState == UserEntity.AutoState.AutoFight && skill?.cast?.cast_type == ESkillCastType.ESkillCast_LongPress)
        {
            skills.UserStopSkill();
        }
    }

    private bool UpdateSkill(UserEntity user, UseSkillModule skills)
    {
        // After a failed selection the choice is not repeated until the configured wait is over.
        // With a wait of 0.5, a failure at 10.0 allows the next try at 10.5; until then false lets
        // gathering and the idle time go on.
        if (Time.Now - m_SelectSkillFailTime < FightSettingConfigManager.GetInstance().GetAutoFightSelectSkillFailTime())
            return false;
        // Steering by hand or a cached skill comes first. This does not count as a failed
        // selection, so the choice is made as soon as both are gone.
        if (user.IsJoystaickInput() || skills.GetCacheSkillId() != 0)
            return false;

        Targets.CheckUserFightBack();
        // The rest after a refusal counts as busy, which keeps gathering and the handing back from
        // starting in it.
        if (skills.RestsAfterRefusal)
            return true;
        if (ChooseSlot(user, skills, out _)?.GetConfSkill() is { } skill)
        {
            skills.NormalCastSkill(skill, EAttackKeyType.EAttackKey_Null, buffReminder: false, autoFight: true, isBurstsShot: false);
            return true;
        }
        // The combo is tried only when no slot offered a skill, and not in a tank.
        if (!user.IsInTank && skills.AutoCombo())
            return true;

        // Reached only when neither a slot nor the combo gave anything, so this starts the wait
        // checked at the top.
        m_SelectSkillFailTime = Time.Now;
        return false;
    }

    private static SkillSlot? ChooseSlot(UserEntity user, UseSkillModule skills, out int targetId)
        => user.IsInTank ? skills.GetAutoTankSkillSlot(user.IsAutoFight, out targetId) : skills.GetAutoSkillSlot(user.IsAutoFight, out targetId);

    private bool CheckOtherCondition(UserEntity user)
    {
        if (user.AIController is not { } controller)
            return true;

        float radius = FightSettingConfigManager.GetInstance().GetHangupFindRange();
        // The list pattern fails on null as well as on an empty list. Only the first id is tried,
        // and the pass ends as busy even if its entity is not one to operate.
        if (GameSceneManager.GetInstance().can_auto_gather && CallLuaMethodManager.GetCanGatherList(radius) is [int first, ..])
        {
            if (EntityManager.GetInstance().GetEntity(first) is OperationEntity)
                controller.DoCollectAction(first, isCameraFollow: false);
            return true;
        }

        // Last busy at 100 with a setting of 10, the player is handed back at 110. Setting the
        // time to 0 then keeps this from repeating on each pass, until a busy pass stamps it
        // again.
        if (user.m_EnableAutoTaskTrack && m_CheckAutoTaskTrackTime > 0 && Time.Now - m_CheckAutoTaskTrackTime >= SettingMgr.GetInstance().auto_task_track_time)
        {
            CallLuaMethodManager.RecoverTaskAutoTrack(force: false);
            m_CheckAutoTaskTrackTime = 0;
            Targets.mTaskNPCUnion.Clear();
        }
        return false;
    }
}
