using System.Numerics;
using PBProto;

namespace Client.Movement;

/// <summary>Owns the sources of the player's input, and hands the move events of the keys and of the HUD's stick to whoever listens.</summary>
public sealed class CustomManager : BaseSingle<CustomManager>
{
    private KeyInput? m_CustomKeyInput;
    private KartControlUIInput? m_KartControlUIInput;
    private MoveStartHandler? m_MoveStart;
    private MoveEndHandler? m_MoveEnd;
    private ESteering m_Steering;

    /// <summary>What can steer the player. Each of them ends only its own steering.</summary>
    [Flags]
    public enum ESteering
    {
        None = 0,
        Keys = 1,
        Stick = 2,
        FlyDungeon = 4,
    }

    public delegate void MoveStartHandler();

    /// <summary>Called in every frame of steering. X is right and Z is up on the screen.</summary>
    public delegate void MoveHandler(Vector3 dir);

    public delegate void MoveEndHandler();

    public delegate void ClickHandler();

    public delegate void SpeedModiferHandle(float step);

    public delegate void UIRockerHandler(Vector3 dir);

    /// <summary>The touch source, from the start-up on.</summary>
    public JoystickInput? CustomJoystickInput { get; private set; }

    /// <summary>Null on a phone.</summary>
    public KeyInput? customKeyInput => m_CustomKeyInput;

    public KartControlUIInput KartControlUIInput => m_KartControlUIInput ??= new KartControlUIInput();

    /// <summary>Some source steers.</summary>
    public bool activeMove => m_Steering != ESteering.None;

    public override void OnInit()
    {
        isInited = true;
        if (OperatingSystem.IsAndroid() || OperatingSystem.IsIOS())
            InitMobileInput();
        else
            InitStandaloneInput();

        m_CustomKeyInput?.OnMoveDirectionStartEvent += static () => GetInstance().beginMove(ESteering.Keys);
        m_CustomKeyInput?.OnMoveDirectionEndEvent += static () => GetInstance().endMove(ESteering.Keys);
        UIJoystickControlPanel.onMoveStartEvent += static () => GetInstance().beginMove(ESteering.Stick);
        UIJoystickControlPanel.onMoveEndEvent += static () => GetInstance().endMove(ESteering.Stick);
    }

    public override void DoUpdate(float deltaTime) => m_CustomKeyInput?.OnUpdate();

    public void InitMobileInput() => InitJoystickInput();

    public void InitEditorInput() => InitStandaloneInput();

    /// <summary>The keys come first: <see cref="JoystickInput"/> listens to the key source, which must exist by then.</summary>
    public void InitStandaloneInput()
    {
        InitKeyInput();
        InitJoystickInput();
    }

    public void InitKeyInput()
    {
        m_CustomKeyInput = new KeyInput();
        m_CustomKeyInput.OnInit();
    }

    public void InitJoystickInput()
    {
        CustomJoystickInput = new JoystickInput();
        CustomJoystickInput.OnInit();
    }

    public void BindMoveStart(MoveStartHandler? handler) => m_MoveStart += handler;

    public void UnBindMoveStart(MoveStartHandler? handler) => m_MoveStart -= handler;

    public void BindMove(MoveHandler? handler)
    {
        m_CustomKeyInput?.OnMoveDirectionEvent += handler;
        UIJoystickControlPanel.onMoveEvent += handler;
    }

    public void UnBindMove(MoveHandler? handler)
    {
        m_CustomKeyInput?.OnMoveDirectionEvent -= handler;
        UIJoystickControlPanel.onMoveEvent -= handler;
    }

    public void BindMoveEnd(MoveEndHandler? handler) => m_MoveEnd += handler;

    public void UnBindMoveEnd(MoveEndHandler? handler) => m_MoveEnd -= handler;

    public void BindRockerMove(UIRockerHandler? handler) => m_CustomKeyInput?.OnUIRockeEvent += handler;

    public void UnBindRockerMove(UIRockerHandler? handler) => m_CustomKeyInput?.OnUIRockeEvent -= handler;

    public void beginMove(ESteering source)
    {
        m_Steering |= source;
        m_MoveStart?.Invoke();
    }

    /// <summary>The listeners hear of an end when no other source steers any more.</summary>
    public void endMove(ESteering source)
    {
        m_Steering &= ~source;
        if (!activeMove)
            m_MoveEnd?.Invoke();
    }

    public void EnterState(EInputState state)
    {
        if (state is EInputState.Enable or EInputState.Disable)
            CustomJoystickInput?.active = state == EInputState.Enable;
    }

    public void ResetCustomInput() => CustomJoystickInput?.ResetSwipe();

    public bool IsCustomJoystickSwiping() => CustomJoystickInput is { swiping: true };

    public void MotifyJoystickInputScreen_Reciprocal(float change, bool reset) => CustomJoystickInput?.ModifyScreen_Reciprocal(change, reset);

    /// <summary>Makes a tapped entity the player's target.</summary>
    public void HandleTouchEntity(CharacterEntity? entity)
    {
        if (entity == null)
            return;

        UserTargetMgr.GetInstance().SetTargetForUserEntity(entity.m_EntityID);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_HudFightPress_Change);
        UserTargetMgr.GetInstance().ClearFightBackPlayer(clear_code: 1, cd_cooling: true);
        if (entity.cfgCreatureSheet is { } creature)
            CallLuaMethodManager.HandleTouchEntity(entity.m_EntityID, creature.creature_type == ECreatureType.ECreature_ClientNpc);
    }

    public KartInputData CollectKartInput() => (m_CustomKeyInput?.GenerateKartInput() ?? default) + (m_KartControlUIInput?.GenerateKartInput() ?? default);
}
