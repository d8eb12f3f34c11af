using Tools.Builder;

namespace Sample.Content.Music;

/// <summary>Creates the music for the open land and for fights: short pieces that repeat a sequence of chords.</summary>
public sealed class FieldMusicMaker : IContentMaker
{
    private const int BeatsInBar = 4, Rounds = 2;
    private const double FadeSeconds = 3;

    public void Make(PackageDraft package)
    {
        Add(package, "meadow", beat: 0.75, ground: [50, 47, 43, 45, 50, 47, 45, 50], way: [0, 7, 12, 14, 19, 14, 12, 7],
            tune: [78, 81, 83, 78, 74, 71, 76, 0, 78, 81, 86, 83, 81, 76, 74, 0]);
        Add(package, "battle", beat: 0.4, ground: [47, 47, 43, 45, 47, 47, 50, 45], way: [0, 0, 12, 0, 7, 0, 12, 7],
            tune: [71, 74, 78, 76, 74, 71, 69, 0, 71, 78, 83, 81, 78, 74, 76, 0]);
    }

    /// <param name="ground">The lowest note of each bar.</param>
    /// <param name="way">The notes of a bar in half tones above the lowest one, one for each half beat.</param>
    /// <param name="tune">The keys for the flute, two per bar. 0 is a pause.</param>
    private static void Add(PackageDraft package, string name, double beat, int[] ground, int[] way, int[] tune)
    {
        var track = new Track(Rounds * ground.Length * BeatsInBar * beat + FadeSeconds);
        for (int i = 0; i < Rounds * ground.Length * way.Length; i++)
            PluckedString.Play(track, i * beat / 2, ground[i / way.Length % ground.Length] + way[i % way.Length], i % BeatsInBar == 0 ? 0.7f : 0.38f, 0.35f + i % 3 * 0.15f);
        for (int i = 0; i < Rounds * tune.Length; i++)
            if (tune[i % tune.Length] is > 0 and var key)
                BambooFlute.Play(track, i * 2 * beat, 2 * beat, key, key - 2, 0.26f);
        track.Ring(0.6f, 2);
        package.Bundle($"prefab/audio/{name}.bundle").Add(track.ToClip(name, 0.8f));
    }
}
