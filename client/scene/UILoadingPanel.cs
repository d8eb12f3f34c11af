using Engine.Rendering;
using Engine.UI;

namespace Client.Scene;

/// <summary>
/// The full-screen loading screen, which is the first thing that a player sees: a progress bar with a line of text, tips, and the updater's dialog.
/// It is placed in the start scene, inactive until the start-up needs it, and exists for the whole run.
/// </summary>
public sealed partial class UILoadingPanel : Component
{
    private const double SecondsPerTip = 4;

    /// <summary>The part of the progress bar for loading. The rest is for drawing everything once behind the screen.</summary>
    private const float ShareOfLoad = 0.7f;

    /// <summary>Whether the scripts choose the background picture.</summary>
    public static bool s_EnableChangeBg = true;

    public static bool s_IsLoading;
    public static bool s_IsInited;

    [Authored] private Slider? m_Slider;
    [Authored] private Label? m_ProgressText;
    [Authored] private Label? m_LoadingTipText;
    [Authored] private Label? m_ViceText;
    [Authored] private SceneObject? m_InitShowObj;
    [Authored] private SceneObject? m_PCWaitShowObj;
    [Authored] public UpdateConfirmPanel? m_UpdateConfirmPanel;
    [Authored] public Client.UI.DebugPanel? m_DebugPanel;
    [Authored] private SceneObject? m_BlackRoot;
    [Authored] private Label? m_CopyRightText;
    [Authored] private string m_CopyRight = "";
    private bool m_CanShowTip;
    private Engine.Timer? m_TipTimer;
    private IDisposable? m_Cover;
    private IDisposable? m_Haste;

    public static UILoadingPanel? s_Instance { get; private set; }

    /// <summary>Activates the screen's object in the start scene.</summary>
    public static void Init()
    {
        if (SceneObject.Find("Canvas") is not { } canvas)
            return;
        if (canvas.Transform.Find("Top/LoadScenePanel") is { } panel)
            panel.Owner.SetActive(true);
        else
            Log.Error("LoadScenePanel is null!!!");
    }

    public static void SetProgress(float progress) => s_Instance.OrNull()?.SetLoadingProgress(progress);

    /// <param name="loaded">How much of what the loading screen covers has been loaded, from 0 to 1.</param>
    public static void SetProgressOfLoad(float loaded) => SetProgress(loaded * ShareOfLoad);

    public static void SetLoadingText(string text) => s_Instance.OrNull()?.SetLoadingTip(text);

    public static void SetViceLoadingText(string text) => s_Instance.OrNull()?.SetViceText(text);

    public static void SetInitShowObjActive(bool active) => s_Instance.OrNull()?.m_InitShowObj.OrNull()?.SetActive(active);

    public static void SetPCWaitShowObjActive(bool active) => s_Instance.OrNull()?.m_PCWaitShowObj.OrNull()?.SetActive(active);

    /// <summary>Called when the channel's settings have been read: shows its copyright notice.</summary>
    public static void SetCopyRightUpdate()
    {
        if (s_Instance.OrNull() is { } panel)
            SetText(panel.m_CopyRightText, ChannelSetting.copyright is { Length: > 0 } notice ? notice : panel.m_CopyRight);
    }

    protected override void OnCreated()
    {
        s_IsInited = true;
        s_Instance = this;
        SetLoadingProgress(0);
        m_DebugPanel.OrNull()?.Owner.SetActive(false);
        HideOverlays();
        SetText(m_CopyRightText, "");
    }

    protected override void OnStarted()
    {
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SelectPlayerLoadTexture, OnSelectPlayerLoadTextureEvent);
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_UpdateUserLevel, OnUserLevelUpEvent);
    }

    protected override void OnEnabled()
    {
        s_IsLoading = true;
        m_Cover = ShaderWarmUp.Spread(Owner.Layer);
        m_Haste = Haste.Hold();
        UpdateLoadingTip();
        m_TipTimer = Timers.Every(SecondsPerTip, _ => UpdateLoadingTip(), owner: this);
    }

    protected override void OnDisabled()
    {
        m_TipTimer?.Cancel();
        m_Cover?.Dispose();
        m_Haste?.Dispose();
        m_Closing = null;
        s_IsLoading = false;
    }

    protected override void OnUpdate()
    {
        if (ClientStateMgr.GetInstance().cur_stateType is EGameStateType.None or EGameStateType.Launch or EGameStateType.Login)
            return;
        if (m_IsTransition)
            UpdateTransition();
        else if (m_Closing == null && !m_ProgressPause)
            SetProgressOfLoad(GameSceneManager.GetInstance().progress);
    }

    public void SetLoadingProgress(float progress)
    {
        if (!s_IsInited)
            return;
        progress = Math.Max(progress, 0);
        if (m_Slider.IsAlive())
            m_Slider.Value = progress;
        SetText(m_ProgressText, $"{(int)(progress * 100)}%");
    }

    public void SetLoadingTip(string message) => SetText(m_LoadingTipText, message);

    public void SetViceText(string message) => SetText(m_ViceText, message);

    private void UpdateLoadingTip()
    {
        if (!ApplicationSetting.s_IsLuaReady || m_ProgressPause)
            return;
        if (!m_CanShowTip || SongshenManager.GetInstance().IsSongshen())
            SetLoadingTip("");
        else if (CallLuaMethodManager.GetRandomLoadingTip() is { Length: > 0 } tip)
            SetLoadingTip(tip);
    }

    private void HideOverlays()
    {
        m_InitShowObj.OrNull()?.SetActive(false);
        m_PCWaitShowObj.OrNull()?.SetActive(false);
    }

    private static void SetText(Label? label, string text)
    {
        if (label.IsAlive())
            label.Text = text;
    }
}
