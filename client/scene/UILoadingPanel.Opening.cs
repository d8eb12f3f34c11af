using System.Collections;
using Engine.Rendering;
using Zk.Lighting;

namespace Client.Scene;

// Opens and closes the loading screen, and tells the scripts about it.
public sealed partial class UILoadingPanel
{
    /// <summary>How many seconds the screen stays open after the call to close it, so that the scene behind it is complete.</summary>
    private const float ClosingSeconds = 0.57f;

    /// <summary>
    /// The longest additional time in seconds during which the graphics driver compiles shaders that haven't been used yet. Without it, the first frame of the
    /// world would take very long. A slow machine needs most of this time, but only once.
    /// </summary>
    private const double MostCompilingSeconds = 20;

    /// <summary>
    /// The longest additional time in seconds during which the lighting is fetched that was chosen for the scene. Else the player would see the place
    /// by day first.
    /// </summary>
    private const double MostLightingSeconds = 5;

    private const string FirstDrawing = "Drawing everything for the first time";

    private const int LoginScene = 999;

    private bool m_ProgressPause;
    private Routine? m_Closing;
    private bool m_CanLoadNextFirstSelectPlayer;
    private bool m_IsTransition;
    private float m_TransitionTime = 1;
    private int m_TransitionSceneID;

    /// <summary>False when the screen opens for the first time, long before the scripts are started.</summary>
    private static bool HasScripts => AppFacade.Instance.LuaManager is { IsStarted: true };

    /// <summary>Covers the screen in black.</summary>
    public void ShowBlackRoot(bool enable) => m_BlackRoot.OrNull()?.SetActive(enable);

    /// <param name="pause">Whether the progress bar stands still, because the change of the scene waits for something.</param>
    public void Show(int sceneID, bool pause = false)
    {
        if (!s_IsInited)
            m_CanShowTip = true;
        m_ProgressPause = pause;
        Open(sceneID);
        m_CanLoadNextFirstSelectPlayer = sceneID == LoginScene;
        m_Slider.OrNull()?.Owner.SetActive(true);
        HideOverlays();
        SetLoadingProgress(0);
        SetLoadingDynamicShow(sceneID);
        m_IsTransition = false;
    }

    /// <summary>Shows only the picture, for the time in the settings.</summary>
    public void ShowTransition(int sceneID)
    {
        Open(0);
        m_CanLoadNextFirstSelectPlayer = false;
        m_Slider.OrNull()?.Owner.SetActive(false);
        SetText(m_ProgressText, "");
        SetLoadingDynamicShow(sceneID);
        m_IsTransition = true;
        m_TransitionTime = SettingMgr.GetInstance().loading_transition_time;
        m_TransitionSceneID = sceneID;
    }

    /// <summary>Closes the screen after a short time.</summary>
    /// <param name="preload">Whether the picture for the next opening is loaded in advance.</param>
    public void Close(bool preload)
    {
        if (!s_IsInited || !Owner.IsActive)
            return;
        m_ProgressPause = false;
        m_Closing?.Stop();
        TellScripts(isActive: false, isReal: false, scene: 0);
        m_Closing = StartRoutine(CloseLater(preload));
    }

    /// <summary>Closes the screen at once.</summary>
    public void CloseInternal(bool preload)
    {
        ShowBlackRoot(false);
        m_Closing?.Stop();
        m_Closing = null;
        m_IsTransition = false;
        SetLoadingProgress(0);
        SetLoadingTip("");
        Owner.SetActive(false);
        m_UpdateConfirmPanel.OrNull()?.LeaveClosedScreen();
        TellScripts(isActive: false, isReal: true, scene: 0);

        var scenes = GameSceneManager.GetInstance();
        if (m_CanLoadNextFirstSelectPlayer && scenes.progress == 1 && scenes.isDynamicLoading)
        {
            OnFirstSelectPlayerLoadTexture();
            m_CanLoadNextFirstSelectPlayer = false;
            return;
        }
        if (preload && scenes.isDynamicLoading)
            ShowChosen(CallLuaMethodManager.GetPreLoadingBgTexPath);
        m_CanShowTip = false;
    }

    private void Open(int sceneID)
    {
        Owner.SetActive(true);
        if (HasScripts)
            TellScripts(isActive: true, isReal: true, sceneID);
        m_Closing?.Stop();
        m_Closing = null;
        SetViceText("");
    }

    /// <summary>
    /// Tells the scripts that the screen has been opened or closed. Errors are caught, because the screen must be closed even if a script fails.
    /// </summary>
    private static void TellScripts(bool isActive, bool isReal, int scene)
        => Guarded.Run("telling the scripts of the loading screen", () => CallLuaMethodManager.UILoadingStateChange(isActive, isReal, scene));

    private IEnumerator CloseLater(bool preload)
    {
        float loaded = m_Slider.IsAlive() ? m_Slider.Value : 0, drawn = 0;
        for (double begun = Time.Now; Time.Now < begun + ClosingSeconds;)
        {
            Advance((float)(Time.Now - begun) / ClosingSeconds);
            yield return null;
        }

        for (double end = Time.UnscaledNow + MostLightingSeconds; ZkLightingInfoRoot.instance is { IsChanging: true } && Time.UnscaledNow < end;)
        {
            Advance(1);
            yield return null;
        }

        if (ShaderWarmUp.IsBehind)
            SetViceText(ApplicationFixedText.GetStaticString(FirstDrawing));
        for (double end = Time.UnscaledNow + MostCompilingSeconds; ShaderWarmUp.IsBehind && Time.UnscaledNow < end;)
        {
            Advance(1);
            yield return null;
        }
        CloseInternal(preload);

        void Advance(float most)
        {
            drawn = Math.Max(drawn, Math.Min(ShaderWarmUp.Progress, most));
            SetLoadingProgress(loaded + (1 - loaded) * drawn);
        }
    }

    private void UpdateTransition()
    {
        m_TransitionTime -= Time.Delta;
        if (m_TransitionTime >= 0)
            return;
        m_TransitionTime = 0;
        CloseInternal(false);
    }
}
