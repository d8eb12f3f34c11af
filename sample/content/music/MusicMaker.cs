/*
 * Plays notes into a Track, adds the echo and stores the result as a clip. For the temple piece,
 * Accompany lays plucked chords under all bars, and Sing reads three written melodies that start
 * at bars 0, 8 and 12. Ring has to follow the last note, because it echoes only what is already in
 * the track. The random variations have fixed seeds.
 */
using Tools.Builder;

namespace Sample.Content.Music;

/// <summary>Creates the music for the temple gate and the short sounds of the interface.</summary>
public sealed class MusicMaker : IContentMaker
{
    private const double Beat = 0.88;
    /// <summary>
    /// Each bar takes its lowest note from s_ground, which therefore needs at least as many entries
    /// as there are bars.
    /// </summary>
    private const int BeatsInBar = 4, Bars = 16;
    private const double FadeSeconds = 4;

    // Notes as key numbers with their lengths in beats; "-" is a pause. Only the five tones B, D, E, F# and A are used.
    private const string Flute1 = "78:2 76:1 74:1 | 71:3 -:1 | 74:1.5 76:.5 78:1 81:1 | 76:3 -:1 | 78:1.5 81:.5 83:1 81:1 | 78:2 76:1 74:1 | 76:1 74:.5 71:.5 69:1 71:1 | 71:3.5 -:.5";
    /// <summary>
    /// Sing skips the bar lines without checking them, so the lengths in each bar must add up to
    /// four beats or everything after it shifts.
    /// </summary>
    private const string Strings = "74:.5 76:.5 78:1 81:.5 78:.5 76:1 | 74:.5 76:.5 71:1 69:.5 71:.5 74:1 | 76:.5 78:.5 81:1 83:.5 81:.5 78:1 | 76:2 -:2";
    private const string Flute2 = "83:2 81:1 78:1 | 76:1.5 78:.5 74:2 | 76:1 74:1 71:1 69:1 | 71:3.5 -:.5";

    // The lowest note of each bar.
    private static readonly int[] s_ground = [47, 43, 50, 45, 47, 50, 52, 47, 50, 47, 52, 45, 43, 50, 52, 47];
    /// <summary>
    /// One octave is enough, as NearestTone compares keys in steps of 12.
    /// </summary>
    private static readonly int[] s_scale = [47, 50, 52, 54, 57];

    public void Make(PackageDraft package)
    {
        package.Bundle("prefab/audio/temple.bundle").Add(MakePiece().ToClip("temple", 0.8f));
        AddSound(package, "press", [(0, 83, 0.5f), (0.035, 90, 0.3f)], 0.5f);
        AddSound(package, "enter", [(0, 59, 0.5f), (0.07, 66, 0.5f), (0.14, 71, 0.5f), (0.21, 78, 0.5f), (0.3, 83, 0.6f)], 0.6f);
    }

    private static Track MakePiece()
    {
        // 64 beats of 0.88 seconds and 4 seconds for fading make 60.32 seconds.
        var track = new Track(Bars * BeatsInBar * Beat + FadeSeconds);
        for (int bar = 0; bar < Bars; bar++)
            Accompany(track, bar);

        Sing(Flute1, 0, (at, beats, key, before) => BambooFlute.Play(track, at, beats * Beat, key, before, 0.3f));
        Sing(Flute2, 12, (at, beats, key, before) => BambooFlute.Play(track, at, beats * Beat, key, before, 0.3f));
        Sing(Strings, 8, (at, beats, key, _) =>
        {
            PluckedString.Play(track, at, key, 0.8f, 0.6f);
            // This leaves only the current note; the melody goes on.
            if (beats < 1)
                return;

            // Long notes are repeated quickly, each time more softly.
            for (int i = 1; i < 5; i++)
                PluckedString.Play(track, at + i * 0.11, key, 0.4f - i * 0.06f, 0.6f);
        });
        track.Ring(0.9f, 3.2f);
        return track;
    }

    // Plays the strings upwards and then halfway down again, with small random variations.
    private static void Accompany(Track track, int bar)
    {
        var chance = new Random(bar);
        int lowest = s_ground[bar];
        int[] way = [0, 7, 12, 16, 19, 16, 12, 7];
        for (int i = 0; i < way.Length; i++)
        {
            // The first note is never left out, so each bar keeps its bass.
            if (i > 0 && chance.Next(7) == 0)
                continue;
            double at = (bar * BeatsInBar + i * 0.5) * Beat + chance.NextDouble() * 0.025;
            PluckedString.Play(track, at, NearestTone(lowest + way[i]), i == 0 ? 0.8f : 0.34f + chance.NextSingle() * 0.12f, 0.3f + i * 0.05f);
        }
    }

    /// <summary>
    /// Searches outwards from the key and tries the lower one first, so the lower wins a tie: 63
    /// isn't in the scale, 62 and 64 both are, and 62 is returned. Gaps in the scale are at most 3,
    /// so the search ends after one step.
    /// </summary>
    private static int NearestTone(int key)
    {
        for (int away = 0; ; away++)
            foreach (int near in (ReadOnlySpan<int>)[key - away, key + away])
                if (s_scale.Any(tone => (near - tone) % 12 == 0))
                    return near;
    }

    private static void Sing(string notes, int bar, Action<double, double, int, int> play)
    {
        double at = bar * BeatsInBar * Beat;
        int before = 0;
        foreach (string note in notes.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = note.Split(':');
            // The lengths are written with a point, which other cultures could read differently.
            double beats = double.Parse(parts[1], System.Globalization.CultureInfo.InvariantCulture);
            if (int.TryParse(parts[0], out int key))
                play(at, beats, key, before == 0 ? key - 2 : before);
            // A pause can't be parsed and leaves key at 0. The next note then slides from two half
            // tones below itself instead of from the previous note.
            before = key;
            at += beats * Beat;
        }
    }

    /// <summary>
    /// ToClip scales the loudest moment to peak, so the loudness values of the notes only matter
    /// relative to each other.
    /// </summary>
    private static void AddSound(PackageDraft package, string name, (double At, int Key, float Loudness)[] notes, float peak)
    {
        var track = new Track(1.6);
        foreach (var (at, key, loudness) in notes)
            PluckedString.Play(track, at, key, loudness);
        track.Ring(0.35f, 1.1f);
        package.Bundle($"prefab/audio/ui/{name}.bundle").Add(track.ToClip(name, peak));
    }
}
