/*
 * Runs, dashes and rides under frame lengths that the steps choose themselves. FrameTimes hands
 * out the entries of _lengths in turn, and a step swaps that array around the movement it
 * measures, then puts the usual one back. The obstacle ride has to stay last, as it moves the
 * player to another scene and leaves the frozen lengths in force.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Movement;
using Client.Presentation;
using Engine.Window;
using PBProto;

namespace Watched;

/// <summary>On a slow machine, and on one whose frames differ, the player, its mount and its pet go the same ways as anywhere.</summary>
public sealed class UnevenFramesScene : KindsScene
{
    private const int Town = 1001;

    private static readonly double[] s_usual = [1 / 30.0], s_uneven = [0.01, 0.01, 0.01, 0.05, 0.017, 0.033], s_slow = [1 / 8.0], s_frozen = [1 / 3.0];

    private double[] _lengths = s_usual;

    public override IEnumerable<double> FrameTimes
    {
        get
        {
            // The array is read anew for each frame, so a swap takes effect with the next length
            // asked for. The counter runs on across swaps, so a pattern may begin in the middle:
            // at frame 100, s_uneven starts with entry 100 % 6 = 4, which is 0.017.
            for (int frame = 0; ; frame++)
                yield return _lengths[frame % _lengths.Length];
        }
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return RunBeforeThePet();
        yield return Dash();
        yield return RideDownStairs();
        yield return RideAgainstAnObstacle();
    }

    private IEnumerator RunBeforeThePet()
    {
        yield return GoTo(66, 12);
        var fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = 1 });
        yield return Appear(fox.Id);
        yield return Watch.Seconds(1);
        _lengths = s_uneven;
        yield return Watch.Hold(Key.W, 5);
        CheckNear(Apart(User, Body(fox.Id)!), 3.6f, 0.5f, "the fox's distance behind the player");
        _lengths = s_usual;
        Server.World.Remove(fox);
    }

    private IEnumerator Dash()
    {
        yield return GoTo(50, 22);
        yield return Mount();
        User.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        yield return Within(5, () => !Moves.m_FlyingUp, "the deer should be up");
        foreach (double[] lengths in (double[][])[s_uneven, s_slow])
        {
            // GoTo adds Floor to the height it is given, so subtracting it here keeps the player
            // at its present altitude for both dashes.
            yield return GoTo(50, 22, height: User.position.Y - Floor);
            _lengths = lengths;
            Vector3 start = User.position;
            Moves.UseSkillFly(isMsg: true, isForce: true);
            yield return Within(5, () => !User.isFlyingSkill, "the dash should end");
            CheckNear(Zk_Utils.GetDistance(start, User.position), 32, 0.5f, "the length of the dash");
            _lengths = s_usual;
        }

        Moves.OnFlyingDrop(isMsg: true);
        yield return Within(8, () => !User.isFlying, "the deer should land");
    }

    private IEnumerator RideDownStairs()
    {
        yield return GoTo(14, 71, height: 6, yaw: 180);
        yield return Mount();
        _lengths = s_slow;
        float highest = 0;
        Input.FeedKey(Key.W, down: true);
        yield return Within(5, () =>
        {
            // The largest gap between deer and ground is kept over the whole ride, as a deer that
            // floats off a stair may be down again at the end.
            highest = MathF.Max(highest, User.curInstance!.trans.Position.Y - Moves.m_GroundHeight);
            return User.position.Z < 51;
        }, "the deer should come down the stairs");
        Input.FeedKey(Key.W, down: false);
        CheckNear(highest, 0, 0.1f, "the height of the deer over the stairs");
        _lengths = s_usual;
    }

    private IEnumerator RideAgainstAnObstacle()
    {
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        yield return TeleportTo(new Vector3(55, 10.04f, 55));
        yield return Mount();
        CameraControl.instance!.currentAngleY = 90;
        _lengths = s_frozen;
        Vector3 before = User.position;
        bool isThrough = false;
        Input.FeedKey(Key.W, down: true);
        // Six frames of a third of a second make two seconds of riding.
        for (int frame = 0; frame < 6; frame++)
        {
            yield return null;
            // Seven points between the last two positions are tested, from 1/8 to 7/8 of the way.
            // Up to two blocked ones are let pass, three or more count as having gone through.
            isThrough |= Enumerable.Range(1, 7).Count(eighth => NavMeshManager.GetInstance().IsBlock(Vector3.Lerp(before, User.position, eighth / 8f))) > 2;
            before = User.position;
        }

        Input.FeedKey(Key.W, down: false);
        // The X condition keeps a deer that stays near its start at 55 from passing.
        Watch.Check(!isThrough && User.position.X > 58, "no frame should be long enough to lead the deer through an obstacle");
    }

    private IEnumerator Mount()
    {
        // Several steps call this, perhaps with the player still mounted, so the key is tapped
        // only when it is not riding.
        if (!User.isRiding)
            yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the deer should come");
    }
}
