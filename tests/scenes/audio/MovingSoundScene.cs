/*
 * Checks spatial sound and mixer snapshots by measuring the mixed output. Build sets up two
 * looping tones, a low one routed through a mixer group and a high one on a sphere near the
 * listener. Off screen, Play hands Keep to the audio output. Keep splits what arrives into two
 * growing lists, and Loudness takes the strength of one tone from the end of a list, so Play must
 * wait after a change before it measures.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Rendering;

namespace Watched;

/// <summary>
/// A tone walks around the listener, music plays behind it, and a snapshot takes the music away as a film would. Off
/// screen the mixed sound itself is looked at.
/// </summary>
public sealed class MovingSoundScene : WatchedScene
{
    /// <summary>
    /// Both pitches make whole cycles in the twentieth of a second that Loudness reads, 11 and 44,
    /// so neither tone leaks into the reading of the other. Keep new pitches at multiples of 20.
    /// </summary>
    private const int Low = 220, High = 880;
    private const float Silence = -80;

    private readonly List<float> _left = [], _right = [];
    private Transform _walker = null!;
    private AudioMixer _mixer = null!;

    public override void Build()
    {
        var music = new MixerGroup("Music");
        _mixer = new AudioMixer("mixer")
        {
            Groups = [music],
            Snapshots = [new() { Name = "Normal" }, new() { Name = "Video", Levels = [new() { Group = music, Volume = Silence }] }],
        };
        Add("ears", MeshShapes.UnitBox, new Color(0.9f, 0.9f, 0.95f)).Owner.AddComponent<AudioListener>();
        Transform ground = Add("ground", MeshShapes.Plane(40, 40), new Color(0.25f, 0.4f, 0.3f));
        ground.Position = new Vector3(0, -0.5f, 0);
        Play(ground, Low).Group = music;
        _walker = Add("walker", MeshShapes.UnitSphere, new Color(0.95f, 0.55f, 0.15f));
        _walker.LocalScale = new Vector3(1.5f);
        AudioSource walking = Play(_walker, High);
        walking.SpatialBlend = 1;
        walking.Rolloff = DistanceRolloff.Linear;
        walking.MinDistance = 1;
        walking.MaxDistance = 20;
        _walker.Position = new Vector3(-3, 0, 0);

        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = 40;
        camera.Transform.Position = new Vector3(0, 14, -18);
        camera.Transform.LookAt(new Vector3(2, 0, 1));
        new SceneObject("sun").AddComponent<Light>().Transform.EulerAngles = new Vector3(50, 30, 0);
    }

    public override IEnumerator Play(Watch watch)
    {
        if (!watch.InWindow)
            AudioOutput.FollowFrames(Keep);


        yield return watch.Seconds(0.2);
        Hear(watch, Loudness(_left, High) > 10 * Loudness(_right, High), "the walker is heard on the left");
        Hear(watch, Loudness(_left, Low) > 0.1 && Math.Abs(Loudness(_left, Low) - Loudness(_right, Low)) < 0.01, "the music is heard on both sides");
        double near = Loudness(_left, High);
        yield return watch.Picture("left");

        for (float angle = 0; angle < MathF.PI; angle += 0.04f)
        {
            // At angle 0 this is (-3, 0, 0), where Build left the walker, so it starts without a
            // jump. The last step, 3.12, puts it about 12.4 to the right, still inside
            // MaxDistance.
            _walker.Position = new Vector3(-MathF.Cos(angle), 0, MathF.Sin(angle)) * (3 + 3 * angle);
            yield return null;
        }
        yield return watch.Seconds(0.2);
        Hear(watch, Loudness(_right, High) > 10 * Loudness(_left, High), "the walker is heard on the right");
        yield return watch.Picture("right");
        Hear(watch, Loudness(_right, High) < 0.7 * near, "it is quieter far away");

        _mixer.ChangeTo("Video", 0.5f);
        // Longer than the 0.5 of the change, so the last twentieth of a second holds only the
        // finished state.
        yield return watch.Seconds(0.8);
        Hear(watch, Loudness(_left, Low) < 0.001, "the snapshot takes the music away");
        Hear(watch, Loudness(_right, High) > 0.05, "and leaves the walker");

        _mixer.ChangeTo("Normal", 0.5f);
        yield return watch.Seconds(0.8);
        Hear(watch, Loudness(_left, Low) > 0.1, "the music comes back");
    }

    // In a window a person listens.
    private static void Hear(Watch watch, bool condition, string whatShouldBe) => watch.Check(condition || watch.InWindow, whatShouldBe);

    private static Transform Add(string name, Mesh mesh, Color color)
    {
        var renderer = new SceneObject(name).AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = new Material("World/Lit") { Color = color };
        return renderer.Transform;
    }

    private static AudioSource Play(Transform place, int pitch)
    {
        float[] samples = new float[AudioOutput.Frequency];
        // The clip lasts one second and holds a whole number of cycles, so the loop joins without
        // a click.
        for (int i = 0; i < samples.Length; i++)
            samples[i] = 0.3f * MathF.Sin(MathF.Tau * pitch * i / samples.Length);
        var source = place.Owner.AddComponent<AudioSource>();
        source.Clip = new AudioClip("tone", samples, 1, AudioOutput.Frequency);
        source.Loop = true;
        source.Play();
        return source;
    }

    private void Keep(ReadOnlySpan<float> stereo)
    {
        // Samples come in pairs, left then right, so the length must be even.
        for (int i = 0; i < stereo.Length; i += 2)
        {
            _left.Add(stereo[i]);
            _right.Add(stereo[i + 1]);
        }
    }

    /// <summary>How loud one pitch was in the last twentieth of a second.</summary>
    private static double Loudness(List<float> ear, int pitch)
    {
        const int count = AudioOutput.Frequency / 20;
        // Too little has been heard yet, or nothing at all in a window, where Keep is not handed
        // over.
        if (ear.Count < count)
            return 0;
        // Correlates the tail with a turning unit vector of that pitch. A sine of amplitude 0.3
        // sums to 0.3 * count / 2, and the last line scales that back to 0.3.
        Complex sum = 0;
        for (int i = ear.Count - count; i < ear.Count; i++)
            sum += ear[i] * Complex.FromPolarCoordinates(1, -Math.Tau * pitch * i / AudioOutput.Frequency);
        return 2 * sum.Magnitude / count;
    }
}
