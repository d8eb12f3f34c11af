namespace Client.UI;

/// <summary>Loads an emoji by name and plays it. The emoji object comes from a cache and is returned to it.</summary>
public sealed class UIEmojiController : Component
{
    public enum EPlayMode
    {
        Play = 1,

        /// <summary>Plays whenever it is enabled, and keeps its emoji while hidden.</summary>
        AutoPlay = 2,
    }

    public delegate Routine? EmojiLoadDelegate(string path, string name, DelegateDefine.PrefabResComplete callback);

    private const string s_EmojiPath = "emoji/";

    /// <summary>As a duration: don't change <see cref="m_Duration"/>.</summary>
    private const float KeepDuration = -1;

    public static EmojiLoadDelegate? EmojiLoadFun;
    public static Action<string, string, SceneObject?>? EmojiAddCacheDelegate;

    [Authored] public string m_EmojiName = "";
    [Authored] public EPlayMode m_PlayMode = EPlayMode.Play;

    /// <summary>Seconds; 0 to play without end.</summary>
    [Authored] public float m_Duration;

    private UIDynamicEmoji.OnEmojiStopEvent? m_OnEmojiStopEvent;
    private SceneObject? m_EmojiObject;
    private UIDynamicEmoji? m_UIDynamicEmoji;
    private string m_LoadedName = "";

    /// <summary>True from Play until Stop. The emoji may still be loading.</summary>
    private bool m_IsWanted;

    public Transform rootTrans => Transform;

    public bool Play(float duration) => Play(m_EmojiName, duration);

    public bool Play(string? name, float duration)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        if (duration > KeepDuration)
            m_Duration = duration;

        m_EmojiName = name;
        m_IsWanted = true;
        if (m_UIDynamicEmoji.IsAlive() && m_LoadedName == name)
        {
            m_UIDynamicEmoji.Play(m_Duration);
            return true;
        }
        UnLoadEmojiRes();

        // If the emoji must first be downloaded, one with a limited duration is not shown at all; only its end is reported after that time.
        if (m_Duration > 0 && !MiniClientResManager.GetInstance().CheckPrefabRes(s_EmojiPath + name, raisePriority: true))
            Timers.After(m_Duration, OnEmojiResLoadFail, this);
        else
            EmojiLoadFun?.Invoke(s_EmojiPath, name, OnEmojiResLoaded);
        return true;
    }

    public void Stop()
    {
        m_IsWanted = false;
        UnLoadEmojiRes();
    }

    public void Clear()
    {
        Stop();
        m_EmojiName = "";
    }

    /// <summary>The callback is also called when the emoji can't be shown.</summary>
    public void SetEmojiStopEvent(UIDynamicEmoji.OnEmojiStopEvent? callback)
    {
        m_OnEmojiStopEvent = callback;
        m_UIDynamicEmoji?.onEmojiStopEvent = callback;
    }

    public bool IsEmojiLoadComplete() => m_EmojiObject.IsAlive();

    /// <returns>False when the emoji was no longer wanted. It is then back in the cache.</returns>
    public bool OnEmojiResLoaded(string name, SceneObject? emoji)
    {
        bool isAwaited = m_IsWanted && this.IsAlive();
        if (!isAwaited || name.Length == 0 || name != m_EmojiName || !emoji.IsAlive())
        {
            if (isAwaited)
                OnEmojiResLoadFail();
            if (emoji.IsAlive())
                EmojiAddCacheDelegate?.Invoke(s_EmojiPath, name, emoji);
            return false;
        }

        UnLoadEmojiRes();
        (m_EmojiObject, m_LoadedName, m_UIDynamicEmoji) = (emoji, name, emoji.GetComponent<UIDynamicEmoji>());
        OweSomething();
        emoji.Layer = Owner.Layer;
        emoji.Transform.SetParent(rootTrans, keepWorldPlace: false);
        emoji.Transform.ResetLocal();
        m_UIDynamicEmoji?.onEmojiStopEvent = m_OnEmojiStopEvent;
        m_UIDynamicEmoji?.Play(m_Duration);
        return true;
    }

    public void OnEmojiResLoadFail() => m_OnEmojiStopEvent?.Invoke();

    protected override void OnEnabled()
    {
        if (m_PlayMode == EPlayMode.AutoPlay)
            Play(KeepDuration);
    }

    protected override void OnDisabled()
    {
        if (m_PlayMode == EPlayMode.Play && ApplicationSetting.is_playing)
            Stop();
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            UnLoadEmojiRes();
        m_OnEmojiStopEvent = null;
    }

    private void UnLoadEmojiRes()
    {
        Timers.CancelAll(this);
        var emoji = m_EmojiObject;
        m_UIDynamicEmoji?.Clear();
        (m_EmojiObject, m_UIDynamicEmoji) = (null, null);
        if (emoji != null)
            EmojiAddCacheDelegate?.Invoke(s_EmojiPath, m_LoadedName, emoji);
    }
}
