namespace Engine.Audio;

/// <summary>
/// Drives the mix: by the sound device, by a clock when there is none, or by the frames of the game for films and tests.
/// Starts by itself with the first sound.
/// </summary>
public static class AudioOutput
{
    private static readonly Lock s_gate = new();
    private static IDisposable? s_driver;
    private static FrameDriver? s_frames;

    /// <summary>Frames a second of everything that is mixed.</summary>
    public const int Frequency = VoiceMix.Frequency;

    /// <summary>Whether a sound device plays what is mixed.</summary>
    public static bool IsHeard => s_driver is SoundDevice;

    /// <summary>Whether the frames of the game set the pace, and not the time that passes.</summary>
    public static bool FollowsFrames => s_frames is not null;

    static AudioOutput() => FrameLoop.Register(FramePhase.EndOfFrame, 101, "sounds that have ended", VoiceMix.Tidy);

    public static void Start()
    {
        lock (s_gate)
        {
            if (s_driver is not null)
                return;
            VoiceMix.WaitsForSources = false;
            s_driver = SoundDevice.TryOpen() is { } device ? device : new SilentDriver();
        }
    }

    public static void Stop()
    {
        lock (s_gate)
        {
            s_driver?.Dispose();
            s_driver = s_frames = null;
        }
    }

    /// <summary>
    /// From now on each frame of the game mixes as much sound as the frame is long, and hands it to the listener: left and
    /// right samples side by side.
    /// </summary>
    public static void FollowFrames(Action<ReadOnlySpan<float>>? listener = null)
    {
        lock (s_gate)
        {
            s_driver?.Dispose();
            VoiceMix.WaitsForSources = true;
            s_driver = s_frames = new FrameDriver(listener);
        }
        FrameLoop.Register(FramePhase.EndOfFrame, 100, "sound of the frame", static () => s_frames?.MixFrame());
    }
}
