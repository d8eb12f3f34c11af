/*
 * Plays one timeline prefab at a time below its own transform. A request either restarts the
 * director it holds or goes through LoadPlayableRes, whose answer arrives in OnPlayableResLoaded,
 * where m_LoadCount tells the newest request from outdated ones. The prefab is borrowed from
 * PrefabResManager and goes back to its cache in UnLoadPlayableRes. The start is reported by a
 * direct call after the director plays; the end comes from the director's Stopped event, or from
 * End when the timeline is cut short.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Loads a timeline by its name below its own object, plays it, and tells when it starts and stops.</summary>
public sealed class PlayableController : Component
{
    public enum EPlayMode
    {
        Play = 1,
        AutoPlay = 2,
    }

    public const string s_PlayablePath = "playable/";

    [Authored] public string m_PlayableName = "";
    [Authored] public EPlayMode m_PlayMode = EPlayMode.Play;

    private Action? m_OnPlayablePlayEvent, m_OnPlayableStopEvent;
    private TimelineDirector? m_PlayableDirector;
    private SceneObject? m_PlayableObject;
    /// <summary>
    /// The name the held object was loaded by. m_PlayableName may already be that of the next
    /// request when the object goes back to the cache.
    /// </summary>
    private string m_HeldName = "";
    /// <summary>
    /// Number of the newest request. Stop raises it too: with load 1 under way it becomes 2, so the
    /// answer carrying 1 is put back in the cache.
    /// </summary>
    private int m_LoadCount;
    private bool m_IsLoading;

    public Transform rootTrans => Transform;

    /// <summary>Its timeline has begun and not ended, or will begin as soon as it has come.</summary>
    public bool isPlaying => m_IsLoading || m_PlayableDirector.OrNull() is { IsStarted: true };

    /// <summary>
    /// Works with the name and callbacks already set. True means the request was taken, not that
    /// the timeline has begun.
    /// </summary>
    public bool Play()
    {
        if (m_PlayableName.Length == 0)
            return false;
        if (m_PlayableDirector.IsAlive() && m_HeldName == m_PlayableName)
        {
            m_PlayableDirector.Play();
            OnPlayableStartPlay();
        }
        else
            LoadPlayableRes();
        return true;
    }

    /// <summary>Both callbacks are called, also when the timeline can't be loaded.</summary>
    public bool Play(string? playableName, Action? onPlayablePlay, Action? onPlayableStopped)
    {
        // With no name only the end is reported, and a timeline that is running goes on.
        if (string.IsNullOrEmpty(playableName))
        {
            onPlayableStopped?.Invoke();
            return false;
        }
        if (playableName == m_PlayableName && m_PlayableDirector.IsAlive())
        {
            // On a restart a missing stop callback keeps the earlier one, while the start callback
            // is called once below and not stored.
            m_OnPlayableStopEvent = onPlayableStopped ?? m_OnPlayableStopEvent;
            m_PlayableDirector.Play();
            onPlayablePlay?.Invoke();
            return true;
        }
        (m_PlayableName, m_OnPlayablePlayEvent, m_OnPlayableStopEvent) = (playableName, onPlayablePlay, onPlayableStopped);
        // The new callbacks are already stored here, but unloading detaches from the old director
        // first, so its stop doesn't reach them.
        UnLoadPlayableRes();
        LoadPlayableRes();
        return true;
    }

    /// <summary>A timeline that has begun tells of its end.</summary>
    public void Stop()
    {
        m_LoadCount++;
        m_IsLoading = false;
        End();
    }

    /// <summary>
    /// Leaves m_LoadCount alone: a load under way then fails the name check and reports both start
    /// and end.
    /// </summary>
    public void Clear()
    {
        m_PlayableName = "";
        End();
    }

    public bool IsPlayableLoadComplete() => m_PlayableObject.IsAlive();

    public void ScrubToEndTime()
    {
        if (m_PlayableDirector.IsAlive())
            m_PlayableDirector.Time = m_PlayableDirector.Duration;
    }

    public void OnPlayableStartPlay() => m_OnPlayablePlayEvent?.Invoke();

    private void LoadPlayableRes()
    {
        int load = ++m_LoadCount;
        m_IsLoading = true;
        PrefabResManager.GetInstance().LoadRes(s_PlayablePath, m_PlayableName, (name, obj) => OnPlayableResLoaded(load, name, obj), EAssetType.EAsset_Prefab);
    }

    private bool OnPlayableResLoaded(int load, string playableName, SceneObject? obj)
    {
        // Stopped, or asked for something else meanwhile: the callbacks are those of the later request.
        if (load != m_LoadCount)
        {
            PrefabResManager.GetInstance().AddCache(s_PlayablePath, playableName, obj);
            return false;
        }

        m_IsLoading = false;
        // The name differs after Clear, or when the public field was changed during the load.
        if (IsDestroyed || playableName != m_PlayableName || !obj.IsAlive())
        {
            PrefabResManager.GetInstance().AddCache(s_PlayablePath, playableName, obj);
            OnPlayableResLoadFail();
            return false;
        }

        // After a plain Play with a changed name the old timeline runs until here. It must go
        // before m_HeldName is overwritten.
        UnLoadPlayableRes();
        (m_PlayableObject, m_HeldName) = (obj, playableName);
        CutsceneActor.Seat(obj.Transform, rootTrans);
        m_PlayableDirector = obj.GetComponent<TimelineDirector>();
        if (m_PlayableDirector == null)
            return true;
        m_PlayableDirector.Stopped += OnPlayableStoppedEvent;
        m_PlayableDirector.Play();
        OnPlayableStartPlay();
        return true;
    }

    private void OnPlayableResLoadFail()
    {
        OnPlayableStartPlay();
        m_OnPlayableStopEvent?.Invoke();
    }

    private void OnPlayableStoppedEvent(TimelineDirector director) => m_OnPlayableStopEvent?.Invoke();

    private void End()
    {
        // Must be read before unloading, which drops the director and reports nothing itself.
        bool hasBegun = m_PlayableDirector.OrNull() is { IsStarted: true };
        UnLoadPlayableRes();
        if (hasBegun)
            m_OnPlayableStopEvent?.Invoke();
    }

    private void UnLoadPlayableRes()
    {
        // Detached before Stop, so that unloading is silent; End reports the stop where one is
        // due.
        m_PlayableDirector?.Stopped -= OnPlayableStoppedEvent;
        m_PlayableDirector.OrNull()?.Stop();
        if (m_PlayableObject != null)
            PrefabResManager.GetInstance().AddCache(s_PlayablePath, m_HeldName, m_PlayableObject);
        (m_PlayableDirector, m_PlayableObject) = (null, null);
    }

    protected override void OnEnabled()
    {
        if (m_PlayMode == EPlayMode.AutoPlay)
            Play();
    }

    protected override void OnDisabled()
    {
        // An AutoPlay object keeps its timeline while disabled, and OnEnabled can restart it
        // without a load.
        if (m_PlayMode != EPlayMode.AutoPlay && ApplicationSetting.is_playing)
            UnLoadPlayableRes();
    }

    protected override void OnDestroyed()
    {
        (m_OnPlayablePlayEvent, m_OnPlayableStopEvent) = (null, null);
        if (ApplicationSetting.is_playing)
            UnLoadPlayableRes();
    }
}
