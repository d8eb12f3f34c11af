using Engine.Animation;

namespace Client.Cinema;

/// <summary>Has the scripts show a picture over the cutscene.</summary>
public sealed class PlayRawImageEvent : GlobalEvent
{
    public static Action<string, int>? s_OnPlayRawImageEventHandler;

    [Authored] public string m_ResName = "";
    [Authored] public int m_Depth;

    protected override void Trigger()
    {
        if (m_ResName.Length > 0)
            s_OnPlayRawImageEventHandler?.Invoke(m_ResName, m_Depth);
    }
}

/// <summary>Takes the picture of <see cref="PlayRawImageEvent"/> away.</summary>
public sealed class RemoveRawImageEvent : GlobalEvent
{
    public static Action? s_OnRemoveRawImageEventHandler;

    protected override void Trigger() => s_OnRemoveRawImageEventHandler?.Invoke();
}

/// <summary>Changes the music; 0 brings back the scene's own.</summary>
public sealed class PlaySceneBgMusic : GlobalEvent
{
    public static Action<int>? onPlayBgMusicEventHandler;

    [Authored] public int music_id;

    protected override void Trigger() => onPlayBgMusicEventHandler?.Invoke(music_id);
}

/// <summary>Silences the music.</summary>
public sealed class StopSceneBgMusic : GlobalEvent
{
    public static Action? onStopBgMusicEventHandler;

    protected override void Trigger() => onStopBgMusicEventHandler?.Invoke();
}

/// <summary>Has the scripts play an effect over the whole screen.</summary>
public sealed class PlayScreenFxEvent : GlobalEvent
{
    public static Action<string>? s_OnPlayScreenFxEventHandler;

    [Authored] public string m_FxName = "";

    protected override void Trigger()
    {
        if (m_FxName.Length > 0)
            s_OnPlayScreenFxEventHandler?.Invoke(m_FxName);
    }
}

/// <summary>Takes the effect of <see cref="PlayScreenFxEvent"/> away.</summary>
public sealed class RemoveScreenFxEvent : GlobalEvent
{
    public static Action? s_OnRemoveScreenFxEventHandler;

    protected override void Trigger() => s_OnRemoveScreenFxEventHandler?.Invoke();
}

/// <summary>Holds the cutscene and its video until the player taps something, which is seen meanwhile.</summary>
public sealed class PauseVideoEvent : GlobalEvent
{
    [Authored] public SceneObject? m_ClickVideoObj;
    [Authored] public UIFxController? m_ShowFx;

    private bool m_HidesAfterwards;

    protected override void Trigger()
    {
        StopWaiting();
        if (m_ClickVideoObj.IsAlive())
        {
            m_HidesAfterwards = !m_ClickVideoObj.ActiveSelf;
            m_ClickVideoObj.SetActive(true);
            EventTriggerListener.Get(m_ClickVideoObj).onClick.Add(OnClickVideo);
        }
        Cutscene?.Pause();
        m_ShowFx.OrNull()?.Play(isClear: true, restart: true);
    }

    protected override void Reverse() => StopWaiting();

    protected override void Stop() => StopWaiting();

    // A later tap must not end the pause of a dialog.
    private void StopWaiting()
    {
        if (m_ClickVideoObj.IsAlive())
        {
            EventTriggerListener.Get(m_ClickVideoObj).onClick.Remove(OnClickVideo);
            if (m_HidesAfterwards)
                m_ClickVideoObj.SetActive(false);
        }
        m_HidesAfterwards = false;
        m_ShowFx.OrNull()?.Stop();
    }

    private void OnClickVideo()
    {
        StopWaiting();
        Cutscene?.Play();
    }
}
