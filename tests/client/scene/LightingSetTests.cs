/*
 * Checks how ZkLightingInfoRoot changes between two lightings, "day" with its fog ending at 100
 * and "night" at 200, and how stages of ZkUISceneLightingInfo lie over them. The loader is
 * replaced by a function that merely keeps the callback in _loading, so a test chooses with
 * Deliver when assets arrive and in which order. Since every lighting and stage has a fog end of
 * its own, the drawn FogEnd tells which one is on top.
 */
using Client.Scene;
using Engine;
using Engine.Rendering;
using Zk.Lighting;

namespace Tests;

/// <summary>Switching between the lightings of a scene, and stages that cover them with their own.</summary>
public sealed class LightingSetTests : IDisposable
{
    private readonly TestClient _client = new();
    /// <summary>
    /// Holds the latest callback for each name. Asking for a name again replaces it, and Deliver
    /// throws for a name that nobody has asked for.
    /// </summary>
    private readonly Dictionary<string, Action<ZkLightingAssets?>> _loading = [];
    private readonly ZkLightingInfoRoot _root;

    public LightingSetTests()
    {
        ZkLightingAssets.LightingAssetsLoad_Fun = (name, done) => _loading[name] = done;
        // The root is woken last, so that it finds both lightings in its list when it starts.
        _root = Asleep<ZkLightingInfoRoot>();
        foreach (var (name, fogEnd) in (ReadOnlySpan<(string, float)>)[("day", 100), ("night", 200)])
        {
            var info = new SceneObject(name, _root.Transform).AddComponent<ZkLightingInfo>();
            (info.lightmap_name, info.render_setting) = (name, new ZkRenderSetting { fogEndDistance = fogEnd });
            _root.infos.Add(info);
        }

        _root.Owner.SetActive(true);
    }

    private static float FogEnd => RenderSettings.Drawn.FogEnd;

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// Day is asked for first by a routine and then overtaken by night. Its assets still arrive,
    /// but must not show anything; until night's arrive, neither set is active.
    /// </summary>
    [Fact]
    public void OnlyTheSetAskedForLastIsShownAlsoWhenTheFirstRunsInTheScenesLoader()
    {
        Assert.Equal("day", _root.startKey);
        Routines.Start(_root.ActionChangeLighting("day"));
        ZkLightingInfoRoot.ChangeLighting("night");

        Deliver("day");
        Assert.DoesNotContain(_root.infos, info => info.Owner.IsActive);
        Deliver("night");
        Assert.Equal([false, true], _root.infos.Select(info => info.Owner.IsActive));
        Assert.Equal(200, FogEnd);
    }

    /// <summary>
    /// The fog goes 2, 1, 30 as the stages close from the top. The 30 was set by a script while
    /// both stages lay above, so it had to be kept unseen. Recovering drops it for night's own 200.
    /// </summary>
    [Fact]
    public void StagesStackAndGiveBackWhatTheSceneChangedToMeanwhile()
    {
        ZkLightingInfoRoot.ChangeLighting("day");
        Deliver("day");
        SceneObject first = OpenStage(fogEnd: 1), second = OpenStage(fogEnd: 2);

        ZkLightingInfoRoot.ChangeLighting("night");
        Deliver("night");
        GameSceneManager.GetInstance().ChangeFogSetting(0, 0, 0, 0, 0, 30);
        Assert.Equal(2, FogEnd);
        second.SetActive(false);
        Assert.Equal(1, FogEnd);
        first.SetActive(false);
        Assert.Equal(30, FogEnd);
        ZkCurrentSceneLightingInfo.RecoverSceneLighting();
        Assert.Equal(200, FogEnd);
        Assert.Equal([false, true], _root.infos.Select(info => info.Owner.IsActive));
    }

    /// <summary>
    /// The stage has no sky, so it covers the storm with none. What scripts choose below it shows
    /// when it closes.
    /// </summary>
    [Fact]
    public void TheSkyAndFogOfScriptsOutlastAStageAlsoWhenTheyAreChosenBelowIt()
    {
        ZkLightingInfoRoot.ChangeLighting("day");
        Deliver("day");
        var storm = RenderSettings.Current.Skybox = new Material("Sky/Gradient");
        GameSceneManager.GetInstance().ChangeFogSetting(0, 0, 0, 0, 0, 30);
        var stage = OpenStage(fogEnd: 1);
        Assert.Null(RenderSettings.Drawn.Skybox);
        stage.SetActive(false);
        Assert.Equal((storm, 30), (RenderSettings.Drawn.Skybox, FogEnd));

        stage.SetActive(true);
        GameSceneManager.GetInstance().ChangeFogSetting(0, 0, 0, 0, 0, 40);
        Assert.Equal(1, FogEnd);
        stage.SetActive(false);
        Assert.Equal(40, FogEnd);
        ZkCurrentSceneLightingInfo.RecoverSceneLighting();
        Assert.Equal(100, FogEnd);

        // A stage that is the world itself changes with it.
        stage.Transform.SetParent(PrefabSceneResManager.GetInstance().trans, keepWorldPlace: false);
        stage.SetActive(true);
        GameSceneManager.GetInstance().ChangeFogSetting(0, 0, 0, 0, 0, 50);
        Assert.Equal(50, FogEnd);

        // So it does below another one.
        RenderSettings.Current.Skybox = storm;
        var above = OpenStage(fogEnd: 2);
        Assert.Equal((null, 2), (RenderSettings.Drawn.Skybox, FogEnd));
        above.SetActive(false);
        Assert.Equal((storm, 50), (RenderSettings.Drawn.Skybox, FogEnd));
        above.SetActive(true);
        GameSceneManager.GetInstance().ChangeFogSetting(0, 0, 0, 0, 0, 60);
        above.SetActive(false);
        Assert.Equal(60, FogEnd);

        // It is as it was made when it comes back, also when it went away below the other.
        above.SetActive(true);
        // The stage leaves while another covers it, so nothing drawn changes at that moment. On
        // its return it has its own fog of 1 and no longer the 60 of the scripts.
        stage.SetActive(false);
        above.SetActive(false);
        stage.SetActive(true);
        Assert.Equal(1, FogEnd);
    }

    /// <summary>
    /// Each lighting has a sun of its own. Day's is switched off, but the switching on happens
    /// under night, so day's sun has to catch up when its lighting returns.
    /// </summary>
    [Fact]
    public void ASunThatAStageHidShinesAgainWithItsLighting()
    {
        foreach (var info in _root.infos)
            new SceneObject("sun", info.Transform).AddComponent<SceneMainLight>();
        ChangeTo("day");
        SceneMainLight.SetSceneMainLightActive(false);
        ChangeTo("night");
        SceneMainLight.SetSceneMainLightActive(true);
        ChangeTo("day");
        Assert.True(SceneMainLight.light_tran is { Owner.IsActive: true, Parent.Name: "day" });

        void ChangeTo(string lighting)
        {
            ZkLightingInfoRoot.ChangeLighting(lighting);
            Deliver(lighting);
        }
    }

    /// <summary>
    /// The root that woke last answers as the instance. Night was already this root's lighting
    /// before it slept, so asking for it again must not be skipped: the fog has to go from 1 back
    /// to 200.
    /// </summary>
    [Fact]
    public void ASceneThatWakesAnswersForTheLightingAgain()
    {
        ZkLightingInfoRoot.ChangeLighting("night");
        Deliver("night");
        _root.Owner.SetActive(false);
        var above = Asleep<ZkLightingInfoRoot>();
        above.Owner.SetActive(true);
        Assert.Same(above, ZkLightingInfoRoot.instance);

        above.Owner.SetActive(false);
        _root.Owner.SetActive(true);
        RenderSettings.Current.FogEnd = 1;
        ZkLightingInfoRoot.ChangeLighting("night");
        Deliver("night");
        Assert.Equal(200, FogEnd);
    }

    /// <summary>
    /// The owner is switched off before the component is added, so that the caller can fill the
    /// fields before the component starts.
    /// </summary>
    private static T Asleep<T>() where T : Component, new()
    {
        var owner = new SceneObject(typeof(T).Name);
        owner.SetActive(false);
        return owner.AddComponent<T>();
    }

    private static SceneObject OpenStage(float fogEnd)
    {
        var stage = Asleep<ZkUISceneLightingInfo>();
        stage.render_setting = new ZkRenderSetting { fogEndDistance = fogEnd };
        stage.Owner.SetActive(true);
        return stage.Owner;
    }

    /// <summary>
    /// The two frames let routines that wait for the assets go on and apply them.
    /// </summary>
    private void Deliver(string name)
    {
        _loading[name](new ZkLightingAssets());
        FrameLoop.RunFrame(0.02);
        FrameLoop.RunFrame(0.02);
    }
}
