using Engine.Audio;
using Tools.Builder;

namespace Sample.Content.Sounds;

/// <summary>Creates the sounds of wind, water and rain from noise.</summary>
public sealed class AmbienceMaker : IContentMaker
{
    private const int Frequency = 22_050;
    private const int Seconds = 24;

    public void Make(PackageDraft package)
    {
        // These sounds are quieter than music, steps and voices. The gusts and waves all differ from each other.
        Add(package, "wind", static t => (0.04f + 0.03f * MathF.Sin(t * MathF.Tau * 5), 0.3f * (0.2f + 0.5f * Swell(t * 3 + 0.3f) + 0.3f * Swell(t * 5))));
        Add(package, "waves", static t => (0.1f + 0.08f * MathF.Sin(t * MathF.Tau * 6 + 1), 0.3f * MathF.Pow(Swell(t * 6), 2) * (0.6f + 0.4f * Swell(t * 2 + 0.3f))));
        Add(package, "rain", static t => (0.6f, 0.08f));
    }

    private static float Swell(float turns) => 0.5f - 0.5f * MathF.Cos(turns * MathF.Tau);

    /// <param name="sound">Returns how bright (0 to 1) and how loud the noise is at a position in the loop (0 to 1).</param>
    private static void Add(PackageDraft package, string name, Func<float, (float Brightness, float Loudness)> sound)
    {
        var chance = new Random(name.Length);
        float[] samples = new float[Frequency * Seconds], noise = Array.ConvertAll(samples, _ => chance.NextSingle() * 2 - 1);
        float soft = 0, softer = 0;

        // The last second comes first, once more. So the sound begins as it goes on after its end, and the loop has no seam.
        for (int i = -Frequency; i < samples.Length; i++)
        {
            var (brightness, loudness) = sound((float)i / samples.Length);
            soft += (noise[(i + noise.Length) % noise.Length] - soft) * brightness;
            softer += (soft - softer) * brightness;
            if (i >= 0)
                samples[i] = Math.Clamp(softer * loudness * 3, -1, 1);
        }
        package.Bundle($"prefab/audio/{name}.bundle").Add(new AudioClip(name, samples, 1, Frequency));
    }
}
