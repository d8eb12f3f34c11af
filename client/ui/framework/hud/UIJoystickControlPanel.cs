using System.Numerics;
using Engine.UI;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Client.UI;

/// <summary>
/// The stick for walking, which comes to where the finger presses, and the mount button. It moves nobody itself: the input manager
/// listens to its three slots. Part of the main window.
/// </summary>
public sealed partial class UIJoystickControlPanel : HudPanel
{
    private const float KnobTravel = 0.8f;
    private const float m_RecoverTime = 5;

    public static CustomManager.MoveStartHandler? onMoveStartEvent;

    /// <summary>Raised in every frame of a drag with the finger's whole travel, in units of the canvas.</summary>
    public static CustomManager.MoveHandler? onMoveEvent;
    public static CustomManager.MoveEndHandler? onMoveEndEvent;

    private SceneObject? m_MoveObj;
    private Transform? m_Joystick;
    private SceneObject? m_Mount;
    private SceneObject? m_DirObj;
    private Vector2 m_KnobRestPos;
    private Vector2 m_RootRestPos;
    private float m_MaxDistance;
    private DragHold m_Drag;
    private IDisposable? m_DragHold;
    private Vector2 m_DragDelta;

    /// <summary>The clip that hides the stick was the last one played.</summary>
    private bool m_ObjHide;

    /// <summary>The stick is to stay hidden while it is not used.</summary>
    private bool m_LogicObjHide;

    /// <summary>The game time at which it hides again; 0 for never.</summary>
    private double m_HideTimer;

    public static float uiScale => AutoUIScale.s_UIScreenScale;

    public void PlayActiveAnimation(bool hide)
    {
        Owner.PlayClip(hide ? "main_joystick_hide" : "main_joystick_show");
        m_ObjHide = hide;
    }

    public void ReccoverHide()
    {
        if (m_LogicObjHide)
            m_HideTimer = Time.Now + m_RecoverTime;
    }

    /// <summary>A fly dungeon has a stick of its own, and a kart has none.</summary>
    public void RefreshRockerRoot()
    {
        bool walks = !FlyManager.IsInFlyDungeon && User is not { IsKartControlActive: true };
        m_FlyJoyConObj?.SetActive(FlyManager.IsInFlyDungeon);
        m_MoveObj?.SetActive(walks);
        m_SkillFlySprite?.Owner.SetActive(walks && FlyManager.GetInstance().IsOpen);
    }

    protected override void OnStart()
    {
        InitWalking();
        InitFlying();
        m_Mount = this.Part("left_bottom/mount");
        m_Mount.Listener()?.onClick.Add(OnClick);
        this.HiddenPart("left_bottom/mount/pc_tip");
    }

    protected override void OnRegisterUIEvent()
    {
        On(CE_SceneLoadFinished, OnLoadSceneFinish);
        On(CE_FlyOpenStatus_Change, RefreshRockerRoot);
        On(CE_MountOpenStatus_Change, OnMountOpenStateRefresh);
        On(CE_FlyStatus_Change, OnFlyStateChange);
        On(CE_Fly_Start, PlayFlyUIEffect);
        On(CE_Swim_Change, OnFlyStateChange);
        OnAlways(CE_HudChatScrollChange, OnHudChatScrollChange);
        On(CE_User_KartChange, RefreshRockerRoot);
    }

    protected override void OnShow()
    {
        RefreshRockerRoot();
        OnMountOpenStateRefresh();
        OnFlyStateChange();
    }

    protected override void OnClose() => OnEndDrag(null);

    protected override void OnUpdate()
    {
        if (m_Drag.IsHeld)
            onMoveEvent?.Invoke(new Vector3(m_DragDelta.X, 0, m_DragDelta.Y));
        if (m_HideTimer > 0 && Time.Now > m_HideTimer)
        {
            PlayActiveAnimation(hide: true);
            m_HideTimer = 0;
        }
    }

    private static void Place(Transform? part, Vector2 place) => part?.LocalPosition = new Vector3(place, 0);

    /// <summary>Where the finger went down, in the space in which a part of the panel is placed.</summary>
    private static Vector2? FindPress(PointerEvent drag, Transform part)
        => part.Parent is { } parent && UIPointer.TryGetLocalPoint(drag.PressPosition, parent, out var place) ? place : null;

    private static void ListenToDrags(SceneObject? part, Action<PointerEvent?> begin, Action<PointerEvent?> drag, Action<PointerEvent?> end)
    {
        if (part.Listener() is not { } listener)
            return;
        listener.onBeginDrag.Add(begin);
        listener.onDrag.Add(drag);
        listener.onEndDrag.Add(end);
    }

    private void InitWalking()
    {
        m_DirObj = this.Part("dir");
        m_MoveObj = this.Part("left_bottom/move");
        if (m_MoveObj == null)
            return;
        m_RootRestPos = m_MoveObj.Transform.LocalPosition.XY();
        m_MoveObj.SetActive(true);
        m_Joystick = m_MoveObj.Transform.Part("touch")?.Transform;
        m_KnobRestPos = m_Joystick?.LocalPosition.XY() ?? default;
        m_MaxDistance = KnobTravel * (m_Joystick?.GetComponent<YuloSprite>()?.image?.PreferredWidth ?? 0);
        ListenToDrags(m_Joystick?.Owner, OnBeginDrag, OnDrag, OnEndDrag);
        ListenToDrags(m_MoveObj, OnBeginDrag, OnDrag, OnEndDrag);
    }

    private void OnBeginDrag(PointerEvent? drag)
    {
        if (drag == null || !m_Drag.Begin(drag))
            return;
        m_DragDelta = Vector2.Zero;
        m_HideTimer = 0;
        m_DragHold ??= CameraControl.HoldJoystickDrag();
        onMoveStartEvent?.Invoke();
        if (uiScale <= 0)
            return;
        if (m_MoveObj != null && FindPress(drag, m_MoveObj.Transform) is { } press)
            Place(m_MoveObj.Transform, press - m_KnobRestPos);
        m_DirObj?.SetActive(true);
        if (m_LogicObjHide)
            PlayActiveAnimation(hide: false);
    }

    private void OnDrag(PointerEvent? drag)
    {
        if (drag == null || m_Joystick == null || !m_Drag.Has(drag) || uiScale <= 0)
            return;
        m_DragDelta += drag.Delta * uiScale;
        SetBgDirection(m_DragDelta);
        Place(m_Joystick, m_KnobRestPos + m_DragDelta.ClampLength(m_MaxDistance));
    }

    private void OnEndDrag(PointerEvent? drag)
    {
        if (!m_Drag.End(drag))
            return;
        m_DragDelta = Vector2.Zero;
        m_DragHold?.Dispose();
        m_DragHold = null;
        Place(m_Joystick, m_KnobRestPos);
        onMoveEndEvent?.Invoke();
        Place(m_MoveObj?.Transform, m_RootRestPos);
        m_DirObj?.SetActive(false);
        ReccoverHide();
    }

    private void SetBgDirection(Vector2 travel)
        => m_DirObj?.Transform.LocalRotation = Rotations.FromEuler(0, 0, -float.RadiansToDegrees(MathF.Atan2(travel.X, travel.Y)));

    private void OnLoadSceneFinish()
    {
        OnEndDrag(null);
        RefreshRockerRoot();
    }

    private void OnHudChatScrollChange(ClientEvent change)
    {
        m_LogicObjHide = change.GetParameter<bool>(0);
        m_HideTimer = 0;
        if (m_LogicObjHide != m_ObjHide)
            PlayActiveAnimation(m_LogicObjHide);
    }

    private void OnMountOpenStateRefresh() => m_Mount?.SetActive(CallLuaMethodManager.IsMountOpen());

    private void OnClick()
    {
        if (User is not { } user)
            return;
        KeyInput.RideOrSayWhyNot(user);
        if (m_LogicObjHide)
            PlayActiveAnimation(hide: false);
        ReccoverHide();
    }
}
