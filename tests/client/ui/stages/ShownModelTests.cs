/*
 * Follows models from loading to their return to the pool, as they are held by HeldModel,
 * SolenUIAvatar and UIModel. Models load over several frames, so the tests start something, run
 * frames until a condition holds and then look at the result. ActorFixture supplies the actors and
 * TableFixture the creature and mount rows that the ids refer to. Several tests end by checking
 * that nothing is left in use.
 */
using System.Numerics;
using Client.UI;
using Engine;

namespace Tests;

public sealed class ShownModelTests : IDisposable
{
    /// <summary>
    /// Keys of the rows below. Both lead to the prefab "beast", but the mount has scale 2 and the
    /// creature scale 1.
    /// </summary>
    private const int Beast = 5, Steed = 1;

    private readonly ActorFixture _actors = new();
    private readonly TableFixture _tables = new("""
        CfgCreatureSheet 5 { client_info { art_id: 5 } }
        CfgCreatureArtSheet 5 { prefab_name: "beast" animator_name: "clips" scale: 1 animation_info { name: "c0" } }
        CfgMountSheet 1 {
          stage { stage_lv: 0 client_id: 1 }
          client_info_list { id: 1 prefab_name: "beast" animator_name: "clips" scale: 2 mount_stickbone: "hip" ui_scene_user_ani: "c0" animation_info { name: "c0" } }
        }
        """);

    public void Dispose()
    {
        _tables.Dispose();
        _actors.Dispose();
    }

    [Fact]
    public void AModelThatWentBackWithItsCarrierIsLeftToItsNextUser()
    {
        var (carrier, carried) = (ActorFixture.Build(), ActorFixture.Build());
        var held = new HeldModel();
        held.Hold(carried);
        carrier.AttachActorInstance(carried, "hip", Vector3.Zero);
        ActorFixture.Actors.RemoveActorInstance(carrier);
        // Builds until the pool gives the same instance to somebody new. From here on the old
        // holder has no right to it, so its Release must not send it back.
        Frames.RunUntil(() => ActorFixture.Build() == carried);

        held.Release();

        Assert.False(carried.isInPool);
    }

    [Fact]
    public void EveryStepThatWaitsForAModelRuns()
    {
        var held = new HeldModel();
        held.Hold(ActorFixture.Actors.GetCharacterInstance(ActorFixture.Look()));
        string steps = "";
        held.WhenLoaded(_ => steps += "treasure ");
        held.WhenLoaded(_ => steps += "material");

        // The wait ends as soon as one step has run, so the check also demands that both run
        // together, in the order in which they were added.
        Frames.RunUntil(() => steps.Length > 0);

        Assert.Equal("treasure material", steps);
    }

    [Fact]
    public void APortraitKeepsItsRiderWhenTheMountChangesAndGivesAllBackWhenDisabled()
    {
        var portrait = new SceneObject("portrait").AddComponent<SolenUIAvatar>();
        portrait.ShowNpcAvatar(Beast, attachFx: false, callBack: null, "c0");
        var rider = ActorFixture.Built(portrait.actorInstance!);
        int mounted = 0;

        // The two callbacks add different amounts, so the wait below ends on the second mount
        // whether or not the first one, removed at once, still reports: the sum is then 1 or 11.
        portrait.AddPlayerMountAvatar(Steed, 0, userAlpha: 1, () => mounted += 10);
        portrait.RemoveExtraInstance();
        portrait.AddPlayerMountAvatar(Steed, 0, userAlpha: 1, () => mounted++);
        Frames.RunUntil(() => mounted % 10 == 1);
        Assert.Same(rider, portrait.actorInstance);
        // The mount has scale 2, so the rider is scaled by 1 / 2 and keeps its size on the stage.
        Assert.Equal(0.5f, rider.GetActorScale());

        // Disabling the portrait is enough to return the rider and the mount, without any call to
        // clear it.
        portrait.Owner.SetActive(false);
        Assert.True(rider.isInPool);
        Assert.Empty(ActorFixture.UsedKeys);
    }

    [Fact]
    public void APortraitThatIsClearWhileItLoadsComesWithItsFirstAlpha()
    {
        var portrait = new SceneObject("portrait").AddComponent<SolenUIAvatar>();
        portrait.ShowNpcAvatar(Beast, attachFx: false, callBack: null, "c0");
        // The model isn't built yet, so the portrait has to remember the alpha and apply it on
        // arrival. At 0 the model's object is inactive, and at 1 it is active again.
        portrait.SetAlpha(0);
        var model = ActorFixture.Built(portrait.actorInstance!);
        Assert.False(model.Owner.ActiveSelf);
        portrait.SetAlpha(1);
        Assert.True(model.Owner.ActiveSelf);
    }

    [Fact]
    public void ATurnEndsWithItsModel()
    {
        var portrait = new SceneObject("portrait").AddComponent<SolenUIAvatar>();
        portrait.SetRotate(true);
        portrait.ShowNpcAvatar(Beast, attachFx: false, callBack: null, "c0");
        ActorFixture.Built(portrait.actorInstance!);
        portrait.SetAvatarRotate(angle: 180, time: 1);
        // Waits until the turn is clearly under way but not over, in steps of a tenth of a second.
        Frames.RunUntil(() => portrait.actorInstance!.trans.LocalEulerAngles.Y > 30, frameTime: 0.1);

        portrait.ShowNpcAvatar(Beast, attachFx: false, callBack: null, "c0");
        var next = ActorFixture.Built(portrait.actorInstance!);
        // Two seconds are longer than the turn of one second would have lasted, so a turn that
        // went on would have moved the new model.
        Frames.RunSeconds(2);

        Assert.Equal(0, next.trans.LocalEulerAngles.Y);
    }

    [Fact]
    public void ARiderAndItsMountTurnTogether()
    {
        var portrait = new SceneObject("portrait").AddComponent<SolenUIAvatar>();
        portrait.SetRotate(true);
        portrait.ShowNpcAvatar(Beast, attachFx: false, callBack: null, "c0");
        var rider = ActorFixture.Built(portrait.actorInstance!).trans;
        bool isMounted = false;
        portrait.AddPlayerMountAvatar(Steed, 0, userAlpha: 1, () => isMounted = true);
        Frames.RunUntil(() => isMounted);
        // Taken once the rider sits. The turn must go through the mount, which leaves this local
        // rotation as it is while the rider's angle in the world changes.
        var seated = rider.LocalRotation;

        portrait.SetAvatarRotate(angle: 90, time: 0.2f);
        Frames.RunUntil(() => MathF.Abs(rider.EulerAngles.Y - 90) < 0.1f);
        // No frame runs before the check, so the angle has to be reached at once in spite of the
        // given time.
        portrait.SetAngleYRotation(180, time: 1);
        Assert.Equal((seated, 180), (rider.LocalRotation, MathF.Round(rider.EulerAngles.Y)));
    }

    [Fact]
    public void AModelInAPanelFadesOutAndInAgain()
    {
        var widget = new SceneObject("model").AddComponent<UIModel>();
        widget.ShowModelByNpcID(Beast, "c0", afx_id: 0);
        var model = ActorFixture.Built(widget.actorInstance!);

        widget.PlayDisappearAlpha();
        // Meeting a value in the middle proves that the model fades and doesn't vanish at once.
        // Short frames keep the fade from jumping over that range.
        Frames.RunUntil(() => model.alpha_val is > 0.3f and < 0.7f, frameTime: 0.1);
        Frames.RunUntil(() => model.alpha_val == 0, frameTime: 0.1);
        widget.PlayAppearAlpha(forcePlay: false);
        Frames.RunUntil(() => model.alpha_val == 1, frameTime: 0.1);

        // Asked for twice before its first frame.
        widget.PlayAppearAlpha(forcePlay: true);
        widget.PlayAppearAlpha(forcePlay: false);
        Frames.RunUntil(() => model.alpha_val == 1, frameTime: 0.1);

        widget.Owner.DestroyNow();
        // Destroying the widget may destroy the model or pool it. Either will do, as long as no
        // resource stays in use.
        Assert.True(!model.IsAlive() || model.isInPool);
        Assert.Empty(ActorFixture.UsedKeys);
    }
}
