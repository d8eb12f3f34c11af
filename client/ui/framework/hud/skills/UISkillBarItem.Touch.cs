using System.Numerics;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>
/// What a touch does. A tap casts the skill. A short hold begins to aim it, or casts it for as long as the finger stays. A longer hold without moving
/// the finger shows the skill's tips.
/// </summary>
public partial class UISkillBarItem
{
    private enum EPress
    {
        None,

        /// <summary>The finger is down, and it may still be a tap.</summary>
        Down,
        Held,
        Aiming,
        Channelling,

        /// <summary>The tips of the skill are shown until the finger is lifted.</summary>
        Tips,

        /// <summary>The tips are shown because the finger didn't move while aiming. Lifting it casts nothing.</summary>
        TipsOverAim,
    }

    private const float longPressTime = 0.1f;

    /// <summary>The direction in which the ring's picture points, in degrees.</summary>
    private const float RingPictureAngle = 45;

    private SceneObject? m_JoyConObj;
    private SceneObject? m_JoyConTouch;
    private SceneObject? m_JoyConBg;

    /// <summary>The length of the drag, in units of the canvas, that aims at the skill's full range.</summary>
    private float m_JoyConMaxDistance;
    private Vector2 m_JoyConDragDelta;
    private double m_StartPressTime;
    private EPress m_Press;

    /// <summary>True when the player has begun to aim, so that the tips aren't shown any more.</summary>
    private bool m_DragBegin;
    private int m_AimedSkillId;

    /// <summary>How the aimed skill is cast; null when it has ended.</summary>
    private CfgSkillCast? m_AimedCast;

    public bool IsDragSkill() => m_Press is EPress.Aiming or EPress.TipsOverAim;

    public void OnSkillPressDown()
    {
        m_Press = EPress.Down;
        m_StartPressTime = Time.UnscaledNow;
        m_CancelCast = m_GuideRuns = m_DragBegin = false;
        m_JoyConDragDelta = Vector2.Zero;
    }

    public void OnSkillDrag(PointerEvent? eventData)
    {
        if (eventData == null)
            return;
        m_JoyConDragDelta += eventData.Delta * AutoUIScale.s_UIScreenScale;
        m_DragBegin = true;
        if (!IsDragSkill() || m_JoyConTouch == null)
            return;
        m_JoyConTouch.Transform.LocalPosition = new Vector3(m_JoyConDragDelta.ClampLength(m_JoyConMaxDistance), 0);
        float degrees = float.RadiansToDegrees(MathF.Atan2(m_JoyConDragDelta.Y, m_JoyConDragDelta.X));
        m_JoyConBg?.Transform.LocalRotation = Rotations.FromEuler(0, 0, degrees - RingPictureAngle);
    }

    public void OnSkillPressUp()
    {
        DropOutdatedAim();
        var press = m_Press;
        m_Press = EPress.None;
        if (press >= EPress.Tips)
            CallLuaMethodManager.OnLongPressSkillEnd();

        // If the press was aborted before, lifting the finger casts nothing.
        if (press != EPress.None && m_SkillData != null && getEntity() is { useSkillModule: { } skills } caster)
            Release(caster, skills, press);
        EndAim();
    }

    public void OnSkillClick() => m_ClickCallback?.Invoke();

    /// <summary>
    /// Ends the press and the aim without a cast. Called when the finger is lost, or the button, the skill or the caster is gone. A skill that runs
    /// only while the button is held ends too.
    /// </summary>
    public void AbortDragSkill()
    {
        var press = m_Press;
        m_Press = EPress.None;
        EndAim();
        if (press >= EPress.Tips)
            CallLuaMethodManager.OnLongPressSkillEnd();
        if (press == EPress.Channelling)
            getEntity()?.useSkillModule?.UserStopSkill();
        else if (press is EPress.Aiming or EPress.TipsOverAim && m_AimedCast?.cast_type == ESkillCastType.ESkillCast_Position_Guide)
            EndSteering(m_AimedSkillId);
    }

    /// <summary>Called when the skill that the finger steers has ended.</summary>
    public void OnGuideEnd()
    {
        m_AimedCast = null;
        AbortDragSkill();
        LetMountLookAt(EntityManager.GetInstance().userEntity, null);
    }

    /// <summary>Ends the aim if the button has another skill now, or the caster has died.</summary>
    private void DropOutdatedAim()
    {
        if (IsDragSkill() && (m_SkillData?.GetConfSkill()?.id != m_AimedSkillId || getEntity()?.IsDead() != false))
            AbortDragSkill();
    }

    private static void TakeOverFromAutoFight(CharacterEntity caster) => (caster as UserEntity)?.SetManualFight();

    private static void Channel(CharacterEntity caster, CfgSkillSheet skill, bool isBurstsShot)
        => caster.useSkillModule?.LongPressCastSkill(skill, Zk_Utils.Vector3ToAngle(caster.forward), caster.position, isBurstsShot);

    private void InitTouch()
    {
        m_JoyConObj = this.HiddenPart("joycon");
        m_JoyConMaxDistance = (m_JoyConObj?.Transform as RectTransform)?.Rect.Width ?? 0;
        m_JoyConTouch = this.Part("joycon/touch");
        m_JoyConBg = this.Part("joycon/bg");
        if (skillBtnObj.Listener() is not { } listener)
            return;
        listener.onDown.Add(OnSkillPressDown);
        listener.onDrag.Add(OnSkillDrag);
        listener.onAbort.Add(AbortDragSkill);
        listener.onUp.Add(OnSkillPressUp);
        listener.onClick.Add(OnSkillClick);
    }

    private void UpdatePressTimers()
    {
        double held = Time.UnscaledNow - m_StartPressTime;
        if (m_Press == EPress.Down && held > longPressTime)
        {
            m_Press = EPress.Held;
            BeginLongPress();
        }
        if (m_Press is EPress.Held or EPress.Aiming && !m_DragBegin && held > FightSettingConfigManager.GetInstance().GetShowTipsTime())
        {
            m_Press = IsDragSkill() ? EPress.TipsOverAim : EPress.Tips;
            if (m_SkillData != null)
                CallLuaMethodManager.OnLongPressSkill(GetSkillId(), new Vector3(RectTransform.ToScreenPoint(YuloCamera.uiCamera, Transform.Position), 0));
            CreateIndicators(isCancel: true);
        }
    }

    private void BeginLongPress()
    {
        if (m_SkillData?.GetConfSkill() is not { } skill || CastOf(skill) is not { cast_type: not ESkillCastType.ESkillCast_Normal } cast)
            return;
        if (getEntity() is not { useSkillModule: { } skills } caster || !skills.IsCanCastSkill(skill, buff_reminder: true, ep_reminder: false))
            return;

        if (cast.cast_type == ESkillCastType.ESkillCast_LongPress)
        {
            m_Press = EPress.Channelling;
            Channel(caster, skill, isBurstsShot: false);
            TakeOverFromAutoFight(caster);
            return;
        }
        m_JoyConObj?.SetActive(true);
        m_JoyConTouch?.Transform.LocalPosition = Vector3.Zero;
        CreateIndicators(isCancel: false);
        (m_Press, m_AimedSkillId, m_AimedCast) = (EPress.Aiming, skill.id, cast);
        TellOfAim(isAiming: true);
    }

    private void Release(CharacterEntity caster, UseSkillModule skills, EPress press)
    {
        if (press == EPress.Channelling)
        {
            skills.UserStopSkill();
            TakeOverFromAutoFight(caster);
            return;
        }

        bool usesCoexisting = skills.IsCanCastSkill(m_CoexistSkillCfg, buff_reminder: false, ep_reminder: false);
        if ((usesCoexisting ? m_CoexistSkillCfg : m_SkillData?.GetConfSkill()) is not { } skill)
            return;
        switch (CastOf(skill)?.cast_type)
        {
            case ESkillCastType.ESkillCast_Normal when press is EPress.Aiming or >= EPress.Tips:
                return;
            case ESkillCastType.ESkillCast_Normal:
                if (caster.IsUserPet())
                    ClientEventManager.GetInstance().PushEvent(ClientEventID.GE_Partner_ClickHud);
                skills.NormalCastSkill(skill, EAttackKeyType.EAttackKey_Null, buffReminder: true, autoFight: false, isBurstsShot: false);
                break;
            case ESkillCastType.ESkillCast_LongPress:
                Channel(caster, skill, isBurstsShot: true);
                break;
            case ESkillCastType.ESkillCast_Direction or ESkillCastType.ESkillCast_Position:
                if (!m_CancelCast)
                    CastAimed(caster, skills, skill);
                TellOfAim(isAiming: false);
                break;
            case ESkillCastType.ESkillCast_Position_Guide:
                // This kind of skill has been running since the aiming began, so lifting the finger ends it, even over the cancel area.
                EndSteering(skill.id);
                break;
            default:
                return;
        }
        TakeOverFromAutoFight(caster);
    }

    private void TellOfAim(bool isAiming) => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_DragSkill, isImmediately: true, 0, this, isAiming);

    private void EndAim()
    {
        GiveBackIndicators();
        m_JoyConObj?.SetActive(false);
        m_JoyConTouch?.Transform.LocalPosition = Vector3.Zero;
        m_JoyConBg?.Transform.LocalRotation = Quaternion.Identity;
        m_JoyConDragDelta = Vector2.Zero;
    }

    /// <summary>Ends a steered skill when the finger is lifted, even if it hasn't begun yet.</summary>
    private void EndSteering(int skillId)
    {
        if (getEntity()?.useSkillModule is { } skills && skills.GetCacheSkillId() == skillId)
            skills.ClearSkillCache();
        FightMsgHandler.SendSkillAbortRequest(skillId);
        LetMountLookAt(EntityManager.GetInstance().userEntity, null);
    }
}
