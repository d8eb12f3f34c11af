using System.Numerics;
using Engine.Physics;

namespace Client.UI;

/// <summary>The marks on the ground while a skill is aimed: one shows its range, the other its direction or target place.</summary>
public partial class UISkillBarItem
{
    private const float LeastGroundPitch = 45;
    private const float GroundRayLength = 2000;

    private FxInstance? m_RangeFx;
    private FxInstance? m_DirectionFx;

    /// <summary>True if the skill won't be cast when the finger is lifted now.</summary>
    private bool m_CancelCast;

    /// <summary>True when the skill that the finger steers is running.</summary>
    private bool m_GuideRuns;

    private static Transform? CameraTransform => CameraControl.instance?.mainCamera.OrNull()?.Transform;

    public void CancelCast()
    {
        if (!m_CancelCast)
            CreateIndicators(isCancel: true);
    }

    public void CancelCancelCast()
    {
        if (m_CancelCast)
            CreateIndicators(isCancel: false);
    }

    private static void LetMountLookAt(CharacterEntity? rider, Transform? target) => rider?.mountModule?.mountInstance?.SetLookAtTarget(target);

    /// <summary>How a skill is aimed and cast. Talents can change that; if the player has several of them, the last entry counts.</summary>
    private static CfgSkillCast? CastOf(CfgSkillSheet? skill)
    {
        static bool IsLearnt(CfgSkillCastTalent talent)
            => CallLuaMethodManager.GetTalentLevel(EntityManager.GetInstance().userEntity?.GetSpecId() ?? 0, talent.talent_id) >= talent.talent_level;
        return skill?.talent_cast.FindLast(static cast => cast.talent.Exists(IsLearnt)) ?? skill?.cast;
    }

    /// <summary>The place from which the skill is aimed: the caster, or, for casters in the air, the ground in the middle of the view.</summary>
    private static Vector3 AimAnchor(CharacterEntity caster, CfgSkillCast cast)
    {
        if (!cast.fx_ground || CameraTransform is not { } camera)
            return caster.position;
        var angles = camera.EulerAngles;
        float pitch = MathF.Max(angles.X > 180 ? angles.X - 360 : angles.X, LeastGroundPitch);
        var ray = new Ray(camera.Position, Vector3.Transform(Vector3.UnitZ, Rotations.FromEuler(angles.WithX(pitch))));
        int ground = LayerUtils.MaskOf(LayerUtils.PointToObjectLayer, LayerUtils.TerrainLayer);
        return Cast.Ray(ray, out var hit, GroundRayLength, ground) ? hit.Point + Vector3.UnitY * cast.group_height : caster.position;
    }

    /// <summary>The direction in which the finger was dragged, relative to the camera. Without a drag it is the caster's.</summary>
    private Vector3 AimDirection(CharacterEntity caster)
    {
        var direction = m_JoyConDragDelta.IsCloseTo(Vector2.Zero)
            ? caster.forward
            : Vector3.Transform(new Vector3(m_JoyConDragDelta.Normalized(), 0), CameraTransform?.Rotation ?? Quaternion.Identity);
        return direction.WithY(0).Normalized();
    }

    private void CreateIndicators(bool isCancel)
    {
        if (EntityManager.GetInstance().userEntity is not { } user)
            return;
        GiveBackIndicators();
        m_CancelCast = isCancel;
        if (m_SkillData?.GetConfSkill() is not { } skill || CastOf(skill) is not { cast_type: not ESkillCastType.ESkillCast_Normal } cast)
            return;

        var effects = FxManager.GetInstance();
        m_RangeFx = effects.GetFxInstance(isCancel ? cast.cancel_range_fx : cast.cast_range_fx, EFxType.EFx_User, lasts: true);
        m_RangeFx?.AddLoadedCallback(mark => OnRangeFxLoaded(mark, user, cast));
        m_DirectionFx = effects.GetFxInstance(isCancel ? cast.cancel_direction_fx : cast.cast_direction_fx, EFxType.EFx_User, lasts: true);
        m_DirectionFx?.AddLoadedCallback(mark => OnDirectionFxLoaded(mark, user, skill, cast));

        // The player can aim even if effects are switched off or this one is still being downloaded.
        if (m_DirectionFx is { particleObj: null, IsLoading: false })
            OnDirectionFxLoaded(m_DirectionFx, user, skill, cast);

        var settings = FightSettingConfigManager.GetInstance();
        m_JoyConBg?.GetComponent<YuloSprite>()?.SetSprite(isCancel ? settings.GetCancelBgSprite() : settings.GetCastBgSprite());
        m_JoyConTouch?.GetComponent<YuloSprite>()?.SetSprite(isCancel ? settings.GetCancelTouchSprite() : settings.GetCastTouchSprite());
    }

    private void OnRangeFxLoaded(FxInstance mark, UserEntity user, CfgSkillCast cast)
    {
        if (mark != m_RangeFx)
            return;
        mark.SetPostion(AimAnchor(user, cast));
        mark.SetScale(new Vector3(cast.range_fx_scale));
    }

    private void OnDirectionFxLoaded(FxInstance mark, UserEntity user, CfgSkillSheet skill, CfgSkillCast cast)
    {
        if (mark != m_DirectionFx)
            return;
        mark.SetScale(new Vector3(cast.direction_fx_scale));
        var point = PlaceDirectionFx(mark, user, skill, cast);
        m_DragBegin |= cast.cast_type is ESkillCastType.ESkillCast_Position or ESkillCastType.ESkillCast_Position_Guide;
        if (cast.cast_type != ESkillCastType.ESkillCast_Position_Guide)
            return;

        // The mark is also loaded again when it changes its look. The skill may then be running already, or the
        // press may only have shown the skill's tips.
        if (!m_GuideRuns && m_Press < EPress.Tips)
            user.useSkillModule?.DirctionCastSkill(skill, Zk_Utils.Vector3ToAngle(Towards(point, user)), point, isBurstsShot: false, longPress: true);
        user.skillModule.m_SkillTargetPosition = point;
        LetMountLookAt(user, mark.rootTrans);
    }

    private Vector3 PlaceDirectionFx(FxInstance mark, CharacterEntity caster, CfgSkillSheet skill, CfgSkillCast cast)
    {
        var (point, facing) = Aim(caster, skill, cast);
        mark.SetPostion(point);
        mark.LookForward(facing);
        return point;
    }

    private (Vector3 Point, Vector3 Facing) Aim(CharacterEntity caster, CfgSkillSheet skill, CfgSkillCast cast)
    {
        var point = AimAnchor(caster, cast);
        var facing = AimDirection(caster);
        if (cast.cast_type == ESkillCastType.ESkillCast_Direction || m_JoyConMaxDistance <= 0)
            return (point, facing);
        point += facing * MathF.Min(m_JoyConDragDelta.Length() / m_JoyConMaxDistance, 1) * skill.max_range;
        return (point, Towards(point, caster));
    }

    /// <summary>The direction from the caster to a point. If that is the caster's own place, it is the direction in which it faces.</summary>
    private static Vector3 Towards(Vector3 point, CharacterEntity caster)
    {
        var way = (point - caster.position).WithY(0).Normalized();
        return way == Vector3.Zero ? caster.forward : way;
    }

    private void UpdateAim()
    {
        if (m_Press != EPress.Aiming || m_JoyConMaxDistance <= 0)
            return;
        if (getEntity() is not { } caster || m_SkillData?.GetConfSkill() is not { } skill || m_AimedCast is not { } cast)
            return;
        m_RangeFx.OrNull()?.SetPostion(AimAnchor(caster, cast));
        if (!m_DirectionFx.IsAlive())
            return;
        var point = PlaceDirectionFx(m_DirectionFx, caster, skill, cast);
        if (cast.cast_type == ESkillCastType.ESkillCast_Position_Guide)
            SteerGuidedSkill(caster.skillModule, skill.id, point);
    }

    private void SteerGuidedSkill(SkillModule running, int skillId, Vector3 point)
    {
        // The server may not have answered yet, and an earlier skill may still be running.
        bool isRunning = running.GetSkillLogicID() == skillId;
        if (m_GuideRuns && !isRunning)
        {
            OnGuideEnd();
            return;
        }
        m_GuideRuns = isRunning;
        FightMsgHandler.SendSkillTargetPositionReport(skillId, point);
        running.m_SkillTargetPosition = point;
    }

    /// <summary>Casts the aimed skill. Without a mark, as after a quick tap, it is cast in the direction in which the caster faces.</summary>
    private void CastAimed(CharacterEntity caster, UseSkillModule skills, CfgSkillSheet skill)
    {
        var (target, direction) = (caster.position, caster.forward);
        if (m_DirectionFx.IsAlive() && m_JoyConMaxDistance > 0 && m_AimedCast is { } cast && m_SkillData?.GetConfSkill() is { } aimed)
        {
            // The aim is calculated again, because the mark was placed in the last frame, and the caster may have moved.
            (target, direction) = Aim(caster, aimed, cast);
        }
        else if (m_DirectionFx.OrNull() is { particleObj: not null } mark)
        {
            target = mark.rootTrans.Position;
            direction = m_AimedCast?.cast_type == ESkillCastType.ESkillCast_Direction ? mark.GetLookForward() : Towards(target, caster);
        }
        skills.DirctionCastSkill(skill, Zk_Utils.Vector3ToAngle(direction), target, isBurstsShot: false, longPress: true);
    }

    private void GiveBackIndicators()
    {
        GiveBack(ref m_RangeFx);
        GiveBack(ref m_DirectionFx);
    }

    private static void GiveBack(ref FxInstance? mark)
    {
        if (mark.IsAlive())
            FxManager.GetInstance().AddCache(mark);
        mark = null;
    }
}
