/*
 * Follows effects from a request to FxManager, through loading, caps and switches, to their return
 * with AddCache, and then through the managers built on top: cutscenes, screen effects, queued and
 * named scene effects, and effects attached to actors. The constructor registers one template,
 * "glow", that carries a component for each feature under test. Take requests it, Loaded also
 * waits for its loading, and Run advances the frame loop and the managers together. Caps, levels
 * and switches are shared manager state, so a test sets them before the request or the Run that is
 * to notice them.
 */
using System.Numerics;
using Client.Actor;
using Client.Cinema;
using Client.Core;
using Client.Net;
using Client.Presentation;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Device;
using Engine.Rendering;
using Engine.UI;
using Solen.Common;
using Solen.Common.Config;
using static Client.Presentation.EFxStateType;
using static Client.Presentation.EFxType;

namespace Tests;

/// <summary>Effects from the request to the return, on a small package.</summary>
public sealed class EffectTests : IDisposable
{
    private readonly ContentPackage _package = new();

    public EffectTests()
    {
        _package.Add("prefab/fx/glow", ContentPackage.Template("glow", art =>
        {
            var setting = art.AddComponent<FxSetting>();
            // An effect requested without a duration of its own ends after this one second, which
            // the timings of the tests below rely on.
            setting.duration = 1;
            setting.m_FxResSetList = [new() { fxlevel = 0b100, partObject = new SceneObject("detail", art.Transform) }];
            art.AddComponent<FxDynamicRadius>().m_OutRadiusTrans = new SceneObject("rim", art.Transform).Transform;
            art.AddComponent<DynamicTrigger>().m_TriggerType = DynamicTrigger.ETriggerType.ETrigger_Circle;
            art.AddComponent<FxDynamicTexture>().m_Render = new SceneObject("picture", art.Transform).AddComponent<MeshRenderer>();
            // One particle without speed, emitted from a point, stays where it was born, so the
            // bounds of the system tell where the burst took place.
            art.AddComponent<ParticleSystem>().Settings = new ParticleSettings { Burst = 1, Rate = 0, Speed = 0, Shape = ParticleShape.Point };
        }));
        _package.Start();
    }

    private static FxManager Effects => FxManager.GetInstance();

    public void Dispose() => _package.Dispose();

    /// <summary>
    /// Two outcomes of a full stage differ here: an ordinary effect still yields an instance, but
    /// an empty one, whereas a skill effect yields null.
    /// </summary>
    [Fact]
    public void CapsMakeFakesOfTheCappedKindsAndRefuseSkills()
    {
        (FxManager.s_MaxActiveEffect, FxManager.s_MaxSkillEffect) = (2, 1);
        // Held until the end of the checks, because this skill effect occupies the only skill
        // place.
        var skill = Loaded(EFx_EnemyPlayerPetSkill);
        EFxType[] kinds = [EFx_Player, EFx_Monster, EFx_PlayerMount, EFx_User];
        // Only the monster's effect comes back empty. The mount's and the user's, requested after
        // it under the same cap, are real.
        Assert.Equal([false, true, false, false], kinds.Select(kind => Take(kind).empty));
        Assert.Null(Effects.GetFxInstance("glow", EFx_FriendPlayerSkill));
        Assert.True(FxManager.s_FrameSkillFake);

        // The flag outlives the refusal and goes off only once the skill place is free and frames
        // have passed.
        Effects.AddCache(skill);
        Run(0.05);
        Assert.False(FxManager.s_FrameSkillFake);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatTheCapHeldBackShowsWhenThereIsRoomIfItLasts(bool lasts)
    {
        FxManager.s_MaxActiveEffect = 1;
        // The first instance takes the only place, so the second is a fake whichever value lasts
        // has.
        FxInstance first = Loaded(EFx_Monster), second = Effects.GetFxInstance("glow", EFx_Monster, lasts: lasts)!;
        Run(0.1);
        Assert.True(second.empty);
        // Giving the first one back makes room. A lasting fake then receives its art, while one
        // that does not last stays empty.
        Effects.AddCache(first);
        Run(0.1);
        Assert.Equal(lasts, !second.empty);
    }

    /// <summary>
    /// Each switch hides on its own account, and turning one off must not bring back what another
    /// switch or the cap still holds back.
    /// </summary>
    [Fact]
    public void SwitchesOverlapAndFakesComeBackAsFarAsTheCapAllows()
    {
        FxInstance older = Loaded(EFx_Monster), newer = Loaded(EFx_Monster), player = Loaded(EFx_Player), fixedOne = Loaded(EFx_Static);
        (Effects.disableFx, Effects.disablePlayerFx) = (true, true);
        Run(0.05);
        // With both switches on, only the static effect keeps its art.
        Assert.Equal([fixedOne], Showing());

        (Effects.disableFx, FxManager.s_MaxActiveEffect) = (false, 1);
        Run(0.05);
        // Of the two monster effects the older gets the single place. The player's stays hidden by
        // its own switch, and the static one shows beside the older monster's, so it does not use
        // up the place.
        Assert.Equal([older, fixedOne], Showing());

        // Reads the art at the moment of the assertion and lists the effects in the order of this
        // array, not in the order in which they came back.
        IEnumerable<FxInstance> Showing() => new[] { older, newer, player, fixedOne }.Where(fx => fx.particleObj != null);
    }

    /// <summary>
    /// The detail part carries the level mask 0b100. At level 2 it shows for the user but not for
    /// another player, and an interface effect shows it already at level 1.
    /// </summary>
    [Theory]
    [InlineData(EFx_User, 2, true)]
    [InlineData(EFx_User, 1, false)]
    [InlineData(EFx_Player, 2, false)]
    [InlineData(EFx_UI, 1, true)]
    [InlineData(EFx_UI, 0, false)]
    public void DetailsShowByLevelAndKind(EFxType kind, int level, bool shows)
    {
        // Set before the effect is requested, so that the whole way from loading to Play sees the
        // level.
        FxManager.s_FxLevel = level;
        var fx = Loaded(kind);
        fx.Play();
        Assert.Equal(shows, fx.particleObj!.Transform.Find("detail")!.Owner.ActiveSelf);
    }

    /// <summary>
    /// Art is handed from one instance to the next, so whatever the first use changed on it (size,
    /// trigger radius, material) has to be undone before the second.
    /// </summary>
    [Fact]
    public void PooledArtIsSizedForOneUseAndBurstsWhereItIsPlaced()
    {
        var first = Loaded(EFx_User);
        var art = first.particleObj!;
        // The texts are parsed into the two radii: "3" becomes the scale of the rim and "6" the
        // outer radius of the trigger.
        first.SetDynamicShowInfo(FxInstance.ShowCircle, ["3", "6"], new Vector3(2));
        first.Play();
        Assert.Equal((3f, 6f), (art.Transform.Find("rim")!.LocalScale.X, art.GetComponent<DynamicTrigger>()!.m_OuterRadius));
        var picture = art.GetComponent<FxDynamicTexture>()!;
        var authored = picture.m_Render!.SharedMaterial = new Material(Shader.Find("Standard")!);
        // Even a null texture replaces the shared material, which gives the return something to
        // restore.
        picture.ChangeTexture(null);
        Assert.NotSame(authored, picture.m_Render.SharedMaterial);
        Effects.AddCache(first);

        var second = Take(EFx_User);
        // Placed before any frame runs. A burst that went off earlier, at the old place, would
        // leave the centre of the bounds far from 50.
        second.SetPostion(new Vector3(50, 0, 0));
        Run(0.05);
        // Without this the following checks would prove nothing, since fresh art has the authored
        // size and material anyway.
        Assert.Same(art, second.particleObj);
        Assert.Equal(Vector3.One, art.Transform.Find("rim")!.LocalScale);
        Assert.Same(authored, picture.m_Render.SharedMaterial);
        Assert.Equal(50, art.GetComponent<ParticleSystem>()!.WorldBounds.Center.X, 0.5);
    }

    /// <summary>
    /// Covers a double return, a return with a delay of zero, and a destruction that bypasses the
    /// manager. Each must lower the count exactly once.
    /// </summary>
    [Fact]
    public void AnInstanceIsCountedOutHoweverItGoes()
    {
        FxInstance twice = Loaded(EFx_User), timed = Loaded(EFx_User), destroyed = Loaded(EFx_User);
        Effects.AddCache(twice);
        Effects.AddCache(twice);
        Effects.AddCache(timed, 0f);
        destroyed.Owner.DestroyNow();
        Run(0.1);
        Assert.Equal(0, Effects.GetParticleCount(EFx_User, EFxState_All));
        // An instance that was stored twice by the double return would be handed out twice here,
        // and fewer than three distinct ones would remain.
        Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => Loaded(EFx_User)).Distinct().Count());
    }

    /// <summary>
    /// The cache for the user's skills may return the same instance, but with its authored
    /// settings, and must not keep one that has lost its art.
    /// </summary>
    [Fact]
    public void TheSkillCacheKeepsOneLoadedInstanceAndNoFake()
    {
        Effects.SetCacheUserSkillFx(true);
        var first = Loaded(EFx_UserSkill);
        // Overrides the duration so that the check after reuse can tell a reset instance, which is
        // back at 1, from one that kept its old setting.
        first.SetDuration(isLoop: true, 0);
        Effects.AddCache(first);
        Assert.Same(first, Take(EFx_UserSkill));
        Assert.Equal(1, first.duration);

        // Disabling comes before the return, so what is offered to the cache is a fake. The next
        // request must not receive it.
        Effects.DisableAllFx();
        Effects.AddCache(first);
        Assert.False(Loaded(EFx_UserSkill).empty);
        Effects.DestoryFightFx();
        // The instance loaded just above was not returned, so the clean-up has to count out
        // instances in use too.
        Assert.Equal(0, Effects.GetParticleCount(EFx_UserSkill, EFxState_All));
    }

    /// <summary>
    /// The art is missing at the request and arrives later, while a switch is on and the skill cap
    /// is zero. A lasting effect shows once both obstacles are gone, and one that does not last
    /// never does.
    /// </summary>
    [Theory]
    [InlineData(EFx_Scene, true, true)]
    [InlineData(EFx_Scene, false, false)]
    [InlineData(EFx_EnemyPlayerSkill, true, true)]
    public void WhatIsStillBeingFetchedShowsWhenItHasComeIfItLasts(EFxType kind, bool lasts, bool shows)
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        FxManager.s_CacheDelay = false;

        // Its carrier is the next one's, and this one's art comes first.
        Effects.PreloadRes("ahead", EFxResPreloadType.EFxResPreload_Always);
        Run(0.02);
        var fx = Effects.GetFxInstance("late", kind, lasts: lasts)!;
        Assert.Null(fx.particleObj);
        foreach (string name in (string[])["ahead", "late"])
            _package.Add("prefab/fx/" + name, ContentPackage.Template(name));
        // Comes after the additions, so that the next look into the package finds the two new
        // files.
        PackageFiles.Forget();

        // What has come finds a switch or a full stage, and waits until that is over.
        (Effects.disableFx, FxManager.s_MaxSkillEffect) = (true, 0);
        Run(0.1);
        // Being loaded does not mean being visible: the instance reports the end of its loading
        // and still has no art.
        Frames.RunUntil(() => fx.isLoaded);
        Assert.Null(fx.particleObj);
        // The obstacles are lifted one after the other, since the skill effect has to wait for the
        // cap even when the switch is off.
        Effects.disableFx = false;
        Run(0.1);
        FxManager.s_MaxSkillEffect = 1;
        Run(0.1);
        Assert.Equal(shows, fx.particleObj != null);
        Effects.AddCache(fx);
        // Holds also for the effect that never showed: it was counted from its request on.
        Assert.Equal(0, Effects.GetParticleCount(kind, EFxState_All));
    }

    [Fact]
    public void ACutsceneDoesNotWaitForAnEffectThatIsStillBeingFetchedAndShowsItWhenItHasCome()
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        var place = new SceneObject("place").AddComponent<CutsceneFx>();
        place.m_FxResName = "late";
        place.CreateFx();
        // Checked before the file exists, because a cutscene that waited for it would be stuck.
        Assert.True(place.isLoaded);
        _package.Add("prefab/fx/late", ContentPackage.Template("late"));
        PackageFiles.Forget();
        Frames.RunUntil(() => place.Owner.GetComponentInChildren<FxInstance>(includeInactive: true)?.particleObj != null);
    }

    /// <summary>
    /// With the file at hand the holder is alive after 0.3 seconds, well within the authored
    /// second. Without it the holder must report its end, or whatever is queued behind it would
    /// wait.
    /// </summary>
    [Theory]
    [InlineData("glow", true)]
    [InlineData("late", false)]
    public void AScreenEffectThatIsLeftOutHoldsUpNoQueue(string name, bool isHeld)
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        var holder = RectTransform.New("holder").Owner.AddComponent<UIScreenFxInfo>();
        holder.Play(name, depth: 0, is_permanent: false);
        Run(0.3);
        Assert.Equal(isHeld, holder.IsAlive());
    }

    /// <summary>
    /// The three requests are told apart by the length of their text, which becomes their position:
    /// 4, 7 and 6.
    /// </summary>
    [Fact]
    public void QueuedSceneEffectsPlayInTurnAndOneThatFailsIsGivenBack()
    {
        ExpectError("missing");
        var queue = new SceneFxManager();
        foreach (string text in (string[])["glow", "missing", "glow:x"])
            queue.PlaySceneFx(text, new Vector3(text.Length), Vector3.Zero, needQueue: true);
        // Three were requested, but only the first has an instance. The others wait in the queue.
        Assert.Equal(1, Effects.GetParticleCount(EFx_Scene, EFxState_All));

        Frames.RunUntil(() =>
        {
            queue.Update();
            // The pattern matches a list with exactly one element, at 6. It therefore needs the
            // third effect to play and the failed second one to have been given back.
            return Effects.GetFxInstanceList(EFx_Scene) is [{ rootTrans.Position.X: 6 }];
        });
    }

    /// <summary>
    /// A second request under a nickname in use is dropped, not swapped in, so the position of the
    /// first one remains.
    /// </summary>
    [Fact]
    public void ANicknameKeepsItsFirstEffectUntilThatEnds()
    {
        // Loading one instance and returning it makes the art ready, so the requests that follow
        // need not wait for it.
        Effects.AddCache(Loaded(EFx_User));
        var named = SceneDynamicFxManager.GetInstance();
        named.CreateSceneFx("mark", "glow", 0, Vector3.One, Vector3.Zero);
        named.CreateSceneFx("mark", "glow", -1, Vector3.Zero, Vector3.Zero);
        named.CreateSceneFx("loop", "glow", -1, Vector3.Zero, Vector3.Zero);
        Assert.Equal(Vector3.One, named.GetSceneDynamicFxInfo("mark")!.m_FxInstance!.rootTrans.Position);
        // The effect created with 0 ends after its authored second, whereas the one created with
        // -1 is still running after 1.2 seconds.
        Run(1.2);
        Assert.Equal("loop", Assert.Single(Effects.GetFxInstanceList(EFx_Scene)).Name);
    }

    [Fact]
    public void ANicknameIsFreeAgainWhenItsEffectCouldNotBeLoaded()
    {
        ExpectError("missing");
        var named = SceneDynamicFxManager.GetInstance();
        // With -1 the effect has no end of its own, so only the failed load can free the nickname.
        named.CreateSceneFx("mark", "missing", -1, Vector3.Zero, Vector3.Zero);
        Frames.RunUntil(() =>
        {
            named.OnUpdate(0);
            return named.GetSceneDynamicFxInfo("mark") == null;
        });
    }

    /// <summary>
    /// The configured delay is in milliseconds and the argument in seconds. They add up: 500 ms and
    /// 0.2 s start the effect after 0.7 s.
    /// </summary>
    [Fact]
    public void AnAttachedEffectWaitsForBothDelaysAndLingersAfterItsEnd()
    {
        Effects.AddCache(Loaded(EFx_User));
        var attached = AttachedFxManager.GetInstance();
        var actor = new SceneObject("actor").AddComponent<ActorInstance>();
        var looping = new ConfEffect { fx_Name = "glow", fx_type = (int)EEffectType.EEffect_World, fx_RepeatMode = 1, fx_PlayDelay = 500 };
        Assert.Equal(0, attached.AddFxByConfEffect4Actor(new ConfEffect { fx_type = 9 }, actor));
        int id = attached.AddFxByConfEffect4Actor(looping, actor, delay: 0.2f);
        // The refused request returned 0, and yet the next id is 2 and not 1.
        Assert.Equal(2, id);

        // The calls run from left to right and their times add up: nothing at 0.6 s, one effect at
        // 0.8 s.
        Assert.Equal([0, 1], [CountAfter(0.6), CountAfter(0.2)]);
        attached.DestoryAttachedFx(id, 500);
        // The id is free at once, while the instance itself lingers for the 500 ms: still there
        // after 0.4 s, gone after 0.6 s.
        Assert.Null(attached.GetAttachedFx(id));
        Assert.Equal([1, 0], [CountAfter(0.4), CountAfter(0.2)]);

        static int CountAfter(double seconds)
        {
            Run(seconds);
            return Effects.GetParticleCount(EFx_Static, EFxState_All);
        }
    }

    /// <summary>
    /// A visible effect would linger for the 500 ms given at its end. A hidden one must be gone
    /// after 0.1 s, since lingering detached from its actor could make it visible.
    /// </summary>
    [Theory]
    [InlineData("the effect")]
    [InlineData("the actor")]
    public void WhatIsHiddenDoesNotComeToLightWhenItEnds(string hidden)
    {
        Effects.AddCache(Loaded(EFx_User));
        var attached = AttachedFxManager.GetInstance();
        var actor = new SceneObject("actor").AddComponent<ActorInstance>();
        int id = attached.AddFxByConfEffect4Actor(new ConfEffect { fx_Name = "glow", fx_RepeatMode = 1, fx_StickMode = (int)EAttachModeType.EAttachMode_Follow }, actor);
        Run(0.1);
        if (hidden == "the effect")
            attached.SetEfectActive(id, active: false);
        else
            actor.Owner.SetActive(false);
        Run(0.1);
        attached.DestoryAttachedFx(id, 500);
        Run(0.1);
        Assert.Equal(0, Effects.GetParticleCount(EFx_Static, EFxState_All));
    }

    /// <summary>
    /// Size and alpha belong to the attachment, not to the art, so they have to be applied again
    /// whenever the art is replaced.
    /// </summary>
    [Fact]
    public void AnAreaThatFollowsKeepsItsSizeAndItsAlphaAlsoWhenItsArtComesAnew()
    {
        var attached = AttachedFxManager.GetInstance();
        var actor = new SceneObject("actor").AddComponent<ActorInstance>();
        // The parameter "6:2" gives the length and then the width, which end up as the scale (2,
        // 1, 6).
        var lane = new ConfEffect { fx_Name = "glow", fx_RepeatMode = 1, fx_StickMode = (int)EAttachModeType.EAttachMode_Follow, fx_show_type = 2, fx_show_param = "6:2" };
        int id = attached.AddFxByConfEffect4Actor(lane, actor, EFx_User);
        attached.PlayAlphaEffect(id, 0.25f);
        // On, off and on again: the second round drops the art and the third has to fetch it anew.
        foreach (bool isOff in (bool[])[false, true, false])
        {
            Effects.disableFx = isOff;
            Run(0.04);
            var fx = attached.GetAttachedFx(id)!.m_FxInstance!;
            Frames.RunUntil(() => fx.particleObj != null == !isOff);
            Run(0.04);
            // While the art is away there is no setting to read an alpha from, hence null, but the
            // root keeps its scale.
            Assert.Equal((new Vector3(2, 1, 6), isOff ? null : 0.25f), (fx.rootTrans.LocalScale, fx.fx_setting?.alphaBlock.GetFloat("_Alpha")));
        }
    }

    [Fact]
    public void AnEffectBeforeTheCameraIsThereWhenTheWorldIsBack()
    {
        var rig = new SceneObject("rig").AddComponent<CameraControl>();
        rig.mainCamera = new SceneObject("main", rig.Transform).AddComponent<Camera>();
        // The effect is attached while the world is hidden, and must find the main camera as its
        // parent even then.
        using (rig.HideWorld(EWorldRest.Camera))
        {
            var actor = new SceneObject("actor").AddComponent<ActorInstance>();
            int id = AttachedFxManager.GetInstance().AddFxByConfEffect4Actor(
                new ConfEffect { fx_Name = "glow", fx_type = (int)EEffectType.EEffect_MainCamera, fx_RepeatMode = 1 }, actor);
            Run(0.1);
            Assert.Same(rig.mainCamera.Transform, AttachedFxManager.GetInstance().GetAttachedFx(id)?.m_FxInstance?.rootTrans.Parent);
        }
    }

    [Theory]
    [InlineData(EAttachModeType.EAttachMode_Follow)]
    [InlineData(EAttachModeType.EAttachMode_UserBone)]
    public void AStaticEffectPlaysOnWhereItsActorWasTakenBack(EAttachModeType mode)
    {
        var attached = AttachedFxManager.GetInstance();
        var actor = new SceneObject("actor").AddComponent<ActorInstance>();
        actor.trans.Position = Vector3.UnitX;
        // The 5000 ms keep the effect from ending by itself during the test.
        int id = attached.AddFxByConfEffect4Actor(new ConfEffect { fx_Name = "glow", is_static = true, fx_StickMode = (int)mode, fx_Duration = 5000 }, actor);
        Run(0.05);
        ActorManager.GetInstance().RemoveActorInstance(actor);
        // Moves the returned actor as its next user would. The effect must stay at the old place
        // in both attachment modes.
        actor.trans.Position = new Vector3(9);
        Run(0.05);
        Assert.Equal(Vector3.UnitX, attached.GetAttachedFx(id)?.m_FxInstance?.rootTrans.Position);
    }

    /// <summary>
    /// This effect is placed directly below the actor's transform, so taking the actor back has to
    /// detach it without ending it or moving it.
    /// </summary>
    [Fact]
    public void AnEffectBelowAnActorDoesNotGoToTheNextOne()
    {
        Effects.AddCache(Loaded(EFx_User));
        var actor = new SceneObject("actor").AddComponent<ActorInstance>();
        actor.trans.Position = Vector3.UnitX;
        ScreenPromptManager.GetInstance().PlaySceneFx("glow", actor.trans);
        ActorManager.GetInstance().RemoveActorInstance(actor);
        actor.trans.Position = new Vector3(9);
        Assert.Equal([Vector3.UnitX], Effects.GetFxInstanceList(EFx_Scene)!.Select(fx => fx.rootTrans.Position));
    }

    private static FxInstance Take(EFxType kind) => Effects.GetFxInstance("glow", kind)!;

    private static FxInstance Loaded(EFxType kind)
    {
        var fx = Take(kind);
        Frames.RunUntil(() => fx.isLoaded);
        return fx;
    }

    /// <summary>
    /// Steps whole frames of 0.02 s until the time has passed, so 0.05 s takes three. The managers
    /// are advanced by hand after each frame, and the switches and caps are applied last, to the
    /// state that the others have just left.
    /// </summary>
    private static void Run(double seconds)
    {
        const float Step = 0.02f;
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            FrameLoop.RunFrame(Step);
            ComponentPoolManager.GetInstance().DoUpdate(Step);
            AttachedFxManager.GetInstance().OnUpdate(Step);
            SceneDynamicFxManager.GetInstance().OnUpdate(Step);
            Effects.UpdateAllDisable();
        }
    }
}
