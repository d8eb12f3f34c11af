/*
 * Tests how a character's view is put together from skeleton, parts, materials and clips that load
 * over several frames. Most tests ask something of a view before, during or after loading, let
 * frames run through Built, Build or Frames, and then look at the model that came of it. UsedKeys
 * tells which resources are still held, so it shows whether views give back what they took. Views
 * and models are pooled, and several tests depend on getting the same object again.
 */
using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using static Client.Actor.EActorElementType;
using static Tests.ActorFixture;

namespace Tests;

public sealed class ActorAssemblyTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of this class for each test, so each gets a fixture of its own,
    /// disposed after it.
    /// </summary>
    private readonly ActorFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    private static ActorElementInfo Element(string mesh, string material = "") => new() { meshName = mesh, matName = material };

    [Fact]
    public void PartsAreBoundByNameAndWhatIsMissingLeavesTheRestStanding()
    {
        var look = Look(hair: "no_such_hair");
        look.SetMeshElementInfo(EActorElement_Weapon, "blade");
        var view = Build(look);

        Assert.Equal(EActorResLoadType.EActorResLoad_Success, view.actorResLoadType);
        // The bone in the middle is not in the skeleton: its place stays empty, so the others keep
        // their index, and the load still counts as a success.
        Assert.Equal([view.GetBoneByName("hand"), null, view.GetBoneByName("hip")], Part(view, "body").Bones);
        Assert.Null(view.actorObj!.Transform.Find("hair"));
        // It is the weapon's grip, not its root, that has to lie on the hand in both place and
        // rotation.
        Transform hand = view.GetBoneByName("hand"), grip = hand.Find("weapon/grip")!;
        Assert.True(Vector3.Distance(hand.Position, grip.Position) < 1e-4f && hand.Rotation.IsCloseTo(grip.Rotation));
    }

    [Fact]
    public void AMissingSkeletonFailsOnceAndHoldsNothing()
    {
        var look = Look();
        look.actorBone = "no_such_skeleton";
        var view = Actors.GetCharacterInstance(look);
        // Collects each call, so the check below fails on a second report as well as on a wrong
        // one.
        List<bool> told = [];
        view.AddLoadedCallback(told.Add);
        Built(view);
        // Time for a repeated report or a late load to show up.
        Frames.RunSeconds(0.2);

        Assert.Equal([false], told);
        Assert.Empty(UsedKeys);

        // Asking to show the view again must not turn the failed load into a complete one.
        view.ChangeShowState(isFake: false);
        Assert.False(view.IsLoadActorResComplete());
    }

    [Fact]
    public void WhatWasAskedBeforeTheModelExistedIsDoneToIt()
    {
        // The pouch has its model already, while the view it is hung on has no bones yet.
        var pouch = Built(Actors.GetItemInstance("pouch"));
        var view = Actors.GetCharacterInstance(Look());
        var lamp = new SceneObject("lamp").Transform;
        view.SetLogicScale(2);
        view.PlayAnimation("c1");
        view.QueueAnimation("c2");
        view.SetElementMatColorList(EActorElement_Body, [new Color(1, 0, 0)]);
        view.SetElementActive(EActorElement_Hair, active: false);
        view.SetPartBoneScale(1, 1.5f);
        view.AttachActorInstance(pouch, "hand", Vector3.Zero);
        view.PlayAlphaEffect(0.5f);
        // False because there is no hand yet. The lamp is hidden meanwhile and appears on the bone
        // once the model stands.
        Assert.False(view.AttachObjcetByBoneName(lamp, "hand", isFollow: true, Vector3.UnitY, immediately: false, local_offset: true));
        Assert.False(lamp.Owner.IsActive);
        Built(view);
        Frames.RunSeconds(0.3);

        var cloth = Part(view, "body").Material!;
        // One colour was given, so only the first dye is switched on: its flag is 1 and the second
        // stays 0.
        Assert.Equal((0.5f, new Color(1, 0, 0), 1f, 0f),
            (cloth.GetFloat("_Alpha"), cloth.GetColor("_DyeColor1"), cloth.GetFloat("_DYE_GRAY_VLUE1"), cloth.GetFloat("_DYE_GRAY_VLUE2")));
        Assert.Equal(0.5f, pouch.actorObj!.GetComponent<Renderer>()!.Material!.GetFloat("_Alpha"));
        Assert.Equal((view.GetBoneByName("hand"), Vector3.UnitY), (lamp.Parent, lamp.LocalPosition));
        // The factor of 1.5 widens the head along x and z and leaves its height at 1, apart from
        // the scale of 2 on the whole model.
        Assert.Equal((new Vector3(2), new Vector3(1.5f, 1, 1.5f)), (view.actorObj!.Transform.LocalScale, view.GetBoneByName("Bip001 Head").LocalScale));
        Assert.False(Part(view, "hair").Owner.IsActive);
        // After 0.3 seconds the first clip still shows and the queued one waits; one more second
        // carries it past the end.
        Assert.Equal(1, Shown(view));
        Frames.RunSeconds(1);
        Assert.Equal(2, Shown(view));
    }

    [Fact]
    public void OnePartIsExchangedAndTheOthersStay()
    {
        var view = Build();
        var body = Part(view, "body");
        // Overtaken by the next request before any frame has run, so the face must never arrive.
        // The old hair stays on until the new one is loaded.
        view.ChangeElementRes(EActorElement_Hair, Element("face"));
        view.ChangeElementRes(EActorElement_Hair, Element("braid", "silk"));
        Assert.Equal("curls", Part(view, "hair").Mesh!.Name);
        Built(view);

        Assert.Same(body, Part(view, "body"));
        Assert.Equal(("braid", "silk"), (Part(view, "hair").Mesh!.Name, Part(view, "hair").SharedMaterial!.Name));
        // Neither the replaced curls nor the overtaken face may still be held.
        Assert.Equal(["braid", "coat"], ActorMeshResManager.GetInstance().GetActiveActorResKeyList().Order());
    }

    [Fact]
    public void AFakeViewLoadsNothingAndCatchesUpWhenShown()
    {
        var view = Actors.GetCharacterInstance(Look(), isFake: true);
        // False since nothing can play yet, but the name is remembered: the view plays c2 once it
        // is shown and built.
        Assert.False(view.PlayAnimation("c2"));
        Frames.RunSeconds(0.2);
        Assert.Empty(UsedKeys);
        view.ChangeShowState(isFake: false);
        Assert.Equal("c2", Built(view).GetCurPlayAnimationName());

        view.ChangeShowState(isFake: true);
        view.PlayAnimation("c1");
        view.ChangeShowState(isFake: false);
        // The model exists from the first showing, so the clip is right at once, without waiting
        // for a load.
        Assert.Equal("c1", view.GetCurPlayAnimationName());

        view.ChangeShowState(isFake: true);
        view.ChangeElementRes(EActorElement_Hair, Element("braid"));
        view.ChangeElementRes(EActorElement_Body, Element("gown"));
        // The colour is set while the gown is only asked for, and has to reach the gown and not
        // the coat it replaces.
        view.SetElementMatColor(EActorElement_Body, new Color(1, 0, 0));
        view.ChangeShowState(isFake: false);
        Assert.Equal("braid", Part(Built(view), "hair").Mesh!.Name);
        Assert.Equal(new Color(1, 0, 0), Part(view, "body").Material!.GetColor("_DyeColor1"));
    }

    [Fact]
    public void AModelThatComesLaterIsAsFrozenAndDeadAsItsView()
    {
        var view = Actors.GetCharacterInstance(Look());
        // Despite the delay of 9 the model has to be grey as soon as it is built, so the effect
        // must be applied to a model that arrives after it was asked for.
        view.PlayDieEffect(1, delay: 9, duration: 1, reverse: false);
        view.PauseAnimation(pause: true);
        Built(view);
        Assert.Equal((1f, false), (Part(view, "body").Material!.GetFloat("_GrayFactor"), view.animator!.Enabled));
    }

    /// <summary>
    /// Two ways for the clip to come too late. With true the model is built below an inactive stage
    /// and then paused; with false it is paused before it is built, and its look lists only c1, so
    /// c2 has to be fetched separately.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFrozenModelHoldsItsClipAlsoIfThatLoadsLateOrTheModelWasAway(bool isAway)
    {
        var stage = new SceneObject("stage");
        stage.SetActive(!isAway);
        var look = Look();
        look.actorAnimationList = isAway ? ["c2"] : ["c1"];
        var view = Actors.GetCharacterInstance(look);
        view.trans.SetParent(stage.Transform, keepWorldPlace: false);
        view.PlayAnimation("c2", crossFadeTime: 200);
        if (isAway)
            Built(view);
        view.PauseAnimation(pause: true);
        Built(view);
        stage.SetActive(true);
        // A disabled animator moves nothing by itself, so the pose of c2 must be set in spite of
        // the pause; waiting for it shows that it was.
        Frames.RunUntil(() => Shown(view) == 2);
        Assert.False(view.animator!.Enabled);
    }

    [Fact]
    public void WhatIsPutOnLaterLooksLikeTheRest()
    {
        var view = Build();
        view.SetMaxAlpha(0.5f);
        view.ChangeMaterial(new Material("World/Lit") { Name = "ghost" });
        // One pouch has its model when it is attached, the other gets it afterwards; both must
        // take on the replacement material and the limit of alpha.
        ItemInstance built = Built(Actors.GetItemInstance("pouch")), loading = Actors.GetItemInstance("pouch");
        view.AttachActorInstance(built, "hand", Vector3.Zero);
        view.AttachActorInstance(loading, "hand", Vector3.Zero);
        Assert.All([built, Built(loading)],
            pouch => Assert.Equal(("ghost", 0.5f), (pouch.actorObj!.GetComponent<Renderer>()!.SharedMaterial!.Name, pouch.GetMaxAlpha())));
    }

    [Fact]
    public void TheNextUserOfAViewAndItsPartsFindsNothingOfTheLastOne()
    {
        var first = Actors.GetCharacterInstance(Look());
        // Set before there is a model, unlike the one for the hand further down, so both ways of
        // changing a bone have to be undone.
        first.SetAttachBoneParam("hip", Vector3.One, Vector3.Zero, Vector3.One);
        // Kept to prove below that the second user gets these very objects; with new ones the
        // other checks would say nothing.
        var (model, body) = (Built(first).actorObj, Part(first, "body"));
        Frames.RunSeconds(0.1);
        first.SetElementMatColor(EActorElement_Body, new Color(1, 0, 0));
        first.SetPartBoneScale(1, 2);
        first.SetAttachBoneParam("hand", Vector3.Zero, Vector3.Zero, new Vector3(3));
        first.PlayDieEffect(1, 0.1f, 0.5f, reverse: false);
        first.PlayHitBlinkEffect(Color.White, 1);
        first.ChangeMaterial(new Material("World/Lit"));
        first.PauseAnimation(true);
        Actors.RemoveActorInstance(first);
        Frames.RunSeconds(0.1);

        var second = Build();
        second.PlayAddColorEffect(Color.Grey);
        second.PlayAnimation("c1");
        // Outlasts the 0.1 + 0.5 of the first user's die effect, so that a leftover of it would
        // have shown by now.
        Frames.RunSeconds(1.2);
        Assert.Equal((first, model, body), (second, second.actorObj, Part(second, "body")));
        var cloth = body.Material!;
        // The grey was asked for by the second user and must survive, while dye, dissolving and
        // the replaced material of the first are gone.
        Assert.Equal(("coat", 0f, 0f, Color.Grey),
            (cloth.Name, cloth.GetFloat("_DYE_GRAY_VLUE1"), cloth.GetFloat("_DissolveThreshold"), cloth.GetColor("_AddColor")));
        Assert.Equal((Vector3.One, Vector3.One), (second.GetBoneByName("hand").LocalScale, second.GetBoneByName("Bip001 Head").LocalScale));
        Assert.Equal(Vector3.UnitX, second.GetBoneByName("hip").LocalPosition);
    }

    [Fact]
    public void WingsThatWereKeptStillSwingForTheirNextWearer()
    {
        CharacterInstance Wear(int swing)
        {
            var wings = Actors.GetSimpleCharacterInstance(Beast());
            wings.changeDynamicBoneRoot = swing;
            return Built(wings);
        }

        // The spring is added by hand to a model that is already built, so the pool hands it on
        // with the model.
        var wings = Wear(swing: -1);
        var feathers = wings.GetBoneByName("hand").Owner.AddComponent<SpringBone>();
        wings.actorObj!.AddComponent<DynamicBoneRoot>();
        // The kept model is worn twice more: with 0 its spring must rest, and with -1 it must
        // swing again, so switching it off may not last beyond one wearer.
        foreach (var (swing, swings) in ((int, bool)[])[(0, false), (-1, true)])
        {
            Actors.RemoveActorInstance(wings);
            Frames.RunSeconds(0.1);
            wings = Wear(swing);
            // Being below the new view proves that this is the same model, taken from the pool.
            Assert.Equal((true, swings), (feathers.Transform.IsBelow(wings.trans), feathers.Enabled));
        }
    }

    [Fact]
    public void TheDyeComesBackWithTheOwnMaterial()
    {
        var view = Build();
        // Dyed before the material is replaced; the colour has to return with the coat's own
        // material although the ghost was shown in between.
        view.SetElementMatColorByPart(EActorElement_Body, 2, Color.Grey);
        view.ChangeMaterial(new Material("World/Lit") { Name = "ghost" });
        Assert.Equal("ghost", Part(view, "body").Material!.Name);
        view.ClearChangeMaterial();
        Assert.Equal(Color.Grey, Part(view, "body").Material!.GetColor("_DyeColor2"));
    }

    [Fact]
    public void AFakeViewKeepsItsDyeAndItsReplacementMaterialUntilItIsShown()
    {
        // Nothing is loaded for a fake view, so both wishes can only be stored, and have to be
        // applied in the right order when the model comes.
        var view = Actors.GetCharacterInstance(Look(), isFake: true);
        view.SetElementMatColorByPart(EActorElement_Body, 2, Color.Grey);
        view.ChangeMaterial(new Material("World/Lit") { Name = "ghost" });
        view.ChangeShowState(isFake: false);
        Assert.Equal("ghost", Part(Built(view), "body").Material!.Name);
        view.ClearChangeMaterial();
        Assert.Equal(Color.Grey, Part(view, "body").Material!.GetColor("_DyeColor2"));
    }

    [Fact]
    public void ANewMaximumOfAlphaReachesWhatIsAttached()
    {
        var view = Build();
        var pouch = Built(Actors.GetItemInstance("pouch"));
        view.AttachActorInstance(pouch, "hand", Vector3.Zero);
        view.SetMaxAlpha(0.5f);
        // Asks for full alpha, but the maximum of 0.5 set before caps it, and the cap has to reach
        // the attached pouch too.
        view.PlayAlphaEffect(1, force: true);
        Assert.Equal(0.5f, pouch.actorObj!.GetComponent<Renderer>()!.Material!.GetFloat("_Alpha"));
    }

    [Fact]
    public void ACarrierReturnsWhatItCarriesButNotAViewThatServesAnotherByNow()
    {
        var carrier = Build();
        ItemInstance kept = Actors.GetItemInstance("pouch"), early = Actors.GetItemInstance("pouch");
        carrier.AttachActorInstance(kept, "hand", Vector3.Zero);
        carrier.AttachActorInstance(early, "hand", Vector3.Zero);
        // Returned on its own while it hangs on the carrier, and then handed out again below: the
        // same object now serves someone else.
        Actors.RemoveActorInstance(early);
        Frames.RunSeconds(0.1);
        Assert.Same(early, Actors.GetItemInstance("pouch"));

        Actors.RemoveActorInstance(carrier);
        // The carrier returns what is still its own and must leave the other alone, or a pouch in
        // use would lie in the pool.
        Assert.Equal((true, false), (kept.isInPool, early.isInPool));
    }

    [Fact]
    public void AViewMayBeReturnedByItsLoadedCallbackOrDestroyedWithItsParent()
    {
        var returned = Actors.GetCharacterInstance(Look());
        // The view is returned in the midst of its own report, so the code that makes this call
        // has to cope with a view that is gone afterwards.
        returned.AddLoadedCallback(_ => Actors.RemoveActorInstance(returned));
        Frames.RunUntil(() => returned.isInPool);
        Assert.Empty(UsedKeys);

        var stage = new SceneObject("stage");
        Build().trans.SetParent(stage.Transform, keepWorldPlace: false);
        // Here nobody returns the view; its destruction alone has to give the resources back.
        stage.DestroyNow();
        Assert.Empty(UsedKeys);
        // A new view still gets its body, so nothing destroyed was left behind for reuse.
        Assert.NotNull(Part(Build(), "body"));
    }

    /// <summary>
    /// The seed fixes the whole sequence, so a failing case can be repeated exactly.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverIsChangedOrCancelledHalfWayEveryResourceIsGivenBackOnce(int seed)
    {
        var random = new Random(seed);
        string Pick(params string[] choices) => choices[random.Next(choices.Length)];
        CharacterResInfo AnyLook() => Look(Pick("coat", "gown"), Pick("curls", "braid", "coat"), Pick("", "silk"));
        // Stays untouched through all steps. Its keys are what must remain in use once the other
        // views are returned.
        Build();
        var witnessKeys = UsedKeys;
        var views = Enumerable.Range(0, 3).Select(_ => Actors.GetCharacterInstance(AnyLook())).ToArray();
        for (int step = 0; step < 400; step++)
        {
            // A reference into the array, so that the new view in case 6 takes the place of the
            // returned one.
            ref var view = ref views[random.Next(views.Length)];
            // Cases 7 and 8 fall to the default: about two steps in nine let 0.05 to 0.2 seconds
            // pass, so most changes hit a view that is still loading.
            switch (random.Next(9))
            {
                case 0: view.ChangeActorRes(AnyLook()); break;
                case 1: view.ChangeActorRes(Beast()); break;
                case 2: view.ChangeElementRes(EActorElement_Hair, Element(Pick("curls", "braid", "coat", ""), Pick("", "silk"))); break;
                // Hides the view in one of three draws on average and shows it in the others.
                case 3: view.ChangeShowState(isFake: random.Next(3) == 0); break;
                case 4: view.PlayAnimation($"c{random.Next(ClipCount)}"); break;
                case 5: Actors.ClearAllUselessRes(returnLogin: false); break;
                case 6:
                    Actors.RemoveActorInstance(view);
                    view = Actors.GetCharacterInstance(AnyLook());
                    break;
                default: Frames.RunSeconds(0.05 * random.Next(1, 5)); break;
            }
            // A view without a model passes; one with a model must have it below itself, after
            // each single step.
            Assert.All(views, each => Assert.True(each.actorObj?.Transform.IsBelow(each.trans) ?? true, "a view points at a model that it has given back"));
        }
        foreach (var view in views)
        {
            // A view may have ended hidden, and a hidden one would not finish loading.
            view.ChangeShowState(isFake: false);
            Assert.True(Built(view).actorObj!.IsActive);
            Actors.RemoveActorInstance(view);
        }
        Assert.Equal(witnessKeys, UsedKeys);
        // Only the coat of the witness is left in use, however many the steps have taken.
        Assert.Single(ActorMeshResManager.GetInstance().GetActiveActorResList("coat")!);

        // The other views are in the pool by now, so the search finds the witness.
        Actors.RemoveActorInstance(SceneObject.FindComponent<CharacterInstance>());
        // Loads that were cancelled may still be running; the managers are cleared only once none
        // is left.
        Frames.RunUntil(() => LoadingTaskManager.GetInstance().ActiveCount == 0);
        Actors.ClearAllUselessRes(returnLogin: true);
        Assert.All(ActorResManagers.Kinds, kind => Assert.Empty(ActorResManagers.Of(kind).GetActorResTemplatekeyList()));
        // Inactive objects are included because what lies in a pool would otherwise go unseen.
        Assert.Empty(SceneObject.FindComponents<ActorInstance>(includeInactive: true));
        Assert.Empty(SceneObject.FindComponents<SkinnedRenderer>(includeInactive: true));
    }
}
