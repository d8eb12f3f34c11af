/*
 * Plays random series of moves with the player and checks that a ghost, fed by the server with
 * changing delays, ends up in the same place, direction and state. Steps enters the world, adds
 * the ghost and then runs PlaySeries again and again. Each series starts from a teleport, makes
 * its moves, brings the player to rest and only then compares. Unrest and Difference steer the
 * waiting: both return null when all is well, and otherwise a sentence that serves as the
 * failure's message.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;

namespace Watched.Whole;

/// <summary>
/// The player moves in all ways without a plan, and breaks off one with the next. A ghost hears of it late, and each time differently late.
/// Whenever the player has come to rest, the ghost must stand beside it in the same way.
/// </summary>
public sealed class AgreeingScreensScene : WholeScene
{
    /// <summary>
    /// Each series begins afresh at a start, so a failure names at most four moves.
    /// </summary>
    private const int SeriesPerRound = 12, MovesInSeries = 4;
    private const int Deer = 1, FlyingStage = 2, Bound = 2;
    private const float Floor = 10, Tolerance = 0.3f;

    /// <summary>
    /// In the order of the cases in Move, which uses the same number for both; a new move needs a
    /// name here and a wider draw there.
    /// </summary>
    private static readonly string[] s_names = ["run", "turn", "stop", "jump", "leap", "be bound", "be pushed", "mount", "take off"];

    // On grass and on ice.
    private static readonly Vector3[] s_starts = [new(50, Floor, 24), new(76, Floor, 20)];
    /// <summary>
    /// Where the ghost stands as seen from the player. Difference takes it off before comparing.
    /// </summary>
    private static readonly Vector3 s_beside = new(1.5f, 0, 0);

    private readonly List<string> _done = [];

    /// <summary>For the server's thread. Else the series would follow from how fast that is.</summary>
    private readonly Random _delays = new(Setting("SEED"));
    private WorldEntity _ghost = null!;

    private static MoveModule Moves => User.m_MoveModule;

    /// <summary>
    /// Looked up anew at each use. It can be missing until Steps has waited for it.
    /// </summary>
    private CharacterEntity Ghost => EntityManager.GetInstance().GetEntity<CharacterEntity>(_ghost.Id)!;

    public override IEnumerable<double> FrameTimes => FrameLengths.Drawn(Setting("SEED"));

    protected override IEnumerator Steps()
    {
        DrawDelay(Setting("SEED"));
        Server.Switches.ClosesPortals = true;
        yield return EnterWorld(Training);
        var mirror = Server.Module<MoveMessages>();
        _ghost = mirror.AddGhost(Me);
        yield return Watch.Require(() => Ghost != null, "the ghost should come");
        yield return Settle();
        // From 0.05 up to 0.3 seconds, drawn anew at each call. The waits in PlaySeries and
        // PutAtStart are longer than that, so a larger delay needs longer waits there.
        mirror.GhostDelay = () => 0.05f + _delays.NextSingle() * 0.25f;
        for (int i = 0; i < SeriesPerRound * Rounds; i++)
            yield return PlaySeries();
    }

    private IEnumerator PlaySeries()
    {
        _done.Clear();
        yield return PutAtStart();
        for (int i = 0; i < MovesInSeries; i++)
            yield return Move();
        ReleaseKeys();
        BuffModule.RemoveBuff(User.entityID, Bound);
        // The last condition is itself the attempt to land. Only when it fails is the player,
        // still flying, put back at a start to try again.
        if (User.isFlying && !User.isDroping && !Moves.OnFlyingDrop(isMsg: false))
        {
            // Nobody lands on boulders.
            yield return PutAtStart();
            Moves.OnFlyingDrop(isMsg: false);
        }
        // Keeps the reason found at the last poll, so that a player who never rests is reported
        // with what still moved.
        string? unrest = null;
        yield return Within(20, () => (unrest = Unrest()) == null, $"the player should come to rest after {string.Join(", ", _done)}");
        if (unrest != null)
            Watch.Check(false, unrest);

        // The last notice is under way for 0.3 seconds.
        yield return Watch.Seconds(0.5);
        yield return Within(4, () => Difference() == null, $"the ghost should do the same after {string.Join(", ", _done)}");
        if (Difference() is { } difference)
            Watch.Check(false, difference);
        // Move mounts both figures directly, so both are also taken down directly, or the next
        // series would begin on a mount.
        foreach (var rider in (CharacterEntity[])[User, Ghost])
            rider.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    private IEnumerator PutAtStart()
    {
        Vector3 start = OneOf<Vector3>(s_starts);

        // Also when it stands there already, the teleport must have come before the series begins.
        User.SetPosition(start + Vector3.UnitX * 5);
        Server.World.Teleport(Me, start);
        yield return Watch.Require(() => Vector3.Distance(User.position, start) < 0.5f, "the player should be put at the start");
        CameraControl.instance!.currentAngleY = Dice.Next(4) * 90;
        // Longer than the greatest delay, so the ghost can hear of the teleport before the first
        // move.
        yield return Watch.Seconds(0.6);
    }

    private IEnumerator Move()
    {
        int kind = Dice.Next(9);
        // From 0.1 to 0.8 seconds, often too short for a move to finish, so that the next one
        // breaks it off.
        float seconds = 0.1f + Dice.NextSingle() * 0.7f;
        _done.Add(s_names[kind]);
        switch (kind)
        {
            case 0 or 1:
                // Leaves just one key down. The other moves do not touch the keys, so a jump or a
                // push can also happen in mid-run.
                ReleaseKeys();
                Input.FeedKey(OneOf(Key.W, Key.A, Key.S, Key.D), down: true);
                break;
            case 2:
                ReleaseKeys();
                break;
            case 3:
                User.userController!.OnJump();
                break;
            case 4:
                User.userController!.OnQingGong();
                break;
            case 5:
                User.buffModule.AddBuff(new BuffNotice(BuffID: Bound, Bound, RemainTime: 500, AllTime: 500));
                break;
            case 6:
                Push();
                break;
            case 7:
                foreach (var rider in (CharacterEntity[])[User, Ghost])
                    rider.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
                Moves.rideSpeed = 8;
                break;
            // Needs a mount from an earlier move. Without one no case applies and the time merely
            // passes, though "take off" still stands in the list of moves.
            case 8 when User.isRealRiding && !User.isFlying:
                User.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
                break;
        }

        yield return Watch.Seconds(seconds);
        if (kind == 5)
            BuffModule.RemoveBuff(User.entityID, Bound);
    }

    private void Push()
    {
        // Between 0.5 and 3 units along one axis, covered in 0.3 seconds.
        Vector3 goal = User.position + OneOf(Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ) * (0.5f + Dice.NextSingle() * 2.5f);
        Moves.PassiveMove(goal, forceTime: 0.3f, moveType: 0, easeType: 0);
    }

    private string? Difference()
    {
        // With the ghost at x 52 and the player at 50.4, 0.1 remains after the 1.5 between them,
        // which is within the tolerance. Height is compared apart from this, as the ground may
        // differ under the two.
        Vector3 apart = Ghost.position - s_beside - User.position;
        if (apart.WithY(0).Length() > Tolerance || MathF.Abs(HeightOf(Ghost) - HeightOf(User)) > Tolerance)
            return $"the ghost is {apart} away from {User.position}";
        if (Vectors.Angle(Ghost.forward, User.forward) > 10)
            return $"the ghost faces {Ghost.forward}, and the player {User.forward}";
        return Ghost.mStateManager.curStateLayer == User.mStateManager.curStateLayer
            ? null : $"the ghost is in {Ghost.mStateManager.curState}, and the player in {User.mStateManager.curState}";
    }

    /// <summary>Over its own ground, for the two stand side by side.</summary>
    private static float HeightOf(CharacterEntity entity) => entity.position.Y - entity.m_MoveModule.m_GroundHeight;

    private string? Unrest()
    {
        // Only the first reason found is returned. The server comes last: it must have heard of
        // the stop as well, with a speed of 0 and a place less than 0.1 away.
        if (User.isFlying || Moves.isJumping || Moves.isQingGong)
            return $"the player is in the air ({User.m_FlyStatus}, {Moves.jumpStateType}, leaping: {Moves.isQingGong})";
        if (Moves.IsPassiveMove() || User.IsMoving())
            return $"the player is moving ({Moves.m_CurBaseMove?.m_MoveModeType}, steered: {User.IsJoystaickInput()}, on a path: {User.IsFindingPath()})";

        // For a frame after a landing on ice it stands, and then slides on.
        if (InertiaMgr.GetInstance().GetSpeed() > 0)
            return "the player is sliding";
        return Me.Data.speed == 0 && Zk_Utils.GetDistance(Me.Position, User.position) < 0.1f
            ? null : $"the server has the player at {Me.Position} with a speed of {Me.Data.speed}, and not at {User.position}";
    }

    private static void ReleaseKeys()
    {
        // Lets go of all four without asking which is down, so no caller has to remember its key.
        foreach (var key in (Key[])[Key.W, Key.A, Key.S, Key.D])
            Input.FeedKey(key, down: false);
    }
}
