/*
 * Throws seeded random series of jumps, mounts, dashes, buffs, deaths, teleports, walks, pushes
 * and ferry rides at the player, then checks that none of them sticks. Steps enters the scene
 * once, adds a ghost, and for each seed goes to the start, calls Do twelve times with random
 * pauses, then LetGo and StandsFree. The moves share _random, so an added or removed draw changes
 * what follows it in a series. _done collects the names of the moves for the failure messages.
 * LetGo undoes what Do may leave, such as a held key or a buff, and has to run before StandsFree.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Engine.Window;
using PBProto;
using Sample.Server;
using static PBProto.EFlyStateType;

namespace Watched;

/// <summary>
/// Random series of everything that moves the player or keeps it from moving, each cutting into the one before. After each series it stands
/// free on the ground where the server has it, and so does a ghost that knows only what the server passes on.
/// </summary>
public sealed class MedleyScene : TrainingGroundScene
{
    /// <summary>
    /// Kinds has to keep up with the case labels of Do: Next(18) draws 0 to 17, so a new case 18
    /// would not come up until this is raised.
    /// </summary>
    private const int Series = 8, MovesOfSeries = 12, Kinds = 18, Ferry = 1;
    private const double LongestPause = 1.2;
    private const int Bound = 2, BoarsShape = 7, Afraid = 12, KartsShape = 1010;

    /// <summary>
    /// Do draws from this list and EndBuffs removes the whole list, so a buff that is added here is
    /// also taken away at the end of a series.
    /// </summary>
    private static readonly int[] s_buffs = [Bound, BoarsShape, Afraid, KartsShape];
    private static readonly Vector3 s_start = new(66, Floor, 10);
    private static readonly Vector3 s_aboveSteepRock = new(54, 16, 84.1f);

    /// <summary>For whoever has to look into a failure.</summary>
    private readonly List<string> _done = [];
    private int _ghostId;
    private Random _random = null!;

    /// <summary>
    /// Looked up anew at each use, and null as long as the entity manager has no such character, so
    /// callers have to allow for that.
    /// </summary>
    private CharacterEntity? Ghost => EntityManager.GetInstance().GetEntity<CharacterEntity>(_ghostId);

    public override IEnumerable<double> FrameTimes => FrameLengths.Drawn(Setting("SEED"));

    protected override IEnumerator Steps()
    {
        DrawDelay(Setting("SEED"));
        Server.Switches.ClosesPortals = true;
        yield return EnterWorld(Training);
        yield return GoTo(s_start.X, s_start.Z);
        _ghostId = Server.Module<MoveMessages>().AddGhost(Me).Id;
        yield return Watch.Require(() => Ghost != null, "the ghost should come");
        yield return Settle();
        int first = Setting("SEED");
        // Each series has a seed of its own, counted up from SEED: with SEED 5 and one round they
        // are 5 to 12. The frame lengths and the delay are drawn from SEED itself.
        for (int seed = first; seed < first + Series * Rounds; seed++)
        {
            _random = new Random(seed);
            _done.Clear();
            Note($"seed {seed}");
            yield return GoToStart();
            for (int i = 0; i < MovesOfSeries; i++)
            {
                yield return Do(_random.Next(Kinds));
                yield return Watch.Seconds(_random.NextDouble() * LongestPause);
            }

            yield return LetGo();
            yield return StandsFree();
            if (Watch.Failures.Count > 0)
                yield break;
        }
    }

    /// <summary>A series may end a little beside the place that the server knows, and <see cref="TrainingGroundScene.GoTo"/> would wait.</summary>
    private IEnumerator GoToStart()
    {
        Server.World.Teleport(Me, s_start);
        yield return LetAllArrive(); // whoever stands there already would be put back later, in the middle of a walk
        yield return Within(1, () => Zk_Utils.GetDistance(User.position, s_start) < 0.1f, "the player should be put at the start");
        yield return Watch.Seconds(0.3);
    }

    /// <summary>
    /// Carries out one drawn move. A kind with several labels comes more often: space has 3 chances
    /// in 18, R has 2. A draw that no guard lets through does nothing, such as 8 on the ground, or
    /// 7 without a mount.
    /// </summary>
    private IEnumerator Do(int what)
    {
        switch (what)
        {
            case 0 or 1 or 2:
                Note("space");
                yield return Watch.Tap(Key.Space);
                break;
            case 3 or 4:
                Note("R");
                yield return Watch.Tap(Key.R);
                break;
            case 5:
                Note("W down");
                Input.FeedKey(Key.W, down: true);
                break;
            case 6:
                Note("W up");
                Input.FeedKey(Key.W, down: false);
                break;
            case 7 when User.isRealRiding && !User.isFlying:
                Note("take off");
                User.SetFlyStatus(EFlyState_Fly, markServer: true);
                break;
            case 7 or 8 when User.isFlying:
                Note("drop");
                Moves.OnFlyingDrop(isMsg: false);
                break;
            case 9:
                Note("dash");
                Moves.UseSkillFly(isMsg: false, isForce: true);
                break;
            case 10:
                int buff = s_buffs[_random.Next(s_buffs.Length)];
                Note($"buff {buff}");
                User.buffModule.AddBuff(new BuffNotice(BuffID: buff, buff, RemainTime: 50000, AllTime: 50000));
                break;
            case 11:
                Note("no buffs");
                EndBuffs();
                break;
            case 12 when User.IsDead():
                Revive();
                break;
            case 12:
                Note("die");
                User.SetEntityState(EEntityStateType.EEntityState_Death);
                User.SetDeathState(showDeadImmediately: false, killEntityID: 0);
                break;
            case 13:
                // The coin is drawn first, and SomePlace draws two more numbers only when it shows
                // 1, so the two outcomes go on from different points of the random sequence.
                Vector3 place = _random.Next(2) == 0 ? s_aboveSteepRock : SomePlace();
                Note($"teleport {place}");
                Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY,
                    new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = Me.Id, position = WorldEntity.ToMessage(place), check_jump = true });
                LetServerAnswer();
                break;
            case 14:
                Vector3 goal = SomePlace();
                Note($"walk {goal}");
                User.AIController!.DoMoveAction(goal);
                break;
            case 15:
                Note("push");
                // The upper bound of Next is exclusive, so the push goes -3 to 3 along X and Z,
                // and may be no way at all.
                Moves.PassiveMove(User.position + new Vector3(_random.Next(-3, 4), 0, _random.Next(-3, 4)), forceTime: 0.3f, _random.Next(2), easeType: 0);
                break;
            case 16:
                Note("hide or show");
                User.SetHidden(EHideReason.Rules, !User.IsHiddenFor(EHideReason.Rules));
                break;
            case 17 when !User.m_InTraffic:
                Note("ferry");
                User.StartTrafficMove(Ferry, backward: false, staTime: 0);
                break;
            case 17:
                Note("off the ferry");
                User.StopTrafficMove(Ferry, setPos: true);
                break;
        }
    }

    private void Note(string what) => _done.Add(what);

    private Vector3 SomePlace() => new(_random.Next(40, 80), Floor, _random.Next(8, 40));

    private void Revive()
    {
        Note("revive");
        User.SetReviveState();
        User.SetEntityState(EEntityStateType.EEntityState_Normal);
    }

    private static void EndBuffs() => Array.ForEach(s_buffs, static buff => BuffModule.RemoveBuff(User.entityID, buff));

    /// <summary>
    /// Undoes the moves that last: a held W, a buff or a walk still under way would keep the player
    /// from standing free. The steps without a condition are done whether or not the series had
    /// such a move.
    /// </summary>
    private IEnumerator LetGo()
    {
        Note("let go");
        Input.FeedKey(Key.W, down: false);
        EndBuffs();
        User.SetHidden(EHideReason.Rules, hidden: false);
        User.StopTrafficMove(Ferry, setPos: true);
        if (User.IsDead())
            Revive();
        User.AIController!.Stop(EPathStopType.EPathStop_None);
        yield return null;
        yield return Watch.Until(() => !User.IsTransform(), "the shape should end");
        if (User.isRiding)
            yield return Watch.Tap(Key.R);
    }

    /// <summary>
    /// Checks in the order in which the news travels: the player itself, then the server's copy,
    /// then the ghost, which learns from the server. Only when all that holds is the player made to
    /// walk, since one who looks free may still not obey the key.
    /// </summary>
    private IEnumerator StandsFree()
    {
        string series = string.Join(", ", _done);
        yield return Within(8, () => User.CanManualMove() && !User.isFlying && !User.isRiding && !Moves.isJumping && !Moves.isQingGong && !Moves.IsClientMoving()
            && MathF.Abs(User.position.Y - Moves.m_GroundHeight) < 0.2f && Vector3.Distance(User.trans!.Position, User.position) < 0.1f
            && User.mStateManager.curStateLayer == EAnimatorStateLayer.Stand,
            $"the player should stand free on the ground after {series}");
        yield return Within(4, () => Me.Data.speed == 0 && Zk_Utils.GetDistance(Me.Position, User.position) < 0.1f,
            $"the server should know where the player stands after {series}");
        yield return Within(4, GhostStandsBeside,
            $"the ghost should stand beside the player after {series}");
        if (Watch.Failures.Count > 0)
            yield break;
        yield return GoToStart();
        Vector3 before = User.position;
        yield return Watch.Hold(Key.W, 0.5);
        yield return Watch.Seconds(0.3);
        Watch.Check(Zk_Utils.GetDistance(before, User.position) > 0.5f, $"the player should be able to walk after {series}");
    }

    private bool GhostStandsBeside()
    {
        // The ghost is expected 1.5 m along X from the player: with the player at x 66 it may be
        // up to 0.5 m from x 67.5. A missing ghost counts as not there yet, so Within goes on
        // asking.
        if (Ghost is not { m_MoveModule: var moves } ghost || Zk_Utils.GetDistance(ghost.position, User.position + Vector3.UnitX * 1.5f) > 0.5f)
            return false;

        // Beside one who stands at an edge it hangs in the air, and falls anew with each report.
        if (Moves.m_GroundHeight - moves.m_GroundHeight > MoveJumpModule.s_Jump_Threshold)
            return true;
        return !ghost.isFlying && !moves.isJumping && !moves.isQingGong && !ghost.IsMoving() && MathF.Abs(ghost.position.Y - moves.m_GroundHeight) < 0.2f;
    }
}
