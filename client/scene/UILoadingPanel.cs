using System.Collections;
using Engine.UI;

namespace Client.Scene;

/// <summary>The full-screen loading screen. Placed in the start scene, asleep until the start-up needs it.</summary>
[Pending("scene")]
public sealed partial class UILoadingPanel : Component
{
    /// <summary>How long the screen stays after it was told to close, so that what lies behind is complete.</summary>
    private const float ClosingSeconds = 0.57f;

    /// <summary>Whether the scripts choose the background picture.</summary>
    public static bool s_EnableChangeBg = true;

    private static bool s_IsInited;

    [Authored] private Slider? m_Slider;
    [Authored] private Label? m_ProgressText;
    [Authored] private Label? m_LoadingTipText;
    [Authored] private SceneObject? m_InitShowObj;
    private bool m_ProgressPause;
    private Routine? m_Closing;

    public static UILoadingPanel? s_Instance { get; private set; }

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

    public static void SetLoadingText(string text)
    {
        if (s_Instance.OrNull()?.m_LoadingTipText.OrNull() is { } tip)
            tip.Text = text;
    }

    public static void SetInitShowObjActive(bool active) => s_Instance.OrNull()?.m_InitShowObj.OrNull()?.SetActive(active);

    public static void SetCopyRightUpdate() { }

    protected override void OnCreated()
    {
        s_IsInited = true;
        s_Instance = this;
        SetLoadingProgress(0);
        m_InitShowObj?.SetActive(false);
    }

    public void SetLoadingProgress(float progress)
    {
        if (!s_IsInited)
            return;
        progress = Math.Max(progress, 0);
        if (m_Slider.IsAlive())
            m_Slider.Value = progress;
        if (m_ProgressText.IsAlive())
            m_ProgressText.Text = $"{(int)(progress * 100)}%";
    }

    public void Show(int sceneID, bool pause = false)
    {
        m_ProgressPause = pause;
        Owner.SetActive(true);
        m_Closing?.Stop();
        m_InitShowObj?.SetActive(false);
        SetLoadingProgress(0);
    }

    public void Close(bool preload)
    {
        if (!s_IsInited || !Owner.IsActive)
            return;
        m_ProgressPause = false;
        m_Closing?.Stop();
        m_Closing = StartRoutine(CloseLater());
    }

    private IEnumerator CloseLater()
    {
        yield return new WaitForSeconds(ClosingSeconds);
        SetLoadingProgress(0);
        Owner.SetActive(false);
    }
}
