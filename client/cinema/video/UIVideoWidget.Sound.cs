using Engine.Video;

namespace Client.Cinema;

// While the widget is enabled the game is quieter: by a snapshot of the mixer, or by factors on its volumes.
public sealed partial class UIVideoWidget
{
    public delegate IDisposable GetVolumeDelegate(out float soundVolume, out float musicVolume, float changeMusic, float changeSound);

    // There are two ways to lower the game's sound. Each has an operation that returns a request, and one that gives the request up.
    public static GetVolumeDelegate? GetVolumeAction;
    public static Action<IDisposable?>? RecoverSoundAction;
    public static Func<string?, IDisposable?>? GetAudioMixer;
    public static Action<IDisposable?>? RecoverAudioMixer;

    [Authored] public bool m_EnableAutoMixer = true;
    [Authored] public string m_ChangeAutoMixerSnapshot = "Video";
    [Authored] public float mChangeMusic = 1, mChangeSound = 1;

    private float mSoundVolume = 1, mMusicVolume = 1;
    private IDisposable? m_Lowering;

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
        => m_Lowering = m_EnableAutoMixer
            ? GetAudioMixer?.Invoke(m_ChangeAutoMixerSnapshot)
            : GetVolumeAction?.Invoke(out mSoundVolume, out mMusicVolume, mChangeMusic, mChangeSound);

    private void RecoverGameSound()
    {
        (m_EnableAutoMixer ? RecoverAudioMixer : RecoverSoundAction)?.Invoke(m_Lowering);
        m_Lowering = null;
    }
}
