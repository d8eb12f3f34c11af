using Engine.Animation;

namespace Client.Cinema;

/// <summary>Hands the player a letter. At its end the cutscene waits until the letter is closed.</summary>
public sealed class PlayCinemaLetterAction : GlobalAction
{
    public static Action<PlayCinemaLetterAction?, string>? s_OnPlayLetterActionHandler;
    public static Func<string>? s_OnGetUserNameHandler;
    public static Action? s_OnCloseLetterActionHandler;

    [Authored] public string m_Key = "", m_HeadBgSpr = "", m_HeadSpr = "", m_FxName = "", m_SignatureSpr = "";
    [Authored] public string m_TitleText = "", m_CallText = "", m_ShowName = "", m_FromName = "", m_Content = "";

    private bool m_IsClosed;

    /// <summary>Whether the player has the letter open at this time of the cutscene. Items of the same time may run before the letter is shown.</summary>
    internal bool IsReadAt(float time) => !m_IsClosed && s_OnPlayLetterActionHandler != null && time >= StartTime && time <= EndTime;

    public void OnCloseLetterAction()
    {
        m_IsClosed = true;
        Cutscene?.Play();
    }

    protected override void Trigger()
    {
        m_IsClosed = false;
        m_ShowName = s_OnGetUserNameHandler?.Invoke() ?? m_ShowName;
        s_OnPlayLetterActionHandler?.Invoke(this, m_ShowName);
    }

    // Waits until the letter is closed. If it is closed already, or no panel shows it, there would be nobody to end the pause.
    protected override void End()
    {
        if (!m_IsClosed && s_OnPlayLetterActionHandler != null)
            Cutscene?.Pause();
    }

    protected override void ReverseTrigger() => s_OnCloseLetterActionHandler?.Invoke();
}
