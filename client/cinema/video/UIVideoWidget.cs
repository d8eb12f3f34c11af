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

    public float mEndCountDown;

    public void PlayWithUrl(string url, bool isAbsPath, Action? callback) { }

    public void Pause(bool pause) { }

    public void SetVideoResolution(int width, int height) { }

    public void EnableDrag(bool value) { }

    public void SetAspectRatio(int value) { }

    public void SetLoop(bool loop) { }
}
