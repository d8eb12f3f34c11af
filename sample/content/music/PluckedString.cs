namespace Sample.Content.Music;

/// <summary>
/// The sound of a plucked silk string, made with the Karplus-Strong algorithm: a short noise repeats in a loop and becomes duller each time.
/// </summary>
internal static class PluckedString
{
    /// <param name="left">How loud the sound is on the left side, from 0 to 1.</param>
    public static void Play(Track track, double at, int key, float loudness, float left = 0.5f)
    {
        float pitch = Track.PitchOf(key);
        int length = (int)(Track.Frequency * Math.Clamp(900 / pitch, 1.6f, 5));
        float exact = Track.Frequency / pitch - 0.5f;
        int size = (int)exact;

        // The exact length of the loop isn't a whole number of samples. A filter adds the missing part as a delay.
        float rest = exact - size, delay = (1 - rest) / (1 + rest);
        var loop = Strike(size, key);
        float last = 0, passedIn = 0, passedOut = 0, keep = MathF.Pow(0.001f, size / (float)length * 0.9f);
        for (int i = 0; i < length; i++)
        {
            ref float here = ref loop[i % size];
            float sound = here;
            float dulled = keep * (0.58f * sound + 0.42f * last);
            last = sound;
            passedOut = delay * dulled + passedIn - delay * passedOut;
            passedIn = dulled;
            here = passedOut;
            float fade = Math.Min(1, (length - i) / 2000f);
            track.Add(at, i, sound * loudness * fade * (1 - left), sound * loudness * fade * left);
        }
    }

    // Creates the noise for plucking the string near its end, which weakens some overtones. Louder notes are brighter.
    private static float[] Strike(int size, int key)
    {
        var chance = new Random(key);
        var noise = new float[size];
        float soft = 0;
        for (int i = 0; i < size; i++)
        {
            soft += (chance.NextSingle() * 2 - 1 - soft) * 0.5f;
            noise[i] = soft;
        }
        int finger = Math.Max(size / 7, 1);
        var strike = new float[size];
        for (int i = 0; i < size; i++)
            strike[i] = noise[i] - noise[(i + finger) % size];
        float mean = strike.Average();
        for (int i = 0; i < size; i++)
            strike[i] -= mean;
        return strike;
    }
}
