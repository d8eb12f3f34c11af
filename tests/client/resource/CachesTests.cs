/*
 * Exercises the resource caches against a package of small bundles that the test itself writes.
 * The usual path is to add bundles, start the package so that its manifest is written and read,
 * ask a cache, and run frames until the callbacks have answered. Tests of lifetime then give
 * references back, ask for a clearing and run on for a while, because unloading is mostly not
 * finished when the call returns. The caches and the processor are reached through GetInstance, so
 * requests within a test share counts and loaded bundles.
 */
using Client.Cinema;
using Client.Config;
using Client.Homeland;
using Client.Presentation;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;
using static Tests.ContentPackage;

namespace Tests;

/// <summary>The caches: what somebody uses stays, what nobody uses goes when it is asked for.</summary>
public sealed class CachesTests : IDisposable
{
    /// <summary>
    /// The smallest concrete part cache: the base class does the loading, owner counting and
    /// lookup, and this type only names its kind of resource and turns a finished one into a
    /// template.
    /// </summary>
    private sealed class MeshParts : ActorResManager<MeshParts>
    {
        public override EActorResType GetActorResType() => EActorResType.EActorRes_Mesh;

        /// <summary>
        /// The template is registered under the resource's own name, not under the spelling a
        /// caller used, so lookups depend on the base class matching names in any case.
        /// </summary>
        protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.Instantiate<SceneObject>());
    }

    private readonly ContentPackage _package = new();

    public void Dispose() => _package.Dispose();

    [Fact]
    public void AMaterialStaysUntilItsLastUserLetsGo()
    {
        _package.Add("prefab/mat/gold", new Material((Shader?)null, "gold"));
        _package.Start();
        var cache = MatResManager.GetInstance();
        var seen = new List<Material?>();
        // Two requests mean two references to one material, so it takes two removals before
        // clearing may destroy it.
        for (int i = 0; i < 2; i++)
            cache.LoadRes("", "gold", (_, material) =>
            {
                seen.Add(material);
                return true;
            }, EAssetType.EAsset_Mat);
        RunUntil(() => seen.Count == 2);
        Assert.Same(seen[0], seen[1]);

        cache.RemoveMatResRef("gold", seen[0]);
        cache.ClearAllUselessRes();
        // The wait gives an unload time to happen; without it, a material wrongly released here
        // could still look alive.
        RunSeconds(2);
        Assert.True(seen[0].IsAlive());
        // The second removal takes the count from 1 to 0, and the same clearing now destroys the
        // material.
        cache.RemoveMatResRef("gold", seen[0]);
        cache.ClearAllUselessRes();
        RunSeconds(2);
        Assert.False(seen[0].IsAlive());
    }

    [Fact]
    public void ABlockMaterialThatCouldNotBeLoadedIsLoadedOnceItIsThere()
    {
        // The package starts without any stone, yet the request must be answered with some
        // material and not with null.
        _package.Start();
        List<Material?> got = [];
        Chunk_VoxelRes.LoadMat("stone", got.Add);
        RunUntil(() => got.Count == 1);
        Assert.NotNull(got[0]);

        _package.Add("prefab/cube_world/mat/stone", new Material((Shader?)null, "stone"));
        // Starting again rewrites the manifest with the new bundle and drops what was known of the
        // package's files; adding the file alone would not put it into the manifest.
        _package.Start();
        Chunk_VoxelRes.LoadMat("stone", got.Add);
        RunUntil(() => got.Count == 2);
        // Only the name tells the loaded material from the one handed out before, as both are
        // non-null.
        Assert.Equal("stone", got[1]!.Name);
    }

    [Fact]
    public void TemplatesAreSharedCopiesAreReusedAndNoneStandsAboutWithoutAnOwner()
    {
        // Matches the exception thrown by a callback further down, which has to end up in the log
        // and not in the caller of LoadRes.
        ExpectError("on purpose");
        _package.Add("prefab/normal/lamp", Template("lamp"));
        _package.Start();
        var cache = PrefabResManager.GetInstance();
        var got = new List<SceneObject?>();
        bool Take(string name, SceneObject? lamp)
        {
            got.Add(lamp);
            return true;
        }
        cache.LoadRes("", "lamp", Take, EAssetType.EAsset_Prefab);
        cache.LoadRes("", "lamp", Take, EAssetType.EAsset_Prefab);
        cache.LoadRes("", "nothing", Take, EAssetType.EAsset_Prefab);
        // Nothing is cached yet, so no callback may run inside LoadRes; the answers come with
        // later frames.
        Assert.Empty(got);
        RunUntil(() => got.Count == 3);
        // Three answers came, but the one for the unknown name is null and OfType drops it, which
        // leaves two lamps.
        var lamps = got.OfType<SceneObject>().ToArray();
        Assert.Equal((2, true), (lamps.Distinct().Count(), lamps.All(l => l.IsActive && l.Name == "lamp")));

        // Back and out again: the same one.
        cache.AddCache("", "lamp", lamps[0]);
        // A returned copy is not switched off at once, so a few frames pass before it is checked.
        RunSeconds(0.2);
        Assert.False(lamps[0].IsActive);
        SceneObject? dropped = null;
        // With a copy in the cache the callback runs inside LoadRes, so its result can be checked
        // on the next line. The callback throws after noting the lamp, so nobody owns it, and the
        // cache must take it back switched off.
        cache.LoadRes("", "lamp", (_, lamp) =>
        {
            dropped = lamp;
            throw new InvalidOperationException("on purpose");
        }, EAssetType.EAsset_Prefab);
        Assert.Same(lamps[0], dropped);
        Assert.False(dropped!.IsActive);

        // The second lamp is still in use here, so clearing must leave it alone, whatever becomes
        // of the one lying in the cache.
        cache.ClearAllUselessRes();
        Assert.True(lamps[1].IsAlive());
        cache.AddCache("", "lamp", lamps[1]);
        RunSeconds(0.2);
        cache.ClearAllUselessRes();
        RunSeconds(2);
        Assert.DoesNotContain(lamps, l => l.IsAlive());
        // Indexed, not Loaded: once both copies are gone the bundle is released too, while the
        // processor still knows of it.
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/normal/lamp"));
    }

    [Fact]
    public void WhatASceneHasOpenedServesTheCachesToo()
    {
        _package.Add("prefab/normal/lamp", Template("lamp"));
        _package.Add("prefab/fx/fire", Template("fire"));
        _package.Start();
        string[] bundles = ["prefab/normal/lamp.bundle", "prefab/fx/fire.bundle"];
        // The lamp's bundle is opened first as a texture and then, together with the fire's, for a
        // scene. The caches must therefore cope with resources that are already open under an
        // asset type other than the one they ask for.
        var opened = Processor.CreateResLoadingTask(bundles[0], "x", null, EAssetType.EAsset_UITexture)!;
        RunUntil(() => opened.isDone);
        var scene = Processor.CreateResLoadingTask(bundles, null, EAssetType.EAsset_Scene)!;
        RunUntil(() => scene.isDone);

        SceneObject? lamp = null, fire = null;
        // The assignment inside the comparison stores the object and gives the callback's answer
        // at once: true for an object, false for null.
        PrefabResManager.GetInstance().LoadRes("", "lamp", (_, o) => (lamp = o) != null, EAssetType.EAsset_Prefab);
        FxResManager.GetInstance().LoadRes("fire", (_, o) => (fire = o) != null);
        RunUntil(() => lamp != null && fire != null);
    }

    [Fact]
    public void WhatAPanelTakesWithItCountsAsGivenBack()
    {
        _package.Add("prefab/normal/emoji/smile", Template("smile"));
        _package.Start();
        DelegateUtils.InitAllDevelopDelegates();
        var emoji = new SceneObject("panel").AddComponent<UIEmojiController>();
        emoji.m_PlayMode = UIEmojiController.EPlayMode.AutoPlay;
        emoji.Play("smile", 1);
        RunUntil(emoji.IsEmojiLoadComplete);
        // The panel is destroyed with its emoji still on it and nothing is handed back by hand.
        // The bundle can only return to Indexed below if the destruction itself gave up the
        // reference.
        emoji.Owner.DestroyNow();
        PrefabResManager.GetInstance().ClearAllUselessRes();
        RunSeconds(2);
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/normal/emoji/smile"));
    }

    [Fact]
    public void EffectsBeyondTheLimitAreDestroyed()
    {
        _package.Add("prefab/fx/fire", Template("fire"));
        _package.Start();
        var cache = FxResManager.GetInstance();
        // With room for two, giving back three keeps the first two and destroys the third. The
        // check follows without a frame in between, so the destruction has to be immediate.
        cache.cacheFxMaxCnt = 2;
        var fires = new List<SceneObject>();
        for (int i = 0; i < 3; i++)
            cache.LoadRes("fire", (_, fire) =>
            {
                fires.Add(fire!);
                return true;
            });
        RunUntil(() => fires.Count == 3);
        foreach (var fire in fires)
            cache.AddCache("fire", fire);
        Assert.Equal([true, true, false], fires.Select(f => f.IsAlive()));
    }

    [Fact]
    public void PartsOfModelsAreFoundInAnyCaseAndStayWhileTheyHaveAnOwner()
    {
        _package.Add("prefab/character/mesh/robe", Template("robe"));
        _package.Start();
        var cache = MeshParts.GetInstance();
        SceneObject first = new("first"), second = new("second");
        var loaded = new List<string>();
        // The two requests differ in spelling, owner, actor type and asset type but mean one part.
        // Each callback still receives the key as its own caller wrote it, which is what the
        // comparison of "Robe" and "robe" checks.
        cache.LoadRes("Robe", first, EActorType.EActor_Character, EAssetType.EAsset_Player, (key, _) => loaded.Add(key));
        cache.LoadRes("robe", second, EActorType.EActor_User, EAssetType.EAsset_UserOwn, (key, _) => loaded.Add(key));
        RunUntil(() => loaded.Count == 2);
        Assert.Equal(["Robe", "robe"], loaded);
        var template = cache.GetActorResTemplate("ROBE");
        Assert.NotNull(template);
        // The template itself is shared, so a caller who wants an object to change asks for a
        // clone and must get a different one.
        Assert.NotSame(template, cache.GetActorRes("robe", isClone: true));

        // References are held per owner and released in any case: this one was taken as "Robe" and
        // is given back as "robe". The second owner still holds the part, so the template survives
        // the clearing.
        cache.RemoveActorResRef("robe", first);
        cache.ClearAllUselessRes(false);
        Assert.True(template.IsAlive());
        cache.RemoveActorResRef("Robe", second);
        // With no owner left the template is gone as soon as the call returns; no frames are run
        // before the check.
        cache.ClearAllUselessRes(false);
        Assert.False(template.IsAlive());
    }

    [Fact]
    public void ASoundStaysTenSecondsAfterItsLastUser()
    {
        _package.Add("prefab/audio/gong", new AudioClip("gong", new float[80], 1, 8000));
        _package.Start();
        var cache = AudioResManager.GetInstance();
        var heard = new List<AudioClip?>();
        cache.LoadRes("gong", (_, clip) => heard.Add(clip));
        cache.LoadRes("gong", (_, clip) => heard.Add(clip));
        // A lookup does not wait: while the clip is still loading it gives null.
        Assert.Null(cache.TryGetAudioRes("gong"));
        RunUntil(() => heard.Count == 2);
        Assert.NotNull(heard[0]);
        // The removals add up if a successful lookup counts as a user: two loads make 2, this
        // removal leaves 1, the lookup below makes 2, two removals reach 0, the next lookup makes
        // 1 and the last removal 0 again.
        cache.RemoveAudioResRef("gong");
        RunSeconds(11);
        cache.ClearAllUselessRes();
        Assert.NotNull(cache.TryGetAudioRes("gong"));

        cache.RemoveAudioResRef("gong");
        cache.RemoveAudioResRef("gong");
        // Five seconds are within the ten a clip is kept without users, so the clearing spares it;
        // eleven seconds, further down, are not.
        RunSeconds(5);
        cache.ClearAllUselessRes();
        Assert.NotNull(cache.TryGetAudioRes("gong"));
        cache.RemoveAudioResRef("gong");
        RunSeconds(11);
        cache.ClearAllUselessRes();
        Assert.Null(cache.TryGetAudioRes("gong"));
    }

    [Fact]
    public void ACutsceneIsUnpackedOverFramesAndPreparedOnce()
    {
        ExpectError("没有挂接CutsceneInfo：empty");
        // Eleven settings lie in bundles of their own and the duel's components refer to all of
        // them, so unpacking the cutscene involves far more than its own bundle.
        var parts = Enumerable.Range(0, 11).Select(i => ContentSamples.NewSettings($"part{i}", "p")).ToArray();
        for (int i = 0; i < parts.Length; i++)
            _package.Add($"prefab/part{i}", parts[i]);
        _package.Add("prefab/cinema/duel", Template("duel", t =>
        {
            t.AddComponent<CutsceneInfo>();
            foreach (var part in parts)
                t.AddComponent<Everything>().Settings = part;
        }));
        _package.Add("prefab/cinema/empty", Template("empty"));
        _package.Start();
        var cache = CinemaResManager.GetInstance();
        var answers = new List<CutsceneInfo?>();
        // False means that the answer will come later. Both requests arrive before anything is
        // loaded and must end up with the same instance.
        Assert.False(cache.LoadCutsceneRes("duel", (_, info) => answers.Add(info)));
        Assert.False(cache.LoadCutsceneRes("duel", (_, info) => answers.Add(info)));
        RunUntil(() => answers.Count == 2);
        Assert.NotNull(answers[0]);
        Assert.Same(answers[0], answers[1]);
        // True means the cutscene was ready. Three requests have left a single child under the
        // root, and it stays inactive until somebody plays it.
        Assert.True(cache.LoadCutsceneRes("duel", (_, info) => Assert.Same(answers[0], info)));
        Assert.Equal((1, false), (cache.rootTransform.ChildCount, answers[0]!.Owner.IsActive));

        bool answered = false;
        cache.LoadCutsceneRes("empty", (_, info) => answered = info == null);
        RunUntil(() => answered);
        FrameLoop.RunFrame(0.01);
        // Start emptied the list of errors, so this also shows that the duel logged none and that
        // the empty cutscene was reported just once.
        Assert.Equal("剧情资源错误，没有挂接CutsceneInfo：empty", Assert.Single(_package.Errors));
        // One call destroys the instance at once, however many requests were answered with it.
        cache.DestoryCutscene("duel");
        Assert.False(answers[0].IsAlive());
    }

    [Fact]
    public void ACutsceneThatTakesLongToUnpackStillPlays()
    {
        ExpectError("LoadAllAssetsAsync");
        _package.Add("prefab/cinema/duel", Template("duel", duel => duel.AddComponent<CutsceneInfo>()));
        _package.Start();
        // A limit of zero makes any unpacking overrun, which logs the expected error; the cutscene
        // must be delivered all the same. It is set after the start so that the start-up is not
        // run under it.
        AssetResource.s_UnpackMaxTime = 0;
        CutsceneInfo? duel = null;
        CinemaResManager.GetInstance().LoadCutsceneRes("duel", (_, info) => duel = info);
        RunUntil(() => duel != null);
    }

    [Fact]
    public void AVoiceFollowsTheLanguageOfTheGame()
    {
        _package.Add("prefab/audio/shout", new AudioClip("shout", new float[80], 1, 8000));
        _package.Add("prefab/audio/_en/shout", new AudioClip("english shout", new float[80], 1, 8000));
        _package.Start();
        // The table marks "shout" as a sound that has an English version; callers go on using the
        // plain key.
        using var tables = new TableFixture("", ("game_lang_en", """CfgGameLangResConfig { audio_res { key: "shout"  flag: true } }"""));
        var cache = AudioResManager.GetInstance();
        cache.AddCacheAudio("shout");
        // The first round runs in the language the game started with, the second in English, so
        // the same key must lead to two different clips.
        foreach (string voice in new[] { "shout", "english shout" })
        {
            AudioClip? heard = null;
            cache.LoadRes("shout", (_, clip) => heard = clip);
            RunUntil(() => heard != null);
            Assert.Equal(voice, heard!.Name);

            // Somebody still shouts while the player chooses another language.
            GameLangResManager.curGameLang = "en";
            // The clip was taken before the language changed, so by now the key stands for another
            // clip. The release still has to work for the next round to load the English one.
            cache.RemoveAudioResRef("shout");
        }
    }

    [Fact]
    public void WhatIsMissingIsLetGoToBeTriedAgain()
    {
        _package.Start();
        int missing = 0;
        // Counts the missing effect and refuses it in one expression: missing++ yields the old
        // value, 0 or more, which is never below 0, so the callback returns false. An effect that
        // did arrive would not be counted, and the wait would not end.
        FxResManager.GetInstance().LoadRes("ghost", (_, effect) => effect == null && missing++ < 0);
        MatResManager.GetInstance().LoadRes("", "ghost", (_, material) => material == null && missing++ < 0, EAssetType.EAsset_Mat);
        UIResManager.GetInstance().LoadSpriteAtlas("ghost", (_, atlas) => missing += atlas == null ? 1 : 0);
        RunUntil(() => missing == 3);
        // Entries for the ghosts may remain, but none may still hold a reference, or it would
        // stand in the way of a later attempt.
        Assert.DoesNotContain(Processor.resources, resource => resource.ResourceKey.Contains("ghost") && resource.refCount > 0);
    }

    [Fact]
    public void WhatCouldNotBeLoadedComesWithTheNextRequestOnceItsFileIsThere()
    {
        _package.Start();
        var answers = new List<object?>();
        Ask();
        Assert.All(answers, Assert.Null);

        _package.Add("prefab/fx/late", Template("late"));
        _package.Add("prefab/mat/late", new Material((Shader?)null, "late"));
        _package.Add("prefab/normal/late", Template("late"));
        _package.Add("prefab/audio/late", new AudioClip("late", new float[80], 1, 8000));
        // The package is not started again here, so the list of its files has to be forgotten
        // before the new bundles can be found.
        Engine.Device.PackageFiles.Forget();
        Ask();
        Assert.All(answers, Assert.NotNull);

        // Clears the list first, so that each round is judged by its own four answers and not by
        // those of the round before.
        void Ask()
        {
            answers.Clear();
            FxResManager.GetInstance().LoadRes("late", Take);
            MatResManager.GetInstance().LoadRes("", "late", Take, EAssetType.EAsset_Mat);
            PrefabResManager.GetInstance().LoadRes("", "late", Take, EAssetType.EAsset_Prefab);
            // The lambda is needed because the callback for audio returns nothing, while Take
            // returns a bool for the other three caches.
            AudioResManager.GetInstance().LoadRes("late", (name, clip) => Take(name, clip));
            RunUntil(() => answers.Count == 4);
        }

        bool Take(string name, object? thing)
        {
            answers.Add(thing);
            return true;
        }
    }

    [Fact]
    public void AModelCanBeGivenAMaterialThatWasMissingAtFirst()
    {
        ExpectError("gold.bundle as a bundle");
        _package.Add("prefab/mat/gold", new Material((Shader?)null, "gold"));
        _package.Start();
        string bundle = Path.Combine(Engine.Device.Folders.Package, "DataAndroid/prefab/mat/gold.bundle");
        // Moved away only after the start, the bundle is known to the resources but cannot be
        // opened, unlike one that was never listed.
        File.Move(bundle, bundle + ".away");
        var wearer = new Client.UI.HeldModel();
        wearer.Hold(new SceneObject("model").AddComponent<Client.Actor.ActorInstance>());
        bool isWorn = false, isAnswered = false;
        var material = new Client.UI.SwappedMaterial(wearer, () => isWorn = true);
        var cache = MatResManager.GetInstance();

        material.Change("gold");
        // The swapped material only reports success, so a second request for the same name shows
        // when the failed load is over. It returns false, since the test itself keeps no material.
        cache.LoadRes("", "gold", (_, _) => !(isAnswered = true), EAssetType.EAsset_Mat);
        RunUntil(() => isAnswered);
        Assert.False(isWorn);

        File.Move(bundle + ".away", bundle);
        // The name is the same as before, so the change must not be skipped as already made: the
        // first attempt put nothing on the model.
        material.Change("gold");
        RunUntil(() => isWorn);
    }

    [Fact]
    public void WhatSomebodyWaitsForIsNotLetGo()
    {
        _package.Add("prefab/normal/lamp", Template("lamp"));
        _package.Add("prefab/fx/fire", Template("fire"));
        _package.Add("prefab/mat/gold", new Material((Shader?)null, "gold"));
        _package.Start();
        var answers = new List<object?>();
        bool Take(string name, object? thing)
        {
            answers.Add(thing);
            return true;
        }
        PrefabResManager.GetInstance().LoadRes("", "lamp", Take, EAssetType.EAsset_Prefab);
        FxResManager.GetInstance().LoadRes("fire", Take);
        MatResManager.GetInstance().LoadRes("", "gold", Take, EAssetType.EAsset_Mat);
        // The condition clears all three caches whenever it is checked, thus also between the
        // loading of a thing and its delivery, when no user is counted for it yet. A pending
        // request alone must keep it.
        RunUntil(() =>
        {
            PrefabResManager.GetInstance().ClearAllUselessRes();
            FxResManager.GetInstance().ClearAllUselessRes();
            MatResManager.GetInstance().ClearAllUselessRes();
            return answers.Count == 3;
        });
        Assert.All(answers, Assert.NotNull);
    }

    [Fact]
    public void AMissingLightingIsAnsweredEachTime()
    {
        _package.Start();
        int answers = 0;
        // The second round asks for the same missing name. If the failure were remembered without
        // calling back, answers would stay at 1 and the wait for 2 would not end.
        for (int wanted = 1; wanted <= 2; wanted++)
        {
            LightingAssetsResManager.GetInstance().LoadRes("dusk", lighting => answers += lighting == null ? 1 : 0);
            RunUntil(() => answers == wanted);
        }
    }

    [Fact]
    public void ContentOfAnotherKindCountsAsMissingAndLeavesNothingBehind()
    {
        // Five bundles hold an asset that does not suit their folder, such as a prefab among the
        // sounds or a texture among the effects, and the sixth holds none at all. Each request
        // must be answered with null.
        ExpectError("can't be used: its first asset is");
        _package.Add("prefab/audio/odd", Template("odd"));
        _package.Add("prefab/ui/texture/odd", Template("odd"));
        _package.Add("prefab/ui/panel/odd", new Texture2D(4, 4, name: "odd"));
        _package.Add("prefab/fx/odd", new Texture2D(4, 4, name: "odd"));
        _package.Add("prefab/mat/odd", Template("odd"));
        _package.Add("prefab/normal/odd");
        _package.Start();
        var answers = new List<object?>();
        bool Answer(string name, object? thing)
        {
            answers.Add(thing);
            return true;
        }
        AudioResManager.GetInstance().LoadRes("odd", (name, thing) => Answer(name, thing));
        UIResManager.GetInstance().LoadTexture("odd", (name, thing) => Answer(name, thing));
        UIResManager.GetInstance().LoadUIPanel("odd", (name, thing) => Answer(name, thing));
        FxResManager.GetInstance().LoadRes("odd", Answer);
        MatResManager.GetInstance().LoadRes("", "odd", Answer, EAssetType.EAsset_Mat);
        PrefabResManager.GetInstance().LoadRes("", "odd", Answer, EAssetType.EAsset_Prefab);
        RunUntil(() => answers.Count == 6);
        Assert.All(answers, Assert.Null);
        // Checks that no odd prefab was left standing in the scene on the way to the null; the
        // prefix also catches instances whose names have something added.
        Assert.DoesNotContain(SceneWorld.Roots, root => root.Name.StartsWith("odd"));
    }

    [Fact]
    public void APictureThatHasArrivedSinceItWasMissedIsRead()
    {
        const string Map = "prefab/ui/texture/map";
        var map = new Texture2D(4, 4, name: "map");
        _package.Add(Map, map);
        _package.Start();
        ExpectError("too short for a bundle");
        // Empties the file behind the manifest's back: the bundle is still listed, but there is
        // nothing in it to read.
        _package.Write(Map + ".bundle", []);
        var answers = new List<Texture?>();
        for (int asked = 1; asked <= 2; asked++)
        {
            UIResManager.GetInstance().LoadTexture("map", (_, texture) => answers.Add(texture));
            RunUntil(() => answers.Count == asked);
            // Puts the whole bundle back after the first, failed request, so that the second reads
            // it anew. After the second round it changes nothing that is checked.
            _package.Add(Map, map);
        }
        Assert.Null(answers[0]);
        Assert.NotNull(answers[1]);
    }

    [Fact]
    public void APictureSharesItsPlaceWithAPortrait()
    {
        _package.Add("prefab/ui/texture/map", new Texture2D(4, 4, name: "map"));
        _package.Start();
        var owner = RectTransform.New("head").Owner;
        // Both controllers sit on one object and draw through the same image, so each has to
        // notice when the other has replaced its picture.
        var (image, picture, portrait) = (owner.AddComponent<RawImage>(), owner.AddComponent<RawImageController>(), owner.AddComponent<CustomRawImageController>());
        picture.SetRawImage(null, "map");
        RunUntil(() => image.Texture != null);
        var map = image.Texture;
        owner.SetActive(false);
        owner.SetActive(true);
        Assert.Same(map, image.Texture);

        portrait.SetCustomHead(1, "");
        Assert.Null(image.Texture);
        // The picture was last given this very name, yet it must set the texture again because the
        // portrait has cleared it. The map is still loaded, so this happens within the call.
        picture.SetRawImage(null, "map");
        Assert.Equal((map, true), (image.Texture, image.Enabled));
    }

    [Fact]
    public void PanelsTexturesAndIconsGoTheirOwnWays()
    {
        _package.Add("prefab/ui/panel/bag", Template("bag"));
        _package.Add("prefab/ui/panel/purse", Template("purse"));
        _package.Add("prefab/ui/texture/map", new Texture2D(4, 4, name: "map"));
        _package.Add("prefab/ui/texture/icon/sword", new Texture2D(4, 4, name: "sword"));
        _package.Start();
        var cache = UIResManager.GetInstance();
        int panels = 0, purses = 0, textures = 0;
        var icons = new List<Texture?>();
        cache.LoadUIPanel("Bag", (name, panel) => panels += name == "Bag" && panel is { ActiveSelf: false, Name: "Bag" } ? 1 : 0);
        // The 100 would show if this callback ran: a panel is delivered once, and the second
        // request for it, made while the first is pending, gets no answer. With isPanel false, as
        // for the purse, both are answered.
        cache.LoadUIPanel("Bag", (_, _) => panels += 100);
        cache.LoadUIPanel("Purse", (_, purse) => purses += purse.IsAlive() ? 1 : 0, isPanel: false);
        cache.LoadUIPanel("Purse", (_, purse) => purses += purse.IsAlive() ? 1 : 0, isPanel: false);
        cache.LoadTexture("map", (_, texture) => textures += texture != null ? 1 : 0);
        cache.LoadTexture("map", (_, texture) => textures += texture != null ? 1 : 0);
        cache.LoadIcon("sword", (icon, _) => icons.Add(icon.OrNull()));
        cache.LoadIcon("sword", (icon, _) => icons.Add(icon.OrNull()));
        RunUntil(() => panels > 0 && purses == 2 && textures == 2 && icons.Count == 2);
        Assert.Equal(1, panels);
        Assert.NotNull(icons[0]);
        Assert.Same(icons[0], icons[1]);

        // The icon goes by itself; the texture stays for its second user, and again for one who comes in time.
        cache.RemoveRawImageResRef("map");
        cache.ClearAllUselessRes();
        RunSeconds(2);
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/ui/texture/icon/sword"));
        cache.RemoveRawImageResRef("map");
        // The count has just fallen to 0, but nothing was cleared yet, so the texture is handed
        // over within the call and has 1 user again. The clearing below must respect that.
        cache.LoadTexture("map", (_, texture) => textures += texture.IsAlive() ? 1 : 0);
        Assert.Equal(3, textures);
        cache.ClearAllUselessRes();
        RunSeconds(2);
        Assert.Equal(EResStateType.EResState_Loaded, StateOf("prefab/ui/texture/map"));
        cache.RemoveRawImageResRef("map");
        cache.ClearAllUselessRes();
        RunSeconds(2);
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/ui/texture/map"));
    }
}
