/*
 * Plays the listed videos as a chain of callbacks: Play hands the list to the scene's instance,
 * PlayNext starts one video and passes itself on as what follows, and End calls the waiting action
 * once the index has passed the list. StartupController begins the update only after that call, so
 * each path here has to reach End.
 */
using Engine.Device;

namespace Client.Core;

/// <summary>Plays the videos of the start, one after the other. Placed in the start scene, which names them.</summary>
public sealed class StartupVideo : Component
{
    private static StartupVideo? s_Inst;

    [Authored] private List<StartupVideoInfo> m_VideoList = [];
    private Action? mPlayCallBack;
    private int mPlayIndex;

    protected override void OnCreated() => s_Inst = this;

    /// <summary>Plays the list and then calls back; at once when there is nothing to play.</summary>
    public static void Play(Action action)
    {
        StartupLogUtil.Log("开始播放启动视频", report_back: true, report_third: true);
        if (s_Inst.IsAlive())
            s_Inst.PlayVideoList(action);
        else
            End(action);
    }

    public void PlayVideoList(Action action)
    {
        mPlayCallBack = action;
        mPlayIndex = 0;
        PlayNext();
    }

    private void PlayNext()
    {
        // Entries that Takes refuses are passed over in the same call, so a list with nothing
        // playable goes straight to End.
        while (mPlayIndex < m_VideoList.Count && !Takes(m_VideoList[mPlayIndex]))
            mPlayIndex++;
        if (mPlayIndex >= m_VideoList.Count)
        {
            End(mPlayCallBack);
            return;
        }

        // The index moves on before the video starts, because PlayNext is also the callback: after
        // entry 0 it has to find 1 here.
        var next = m_VideoList[mPlayIndex++];
        VideoMgr.PlayVideo(next.video, next.allow_skip, VideoPathType.StreamingAssets, VideoTargetMode.Default, isLooping: false, PlayNext);
    }

    private static bool Takes(StartupVideoInfo? info)
    {
        if (info == null || info.video.Length == 0 || !FileList.FindStreamFileEx(info.video))
            return false;
        if (!info.only_once)
            return true;
        // The mark is kept under the file name and written before playing, so a video that is
        // broken off counts as shown. A missing file was refused above and leaves no mark.
        if (Preferences.Has(info.video))
            return false;
        Preferences.Write(info.video, 1);
        Preferences.Save();
        return true;
    }

    private static void End(Action? action)
    {
        StartupLogUtil.Log("视频播放结束", report_back: true, report_third: true);
        if (action != null)
            Guarded.Run("going on after the opening films", action);
    }
}
