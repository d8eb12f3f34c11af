/*
 * Checks that the player keeps to the ground while the land under it is late or changing. Steps
 * runs the cases in turn on one player: each goes to a known place with StandAt, upsets the land
 * through Server.Switches.LandDelay or by setting blocks, and passes through StandsOnLand, which
 * clears the delay for the next case. Where the player walks on meanwhile, Follow samples its
 * height frame by frame and keeps the lowest in _lowest.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Window;
using Sample.World;

namespace Watched;

/// <summary>The land of the homeland comes late, out of order or not at all, and blocks appear where the player stands: nobody falls out of it.</summary>
public sealed class SlowLandScene : HomelandGroundScene
{
    private const int KartCreature = 110001251;

    /// <summary>
    /// The fixed seed gives the same row of delays in every run, so a failure can be repeated.
    /// </summary>
    private readonly Random _dice = new(3);
    private float _lowest;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Homeland);
        ShareClock();
        yield return ComeHome();
        yield return ChangeLineWhileWalking(delay: () => 2, isRiding: false);
        // Next(4) gives 0 to 3, so about one piece in four never comes while this delay is set,
        // and the others take between 0 and 5.
        yield return ChangeLineWhileWalking(delay: () => _dice.Next(4) == 0 ? double.PositiveInfinity : _dice.NextDouble() * 5, isRiding: true);
        yield return ChangeLineInAKart();
        yield return Outrun();
        yield return BuildAtTheFeet();
        yield return BeSetDownBeforeTheLand();
    }

    /// <summary>The server ends a flight high up, where the blocks below have yet to come.</summary>
    private IEnumerator BeSetDownBeforeTheLand()
    {
        yield return StandAt(68.5f, 46.5f);
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        Script("require('Logic/Messages').Send(0xf0001, 'PBMsgFlyChangeStateRequest', { fly_state = 1 })");
        yield return Watch.Require(() => User.position.Y > Yard + 25, "the player should fly");
        // Set before the change of line, so that the land of the new line stays away until
        // StandsOnLand lifts the delay; otherwise the flight could end over land that is already
        // there.
        Server.Switches.LandDelay = () => double.PositiveInfinity;
        Server.World.SwitchScene(Me, Homeland, User.position, Me.Scene!.Line == 1 ? 2 : 1);
        yield return Watch.Require(() => !User.isFlying && Blocks.IsComing(User.position), "the flight should end before the land has come");
        yield return StandsOnLand();
        yield return Watch.Tap(Key.R);
    }

    /// <summary>
    /// The key stays down across the change of line, so the player is still moving when the land
    /// has to be fetched again. Both lines are used in turn: from 1 it goes to 2, from any other to
    /// 1.
    /// </summary>
    private IEnumerator ChangeLineWhileWalking(Func<double> delay, bool isRiding)
    {
        yield return StandAt(64.5f, 46.5f);
        if (isRiding)
        {
            yield return Watch.Tap(Key.R);
            yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        }
        Server.Switches.LandDelay = delay;
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.3);
        Server.World.SwitchScene(Me, Homeland, User.position, Me.Scene!.Line == 1 ? 2 : 1);
        yield return Follow(1.5);
        Input.FeedKey(Key.W, down: false);
        yield return StandsOnLand();
        if (isRiding)
            yield return Watch.Tap(Key.R);
    }

    private IEnumerator ChangeLineInAKart()
    {
        User.Transform2Npc(KartCreature, 0, false);
        yield return Watch.Require(() => User.KartComponent.IsInitialized, "the player should sit in a kart");
        yield return ChangeLineWhileWalking(delay: () => 2, isRiding: false);
        User.RevertTransform();
        yield return Watch.Require(() => !User.KartComponent.IsInitialized, "the player should get out of the kart");
    }

    /// <summary>With the edge of the land near, whoever walks on is there before the next piece.</summary>
    private IEnumerator Outrun()
    {
        yield return StandAt(64.5f, 44.5f);
        // The distance is static and outlives this case, so it is set to 6 again at the end. A
        // short view brings the edge near enough to be reached within the delay.
        Client.Homeland.ChunkManager.sChunkViewDistance = 1;
        Server.Switches.LandDelay = () => 4;
        Input.FeedKey(Key.W, down: true);
        yield return Follow(2);
        yield return Watch.Tap(Key.Space);
        yield return Follow(2);
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Picture("over land that has yet to come");
        yield return StandsOnLand();
        Client.Homeland.ChunkManager.sChunkViewDistance = 6;
    }

    private IEnumerator BuildAtTheFeet()
    {
        yield return StandAt(64.5f, 46.5f);
        // Four blocks, from Yard to Yard + 3, fill the column the player stands in; their top is
        // at Yard + 4, hence the wait for more than Yard + 3.9.
        for (int y = Yard; y < Yard + 4; y++)
            Land.SetBlock(64, y, 46, BlockLand.Brick);
        yield return Watch.Require(() => User.position.Y > Yard + 3.9f, "the player should be lifted on to the pillar");
        yield return Watch.Picture("on the pillar");
        yield return Watch.Hold(Key.W, 0.5);
        yield return StandsOnLand();
    }

    private IEnumerator Follow(double seconds)
    {
        // Starts afresh from the present height, so each call judges just its own stretch.
        _lowest = User.position.Y;
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            _lowest = MathF.Min(_lowest, User.position.Y);
            LetServerAnswer();
            yield return null;
        }
        Watch.Check(_lowest > Yard - 0.2f, $"the player should not sink to {_lowest}");
    }

    private IEnumerator StandsOnLand()
    {
        // Has to come before the wait, which could not end while a delay without end holds the
        // land back.
        Server.Switches.LandDelay = null;
        yield return Watch.Require(() => !Blocks.IsComing(User.position) && !Blocks.IsLoading(), "the land should come");
        yield return Watch.Seconds(0.5);
        Vector3 place = User.position;
        float ground = Blocks.GetHeight((int)place.X, (int)place.Z, place.Y + 0.5f);
        Watch.Check(place.Y > Yard - 0.2f && MathF.Abs(place.Y - ground) < 0.5f, $"the player should stand on the land at {ground}, not at {place}");
    }
}
