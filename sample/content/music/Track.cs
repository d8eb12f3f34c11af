using Engine.Audio;

namespace Sample.Content.Music;

/// <summary>
/// A stereo recording into which notes are played. Leave enough time after the last note for it to fade away, because the game fades the music in
/// each time it starts again.
/// </summary>
internal sealed class Track(double seconds)
{
    public const int Frequency = 32_000;

    private readonly float[] _left = new float[(int)(seconds * Frequency)];
    private readonly float[] _right = new float[(int)(seconds * Frequency)];

    /// <summary>Returns the frequency for a key number. Key 69 is the standard pitch of 440 Hz.</summary>
    public static float PitchOf(int key) => 440 * MathF.Pow(2, (key - 69) / 12f);

    public void Add(double at, int sample, float left, float right)
    {
        int place = (int)(at * Frequency) + sample;
        if (place >= _left.Length)
            return;
        _left[place] += left;
        _right[place] += right;
    }

    /// <summary>Adds the echo of a large hall.</summary>
    public void Ring(float wet, float seconds)
    {
        var left = Hall(_left, 0, seconds);
        var right = Hall(_right, 23, seconds);
        for (int i = 0; i < _left.Length; i++)
        {
            _left[i] += left[i] * wet;
            _right[i] += right[i] * wet;
        }
    }

    /// <param name="peak">The volume of the loudest moment, from 0 to 1.</param>
    public AudioClip ToClip(string name, float peak)
    {
        float loudest = Math.Max(_left.Max(MathF.Abs), _right.Max(MathF.Abs));
        var samples = new float[_left.Length * 2];
        for (int i = 0; i < _left.Length; i++)
        {
            samples[i * 2] = _left[i] * peak / loudest;
            samples[i * 2 + 1] = _right[i] * peak / loudest;
        }
        return new AudioClip(name, samples, 2, Frequency);
    }

    // Creates the echoes with six loops of different lengths, and blurs them with two short ones.
    private float[] Hall(float[] dry, int wider, float seconds)
    {
        var wet = new float[dry.Length];
        foreach (int size in (ReadOnlySpan<int>)[1423, 1559, 1693, 1777, 1931, 2089])
        {
            var loop = new float[size + wider];
            float keep = MathF.Pow(0.001f, loop.Length / (seconds * Frequency)), soft = 0;
            for (int i = 0; i < dry.Length; i++)
            {
                ref float here = ref loop[i % loop.Length];
                float echo = here;
                soft += (echo - soft) * 0.55f;
                here = dry[i] + soft * keep;
                wet[i] += echo / 6;
            }
        }
        Smear(wet, 441 + wider);
        Smear(wet, 149 + wider);
        return wet;
    }

    private static void Smear(float[] sound, int size)
    {
        var loop = new float[size];
        for (int i = 0; i < sound.Length; i++)
        {
            ref float here = ref loop[i % size];
            float late = here;
            here = sound[i] + late * 0.6f;
            sound[i] = late - here * 0.6f;
        }
    }
}
