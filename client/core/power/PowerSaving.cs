using System.Numerics;
using Engine.Window;

namespace Client.Core;

/// <summary>Lowers the frame rate when the player has left the game alone for a while, until the next touch.</summary>
public sealed class PowerSaving
{
    private const string Panel = "PowerSavingPanel";

    private static PowerSaving? s_instnce;

    /// <summary>Whether the player allows power saving.</summary>
    public static bool check = true;

    private float mPowerSavingThreshold = 30;
    private int mPowerSavingCheck = 100;
    private int mEnterFPS = 15;
    private int mTargetFPS = 30;
    private double mLastTouch;

    public static bool IsPowerSaving { get; private set; }

    /// <summary>Whether the player is watching a film, a cutscene or a loading screen. Nobody touches anything then, and it does not count as idling.</summary>
    private static bool HasToWatch
        => UILoadingPanel.s_IsLoading || CinemaManager.GetInstance().IsGoingOn || VideoMgr.instance is { Owner.IsActive: true };

    /// <summary>
    /// Whether the player uses mouse or keys, which a desktop has instead of touches. They hold a key for minutes to walk, turn the camera with the
    /// locked mouse, and an input method types without keys. A pointer that only moves doesn't count: somebody may have nudged the desk.
    /// </summary>
    private static bool IsDesktopUsed
        => Input.AnythingWentDown || Input.IsAnythingDown || !Input.Typing.IsEmpty || Input.Wheel != Vector2.Zero
            || (Cursor.IsLocked && Input.MouseMove != Vector2.Zero);

    public static PowerSaving GetInstance() => s_instnce ??= new PowerSaving();

    /// <summary>Takes the designers' values. An interval of 0 switches the check off; a frame rate of 0 would stop the game and is not taken.</summary>
    public void Init()
    {
        if (SettingMgr.GetInstance().cfg_setting?.power_saving is not { } setting)
            return;
        mPowerSavingThreshold = setting.threshold;
        mPowerSavingCheck = setting.check_internal;
        if (setting.enter_fps > 0)
            mEnterFPS = setting.enter_fps;
    }

    /// <summary>Called each frame.</summary>
    public void OnUpdate()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase is TouchPhase.Began or TouchPhase.Moved)
            {
                OnTouch();
                break;
            }

        if (IsDesktopUsed)
            KeepAwake();
        if (HasToWatch)
            mLastTouch = Time.Now;

        if (IsPowerSaving || !check || ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Game)
            return;
        if (mPowerSavingCheck > 0 && Time.Frame % mPowerSavingCheck == 0 && Time.Now - mLastTouch > mPowerSavingThreshold)
            EnterPowerSaving();
    }

    public void EnterPowerSaving()
    {
        if (!IsPowerSaving)
            mTargetFPS = GameHost.TargetFrameRate;
        IsPowerSaving = true;
        GameHost.TargetFrameRate = mEnterFPS;

        // The key that wakes the game opens nothing. A click is taken by the panel.
        Input.MutesKeys = true;
        PanelCoreManager.GetInstance().ShowUIPanel(Panel, active: true);
    }

    /// <summary>Restores the frame rate and begins to count the idle time anew.</summary>
    public void LeavePowerSaving()
    {
        IsPowerSaving = false;
        Input.MutesKeys = false;
        mLastTouch = Time.Now;
        if (GraphicToggleSetting.instance is { } graphics)
            mTargetFPS = graphics.s_frame_rate;
        GameHost.TargetFrameRate = mTargetFPS;
        PanelCoreManager.GetInstance().ShowUIPanel(Panel, active: false);
    }

    /// <summary>
    /// Ends power saving when the game returns to the login screen, to which the server may send an idle player: that screen runs at the
    /// full frame rate.
    /// </summary>
    public void OnReturnLogin()
    {
        if (IsPowerSaving)
            LeavePowerSaving();
    }

    public void OnTouch()
    {
        if (ApplicationSetting.s_IsLuaReady)
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Touch_Screen, isImmediately: false, 0);
        KeepAwake();
    }

    private void KeepAwake()
    {
        mLastTouch = Time.Now;
        if (IsPowerSaving)
            LeavePowerSaving();
    }
}
