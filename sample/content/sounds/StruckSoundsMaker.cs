using Engine.Audio;
using Tools.Builder;

namespace Sample.Content.Sounds;

/// <summary>Creates the sounds of a bell and of wood being struck.</summary>
public sealed class StruckSoundsMaker : IContentMaker
{
    private const int Frequency = 22050;

    public void Make(PackageDraft package)
    {
        Add(package, "bell", 2.2f, 523, [(1, 1), (2.76f, 0.5f), (5.4f, 0.25f)], fade: 2.2f);
        Add(package, "wood", 0.25f, 880, [(1, 1), (2.4f, 0.3f)], fade: 22);
    }

    /// <param name="partials">The overtones as multiples of the pitch, each with its volume. Higher ones fade faster.</param>
    private static void Add(PackageDraft package, string name, float seconds, float pitch, (float Multiple, float Loudness)[] partials, float fade)
    {
        var samples = new float[(int)(seconds * Frequency)];
        for (int i = 0; i < samples.Length; i++)
        {
            float time = i / (float)Frequency;
            foreach (var (multiple, loudness) in partials)
                samples[i] += 0.35f * loudness * MathF.Exp(-time * fade * multiple) * MathF.Sin(MathF.Tau * pitch * multiple * time);
        }
        package.Bundle($"prefab/audio/{name}.bundle").Add(new AudioClip(name, samples, 1, Frequency));
    }
}
