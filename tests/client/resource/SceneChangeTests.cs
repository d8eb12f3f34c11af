/*
 * Checks how scenes follow one another: SceneResManager loads whole scenes, and
 * PrefabSceneResManager lays template scenes over them. The constructor adds three scenes and a
 * template, each test calls Start, and RunUntil turns frames until a callback or a state shows the
 * end. While a scene loads, the loaders filter other requests, so several tests check that the
 * filter is off again afterwards. Each scene root has a child named after its scene, and finding
 * that child tells which scene is shown.
 */
using Client.Core;
using Client.Presentation;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Zk.Lighting;
using static Tests.ContentPackage;

namespace Tests;

public sealed class SceneChangeTests : IDisposable
{
    private readonly ContentPackage _package = new();
    /// <summary>
    /// Read before the constructor body runs and put back in Dispose, because the quality level is
    /// static and outlives the test.
    /// </summary>
    private readonly EDeviceLevel _levelBefore = SceneResManager.s_QualityLevel;

    public SceneChangeTests()
    {
        _package.Add("prefab/ui/scenepanel/hall", Template("hall", static hall => hall.AddComponent<ZkUISceneLightingInfo>()));
        foreach (string name in new[] { "harbour", "temple", "forest" })
            _package.AddScene(name, Root(name));
    }

    public void Dispose()
    {
        SceneResManager.s_QualityLevel = _levelBefore;
        _package.Dispose();
    }

    private static SceneObject Root(string scene) => Template("NodeLevelInfo", root =>
    {
        var info = root.AddComponent<NodeLevelInfo>();
        info.high_root = new SceneObject("high", root.Transform);
        info.mid_root = new SceneObject("mid", root.Transform);
        info.low_root = new SceneObject("low", root.Transform);
        // Low starts hidden, so a test that finds it shown knows that the quality setting has
        // switched it on.
        info.low_root.SetActive(false);
        _ = new SceneObject(scene, root.Transform);
    });

    private static SceneResManager Manager => SceneResManager.GetInstance();

    private static void LoadAndWait(string scene, bool reload = false)
    {
        bool loaded = false;
        Manager.LoadScene(scene, () => loaded = true, reload);
        RunUntil(() => loaded);
        // One more frame lets what follows the callback finish before the test looks at the scene.
        FrameLoop.RunFrame(0.01);
    }

    private static bool IsFiltering => SimpleLoaderManager.GetInstance().IsFiltering;

    [Fact]
    public void OnlyTheLatestOfThoseAskedForDuringALoadFollows()
    {
        _package.Start();
        var loaded = new List<string>();
        Manager.LoadScene("harbour", () => loaded.Add("harbour"));
        // The other two must be asked for while harbour is loading. Temple is then replaced by
        // forest before its turn comes, so its callback never runs.
        RunUntil(() => Manager.IsLoadingScene);
        float shown = 0;
        Manager.LoadScene("temple", () => loaded.Add("temple"));
        Manager.LoadScene("forest", () => loaded.Add("forest"));
        RunUntil(() =>
        {
            // The bar never goes back while one scene loads.
            Assert.True(loaded.Count > 0 || Manager.cur_progress >= shown);
            shown = Manager.cur_progress;
            return loaded.Count == 2;
        });
        Assert.Equal(["harbour", "forest"], loaded);
        Assert.NotNull(SceneObject.Find("NodeLevelInfo/forest"));
        Assert.Null(SceneObject.Find("NodeLevelInfo/harbour"));
        RunSeconds(2);
        // The bundle of the scene that was left is closed again after a while, and the current one
        // stays open.
        Assert.Equal((EResStateType.EResState_Indexed, EResStateType.EResState_Loaded), (StateOf("scenes/harbour"), StateOf("scenes/forest")));
        Assert.False(IsFiltering);
    }

    [Fact]
    public void AFailedOrAbandonedLoadLeavesTheLoadersFree()
    {
        ExpectError("no scene \"nowhere\"");
        _package.Start();
        Manager.LoadScene("nowhere", () => Assert.Fail("there is no such scene"));
        RunUntil(() => IsFiltering);
        RunUntil(() => !Manager.IsLoadingScene);
        // A failed load has to undo both things, the filter and the changed number of parallel
        // loads. Otherwise later requests would wait or run at the wrong pace.
        Assert.Equal((false, SimpleLoaderManager.s_NormalLoadingCount), (IsFiltering, SimpleLoaderManager.GetInstance().maxLoadingCount));

        Manager.LoadScene("harbour", () => Assert.Fail("it was abandoned"));
        RunUntil(() => IsFiltering);
        bool loaded = false;
        // With returnLogin the running load is dropped at once instead of being finished first:
        // the filter is off when the call returns, and harbour never calls back.
        Manager.LoadScene("temple", () => loaded = true, returnLogin: true);
        Assert.False(IsFiltering);
        RunUntil(() => loaded);
        Assert.NotNull(SceneObject.Find("NodeLevelInfo/temple"));
        Assert.Null(SceneObject.Find("NodeLevelInfo/harbour"));
    }

    [Fact]
    public void ALoadIsNotGivenUpWhileThePlayerIsAskedAboutADamagedBundle()
    {
        ExpectError("as a bundle", "no dialog to ask the player");
        _package.Start();
        _package.Damage("scenes/harbour");
        Manager.LoadScene("harbour", () => Assert.Fail("there is no such scene yet"));
        RunUntil(() => UpdateController.IsRestoring);
        // A minute of frames passes without an answer from the player, and the load must still
        // count as running.
        RunSeconds(60);
        Assert.True(Manager.IsLoadingScene);
    }

    [Theory]
    [InlineData(EDeviceLevel.Gao, "high mid low")]
    [InlineData(EDeviceLevel.Zhong, "mid low")]
    [InlineData(EDeviceLevel.Di, "low")]
    public void ASceneShowsWhatItsQualityAllows(EDeviceLevel level, string shown)
    {
        _package.Start();
        LoadAndWait("harbour");
        Manager.SetSceneQuality(level);
        // Going back to the highest level doesn't bring back what a lower one took away from the
        // loaded scene. After Zhong only mid and low are left, and after Di only low.
        Manager.SetSceneQuality(EDeviceLevel.Gao);
        Assert.Equal(shown, string.Join(' ', new[] { "high", "mid", "low" }.Where(name => SceneObject.Find("NodeLevelInfo/" + name) != null)));
        // The unknown name is passed over and doesn't keep harbour from being hidden.
        Manager.DisableObjs(["nothing", "harbour"], true);
        Assert.Null(SceneObject.Find("NodeLevelInfo/harbour"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatScenesPlayIsAsLoudAsThePlayerWantsAlsoWhenItIsShownLater(bool hasMixer)
    {
        _package.AddScene("garden", Template("NodeLevelInfo", root =>
        {
            var info = root.AddComponent<NodeLevelInfo>();
            info.low_root = new SceneObject("fountain", root.Transform);
            info.low_root.SetActive(false);
            info.low_root.AddComponent<AudioSource>().Volume = 0.5f;
        }));
        _package.Add("prefab/ui/scenepanel/tower", Template("tower", static tower => tower.AddComponent<AudioSource>().Volume = 1));
        _package.Start();
        SoundManager.s_EnableAudioMixer = hasMixer;
        var sound = SoundManager.GetInstance();
        // Sound is off before either scene loads, so both sources have to be silenced as they
        // arrive, the fountain even though it starts inactive.
        sound.enableSound = false;

        LoadAndWait("garden");
        var fountain = SceneObject.Find("NodeLevelInfo/fountain")!.GetComponent<AudioSource>()!;
        PrefabSceneResManager.GetInstance().LoadScene("tower", callback: null);
        RunUntil(() => PrefabSceneResManager.GetInstance().isActive);
        var bells = SceneObject.Find("PrefabSceneResManager/tower")!.GetComponent<AudioSource>()!;
        Assert.Equal((0, 0), (fountain.Volume, bells.Volume));

        (sound.enableSound, sound.soundVolume) = (true, 0.4f);
        // Each source plays at its own volume times the player's: 0.5 * 0.4 = 0.2 and 1 * 0.4 =
        // 0.4. The own volume must therefore survive the time when both stood at 0.
        Assert.Equal((0.2f, 0.4f), (fountain.Volume, bells.Volume));
    }

    [Fact]
    public void ATemplateSceneHidesTheSceneBelowAndAMissingOneDoesNot()
    {
        ExpectError("no template scene \"missing\"");
        _package.Start();
        LoadAndWait("harbour");
        var below = Manager.NodeLevelInfo!;
        var templates = PrefabSceneResManager.GetInstance();
        int calls = 0;
        templates.LoadScene("hall", () => calls++);
        // The scene below is hidden by the request itself, before the template has loaded.
        Assert.False(below.Owner.IsActive);
        RunUntil(() => calls == 1 && templates.isActive);
        Assert.Null(RenderSettings.Override);

        templates.Close();
        LoadAndWait("harbour");
        // Asking for the scene that is already there shows the same object again instead of
        // loading a new one.
        Assert.True(below.IsAlive() && below.Owner.IsActive);

        templates.LoadScene("hall", () => calls += 100);
        // The template is the same as before, so the callback of the first request answers again
        // and lifts calls from 1 to 2. The new one would have made it 101.
        RunUntil(() => calls == 2);
        templates.Close();
        templates.LoadScene("missing", () => calls += 100);
        // A missing template calls nobody back, so the scene below becoming visible again is the
        // only sign that the attempt is over.
        RunUntil(() => below.Owner.IsActive);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void ATemplateSceneIsNotTakenForTheNextOne()
    {
        _package.Add("prefab/ui/scenepanel/court", Template("court"));
        _package.Start();
        var templates = PrefabSceneResManager.GetInstance();
        templates.LoadScene("hall", () => Assert.Fail("another one was asked for"));
        // The template becomes active before its callback is due. Asking for court in that gap has
        // to drop the callback of hall.
        RunUntil(() => templates.isActive);
        bool? wasThere = null;
        // Only the first call is recorded, and by then court must already be active.
        templates.LoadScene("court", () => wasThere ??= templates.isActive);
        RunUntil(() => wasThere != null);
        Assert.True(wasThere);
    }

    [Fact]
    public void ATemplateSceneAndAStageOfTheSameTemplateDoNotDisturbEachOther()
    {
        var needed = ContentSamples.NewSettings("needed", "needed");
        _package.Add("prefab/needed", needed);
        _package.Add("prefab/ui/scenepanel/chapel", Template("chapel", chapel => chapel.AddComponent<Everything>().Settings = needed));
        _package.Start();
        SceneObject? stage = null;
        bool isShown = false;
        UIResManager.GetInstance().LoadScenePanel("chapel", (_, chapel) => stage = chapel);
        PrefabSceneResManager.GetInstance().LoadScene("chapel", () => isShown = true);
        RunUntil(() => isShown && stage != null);

        // One manager lets go of a template that the other still shows. The stage keeps its
        // Settings only if each manager holds the bundles on its own account.
        PrefabSceneResManager.GetInstance().ClearRes();
        RunSeconds(2);
        Assert.True(stage!.GetComponent<Everything>()!.Settings.IsAlive());
    }

    [Fact]
    public void ASceneThatWasOnlyShownAgainCanStillBeReloaded()
    {
        _package.Start();
        LoadAndWait("harbour");
        var first = Manager.NodeLevelInfo!;
        first.Owner.SetActive(false);
        // Since the scene is hidden, the first reload only shows it again and the object stays the
        // same. The second finds it visible and replaces it.
        Manager.ReloadScene();
        RunUntil(() => !GameSceneManager.GetInstance().isLoadingState);
        Assert.True(first.Owner.IsActive);

        Manager.ReloadScene();
        RunUntil(() => !GameSceneManager.GetInstance().isLoadingState);
        Assert.False(first.IsAlive());
        Assert.NotNull(SceneObject.Find("NodeLevelInfo/harbour"));
    }
}
