/*
 * Holds static mixer settings beside per-manager switches and volumes, which are stored as given.
 */
namespace Client.Presentation;

public sealed partial class SoundManager
{
    public static bool s_EnableAudioMixer;
    public static float s_MinMixerVolume = -80;
    public static float s_MaxMixerVolume;
    public static float s_DefChangeSnapshotTime;
    /// <summary>
    /// Replaces the record's audio_mixer_type when the sound's owner, or that entity's owner, is a
    /// player.
    /// </summary>
    public static int s_OtherPlayerAudioIndex;

    public bool enableMusic { get; set; } = true;

    public float musicVolume { get; set; } = 1;

    public bool enableSound { get; set; } = true;

    public float soundVolume { get; set; } = 1;
}
