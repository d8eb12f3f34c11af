/*
 * Takes the player through the lake, along the pier, over the scene's edge and on to roofs, and
 * checks after each move where the body or the camera has ended. Steps is a coroutine that runs
 * the parts in order, and many of them begin with PutAt, which teleports through the server.
 * LeapOutOfTheWater, SwimToAClick and LookUpFromTheWater have no such start: they rely on the
 * player still swimming after GoEastAndBack at the open shore. The death in the water comes last,
 * since nothing here revives the player.
 */
using System.Collections;
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Physics;
using Engine.Window;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>In town the player wades into the lake and climbs on to the pier from its side. Neither holds it, and it finds home from awkward places.</summary>
public sealed class ShoreScene : ClientScene
{
    private const int Town = 1001;
    /// <summary>
    /// The first two are z values for the same walk east. Edge is the limit on x as well as on z.
    /// </summary>
    private const float BesidePier = 60, OpenShore = 85, Edge = 120;

    // Over a sunken boulder, across the lake, behind the hall, in the woods, on two roofs and at the end of a ridge: the ways lead close round the corners of houses, trees and rocks.
    private static readonly Vector3[] s_awkward =
        [new(97.7f, 7.6f, 76.9f), new(99.7f, 7.6f, 49.8f), new(58, 10.7f, 82.7f), new(94.2f, 9.4f, 23.8f), new(97.3f, 9.7f, 10.2f), new(12.4f, 11.3f, 107.2f),
         new(58.8f, 15.04f, 28.6f), new(52.8f, 16.01f, 79.4f), new(59.07f, 16.62f, 33.73f)];

    /// <summary>Long steps, which graze the corners.</summary>
    public override double FrameTime => 1 / 15.0;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        yield return GoEastAndBack(BesidePier);
        yield return GoEastAndBack(OpenShore);
        // Looks at the flag and at the stance by name, since a player could count as swimming and
        // still be shown standing.
        Watch.Check(User.m_IsSwim && User.GetCurStand() == "swim_stand", "the player should still swim, and not stand in deep water");
        yield return Watch.Picture("swimming");
        yield return LeapOutOfTheWater();
        yield return SwimToAClick();
        yield return LookUpFromTheWater();
        yield return SwimAwayFromThePier();
        yield return LeapAtTheEdge(new Vector3(60, 14, Edge - 5), yaw: 0);
        yield return LeapAtTheEdge(new Vector3(Edge - 12, 10, 62), yaw: 90);
        yield return Watch.Until(() => User.m_IsSwim, "the leap from the pier should end in the water");
        yield return ComeBackOverTheEdge();
        yield return RunAlongTheEdge();
        yield return LandOnTheRimOfARoof();
        foreach (Vector3 place in s_awkward)
            yield return GoHome(place);
        yield return FallInTheWater();
    }

    /// <summary>Whoever falls there floats, and does not sink out of sight.</summary>
    private IEnumerator FallInTheWater()
    {
        yield return PutAt(new Vector3(108, 7.6f, OpenShore));
        yield return Watch.Until(() => User.m_IsSwim, "the player should swim");
        // Worked out while the player still swims, because after the death its position may no
        // longer tell where the surface is.
        float surface = User.position.Y + User.swim_out_water_height;
        Server.Module<FightMessages>().Hurt(Me, damage: 100_000);
        yield return Watch.Until(() => User.m_IsShowDeath, "the player should fall");
        yield return Watch.Seconds(2);
        // Measured at the head bone and not at the entity's position, as it is the visible body
        // that has to float.
        float head = User.GetBoneByName("Bip001 Head")!.Position.Y;
        Watch.Check(MathF.Abs(head - surface) < 0.3f, $"the head should be at the surface at {surface}, not at {head}");
    }

    /// <summary>It comes down where it swims, and not first on the bed of the lake.</summary>
    private IEnumerator LeapOutOfTheWater()
    {
        float swimLine = User.position.Y, lowest = swimLine;
        yield return Watch.Tap(Key.Space);
        yield return Watch.Until(() => User.m_MoveModule.isQingGong, "the swimmer should leap");
        // Looks at the height in every frame of the leap, so that a dip to the bed is caught even
        // if the player is back at the surface by the end.
        while (User.m_MoveModule.isQingGong)
        {
            lowest = MathF.Min(lowest, User.position.Y);
            yield return null;
        }

        Watch.Check(lowest > swimLine - 0.2f, $"a leap from {swimLine} should not sink to {lowest}");
        Watch.Check(User.m_IsSwim, "and end swimming");
    }

    /// <summary>A click on the water means the place that is seen there, not the bed far behind it.</summary>
    private IEnumerator SwimToAClick()
    {
        // Five units along x, and raised by 1 because a swimmer's position lies below the surface.
        // The height only serves to find the point on the screen; the check at the end compares x
        // and z.
        Vector3 ahead = User.position + new Vector3(5, 1, 0);
        yield return Watch.Press(CameraControl.instance!.mainCamera!.WorldToScreen(ahead).XY());
        yield return Watch.Until(() => !User.IsFindingPath(), "the way to the click should end");
        Watch.Check(Vector2.Distance(User.position.XZ(), ahead.XZ()) < 0.5f, $"the player should swim to {ahead}, not to {User.position}");
    }

    /// <summary>From below, no surface shows.</summary>
    private IEnumerator LookUpFromTheWater()
    {
        var view = CameraControl.instance!;
        float before = view.currentAngleX;
        view.currentAngleX = -30;
        yield return Watch.Seconds(0.5);
        Vector3 eye = view.mainCamera!.Transform.Position;
        // Casts from height 90 straight down for 100 units, so it finds water down to height -10,
        // and nothing but water. If there is none below the camera the check fails at its first
        // half, and the empty hit is not read.
        bool isOverWater = Cast.Ray(eye with { Y = 90 }, -Vector3.UnitY, out var surface, 100, Layers.Mask("Water"));
        Watch.Check(isOverWater && eye.Y > surface.Point.Y, $"the camera should stay above the water, not go to {eye}");
        // Put back, or the parts that follow would go on with a camera that looks up from below.
        view.currentAngleX = before;
    }

    /// <summary>The pier stands between the camera and the swimmer.</summary>
    private IEnumerator SwimAwayFromThePier()
    {
        yield return PutAt(new Vector3(96, 7.6f, BesidePier - 0.5f));
        var view = CameraControl.instance!;
        // A view at 180 looks towards smaller z, so the camera itself stands on the side of larger
        // z from the swimmer.
        view.currentAngleY = 180;
        yield return Watch.Seconds(1);
        float distance = Vector3.Distance(view.mainCamera!.Transform.Position, User.position);
        Watch.Check(distance > 4, $"the camera should keep its distance over the pier, not come as near as {distance} m");
        yield return Watch.Picture("beside the pier");
    }

    /// <summary>
    /// Runs at the edge for a moment, then taps three stages of a leap with W held down, so that
    /// the whole leap pushes outwards.
    /// </summary>
    private IEnumerator LeapAtTheEdge(Vector3 from, float yaw)
    {
        yield return PutAt(from);
        CameraControl.instance!.currentAngleY = yaw;
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.2);
        for (int stage = 1; stage <= 3; stage++)
        {
            yield return Watch.Tap(Key.Space);
            yield return Watch.Seconds(0.3);
        }

        yield return Watch.Until(() => !User.m_MoveModule.isQingGong, "the leap should end");
        Input.FeedKey(Key.W, down: false);
        // The larger of x and z is enough for both calls: one leaps along z from 115, the other
        // along x from 108, and the limit is 120 either way.
        Watch.Check(MathF.Max(User.position.X, User.position.Z) < Edge, $"a leap should not leave the scene for {User.position}");
    }

    /// <summary>Where a flyer may land.</summary>
    private IEnumerator ComeBackOverTheEdge()
    {
        // Starts 4 units outside, at z 124, with the view turned back towards the scene.
        yield return PutAt(new Vector3(60, 14, Edge + 4));
        CameraControl.instance!.currentAngleY = 180;
        yield return Watch.Hold(Key.W, 2);
        Watch.Check(User.position.Z < Edge, $"the player should get back into the scene, not stop at {User.position}");
    }

    /// <summary>Half against it, in a straight line.</summary>
    private IEnumerator RunAlongTheEdge()
    {
        yield return PutAt(new Vector3(14, 10, 1.5f));
        // 90 looks along x and 180 towards smaller z, so 136 pushes about as hard against the edge
        // near z 0 as along it.
        CameraControl.instance!.currentAngleY = 136;
        Input.FeedKey(Key.W, down: true);
        // Gives the player time to reach the edge, so that the approach from z 1.5 is not counted
        // as sway.
        yield return Watch.Seconds(0.5);
        Vector3 start = User.position;
        float sway = 0;
        // At 15 frames a second this is two seconds. The greatest distance from the line is kept,
        // since a zigzag could end where it began.
        for (int frame = 0; frame < 30; frame++)
        {
            yield return null;
            sway = MathF.Max(sway, MathF.Abs(User.position.Z - start.Z));
        }

        Input.FeedKey(Key.W, down: false);
        // The way along x is asked for too, or a player stuck on the edge would pass with no sway
        // at all.
        Watch.Check(User.position.X > start.X + 1 && sway < 0.03f, $"the player should run straight on from {start}, not sway by {sway} m until {User.position}");
    }

    /// <summary>Right below lies the ground, but the body doesn't fit past the eaves.</summary>
    private IEnumerator LandOnTheRimOfARoof()
    {
        const int Deer = 1, FlyingStage = 2;
        yield return PutAt(new Vector3(40, 10, 51));
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the player should mount");
        User.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        // Mounted and flying first on open ground, then set high above the eaves, so that the
        // descent leads on to the rim.
        User.SetPosition(new Vector3(34.6f, 30, 51.3f));
        yield return Watch.Seconds(0.2);
        Watch.Check(User.m_MoveModule.OnFlyingDrop(isMsg: false), "the flyer should come down");

        // The clock starts when the flyer sinks below 14, and it must have landed within half a
        // second and above 13. One that hangs at the eaves fails by time, one that slips past them
        // by height.
        yield return Watch.Until(() => User.position.Y < 14, "it should reach the eaves");
        double held = Time.Now;
        yield return Watch.Until(() => !User.isFlying, "it should land");
        Watch.Check(Time.Now - held < 0.5, "it should land as soon as the roof holds it");
        Watch.Check(User.position.Y > 13, $"it should stand on the eaves, not at {User.position}");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    private IEnumerator GoHome(Vector3 from)
    {
        var square = new Vector3(50, 10, 60);
        yield return PutAt(from);
        User.m_AIController!.DoSimpleMoveAction(Town, square, null);
        // This ends when the player arrives and also when it gives up, so only the distance below
        // tells the two apart.
        yield return Watch.Until(() => !User.IsFindingPath(), $"the walk from {from} should end");
        Watch.Check(Vector2.Distance(User.position.XZ(), square.XZ()) < 1, $"the way from {from} should not end at {User.position}");
    }

    /// <summary>
    /// Moves the player at the server and waits until the client has followed. Only x and z are
    /// compared, because the place may lie in the air or in water; the last half second lets the
    /// body settle at its own height.
    /// </summary>
    private IEnumerator PutAt(Vector3 place)
    {
        Server.World.Teleport(Me, place);
        LetServerAnswer();
        yield return Watch.Require(() => Vector2.Distance(User.position.XZ(), place.XZ()) < 0.1f, $"the player should be put at {place}");
        yield return Watch.Seconds(0.5);
    }

    private IEnumerator GoEastAndBack(float z)
    {
        var start = new Vector3(84, 12, z);
        yield return PutAt(start);
        // The camera must keep the angle set next, since W and S are steered by the view.
        CameraControl.instance!.findingPathCameraFollow = false;
        CameraControl.instance.currentAngleY = 90;
        yield return Watch.Seconds(0.2);

        yield return Watch.Hold(Key.W, 5);
        Vector3 farthest = User.position;
        // From x 84 the player has to pass 102. The short way back then shows that it is not
        // wedged at its farthest point.
        Watch.Check(farthest.X > start.X + 18, $"the player should get on, not stop at {farthest}");
        yield return Watch.Hold(Key.S, 0.4);
        Watch.Check(User.position.X < farthest.X - 1.5f, $"the player should get back from {farthest}");
    }
}
