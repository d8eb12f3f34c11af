using Engine.Animation;

namespace Client.Cinema;

// Lines and their branches.
public sealed partial class ZkGlobalMixerBehaviour
{
    public static Action<ZkGlobalMixerBehaviour, ZkDialogPlayable?, bool>? s_OnPlayDialogHandler;
    public static Action<bool, float>? s_OnPauseDialogHandler;

    /// <summary>Which answers were chosen. Kept here and not on the shared assets, so that the next play has all its branches again.</summary>
    private readonly Dictionary<TimelineClip, bool> m_EnabledBranches = [];

    private ZkDialogPlayable? m_CurDialogPlayable;

    /// <summary>The line that the player was given last.</summary>
    private ZkDialogPlayable? m_ShownLine;
    private bool m_IsShowDialog, m_IsSkip;

    private bool EnablePlay(ZkDialogPlayable line)
        => line.asset.m_Content.Length > 0 && m_EnabledBranches.GetValueOrDefault(line.m_TimelineClip, line.asset.m_EnablePlay);

    private void CheckDialog()
    {
        var (left, line) = (m_CurDialogPlayable, FindActive<ZkDialogPlayable>());
        if (line != null && line == left)
            return;
        m_CurDialogPlayable = null;
        if (left != null)
            OnEndDialog(left);
        else if (m_ShownLine != null && IsBefore(m_ShownLine))
            CloseDialog();

        // A line that follows at once waits until the player has read this one.
        if (line != null && (left == null || !m_IsShowDialog))
            OnPlayDialogAction(m_CurDialogPlayable = line);
        else if (line == null && left == null)
            CloseDialog();
    }

    private void OnPlayDialogAction(ZkDialogPlayable line)
    {
        m_IsSkip = false;
        foreach (var answer in line.asset.m_MenuFunInfoList)
            if (m_DialogTimelineClips.TryGetValue(answer.jumpToMarker, out var branch))
                m_EnabledBranches[branch] = false;
        if (s_OnPlayDialogHandler == null)
            return;
        if (line.asset.m_ShowUserName && s_OnGetUserNameHandler != null)
            line.m_ShowName = s_OnGetUserNameHandler();
        (m_IsShowDialog, m_ShownLine) = (true, line);
        s_OnPlayDialogHandler(this, line, true);
    }

    private void OnEndDialog(ZkDialogPlayable line)
    {
        if (m_IsSkip || s_OnPlayDialogHandler == null)
            m_IsShowDialog = false;
        else if (IsBefore(line))
            CloseDialog();
        if (!m_IsShowDialog)
            return;
        if (line.asset is not { m_AutoSkip: true, m_AutoSkipTime: <= 0 })
            m_CutsceneInfo?.PauseCutsceneExtra();
        if (line.asset is { m_AutoSkip: true, m_MenuFunInfoList: [] })
            s_OnPauseDialogHandler?.Invoke(true, line.asset.m_AutoSkipTime);
    }

    private void CloseDialog()
    {
        if (!m_IsShowDialog)
            return;
        m_IsShowDialog = false;
        s_OnPlayDialogHandler?.Invoke(this, null, false);
    }

    /// <summary>The player has read the line.</summary>
    public void SkipDialog(ZkDialogPlayable? dialog)
    {
        // The timeline may have gone on to another line, which nobody has read.
        m_IsSkip = dialog == m_CurDialogPlayable;
        if (dialog != null)
            m_CutsceneInfo?.JumpTo(dialog.m_TimelineClip.End);
    }

    public void AutoSkipDialog()
    {
        m_IsShowDialog = false;
        m_CutsceneInfo?.PlayCutsceneExtra(0);
    }

    /// <summary>The player has chosen an answer.</summary>
    public void SkipToNewDialog(ZkDialogPlayable? dialog, int index)
    {
        m_IsSkip = true;
        if (dialog == null || m_CutsceneInfo == null)
            return;
        string marker = dialog.asset.m_MenuFunInfoList.ElementAtOrDefault(index)?.jumpToMarker ?? "";
        if (!m_DialogTimelineClips.TryGetValue(marker, out var branch))
        {
            TellMissing("dialog", marker);
            AutoSkipDialog();
            return;
        }
        m_EnabledBranches[branch] = true;
        m_CurDialogPlayable = null;
        m_CutsceneInfo.JumpTo(branch.Start);
    }
}
