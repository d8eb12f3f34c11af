/*
 * Checks how Scenes replaces one scene by another, and what remains when a load fails or is
 * cancelled. Open writes templates into a scene bundle and opens it, Load asks for a scene and
 * runs frames until the request is done, and Roots then names what stands in the world, in order.
 * Bundles stay open across a whole test and are closed with their assets in Dispose, so no test
 * finds the scenes of another.
 */
using Engine;
using Engine.Assets;

namespace Tests;

public sealed class SceneLoadingTests : IDisposable
{
    public SceneLoadingTests()
    {
        FrameLoop.Reset();
        ContentClasses.Add(typeof(Everything).Assembly);
    }

    public void Dispose() => Bundle.CloseAll(withAssets: true);

    private static void Open(string scene, params SceneObject[] roots)
    {
        var writer = new BundleWriter($"scenes/{scene}.bundle");
        writer.Add(new SceneAsset(scene, TreeData.Of(roots)));
        Assert.NotNull(Bundle.Open(writer.ToArray()));
    }

    private static SceneRequest Load(string scene)
    {
        var request = Scenes.LoadAsync(scene);
        // Loading only moves on while frames run, so the loop drives them itself. The limit of
        // 1000 turns a load that hangs into a failed test instead of an endless one.
        for (int frame = 0; !request.IsDone; frame++)
        {
            Assert.True(frame < 1000, "the scene never comes");
            FrameLoop.RunFrame(0.01);
        }
        return request;
    }

    private static string Roots => string.Join(" ", SceneWorld.Roots.Select(r => r.Name));

    [Fact]
    public void OneSceneTakesThePlaceOfTheOther()
    {
        ExpectError("no scene \"nowhere\"");
        var link = SceneObject.NewTemplate("link").AddComponent<Everything>();
        link.Object = SceneObject.NewTemplate("target");
        // Saved as "First", loaded as "first" and looked up as "FIRST": scene names must match
        // whatever their case.
        Open("First", link.Owner, link.Object);
        Open("Second", SceneObject.NewTemplate("other"));

        new SceneObject("keeper").SurviveSceneChange();
        _ = new SceneObject("old");
        Assert.False(Load("first").HasFailed);
        Assert.Equal("keeper link target", Roots);
        Assert.True(Scenes.IsLoaded("FIRST"));

        // References between trees of one scene hold, and everything is awake.
        var loaded = SceneObject.Find("link")!.GetComponent<Everything>()!;
        Assert.Same(SceneObject.Find("target"), loaded.Object);
        Assert.True(loaded.IsActiveAndEnabled);

        Assert.True(Load("nowhere").HasFailed);
        Assert.Equal("keeper link target", Roots);

        // Asked for together, they come in turn.
        Scenes.LoadAsync("first");
        Load("second");
        Assert.Equal("keeper other", Roots);
        // No bundle opened here holds a scene of this name, yet it must load and clear away all
        // but the survivor.
        Load("empty");
        Assert.Equal("keeper", Roots);
        Assert.True(Scenes.IsLoaded("empty"));
    }

    [Fact]
    public void ALoadThatIsGivenUpNeedsItsBundleNoMore()
    {
        const int MoreThanFitsInAFrame = 20_000;
        var asset = SceneObject.NewTemplate("asset");
        var other = new BundleWriter("other.bundle");
        other.Add(asset);
        var bundle = Bundle.Open(other.ToArray())!;
        var last = SceneObject.NewTemplate("last").AddComponent<Everything>();
        // The reference into the other bundle sits on the very last root, behind 20,000 others, so
        // a load that went on after Cancel would come to it when that bundle is already closed.
        last.Object = bundle.Load<SceneObject>("asset");
        Open("Wide", [.. Enumerable.Range(0, MoreThanFitsInAFrame).Select(i => SceneObject.NewTemplate($"{i}")), last.Owner]);
        Open("Next", SceneObject.NewTemplate("next"));

        var request = Scenes.LoadAsync("wide");
        Assert.False(request.IsDone);
        request.Cancel();
        bundle.Close(withAssets: true);
        Load("next");
        // A cancelled request ends as done and failed. This is checked after the next load, which
        // has run the frames in between.
        Assert.True(request is { IsDone: true, HasFailed: true });
        Assert.Equal("next", Roots);
    }

    public sealed class Unbuildable : Component, IFilledFromData
    {
        [Authored] public int Number = 1;

        void IFilledFromData.OnFilled() => throw new InvalidOperationException("an unbuildable part");
    }

    [Fact]
    public void ASceneThatCannotBeBuiltLeavesThePresentOneAndTheNextOneComes()
    {
        ExpectError("an unbuildable part");
        var broken = SceneObject.NewTemplate("broken").AddComponent<Unbuildable>();
        broken.Number = 2;
        // The sound tree comes before the broken one, so the failure must also take back "whole"
        // and not leave half a scene beside "present".
        Open("Broken", SceneObject.NewTemplate("whole"), broken.Owner);
        Open("Next", SceneObject.NewTemplate("next"));
        _ = new SceneObject("present");

        Assert.True(Load("broken").HasFailed);
        Assert.Equal("present", Roots);
        Assert.False(Load("next").HasFailed);
        Assert.Equal("next", Roots);
    }
}
