/*
 * Drives the player's kart through one long course and checks its physics, its picture and what
 * the server learns of it. Steps turns a rider into the kart, adds a ghost that follows the
 * player, runs the cases and at last puts the player on foot again. Most cases begin with
 * ForceResetPostion, which sets place and heading, and feed keys that they release themselves. The
 * kart has to stay rigged between the cases, since Kart and Model are read in nearly all of them.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Scene;
using Engine;
using Engine.Window;
using Sample.Server;
using Solen.Common.Resource;

namespace Watched;

/// <summary>
/// The player turns from a rider into the kart, speeds up, brakes, steers, flies off the ledge, lands on its wheels and rides the elevator.
/// The kart rests while something else carries it, or while there is no ground yet.
/// </summary>
public sealed class KartScene : TrainingGroundScene
{
    private const int KartCreature = 110001251, Deer = 1, Ferry = 1, Bound = 2, Town = 1001;
    private const float TopSpeed = 14;

    private static KartMoveModule Kart => User.KartMoveModule;

    /// <summary>
    /// To be read only while the kart is rigged, which is why the steps wait for IsInitialized
    /// after each change into it.
    /// </summary>
    private static Transform Model => User.KartComponent.KartRigidbody!.Transform;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Settle();
        yield return GoTo(41, 14, yaw: 90);
        Ride(Deer);
        yield return Settle();
        // The angle is in radians and counts from the x axis towards z: 0 looks along +X, PI / 2
        // along +Z, PI along -X. The yaw of GoTo is in degrees and differs: there 90 looks along
        // +X. The turn from one to the other shows below whether the kart takes the latest
        // heading.
        User.ForceResetPostion(User.position, MathF.PI / 2);
        User.Transform2Npc(KartCreature, 0, false);
        // The mount goes after the change, so that the change itself meets a rider.
        Ride(0);
        yield return Watch.Require(() => User.KartComponent.IsInitialized, "the kart should be rigged");
        yield return Settle();
        Watch.Check(Vectors.Angle(Model.Forward, Vector3.UnitZ) < 5, $"the kart should face as its driver did last, not {Model.Forward}");
        yield return Within(2, () => Kart.ValidPosition, "the kart should stand on its wheels");

        int ghostId = Server.Module<MoveMessages>().AddGhost(Me).Id;
        var entities = EntityManager.GetInstance();
        // The ghost arrives some time after the server has made it, and can be changed into a kart
        // only once it is initialised.
        yield return Watch.Require(() => entities.GetEntity(ghostId) is { mInited: true }, "the ghost should come");
        var ghost = entities.GetEntity<PlayerEntity>(ghostId)!;
        ghost.Transform2Npc(KartCreature, 0, false);
        yield return Settle();

        yield return SpeedUpAndBrake();
        yield return Watch.Until(() => Me.Data.speed == 0, "the server should hear of the stop");
        yield return Watch.Until(() => Vector3.Distance(ghost.trans!.Position, User.position) < 3, "the ghost's kart should arrive beside the player's");
        Watch.Check(ghost.IsKartMoveActive, "the ghost should drive");
        yield return Watch.Picture("ghost");
        // The same turn is tried with two sources of input; each pair of actions begins and ends
        // it.
        yield return Steer("keys", () => Drive(isDown: true), () => Drive(isDown: false));
        yield return Steer("buttons on the screen",
            static () => Script("LuaFramework.PanelManager.SetKartUIInput(true, false, 1)"), static () => Script("LuaFramework.PanelManager.ResetKartUIInput()"));
        yield return TurnAwayFromTheEdge();
        yield return FlyOffTheLedge();
        yield return FallFromHighUp();
        yield return RideElevator();
        yield return BeHeldAtFullSpeed();
        yield return BeCarried();
        yield return GetOutAtTheEdge();
        yield return Travel();

        User.RevertTransform();
        yield return Watch.Seconds(0.5);
        Watch.Check(!User.KartComponent.IsInitialized, "the rig should go with the kart");
        Vector3 before = User.position;
        yield return Watch.Hold(Key.W, 0.5);
        Watch.Check(Vector3.Distance(before, User.position) > 1, "the player should walk again");
    }

    /// <summary>On a slow machine the first step on foot is as long as the air wall is thick.</summary>
    private IEnumerator GetOutAtTheEdge()
    {
        // Looks along -X, towards the edge, with 4 units to go; the kart is pressed against it by
        // the time the driver gets out.
        User.ForceResetPostion(new Vector3(4, Floor, 40), MathF.PI);
        yield return Watch.Seconds(0.5);
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(1);
        // Held just for the frames around getting out, since the first step on foot is the one
        // under test; leaving the block ends it.
        using (TimeScale.Hold(10))
        {
            User.SetPosImmediately();
            User.RevertTransform();
            for (int frame = 0; frame < 5; frame++)
                yield return null;
        }
        Input.FeedKey(Key.W, down: false);
        Watch.Check(User.position.X > 1, $"who gets out at the edge should stay on the land, not go to {User.position}");

        // The following case needs the kart again.
        User.Transform2Npc(KartCreature, 0, false);
        yield return Watch.Require(static () => User.KartComponent.IsInitialized, "the kart should be rigged again");
    }

    /// <summary>
    /// Math.Sign turns a positive mount into stage 1 and 0 into stage 0, so Ride(Deer) mounts and
    /// Ride(0) dismounts.
    /// </summary>
    private static void Ride(int mount) => User.SetRiding(mount, stageLv: Math.Sign(mount), silence: true, seatId: 0, rideRoleCount: 0);

    private IEnumerator SpeedUpAndBrake()
    {
        Input.FeedKey(Key.W, down: true);
        yield return Within(3, () => Kart.KartSpeed > TopSpeed - 0.1f, "the kart should reach its top speed");

        // Frames and physics steps keep different time; the picture must not show that.
        List<float> steps = [];
        // Notes how far the model moves in each of eight frames; shown is read anew after every
        // frame, so each step is measured from the last one.
        for (Vector3 shown = Model.Position; steps.Count < 8; shown = Model.Position)
        {
            yield return null;
            steps.Add(Vector3.Distance(shown, Model.Position));
        }

        // At an even speed all steps are nearly alike. A frame that shows no physics step, or two,
        // would stand out by far more than 0.02.
        Watch.Check(steps.Max() - steps.Min() < 0.02f, $"the kart should go evenly, not by {string.Join(' ', steps)}");
        yield return Watch.Picture("1-top-speed");
        Input.FeedKey(Key.W, down: false);
        Input.FeedKey(Key.S, down: true);
        yield return Within(1.5, () => Kart.KartSpeed < 1, "the brake should stop the kart");
        // The brake is held for a second longer than it takes to stop, when a reverse gear would
        // set in.
        yield return Watch.Hold(Key.S, 1);
        Watch.Check(Kart.KartSpeed < 1, "the kart should not reverse");
    }

    private static void Drive(bool isDown)
    {
        Input.FeedKey(Key.W, isDown);
        Input.FeedKey(Key.D, isDown);
    }

    /// <summary>
    /// Runs one turn to the right with the given input, from a fixed place and heading, so that
    /// both kinds of input are judged by the same numbers.
    /// </summary>
    private IEnumerator Steer(string how, Action begin, Action end)
    {
        User.ForceResetPostion(new Vector3(44, Floor, 20), MathF.PI / 2);
        begin();
        yield return Watch.Seconds(1);
        yield return Watch.Picture($"2-steering by {how}");
        end();
        // The start looks along +Z, which is a yaw of 0, so a second to the right must give
        // between 60 and 110 degrees. It is read in the frame of the release, before the kart
        // rolls on.
        CheckNear(Rotations.ToEuler(Kart.KartRotation).Y, 85, 25, $"the heading after a second to the right by {how}");
        Watch.Check(Vectors.Angle(Kart.Velocity, Model.Forward) < 25, "the kart should go where it points");
        Watch.Check(Vectors.Angle(User.forward, Model.Forward) < 10, "its driver should look the same way, and so get out");
        // The next case should not inherit any speed.
        yield return Within(6, static () => Kart.KartSpeed < 1, $"the kart should roll out after {how}");
    }

    private IEnumerator TurnAwayFromTheEdge()
    {
        User.ForceResetPostion(new Vector3(12, Floor, 40), MathF.PI);
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(2);
        // Two seconds of throttle push the kart against the edge; it may neither go over it nor
        // climb it.
        Watch.Check(User.position.X < 3 && User.position.Y < Floor + 0.5f, $"the kart should stand at the edge, not at {User.position}");
        // The throttle stays open while the steering is added, so the kart has to come free
        // without first letting go.
        Input.FeedKey(Key.D, down: true);
        yield return Within(3, () => User.position.X > 8, "the kart should turn away with its throttle open");
        Drive(isDown: false);
        yield return Within(6, static () => Kart.KartSpeed < 1, "the kart should roll out");
    }

    private IEnumerator FlyOffTheLedge()
    {
        // Stands on the ledge, 6 above the floor, and looks along -Z; this is why the server's z
        // must later lie between 40 and 70, well below 84.
        User.ForceResetPostion(new Vector3(24, Floor + 6, 84), -MathF.PI / 2);
        Input.FeedKey(Key.W, down: true);
        yield return Within(3, () => Kart.AirPercent == 1 && User.position.Y < Floor + 5, "the kart should leave the ledge");
        yield return Watch.Picture("3-in-the-air");
        Input.FeedKey(Key.W, down: false);
        // An upward share above 0.99 allows a tilt of about 8 degrees.
        yield return Within(3, () => Kart.ValidPosition && Model.Up.Y > 0.99f && User.position.Y < Floor + 0.2f, "the kart should land upright");
        yield return Watch.Picture("4-landed");
        yield return Watch.Until(() => Me.Position.Y < Floor + 0.2f && Me.Position.Z is > 40 and < 70, "the server should follow the kart");
    }

    private IEnumerator FallFromHighUp()
    {
        // A higher fall hits the ground faster and covers more in one physics step, so the list
        // goes up to heights at which the kart could pass through thin ground.
        foreach (float height in (float[])[4, 7, 12, 25])
        {
            User.ForceResetPostion(new Vector3(44, Floor + height, 20), 0);
            yield return Watch.Seconds(3);
            Watch.Check(User.position.Y > Floor - 1, $"the ground should stop a fall of {height}");
        }
    }

    private IEnumerator RideElevator()
    {
        Transform platform = SceneElevator.GetSceneElevator(1)!.m_AttachTans!.Parent!;
        // The platform moves between 0 and 6. Waiting for the bottom first gives the kart the
        // whole ride, and it is set down 0.1 above the platform so as not to start inside it.
        yield return Watch.Until(() => platform.LocalPosition.Y < 0.01f, "the elevator should be down");
        User.ForceResetPostion(platform.Position + new Vector3(0, 0.1f, 0), 0);
        yield return Watch.Until(() => platform.LocalPosition.Y > 5.99f, "the elevator should rise");
        yield return Within(1, () => Kart.ValidPosition && User.position.Y > Floor + 5.9f, "the elevator should lift the kart to the top");
        yield return Watch.Until(() => platform.LocalPosition.Y < 0.01f, "the elevator should come down");
        yield return Within(1, () => Kart.ValidPosition && User.position.Y < Floor + 0.2f, "the elevator should take the kart down again");
    }

    private IEnumerator BeHeldAtFullSpeed()
    {
        User.ForceResetPostion(new Vector3(44, Floor, 20), 0);
        Input.FeedKey(Key.W, down: true);
        yield return Within(3, static () => Kart.KartSpeed > TopSpeed - 1, "the kart should speed up again");
        // The forward key stays down while the buff is on, so it is the buff that has to take the
        // drive away and let the kart roll out.
        User.buffModule.AddBuff(new BuffNotice(BuffID: Bound, Bound, RemainTime: 9999, AllTime: 9999));
        yield return Within(5, static () => Kart.KartSpeed < 0.01f, "a kart that may not be driven should roll out");
        yield return Watch.Until(() => Me.Data.speed == 0 && Vector3.Distance(Me.Position, Model.Position) < 0.1f, "the server should know where it stands");
        BuffModule.RemoveBuff(User.entityID, Bound);
        Input.FeedKey(Key.W, down: false);
    }

    private IEnumerator BeCarried()
    {
        // Takes the ground away under a standing kart, which must wait for the new one instead of
        // falling.
        SceneResManager.GetInstance().ReloadScene();
        yield return Settle();
        yield return Within(1, static () => Kart.ValidPosition, "the kart should stand on the land that was loaded anew");

        User.ForceResetPostion(new Vector3(78, Floor, 60), 0);
        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Require(static () => User.m_InTrafficPath, "the ferry should take the kart along");
        yield return Watch.Seconds(1.5);
        yield return Watch.Picture("5-ferry");
        // The local position is measured from the parent, so it stays near zero while the kart
        // moves along with what carries it.
        Watch.Check(Model.LocalPosition.Length() < 0.1f, "the kart should stand on the ferry");
        User.StopTrafficMove(Ferry, setPos: true);
        yield return Within(2, static () => Kart.ValidPosition && User.position.Z > 89, "and drive on from its end");
    }

    /// <summary>The server knows no heights.</summary>
    private IEnumerator Travel()
    {
        var place = new Vector3(50, 0, 54);
        Server.World.SwitchScene(Me, Town, place);
        yield return StandIn(Town);
        yield return Within(1, static () => Kart.ValidPosition, "the kart should stand on the ground of the next scene");
        Watch.Check(Zk_Utils.GetDistance(User.position, place) < 0.1f, $"the kart should be where it was sent, not at {User.position}");

        // Being sent to the present scene loads nothing.
        var near = place + new Vector3(3, 0, 0);
        // With nothing to load, no new scene announces itself; the kart has to take up the place
        // from the change alone.
        Server.World.SwitchScene(Me, Town, near);
        yield return Within(5, () => Kart.ValidPosition && Zk_Utils.GetDistance(User.position, near) < 0.1f, "the kart should stand at the other place of the same scene");
    }
}
