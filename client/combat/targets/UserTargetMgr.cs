using PBProto;

namespace Client.Combat;

/// <summary>
/// The local player's targets: whom it fights, helps, looks at and picks up. It marks them, reports them to scripts and server, and
/// tells the casting rules whom a skill should hit. An id of 0 is nobody.
/// </summary>
public sealed partial class UserTargetMgr : Singleton<UserTargetMgr>
{
    public const int INVALID_TARGET = 0;

    /// <summary>Seconds for which the head follows a target beyond the time that was asked for.</summary>
    public static float sAttackLockTime = 10;

    /// <summary>The drop that the automatic fight walks to.</summary>
    public int mPickTargetId;
    public bool mPausePick;

    /// <summary>In towns and fields, monsters that belong to somebody else are left alone.</summary>
    public bool mIgnoreOtherOwnerShip;
    public bool IsEliteFirst;
    public readonly SearchNPCUnion mTaskNPCUnion = new();

    private double mAttackLockEndTime;

    // Only the target that was set last wears the circle and the arrow. Once it is gone, the other one does.
    private (int Id, bool IsEnemy) m_Marked;
    private (int EffectId, int RuntimeId) m_Circle, m_HeadArrow;

    public int mTargetId { get; private set; }
    public int mFriendTargetId { get; private set; }
    public int m_LookTargetId { get; private set; }
    public bool IsCanPickTarget => CharacterOf(mTargetId)?.CanSelect() == true;
    public SearchNPCUnion TaskNpcUnion => mTaskNPCUnion;
    public bool IgnoreOtherOwnerShip { get => mIgnoreOtherOwnerShip; set => mIgnoreOtherOwnerShip = value; }

    private static EntityManager Entities => EntityManager.GetInstance();
    private static UserEntity? User => Entities.userEntity;
    private static FightSettingConfigManager Settings => FightSettingConfigManager.GetInstance();
    private static CfgCommonSetting? Common => SettingMgr.GetInstance().cfg_setting?.common;

    public int GetTargetID() => mTargetId;

    public int GetFriendTargetID() => mFriendTargetId;

    public int GetLookTargetId() => m_LookTargetId;

    public int GetPickTargetId() => mPickTargetId;

    public void SetPickTargetId(int id) => mPickTargetId = id;

    public bool IsPausePick() => mPausePick;

    public void SetPausePick(bool pause) => mPausePick = pause;

    public bool TargetIsPlayer() => Entities.GetEntity(mTargetId)?.IsPlayer() == true;

    /// <summary>Sets the enemy target, unless it is hidden or not to be selected. One that is no enemy becomes the friend target instead.</summary>
    public void SetTargetForUserEntity(int targetID)
    {
        if (targetID != INVALID_TARGET && Entities.GetEntity(targetID) is not { m_PBEntityData.can_select: true, IsVisible: true })
            return;
        if (targetID != INVALID_TARGET && !IsEnemy(targetID))
        {
            SetFriendTarget(targetID);
            return;
        }
        bool isNew = targetID != mTargetId;
        mTargetId = targetID;
        Mark(targetID, isEnemy: true);
        if (!isNew)
            return;
        CallLuaMethodManager.UpdateEntityTargetID(targetID);
        EntityMsgHandler.SendUpdateTargetReport(mTargetId, mFriendTargetId);
        User?.m_UseSkillModule?.ClearSkillCache();
    }

    public void SetFriendTarget(int targetID)
    {
        bool isNew = targetID != mFriendTargetId;
        mFriendTargetId = targetID;
        Mark(targetID, isEnemy: false);
        if (!isNew)
            return;
        CallLuaMethodManager.UpdateEntityFriendTargetID(targetID);
        EntityMsgHandler.SendUpdateTargetReport(mTargetId, mFriendTargetId);
    }

    /// <summary>Gives up all targets that are this entity, because the player can't see it any more.</summary>
    public void Forget(int entityID)
    {
        if (entityID == mTargetId)
            SetTargetForUserEntity(INVALID_TARGET);
        if (entityID == mFriendTargetId)
            SetFriendTarget(INVALID_TARGET);
        if (entityID == m_LookTargetId)
            SetLookTargetId(INVALID_TARGET, 0);
    }

    /// <param name="validTime">Seconds.</param>
    public void SetLookTargetId(int targetId, float validTime)
    {
        if (targetId != INVALID_TARGET)
            mAttackLockEndTime = Time.Now + validTime + sAttackLockTime;
        if (targetId == m_LookTargetId)
            return;

        m_LookTargetId = targetId;
        if (targetId == INVALID_TARGET)
            User?.SetBoneLookTarget(null);
        else if (CharacterOf(targetId) is { } target)
            User?.SetBoneLookTarget(target.WatchedTrans);
    }

    /// <summary>Gives up a target that has died. A skill whose button is held goes on to the next one.</summary>
    public void OnEntityDie(int targetID)
    {
        if (targetID == mFriendTargetId)
            SetFriendTarget(INVALID_TARGET);
        if (targetID == m_LookTargetId)
            SetLookTargetId(INVALID_TARGET, 0);
        if (targetID != mTargetId)
            return;

        var heldSkill = SkillRows.Of(User?.m_SkillModule.GetLongPressSkill() ?? 0);
        int next = GetTargetBySkill(User?.m_EntityID ?? 0, heldSkill, autoFight: false);
        SetTargetForUserEntity(next);
        SetLookTargetId(next, 0);
    }

    /// <summary>Both targets are tested again, whoever has changed sides.</summary>
    public void OnEntityRelationChange()
    {
        if (mTargetId != INVALID_TARGET && !IsEnemy(mTargetId))
            SetTargetForUserEntity(INVALID_TARGET);
        if (mFriendTargetId != INVALID_TARGET && IsEnemy(mFriendTargetId))
            SetFriendTarget(INVALID_TARGET);
    }

    public string Dump() => $"target:{mTargetId}({PlaceText(mTargetId)}) pick:{mPickTargetId}({PlaceText(mPickTargetId)}) task:{mTaskNPCUnion}";

    public override void OnUpdate(float deltaTime)
    {
        SweepMemories();
        KeepCircleBelow();
        RenewMark(ref m_Circle, isBelow: true);
        RenewMark(ref m_HeadArrow, isBelow: false);

        // When a character has left, another one may wear its model by now.
        if (m_LookTargetId != INVALID_TARGET && (Time.Now >= mAttackLockEndTime || CharacterOf(m_LookTargetId) == null))
            SetLookTargetId(INVALID_TARGET, 0);
    }

    public override void OnReConnect()
    {
        SetTargetForUserEntity(INVALID_TARGET);
        SetFriendTarget(INVALID_TARGET);
    }

    public override void Clear()
    {
        OnReConnect();
        ClearAttackMeMonster();
        ClearMyAttack();
    }

    protected override void OnInit()
    {
        if (Common is { } common)
            (s_target_remove_time, s_max_old) = (common.target_duration, common.target_count);
    }

    private static CharacterEntity? CharacterOf(int entityId) => Entities.GetEntity<CharacterEntity>(entityId);

    private static bool IsEnemy(int entityId) => Entities.GetRelationType(entityId) == ERelationType.ERelation_Enemy;

    private static string PlaceText(int entityId) => Entities.GetEntity(entityId)?.position.ToString() ?? "NULL";

    private void Mark(int targetID, bool isEnemy)
    {
        if (targetID == INVALID_TARGET)
            (targetID, isEnemy) = isEnemy ? (mFriendTargetId, false) : (mTargetId, true);
        if (m_Marked == (targetID, isEnemy))
            return;

        AttachedFxManager.GetInstance().DestoryAttachedFx(m_Circle.RuntimeId);
        AttachedFxManager.GetInstance().DestoryAttachedFx(m_HeadArrow.RuntimeId);
        m_Circle = m_HeadArrow = default;
        m_Marked = (targetID, isEnemy);
        if (CharacterOf(targetID) is not { } target || Common is not { } common)
            return;

        var circle = CircleFor(target, common.circle_ids);
        int circleId = isEnemy ? circle?.enemy_circle_id ?? common.enemy_circle_id : circle?.friend_circle_id ?? common.friend_circle_id;
        m_Circle = PutOn(circleId, isBelow: true);
        m_HeadArrow = PutOn(common.head_arrow_effect_id, isBelow: false);
    }

    private (int EffectId, int RuntimeId) PutOn(int effectId, bool isBelow)
    {
        if (effectId == 0 || CharacterOf(m_Marked.Id) is not { } target)
            return (effectId, 0);
        var effects = AttachedFxManager.GetInstance();
        return (effectId, isBelow ? effects.AddFxBelowEntity(effectId, target) : effects.AddFxByEffectID4EntityByID(effectId, m_Marked.Id));
    }

    /// <summary>Moves the circle when the target mounts, gets off or is carried: it belongs under what stands on the ground.</summary>
    private void KeepCircleBelow()
    {
        var effects = AttachedFxManager.GetInstance();
        if (effects.GetAttachedFx(m_Circle.RuntimeId) is not { } circle || circle.actorInstance == CharacterOf(m_Marked.Id)?.StandingInstance)
            return;
        effects.DestoryAttachedFx(m_Circle.RuntimeId);
        m_Circle = PutOn(m_Circle.EffectId, isBelow: true);
    }

    /// <summary>A target loses its marks with its old look, and gets none while it is out of sight.</summary>
    private void RenewMark(ref (int EffectId, int RuntimeId) mark, bool isBelow)
    {
        if (mark.EffectId != 0 && AttachedFxManager.GetInstance().GetAttachedFx(mark.RuntimeId) == null
            && Fight.Row<ConfEffect>(mark.EffectId) is { fx_RepeatMode: not 0 })
            mark = PutOn(mark.EffectId, isBelow);
    }

    /// <summary>The circle to draw under a target. Of those for its size it is the first for its kind, else the last for any kind.</summary>
    private static CfgCircleSetting? CircleFor(CharacterEntity target, List<CfgCircleSetting> circles)
    {
        float radius = target.m_EntityDisplay.ActorInstance?.GetControllerRadius() ?? 0;
        CfgCircleSetting? general = null;
        foreach (var circle in circles)
        {
            if (radius < circle.radius_min || radius >= circle.radius_max)
                continue;
            if (circle.figure_type == (int)target.fightType)
                return circle;
            if (circle.figure_type == 0)
                general = circle;
        }
        return general;
    }
}
