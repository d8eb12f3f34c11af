using Engine.Video;

namespace Client.Cinema;

// While the widget is enabled the game is quieter: by a snapshot of the mixer, or by factors on its volumes.
public sealed partial class UIVideoWidget
{
    public delegate void GetVolumeDelegate(out float soundVolume, out float musicVolume, float changeMusic, float changeSound);

    public delegate void GetAudioMixerDelegate(out string snapshot, string? change);

    public static GetVolumeDelegate? GetVolumeAction;
    public static Action<float, float>? RecoverSoundAction;
    public static GetAudioMixerDelegate? GetAudioMixer;
    public static Action<string?>? RecoverAudioMixer;

    [Authored] public bool m_EnableAutoMixer = true;
    [Authored] public string m_ChangeAutoMixerSnapshot = "Video";
    [Authored] public float mChangeMusic = 1, mChangeSound = 1;

    private float mSoundVolume = 1, mMusicVolume = 1;
    private string m_AudioMixerSnapshot = "";

    public void SetVolume()
    {
        if (m_EnableAutoMixer || !mVideoPlayer.IsAlive())
            return;
        if (mVideoPlayer.SoundMode == VideoSound.Source)
            mVideoPlayer.SoundSource.OrNull()?.Volume = mSoundVolume;
        else if (mVideoPlayer.SoundMode == VideoSound.Direct)
            mVideoPlayer.DirectVolume = mSoundVolume;
    }

    private void LowerGameSound()
    {
        if (m_EnableAutoMixer)
            GetAudioMixer?.Invoke(out m_AudioMixerSnapshot, m_ChangeAutoMixerSnapshot);
        else
            GetVolumeAction?.Invoke(out mSoundVolume, out mMusicVolume, mChangeMusic, mChangeSound);
    }

    private void RecoverGameSound()
    {
        if (m_EnableAutoMixer)
            RecoverAudioMixer?.Invoke(m_AudioMixerSnapshot);
        else
            RecoverSoundAction?.Invoke(mSoundVolume, mMusicVolume);
    }
}
