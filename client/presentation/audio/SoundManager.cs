using Engine.Audio;

namespace Client.Presentation;

/// <summary>Plays the music, the sounds and the voices of the game through a pool of players, and updates these each frame.</summary>
public sealed partial class SoundManager : BaseSingle<SoundManager>
{
    /// <summary>The play id of a request that was refused.</summary>
    public const long NoSound = -1;

    internal const float DefaultMinDistance = 1;
    internal const float DefaultMaxDistance = 20;

    private const string TemplateName = "audio_template";

    /// <summary>
    /// The pool: all players, free or busy. Loops in which sounds may end use an index, because the end of a sound may start another and add a player.
    /// </summary>
    private readonly List<SoundPlayer> m_CurSoundPlayerList = new(8);

    private int m_CurSoundPlayerNum;
    private readonly HeldValue<bool> m_PauseAll;
    private SceneObject? m_AudioSourceTemplate;
    private Transform? m_SoundRootTrans;
    private CfgAudioSetConfig? m_CfgAudioSetConfig;

    public float def3DSoundMinDis { get; private set; } = DefaultMinDistance;

    public float def3DSoundMaxDis { get; private set; } = DefaultMaxDistance;

    /// <summary>The parent of all players that don't follow a model.</summary>
    public Transform rootTrans
    {
        get
        {
            if (m_SoundRootTrans.IsAlive())
                return m_SoundRootTrans;
            var root = new SceneObject("Sound_Root");
            root.SurviveSceneChange();
            return m_SoundRootTrans = root.Transform;
        }
    }

    public CfgAudioSetConfig? cfgAudioSetConfig => m_CfgAudioSetConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgAudioSetConfig>("audio_set_config");

    public CfgAudioSetInfo? GetCfgAudioSetInfo(int mode_type) => cfgAudioSetConfig?.audio_set.Find(set => set.mode_type == mode_type);

    public override void OnInit()
    {
        isInited = true;
        AnimationEventHandler.On_GetAnimationAudio = (name, callback) => TryGetAudioRes(name, callback == null ? null : callback.Invoke);
        AnimationEventHandler.On_RemoveAnimationAudio = static name => AudioResManager.GetInstance().RemoveAudioResRef(name);
        PrefabResManager.GetInstance().LoadRes("", TemplateName, OnAudioTemplateLoaded, EAssetType.EAsset_Prefab);
        ApplyMixerVolumes();
    }

    public bool OnAudioTemplateLoaded(string name, SceneObject? obj)
    {
        if (!obj.IsAlive())
            return false;
        m_AudioSourceTemplate = Keep(obj, TemplateName);
        if (obj.GetComponent<AudioSource>() is { } source)
            (def3DSoundMinDis, def3DSoundMaxDis) = (source.MinDistance, source.MaxDistance);
        return true;
    }

    /// <summary>Keeps an object that the cache has created as a copy of its template. It belongs to this manager from now on.</summary>
    private SceneObject Keep(SceneObject copy, string name)
    {
        copy.Name = name;
        copy.Transform.SetParent(rootTrans, keepWorldPlace: false);
        return copy;
    }

    /// <summary>
    /// Returns the clip if it is loaded. Otherwise returns null, and calls back later. In both cases the caller is counted as a user of the clip.
    /// </summary>
    public AudioClip? TryGetAudioRes(string? audio_name, Action<string, AudioClip?>? callback)
    {
        var clip = AudioResManager.GetInstance().TryGetAudioRes(audio_name);
        if (clip == null)
            AudioResManager.GetInstance().LoadRes(audio_name, callback);
        return clip;
    }

    /// <summary>Milliseconds since the start. Unlike those of the device's clock, nobody can set them back.</summary>
    internal static long TimeStamp => (long)(Time.RealSinceStart * 1000);

    public override void DoUpdate(float deltaTime)
    {
        DropDestroyedPlayers();
        long now = TimeStamp;
        bool isHushed = m_PauseAll.IsHeld || m_TmpDisable.IsHeld;
        for (int i = 0; i < m_CurSoundPlayerList.Count; i++)
            if (m_CurSoundPlayerList[i] is { IsFree: false } player)
                player.Advance(now, isHushed);
    }

    /// <summary>
    /// A player that is a child of a model is destroyed together with it. Its sound must still be ended, so that it is no longer counted.
    /// </summary>
    private void DropDestroyedPlayers()
    {
        while (m_CurSoundPlayerList.Find(static player => !player.IsAlive()) is { } gone)
        {
            m_CurSoundPlayerList.Remove(gone);
            gone.StopSound();
        }
    }

    /// <summary>Called when an actor's model goes away. Its sounds change to the model that their owner has now, or wait for the next one.</summary>
    public void LeaveActor(ActorInstance actor)
    {
        foreach (var player in m_CurSoundPlayerList)
        {
            if (!player.IsAlive() || !player.Transform.IsBelow(actor.trans))
                continue;
            if (player.soundInfo is { HasLostOwner: false, m_OwnerEntity: { } owner })
                owner.AddAttachSound(player);
            if (player.Transform.IsBelow(actor.trans))
                player.Transform.SetParent(rootTrans, keepWorldPlace: true);
        }
    }

    public override void Clear()
    {
        m_SoundPlayIntervals.Clear();
        m_SoundPlayCounts.Clear();
    }

    public override void ClearConfig() => m_CfgAudioSetConfig = null;

    private SoundPlayer CreatePlayer()
    {
        var home = m_AudioSourceTemplate.IsAlive() ? m_AudioSourceTemplate.Copy(rootTrans) : new SceneObject("", rootTrans);
        home.Name = $"SoundPlayer{++m_CurSoundPlayerNum}";
        var player = home.AddComponent<SoundPlayer>();
        m_CurSoundPlayerList.Add(player);
        return player;
    }

    private SoundPlayer? PlayerOf(long uid)
    {
        foreach (var player in m_CurSoundPlayerList)
            if (uid >= 1 && player.uSoundID == uid)
                return player;
        return null;
    }

    public AudioSource? GetAudioSource(long uid) => PlayerOf(uid).OrNull()?.m_AudioSource;

    public void StopSound(long uid) => PlayerOf(uid)?.StopSound();

    /// <summary>Stops a sound when its clip has been played to the end.</summary>
    public void DelayStopSound(long uid) => PlayerOf(uid)?.DelayStopSound();

    /// <summary>Stops a sound. If it is music and no other music has replaced it yet, the scene's music starts again.</summary>
    public void StopSoundRecoverSceneMusic(long uid)
    {
        if (PlayerOf(uid) is { IsMusic: true, IsFadingOut: false })
            GameSceneManager.GetInstance().PlayCurSceneBgMusic(reset: false, smooth: true);
        StopSound(uid);
    }

    /// <summary>Does the same, but only for an endless sound. Any other sound is played to its end.</summary>
    public void StopEndlessSound(long uid)
    {
        if (PlayerOf(uid) is { soundInfo.m_PlayTimes: SoundInfo.Endless })
            StopSoundRecoverSceneMusic(uid);
    }

    /// <summary>Fades the music out.</summary>
    public void StopSceneMusic()
    {
        DropDestroyedPlayers();
        RunningMusic?.SmoothStopMusic();
    }

    private SoundPlayer? RunningMusic => m_CurSoundPlayerList.Find(static player => player is { IsMusic: true, IsFadingOut: false });

    /// <summary>
    /// True while everything is paused or an exclusive sound plays. A sound that started now would be dropped, or be heard over the exclusive one.
    /// </summary>
    public bool IsHushed => m_PauseAll.IsHeld || m_CurSoundPlayerList.Exists(static player => player.soundInfo?.confAudio is { is_exclusion: true } held && TakesPartInExclusion(held));

    /// <summary>
    /// Increases whenever all sounds are paused or continued, and whenever an exclusive sound starts. Code that checks only once a frame may miss a short
    /// exclusive sound, but it notices that this has changed.
    /// </summary>
    public int HushCount { get; private set; }

    public void PauseSound(ESoundType soundType)
    {
        foreach (var player in m_CurSoundPlayerList)
            if (player.soundType == soundType)
                player.PauseSound();
    }

    /// <summary>Continues the paused sounds of the type.</summary>
    public void ContinuPlaySound(ESoundType soundType)
    {
        foreach (var player in m_CurSoundPlayerList)
            if (player.soundType == soundType)
                player.ContinueSound();
    }

    /// <summary>
    /// Pauses all sounds until the returned object is disposed. Meanwhile new music and new endless sounds wait; other new sounds are never played.
    /// </summary>
    public IDisposable PauseAllSound() => m_PauseAll.Hold(true);

    /// <summary>Called when all sounds are paused or continued. Also continues sounds that were paused by their type.</summary>
    internal void ContinuPlayAllSound()
    {
        HushCount++;
        foreach (var player in m_CurSoundPlayerList)
            if (m_PauseAll.IsHeld)
                player.PauseSound();
            else
                player.ContinueSound();
    }

    /// <summary>True while the loading screen is shown. The sounds of buffs and animations aren't played then.</summary>
    public bool IfLimitPlaySound() => UILoadingPanel.s_IsLoading;
}
