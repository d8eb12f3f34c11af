using System.Numerics;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>The flight skill's button, which is also the knob of a stick for up and down.</summary>
public sealed partial class UISkillBarPanel
{
    private SceneObject? m_FlyRoot;
    private SceneObject? m_FlyLockRoot;
    private UIFlySkillItem? m_FlySkillBtn;
    private Vector2 m_FlyJoystickRestPos;
    private float m_FlyJoystickMaxDistance;

    /// <summary>How far the finger has gone up, in units of the canvas.</summary>
    private float m_FlySkillDragDelta;
    private DragHold m_FlyDrag;
    private IDisposable? m_FlyDragHold;
    private bool m_CanShowFlyMsgCode = true;

    /// <summary>This drag may still ask to take off.</summary>
    private bool m_CanUseJoystickFly;

    public void RefreshFlyJoystick()
    {
        if (User is not { } user)
            return;
        bool isShown = user.isFlying || RidesFlyingMount(user);
        if (isShown && m_FlyRoot is { ActiveSelf: false })
            PlaceFlyKnob(0);
        m_FlyRoot?.SetActive(isShown);
        if (isShown)
            RefreshSkillFlyLock();

        if (IsRiding && m_FightHudShowState)
        {
            m_CheckRecoverHudState = false;
            SetFightHudStateAndTell(fightState: false);
            AbortDragSkill();
        }
        else if (!m_FightHudShowState && !IsFightHudIdle)
        {
            m_CheckRecoverHudState = false;
            SetFightHudStateAndTell(fightState: true);
        }
        ShowJumpAndQingGong();
    }

    public void RefreshSkillFlyLock() => m_FlyLockRoot?.SetActive(!FlyManager.GetInstance().GetCanFlyByFlyRight(GameSceneManager.GetInstance().scene_id));

    private static bool RidesFlyingMount(UserEntity user) => user.mountModule is { m_IsRide: true, moveType: EMountMoveType.EMountMove_WalkAndFly };

    private void InitFlight()
    {
        const string Root = "root/normal/skill_fly_root";
        m_FlyRoot = this.Part(Root);
        m_FlyLockRoot = this.Part($"{Root}/lock");
        this.Part($"{Root}/lock/btn").Listener()?.onClick.Add(() => CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.WorldExploreProgress_FlyRightLock));

        var flight = FlyManager.GetInstance();
        m_FlySkillBtn = this.PartWith<UIFlySkillItem>($"{Root}/skill_fly");
        m_FlySkillBtn?.Init(flight.FlySkillCDId, flight.FlySkillCDTime / 1000);
        m_FlySkillBtn?.Owner.Listener()?.onClick.Add(OnFlySkill);
        m_FlyJoystickRestPos = m_FlySkillBtn?.Transform.AnchoredPlace.XY() ?? default;

        var area = this.Part<RectTransform>($"{Root}/move/bg");
        m_FlyJoystickMaxDistance = area?.Rect.Height / 2 ?? 0;
        ListenToFlyDrags(m_FlySkillBtn?.Owner.Listener());
        ListenToFlyDrags(area?.Owner.Listener());
    }

    private void ListenToFlyDrags(EventTriggerListener? listener)
    {
        listener?.onBeginDrag.Add(OnFlyJoystickBeginDrag);
        listener?.onDrag.Add(OnFlyJoystickDrag);
        listener?.onEndDrag.Add(OnFlyJoystickEndDrag);
    }

    private void RefreshFlyPicture()
    {
        if (FlyManager.GetInstance().GetFlyIconConf() is { } look)
            m_FlySkillBtn?.GetComponent<YuloSprite>()?.SetSprite(look.joycon_icon);
    }

    private void PlaceFlyKnob(float height) => m_FlySkillBtn?.Transform.AnchoredPlace = new Vector3(m_FlyJoystickRestPos + Vector2.UnitY * height, 0);

    private void OnFlySkill()
    {
        if (!m_FlyDrag.IsHeld && User is { isFlying: true, m_EnableManualOperation: true } user)
            user.moveModule.UseSkillFly(isMsg: true, isForce: false);
    }

    private void OnFlyJoystickBeginDrag(PointerEvent? eventData)
    {
        if (eventData == null || !m_FlyDrag.Begin(eventData))
            return;
        m_CanShowFlyMsgCode = true;
        m_FlySkillDragDelta = 0;
        m_FlyDragHold ??= CameraControl.HoldJoystickDrag();
        m_CanUseJoystickFly = User is { isFlying: false } user && RidesFlyingMount(user);
        if (User?.IsFindingPath() == true)
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnStopFindingPath);
    }

    private void OnFlyJoystickDrag(PointerEvent? eventData)
    {
        if (eventData == null || m_FlySkillBtn == null || !m_FlyDrag.Has(eventData))
            return;
        m_FlySkillDragDelta += eventData.Delta.Y * AutoUIScale.s_UIScreenScale;
        PlaceFlyKnob(Math.Clamp(m_FlySkillDragDelta, -m_FlyJoystickMaxDistance, m_FlyJoystickMaxDistance));
        if (m_FlySkillDragDelta != 0)
            OnFlyingMoveStart(Vector3.UnitY * MathF.Sign(m_FlySkillDragDelta));
    }

    private void OnFlyingMoveStart(Vector3 direction)
    {
        if (User is not { m_EnableManualOperation: true, userController: { } controller } user)
            return;
        if (user.isFlyingNormal)
        {
            controller.OnFlyingMoveStart(direction);
        }
        else if (user.isFlying && m_CanShowFlyMsgCode)
        {
            m_CanShowFlyMsgCode = false;
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Fly_Cannot_UpDown);
        }
        else if (!user.isFlying && m_CanUseJoystickFly && direction.Y > 0)
        {
            m_CanUseJoystickFly = false;
            FlyMsgHandler.SendChangeFlyStateRequest(EFlyStateType.EFlyState_Fly);
        }
    }

    private void OnFlyJoystickEndDrag(PointerEvent? eventData)
    {
        if (!m_FlyDrag.End(eventData))
            return;
        m_FlySkillDragDelta = 0;
        m_FlyDragHold?.Dispose();
        m_FlyDragHold = null;
        PlaceFlyKnob(0);
        User?.userController?.OnFlyingMoveEnd();
        m_CanUseJoystickFly = false;
    }
}
