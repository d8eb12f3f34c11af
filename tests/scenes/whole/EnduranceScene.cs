/*
 * Plays the same journey again and again with one player, in a town filled with wandering bots.
 * Each pass of Steps runs Round, leaves with a measurement and enters again. Round leads through
 * Training and Field back to Town and breaks the connection twice, once after a fight has begun
 * and once while a scene is loading. The helpers work on the server's one player, Me, so each
 * starts where the last has left it.
 */
using System.Collections;
using System.Numerics;
using Client.Scene;
using Sample.Server;

namespace Watched.Whole;

/// <summary>
/// Round after round among thirty others: through three scenes, with the connection cut in a fight and in a load, and back to the login.
/// </summary>
public sealed class EnduranceScene : WholeScene
{
    private const int Bots = 30;
    private const int Boar = 2001;
    private const double SecondsInAPlace = 5;

    private const int LongestLoad = 40;

    public override IEnumerable<double> FrameTimes => FrameLengths.Drawn(Setting("SEED"));

    protected override IEnumerator Steps()
    {
        DrawDelay(Setting("SEED"));
        yield return EnterWorld(Town, isEmpty: false);
        AddBots(Server.World.FindScene(Town)!, Me.Position);
        // The bound is included: with Rounds at 3 the body runs four times, and with 0 still once.
        for (int round = 0; round <= Rounds; round++)
        {
            yield return Round();
            yield return LeaveAndMeasure();
            yield return EnterAgain();
        }
    }

    private void AddBots(SceneLine town, Vector3 middle)
    {
        for (int i = 0; i < Bots; i++)
            Server.World.SpawnBot(town, $"Guest {i}", middle).Habit = Habit.Wander(middle, radius: 12, speed: 4);
    }

    private IEnumerator Round()
    {
        yield return Visit(Training);
        yield return Visit(Field);
        yield return Fight();
        yield return Cut();

        Server.World.SwitchScene(Me, Field);
        yield return Watch.Require(() => GameSceneManager.GetInstance().isLoadingState, "the field should be loading");
        // Draws 0 to 39 frames, so the cut falls at a different point of the load from round to
        // round.
        yield return Watch.Frames(Dice.Next(LongestLoad));
        yield return Cut();
        yield return StandIn(Town);
        yield return Watch.Seconds(SecondsInAPlace);
    }

    private IEnumerator Visit(int scene)
    {
        Server.World.SwitchScene(Me, scene);
        yield return StandIn(scene);
        yield return Watch.Seconds(SecondsInAPlace);
    }

    private IEnumerator Fight()
    {
        var boar = Server.World.Spawn(Me.Scene!, Boar, Me.Position + Vector3.UnitZ * 2);
        // Counted before the fight begins, so that strikes of earlier rounds don't satisfy the
        // wait.
        int before = Server.Received.Count(PBProto.FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST);
        User.StartAutoFight(fromManual: false);
        yield return Watch.Require(() => Server.Received.Count(PBProto.FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST) > before, "the player should strike");
        // Only the boar goes. Nothing here stops the automatic fight before Round cuts the
        // connection.
        Server.World.Remove(boar);
    }

    private IEnumerator Cut()
    {
        Me.Connection!.Close();
        yield return EnterAgain();
    }
}
