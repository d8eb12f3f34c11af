/*
 * Leads the player over the fairground and checks each attraction by the state of its objects and
 * by what the server receives. GoTo puts the player before a thing and WalkTo walks from there
 * with the forward key, so that triggers are entered and left as in play. Things are found by
 * their path through Placed. The stages share one player, one server and a growing list of
 * reports, so a stage that mounts or rides also gets off, and later ones compare with what was
 * there before.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Solen.Common;
using static Watched.FightReports;

namespace Watched;

/// <summary>The player tries everything on the fairground: each kind of trigger, door, doves, gallery, watch post, wall, raft, barrels and elevator.</summary>
public sealed class FairScene : ClientScene
{
    /// <summary>
    /// Equal numbers here are ids of different kinds: 1010 is a scene and a buff, 1003 a scene and
    /// a guard.
    /// </summary>
    private const int Fairground = 1010, Training = 1003, KartBuff = 1010, Guard = 1003, Deer = 1;
    private const float North = 0, East = 90;
    private const double LongestWalk = 8;

    /// <summary>
    /// Thirty frames a second, so waits counted in frames can be read as time: 12 frames are 0.4
    /// seconds.
    /// </summary>
    public override double FrameTime => 1 / 30.0;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Fairground);
        yield return StepOnPads();
        yield return OpenDoorAndStartleDoves();
        yield return Shoot();
        yield return PassWatchPostAndWall();
        yield return MeetGuard();
        yield return RideRaft();
        yield return ArriveRiding();
        yield return PassMillAndRing();
        yield return CrossThePlank();
        yield return KnockBarrelsOver();
    }

    /// <summary>
    /// The path starts below NodeLevelInfo/Low. The lookups are not tested for null, so it has to
    /// exist and be spelt exactly.
    /// </summary>
    private static SceneObject Placed(string path) => SceneObject.Find("NodeLevelInfo")!.Transform.Find("Low/" + path)!.Owner;

    /// <summary>Puts the player some metres before a thing, facing it.</summary>
    private IEnumerator GoTo(string path, float before = 0, double stay = 0.3, float yaw = North)
    {
        // The forward direction is turned by yaw and taken off the thing's position: before 3 and
        // yaw 90 put the player 3 metres to the west, looking east. A negative distance puts them
        // beyond the thing. The camera gets the same angle, because the forward key follows it.
        var facing = Rotations.FromEuler(0, yaw, 0);
        User.ForceResetPostion(Placed(path).Transform.Position - Vector3.Transform(Vector3.UnitZ * before, facing), 0);
        User.rotation = facing;
        (CameraControl.instance!.findingPathCameraFollow, CameraControl.instance.currentAngleY) = (false, yaw);
        // Gives the camera and the triggers time to take notice of the jump before the caller goes
        // on.
        yield return Watch.Seconds(stay);
    }

    /// <summary>Holds the forward key until the player has come level with a thing, or some metres past it.</summary>
    private IEnumerator WalkTo(string path, float past = -0.3f)
    {
        // The direction is taken once, at the start and level with the ground, so the walk stays
        // on one line. The player must therefore start some way off, usually by a GoTo with a
        // distance or from the thing before.
        Vector3 goal = Placed(path).Transform.Position, way = (goal - User.position).WithY(0).Normalized();
        // The key stays down until it is fed as up, so each walk must come to the line that
        // releases it; the time limit of the loop sees to that.
        Input.FeedKey(Key.W, down: true);
        // The dot product is the distance along the way, negative before the thing: it starts at
        // -3 from 3 metres off, and the usual walk ends at -0.3, the one with past 2 two metres
        // beyond. After eight seconds the loop gives up without a word, and the caller's check has
        // to tell.
        for (double end = Time.Now + LongestWalk; Vector3.Dot(User.position - goal, way) < past && Time.Now < end;)
        {
            // The key leads where the camera looks, and a camera trigger turns that.
            CameraControl.instance!.currentAngleY = Angles.ToDegrees(MathF.Atan2(way.X, way.Z));
            yield return null;
        }

        Input.FeedKey(Key.W, down: false);
        yield return Watch.Frames(2);
    }

    private IEnumerator StepOnPads()
    {
        // The pads lie in a row to the east, and the walks go on from one to the next without
        // another GoTo. Coming to a pad thus also means leaving the one before.
        yield return GoTo("Triggers/Show", before: 3, yaw: East);
        yield return WalkTo("Triggers/Show");
        Watch.Check(Placed("Triggers/Show/Stand").IsActive, "the first pad should show its stand");
        yield return WalkTo("Triggers/Hide");
        Watch.Check(!Placed("Triggers/Show/Stand").IsActive && !Placed("Triggers/Hide/Stand").IsActive, "both stands should be hidden");
        yield return WalkTo("Triggers/Spin");
        Watch.Check(Placed("Triggers/Spin/Stand/Top").Transform.LocalEulerAngles.Y > 5, "the vane should spin");

        // Fetched before the walk, for the hop is looked for as soon as the pad is reached and
        // gives way to the spin within 0.8 seconds.
        var dancer = Placed("Triggers/Dance/Stand").GetComponent<Animator>()!;
        yield return WalkTo("Triggers/Dance");
        Watch.Check(dancer.GetState(0).IsName("hop"), "the dance should begin with a hop");
        yield return Watch.Seconds(0.8);
        Watch.Check(dancer.GetState(0).IsName("spin"), "the dance should go on with a spin");
        yield return Watch.Picture("pads");

        var camera = CameraControl.instance!;
        // The state is read before the camera pad is entered, to see that leaving that pad brings
        // it back.
        string before = camera.GetCurCameraStateName();
        yield return WalkTo("Triggers/Look");
        // Two things are seen at once: this pad has taken effect, and the dance ended when its own
        // pad was left.
        Watch.Check(camera.GetCurCameraStateName() == "Fly" && dancer.GetState(0).IsName("rest"), "the camera should change and the dance end");
        yield return WalkTo("Triggers/Sparkle");
        Watch.Check(camera.GetCurCameraStateName() == before, "the camera should come back");
        yield return Settle();
        yield return Watch.Seconds(0.4);
        Vector3 pad = Placed("Triggers/Sparkle").Transform.Position;
        // The position is compared exactly, so an effect counts only if it was set on the pad
        // itself.
        Watch.Check(SceneObject.FindComponents<FxInstance>().Exists(fx => fx.rootTrans.Position == pad), "an effect should play on the pad");
        yield return Watch.Picture("sparkle");
        // Two metres past the pad and not just up to it, so that the server hears of the leaving
        // too.
        yield return WalkTo("Triggers/Report", past: 2);
        // The pattern asks for just these two reports in this order, so the pads before must not
        // have sent any.
        yield return Watch.Until(() => Reports() is ["scenetrigger_in fair_pad", "scenetrigger_out fair_pad"], "the server should hear of the last pad");
    }

    /// <summary>
    /// Lists all reports since the scene began, as key and value with a space between, such as
    /// "scenetrigger_in fair_pad". Nothing is taken out, so later stages skip a known count or look
    /// for a text with the guard's id.
    /// </summary>
    private List<string> Reports()
        => Server.Received.Of<PBMsgSceneSetVarRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST).ConvertAll(report => $"{report.key} {report.value}");

    private IEnumerator OpenDoorAndStartleDoves()
    {
        yield return GoTo("Door", before: 3);
        // The door's id is worked out from its position, so it has to be looked up by where it
        // stands and not by its name.
        var door = SceneInteractInfo.GetSceneInteractObj(SceneInteractInfo.GetInteractObjID(Placed("Door").Transform.Position))!;
        door.PlayStateAnim(1);
        // Checked right after the call, while the door is still swinging. The collider should be
        // back once it stands open.
        Watch.Check(!door.m_Collider!.Enabled, "a swinging door should catch nobody");
        yield return Watch.Seconds(0.8);
        // Above 0.9 the hinge's right side points to within about 26 degrees of north.
        Watch.Check(door.m_Collider.Enabled && Placed("Door/Hinge").Transform.Right.Z > 0.9f, "the door should stand open");
        yield return Watch.Picture("door");

        yield return GoTo("Doves", before: 4, stay: 2.5);
        var doves = Placed("Doves").GetComponentsInChildren<FlyAIObject>();
        Watch.Check(doves.Count == 6, "six doves should sit there");
        // Stops two metres short, so the doves have to fly because someone comes near, not because
        // they are touched.
        yield return WalkTo("Doves", past: -2);
        yield return Watch.Seconds(0.6);
        // A height of 0.4 is the line between sitting and flying in all these checks.
        Watch.Check(doves.TrueForAll(dove => dove.Transform.Position.Y > 0.4f), "the doves should take off");
        yield return Watch.Picture("doves");

        // Whoever rode into them and got off is still there.
        yield return GoTo("Doves", before: 30, stay: 12);
        // The player has been 30 metres off for 12 seconds, long enough for the doves to land
        // again.
        Watch.Check(doves.TrueForAll(dove => dove.Transform.Position.Y < 0.4f), "the doves should be back");
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        yield return GoTo("Doves", before: 1);
        yield return Within(2, AreGone, "a rider should startle them too");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        // Getting off next to them must not count as going away, so they are given four seconds in
        // which they could wrongly return.
        yield return Watch.Seconds(4);
        Watch.Check(AreGone(), "they should not sit down at the feet of the player");

        // Unlike the first check this one also takes a hidden dove as gone, because by now one may
        // have flown off and been switched off.
        bool AreGone() => doves.TrueForAll(static dove => !dove.Owner.IsActive || dove.Transform.Position.Y > 0.4f);
    }

    private IEnumerator Shoot()
    {
        yield return GoTo("Gallery", before: 1);
        var gallery = SceneObjShoot.GetShootGameById(1)!;
        Vector3 target = Placed("Gallery/Target").Transform.Position;
        gallery.Shoot(target);
        // Fetched straight after the shot, while it flies, so that its end can be watched on the
        // same object.
        var shot = gallery.Owner.GetComponentInChildren<SceneObjShootItem>()!;
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("gallery");
        yield return Watch.Until(() => shot.m_Die, "the shot should end");
        // The last position can still be read after the shot has died, and has to lie within a
        // metre of the target.
        Watch.Check(Vector3.Distance(shot.m_CurPos, target) < 1, "the shot should end at the target");
    }

    private IEnumerator PassWatchPostAndWall()
    {
        yield return GoTo("WatchPost", before: 1, stay: 0.6);
        yield return Watch.Picture("view-cone");
        var cone = Placed("WatchPost/Sight").GetComponent<ViewCone>()!;
        // Offsets from the cone, along the world's axes, each with the expected answer. The second
        // and third lie almost equally far to the side, about 15 and 16 degrees, but 2.3 and 5.4
        // metres away. The fourth is far to the side, and the last is straight ahead at 8 metres.
        foreach (var (x, z, isSeen) in ((float, float, bool)[])[(-1, 4, true), (0.6f, 2.2f, true), (1.5f, 5.2f, false), (-4, 1, false), (0, 8, false)])
        {
            User.ForceResetPostion(cone.Transform.Position + new Vector3(x, 0, z), 0, speed: 0, isInitAngle: false, checkJump: false);
            // The cone needs a frame or two to notice that the player has been moved.
            yield return Watch.Frames(2);
            Watch.Check(cone.m_InArea == isSeen, $"the watch post should {(isSeen ? "see" : "miss")} a player at {x}, {z}");
        }

        // The negative distance puts the player 1.5 metres behind the wall, so that it stands
        // between the camera and them.
        yield return GoTo("ScreenWall", before: -1.5f, stay: 0.6);
        Watch.Check(Placed("ScreenWall/Wall").GetComponent<MeshRenderer>()!.Material!.Color.A < 0.31f, "the wall before the player should fade");
        yield return Watch.Picture("wall");
    }

    private IEnumerator MeetGuard()
    {
        yield return GoTo("WatchPost", before: 3);
        // Spawned on the server two metres to the west of the player, so the client has to learn
        // of the guard by itself.
        var guard = Server.World.Spawn(Server.World.FindScene(Fairground)!, Guard, User.position + new Vector3(-2, 0, 0));
        // Asks anew each time and gives null until the entity has come and has a model.
        Transform? Model() => (EntityManager.GetInstance().GetEntity(guard.Id) as CharacterEntity)?.trans;
        yield return Watch.Require(() => Model() != null, "the guard should come");
        yield return Settle();
        // The watch post's cone is copied onto the guard's model and turned east, where the player
        // stands. A guard who carries a cone should report under its own id.
        var sight = Placed("WatchPost/Sight").Copy(Model());
        sight.Transform.Rotation = Rotations.FromEuler(0, East, 0);
        yield return Watch.Until(() => Reports().Contains($"view_cone_in {guard.Id}"), "the server should hear that the guard sees the player");
        // The door is used only as a place out of the guard's sight.
        yield return GoTo("Door", before: 3);
        yield return Watch.Until(() => Reports().Contains($"view_cone_out {guard.Id}"), "the server should hear that the player has slipped away");
    }

    private IEnumerator RideRaft()
    {
        yield return GoTo("SkyRaft", yaw: East);
        User.StartTrafficMove(1, backward: false, staTime: 0);
        yield return Watch.Seconds(2);
        // After two seconds under way the player must be marked as travelling and be more than 3
        // high.
        Watch.Check(User is { m_InTrafficPath: true, position.Y: > 3 }, $"the raft should lift the player, who is at {User.position}");
        yield return Watch.Picture("raft");
        yield return Watch.Seconds(2.7);
        // This is 4.7 seconds after the start, when the raft should have reached the far end.
        Watch.Check(User.position.X > 33, "the raft should carry the player to its end");
        User.StopTrafficMove(1, setPos: true);

        // One that was left halfway waits at its start for the next rider.
        User.StartTrafficMove(1, backward: false, staTime: 1);
        yield return Watch.Seconds(0.5);
        // The rider hangs below the raft, so it is found through the player's parents, and only
        // during the ride. The variable keeps it for the checks after the player has left.
        var raft = User.trans!.Owner.GetComponentInParent<SceneTrafficObj>()!;
        Watch.Check(raft.m_MoveRoot!.Position > 0, "the raft should go");
        // Leaves the raft in the middle of its way, so that the next start has something to set
        // back.
        User.StopTrafficMove(1, setPos: false);
        User.StartTrafficMove(1, backward: false, staTime: 0);
        // The wait is short on purpose: the first ride shows that the same call does set off in
        // the end, and here the raft has to be seen still at its start.
        yield return Watch.Seconds(0.2);
        Watch.Check(raft.Owner.IsActive && raft.m_MoveRoot.Position == 0, "the raft should wait for its rider");
        User.StopTrafficMove(1, setPos: true);
    }

    private IEnumerator ArriveRiding()
    {
        Vector3 pad = Placed("Triggers/Report").Transform.Position;
        // The detour over another scene makes the return a real arrival, with loading, straight
        // onto the pad.
        Server.World.SwitchScene(Me, Training);
        yield return StandIn(Training);
        // Counts the reports of earlier stages, so that only those sent after this point are
        // compared.
        int before = Reports().Count;
        Server.World.SwitchScene(Me, Fairground, pad);
        // The player has to mount while the scene is still loading, so that they are already
        // riding when they arrive on the pad.
        yield return Watch.Require(() => GameSceneManager.GetInstance().isLoadingState, "the fairground should be loaded");
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1);
        yield return StandIn(Fairground);
        // One report and no more: the rider enters the pad once and has not left it.
        yield return Watch.Until(() => Reports().Skip(before).SequenceEqual(["scenetrigger_in fair_pad"]), "the server should hear that a rider has arrived on the pad");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    private IEnumerator PassMillAndRing()
    {
        yield return GoTo("Mill", before: 8);
        yield return Watch.Picture("mill");
        var scenes = GameSceneManager.GetInstance();
        Watch.Check(scenes.server_create_time == Me.Scene!.CreateTime, "the server should tell the scene's age");
        // The client asks for the time again, so that the age used below is up to date.
        scenes.SyncServerCreateTime();
        // One round takes 8 seconds. At an age of 20 seconds that is 2.5 rounds, and the mill
        // should show 0.5; the tolerance of 0.05 is 0.4 seconds.
        double rounds = scenes.OnGetSyncTimeEventHandler() / 8, shown = Placed("Mill").GetComponent<Animator>()!.GetState(0).NormalizedTime;
        Watch.Check(Math.Abs(rounds % 1 - shown) < 0.05, $"the mill should have turned by the scene's age: {rounds} rounds, not {shown}");

        // It has come riding, and has got off.
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        // The switch leads into the same scene at the same place, so the player arrives there
        // riding and gets off only afterwards. The ring has to work for them all the same.
        Server.World.SwitchScene(Me, Fairground, User.position);
        yield return StandIn(Fairground);
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return GoTo("BlessingRing", before: 3);
        // Other effects may already play at the player, so the ring is judged by one more than
        // this count.
        int before = Glows();
        yield return WalkTo("BlessingRing");
        yield return Watch.Until(() => Glows() == before + 1, "the player should glow in the ring");
        yield return Watch.Picture("ring");
        yield return WalkTo("BlessingRing", past: 2.5f);
        yield return Watch.Until(() => Glows() == before, "and no longer beside it");

        // Counts the active effects within half a metre of the player, wherever they stand now, so
        // a glow has to go along with them.
        static int Glows() => SceneObject.FindComponents<FxInstance>().Count(static fx => fx.Owner.IsActive && Vector3.Distance(fx.rootTrans.Position, User.position) < 0.5f);
    }

    private IEnumerator CrossThePlank()
    {
        yield return GoTo("PlankBridge", before: 6);
        var (plank, end) = (Placed("PlankBridge/Plank").Transform, Placed("PlankBridge/SecondDeck").Transform.Position);
        // The plank is moved 1.2 metres aside before the way is sought, and the frames after it
        // give the change time to be noticed.
        plank.Position += new Vector3(1.2f, 0, 0);
        yield return Watch.Frames(12);
        User.AIController!.DoSimpleMoveAction(Fairground, end, callback: null);
        yield return Watch.Until(() => User.position.Z > plank.Position.Z, "the player should go over the plank");
        // The limit of 0.5 is smaller than the shift of 1.2, so a way over the old place would
        // fail. The height shows that the player is up on the plank and not below it.
        Watch.Check(MathF.Abs(User.position.X - plank.Position.X) < 0.5f && User.position.Y > 0.9f, $"it should go where the plank is now, not over {User.position}");
        yield return Watch.Picture("plank");
        yield return Watch.Until(() => !User.IsFindingPath(), "the walk should end");
        Watch.Check(Vector3.Distance(User.position, end) < 0.5f, $"the player should stand on the second deck, not at {User.position}");
    }

    /// <summary>
    /// Sends a fight action from the server to the player's client, so that a buff can come and go
    /// without a fight.
    /// </summary>
    private void Report(PBFightAction action) => Me.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_REPORT_NOTIFY, ReportOf(action));

    private IEnumerator KnockBarrelsOver()
    {
        yield return GoTo("Barrel2", before: 2);
        yield return WalkTo("Barrel2");
        // The barrel's own place is at exactly 39, so even a slight push fails this.
        Watch.Check(Placed("Barrel2").Transform.Position.Z == 39, "on foot the player should move no barrel");

        // The 30 metres are a run-up for the kart. It has to cover them within the eight seconds
        // of WalkTo, at about 3.7 metres a second.
        yield return GoTo("Barrel1", before: 30, yaw: East);
        // The view on foot is kept before the buff comes, to be compared when it is gone.
        string view = CameraControl.instance!.GetCurCameraStateName();
        Report(Act(Me.Id, EFightActionType.EFightAction_BuffAdd, Me.Id, 1, KartBuff, -1, 0, 1, 1));
        yield return Watch.Require(() => User.KartComponent.IsInitialized, "the kart should be rigged");
        yield return Settle();
        yield return WalkTo("Barrel1");
        // The barrel is looked at while still in the air, so this wait has to stay short.
        yield return Watch.Seconds(0.1);
        Watch.Check(Placed("Barrel1").Transform.Position is { Y: > 0.5f, X: > 43 }, $"the barrel should fly, and is at {Placed("Barrel1").Transform.Position}");
        yield return Watch.Picture("barrels");

        Report(Act(Me.Id, EFightActionType.EFightAction_BuffRemove, 1));
        // The client takes the kart away in its own time, so this waits before the view and the
        // way of moving are compared.
        yield return Watch.Require(() => !User.KartComponent.IsInitialized, "the kart should go with its buff");
        Watch.Check(!User.IsTankMoveActive && CameraControl.instance.GetCurCameraStateName() == view, "the view and the way of moving should be those on foot again");
        yield return GoTo("Elevator", before: 4, stay: 2, yaw: East);
        yield return Watch.Until(() => SceneElevator.GetElevatorState(1, up: true, out _) == 3, "the elevator should report the top");
        Watch.Check(Placed("Elevator/Platform").Transform.Position.Y > 5.9f, "the platform should be at the top");
        // Looked at only here, after the ride and the elevator, because the barrel needs time to
        // vanish after it was hit.
        Watch.Check(!Placed("Barrel1").IsActive, "the barrel should be gone");
        yield return Watch.Picture("elevator");
    }
}
