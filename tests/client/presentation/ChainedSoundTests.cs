/*
 * Starts a sound whose end callback starts another, then requests a third, and checks which of the
 * last two survives. The table rows give the audio type and priority weight that decide this, and
 * each case names the expected survivor. The loop pumps the sound manager until the loser has no
 * source any more.
 */
using Client.Presentation;
using Engine.Audio;

namespace Tests;

/// <summary>Sounds whose end starts another one, and that end because something else begins.</summary>
public sealed class ChainedSoundTests : IDisposable
{
    private const int Music = 1, NextMusic = 2, NewMusic = 3, Line = 4, Story = 5, Alarm = 6;

    private const string Rows = """
        ConfAudio 1 { audio_name: "wind" audio_type: 1 }
        ConfAudio 2 { audio_name: "wind" audio_type: 1 }
        ConfAudio 3 { audio_name: "wind" audio_type: 1 }
        ConfAudio 4 { audio_name: "wind" audio_type: 4 }
        ConfAudio 5 { audio_name: "wind" audio_type: 5 is_exclusion: true priority_weight: 5 }
        ConfAudio 6 { audio_name: "wind" audio_type: 5 is_exclusion: true priority_weight: 9 }
        """;

    private readonly ContentPackage _package = new();
    private readonly TableFixture _tables = new(Rows);

    public ChainedSoundTests()
    {
        _package.Add("prefab/audio/wind", new AudioClip("wind", new float[44100], channels: 1, frequency: 44100));
        _package.Start();
    }

    public void Dispose()
    {
        _tables.Dispose();
        _package.Dispose();
    }

    [Theory]
    [InlineData(Music, NextMusic, NewMusic, NewMusic)]
    [InlineData(Line, Line, Story, Story)]
    [InlineData(Story, Story, Story, Story)]
    [InlineData(Line, Alarm, Story, Alarm)]
    public void OnlyTheStrongerOneOrTheLastMusicIsLeft(int first, int startedByItsEnd, int wanted, int left)
    {
        var sounds = SoundManager.GetInstance();
        long chained = SoundManager.NoSound;
        // The callback stores the id only when the first sound ends, so the ids are compared
        // inside the loop and not before it.
        sounds.PlaySound(first, playSoundEnd: () => chained = sounds.PlaySound(startedByItsEnd));
        long last = sounds.PlaySound(wanted, smooth: false);
        RunUntil(() =>
        {
            // For Line, Alarm, Story the weight 9 of Alarm beats the 5 of Story, so the wait is
            // for the requested sound to go. In the other rows it is for the chained one.
            sounds.DoUpdate(0);
            return sounds.GetAudioSource(left == wanted ? chained : last) == null;
        });
        Assert.NotNull(sounds.GetAudioSource(left == wanted ? last : chained));
    }
}
