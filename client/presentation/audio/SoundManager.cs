namespace Client.Presentation;

/// <summary>Plays the music, the sounds and the voices of the game.</summary>
[Pending("presentation/audio")]
public sealed partial class SoundManager : BaseSingle<SoundManager>
{
    public bool m_EnableMusic = true;
    public float m_MusicVolume = 1;

    /// <summary>Takes over the loaded mixer; false when there is none.</summary>
    public bool OnAudioMixerLoaded(string name, SceneObject? mixer) => false;

    public string audioMixerSnapshot => "";
}
