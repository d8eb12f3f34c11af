/*
 * Tests the player's jumps, falls, leaps and flights, with a ghost that repeats them from the
 * server's messages. Steps first tries the edges of steps, the ledge and a lantern post, then adds
 * the ghost and goes through jumps, staged leaps and flight. NoteGhost runs in the input phase of
 * the frame loop and keeps what the ghost has done, because the ghost is behind the player and its
 * states pass quickly. The cases share one player and one record of messages, so their order
 * matters.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;
using static PBProto.EFlyStateType;
using static PBProto.EQingGongStateType;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>The player steps off, jumps, falls, leaps and flies, and a ghost repeats it from what the server passes on.</summary>
public sealed class LeapingScene : TrainingGroundScene
{
    private const int Deer = 1, FlyingStage = 2;

    /// <summary>
    /// These three are set once the ghost has been added; the last two only ever rise, so that a
    /// check made late still finds a jump or stage that is over.
    /// </summary>
    private int _ghostId;
    private int _ghostStage;
    private bool _hasGhostJumped;

    /// <summary>
    /// Null until the ghost has arrived at the client, in spite of the exclamation mark; Steps
    /// waits for it before relying on it.
    /// </summary>
    private CharacterEntity Ghost => EntityManager.GetInstance().GetEntity<CharacterEntity>(_ghostId)!;

    private static QingGongModule Leap => Moves.mQingGongModule;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Settle();
        // The two heights lie on either side of the limit: 0.9 is walked down, 1 is fallen from.
        yield return StepOff(20, height: 0.9f, falls: false);
        yield return StepOff(28, height: 1, falls: true);
        yield return FallFromTheLedge();
        yield return GetDownFromALantern();

        yield return GoTo(66, 10);
        _ghostId = Server.Module<MoveMessages>().AddGhost(Me).Id;
        yield return Watch.Require(() => Ghost != null, "the ghost should come");
        yield return Settle();
        // Registered before the first case that the ghost has to repeat, or its jump could go
        // unseen.
        FrameLoop.Register(FramePhase.Input, 1, "what the ghost does", NoteGhost);
        yield return JumpTwice();
        yield return JumpOnTheRun();
        yield return LeapAndGlide();
        yield return LeapIntoDeepWater();
        yield return LeapByItself();
        yield return Fly();
    }

    private IEnumerator StepOff(float x, float height, bool falls)
    {
        yield return GoTo(x, 31, height);
        bool hasFallen = false;
        Input.FeedKey(Key.W, down: true);
        // The pattern with var holds for any value, so the first half just notes a fall at each
        // poll, and the position alone ends the wait. Looking at isJumping afterwards could miss a
        // fall that is already over.
        yield return Within(2, () => (hasFallen |= Moves.isJumping) is var _ && User.position.Z > 35, "the player should leave the step");
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.2);
        Watch.Check(hasFallen == falls && User.position.Y < Floor + 0.1f, $"a step of {height} should {(falls ? "" : "not ")}be fallen from");
    }

    private IEnumerator FallFromTheLedge()
    {
        yield return GoTo(24, 71, height: 6, yaw: 180);
        yield return Watch.Hold(Key.W, 0.7);
        yield return Watch.Picture("1-falling");
        yield return Within(2, () => !Moves.isJumping, "the fall should end");
        yield return Watch.Until(() => Server.Received.Count(MSGID_SCENE_JUMP_HEIGHT_REPORT) > 0, "the server should hear of the fall");
        // Single also fails if the fall was reported more than once.
        CheckNear(Server.Received.Of<PBMsgSceneJumpHeightReport>(MSGID_SCENE_JUMP_HEIGHT_REPORT).Single().jump_height, 6, 0.15f, "the reported height");
    }

    private IEnumerator GetDownFromALantern()
    {
        yield return GoTo(46.5f, 16, height: 2.85f);
        yield return Watch.Hold(Key.W, 1);
        // Starting at z 16 and 2.85 up, the player must be on the floor and past z 18: sliding
        // down without getting away is not enough.
        Watch.Check(User.position is { Y: < Floor + 0.1f, Z: > 18 }, $"the player should get down from the lantern post, not stay at {User.position}");
    }

    private IEnumerator JumpTwice()
    {
        // With leaps forbidden, the second press in the air gives a second jump; they are allowed
        // again at the end for the leaps that follow.
        Script("function CallMethodFromCS.CanUseQingGong() return false end");
        yield return Watch.Tap(Key.Space);
        yield return Watch.Seconds(0.35);
        yield return Watch.Tap(Key.Space);
        yield return Watch.Seconds(0.35);
        CheckNear(User.position.Y, Floor + 2.6f, 0.15f, "the top of two jumps");
        yield return Watch.Picture("2-second-jump");
        // Asks the noted flag and not the ghost's present state, since its jump may already have
        // ended.
        yield return Watch.Until(() => _hasGhostJumped, "the ghost should jump too");
        yield return Within(2, () => !Moves.isJumping, "the jumps should end");
        Script("function CallMethodFromCS.CanUseQingGong() return true end");
    }

    /// <summary>Others would see it stop in every frame of which a report says so.</summary>
    private IEnumerator JumpOnTheRun()
    {
        List<PBMsgSceneEntityMoveReport> Reports() => Server.Received.Of<PBMsgSceneEntityMoveReport>(MSGID_SCENE_ENTITY_MOVE_REPORT);

        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.3);
        // Brings in the reports sent so far, so that those before the jump fall under the count
        // and are skipped.
        LetServerAnswer();
        int before = Reports().Count;
        User.userController!.OnJump();
        yield return Watch.Seconds(0.4);
        LetServerAnswer();
        Watch.Check(Reports().Skip(before).All(report => report.speed > 0), "no report of a jump on the run should speak of a stop");
        Input.FeedKey(Key.W, down: false);
        yield return Within(2, () => !Moves.isJumping, "the jump should end");
        // The next case measures its distance from this place.
        yield return GoTo(66, 10);
    }

    private IEnumerator LeapAndGlide()
    {
        // Waits for each stage before the next press, so a press is never given for a stage
        // further on.
        for (int stage = 1; stage <= 3; stage++)
        {
            // From the second on the press comes too early, and waits.
            yield return Watch.Tap(Key.Space);
            yield return Within(1, () => Leap.m_Stage == stage, $"stage {stage} should begin");
        }

        yield return Watch.Picture("3-last-stage");
        yield return Within(1.5, () => Leap.m_StateType == EQingGongState_Gilding, "the glide should begin");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("4-gliding");
        // Called in the glide, where a jump must be ignored and the leap must go on.
        User.userController!.OnJump();
        Watch.Check(!Moves.isJumping, "no jump should begin in a leap");
        yield return Within(8, () => !Moves.isQingGong, "the leap should end");
        CheckNear(User.position.Y, Floor, 0.15f, "the height after the leap");
        Watch.Check(Zk_Utils.GetDistance(User.position, new Vector3(66, 0, 10)) > 25, "the last stage and the glide should carry the player far");

        yield return Watch.Until(() => Server.Received.Count(MSGID_SCENE_QINGGONG_END_REPORT) == 1, "the server should hear of the landing");
        // Compares the whole row of requests, so a missing, repeated or misplaced one fails. The
        // three stages come with their numbers, the glide and the fall with -1.
        var requests = Server.Received.Of<PBMsgSceneQingGongRequest>(MSGID_SCENE_QINGGONG_REQUEST).Select(request => (request.stage, request.qinggong_type));
        (int, EQingGongStateType)[] expected =
            [(1, EQingGongState_Up), (2, EQingGongState_Up), (3, EQingGongState_Up), (-1, EQingGongState_Gilding), (-1, EQingGongState_Fall)];
        Watch.Check(requests.SequenceEqual(expected), $"the server should hear of each stage and state, not {string.Join(' ', requests)}");
        // The highest stage noted is needed, as the ghost's own value may have fallen back by now.
        yield return Watch.Until(() => _ghostStage == 3, "the ghost should leap through all stages too");
        yield return GhostCatchesUp();
    }

    private IEnumerator LeapIntoDeepWater()
    {
        yield return GoTo(63, 76, yaw: 90);
        yield return Watch.Hold(Key.W, 3);
        Watch.Check(User.m_IsSwim, "the player should walk into the pool and swim");
        yield return Watch.Tap(Key.Space);
        // The leap starts from swimming, not from firm ground, and must give the swimming back
        // once it ends.
        yield return Within(1, () => Moves.isQingGong, "a leap should begin in the water");
        yield return Within(3, () => !Moves.isQingGong, "and end there");
        yield return Within(1, () => User.m_IsSwim, "the player should swim again");
    }

    private IEnumerator LeapByItself()
    {
        yield return GoTo(42, 20);
        // From z 20 the first goal is 19 away and the second 40, so the least distance for a leap
        // lies between them. The refused call comes first, while no leap is running.
        Watch.Check(!Moves.UseQingGongUpToTarget(42, Floor, 39), "19 metres should be too near for an automatic leap");
        Watch.Check(Moves.UseQingGongUpToTarget(42, Floor, 60), "40 metres should be far enough");
        // No key is pressed here; the module itself has to go on to stage 2.
        yield return Watch.Seconds(0.8);
        Watch.Check(Leap.m_Stage == 2, "the next stage should come by itself");

        var start = new Vector3(66, Floor, 10);
        Server.World.Teleport(Me, start);
        yield return Watch.Require(() => Vector3.Distance(User.position, start) < 0.5f, "the teleport should come");
        // The leap starts its stages by itself, so half a second is left in which one could still
        // begin after the teleport.
        yield return Watch.Seconds(0.5);
        Watch.Check(!Moves.isQingGong && Vector3.Distance(User.position, start) < 0.5f, "a teleport should end the automatic leap for good");
    }

    private IEnumerator Fly()
    {
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the deer should come");
        User.SetFlyStatus(EFlyState_Fly, markServer: true);
        yield return Within(2.5, () => !Moves.m_FlyingUp, "the climb should end");
        // Accepts 33 to 36 above the floor.
        CheckNear(User.position.Y, Floor + 34.5f, 1.5f, "the height after the climb");
        yield return Watch.Until(() => Ghost.isFlying, "the ghost should fly too");

        Input.FeedKey(Key.W, down: true);
        yield return Within(3.5, () => User.isGliding, "flying on should become a glide");
        yield return Watch.Picture("5-flying");
        Input.FeedKey(Key.W, down: false);
        // The glide lasts just as long as the key is held: the state must fall back to plain
        // flight within 0.3 seconds.
        yield return Within(0.3, () => User.flyStatus == EFlyState_Fly, "letting go should end the glide");

        Watch.Check(Moves.OnFlyingDrop(isMsg: true) && User.isDroping, "the player should drop");
        yield return Within(4, () => !User.isFlying, "the drop should end");
        yield return Watch.Seconds(0.2);
        CheckNear(User.position.Y, Floor, 0.15f, "the height after the drop");
        yield return GhostCatchesUp();

        yield return TakeOffOften();

        // Makes the server answer with a refusal. The client begins to climb before that answer
        // comes and must undo it; the code stays set, so this belongs at the very end.
        Server.Module<MoveMessages>().ReturnCode = Client.Net.MsgCodeDefine.Fly_Already_Flying;
        User.SetFlyStatus(EFlyState_Fly, markServer: true);
        yield return Watch.Until(() => !User.isFlying && !Moves.m_FlyingUp, "a refused flight should be taken back");
    }

    /// <summary>Each time it is near the ground for a moment.</summary>
    private IEnumerator TakeOffOften()
    {
        for (int i = 0; i < 6; i++)
        {
            User.SetFlyStatus(EFlyState_Fly, markServer: true);
            yield return Within(2.5, () => !Moves.m_FlyingUp, "the climb should end");
            // A climb cut short by the ground close below would stay under 30, while a full one
            // reaches at least 33.
            Watch.Check(User.position.Y > Floor + 30, $"take-off {i} should succeed");
            Moves.OnFlyingDrop(isMsg: true);
            yield return Within(4, () => !User.isFlying, "the drop should end");
        }
    }

    /// <summary>
    /// Runs once a frame and copes with a missing ghost: the pattern is then false and the stage
    /// counts as 0, so neither value changes.
    /// </summary>
    private void NoteGhost()
    {
        _hasGhostJumped |= Ghost is { m_MoveModule.isJumping: true };
        _ghostStage = Math.Max(_ghostStage, Ghost?.m_MoveModule.mQingGongModule.m_Stage ?? 0);
    }

    /// <summary>
    /// Asks for the state as well as the place, since a ghost within 2 units could still be in the
    /// air.
    /// </summary>
    private IEnumerator GhostCatchesUp() => Watch.Until(
        () => Vector3.Distance(Ghost.position, User.position) < 2 && Ghost is { isFlying: false, m_MoveModule: { isQingGong: false, isJumping: false } },
        "the ghost should stand beside the player");
}
