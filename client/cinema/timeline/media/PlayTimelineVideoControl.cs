using Engine.UI;

namespace Client.Cinema;

/// <summary>What a video track is bound to: shows the picture's place and passes the clip's wishes to the video manager.</summary>
public class PlayTimelineVideoControl : Component
{
    public static Action<RawImage, string, float>? s_OnPlayVideoHandler;
    public static Action? s_OnStopVideoHandler;

    [Authored] public RawImage? m_ShowVideoImg;

    public void PlayVideo(string videoName, float changeBGMVolume)
    {
        if (videoName.Length == 0)
            return;
        if (!m_ShowVideoImg.IsAlive())
        {
            Log.Error("需要设置视频播放RawImage节点");
            return;
        }
        Owner.SetActive(true);
        m_ShowVideoImg.Owner.SetActive(true);
        s_OnPlayVideoHandler?.Invoke(m_ShowVideoImg, videoName, changeBGMVolume);
    }

    public void StopVideo()
    {
        if (m_ShowVideoImg == null)
            return;
        Owner.OrNull()?.SetActive(false);
        s_OnStopVideoHandler?.Invoke();
    }
}
