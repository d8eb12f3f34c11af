namespace Client.Cinema;

/// <summary>Plays a video inside a panel.</summary>
[Pending("cinema/video")]
public sealed partial class UIVideoWidget : Component
{
    public delegate void GetVolumeDelegate(out float soundVolume, out float musicVolume, float changeMusic, float changeSound);

    public delegate void GetAudioMixerDelegate(out string snapshot, string? change);

    public static GetVolumeDelegate? GetVolumeAction;
    public static Action<float, float>? RecoverSoundAction;
    public static GetAudioMixerDelegate? GetAudioMixer;
    public static Action<string?>? RecoverAudioMixer;
}
