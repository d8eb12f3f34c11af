using System.Numerics;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>From a press to a cast: a tap casts, a short hold begins to aim or to channel, a long still hold shows the skill's tips.</summary>
public partial class UISkillBarItem
{
    private const float longPressTime = 0.1f;

    /// <summary>The ring's picture points to the upper right.</summary>
    private const float RingPictureAngle = 45;

    private SceneObject? m_JoyConObj;
    private SceneObject? m_JoyConTouch;
    private SceneObject? m_JoyConBg;

    /// <summary>The drag, in units of the canvas, that aims at the skill's whole range.</summary>
    private float m_JoyConMaxDistance;
    private Vector2 m_JoyConDragDelta;
    private double m_StartPressTime;
    private bool m_PressDown;
    private bool m_LongPress;
    private bool m_DragBegin;
    private bool m_DragSkill;
    private bool m_ShowTips;
    private bool m_LongPressCast;

    public bool IsDragSkill() => m_DragSkill;

    public void OnSkillPressDown()
    {
        m_PressDown = true;
        m_StartPressTime = Time.UnscaledNow;
        m_DragSkill = m_CancelCast = m_GuideRuns = m_DragBegin = m_ShowTips = m_LongPressCast = false;
        m_JoyConDragDelta = Vector2.Zero;
    }

    public void OnSkillDrag(PointerEvent? eventData)
    {
        if (eventData == null)
            return;
        m_JoyConDragDelta += eventData.Delta * AutoUIScale.s_UIScreenScale;
        m_DragBegin = true;
        if (!m_DragSkill || m_JoyConTouch == null)
            return;
        m_JoyConTouch.Transform.LocalPosition = new Vector3(m_JoyConDragDelta.ClampLength(m_JoyConMaxDistance), 0);
        float degrees = float.RadiansToDegrees(MathF.Atan2(m_JoyConDragDelta.Y, m_JoyConDragDelta.X));
        m_JoyConBg?.Transform.LocalRotation = Rotations.FromEuler(0, 0, degrees - RingPictureAngle);
    }

    public void OnSkillPressUp()
    {
        if (m_ShowTips)
            CallLuaMethodManager.OnLongPressSkillEnd();

        // A press that was aborted casts nothing when the finger lifts at last.
        bool casts = m_PressDown;
        m_PressDown = m_LongPress = false;
        if (casts && m_SkillData != null && getEntity() is { useSkillModule: { } skills } caster)
            Release(caster, skills);
        m_ShowTips = false;
        EndAim();
    }

    public void OnSkillClick() => m_ClickCallback?.Invoke();

    /// <summary>Drops the press and the aim, and tells nobody.</summary>
    public void AbortDragSkill()
    {
        m_PressDown = m_LongPress = false;
        EndAim();
    }

    /// <summary>The skill that the finger was steering is over.</summary>
    public void OnGuideEnd()
    {
        AbortDragSkill();
        LetMountLookAt(EntityManager.GetInstance().userEntity, null);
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
        listener.onUp.Add(OnSkillPressUp);
        listener.onClick.Add(OnSkillClick);
    }

    private void UpdatePressTimers()
    {
        double held = Time.UnscaledNow - m_StartPressTime;
        if (m_PressDown && !m_LongPress && held > longPressTime)
        {
            m_LongPress = true;
            BeginLongPress();
        }
        if (m_PressDown && !m_DragBegin && !m_ShowTips && !m_LongPressCast && held > FightSettingConfigManager.GetInstance().GetShowTipsTime())
        {
            m_ShowTips = true;
            if (m_SkillData != null)
                CallLuaMethodManager.OnLongPressSkill(GetSkillId(), new Vector3(RectTransform.ToScreenPoint(YuloCamera.uiCamera, Transform.Position), 0));
            CreateIndicators(isCancel: true);
        }
    }

    private void BeginLongPress()
    {
        if (m_SkillData?.GetConfSkill() is not { cast.cast_type: not ESkillCastType.ESkillCast_Normal and var type } skill)
            return;
        if (getEntity() is not { useSkillModule: { } skills } caster || !skills.IsCanCastSkill(skill, buff_reminder: true, ep_reminder: false))
            return;

        if (type == ESkillCastType.ESkillCast_LongPress)
        {
            m_LongPressCast = true;
            Channel(caster, skill, isBurstsShot: false);
            TakeOverFromAutoFight(caster);
            return;
        }
        m_JoyConObj?.SetActive(true);
        m_JoyConTouch?.Transform.LocalPosition = Vector3.Zero;
        CreateIndicators(isCancel: false);
        m_DragSkill = true;
        TellOfAim(isAiming: true);
    }

    private void Release(CharacterEntity caster, UseSkillModule skills)
    {
        if (m_LongPressCast)
        {
            StopChannelling();
            TakeOverFromAutoFight(caster);
            return;
        }

        var skill = skills.IsCanCastSkill(m_CoexistSkillCfg, buff_reminder: false, ep_reminder: false) ? m_CoexistSkillCfg : m_SkillData?.GetConfSkill();
        switch (skill?.cast?.cast_type)
        {
            case ESkillCastType.ESkillCast_Normal when m_DragSkill || m_ShowTips:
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
                    CastAimed(caster, skills, skill, skill.cast.cast_type);
                TellOfAim(isAiming: false);
                break;
            case ESkillCastType.ESkillCast_Position_Guide when !m_CancelCast:
                FightMsgHandler.SendSkillAbortRequest(skill.id);
                LetMountLookAt(caster, null);
                break;
            case ESkillCastType.ESkillCast_Position_Guide:
                break;
            default:
                return;
        }
        TakeOverFromAutoFight(caster);
    }

    private void StopChannelling()
    {
        getEntity()?.useSkillModule?.UserStopSkill();
        m_LongPressCast = false;
    }

    private void TellOfAim(bool isAiming) => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_DragSkill, isImmediately: true, 0, this, isAiming);

    private void EndAim()
    {
        GiveBackIndicators();
        m_JoyConObj?.SetActive(false);
        m_JoyConTouch?.Transform.LocalPosition = Vector3.Zero;
        m_JoyConBg?.Transform.LocalRotation = Quaternion.Identity;
        m_DragSkill = false;
        m_JoyConDragDelta = Vector2.Zero;
    }

    /// <summary>The button goes away, perhaps under the finger.</summary>
    private void DropPress()
    {
        AbortDragSkill();
        if (m_ShowTips)
            CallLuaMethodManager.OnLongPressSkillEnd();
        m_ShowTips = false;
        ShowSuggestFx(show: false);
        if (m_LongPressCast)
            StopChannelling();
    }
}
