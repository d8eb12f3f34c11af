using System.Numerics;

namespace Engine.Audio;

/// <summary>
/// Plays sounds, either at the position of its object or equally loud everywhere. Changes of its fields take effect in the next frame.
/// </summary>
public sealed class AudioSource : Component
{
    private static readonly List<AudioSource> s_sounding = [];

    /// <summary>The sounds started with <see cref="PlayOnce"/>, each with its own volume.</summary>
    private readonly List<(Voice Voice, float Volume)> _once = [];
    private Voice? _voice;
    private int _startFrame;

    [Authored]
    public AudioClip? Clip;

    [Authored]
    public float Volume = 1;

    /// <summary>The playback speed, which also changes the pitch.</summary>
    [Authored]
    public float Pitch = 1;

    [Authored]
    public bool Loop;

    [Authored]
    public bool Mute;

    [Authored]
    public bool PlayOnStart = true;

    /// <summary>At 0 the sound is equally loud everywhere; at 1 it comes from the object's position.</summary>
    [Authored]
    public float SpatialBlend;

    [Authored]
    public float MinDistance = 1;

    [Authored]
    public float MaxDistance = 500;

    [Authored]
    public DistanceRolloff Rolloff = DistanceRolloff.Natural;

    [Authored]
    public bool IgnoresListenerPause;

    /// <summary>
    /// The lower the number, the more important the sound. For game code that limits the number of sounds; here all sounds are played.
    /// </summary>
    [Authored]
    public int Priority = 128;

    [Authored]
    public MixerGroup? Group;

    static AudioSource() => FrameLoop.Register(FramePhase.LateUpdate, 1000, "places of sounds", UpdateAll);

    /// <summary>False during a pause of this source, but not during a pause of the listener.</summary>
    public bool IsPlaying => _voice is { HasEnded: false, IsPaused: false } || _once.Exists(static once => !once.Voice.HasEnded);

    public bool IsPaused => _voice is { HasEnded: false, IsPaused: true };

    /// <summary>The frame of the clip that is played next. If nothing is playing, the next playback starts at the frame that is set here.</summary>
    public int SampleFrame
    {
        get => _voice is { HasEnded: false } voice ? (int)voice.Source.ShownPosition : _startFrame;
        set
        {
            if (_voice is { HasEnded: false } voice)
                voice.Source.AskFor(value);
            else
                _startFrame = value;
        }
    }

    /// <summary>The position in the clip in seconds.</summary>
    public float PlayTime
    {
        get => Clip is { } clip ? (float)SampleFrame / clip.Frequency : 0;
        set => SampleFrame = Clip is { } clip ? (int)(value * clip.Frequency) : 0;
    }

    /// <summary>Plays the clip from the start, even if it is already playing.</summary>
    public void Play()
    {
        int start = _voice is null || _voice.HasEnded ? _startFrame : 0;
        Stop(_voice);
        _voice = null;
        if (IsActiveAndEnabled && Clip.IsAlive())
            Play(Clip.Open(Loop, start), paused: false);
        _startFrame = 0;
    }

    /// <summary>Plays a clip once, in addition to everything else that this source plays.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1)
    {
        if (!IsActiveAndEnabled || !clip.IsAlive())
            return;
        _once.RemoveAll(static once => once.Voice.HasEnded);
        var voice = new Voice(clip.Open(loop: false, 0));
        _once.Add((voice, volume));
        Begin(voice, volume);
    }

    public void Pause()
    {
        if (_voice is { } voice)
            voice.IsPaused = true;
    }

    /// <summary>Continues after a pause.</summary>
    public void Resume()
    {
        if (_voice is { } voice)
            voice.IsPaused = false;
    }

    public void Stop()
    {
        Stop(_voice);
        _voice = null;
        _startFrame = 0;
        foreach (var (voice, _) in _once)
            Stop(voice);
        _once.Clear();
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnStart && Clip.IsAlive())
            Play();
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>Plays samples from another source, such as the sound of a video, in place of the clip.</summary>
    internal Voice Play(SampleSource source, bool paused)
    {
        Stop(_voice);
        _voice = new Voice(source) { IsPaused = paused };
        Begin(_voice, 1);
        return _voice;
    }

    private void Begin(Voice voice, float volume)
    {
        Shape(voice, volume, HeardGains());
        AudioOutput.Start();
        VoiceMix.Add(voice);
        if (!s_sounding.Contains(this))
            s_sounding.Add(this);
    }

    private static void Stop(Voice? voice) => voice?.Stop();

    private static void UpdateAll()
    {
        for (int i = s_sounding.Count - 1; i >= 0; i--)
        {
            AudioSource source = s_sounding[i];
            if (!source.IsAlive())
                source.Stop();
            if (!source.UpdateVoices())
                s_sounding.RemoveAt(i);
        }
    }

    private bool UpdateVoices()
    {
        if (_voice is { HasEnded: true })
            _voice = null;
        for (int i = _once.Count - 1; i >= 0; i--)
            if (_once[i].Voice.HasEnded)
                _once.RemoveAt(i);
        if (_voice is null && _once.Count == 0)
            return false;

        VoiceGains gains = HeardGains();
        if (_voice is { } main)
            Shape(main, 1, gains);
        foreach (var (voice, volume) in _once)
            Shape(voice, volume, gains);
        return true;
    }

    private void Shape(Voice voice, float volume, VoiceGains gains)
    {
        if (voice == _voice)
            voice.Source.Loop = Loop;
        voice.Pitch = Pitch;
        voice.IgnoresPause = IgnoresListenerPause;
        voice.Group = Group.OrNull();
        voice.Gains = (voice.Source.Channels == 1 ? gains.ForOneChannel() : gains) * volume;
    }

    private VoiceGains HeardGains()
    {
        float volume = Mute ? 0 : Math.Clamp(Volume, 0, 1), blend = Math.Clamp(SpatialBlend, 0, 1);
        float everywhere = volume * (1 - blend);
        if (blend == 0)
            return new VoiceGains(everywhere, 0, 0, everywhere);
        if (AudioListener.Active is not { } listener)
            return new VoiceGains(everywhere, 0, 0, everywhere);

        // When a stereo sound has a position, both channels come from that position.
        Vector3 place = Transform.Position;
        Vector2 ears = listener.Balance(place) * (volume * blend * Nearness(Vector3.Distance(place, listener.Transform.Position)) / 2);
        return new VoiceGains(everywhere + ears.X, ears.Y, ears.X, everywhere + ears.Y);
    }

    private float Nearness(float distance)
    {
        if (distance <= MinDistance)
            return 1;
        if (Rolloff == DistanceRolloff.Natural)
            return MinDistance / Math.Min(distance, Math.Max(MaxDistance, MinDistance));
        return distance >= MaxDistance ? 0 : 1 - (distance - MinDistance) / (MaxDistance - MinDistance);
    }
}
