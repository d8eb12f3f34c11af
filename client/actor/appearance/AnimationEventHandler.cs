using System.Numerics;
using Engine.Audio;

namespace Client.Actor;

/// <summary>Receives the events that artists put on clips: sounds, effects, and texts for the scripts. Clips name its callable methods.</summary>
public sealed class AnimationEventHandler : Component
{
    private const int ThunderChoices = 4;

    /// <summary>Loads a sound. Given a callback, it may answer null and deliver the sound later.</summary>
    public delegate AudioClip? GetAnimationAudioHandler(string audioName, AudioLoadedCallback? callback);

    public delegate void AudioLoadedCallback(string audioName, AudioClip? clip);

    public delegate void RemoveAnimationAudioHandler(string audioName);

    // These three are set by the sound manager.
    public static GetAnimationAudioHandler? On_GetAnimationAudio;
    public static RemoveAnimationAudioHandler? On_RemoveAnimationAudio;
    public static float s_AudioVolume = 1;

    [Authored] public string audioSourceName = "";
    [Authored] public AudioSource? audioSource;

    /// <summary>Has no effect, and is only kept because templates set it: any sound that is not there yet is loaded first and then played.</summary>
    [Authored] public bool m_IsAsyncAudio;

    // The running effect of each effect row.
    private readonly Dictionary<int, int> m_FxRuntimeMap = [];
    private string m_AudioName = "";
    private long m_AudioId;

    private CharacterInstance? View => Owner.GetComponentInParent<CharacterInstance>();

    [Callable]
    public void PlayAnimAudio(string audioName)
    {
        if (!audioSource.IsAlive() || string.IsNullOrEmpty(audioName))
            return;
        if (audioName == m_AudioName && audioSource.Clip.IsAlive())
        {
            LoadAudioClipComplete(audioName, audioSource.Clip);
            return;
        }
        DisposeAudio();
        if (On_GetAnimationAudio == null)
            return;
        m_AudioName = audioName;
        LoadAudioClipComplete(audioName, On_GetAnimationAudio(audioName, LoadAudioClipComplete));
    }

    /// <summary>Plays a loaded sound, unless another has been asked for since.</summary>
    public void LoadAudioClipComplete(string audioName, AudioClip? clip)
    {
        if (!clip.IsAlive() || string.IsNullOrEmpty(audioName) || audioName != m_AudioName || !audioSource.IsAlive())
            return;
        (audioSource.Clip, audioSource.Volume) = (clip, s_AudioVolume);
        audioSource.Play();
    }

    /// <summary>Gives the sound back, and ends the effects that events have attached.</summary>
    public void DisposeAudio()
    {
        audioSource.OrNull()?.Clip = null;
        if (m_AudioName.Length > 0)
            On_RemoveAnimationAudio?.Invoke(m_AudioName);
        (m_AudioName, m_AudioId) = ("", 0);
        foreach (int runtimeId in m_FxRuntimeMap.Values)
            AttachedFxManager.GetInstance().DestoryAttachedFxEx(runtimeId, removeImmediately: true);
        m_FxRuntimeMap.Clear();
    }

    [Callable]
    public void PlayUIAudio(int soundId) => m_AudioId = SoundManager.GetInstance().PlaySound(soundId, isUser: false);

    [Callable]
    public void StopUIAudio()
    {
        if (m_AudioId != 0)
            SoundManager.GetInstance().StopSound(m_AudioId);
        m_AudioId = 0;
    }

    /// <summary>Plays one of four sounds by chance; a shorter list stays silent now and then.</summary>
    [Callable]
    public void PlayThunderSound(string soundIds)
    {
        string[] choices = soundIds.Split(';');
        int chosen = GameRandom.Range(0, ThunderChoices);
        if (chosen < choices.Length && int.TryParse(choices[chosen], out int soundId))
            SoundManager.GetInstance().PlaySound(soundId, isUser: false);
    }

    [Callable]
    public void AttachAnimFx(int effectId)
    {
        if (!m_FxRuntimeMap.ContainsKey(effectId) && View is { } view)
            m_FxRuntimeMap[effectId] = AttachedFxManager.GetInstance().AddFxByEffectID4EntityByID(effectId, view.entityID);
    }

    [Callable]
    public void RemoveAnimFx(int effectId)
    {
        if (m_FxRuntimeMap.Remove(effectId, out int runtimeId))
            AttachedFxManager.GetInstance().DestoryAttachedFxEx(runtimeId, removeImmediately: true);
    }

    /// <param name="text">"effect;child;true", where the last word also takes the child's rotation.</param>
    [Callable]
    public void PlayAnimFxByResName(string text)
    {
        if (!SolenGame.Instance.IsAlive())
            return;
        string[] parts = text.Split(';');
        var child = FindNamedChild(parts);
        bool isTurned = child != null && parts.Length > 2 && bool.TryParse(parts[2], out bool flag) && flag;
        var rotation = isTurned ? child!.EulerAngles : Vector3.Zero;
        ScreenPromptManager.GetInstance().PlaySceneFx(parts[0], child?.Position ?? Vector3.Zero, rotation, needQueue: false);
    }

    [Callable]
    public void PlayAnimFxByResNameForEntity(string effect)
    {
        if (!string.IsNullOrEmpty(effect) && View is { } view)
            ScreenPromptManager.GetInstance().PlaySceneFx(effect, view.entityID, needQueue: false);
    }

    /// <param name="text">"effect;child".</param>
    [Callable]
    public void PlayAnimFxByResNameFollowParent(string text)
    {
        string[] parts = text.Split(';');
        if (SolenGame.Instance.IsAlive() && FindNamedChild(parts) is { } child)
            ScreenPromptManager.GetInstance().PlaySceneFx(parts[0], child, needQueue: false);
    }

    [Callable]
    public void PushToLuaAniEvent(string text) => CallLuaMethodManager.AnimationEventToLua(text);

    [Callable]
    public void ExecuteClientEvent(string text) => CallLuaMethodManager.ExecuteClientEvent(text);

    protected override void OnDisabled() => DisposeAudio();

    // A sound may play for long, so a change of the volume must reach it while it plays.
    protected override void OnUpdate()
    {
        if (m_AudioName.Length > 0)
            audioSource.OrNull()?.Volume = s_AudioVolume;
    }

    private Transform? FindNamedChild(string[] parts) => parts.Length > 1 ? ObjectCommonUtils.GetChildComponent<Transform>(Owner, parts[1]) : null;
}
