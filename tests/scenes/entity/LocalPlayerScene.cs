/*
 * Drives the client's own player by keys and server messages and compares its position with the
 * reports the server receives. The parts called by Steps run in a fixed order and share the
 * server's record of messages, the player's place and, from WalkAlongLine on, a movement limit
 * that ChangeScene expects to end. Walk also connects an onlooker, which stays until TidyUp.
 * Before reports are judged, ServerCatchesUp makes sure that none is still on its way.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Net;
using Client.Script;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>The player walks, jumps, slides off a rock, is teleported and changes scenes, while a second client sees where it goes.</summary>
public sealed class LocalPlayerScene : ClientScene
{
    private const int Town = 1001, Training = 1003;
    private const float Floor = 10;

    private static readonly Vector3 s_aboveRock = new(54, 16, 84.1f);

    /// <summary>
    /// Null until Walk connects it, so TidyUp must cope with a scene that ended earlier.
    /// </summary>
    private WirePlayer? _onlooker;
    /// <summary>
    /// Set after EnterWorld, since there is no player on the server before; Reports filters by it
    /// and must not be read earlier.
    /// </summary>
    private Player _me = null!;

    public override double FrameTime => 1 / 30.0;

    private List<PBMsgSceneEntityMoveReport> Reports => Server.Received.Of<PBMsgSceneEntityMoveReport>(MSGID_SCENE_ENTITY_MOVE_REPORT, _me);

    public override void TidyUp()
    {
        _onlooker?.Dispose();
        base.TidyUp();
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        _me = Me;
        yield return Watch.Require(() => User.CanManualMove() && User.m_MoveModule.movingSpeed > 0, "the player should be free to walk");
        yield return StandStill();
        yield return Walk();
        yield return Jump();
        yield return SlideOffRock();
        yield return WalkAlongLine();
        yield return TeleportWithTransition();
        yield return ChangeScene();
    }

    private IEnumerator StandStill()
    {
        yield return Watch.Seconds(0.5);
        // Reports from arriving in the world are dropped here, so the count below covers just the
        // 1.2 seconds of standing.
        yield return ForgetReports();
        yield return Watch.Seconds(1.2);
        yield return ServerCatchesUp();
        Watch.Check(Reports.Count == 0, $"standing should send nothing, and sent {Reports.Count} reports");
    }

    private IEnumerator Walk()
    {
        // The onlooker must be there before the key goes down, or it would miss the first steps of
        // the path.
        _onlooker = new WirePlayer(Server, "Wren");
        Vector3 start = User.trans!.Position;
        Input.FeedKey(Key.W, true);
        yield return Watch.Frames(2);
        Watch.Check(Vector3.Distance(User.trans.Position, start) > 0.05f, "the model should move within two frames of the key");
        yield return Watch.Seconds(1.5);
        yield return Watch.Picture("1-walking");
        Input.FeedKey(Key.W, false);
        yield return Watch.Seconds(0.5);
        yield return ServerCatchesUp();

        var path = Reports.ConvertAll(report => report.pos.ToVector3());
        // One leg for each pair of neighbouring reports: places at 0, 2.1, 4.2 and 5 m along the
        // way give 2.1, 2.1 and 0.8. The last leg ends where the player stopped and may be short,
        // so the check leaves it out. The length is tested first, which also keeps the slice from
        // failing on an empty array.
        float[] legs = [.. path.Zip(path.Skip(1), Vector3.Distance)];
        Watch.Check(legs.Length >= 3 && legs[..^1].All(leg => leg is >= 2 and < 2.5f), $"a straight walk should report every 2 m: {string.Join(" ", legs)}");
        Watch.Check(Reports[^1].speed == 0 && Vector3.Distance(path[^1], User.position) < 0.01f, "the last report should say where it stands");
        // Takes one notice for each report, so a notice that is missing, additional or out of
        // order shows up as a wrong place.
        foreach (var place in path)
        {
            var seen = _onlooker.Next<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY);
            Watch.Check(seen.entity_id == User.entityID && seen.pos.ToVector3() == place, "the second client should see the same path");
        }
    }

    private IEnumerator Jump()
    {
        yield return Teleport(new Vector3(50, Floor, 20));
        Input.FeedKey(Key.W, true);
        yield return Watch.Seconds(0.2);
        User.userController!.OnJump();
        yield return Watch.Seconds(0.2);
        Input.FeedKey(Key.W, false);
        // Noted in the air with the key already released, so the distance covered from here must
        // come from the jump itself and not from steering.
        Vector3 letGo = User.position;
        yield return Watch.Picture("2-jumping");
        Watch.Check(User.position.Y > Floor + 0.5f, "a jump should lift the player");
        yield return Watch.Require(() => !User.m_MoveModule.isJumping, "the jump should end");
        Watch.Check(Vector2.Distance(letGo.XZ(), User.position.XZ()) > 1,
            $"the jump should go on from {letGo}, where the key was let go, and ended at {User.position}");
        yield return Watch.Seconds(0.3);
        yield return ServerCatchesUp();
        // The server's own position is compared too, as it is what other players are told.
        Watch.Check(Reports[^1].speed == 0 && Vector3.Distance(_me.Position, User.position) < 0.05f, "the server should know where it landed");
    }

    private IEnumerator SlideOffRock()
    {
        // Sent as a bare message with check_jump set, instead of through the world's Teleport. The
        // place is 6 above Floor, so the player has to fall on to the rock.
        _me.Send(MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY,
            new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = _me.Id, position = WorldEntity.ToMessage(s_aboveRock), check_jump = true });
        yield return Watch.Require(() => User.active_rigidbody, "a fall on to the steep rock should start a slide");
        Watch.Check(!User.CanManualMove(), "a sliding player should not be steered");
        Watch.Check(Vector2.Distance(User.position.XZ(), s_aboveRock.XZ()) < 1.5f, $"it should begin on the rock, not at {User.position}");
        yield return Watch.Picture("3-sliding");
        // Both conditions are needed: a slide that got stuck halfway down would also end, but not
        // near the ground.
        yield return Watch.Require(() => !User.active_rigidbody && User.position.Y < Floor + 0.3f, "the slide should end at the rock's foot");
    }

    private IEnumerator WalkAlongLine()
    {
        yield return Teleport(new Vector3(42, Floor, 20));
        // The points (0, 0, 0) and (0, 0, 1) set a line along Z. From X 42 and Z 20, holding D
        // must therefore raise Z beyond 21 and leave X within 0.01 of 42. The limit is left on for
        // ChangeScene.
        _me.Send(MSGID_SCENE_MOVE_LIMIT_NOTIFY, new PBMsgSceneMoveLimitNotify { limit = true, start_point = new(), end_point = new() { z = 1 } });
        yield return Watch.Require(() => User.MoveLimitModule.IsLimit, "the limit should arrive");
        yield return Watch.Hold(Key.D, 0.5);
        Watch.Check(User.position is { X: > 41.99f and < 42.01f, Z: > 21 }, $"any key should lead along the line, and led to {User.position}");
    }

    private IEnumerator TeleportWithTransition()
    {
        // With a transition of 0.5 s the checks fall on both sides of the move: after 0.4 s the
        // player must still be at the old place, and after another 0.3 s, 0.7 in all, on the
        // ledge.
        Script("CallMethodFromCS.GetSameSceneChangeTransitionTime = function() return 0.5 end");
        Vector3 before = User.position, ledge = new(20, 16, 80);
        Server.World.Teleport(_me, ledge);
        yield return Watch.Require(() => User.delayResetPos, "the teleport should wait for the transition");
        yield return Watch.Seconds(0.4);
        Watch.Check(Vector3.Distance(User.position, before) < 0.01f, "the player should stay until the transition has covered the picture");
        yield return Watch.Seconds(0.3);
        Watch.Check(!User.delayResetPos && Vector3.Distance(User.position, ledge) < 0.3f, "the player should stand on the ledge");
        yield return Watch.Picture("4-teleported");
    }

    private IEnumerator ChangeScene()
    {
        // It leaves in the middle of a transition, and must not be put at that place in the next scene.
        Server.World.Teleport(_me, new Vector3(42, Floor, 20));
        yield return Watch.Require(() => User.delayResetPos, "the teleport should wait for the transition");
        // The listener must be in place before the switch, or the first area of the town would go
        // unheard. The transition time becomes 0 so that the later teleports take effect without
        // the wait.
        Script("""
            local changes = {}
            CallMethodFromCS.UserClientAreaChange = function(left, entered) table.insert(changes, string.format("%d>%d", left, entered)) end
            CallMethodFromCS.AreaChanges = function() return table.concat(changes, " ") end
            CallMethodFromCS.GetSameSceneChangeTransitionTime = function() return 0 end
            """);
        // The height is given as 0 although the ground lies at Floor, so the client has to find
        // it, which CheckStandsAt tests.
        Server.World.SwitchScene(_me, Town, new Vector3(50, 0, 54));
        yield return StandIn(Town);
        yield return Watch.Seconds(0.5);
        CheckStandsAt(50, 54);
        Watch.Check(!User.MoveLimitModule.IsLimit, "the line should end with its scene");
        yield return Watch.Picture("5-town");
        Server.World.SwitchScene(_me, Town, new Vector3(46, 0, 54));
        // The scene stays the same this time, so the new X of 46 instead of 50 is the sign that
        // the player has entered again.
        yield return Watch.Require(() => User.position.X < 46.1f, "the player should enter the town anew");
        yield return Watch.Seconds(0.5);
        CheckStandsAt(46, 54);

        yield return Teleport(new Vector3(100, Floor, 62));
        yield return Teleport(new Vector3(50, Floor, 30));
        // Each pair reads left>entered and starts where the one before ended. The comparison is
        // exact, so a second "0>1" from entering the town twice would fail it.
        string? changes = Util.Invoke<string>("CallMethodFromCS.AreaChanges");
        Watch.Check(changes == "0>1 1>2 2>0", $"the scripts should hear of each area once, and heard \"{changes}\"");
    }

    private void CheckStandsAt(float x, float z)
        => Watch.Check(Vector3.Distance(User.position, new Vector3(x, Floor, z)) < 0.5f,
            $"without a height from the server the player should find the ground at {x}, {z}, and is at {User.position}");

    /// <summary>
    /// Waits on X and Z alone, because the height may be fitted to the ground, and then lets the
    /// player settle.
    /// </summary>
    private IEnumerator Teleport(Vector3 place)
    {
        Server.World.Teleport(_me, place);
        yield return Watch.Require(() => Vector2.Distance(User.position.XZ(), place.XZ()) < 0.01f, $"the player should be put at {place}");
        yield return Watch.Seconds(0.3);
    }

    private IEnumerator ForgetReports()
    {
        // A report still under way would otherwise arrive after the clearing and be taken for a
        // new one.
        yield return ServerCatchesUp();
        Server.Received.Clear();
    }

    /// <summary>Messages arrive in their order, so all before this one are there.</summary>
    private IEnumerator ServerCatchesUp()
    {
        // Counted before sending, so that marks from earlier calls don't satisfy the wait.
        int before = Server.Received.Count(MSGID_SCENE_SET_VAR_REQUEST);
        EntityMsgHandler.SendSceneSetVarRequest("mark", "");
        yield return Watch.Require(() => Server.Received.Count(MSGID_SCENE_SET_VAR_REQUEST) > before, "the server should catch up");
    }
}
