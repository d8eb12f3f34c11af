/*
 * Checks that PlayableController reports the start and the end of the right timeline. Each test
 * puts templates with a TimelineDirector into a content package, starts it, and plays them by
 * name. The callbacks given by Play write into _heard, whose order and content the tests compare.
 */
using Client.Cinema;
using Client.Resource;
using Engine;
using Engine.Animation;

namespace Tests;

public sealed class PlayableTests : IDisposable
{
    private readonly ContentPackage _package = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _package.Dispose();

    [Fact]
    public void OnlyTheLastTimelineAskedForPlaysAndReports()
    {
        foreach (string name in (string[])["dawn", "dusk", "noon"])
            _package.Add($"prefab/normal/playable/{name}", ContentPackage.Template(name, static root => root.AddComponent<TimelineDirector>().Timeline = new Timeline("empty")));
        _package.Start();
        var player = new SceneObject("player").AddComponent<PlayableController>();

        // The second request follows before a frame has run, so the first is replaced while it is
        // still loading.
        Play(player, "dawn");
        Play(player, "dusk");
        RunUntil(player.IsPlayableLoadComplete);
        RunSeconds(0.2);
        Assert.Equal("dusk starts", _heard[0]);
        Assert.DoesNotContain(_heard, static line => line.StartsWith("dawn", StringComparison.Ordinal));

        _heard.Clear();
        Play(player, "noon");
        // Stopped before it is loaded: a load that finishes later must neither start the timeline
        // nor count as complete.
        player.Stop();
        RunSeconds(0.5);
        Assert.False(player.IsPlayableLoadComplete());
        Assert.Empty(_heard);
    }

    [Fact]
    public void StoppedTimelineTellsOfItsEndOnce()
    {
        _package.Add("prefab/normal/playable/day",
            ContentPackage.Template("day", static root => root.AddComponent<TimelineDirector>().Timeline = new Timeline { FixedDuration = 60 }));
        _package.Start();
        var player = new SceneObject("player").AddComponent<PlayableController>();
        // The timeline lasts 60 seconds, so it cannot end by itself in this time. Both ways of
        // stopping are called twice and may report one end.
        foreach (var stop in (Action[])[player.Stop, player.Clear])
        {
            Play(player, "day");
            RunUntil(player.IsPlayableLoadComplete);
            RunSeconds(0.2);
            stop();
            stop();
            RunSeconds(0.2);
            Assert.Equal(["day starts", "day stops"], _heard);
            _heard.Clear();
        }
    }

    private void Play(PlayableController player, string name) => player.Play(name, () => _heard.Add($"{name} starts"), () => _heard.Add($"{name} stops"));
}
