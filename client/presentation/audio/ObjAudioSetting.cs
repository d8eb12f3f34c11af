using Engine.Audio;

namespace Client.Presentation;

/// <summary>Lets the audio source of an object in the scene start only while the player has sounds on.</summary>
public sealed class ObjAudioSetting : Component
{
    public static bool s_enableSound = true;

    [Authored] public AudioSource? mAudioSource;

    protected override void OnCreated()
    {
        mAudioSource ??= GetComponent<AudioSource>();
        if (mAudioSource is not { PlayOnStart: true })
            return;

        // If the audio source was added to the object before this component, it has already started.
        mAudioSource.PlayOnStart = false;
        mAudioSource.Stop();
    }

    protected override void OnEnabled()
    {
        if (!s_enableSound || !mAudioSource.IsAlive())
            return;
        mAudioSource.Play();
        if (!mAudioSource.IsActiveAndEnabled)
            MainThread.Post(PlayIfShown);
    }

    // Needed for an audio source that is enabled after this component.
    private void PlayIfShown()
    {
        if (IsActiveAndEnabled && s_enableSound)
            mAudioSource.OrNull()?.Play();
    }
}
