/*
 * Trigger has the player speak through an audio source on the action's own object, and UpdateTime
 * starts that source again whenever it has run out. The source is kept between triggers, while
 * Stop also takes its clip away.
 */
using Engine.Animation;
using Engine.Audio;

namespace Client.Cinema;

/// <summary>Lets a player speak in the voice of its occupation, again and again while the action lasts.</summary>
public sealed class PlayVoiceAction : ActorAction
{
    [Authored] public CutscenePlayer? m_CutsceneActor;
    [Authored] public string m_VoiceName = "";

    private AudioSource? m_AudioSource;

    protected override void Trigger(SceneObject actor)
    {
        if (!Cutscene.IsAudioEnabled)
            return;
        // Reuses the source of an earlier trigger, so repeated runs do not pile up components.
        m_AudioSource = Owner.GetOrAddComponent<AudioSource>();
        m_AudioSource.PlayOnStart = false;
        m_CutsceneActor.OrNull()?.PlayVoice(m_VoiceName, m_AudioSource);
    }

    protected override void UpdateTime(SceneObject actor, float time, float deltaTime)
    {
        // The pause test keeps a silenced source from being started again while the cutscene
        // stands still, and the clip test leaves a source without a voice alone.
        if (Cutscene.IsAudioEnabled && Cutscene is { IsPaused: false } && m_AudioSource.OrNull() is { IsPlaying: false, Clip: not null } source)
            source.Play();
    }

    protected override void Pause(SceneObject actor) => m_AudioSource.OrNull()?.Pause();

    protected override void Resume(SceneObject actor) => m_AudioSource.OrNull()?.Resume();

    protected override void End(SceneObject actor) => m_AudioSource.OrNull()?.Stop();

    protected override void ReverseTrigger(SceneObject actor) => End(actor);

    protected override void Stop(SceneObject actor)
    {
        End(actor);
        // Without a clip, a later UpdateTime finds nothing to repeat.
        m_AudioSource.OrNull()?.Clip = null;
    }
}
