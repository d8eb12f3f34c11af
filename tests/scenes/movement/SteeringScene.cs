/*
 * Feeds keys, stick, mouse and wheel to the player on the training ground and checks how far it
 * gets, how the camera turns and whom a tap picks. Steps is a coroutine that runs the parts in
 * order. The parts that measure a walk begin with GoTo, so that an error in one does not carry
 * over into the next. The line limit and the whirlwind are taken away, and seen to be gone, before
 * their parts return.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Sample.Server;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>Keys, mouse and stick drive the player by the camera; ice, a line limit and a force field bend its way; a wall hides an NPC from taps.</summary>
public sealed class SteeringScene : TrainingGroundScene
{
    private const int Guard = 1003, Whirlwind = 3004;
    private const float Speed = 5;

    private static readonly Vector2 s_sky = new(640, 620);

    private static CameraControl View => CameraControl.instance!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Settle();
        yield return Walk();
        yield return TurnTheView();
        yield return SlideOnIce();
        yield return KeepToALine();
        yield return BePulled();
        yield return Pick();
        // TurnTheView left the cursor free, so this click locks it again for the panel to release.
        yield return RightClick();
        Script("require('Logic/Panels').Open 'TravelPanel'");
        yield return Watch.Until(() => !Cursor.IsLocked, "a panel that comes under the cursor should free it");
    }

    private IEnumerator Walk()
    {
        yield return GoTo(44, 22, yaw: 90);
        // Half a second with the key fed here and half a second of Hold make up the one second
        // that is measured: from x 44 to 49 at speed 5. Hold also lets the key go.
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("1-running");
        yield return Watch.Hold(Key.W, 0.5);
        CheckNear(User.position.X, 44 + Speed, 0.6f, "x after a second of W with the view along x");
        CheckNear(User.position.Z, 22, 0.1f, "z after that");

        // Raises the stick's events directly, in the order of a real touch: start, a move in every
        // frame, end.
        UIJoystickControlPanel.onMoveStartEvent!();
        for (double end = Time.Now + 1; Time.Now < end;)
        {
            UIJoystickControlPanel.onMoveEvent!(new Vector3(-40, 0, 0));
            yield return null;
        }

        UIJoystickControlPanel.onMoveEndEvent!();
        // The view still looks along x, so the stick to the left leads towards larger z, from 22
        // to 27.
        CheckNear(User.position.Z, 22 + Speed, 0.6f, "z after a second of the stick to the left");
        yield return Watch.Until(() => Me.Data.speed == 0 && Vector3.Distance(Me.Position, User.position) < 0.01f, "the server should hear of the stop");
    }

    private IEnumerator TurnTheView()
    {
        // The swipe and the locked mouse both move by this much, which makes their turns
        // comparable.
        const float Pixels = 72;
        float before = View.currentAngleY;
        yield return Watch.Drag(s_sky, s_sky + new Vector2(Pixels, 0), frames: 4);
        float bySwipe = Angles.Delta(before, View.currentAngleY);
        Watch.Check(bySwipe > 5, $"a drag to the right should turn the view, not by {bySwipe}");

        yield return RightClick();
        Watch.Check(Cursor.IsLocked, "a right click should lock the cursor");
        before = View.currentAngleY;
        Input.FeedLockedMouseMove(new Vector2(Pixels, 0));
        yield return Watch.Frames(2);
        // The swipe's own turn is the measure, give or take three tenths: after a swipe of 10
        // degrees, anything from 7 to 13 will do.
        CheckNear(Angles.Delta(before, View.currentAngleY), bySwipe, bySwipe * 0.3f, "the turn by the locked mouse");
        yield return RightClick();
        Watch.Check(!Cursor.IsLocked, "another right click should free it");

        before = View.viewDis;
        Input.FeedWheel(Vector2.UnitY);
        yield return Watch.Frames(2);
        Watch.Check(View.viewDis < before, "the wheel should bring the camera nearer");
    }

    /// <summary>
    /// Switches the lock of the cursor over, so callers have to keep track of whether it is locked.
    /// Press and release are fed together, and two frames pass for them to be handled.
    /// </summary>
    private IEnumerator RightClick()
    {
        Input.FeedMouseButton(1, down: true, s_sky);
        Input.FeedMouseButton(1, down: false, s_sky);
        yield return Watch.Frames(2);
    }

    private IEnumerator SlideOnIce()
    {
        yield return GoTo(72, 20, yaw: 90);
        yield return Watch.Hold(Key.W, 0.5);
        // The key is up from here on, so whatever way is added is the slide alone.
        float letGo = User.position.X;
        yield return Watch.Seconds(1);
        yield return Watch.Picture("2-ice");
        // Slowing evenly from 5 metres a second, a slide of 5 metres takes 2 seconds, so by now it
        // should be over.
        yield return Watch.Seconds(1.3);
        CheckNear(User.position.X - letGo, 5, 0.5f, "the slide from 5 metres a second");
        yield return Watch.Until(() => Me.Data.speed == 0, "the server should hear that the slide has ended");
    }

    private IEnumerator KeepToALine()
    {
        yield return GoTo(50, 22);
        // The two points give only a direction, along z. The player may stray from it by 30
        // degrees.
        Me.Send(MSGID_SCENE_MOVE_LIMIT_NOTIFY, new PBMsgSceneMoveLimitNotify
        {
            limit = true, angle = 30, start_point = WorldEntity.ToMessage(Vector3.Zero), end_point = WorldEntity.ToMessage(Vector3.UnitZ),
        });
        yield return Watch.Require(() => User.m_MoveLimitModule.IsLimit, "the limit should come");
        yield return Watch.Hold(Key.D, 1);
        // D steers to the side of the line, so the way should lie on the limit itself. The height
        // is taken out so that uneven ground does not change the angle.
        CheckNear(Vectors.SignedAngle(Vector3.UnitZ, (User.position - new Vector3(50, 0, 22)).WithY(0), Vector3.UnitY), 30, 2, "the way's angle to the line");

        // A message with nothing set has its limit at false, which lifts it.
        Me.Send(MSGID_SCENE_MOVE_LIMIT_NOTIFY, new PBMsgSceneMoveLimitNotify());
        yield return Watch.Require(() => !User.m_MoveLimitModule.IsLimit, "the limit should go");
    }

    private IEnumerator BePulled()
    {
        yield return GoTo(50, 22);
        // About 3.6 units from the player, who gets no input in this part, so only the pull can
        // bring it within 1.
        var whirlwind = Server.World.Spawn(Me.Scene!, Whirlwind, new Vector3(52, Floor, 25));
        yield return Watch.Require(() => EntityOf(whirlwind) != null, "the whirlwind should come");
        yield return Settle();
        yield return Watch.Picture("3-whirlwind");
        yield return Within(3, () => Zk_Utils.GetDistance(User.position, whirlwind.Position) < 1, "the whirlwind should pull the player in");
        Server.World.Remove(whirlwind);
        yield return Watch.Require(() => EntityOf(whirlwind) == null, "the whirlwind should go");
    }

    private IEnumerator Pick()
    {
        // Replaces the two script functions that the client calls on a tap with ones that note the
        // result: the id of whoever was picked, -1 for nobody, and 0 as long as neither has been
        // called.
        Script("""
            function CallMethodFromCS.HandleTouchEntity(id) Picked = id end
            function CallMethodFromCS.HitEntityNoSelect() Picked = -1 end
            function GetPicked() return Picked or 0 end
            """);
        yield return GoTo(51, 42);
        var hidden = Server.World.Spawn(Me.Scene!, Guard, new Vector3(52, Floor, 52));
        var seen = Server.World.Spawn(Me.Scene!, Guard, new Vector3(48, Floor, 47));
        // Waits for both guards to be fully faded in, not merely present.
        yield return Watch.Require(() => EntityOf(hidden)?.m_CurAlpha == 1 && EntityOf(seen)?.m_CurAlpha == 1, "the guards should come");
        yield return Watch.Picture("4-wall");

        // Between the two the camera looks through the wall, which opens before the player.
        foreach (var (guard, picked, z) in (IEnumerable<(WorldEntity, int, float)>)[(seen, seen.Id, 42), (hidden, hidden.Id, 51), (hidden, -1, 42), (seen, -1, 42)])
        {
            // In the end the scripts take the guard out of the scene, and the tap is one on the ground behind it.
            EntityOf(guard)!.SetLogicShow(guard == hidden || picked > 0);
            // Only z changes between the cases. The hidden guard at z 52 can be picked from 51,
            // but from 42 the tap should pick nobody.
            yield return GoTo(51, z);
            // Aims one unit above the guard's feet, at the body and not at the ground it stands
            // on.
            yield return Watch.Press(Camera.Main!.WorldToScreen(guard.Position + Vector3.UnitY).XY());
            Watch.Check(Client.Script.Util.Invoke<int>("GetPicked") == picked, $"a tap on the guard at {guard.Position} should pick {picked}");
            // Reads as: having no action must go together with having picked someone. After a
            // picked id the player has to stay idle, after -1 it has to be on its way.
            Watch.Check(User.AIController!.CurExecuteAction == null == (picked > 0), "only a tap that picks nobody should lead the player away");
        }
    }

    /// <summary>
    /// Null before the entity has come and after it has gone; the waits above rely on both.
    /// </summary>
    private static CharacterEntity? EntityOf(WorldEntity entity) => EntityManager.GetInstance().GetEntity<CharacterEntity>(entity.Id);
}
