namespace Sample.Content.Music;

/// <summary>The sound of a long bamboo flute: a soft tone with some breath noise. It starts evenly and then vibrates.</summary>
internal static class BambooFlute
{
    /// <param name="from">The key from which the tone slides to its own. The same key for no slide.</param>
    public static void Play(Track track, double at, double seconds, int key, int from, float loudness)
    {
        var chance = new Random(key);
        float pitch = Track.PitchOf(key), start = Track.PitchOf(from), turn = 0, breath = 0, hiss = 0;
        int length = (int)(Track.Frequency * (seconds + 0.25));
        for (int i = 0; i < length; i++)
        {
            float time = i / (float)Track.Frequency;
            float tremble = Math.Clamp((time - 0.45f) * 1.4f, 0, 1) * MathF.Sin(MathF.Tau * 4.9f * time);
            float now = pitch + (start - pitch) * MathF.Exp(-time * 26);
            turn += now * (1 + tremble * 0.0055f) / Track.Frequency;
            float strength = (1 - MathF.Exp(-time * 11)) * Math.Clamp(((float)seconds + 0.2f - time) / 0.22f, 0, 1) * (1 + tremble * 0.09f);

            breath += (chance.NextSingle() * 2 - 1 - breath) * 0.22f;
            hiss += (breath - hiss) * 0.06f;
            float wave = MathF.Tau * (turn - MathF.Floor(turn));
            float sound = MathF.Sin(wave) + 0.32f * MathF.Sin(2 * wave + 0.4f) + 0.13f * MathF.Sin(3 * wave) + 0.03f * MathF.Sin(5 * wave);
            sound += (breath - hiss) * (0.16f + 0.5f * MathF.Exp(-time * 20));
            track.Add(at, i, sound * strength * loudness * 0.54f, sound * strength * loudness * 0.46f);
        }
    }
}
