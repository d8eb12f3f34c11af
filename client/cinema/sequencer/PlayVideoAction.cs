/*
 * The action makes the picture and its backdrop visible and leaves the playing to a static
 * handler, which receives the picture, the video's name and a volume. End takes the same steps
 * back, also when the cutscene runs back over the start.
 */
using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Plays a video on a picture of the cutscene's canvas while it lasts.</summary>
public sealed class PlayVideoAction : GlobalAction
{
    public static Action<RawImage, string, float>? s_OnPlayVideoActionHandler;
    public static Action? s_OnStopVideoActionHandler;

    [Authored] public RawImage? m_ShowVideoImg;
    [Authored] public SceneObject? m_VideoBgObj;
    [Authored] public string m_VideoName = "";
    [Authored] public float m_ChangeBGMVolume;

    protected override void Trigger()
    {
        if (!m_ShowVideoImg.IsAlive())
        {
            Log.Error("需要引用Canvas下的一个RawImage对象");
            return;
        }
        m_ShowVideoImg.Owner.SetActive(true);
        m_VideoBgObj.OrNull()?.SetActive(true);
        // With an empty name the picture and backdrop are still shown, but no handler is asked to
        // play.
        if (m_VideoName.Length > 0)
            s_OnPlayVideoActionHandler?.Invoke(m_ShowVideoImg, m_VideoName, m_ChangeBGMVolume);
    }

    protected override void End()
    {
        if (!m_ShowVideoImg.IsAlive())
            return;
        m_ShowVideoImg.Owner.SetActive(false);
        m_VideoBgObj.OrNull()?.SetActive(false);
        // Tests the name as Trigger does, so an action that asked for no video does not stop one
        // either.
        if (m_VideoName.Length > 0)
            s_OnStopVideoActionHandler?.Invoke();
    }

    protected override void ReverseTrigger() => End();
}
