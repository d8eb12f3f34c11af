using Engine.Animation;

namespace Client.Cinema;

/// <summary>An answer, and the line that it leads to.</summary>
[Authored]
public sealed class CinemaDialogMenuInfo
{
    public string showContent = "";
    public PlayCinemaDialogAction? showDialog;
}

/// <summary>A line of a dialog. At its end the cutscene waits for the player, or for the line's own countdown.</summary>
public sealed class PlayCinemaDialogAction : GlobalAction
{
    public static Action<PlayCinemaDialogAction?, bool>? s_OnPlayDialogActionHandler;
    public static Func<string>? s_OnGetUserNameHandler;

    [Authored] public string m_Key = "", m_ShowName = "", m_ShowTitle = "", m_Content = "";
    [Authored] public bool m_ShowUserName, m_AutoSkip;
    [Authored] public float m_AutoSkipTime = 1, m_MinShowTime;
    [Authored] public List<CinemaDialogMenuInfo> m_MenuFunInfoList = [];

    private bool m_EnablePlay = true, m_IsSkip, m_IsCheckAutoSkip;
    private float m_CurPauseTime;

    public void OnPlayDialogAction()
    {
        m_EnablePlay = true;
        ReverseEnd();
        if (m_ShowUserName && s_OnGetUserNameHandler != null)
            m_ShowName = s_OnGetUserNameHandler();
        s_OnPlayDialogActionHandler?.Invoke(this, true);
    }

    public void SkipDialog()
    {
        (m_IsSkip, m_IsCheckAutoSkip) = (true, false);
        GoOnFrom(EndTime);
    }

    public void SkipToNewDialog(int index)
    {
        m_IsSkip = true;
        if (m_MenuFunInfoList.ElementAtOrDefault(index)?.showDialog.OrNull() is not { } target)
        {
            Cutscene?.Play();
            return;
        }

        // The line is shown by the call below. Going to its time does not show it as well, since it is still switched off then.
        GoOnFrom(target.StartTime);
        target.OnPlayDialogAction();
    }

    private void GoOnFrom(float time)
    {
        if (Cutscene is not { } cutscene)
            return;
        if (time > cutscene.RunningTime)
            cutscene.ScrubToTime(time);
        cutscene.Play();
    }

    protected override void Trigger()
    {
        if (m_EnablePlay)
            OnPlayDialogAction();
    }

    // Waits for the player, but not without a panel in which the line could be read.
    protected override void End()
    {
        if (!m_EnablePlay || m_IsSkip || s_OnPlayDialogActionHandler == null)
            return;
        Cutscene?.Pause();
        (m_IsCheckAutoSkip, m_CurPauseTime) = (m_AutoSkip && m_MenuFunInfoList.Count == 0, m_AutoSkipTime);
    }

    protected override void OnUpdate()
    {
        // The countdown ends when the cutscene has begun anew or stopped meanwhile. It would take away another line.
        m_IsCheckAutoSkip &= Cutscene?.RunningTime >= EndTime;
        if (!m_IsCheckAutoSkip || (m_CurPauseTime -= Time.Delta) > 0)
            return;
        m_IsCheckAutoSkip = false;
        s_OnPlayDialogActionHandler?.Invoke(this, false);
        Cutscene?.Play();
    }

    protected override void ReverseTrigger()
    {
        if (m_EnablePlay)
            s_OnPlayDialogActionHandler?.Invoke(this, false);
    }

    protected override void ReverseEnd()
    {
        (m_IsSkip, m_IsCheckAutoSkip) = (false, false);
        foreach (var answer in m_MenuFunInfoList)
            answer.showDialog?.m_EnablePlay = false;
    }
}
