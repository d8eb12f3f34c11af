using Sample.Watched;

namespace Tests;

/// <summary>Runs every watched scene off screen. The pictures stay in artifacts/pictures.</summary>
[Collection(PlainTestsFirst.WholeClient)]
public class WatchedSceneTests
{
    public static TheoryData<string> Scenes => [.. WatchedScenes.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Plays(string scene)
    {
        var watch = GameThread.Run(() => WatchedScenes.RunOffScreen(scene, Path.Combine(Home.Folder, "artifacts", "pictures")));
        Assert.True(watch.Failures.Count == 0, string.Join("\n", watch.Failures));
    }
}
