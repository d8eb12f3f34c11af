/*
 * Describes a line of dialog and its answers, for the mixer to show. ZkGlobalTrack files the clips
 * by m_Marker, and a chosen answer jumps to the clip whose marker equals its jumpToMarker.
 */
namespace Client.Cinema;

/// <summary>An answer, and the marker of the line that it leads to.</summary>
[Authored]
public sealed class TimelineDialogMenuInfo
{
    public string showContent = "", jumpToMarker = "";
}

/// <summary>A line of a dialog.</summary>
public sealed class ZkDialogPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public string m_Key = "", m_Marker = "", m_ShowName = "", m_ShowTitle = "", m_Content = "", m_PlayAnimName = "";
    /// <summary>
    /// m_EnablePlay is only the starting value: showing a line turns off the branches of its
    /// answers in the mixer's own dictionary, and choosing one turns that branch on.
    /// </summary>
    [Authored] public bool m_ShowUserName, m_AutoSkip, m_EnablePlay = true, m_IsNormal = true;
    [Authored] public float m_AutoSkipTime = 1, m_MinShowTime;
    [Authored] public List<TimelineDialogMenuInfo> m_MenuFunInfoList = [];
    [Authored] public int m_TypeIndex = -1;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkDialogPlayable(this) { m_ShowName = m_ShowName };
}

public sealed class ZkDialogPlayable(ZkDialogPlayableAsset clipAsset) : ZkGlobalPlayable<ZkDialogPlayableAsset>(clipAsset)
{
    public string m_ShowName = "";
}
