using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>
/// Plays the sound on the computer's sound device. The device requests samples on its own thread, a few milliseconds before they are heard.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private static readonly float[] s_block = new float[VoiceMix.BlockFrames * 2];
    private readonly SDL_AudioStream* _stream;

    private SoundDevice(SDL_AudioStream* stream)
    {
        _stream = stream;
        AppDomain.CurrentDomain.ProcessExit += OnExit;
        SDL_ResumeAudioStreamDevice(_stream);

        // If the device must be opened again, another driver could take the sound card from a sound service that is just being restarted.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
    }

    /// <summary>True when the computer's sound service has ended. The device is not heard again then, even if the service is restarted.</summary>
    public bool IsLost
    {
        get
        {
            int devices;
            SDL_free(SDL_GetAudioPlaybackDevices(&devices));
            return devices == 0;
        }
    }

    /// <summary>Returns null when there is no usable sound device.</summary>
    public static SoundDevice? TryOpen()
    {
        if (!MayHaveDevice())
            return None();
        try
        {
            SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "480"u8);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
                return None();
            var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = VoiceMix.Frequency };
            SDL_AudioStream* stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
            if (stream != null)
                return new SoundDevice(stream);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return None();
        }
        catch (DllNotFoundException)
        {
            return None();
        }
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= OnExit;
        SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    // If the computer has no sound device at all, the system's sound library would write many messages to the error output. So this is checked first.
    private static bool MayHaveDevice()
    {
        string sockets = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return !OperatingSystem.IsLinux()
            || Directory.Exists("/dev/snd")
            || Environment.GetEnvironmentVariable("SDL_AUDIO_DRIVER") is not null
            || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
            || File.Exists(Path.Combine(sockets, "pulse/native"))
            || File.Exists(Path.Combine(sockets, "pipewire-0"));
    }

    private static SoundDevice? None()
    {
        Log.Once(LogLevel.Info, "No sound device: the game runs in silence");
        return null;
    }

    // The device's thread must not call any code while the program is ending.
    private static void OnExit(object? sender, EventArgs e) => AudioOutput.Stop();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint context, SDL_AudioStream* stream, int neededBytes, int totalBytes)
    {
        try
        {
            for (int samples = neededBytes / sizeof(float); samples > 0; samples -= s_block.Length)
            {
                Span<float> block = s_block.AsSpan(0, Math.Min(samples, s_block.Length));
                VoiceMix.Render(block);
                fixed (float* start = block)
                    SDL_PutAudioStreamData(stream, (nint)start, block.Length * sizeof(float));
            }
        }
        catch (Exception e)
        {
            Log.Once(LogLevel.Error, $"mixing sound: {e}");
        }
    }
}
