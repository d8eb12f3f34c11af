/*
 * Plays clips through AudioOutput and judges the samples that come out. The output hands its
 * interleaved stereo to Keep, which sorts it into _left and _right; Run drives FrameLoop and
 * returns the peak of each ear over the last frame. A test therefore changes a source, a mixer or
 * the listener, calls Run to let the change be heard, and compares the peaks with the 0.5 of the
 * test tone. Output, pause and volume are static and outlive a test, so Dispose puts them back.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Audio;

namespace Tests;

public sealed class SoundTests : IDisposable
{
    private const float Frame = 0.02f;
    private readonly List<float> _left = [], _right = [];
    private readonly AudioListener _listener;

    public SoundTests()
    {
        FrameLoop.Reset();
        AudioOutput.FollowFrames(Keep);
        _listener = new SceneObject("ears").AddComponent<AudioListener>();
    }

    public void Dispose()
    {
        FrameLoop.Reset();
        Run(0.1f);
        AudioOutput.Stop();
        AudioListener.Paused = false;
        AudioListener.Volume = 1;
    }

    private void Keep(ReadOnlySpan<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            _left.Add(stereo[i]);
            _right.Add(stereo[i + 1]);
        }
    }

    /// <summary>Runs frames and answers how loud the left and right ear were in the last of them.</summary>
    private Vector2 Run(float seconds)
    {
        // Rounds because the quotient of two floats may fall just below a whole number, and a bare
        // cast would then drop a frame.
        for (int i = 0; i < (int)MathF.Round(seconds / Frame); i++)
            FrameLoop.RunFrame(Frame);
        return new Vector2(Peak(_left), Peak(_right));

        // Looks only at the last frame, 0.02 * 48000 = 960 samples, so a fade earlier in the run
        // does not count. Max throws on an empty list, so some sound, even silence, must have been
        // kept before.
        static float Peak(List<float> samples) => samples.TakeLast((int)(Frame * AudioOutput.Frequency)).Max(Math.Abs);
    }

    private static AudioClip Tone(float seconds, int pitch = 440, int frequency = 44100, int channels = 1)
    {
        float[] samples = new float[(int)(seconds * frequency) * channels];
        // Dividing by the channel count gives the samples of one frame the same moment, so all
        // channels carry the same sine with its peak at 0.5.
        for (int i = 0; i < samples.Length; i++)
            samples[i] = 0.5f * MathF.Sin(MathF.Tau * pitch * (i / channels) / frequency);
        return new AudioClip("tone", samples, channels, frequency);
    }

    /// <summary>
    /// Starts playing at once. With a blend of 0 the place has no say in the loudness, so tests
    /// without a place hear the full 0.5 in both ears.
    /// </summary>
    private static AudioSource Source(AudioClip clip, Vector3 place = default, float blend = 0)
    {
        var source = new SceneObject("source").AddComponent<AudioSource>();
        source.Transform.Position = place;
        source.SpatialBlend = blend;
        source.Clip = clip;
        source.Play();
        return source;
    }

    [Theory]
    [InlineData(44100, 1, 1f)]
    [InlineData(48000, 2, 1f)]
    [InlineData(22050, 2, 1.5f)]
    [InlineData(96000, 1, 0.5f)]
    public void AToneSoundsAtItsHeightForItsLengthWithoutClicks(int frequency, int channels, float pitch)
    {
        AudioSource source = Source(Tone(0.5f, frequency: frequency, channels: channels));
        source.Pitch = pitch;
        source.Play();
        Run(1.2f);

        Assert.False(source.IsPlaying);
        // The last sample that is not zero marks the end of the sound, and each rise through zero
        // up to there counts one period.
        int last = _left.FindLastIndex(sample => sample != 0), crossings = 0;
        float step = 0;
        for (int i = 1; i <= last; i++)
        {
            crossings += _left[i - 1] < 0 && _left[i] >= 0 ? 1 : 0;
            step = Math.Max(step, Math.Abs(_left[i] - _left[i - 1]));
        }
        // Pitch shortens the sound as it raises it: at 1.5 the half second lasts 0.333 s, at 0.5 a
        // whole second, which still fits into the 1.2 s run.
        Assert.Equal(0.5 / pitch, last / 48000.0, 0.003);
        // 440 Hz for 0.5 s are 220 periods. Pitch does not change that, as it scales height and
        // length against each other.
        Assert.InRange(crossings, 217, 222);
        // The steepest step of a clean tone is 0.5 * 2π * 440 / 48000 = 0.029, or 0.043 at pitch
        // 1.5. A click would jump past 0.06.
        Assert.InRange(step, 0.01f, 0.06f);
        Assert.Equal(_left, _right);
    }

    [Fact]
    public void APausedSoundStandsStillAndGoesOn()
    {
        AudioSource source = Source(Tone(1));
        Run(0.2f);
        source.Pause();
        Run(0.1f);
        // Read only after a further 0.1 s, so what still sounds just after Pause is included; the
        // range below allows up to 0.22 s for the 0.2 s played.
        int at = source.SampleFrame;
        Assert.Equal(0, Run(0.5f).X);
        Assert.False(source.IsPlaying);
        Assert.Equal(at, source.SampleFrame);
        Assert.InRange(at, 44100 * 0.19, 44100 * 0.22);

        source.Resume();
        Assert.InRange(Run(0.2f).X, 0.45f, 0.51f);
        Assert.True(source.IsPlaying);
        Assert.InRange(source.SampleFrame, at + 44100 * 0.19, at + 44100 * 0.21);

        // Jumps to 0.9 s of a 1 s clip, so the following 0.2 s run passes the end.
        source.SampleFrame = 44100 * 9 / 10;
        Run(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(0, 0.5, 0.5, 0.5)]
    [InlineData(5, 0, 0, 0.5)]
    [InlineData(-5, 0, 0.5, 0)]
    [InlineData(0, 6, 0.25, 0.25)]
    [InlineData(0, -6, 0.25, 0.25)]
    [InlineData(0, 12, 0, 0)]
    public void APlaceIsHeard(float right, float ahead, float leftEar, float rightEar)
    {
        _listener.Transform.Position = new Vector3(100, 0, 0);
        // Turned by 90 degrees the listener looks along +X and has -Z on its right, hence the
        // source at 100 + ahead and -right. An output that ignored the listener's place or turn
        // would fail.
        _listener.Transform.EulerAngles = new Vector3(0, 90, 0);
        AudioSource source = Source(Tone(2), new Vector3(100 + ahead, 0, -right), 1);
        source.Rolloff = DistanceRolloff.Linear;
        source.MinDistance = 2;
        source.MaxDistance = 10;

        Vector2 heard = Run(0.1f);
        // Linear rolloff falls from full at 2 to nothing at 10: at 6 it gives 4/8, so 0.25 of the
        // 0.5 tone. At 5 it gives 5/8, and a source fully to one side is √2 louder in that ear
        // than one in the middle, so 0.44.
        float side = right == 0 ? 1 : MathF.Sqrt(2) * 5 / 8;
        Assert.Equal(leftEar * side, heard.X, 0.02);
        Assert.Equal(rightEar * side, heard.Y, 0.02);
    }

    [Fact]
    public void GroupsFollowSnapshotsAndParameters()
    {
        var master = new MixerGroup("Master");
        var music = new MixerGroup("Music", master);
        var made = new AudioMixer("mixer")
        {
            Groups = [master, music],
            Snapshots = [new() { Name = "Normal" }, new() { Name = "Video", Levels = [new() { Group = music, Volume = -40 }] }],
            Parameters = [new() { Name = "MasterVolume", Group = master }],
        };
        var writer = new BundleWriter("mixer.bundle");
        foreach (Asset asset in (Asset[])[made, master, music])
            writer.Add(asset);
        // Works on the mixer read back from the bundle, so the links from snapshots and parameters
        // to their groups must survive the writing.
        AudioMixer mixer = Bundle.Open(writer.ToArray())!.Load<AudioMixer>()!;
        Source(Tone(5)).Group = mixer.FindGroup("Music");
        Assert.Equal(0.5, Run(0.1f).X, 0.01);

        Assert.True(mixer.ChangeTo("Video", 1));
        // Halfway to -40 dB is -20 dB, a tenth of 0.5. The change thus runs evenly in decibels; an
        // even change of amplitude would give about 0.25.
        Assert.Equal(0.05, Run(0.5f).X, 0.01);
        // An unknown name is refused and must leave the running change alone, which still reaches
        // -40 dB, or 0.005, below.
        Assert.False(mixer.ChangeTo("Unknown", 0));
        Assert.Equal(0.005, Run(1).X, 0.001);
        mixer.ChangeTo("Normal", 0);
        Run(0.1f);

        Assert.True(mixer.SetParameter("MasterVolume", -20));
        // Neither snapshot lists a level for the master, and changing between them must not undo
        // the -20 dB set by the parameter.
        mixer.ChangeTo("Video", 0);
        mixer.ChangeTo("Normal", 0);
        Assert.Equal(0.05, Run(0.1f).X, 0.005);
        mixer.SetParameter("MasterVolume", -80);
        // Exactly zero: -80 counts as silence and not as the 0.00005 that the decibels alone would
        // give.
        Assert.Equal(0, Run(0.1f).X);
    }

    [Fact]
    public void ACrowdOfSoundsIsTurnedDownAsAWholeAndNotCutOff()
    {
        for (int i = 0; i < 4; i++)
            Source(Tone(0.2f));
        Assert.InRange(Run(0.1f).X, 0.9, 1);
        // Four equal tones add up to a peak of 2. Turned down as a whole they remain a sine with a
        // mean square of 0.5, while one cut off at 1 would have about 0.78.
        Assert.Equal(0.5, _left.TakeLast(AudioOutput.Frequency / 50).Average(static sample => sample * sample), 0.05);

        Run(0.5f);
        Source(Tone(1));
        Assert.Equal(0.5, Run(0.1f).X, 0.01);
    }

    [Fact]
    public void ABrokenSoundSilencesNoOther()
    {
        // A sum with NaN in it is NaN, so this one source could spoil the whole mix and anything
        // that carries over from frame to frame.
        Source(Tone(0.1f)).Group = new MixerGroup("broken", volume: float.NaN);
        Run(0.2f);
        Source(Tone(1));
        Assert.Equal(0.5, Run(0.1f).X, 0.01);
    }

    [Fact]
    public void APausedListenerHoldsAllButThoseThatIgnoreIt()
    {
        AudioSource held = Source(Tone(1)), free = Source(Tone(1, 880));
        free.IgnoresListenerPause = true;
        Run(0.1f);
        AudioListener.Paused = true;
        Run(0.1f);
        int at = held.SampleFrame;
        // Longer than the 1 s clip, so the free source comes to its end. The held one stays where
        // it was and still counts as playing, unlike a source that was paused itself.
        Run(1.2f);
        Assert.Equal(at, held.SampleFrame);
        Assert.True(held.IsPlaying);
        Assert.False(free.IsPlaying);
    }

    [Fact]
    public void ALoopHasNoSeamAndEndsWithItsObject()
    {
        AudioSource source = Source(Tone(0.1f));
        source.Loop = true;
        source.Play();
        Run(1);
        Assert.True(source.IsPlaying);
        // 0.1 s at 440 Hz are 44 whole periods, so the end of the clip meets its start and no step
        // should exceed that of the plain tone.
        Assert.InRange(_left.Zip(_left.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0, 0.06);

        source.Owner.SetActive(false);
        // Gives the sound two frames to die away before silence is demanded.
        Run(0.04f);
        Assert.Equal(0, Run(0.1f).X);
        source.Owner.SetActive(true);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void ALongOggIsDecodedWhileItPlays()
    {
        AudioClip clip = AudioClip.Read("long", SampleSounds.Ogg(seconds: 12));
        // A clip of 12 s stays encoded, so the playing below has to decode it piece by piece, also
        // after the jump.
        Assert.False(clip.IsDecompressed);
        Assert.Equal(12, clip.Length, 0.05);

        AudioSource source = Source(clip);
        Assert.InRange(Run(1).X, 0.05, 0.2);
        // 11.5 s and 0.3 s of playing give the 11.8 expected below, and the next 0.5 s run past
        // the end at 12 s.
        source.PlayTime = 11.5f;
        Assert.InRange(Run(0.3f).X, 0.05, 0.2);
        Assert.InRange(source.PlayTime, 11.7, 11.9);
        Run(0.5f);
        Assert.False(source.IsPlaying);
    }
}
