/*
 * Puts three players, the local one and two bots, through what can happen on a mount and checks
 * where their models end up. The helpers Sits and Stands look at the model's parent or place, and
 * Loaded is awaited between a change and its check wherever new models must arrive. The parts run
 * in a fixed order and hand on their state: the driver keeps the deer from MountWhileHidden until
 * RideTheFerry, and CarryAndLeave clears the passenger, so no later part may use it.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Engine;
using PBProto;

namespace Watched;

/// <summary>
/// What may happen to a rider in the saddle: new clothes, another shape, being hidden, becoming a fake, a ride on the ferry.
/// Blob shadows lie only below those who can be seen.
/// </summary>
public sealed class RidersScene : KindsScene
{
    private const int Deer = 1, Boar = 3201, Ferry = 1;

    /// <summary>
    /// Both are set in Steps once the bots have appeared.
    /// </summary>
    private PlayerEntity _driver = null!;
    private PlayerEntity _passenger = null!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 24);
        CameraControl.instance!.SetViewDistance(6);
        int[] bots = [Server.World.SpawnBot(Me.Scene!, "Driver", At(52.5f, 26)).Id, Server.World.SpawnBot(Me.Scene!, "Passenger", At(47.5f, 26)).Id];
        // The bodies are cast right after this, so both entities have to be there first.
        yield return Appear(bots);
        (_driver, _passenger) = ((PlayerEntity)Body(bots[0])!, (PlayerEntity)Body(bots[1])!);

        yield return CastShadows();
        yield return ChangeInTheSaddle();
        yield return MountWhileHidden();
        yield return BoardAFake();
        yield return SitBehind();
        yield return CarryAndLeave();
        yield return RideTheFerry();
    }

    private static ActorInstance ModelOf(CharacterEntity one) => one.entityDisplay.ActorInstance!;

    /// <summary>
    /// Mount 0 means getting off and goes with stage 0; any other mount is ridden at stage 1. There
    /// is room for two, which the pillion checks need.
    /// </summary>
    private static void Ride(CharacterEntity rider, int mount) => rider.SetRiding(mount, mount == 0 ? 0 : 1, silence: true, seatId: 0, rideRoleCount: 2);

    /// <summary>
    /// Rider and driver may be the same: Sits(User, User, "seat") asks whether she sits on her own
    /// mount. Without a loaded mount instance the answer is false.
    /// </summary>
    private static bool Sits(CharacterEntity rider, CharacterEntity driver, string bone)
        => driver.mountModule!.mountInstance is { } mount && ModelOf(rider).trans.Parent == mount.GetBoneByNameEx(bone) && ModelOf(rider).Owner.IsActive;

    /// <summary>
    /// The model must be out of the pool, visible and within 0.05 of the entity's logical position,
    /// which a model still hanging on a mount's bone would miss.
    /// </summary>
    private static bool Stands(CharacterEntity one)
        => ModelOf(one) is { isInPool: false, actorObj.IsActive: true } model && Vector3.Distance(model.trans.Position, one.position) < 0.05f;

    private static bool HasShadow(BaseEntity one) => CountShadows(one) > 0;

    /// <summary>
    /// Blobs carry no owner here, so they are matched by place: any within 0.1 counts. Those who
    /// are compared therefore have to stand apart.
    /// </summary>
    private static int CountShadows(BaseEntity one)
        => ShadowDraw.instance!.shadows.ToArray().Count(shadow => Vector3.Distance(shadow.Translation, one.position) < 0.1f);

    private IEnumerator Loaded()
    {
        // The list is taken once, so models created later are not awaited, and one that goes back
        // to the pool meanwhile must not hold up the wait.
        var views = ActorManager.GetInstance().rootTransform.Owner.GetComponentsInChildren<ActorInstance>();
        yield return Watch.Require(() => views.TrueForAll(view => view.isFake || view.isInPool || view.IsLoadActorResComplete()), "all models should load");
        yield return Settle();
    }

    private IEnumerator CastShadows()
    {
        int guard = Spawn(Guard, 50, 28).Id;
        yield return Appear(guard);
        // Blobs take the place of runtime shadows, so those are turned off before the blobs are
        // looked for.
        Entities.showRuntimeShadow = 0;
        Watch.Check(HasShadow(User) && HasShadow(_driver) && HasShadow(Body(guard)!), "all should have a blob");

        Body(guard)!.SetLogicShow(false);
        _driver.SetEntityState(EEntityStateType.EEntityState_Death);
        yield return Watch.Frames(2);
        Watch.Check(!HasShadow(Body(guard)!) && !HasShadow(_driver), "a fake and the dead should have none");

        Entities.ChangeAllShadowShowState(active: false, containUser: true);
        Watch.Check(ShadowDraw.instance!.shadows.IsEmpty, "a cutscene should take all blobs, also the local player's");
        // Runs the shadow setup while all are switched off, as happens for someone who enters
        // during a cutscene.
        _passenger.InitShadowModule();
        Watch.Check(ShadowDraw.instance.shadows.IsEmpty, "whoever comes into view meanwhile should have none either");
        Entities.ChangeAllShadowShowState(active: true, containUser: true);
        // The driver is still dead at this point, so switching the shadows on again must not give
        // him one.
        Watch.Check(HasShadow(User) && HasShadow(_passenger) && !HasShadow(_driver), "and give back those that it took");

        _driver.SetReviveState();
        _driver.SetEntityState(EEntityStateType.EEntityState_Normal);
        Watch.Check(HasShadow(_driver), "the revived should have a blob again");
    }

    private IEnumerator ChangeInTheSaddle()
    {
        Ride(User, Deer);
        _passenger.SetMultiMountRide(User.entityID, "pillion", change_data: true);
        // Checked without a yield after mounting, while the deer is still loading; a wait in
        // between would let it arrive and lower her.
        Watch.Check(ModelOf(User).actorObj!.Transform.LocalPosition.Y == 0, "she should stand on the ground until the deer has come");
        yield return Loaded();
        Watch.Check(CameraControl.instance!.mainCamera!.Watched != null, "what hides her should open for a rider, too");
        // The seated height belongs to the model, so it is kept to compare with the one that the
        // new clothes bring.
        Vector3 offset = ModelOf(User).actorObj!.Transform.LocalPosition;
        Watch.Check(offset.Y < -0.3f, "and then sit in the saddle");
        User.ChangeFashion(0, [1002, 2003, 3001]);
        yield return Loaded();
        Watch.Check(Vector3.Distance(ModelOf(User).actorObj!.Transform.LocalPosition, offset) < 0.1f, "in new clothes she should sit as low as before");
        yield return Watch.Picture("new-clothes");

        User.Transform2Mecha([9001, 9002, 9003], mecha_weapon_id: 0, mecha_wing_id: 0, is_bianshen: false, fsm: false);
        _passenger.Transform2Npc(Boar, effect_id: 0, show_jump: false);
        yield return Loaded();
        Watch.Check(Sits(User, User, "seat") && Sits(_passenger, User, "pillion"), "the mecha and the boar should have taken the seats");
        yield return Watch.Picture("shapes");

        // The passenger gets off before the mount goes, and both keep their other shapes, which
        // must not vanish along with it.
        _passenger.SetMultiMountRest(User.entityID, change_data: true);
        Ride(User, 0);
        yield return Loaded();
        Watch.Check(Stands(User) && Stands(_passenger), "the shapes should not go with the mount");
        Ride(User, Deer);
        // Reverted while the deer is still on its way, so her own model has to find the seat of a
        // mount that comes later.
        User.RevertTransform();
        _passenger.RevertTransform();
        yield return Loaded();
        Watch.Check(Sits(User, User, "seat"), "she should sit in her own shape again");
        Ride(User, 0);
        yield return Watch.Frames(2);
        Watch.Check(Stands(User) && Stands(_passenger), "and both should have kept their own models");
    }

    private IEnumerator MountWhileHidden()
    {
        Entities.HideEntityById(_driver.entityID);
        Ride(_driver, Deer);
        // Checked at once, before anything has loaded: the mount has to be hidden from its first
        // moment.
        Watch.Check(!_driver.curInstance!.Owner.IsActive, "the mount of a hidden player should be hidden");
        Entities.RecoverEntityById(_driver.entityID);
        yield return Loaded();
        Watch.Check(Sits(_driver, _driver, "seat"), "both should come back");
    }

    private IEnumerator BoardAFake()
    {
        // The driver is a fake just while the passenger boards; with no yield in between, the seat
        // can be filled only once he is shown again. The second half does the same with getting
        // off.
        _driver.enableVisible = false;
        _passenger.SetMultiMountRide(_driver.entityID, "pillion", change_data: true);
        _driver.enableVisible = true;
        yield return Loaded();
        Watch.Check(Sits(_passenger, _driver, "pillion"), "who boarded a fake should sit when it is shown");

        _driver.enableVisible = false;
        _passenger.SetMultiMountRest(_driver.entityID, change_data: true);
        _driver.enableVisible = true;
        yield return Loaded();
        Watch.Check(!_passenger.isRiding && Stands(_passenger), "who left a fake should stay off");
    }

    private IEnumerator SitBehind()
    {
        // As if she stood on a raft when she gets on. The server has to hear that she is there no more, or the others see her stay.
        User.SetInMobileGround(inMobileGround: true, new SceneObject("raft").Transform);
        // Cleared after she is put on the raft and before she mounts, so that a report counted
        // below comes from leaving it.
        Server.Received.Clear();
        User.SetMultiMountRide(_driver.entityID, "pillion", change_data: true);
        yield return Watch.Until(() => Server.Received.Count(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_REPORT) > 0, "she should leave the raft");

        Ride(User, Deer);
        yield return Loaded();
        // Getting off her own deer does not end the shared ride: she was never taken off the
        // driver's mount, so she returns to its pillion.
        Ride(User, 0);
        Watch.Check(Sits(User, _driver, "pillion"), "without a mount of her own she should sit behind the driver again");

        EntityManagerToLua.ForceSetCameraPivotPos(User.entityID, 0, 0, 0);
        Vector3 before = User.userController!.pivotTran.Position;
        // Only the driver is moved, by 3 along Z; the camera has to follow by more than 2.5
        // although she was not moved herself.
        _driver.ForceResetPostion(_driver.position + new Vector3(0, 0, 3));
        yield return Watch.Frames(2);
        Watch.Check(User.userController.pivotTran.Position.Z > before.Z + 2.5f, "the camera should go along");
        User.SetMultiMountRest(_driver.entityID, change_data: true);
        yield return Watch.Frames(2);
        Watch.Check(Stands(User), "and she should get off beside it");
    }

    private IEnumerator CarryAndLeave()
    {
        int id = Spawn(Child, 48, 28).Id;
        yield return Appear(id);
        var child = (NPCEntity)Body(id)!;
        Entities.AttachEntity(_passenger, child, "back");
        // New clothes replace the carrier's model, and the child has to move over to the same bone
        // of the new one.
        _passenger.ChangeFashion(0, [1003, 2003, 3002]);
        yield return Loaded();
        Watch.Check(ModelOf(child).trans.Parent == _passenger.GetBoneByName("back"), "the child should stay on its carrier's back");
        // Carrier and child are at one place, so a count by place finds the blobs of both; exactly
        // one means that the child casts none.
        Watch.Check(CountShadows(child) == 1, "and of the two only the carrier should have a shadow");

        Entities.ClearEntity(_passenger.entityID);
        yield return Watch.Frames(2);
        Watch.Check(Stands(child) && child.GetAttachedEntityId() == 0, "and be free when the carrier has gone");
    }

    private IEnumerator RideTheFerry()
    {
        yield return GoTo(78, 60);
        _driver.isAlwaysVisibility = true;
        // He boards as a fake and is shown right after, so the deer he still rides has to load
        // while the ferry is already moving.
        _driver.enableVisible = false;
        _driver.StartTrafficMove(Ferry, backward: false, staTime: 1);
        _driver.enableVisible = true;
        yield return Watch.Seconds(0.5);
        Watch.Check(_driver.isRiding && Vector3.Distance(_driver.trans!.Position, _driver.position) < 0.5f, "a mount that comes on the ferry should go with it");

        // The ride on the ferry goes on without the deer, so his own model has to take over the
        // moving place.
        Ride(_driver, 0);
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(_driver.trans!.Position, _driver.position) < 0.5f, "and so should its rider on foot");
    }
}
