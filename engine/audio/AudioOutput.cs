namespace Engine.Audio;

/// <summary>
/// Requests the mixed sound, at the speed of the sound device, of a clock when there is no device, or of the game's frames for videos and tests. It
/// starts automatically with the first sound.
/// </summary>
public static class AudioOutput
{
    private const double SecondsBetweenLooks = 3;

    private static readonly Lock s_gate = new();
    private static IDisposable? s_driver;
    private static FrameDriver? s_frames;
    private static bool s_hasLostDevice;
    private static double s_nextLook;

    /// <summary>Samples per second and channel of the mixed sound.</summary>
    public const int Frequency = VoiceMix.Frequency;

    /// <summary>True when the sound is played on a sound device.</summary>
    public static bool IsHeard => s_driver is SoundDevice;

    /// <summary>True when the speed depends on the game's frames instead of real time.</summary>
    public static bool FollowsFrames => s_frames is not null;

    static AudioOutput()
    {
        FrameLoop.Register(FramePhase.EndOfFrame, 101, "sounds that have ended", VoiceMix.Tidy);
        FrameLoop.Register(FramePhase.EndOfFrame, 102, "lost sound device", ReplaceLostDevice);
    }

    public static void Start()
    {
        lock (s_gate)
        {
            if (s_driver is not null)
                return;
            VoiceMix.WaitsForSources = false;
            s_driver = Open();
        }
    }

    private static IDisposable Open() => SoundDevice.TryOpen() is { } device ? device : new SilentDriver();

    private static void ReplaceLostDevice()
    {
        if (Time.RealSinceStart < s_nextLook)
            return;
        s_nextLook = Time.RealSinceStart + SecondsBetweenLooks;
        lock (s_gate)
        {
            s_hasLostDevice = s_driver is SoundDevice { IsLost: true } || s_hasLostDevice && s_driver is SilentDriver;
            if (!s_hasLostDevice)
                return;
            s_driver!.Dispose();
            s_driver = Open();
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
    /// From now on, each frame of the game produces as much sound as the frame is long, and passes it to the listener. The samples alternate between
    /// left and right.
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
