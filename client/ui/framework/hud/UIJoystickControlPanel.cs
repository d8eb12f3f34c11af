using System.Numerics;
using Engine.UI;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Client.UI;

/// <summary>
/// The stick for walking, which moves to where the finger presses, and the mount button. It doesn't move the player itself: the input manager handles
/// its three delegates. Part of the main window.
/// </summary>
public sealed partial class UIJoystickControlPanel : HudPanel
{
    private const float KnobTravel = 0.8f;
    private const float m_RecoverTime = 5;

    public static CustomManager.MoveStartHandler? onMoveStartEvent;

    /// <summary>Called each frame of a drag, with the whole distance of the finger from its start, in units of the canvas.</summary>
    public static CustomManager.MoveHandler? onMoveEvent;
    public static CustomManager.MoveEndHandler? onMoveEndEvent;

    private SceneObject? m_MoveObj;
    private SceneObject? m_Mount;
    private ThumbStick? m_Stick;
    private IDisposable? m_DragHold;

    /// <summary>True when the stick has been hidden by its clip.</summary>
    private bool m_ObjHide;

    /// <summary>True when the stick should be hidden while it isn't used.</summary>
    private bool m_LogicObjHide;

    /// <summary>The game time at which the stick is hidden again; 0 for never.</summary>
    private double m_HideTimer;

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

    /// <summary>Shows the right controls: a fly dungeon has its own stick, and a kart has none here.</summary>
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

    protected override void OnClose() => m_Stick?.LetGo();

    protected override void OnUpdate()
    {
        if (m_Stick is { IsHeld: true, Travel: var travel })
            onMoveEvent?.Invoke(new Vector3(travel.X, 0, travel.Y));
        if (m_HideTimer > 0 && Time.Now > m_HideTimer)
        {
            PlayActiveAnimation(hide: true);
            m_HideTimer = 0;
        }
    }

    private void InitWalking()
    {
        m_MoveObj = this.Part("left_bottom/move");
        m_MoveObj?.SetActive(true);
        var knob = this.Part("left_bottom/move/touch");
        m_Stick = new ThumbStick(m_MoveObj, knob, KnobTravel * (knob?.GetComponent<YuloSprite>()?.image?.PreferredWidth ?? 0))
        {
            Marker = this.Part("dir"),
            Begun = BeginSteering,
            Ended = EndSteering,
        };
        m_Stick.ListenTo(knob);
        m_Stick.ListenTo(m_MoveObj);
    }

    private void BeginSteering()
    {
        m_HideTimer = 0;
        m_DragHold ??= CameraControl.HoldJoystickDrag();
        onMoveStartEvent?.Invoke();
        if (m_LogicObjHide)
            PlayActiveAnimation(hide: false);
    }

    private void EndSteering()
    {
        m_DragHold?.Dispose();
        m_DragHold = null;
        onMoveEndEvent?.Invoke();
        ReccoverHide();
    }

    private void OnLoadSceneFinish()
    {
        m_Stick?.LetGo();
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
