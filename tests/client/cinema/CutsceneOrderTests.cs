/*
 * Plays cutscenes through CinemaManager and checks their order, their callbacks and what they
 * borrow from the rest of the client: panels, lighting, the shadow and the interface. Play starts
 * one and notes its end in _ended. Loading takes several updates, so RunUntil moves the fixture
 * and the manager forward in small steps until a condition holds. Steer gives the orders that may
 * arrive before a cutscene has begun.
 */
using Client.Cinema;
using Client.Entity;
using Client.Scene;
using Client.UI;
using Engine;
using Engine.Rendering;
using Zk.Lighting;

namespace Tests;

/// <summary>Cutscenes that follow each other, and those that are steered before they have begun.</summary>
public sealed class CutsceneOrderTests : IDisposable
{
    private const int Duel = 1, Feast = 2, Storm = 3, CutsceneNotice = 0;

    private static readonly string[] s_panels = [PanelConst.Panel_Cinema, PanelConst.Panel_CinemaLoading];

    private readonly PanelFixture _fixture = new("""
        name: "CinemaPanel" layer: 99
        name: "CinemaLoadingPanel" layer: 1
        """, cutscenes: "duel feast storm");

    private readonly List<int> _ended = [];

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    private static bool IsPlaying => Cinema.IsPlayingCutscene(isReally: true);

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void EachCutsceneThatIsAskedForDuringOneOrAtItsEndIsPlayedAfterIt()
    {
        // Storm is asked for at the very end of Duel, when Feast is already waiting, and so it
        // comes third.
        Assert.True(Cinema.PlayCutscene(Duel, cutsceneFinished: () => Assert.True(Play(Storm))));
        RunUntil(() => IsPlaying);
        EntityMsgHandler.PlayCinemaNotice(CutsceneNotice, Feast, "");
        // During Duel a direct request is turned down, and its callback must not run later. Only
        // the notice above puts a cutscene in line.
        Assert.False(Play(Storm));

        foreach (int id in (int[])[Duel, Feast, Storm])
        {
            RunUntil(() => IsPlaying);
            Assert.Equal(id, Cinema.GetCurCutsceneId());
            Cinema.StopCurCutscene();
            Assert.False(Cinema.IsPlayingCutscene());
        }

        // Only the Storm started by the callback of Duel adds to the list here, so exactly one end
        // is expected.
        RunUntil(() => _ended.Count == 1);
        Assert.Equal("", _fixture.Visible(s_panels));
    }

    [Theory]
    [InlineData("pause", true)]
    [InlineData("continue", true)]
    [InlineData("replay", true)]
    [InlineData("skip", false)]
    [InlineData("stop", false)]
    public void WhatIsDoneBeforeTheBeginningNeitherHoldsTheCutsceneUpNorIsLost(string what, bool plays)
    {
        bool hasBegun = false;
        Cinema.PlayCutscene(Duel, null, () => hasBegun = true, () => _ended.Add(Duel));
        // Skipped and stopped cutscenes never reach IsPlaying, so their end has to finish the wait
        // as well. The order is repeated in every step until then, and repeating it must do no
        // harm.
        RunUntil(() => IsPlaying || _ended.Count > 0, () => Steer(what));
        Assert.Equal(plays, IsPlaying);
        // A skipped cutscene still reports its beginning before its end, while a stopped one
        // reports only the end.
        Assert.Equal(what != "stop", hasBegun);
        _fixture.Settle();
        Assert.Equal(plays ? PanelConst.Panel_Cinema : "", _fixture.Visible(s_panels));
        Assert.Equal(plays ? 0 : 1, _ended.Count);
    }

    [Fact]
    public void ACutsceneOverAStageHasTheLightingOfTheSceneAndThePlayersShadow()
    {
        var (player, model) = (new SceneObject("player").Transform, new SceneObject("model").Transform);
        new SceneObject("shadow").AddComponent<VarpZkUserShadow>().centerTarget = player;
        new SceneObject("stage").AddComponent<ZkUISceneLightingInfo>();
        // The portrait holds the shadow for the whole test. The cutscene gives it to the player
        // for its duration, and afterwards it must fall back to the portrait's model.
        using var portrait = VarpZkUserShadow.Borrow(model);
        Cinema.PlayCutscene(Duel);
        RunUntil(() => IsPlaying);
        Assert.Equal((null, player), (RenderSettings.Override, VarpZkUserShadow.instance!.ShownTarget));

        // A panel may open another stage meanwhile.
        new SceneObject("next stage").AddComponent<ZkUISceneLightingInfo>();
        // The new stage has to wait: its lighting may not take over while the cutscene runs, but
        // some stage's lighting must be back once it stops.
        Assert.Null(RenderSettings.Override);
        Cinema.StopCurCutscene();
        Assert.NotNull(RenderSettings.Override);
        Assert.Equal(model, VarpZkUserShadow.instance.ShownTarget);
    }

    [Fact]
    public void AShowThatEndsWhileACutsceneLoadsGivesTheInterfaceBack()
    {
        Cinema.PlaySpecialCinemaShow(active: true);
        Assert.False(_fixture.Manager.isShowPopRoot);
        Cinema.PlayCutscene(Duel);
        // The show ends while the cutscene is still being loaded, so the two overlap. Once both
        // are over, neither may leave the interface hidden.
        Cinema.PlaySpecialCinemaShow(active: false);
        Cinema.StopCurCutscene();
        Assert.True(_fixture.Manager.isShowPopRoot);
    }

    private bool Play(int id) => Cinema.PlayCutscene(id, cutsceneFinished: () => _ended.Add(id));

    private static void Steer(string what)
    {
        switch (what)
        {
            case "pause": Cinema.PauseCurCutscene(); break;
            case "continue": Cinema.ContinueCurCutscene(); break;
            case "replay": Cinema.ReplayCurCutscene(); break;
            case "skip": Cinema.SkipCurCutscene(); break;
            case "stop": Cinema.StopCurCutscene(); break;
        }
    }

    /// <summary>
    /// The order within a step matters: the fixture passes time first, then the steering happens,
    /// and only then does the manager update. An order therefore reaches the manager before the
    /// update that could begin the cutscene.
    /// </summary>
    private void RunUntil(Func<bool> isDone, Action? meanwhile = null) => Frames.RunUntil(() =>
    {
        _fixture.Pass(0.05);
        meanwhile?.Invoke();
        Cinema.OnUpdate(0.05f);
        return isDone();
    });
}
