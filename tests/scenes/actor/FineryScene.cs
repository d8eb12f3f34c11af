/*
 * Dresses a player in wings, wreath, treasure, tail and follower, and checks that these survive
 * fading, new hair, a shared mount and running over different ground. Steps plays the parts in a
 * fixed order, and the clothes put on in DressUp are still worn in the later ones, so it has to
 * come first. Server bots serve as the other players: they are spawned on the server, awaited on
 * the client and removed again. The last part compares the number of models before and after hasty
 * departures to find any left behind.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Window;
using Solen.Common;

namespace Watched;

/// <summary>
/// The player dresses up, changes her hair, runs over stone, sand and water with her followers behind her, and rides with a passenger.
/// Others leave while their things still load.
/// </summary>
public sealed class FineryScene : ClientScene
{
    private const int Training = 1003;
    private const int Deer = 1, Carp = 2, MistWings = 2, Wreath = 1, Lantern = 1, FoxTail = 2;
    /// <summary>
    /// Height used for each position in this scene, for the player as well as for the bots.
    /// </summary>
    private const float Floor = 10;
    /// <summary>
    /// Angles in radians: 1.5 times pi is about 4.71, or 270 degrees.
    /// </summary>
    private const float East = 0, South = 1.5f * MathF.PI;

    /// <summary>
    /// Fixes how long a counted frame lasts: the 20 frames in Step are about 0.67 seconds, and the
    /// 8 in LeaveWhileLoading about 0.27.
    /// </summary>
    public override double FrameTime => 1 / 30.0;

    private static EntityManager Entities => EntityManager.GetInstance();

    /// <summary>
    /// Inactive models are included, so one that is merely hidden still counts as left behind. The
    /// list is gathered anew on each read.
    /// </summary>
    private static List<ActorInstance> ViewsInUse => ActorManager.GetInstance().rootTransform.Owner.GetComponentsInChildren<ActorInstance>(includeInactive: true);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        CameraControl.instance!.SetViewDistance(4.5f);
        yield return DressUp();
        yield return WatchWings();
        yield return ChangeHair();
        yield return RideWithPassenger();
        yield return Step("stone", x: 59.5f, sounds: [2901, 2906, 2907], effect: null);
        yield return Step("sand", x: 65.3f, sounds: [2902, 2908, 2909], effect: "fx_step_dust");
        yield return Step("water", x: 77, sounds: [2903, 2910, 2911], effect: "fx_step_splash");
        yield return LeaveWhileLoading();
    }

    /// <summary>
    /// Used for the local player and for the short-lived bots, so that both have the same things
    /// loading.
    /// </summary>
    private static void Dress(CharacterEntity player)
    {
        player.wingModule!.ChangeWing(MistWings);
        player.headDressMoudle!.ChangeHeadDress(Wreath);
        player.qiBaoModule!.ChangeQiBao(Lantern, MistWings);
        player.GetPartDressModule(1)!.ChangePartDress(FoxTail);
        player.SetFollow(Carp, stageLv: 1, silence: false);
    }

    /// <summary>
    /// Compares the parent of the rider's model with the bone itself, so standing close to the seat
    /// is not enough.
    /// </summary>
    private static bool Sits(CharacterEntity rider, ActorInstance mount, string bone) => rider.entityDisplay.ActorInstance!.trans.Parent == mount.GetBoneByNameEx(bone);

    /// <summary>
    /// Looks up the models at each poll, so those that appear during the wait are awaited too.
    /// Fakes are passed over.
    /// </summary>
    private IEnumerator AllLoaded() => Watch.Require(() => ViewsInUse.TrueForAll(view => view.isFake || view.IsLoadActorResComplete()), "all models should load");

    private IEnumerator GoTo(float x, float z, float facing)
    {
        User.ForceResetPostion(new Vector3(x, Floor, z), facing, isInitAngle: true);
        // The jump above is made on the client, so a report is forced to let the server know the
        // new place before anything is spawned or checked there.
        User.SendMoveReport(force: true);
        yield return Watch.Seconds(0.4);
    }

    private IEnumerator DressUp()
    {
        yield return GoTo(50, 24, South);
        Dress(User);
        User.huoyueduModule!.ChangeHuoyueduFxID(1);
        yield return AllLoaded();
        yield return Watch.Seconds(1.2);
        yield return Watch.Picture("dressed");
    }

    private IEnumerator WatchWings()
    {
        // Held through the whole cycle, so the waits below follow one and the same instance.
        var wings = User.wingModule!.wingInstance!;
        // The four waits run one after the other and so also prove the order: below half alpha,
        // inactive, active with the born clip, then full alpha with the stand clip.
        yield return Watch.Until(() => wings.alpha_val < 0.5f, "the wings should fade");
        yield return Watch.Picture("wings-fading");
        yield return Watch.Until(() => !wings.Owner.ActiveSelf, "and go");
        yield return Watch.Until(() => wings.Owner.ActiveSelf && wings.IsAnimationPlaying("born"), "and come back with their born clip");
        yield return Watch.Until(() => wings.alpha_val == 1 && wings.IsAnimationPlaying("stand"), "and then stand in full");
    }

    private IEnumerator ChangeHair()
    {
        // Kept from before the change, to show afterwards that the same wreath was moved to the
        // new model and not replaced by another.
        var wreath = User.headDressMoudle!.HeadDressInstance!;
        User.ChangeFashion(0, [1002, 2003, 3001]);
        yield return AllLoaded();
        yield return Watch.Seconds(0.3);
        Watch.Check(User.headDressMoudle.HeadDressInstance == wreath && wreath.trans.Parent == User.GetBoneByName("crown") && wreath.Owner.IsActive,
            "the wreath should still be on her head");
        // The offset depends on the hair: 0.02 up is the place that belongs to the hair just put
        // on.
        Watch.Check(wreath.trans.LocalPosition.IsCloseTo(new Vector3(0, 0.02f, 0)), "at the height for her new hair");
        yield return Watch.Picture("new-hair");
    }

    private IEnumerator RideWithPassenger()
    {
        var bot = Server.World.SpawnBot(Me.Scene!, "Passenger", new Vector3(52, Floor, 24));
        // An entity can exist as a fake first, so the wait also asks for its real form before the
        // passenger is dressed.
        yield return Watch.Require(() => Entities.GetEntity(bot.Id) is { isUseFake: false }, "the passenger should come");
        var passenger = Entities.GetEntity<PlayerEntity>(bot.Id)!;
        passenger.wingModule!.ChangeWing(MistWings);
        yield return GoTo(50, 24, East);
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRiding, "the ride key should call the deer");
        passenger.SetMultiMountRide(User.entityID, "pillion", change_data: true);
        yield return AllLoaded();
        yield return Watch.Seconds(1);

        var deer = User.mountModule!.mountInstance!;
        Watch.Check(User.isRealRiding && Sits(User, deer, "seat") && Sits(passenger, deer, "pillion"), "both should sit on the deer");
        // The wings are still there but inactive, which is why they can come back below without
        // loading again.
        Watch.Check(!User.wingModule!.wingInstance!.Owner.IsActive && !passenger.wingModule.wingInstance!.Owner.IsActive, "the deer allows no wings");
        yield return Watch.Picture("riding");

        Input.FeedKey(Key.W, true);
        yield return Watch.Seconds(0.8);
        // She starts at Z 24, so passing 27 within 0.8 seconds needs more than 3 units of
        // movement; the clip alone would not show that the deer gets anywhere.
        Watch.Check(deer.IsAnimationPlaying("run") && User.position.Z > 27, "the deer should run");
        Watch.Check(Vector3.Distance(passenger.position, User.position) < 1, "and take the passenger along");
        // The ride goes towards greater Z, so a follower behind her has a smaller Z, here by more
        // than 1.
        Watch.Check(User.followMountMoudle!.mountInstance!.trans.Position.Z < User.position.Z - 1, "the carp should trail behind");
        Watch.Check(User.qiBaoModule!.QibaoInstance!.trans.Position.Z < User.position.Z - 1, "and the lantern");
        yield return Watch.Picture("trailing");
        Input.FeedKey(Key.W, false);

        // The passenger gets off while the deer is still there; the key tap below then sends the
        // mount away.
        passenger.SetMultiMountRest(User.entityID, change_data: true);
        Watch.Check(passenger.wingModule.wingInstance!.Owner.IsActive, "who gets off should have wings again");
        yield return Watch.Tap(Key.R);
        Server.World.Remove(bot);
        User.huoyueduModule!.ChangeHuoyueduFxID(0);
        yield return Watch.Seconds(0.3);
        Watch.Check(Vector3.Distance(User.trans!.Position, User.position) < 0.01f && User.wingModule.wingInstance!.Owner.IsActive, "she should stand with her wings");
    }

    /// <summary>
    /// Runs over one kind of ground and checks its tag, its sound and its effect. One of the given
    /// sounds is enough, and a null effect means that no step effect may exist at all.
    /// </summary>
    private IEnumerator Step(string ground, float x, int[] sounds, string? effect)
    {
        yield return GoTo(x, 43, East);
        HashSet<int> heard = [];
        Input.FeedKey(Key.D, true);
        for (int frame = 0; frame < 20; frame++)
        {
            yield return null;
            // Gathered frame by frame, because a sound player seen in one frame may be gone or
            // play something else in the next.
            heard.UnionWith(SceneObject.FindComponents<SoundPlayer>().Select(static player => player.audioConfID));
        }

        // Read once at the end of the run, while the key is still down, so new steps keep the
        // effects coming.
        var thrownUp = SceneObject.FindComponents<FxInstance>().Select(static fx => fx.m_ParticleKey).Where(static name => name.StartsWith("fx_step")).ToList();
        Watch.Check(User.GetZoneTag() == ground, $"she should run on {ground}, not on {User.GetZoneTag()}");
        Watch.Check(heard.Overlaps(sounds), $"{ground} should have its own sound");
        Watch.Check(effect == null ? thrownUp.Count == 0 : thrownUp.Contains(effect), $"{ground} should throw up {effect ?? "nothing"}");
        yield return Watch.Picture(ground);
        Input.FeedKey(Key.D, false);
        yield return Watch.Seconds(0.2);
    }

    private IEnumerator LeaveWhileLoading()
    {
        yield return GoTo(50, 24, South);
        // Counted after the move and before the first bot comes; it includes the player's own
        // clothes and follower, which have to stay.
        int before = ViewsInUse.Count;
        // The number of frames sets how far loading gets before the other leaves: 0 clears it at
        // once, 3 and 8 leave it some time.
        foreach (int framesStayed in (int[])[0, 3, 8])
        {
            var bot = Server.World.SpawnBot(Me.Scene!, "Hasty", new Vector3(52, Floor, 24));
            yield return Watch.Require(() => Entities.GetEntity(bot.Id) is { isUseFake: false }, "the other should come");
            var driver = Entities.GetEntity<PlayerEntity>(bot.Id)!;
            Dress(driver);
            driver.SetRiding(Deer, stageLv: 1, silence: false, seatId: 0, rideRoleCount: 2);
            User.SetMultiMountRide(bot.Id, "pillion", change_data: true);
            yield return Watch.Frames(framesStayed);
            // Cleared on the client first, while the local player still sits behind the driver, so
            // that clearing has to set her down as well.
            Entities.ClearEntity(bot.Id);
            Server.World.Remove(bot);
        }

        yield return Watch.Seconds(1);
        Watch.Check(ViewsInUse.Count == before, $"nothing should be left of them, but {ViewsInUse.Count - before} models are");
        Watch.Check(!User.isRiding && User.trans is { Owner.IsActive: true } model && Vector3.Distance(model.Position, User.position) < 0.01f,
            "their passenger should stand on her own feet");
        yield return Watch.Picture("left-alone");
    }
}
