/*
 * Drives GameSceneManager through scene changes, reloads, failed loads and login loads, over a
 * small made-up world. The constructor feeds tables, scripts and packaged scenes to their fixtures
 * and then listens for CE_SceneLoadFinished, so that _finished holds the ids of completed changes
 * in order. The scripts gather message codes and load failures in one string, which Told reads
 * back. Tests call Enter, which sends the player and runs frames until loading ends, or take Send
 * and Finish apart to step in between. The managers are reached through GetInstance, so a step
 * works on what earlier steps of the same test left there.
 */
using System.Numerics;
using Client.Presentation;
using Client.Core;
using Client.Scene;
using Client.Script;
using Client.Update;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Rendering;
using PBProto;
using Solen.Common;
using Solen.Common.ClientEvent;
using Solen.Common.Config;
using Zk.Lighting;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Tests;

public sealed class GameSceneManagerTests : IDisposable
{
    /// <summary>
    /// Rows 1 and 2 share "harbour", and rows 3 and 7 share "forest", so that a change between rows
    /// can be told from a change of resource. Rows 4 and 5 name resources that the constructor does
    /// not put into the package, which makes their loads fail. Row 6 is the template "hall". A
    /// change to one of these rows shifts the numbers that many tests expect.
    /// </summary>
    private const string Rows = """
        CfgSceneSheet 1 { client { scene_res: "harbour"  music_id: 11 } }
        CfgSceneSheet 2 { client { scene_res: "harbour"  music_id: 12  disable_obj: ["crane"]  disable_fx_visiable: ["spray"] } }
        CfgSceneSheet 3 {
          scene_res_id: 3
          client { scene_res: "forest" }
          creatures {
            creature { sheet_id: 50  born_pos { x: 40 } }
            creature { sheet_id: 50  born_pos { x: 5 } }
            creature { sheet_id: 51  born_pos { x: 5 } }
            creature { sheet_id: 51  born_pos { x: 40 }  search_first: true  nick_name: "herb"  group_nick_name: "herbs" }
          }
        }
        CfgSceneResSheet 3 { scene_object { sheet_id: 52  x: 7 } }
        ConfAudio 11 { audio_name: "wind"  audio_type: 1  audio_playTimes: -1 }
        ConfAudio 21 { audio_name: "wind"  audio_playTimes: -1 }
        ConfAudio 22 { audio_name: "wind"  audio_type: 5  is_exclusion: true  priority_weight: 5  audio_playTimes: 1 }
        CfgSceneSheet 7 { client { scene_res: "forest"  weather { weather_type: EWeather_Rain  environ_sound_id: 21 } } }
        CfgSceneSheet 4 { client { scene_res: "nowhere" } }
        CfgSceneSheet 5 { client { scene_res: "nohall"  scene_res_type: 1 } }
        CfgSceneSheet 6 { client { scene_res: "hall"  scene_res_type: 1 } }
        """;

    private const string Panels = """CfgUIPanelConfig { panel_list { panel_info { name: "WaitChangeScenePanel" } } }""";

    /// <summary>
    /// Functions that the table does not name are answered by the metatable with one that returns
    /// 0, so host calls that no test cares about still succeed. Codes and failures are each
    /// followed by a space, so a list of them reads "50006 80018 ".
    /// </summary>
    private const string Scripts = """
        told = ""
        CallMethodFromCS = setmetatable({
          ParseMsgCode = function(code) told = told .. code .. " " end,
          LoadSceneFailed = function() told = told .. "failed " end,
          Told = function() return told end,
        }, {__index = function() return function() return 0 end end})
        """;

    /// <summary>
    /// Fields are set up in this order before the constructor body runs, and Dispose takes the
    /// three fixtures down backwards: scripts, tables, package.
    /// </summary>
    private readonly ContentPackage _package = new();
    private readonly TableFixture _tables = new(Rows, ("panel_config", Panels), ("client_setting", "CfgClientSettingConfig { common { } }"));
    private readonly LuaManagerFixture _scripts = new();
    private readonly List<int> _finished = [];

    public GameSceneManagerTests()
    {
        // Told is read after scenes have come and gone, so the object that carries the scripts has
        // to outlive a change.
        _scripts.Manager.Owner.SurviveSceneChange();
        _scripts.Manager.LoadLuaContent(Scripts, "test");
        foreach (string name in new[] { "harbour", "forest" })
            _package.AddScene(name, Root(name));
        _package.Add("prefab/ui/scenepanel/hall", ContentPackage.Template("hall",
            static hall => hall.AddComponent<ZkUISceneLightingInfo>().render_setting = new ZkRenderSetting { fogEndDistance = 7 }));
        _package.Add("prefab/fx/spray", ContentPackage.Template("spray", static art => art.AddComponent<FxSetting>().duration = -1));
        // 44100 samples at 44100 a second on one channel make a clip of one second. Sounds 11, 21
        // and 22 share it and differ only in their ConfAudio rows.
        _package.Add("prefab/audio/wind", new AudioClip("wind", new float[44100], channels: 1, frequency: 44100));
        _package.Add("prefab/mat/storm", new Material("Sky/Gradient") { Name = "storm" });
        _package.Start();
        ClientEventManager.GetInstance().RegisterEvent(CE_SceneLoadFinished, e => _finished.Add(e.GetParameter<int>(0)));
    }

    public void Dispose()
    {
        _scripts.Dispose();
        _tables.Dispose();
        _package.Dispose();
    }

    /// <summary>Tells of rain as the rings on wet ground do, which need a window.</summary>
    private sealed class Shower : Component
    {
        /// <summary>
        /// Runs on each waking and not just on creation, so a world that slept tells of its rain
        /// again. With nobody listening the call does nothing.
        /// </summary>
        protected override void OnEnabled() => Zk_GlobalRipple.onRain?.Invoke(rain: true);

        protected override void OnDisabled() => Zk_GlobalRipple.onRain?.Invoke(rain: false);
    }

    /// <summary>
    /// Both scenes have a root of the same name, so the child named after the scene is what tells
    /// them apart, as in "NodeLevelInfo/harbour". Both also have a crane, whose own volume is 0.5.
    /// </summary>
    private static SceneObject Root(string scene) => ContentPackage.Template("NodeLevelInfo", root =>
    {
        root.AddComponent<NodeLevelInfo>().fx_list = [new() { m_FxName = "spray", m_Obj = root }];
        new SceneObject(scene, root.Transform).AddComponent<Shower>();
        new SceneObject("crane", root.Transform).AddComponent<AudioSource>().Volume = 0.5f;
    });

    private static GameSceneManager Scene => GameSceneManager.GetInstance();

    /// <summary>
    /// One path for each world the package can show. Tests filter them with SceneObject.Find, which
    /// gives null for a world that is hidden as well as for one that is gone.
    /// </summary>
    private static string[] Worlds => ["NodeLevelInfo/harbour", "NodeLevelInfo/forest", "PrefabSceneResManager/hall"];

    private static string Told => Util.Invoke<string>("CallMethodFromCS.Told")!.Trim();

    /// <summary>
    /// Asking moves the sound on: both managers are stepped, with no time passing, before the
    /// players are searched. RunUntil(() =&gt; Hears(id)) therefore drives the very thing it waits
    /// for.
    /// </summary>
    private static bool Hears(int sound)
    {
        Scene.OnUpdate(0);
        SoundManager.GetInstance().DoUpdate(0);
        return SceneObject.FindComponents<SoundPlayer>().Exists(player => player.audioConfID == sound && player.m_AudioSource.IsPlaying);
    }

    /// <summary>
    /// Does not wait. Where the resource already stands, the change is complete when this returns;
    /// otherwise frames have to run, which is what Finish is for.
    /// </summary>
    private static void Send(int id) => Scene.LoadScene(id, Vector3.Zero);

    private static void Finish() => RunUntil(() => !Scene.isLoadingState);

    private static void Enter(int id)
    {
        Send(id);
        Finish();
    }

    /// <summary>
    /// Rows 1 and 2 both want "harbour", so the change is complete without a single frame and the
    /// old root is still alive. Music 7, set by hand, gives way to row 2's music 12, and the
    /// scripts hear code 50006.
    /// </summary>
    [Fact]
    public void AnotherRowOnTheStandingResourceLoadsNothing()
    {
        Enter(1);
        var harbour = SceneObject.Find("NodeLevelInfo/harbour");
        Scene.ChangeSceneBgMusic(7);
        Send(2);
        Assert.Equal([1, 2], _finished);
        Assert.Equal((1, 12, "50006", true), (Scene.pre_scene_id, Scene.curBgMusicID, Told, harbour.IsAlive()));

        // On another server the player is sent to the same scene again, without having gone anywhere.
        Scene.Clear();
        Send(2);
        Assert.Equal([1, 2, 2], _finished);
        // Told only grows, so the same single code means that the second arrival sent none,
        // although it did report its completion.
        Assert.Equal("50006", Told);
    }

    /// <summary>
    /// Row 7 brings rain sound 21 and row 3 has no weather, on the same "forest". The mill's turn
    /// lasts 1000 seconds, so a scene that is 500 seconds old puts it at 0.5. The cast to whole
    /// seconds shifts that by 0.001 at most, far inside the tolerance of 0.1.
    /// </summary>
    [Fact]
    public void AnotherRowOnTheStandingResourceHasItsOwnWeatherAndAge()
    {
        Enter(7);
        RunUntil(() => Hears(21));
        var controller = new AnimationController();
        controller.AddLayer("Mill").AddState("Turn", new AnimationClip("turn") { Length = 1000, Loops = true });
        var mill = new SceneObject("mill").AddComponent<Animator>();
        mill.Controller = controller;
        var clock = mill.Owner.AddComponent<SceneMultiSyncAnimator>();
        (clock.mAnimatorName, clock.mAnimatorDuration) = ("Turn", 1000);

        Scene.server_create_time = (int)TimeManager.cur_time_seconds - 500;
        Send(3);
        Assert.Equal(0.5, mill.GetState(0).Time, 0.1);
        RunUntil(() => !Hears(21));

        // The game's clock, by which the mill goes, loses most of a freeze.
        Scene.server_create_time -= 200;
        // The scene is now 700 seconds old. The mill has not followed after a tenth of a second,
        // but has reached 700 / 1000 = 0.7 after one more.
        Pass(0.1);
        Assert.Equal(0.5, mill.GetState(0).Time, 0.1);
        Pass(1);
        Assert.Equal(0.7, mill.GetState(0).Time, 0.1);

        // The manager is given Time.Delta and not the argument, since the frame loop may let less
        // time pass than it was asked for.
        static void Pass(double seconds)
        {
            FrameLoop.RunFrame(seconds);
            Scene.OnUpdate(Time.Delta);
        }
    }

    /// <summary>
    /// 120 days are 10,368,000 seconds, where neighbouring float values lie a whole second apart,
    /// so the age itself does not fit a float closely enough. What counts is the place within a
    /// round of 8 seconds. IEEERemainder gives values around zero, so a small lag reads as -0.005
    /// and not as 7.995. The upper bound allows for the time that passes between the two readings.
    /// </summary>
    [Fact]
    public void TheSceneOfAServerThatHasRunForMonthsIsStillInStep()
    {
        const double Round = 8, Tolerance = 0.01;
        Scene.server_create_time = (int)TimeManager.cur_time_seconds - 120 * 24 * 3600;
        double before = Age();
        float told = Scene.OnGetSyncTimeEventHandler();
        Assert.InRange(Math.IEEERemainder(told - before, Round), -Tolerance, Age() - before + Tolerance);

        double Age() => TimeManager.cur_time_seconds - Scene.server_create_time;
    }

    /// <summary>
    /// Row 2 hides the crane and the spray by name and row 1 hides nothing, so going back and forth
    /// has to undo the hiding too. The step over row 6 checks the same after the whole world was
    /// covered by a template.
    /// </summary>
    [Fact]
    public void RowsThatShareAResourceHideTheirOwnObjectsAndEffects()
    {
        foreach (int id in new[] { 1, 2, 1, 2, 6, 1 })
        {
            Enter(id);
            Assert.Equal(id == 1, SceneObject.Find("NodeLevelInfo/crane") != null);
            Assert.Equal(id == 1, FxManager.GetInstance().GetFxInstanceList(EFxType.EFx_Scene).Exists(static fx => fx.Owner.IsActive));
        }
    }

    /// <summary>
    /// Row 2 is entered first in both cases, so with row 6 the harbour lies asleep below the hall
    /// when the reload comes. Afterwards the old root is dead, one world stands, and the crane
    /// stays away: hidden by row 2, or gone with its harbour.
    /// </summary>
    [Theory]
    [InlineData(2, "NodeLevelInfo/harbour")]
    [InlineData(6, "PrefabSceneResManager/hall")]
    public void AReloadBringsBackThePresentSceneAsItsRowWantsIt(int id, string root)
    {
        Enter(2);
        Enter(id);
        var before = SceneObject.Find(root);
        SceneResManager.GetInstance().ReloadScene();
        Finish();
        Assert.False(before.IsAlive());
        Assert.Equal([root], Worlds.Where(world => SceneObject.Find(world) != null));
        Assert.Null(SceneObject.Find("NodeLevelInfo/crane"));

        // The template's own requester hears of its next showing.
        Enter(3);
        Enter(id);
        Assert.Equal(id, _finished[^1]);
    }

    /// <summary>
    /// Changes made by hand win over the row: row 2 hides the crane, yet it is shown and moved, and
    /// both last through the reload. The forest has a crane under the same path, so its position of
    /// zero shows that the changes do not leak into the next scene.
    /// </summary>
    [Fact]
    public void AReloadKeepsWhatWasChangedInTheSceneAndTheNextSceneKnowsNothingOfIt()
    {
        Enter(2);
        var resources = SceneResManager.GetInstance();
        resources.DisableObjs(0, "harbour", disable: true);
        resources.DisableObjs(0, "crane", disable: false);
        resources.SetSceneObjPostion(0, "crane", 1, 2, 3, isLocal: false);
        resources.ReloadScene();
        Finish();
        Assert.Null(SceneObject.Find("NodeLevelInfo/harbour"));
        Assert.Equal(new Vector3(1, 2, 3), SceneObject.Find("NodeLevelInfo/crane")!.Transform.Position);

        Enter(3);
        Assert.Equal(Vector3.Zero, SceneObject.Find("NodeLevelInfo/crane")!.Transform.Position);
        Enter(1);
        Assert.NotNull(SceneObject.Find("NodeLevelInfo/harbour"));
    }

    /// <summary>
    /// The second row shares the standing resource, which is just then being rebuilt. The list [1,
    /// 2] shows that the change completes and that the reload adds no entry of its own.
    /// </summary>
    [Fact]
    public void WhoeverIsMovedDuringAReloadArrivesWithIt()
    {
        Enter(1);
        SceneResManager.GetInstance().ReloadScene();
        StepOrder.Run(EMoment.Notice);
        Send(2);
        Finish();
        Assert.Equal([1, 2], _finished);
    }

    /// <summary>
    /// Row 1 has no weather of its own; its rain comes from the Shower in the scene. Under the hall
    /// it has to stop, and on the way back it has to be told again by the waking.
    /// </summary>
    [Fact]
    public void AWorldThatSleptBelowATemplateWakesWithItsRain()
    {
        foreach (int id in new[] { 1, 6, 1 })
        {
            Enter(id);
            Assert.Equal((id == 1, id == 1 ? EWeatherType.EWeather_Rain : EWeatherType.EWeather_Normal), (Scene.isRain, Scene.weatherType));
        }
    }

    /// <summary>
    /// The forest has told of its rain while it still counts as loading. Leaving for row 1 and
    /// returning in the same frame must not lose that. The check of isLoadingState makes sure that
    /// the test really steps in before the end.
    /// </summary>
    [Fact]
    public void AWorldThatIsLeftAndEnteredAgainWhileItLoadsHasItsRain()
    {
        Send(3);
        RunUntil(() => Scene.isRain);
        Send(1);
        Send(3);
        Assert.True(Scene.isLoadingState);
        Finish();
        Assert.Equal((true, EWeatherType.EWeather_Rain), (Scene.isRain, Scene.weatherType));
    }

    /// <summary>
    /// Each round ends by setting the fog to 40, as a script would. The next place must not inherit
    /// it: the hall has its own 7, and the harbour, which has no lighting, falls back to the value
    /// of fresh RenderSettings.
    /// </summary>
    [Fact]
    public void APlaceHasItsOwnAirWhateverScriptsHaveMadeOfTheLastOne()
    {
        foreach (int id in new[] { 6, 1, 6, 1 })
        {
            Enter(id);
            Assert.Equal(id == 6 ? 7 : new RenderSettings().FogEnd, RenderSettings.Drawn.FogEnd);
            Scene.ChangeFogSetting(0, 0, 0, 0, 0, 40);
        }
    }

    /// <summary>
    /// The first load is under way when the others are sent. With { 3, 2 } the list ends as [2], so
    /// neither row 1 nor row 3 is reported. The extra second gives a belated second completion the
    /// time to show itself.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1 }, 1, "harbour")]
    [InlineData(new[] { 2 }, 2, "harbour")]
    [InlineData(new[] { 3 }, 3, "forest")]
    [InlineData(new[] { 3, 2 }, 2, "harbour")]
    [InlineData(new[] { 6 }, 6, "hall")]
    [InlineData(new[] { 6, 3 }, 3, "forest")]
    public void ChangesDuringALoadCompleteOnceForTheLast(int[] further, int last, string standing)
    {
        Send(1);
        RunUntil(() => SceneResManager.GetInstance().IsLoadingScene);
        Array.ForEach(further, Send);
        Assert.Empty(_finished);
        Finish();
        RunSeconds(1);
        Assert.Equal([last], _finished);
        Assert.Equal([standing], Worlds.Where(world => SceneObject.Find(world) != null).Select(Path.GetFileName));
    }

    /// <summary>
    /// Row 4 fails as a scene and row 5 as a template. The same row is sent twice because a failed
    /// one must not count as standing: the second try has to load and fail again.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void ASceneThatFailsIsNeverReadyAndTheNextChangeWorks(int broken)
    {
        ExpectAnyError();
        Send(broken);
        RunUntil(() => Told == "failed");
        Send(broken);
        RunUntil(() => Told == "failed failed");
        Enter(3);
        Assert.Equal([3], _finished);
    }

    /// <summary>
    /// Row 3 is sent while row 4 is still loading, so nothing but the failure can set it going.
    /// </summary>
    [Fact]
    public void AChangeThatWaitedBehindAFailingLoadGoesOn()
    {
        ExpectAnyError();
        Send(4);
        RunUntil(() => SceneResManager.GetInstance().IsLoadingScene);
        Enter(3);
        Assert.Equal([3], _finished);
    }

    /// <summary>
    /// A failure alone leaves the loading state on. With the limit at 0 the next update is over it,
    /// yet a mini client goes on waiting. Giving up clears the state but reports no completion.
    /// </summary>
    [Fact]
    public void ALoadThatNeverEndsIsGivenUpAfterTheTimeLimit()
    {
        ExpectAnyError();
        Send(4);
        RunUntil(() => Told == "failed");
        Scene.OnUpdate(1);
        Assert.True(Scene.isLoadingState);
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        GameSceneManager.LOADING_SCENE_LIMIT_TIME = 0;
        Scene.OnUpdate(1);
        Assert.True(Scene.isLoadingState);
        MiniClientManager.GetInstance().m_IsMiniClient = false;
        Scene.OnUpdate(1);
        Assert.False(Scene.isLoadingState);
        Assert.Empty(_finished);
    }

    /// <summary>
    /// The second request replaces the callback of the first. Row 77 does not exist, so it brings
    /// code 80018, calls nobody and leaves scene_id at 1. Login loads add nothing to _finished.
    /// </summary>
    [Fact]
    public void ALoginLoadCallsOnlyTheLatestWhoAsked()
    {
        List<string> called = [];
        Scene.LoadLoginScene(1, () => called.Add("first"));
        Scene.LoadLoginScene(1, () => called.Add("second"));
        Finish();
        Scene.LoadLoginScene(77, () => called.Add("unknown"));
        Assert.Equal(["second"], called);
        Assert.Equal((1, "80018", 0), (Scene.scene_id, Told, _finished.Count));
    }

    [Fact]
    public void RainBehindTheLoginIsHeard()
    {
        Scene.LoadLoginScene(7, callback: null);
        Finish();
        Assert.True(Hears(21));
    }

    /// <summary>
    /// The row asked for is the one being reloaded, so the callback has to wait for the reload and
    /// must not get lost with it.
    /// </summary>
    [Fact]
    public void ALoginLoadDuringAReloadEndsWithIt()
    {
        Scene.LoadLoginScene(1, callback: null);
        Finish();
        SceneResManager.GetInstance().ReloadScene();
        bool isCalled = false;
        Scene.LoadLoginScene(1, () => isCalled = true);
        Finish();
        Assert.True(isCalled);
    }

    /// <summary>
    /// The second round finds the harbour asleep below the hall. Exactly one effect each time means
    /// that waking neither loses the spray nor adds another.
    /// </summary>
    [Fact]
    public void TheLoginSceneThatSleptBelowATemplateWakesWithItsEffects()
    {
        for (int time = 0; time < 2; time++)
        {
            Scene.LoadLoginScene(1, callback: null);
            Finish();
            RunSeconds(1);
            Assert.Single(SceneObject.Find("NodeLevelInfo")!.GetComponentsInChildren<FxInstance>());
            Enter(6);
        }
    }

    /// <summary>
    /// The new sky is loaded first and then blended in. The first wait ends as soon as the sky is
    /// no longer the old one, which need not be the storm yet, so its name is checked 1.2 seconds
    /// later.
    /// </summary>
    [Fact]
    public void TheSkyComesBackAsTheLastLightingLeftIt()
    {
        Enter(1);
        var night = RenderSettings.Current.Skybox = new Material("Sky/Gradient");
        Scene.ChangeSceneSkybox("storm");
        RunUntil(() => RenderSettings.Current.Skybox != night);
        RunSeconds(1.2);
        Assert.Equal("storm", RenderSettings.Current.Skybox.OrNull()?.Name);
        Scene.ShowCurSceneSkybox();
        RunSeconds(1.2);
        Assert.Same(night, RenderSettings.Current.Skybox);

        // Nobody holds the loaded sky any more.
        MatResManager.GetInstance().ClearAllUselessRes();
        // The material can leave the loaded state only if going back to the scene's sky has let go
        // of it.
        RunUntil(() => ContentPackage.StateOf("prefab/mat/storm") != EResStateType.EResState_Loaded);
    }

    /// <summary>
    /// The crane's own 0.5 times the sound volume of 0.8 gives 0.4, and the music switch has no say
    /// in it.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0.4f)]
    [InlineData(false, true, 0)]
    public void TheAmbienceOfASceneIsASoundAndNoMusicAndKeepsItsOwnVolume(bool sound, bool music, float volume)
    {
        (SoundManager.GetInstance().enableSound, SoundManager.GetInstance().enableMusic, SoundManager.GetInstance().soundVolume) = (sound, music, 0.8f);
        Enter(1);
        // Changing the volume and changing it back shows that the factor is applied to the crane's
        // own volume. Applied to the last result, it would drift away from 0.4.
        SoundManager.GetInstance().soundVolume = 1;
        SoundManager.GetInstance().soundVolume = 0.8f;
        Assert.Equal(volume, SceneObject.Find("NodeLevelInfo/crane")!.GetComponent<AudioSource>()!.Volume);
    }

    [Fact]
    public void AScenesMusicEndsWhereTheNextHasNone()
    {
        Enter(1);
        RunUntil(() => Hears(11));
        Enter(3);
        RunUntil(() => !Hears(11));
        Assert.Equal(0, Scene.curBgMusicID);
    }

    /// <summary>
    /// Sound 22 is exclusive and pushes the rain out. In the other case the pause is taken before
    /// the scene is entered, so the rain is asked for while everything is silent; voice is then 0
    /// and stands for no sound.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheSoundOfTheWeatherComesBackAfterAnExclusiveVoiceAndAfterAPause(bool speaks)
    {
        var sounds = SoundManager.GetInstance();
        long voice = 0;
        var pause = speaks ? null : sounds.PauseAllSound();
        Enter(7);
        if (speaks)
        {
            RunUntil(() => Hears(21));
            voice = sounds.PlaySound(22);
        }
        RunUntil(() => !Hears(21));
        Assert.False(Hears(21));

        sounds.StopSound(voice);
        pause?.Dispose();
        RunUntil(() => Hears(21));

        // Over before anybody has looked.
        sounds.StopSound(sounds.PlaySound(22));
        RunUntil(() => Hears(21));
        // After this the end of a voice must not bring the rain back. Each call of Hears is one
        // more step in which it could.
        Scene.StopSceneBgMusic();
        sounds.StopSound(sounds.PlaySound(22));
        for (int frame = 0; frame < 5; frame++)
            Assert.False(Hears(21));
    }

    /// <summary>
    /// Arriving in the same scene again keeps the script's time scale. Leaving for another one
    /// resets it in the call itself, before anything has loaded.
    /// </summary>
    [Fact]
    public void WhatScriptsHoldEndsWithTheScene()
    {
        Enter(1);
        CallHostFromLua.SetTimeScale(0);
        Send(1);
        Assert.Equal(0, TimeScale.Current);
        Send(3);
        Assert.Equal(1, TimeScale.Current);
    }

    /// <summary>
    /// No scene is entered; the tables alone answer. Creature 50 is found at 5 although 40 is
    /// listed first, creature 51 at 40 because search_first outweighs the nearer one, and 52 among
    /// the scene_object entries. A missing creature gives 80019, a missing scene 80018.
    /// </summary>
    [Theory]
    [InlineData(3, 50, 5, "")]
    [InlineData(3, 51, 40, "")]
    [InlineData(3, 52, 7, "")]
    [InlineData(3, 53, 0, "80019")]
    [InlineData(9, 50, 0, "80018")]
    public void ACreatureElsewhereIsFoundByTheConfiguration(int scene, int creature, float x, string told)
    {
        bool isFound = GameSceneManager.GetTrackPosition(scene, creature, out var place, auto_target: false);
        Assert.Equal((told == "", x, told), (isFound, place.X, Told));
    }

    /// <summary>
    /// The name and the group name both lead to the same creature. An empty name must not match the
    /// creatures that have none.
    /// </summary>
    [Theory]
    [InlineData("herb", 51, 40, "")]
    [InlineData("herbs", 51, 40, "")]
    [InlineData("", 0, 0, "80019")]
    public void ItsNickNameLeadsThereTooAndTellsItsRow(string name, int creature, float x, string told)
    {
        GameSceneManager.GetTrackPosition(sceneId: 3, name, out var place, out int row, auto_target: false);
        Assert.Equal((creature, x, told), (row, place.X, Told));
    }

    /// <summary>
    /// The point (9, 9) lies in the square and, 1.41 from the centre, in the circle of radius 2, so
    /// the higher level 5 wins. The point (15, 5) is in neither and gives 0. The point "broken" is
    /// passed over, and the height of 99 plays no part.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 3)]
    [InlineData(9, 9, 5)]
    [InlineData(15, 5, 0)]
    public void TheHighestAreaAroundAPlaceCounts(float x, float z, int level)
    {
        var square = new CfgClientMapAreaInfo { area_shape = "polygon", level = 3 };
        square.point.AddRange("[0,0,0]", "[10,0,0]", "broken", "[10, 0, 10]", "[0,0,10]");
        var circle = new CfgClientMapAreaInfo { area_shape = "circle", circle_center = "[10,0,10]", radius = 2, level = 5 };
        Assert.Equal(level, SceneAreas.FindHighest([square, circle], new Vector3(x, 99, z))?.level ?? 0);
    }
}
