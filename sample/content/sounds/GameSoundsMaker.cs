/*
 * Computes sound effects and voices sample by sample, so no recordings are needed. A sound is a
 * function of the time in seconds and of the part of the sound that has passed; Add runs it over
 * the whole length and stores the clip in a bundle of its own. Rush supplies filtered noise for
 * such functions, and Voiced a tone with overtones. Functions from Rush remember their last value,
 * so they must be called in order, sample after sample. Make also adds the template of an audio
 * source and the mixer with its groups and snapshots.
 */
using Client.Cinema;
using Engine;
using Engine.Audio;
using Tools.Builder;

namespace Sample.Content.Sounds;

/// <summary>Creates the sounds of fights and voices, and the mixer and player template for the sound manager.</summary>
public sealed class GameSoundsMaker : IContentMaker
{
    private const int Frequency = 22_050;
    private const float Silence = -80;

    public void Make(PackageDraft package)
    {
        // The cubed half sine starts at 0, peaks in the middle and returns to 0, while the noise
        // brightens from 0.05 to 0.45.
        AddVariants(package, "swing", 0.3f, Rush(static part => 0.05f + 0.4f * part, static part => MathF.Pow(MathF.Sin(MathF.PI * part), 3)));
        Add(package, "fire", 1.2f, Rush(static part => 0.2f - 0.16f * part, static part => Math.Min(part * 12, 1) * (1 - part) * 1.6f));
        AddVariants(package, "step", 0.12f, Rush(static _ => 0.09f, static part => MathF.Exp(-6 * part) * 1.5f));
        AddVariants(package, "step_sand", 0.2f, Rush(static _ => 0.5f, static part => MathF.Sin(MathF.PI * part) * 0.2f));
        AddVariants(package, "step_stone", 0.08f, static (time, part) => 0.35f * MathF.Exp(-9 * part) * Voiced(time * 310));
        AddVariants(package, "step_water", 0.3f, Rush(static part => 0.7f - 0.55f * part, static part => Math.Min(part * 8, 1) * (1 - part) * 0.45f));
        Add(package, "leap", 0.45f, Rush(static part => 0.04f + 0.2f * part, static part => MathF.Pow(MathF.Sin(MathF.PI * part), 2) * 0.9f));
        Add(package, "splash", 1.1f, Rush(static part => 0.8f - 0.72f * MathF.Sqrt(part), static part => Math.Min(part * 30, 1) * MathF.Pow(1 - part, 2) * 0.9f));
        // The first factor rises to full volume within 1/80 of the sound, about 0.06 seconds. The
        // second starts at a quarter and grows while the bright crack dies away, so that the crack
        // does not drown the rumble.
        Add(package, "thunder", 5, Rush(static part => 0.03f + 0.2f * MathF.Exp(-30 * part),
            static part => Math.Min(part * 80, 1) * (1 - 0.75f * MathF.Exp(-25 * part)) * MathF.Exp(-2.2f * part) * Roll(part)));
        Add(package, "thunder_far", 6, Rush(static _ => 0.012f, static part => MathF.Sin(MathF.PI * part) * Roll(part)));
        Add(package, "coins", 0.6f, static (time, _) => Coin(time, 2100) + Coin(time - 0.07f, 2650) + Coin(time - 0.16f, 2350));
        // Two full turns of the sine raised to the fourth power give four bursts, at 1/8, 3/8, 5/8
        // and 7/8 of the sound, and 1 - part makes them weaker one by one.
        Add(package, "rustle", 1.8f, Rush(static _ => 0.6f, static part => MathF.Pow(MathF.Sin(MathF.Tau * 2 * part), 4) * (1 - part) * 0.25f));

        // Small loudspeakers are deaf to the thud. They play the knock on top of it.
        AddVariants(package, "hit", 0.25f, static (time, part) => 0.7f * MathF.Exp(-6 * part) * MathF.Sin(MathF.Tau * time * (170 - 200 * time))
            + 0.25f * MathF.Exp(-70 * time) * MathF.Sin(MathF.Tau * 620 * time));
        Add(package, "fall", 0.45f, Rush(static part => 0.06f - 0.04f * part, static part => Math.Min(part * 40, 1) * MathF.Exp(-6 * part) * 2.5f));
        // The remainder restarts at 0 halfway through, which gives two knocks that fall from 0.75
        // to about 0.25.
        Add(package, "wheels", 0.45f, Rush(static _ => 0.12f, static part => 0.25f + 0.5f * MathF.Exp(-7 * (part * 2 % 1))));
        // Since the pitch grows within a product with time, it is heard to climb twice as far as
        // the 40 suggests: from 150 to 230 turns a second.
        Add(package, "hum", 0.7f, static (time, part) => 0.25f * MathF.Sin(MathF.PI * part) * Voiced(time * (150 + 40 * part)));
        Add(package, "speech", 2.4f, Speech(pitch: 150, syllablesASecond: 5));
        Add(package, "speech_woman", 2.4f, Speech(pitch: 215, syllablesASecond: 5));
        Add(package, "speech_child", 2, Speech(pitch: 300, syllablesASecond: 6));
        Add(package, "speech_old", 2.75f, Speech(pitch: 120, syllablesASecond: 4));
        Add(package, "hum_high", 0.5f, static (time, part) => 0.25f * MathF.Sin(MathF.PI * part) * Voiced(time * (250 + 70 * part)));

        AddPlayerTemplate(package);
        AddMixer(package);
    }

    /// <summary>
    /// Returns silence before the strike, so callers can delay a coin by subtracting from the time.
    /// </summary>
    private static float Coin(float time, float pitch) => time < 0 ? 0 : 0.14f * MathF.Exp(-14 * time) * (MathF.Sin(MathF.Tau * pitch * time) + 0.4f * MathF.Sin(MathF.Tau * 2.7f * pitch * time));

    /// <summary>
    /// The waves swing between 1 and 5 before the fade, so the rumble swells without breaking off.
    /// Values this large make up for the volume that Rush loses when it dulls the noise.
    /// </summary>
    private static float Roll(float part) => (1 - part) * (3 + 1.3f * MathF.Sin(part * 31) + 0.7f * MathF.Sin(part * 74));

    /// <summary>
    /// Takes turns, not seconds: time * 310 sounds at 310 hertz. The three sines can add up to
    /// nearly 1.8, so callers scale the result down.
    /// </summary>
    private static float Voiced(float turns) => MathF.Sin(MathF.Tau * turns) + 0.5f * MathF.Sin(MathF.Tau * 2 * turns) + 0.3f * MathF.Sin(MathF.Tau * 4 * turns);

    // Each syllable is slightly higher or lower than the one before.
    private static Func<float, float, float> Speech(float pitch, int syllablesASecond) => (time, part) =>
    {
        float syllable = time * syllablesASecond % 1;
        // Rounding down gives the number of the syllable, so the tone holds still within it. At a
        // pitch of 150, the first syllable has 150 hertz and the second 150 * (1 + 0.18 *
        // sin(2.4)), about 168.
        float tone = pitch * (1 + 0.18f * MathF.Sin(MathF.Floor(time * syllablesASecond) * 2.4f));
        // The sine is 0 at both ends of a syllable, which hides the jump where the voice restarts.
        // Dividing by the syllables a second turns the position back into seconds.
        return 0.3f * MathF.Sin(MathF.PI * syllable) * (1 - 0.4f * part) * Voiced(syllable / syllablesASecond * tone);
    };

    /// <summary>Noise whose brightness and volume change during the sound.</summary>
    private static Func<float, float, float> Rush(Func<float, float> brightness, Func<float, float> loudness)
    {
        // The fixed seed makes a repeated build give the same noise. The generator and the last
        // value belong to the returned function, so two sounds need a call of Rush each to start
        // afresh.
        var chance = new Random(1);
        float soft = 0;
        // Moves the last value a fraction of the way towards new noise. From 0 towards 0.8 with a
        // brightness of 0.05 it gets to 0.04, so low brightness gives a dull and also quieter
        // sound.
        return (_, part) => (soft += (chance.NextSingle() * 2 - 1 - soft) * brightness(part)) * loudness(part);
    }

    /// <summary>Adds a sound that is heard often in three variants: NAME, NAME2 and NAME3.</summary>
    private static void AddVariants(PackageDraft package, string name, float seconds, Func<float, float, float> sample)
    {
        // Noise differs by itself, because it continues from one variant to the next.
        Add(package, name, seconds, sample);
        // Dividing the time stretches the sound to its new length and lowers its tones as well:
        // 310 hertz become about 282 here and 344 in the shorter variant.
        Add(package, $"{name}2", seconds * 1.1f, (time, part) => sample(time / 1.1f, part));
        Add(package, $"{name}3", seconds * 0.9f, (time, part) => sample(time / 0.9f, part));
    }

    /// <param name="sample">Returns a sample for a time in seconds and the same time as a part of the sound (0 to 1).</param>
    private static void Add(PackageDraft package, string name, float seconds, Func<float, float, float> sample)
    {
        float[] samples = new float[(int)(seconds * Frequency)];
        // The part stays just below 1 at the last sample. Recipes may exceed the range from -1 to
        // 1, and the clamp cuts off their peaks.
        for (int i = 0; i < samples.Length; i++)
            samples[i] = Math.Clamp(sample((float)i / Frequency, (float)i / samples.Length), -1, 1);
        package.Bundle($"prefab/audio/{name}.bundle").Add(new AudioClip(name, samples, 1, Frequency));
    }

    private static void AddPlayerTemplate(PackageDraft package)
    {
        var template = SceneObject.NewTemplate("audio_template");
        var source = template.AddComponent<AudioSource>();
        source.PlayOnStart = false;
        source.Rolloff = DistanceRolloff.Linear;
        source.MinDistance = 1;
        source.MaxDistance = 20;
        package.Bundle("prefab/normal/audio_template.bundle").Add(template);
    }

    // The volumes that the player sets belong to two separate groups. So snapshots can change the groups below them without changing the player's
    // settings.
    private static void AddMixer(PackageDraft package)
    {
        MixerGroup allMusic = new("AllMusic"), allSounds = new("AllSounds"), video = new("Video");
        // Others lies below World, so a snapshot that lowers World lowers it too. UI hangs
        // directly below AllSounds and keeps its volume in those snapshots. Video has no parent,
        // so neither of the two volume parameters reaches it.
        MixerGroup world = new("World", allSounds), music = new("Music", allMusic), ui = new("UI", allSounds), others = new("Others", world, volume: -6);
        var mixer = new AudioMixer("mixer")
        {
            Groups = [allMusic, allSounds, video, world, music, ui, others],
            Parameters = [new() { Name = "MusicVolume", Group = allMusic }, new() { Name = "SoundVolume", Group = allSounds }],
            Snapshots =
            [
                new() { Name = "Normal" },
                new() { Name = "UI", Levels = [new() { Group = world, Volume = -20 }] },
                new() { Name = "Video", Levels = [new() { Group = world, Volume = Silence }, new() { Group = music, Volume = Silence }] },
            ],
        };
        var template = SceneObject.NewTemplate("audio_mixer");
        var data = template.AddComponent<AudioMixerData>();
        (data.m_AudioMixer, data.m_AudioMixerGroup) = (mixer, [world, music, ui, others, video]);

        var bundle = package.Bundle("prefab/normal/audio_mixer.bundle");
        bundle.Add(template);
        bundle.Add(mixer);
        // The template refers to the mixer and its groups, so they go into the same bundle,
        // including the two parents that the template's list leaves out.
        foreach (var group in mixer.Groups)
            bundle.Add(group);
    }
}
