/*
 * Plays at most one sound per track. The clips have no behaviour of their own: the mixer reads
 * their weights in each frame, picks one and passes its name to Play, which acts only when the
 * name changes. Loading ends in OnAudioLoaded, perhaps after the choice has moved on, so the
 * result is checked against m_AudioName before use.
 */
using Engine.Animation;
using Engine.Audio;

namespace Client.Cinema;

/// <summary>Plays sounds by name on the audio source that it is bound to.</summary>
public sealed class ZkAudioTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is ZkAudioPlayableAsset;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount) => graph.Add(new ZkAudioMixerBehaviour(), inputCount);
}

public sealed class ZkAudioPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    [Authored] public string m_AudioName = "";

    /// <summary>What a real player says instead, by gender from 1.</summary>
    [Authored] public List<string> m_GenderAudioNameList = [];
    [Authored] public bool m_IsLoop;
    [Authored] public double m_Duration = 1;
    [Authored] public float m_Volume = 1;

    public override double Duration => m_IsLoop ? DefaultDuration : m_Duration;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(null);

    /// <summary>
    /// With two names in the list, gender 2 takes the second. Gender 0 or 3, an empty entry or a
    /// speaker who does not show the real player gives m_AudioName.
    /// </summary>
    public string NameFor(CutscenePlayer? speaker)
        => speaker is { ShowsRealPlayer: true } && m_GenderAudioNameList.ElementAtOrDefault(speaker.gender - 1) is { Length: > 0 } own ? own : m_AudioName;
}

/// <summary>Keeps the source playing the sound of the last active clip, and silent between clips.</summary>
public sealed class ZkAudioMixerBehaviour : TimelineBehaviour
{
    private AudioSource? m_AudioSource;
    private ZkAudioPlayableAsset? m_ZkAudioPlayable;
    /// <summary>
    /// The name that is wanted, and the name whose loaded clip the source holds and whose reference
    /// is still to be released.
    /// </summary>
    private string m_AudioName = "", m_LoadAudioName = "";

    protected override void ProcessFrame(in TimelineFrame frame, object? playerData)
    {
        if (!Cutscene.IsAudioEnabled || (m_AudioSource = TriggeredPlayable.Bound<AudioSource>(playerData)) == null)
            return;
        m_ZkAudioPlayable = null;
        // A later input overwrites an earlier one, so in an overlap the last clip wins.
        for (int i = 0; i < Node.InputCount; i++)
            if (Node.GetInputWeight(i) > 0)
                m_ZkAudioPlayable = Node.GetInput(i)?.Clip?.Asset as ZkAudioPlayableAsset;
        Play(m_ZkAudioPlayable?.NameFor(m_AudioSource.GetComponent<CutsceneAudio>()?.m_CutscenePlayer) ?? "");
    }

    protected override void OnDestroyed() => Play("");

    private void Play(string audioName)
    {
        // Neighbouring clips with the same name play on without a restart, and keep the loop and
        // volume set at loading.
        if (audioName == m_AudioName)
            return;
        m_AudioSource.OrNull()?.Stop();
        m_AudioSource.OrNull()?.Clip = null;
        AudioResManager.GetInstance().RemoveAudioResRef(m_LoadAudioName);
        (m_AudioName, m_LoadAudioName) = (audioName, "");
        // Both names are set before this call, so that even a callback from within it finds the
        // new ones.
        AudioResManager.GetInstance().LoadRes(audioName, OnAudioLoaded);
    }

    private void OnAudioLoaded(string key, AudioClip? clip)
    {
        // If the choice goes from A to B and back to A before loading ends, A may arrive twice;
        // the second finds its name in m_LoadAudioName and only gives its reference back.
        if (clip == null || key != m_AudioName || key == m_LoadAudioName || !m_AudioSource.IsAlive() || m_ZkAudioPlayable is not { } wanted)
        {
            AudioResManager.GetInstance().RemoveAudioResRef(key);
            return;
        }
        m_LoadAudioName = key;
        (m_AudioSource.Clip, m_AudioSource.Loop, m_AudioSource.Volume) = (clip, wanted.m_IsLoop, wanted.m_Volume);
        m_AudioSource.Play();
    }
}
