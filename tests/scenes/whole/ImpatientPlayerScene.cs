/*
 * Plays with an answer time of 0.6 seconds and acts again before the server has replied. Steps
 * slows the line after the login screen is reached, wraps MsgCodePanel.Say in Lua to collect what
 * the player is told, and then goes through the cases in a fixed order. Each case leaves the
 * player in the scene where the next one starts: Training for the herbs, Town after the click,
 * Homeland after the flight. CheckNothingWasSaid reads the collected text.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Homeland;
using Client.Script;
using Engine;
using Engine.Rendering;
using Engine.Window;

namespace Watched.Whole;

/// <summary>
/// The server is far away, and the player does the next thing before it has answered. Nothing of hers is lost, and she isn't told what isn't so.
/// </summary>
public sealed class ImpatientPlayerScene : HomelandGroundScene
{
    private const double RoundTrip = 0.6;
    private const int Town = 1001, Training = 1003, Herb = 3001, Picking = 201;
    private const string Remove = "SelectPlayerPanel/Book/Remove", Recover = "SelectPlayerPanel/Book/Recover", Yes = "QuestionPanel/Window/Yes";
    private const string Building = "HomelandPanel/Building";

    /// <summary>
    /// The Lua side only ever adds to this text, so each check covers everything said since the
    /// wrapper was put in.
    /// </summary>
    private static string Said => Util.Invoke<string>("SaidToPlayer") ?? "";

    protected override IEnumerator Steps()
    {
        (Server.Switches.StartScene, Server.Switches.KeepsScenesEmpty) = (Training, true);
        yield return ReachLogin();
        SlowDown(RoundTrip);
        // The wrapper still calls the old Say, so messages show as usual. SaidToPlayer has to be
        // global for Util.Invoke to find it, while said stays hidden in the chunk.
        Script("""
            local said, say = "", MsgCodePanel.Say
            function MsgCodePanel.Say(text)
              said = said .. text .. "; "
              say(text)
            end
            function SaidToPlayer() return said end
            local Account = require "Logic/Account"
            Account.Enter(require("Tables/Servers")[1], "watched", function()
              Account.Create({ role_name = "Lark", gender_id = 2, occup_id = 1, style = 1 }, function() CallHostFromLua.SetGameActiveState(4) end)
            end)
            """);
        yield return SayFarewellTwice();
        yield return Press("SelectPlayerPanel/Enter");
        yield return StandIn(Training);
        yield return TurnAwayFromHerb("walks away", Key.S);
        yield return TurnAwayFromHerb("rolls away", Key.Q);
        yield return ClickWhileLeaving();
        yield return TakeOffWhileLeaving();
        yield return LeaveWhileKeeping();
    }

    /// <summary>The second farewell would be for good, while the question promises ten minutes.</summary>
    private IEnumerator SayFarewellTwice()
    {
        yield return WaitFor(Remove);
        yield return Settle();
        yield return Watch.Seconds(1.5);
        yield return Press(Remove);
        yield return Press(Yes);
        yield return Press(Remove);
        // Waits 0.3 of the 0.6 seconds, so that the look for the question falls while the answer
        // to the first farewell is still due.
        yield return Watch.Seconds(RoundTrip / 2);
        Watch.Check(!IsThere(Yes), "nobody should be asked again before the server has answered");
        yield return Press(Recover);
        yield return Watch.Until(() => !IsThere(Recover), "the character should stay");
    }

    private IEnumerator TurnAwayFromHerb(string whoTurns, Key key)
    {
        yield return TeleportTo(new Vector3(50, 10, 20));
        // Six units ahead of the player, which leaves a stretch of way on which to change course.
        var herb = Server.World.Spawn(Me.Scene!, Herb, new Vector3(50, 10, 26));
        yield return Watch.Require(() => ModelOf(herb.Id).Length > 0, "a herb should stand there");

        // On the way to the herb, the second click meets the ground behind it.
        Vector2 place = OnScreen(herb.Position + new Vector3(0, 0.2f, 0));
        // Both clicks go to the same point of the screen. By the second, the player has walked for
        // 0.7 seconds and the view has moved on.
        yield return Watch.Press(place);
        yield return Watch.Seconds(0.7);
        yield return Watch.Press(place);
        yield return Watch.Require(() => User.isGathering, "the player should reach the herb");
        Input.FeedKey(key, down: true);
        bool hasKnelt = false;
        // The key is held for 1.2 seconds, twice the round trip, so that a late answer to the
        // gathering falls within the watch.
        for (double end = Time.Now + 2 * RoundTrip; Time.Now < end;)
        {
            yield return null;
            // Gathered frame by frame: a look at the end alone would miss a kneeling that began
            // and stopped in between.
            hasKnelt |= (int)User.mStateManager.curState == Picking;
        }
        Input.FeedKey(key, down: false);
        Watch.Check(!hasKnelt, $"who {whoTurns} should not kneel on the way");
        yield return Watch.Seconds(4);
        // Looked at only after four more seconds, so that a gathering which went on unseen would
        // show in the herb.
        Watch.Check(!herb.IsDead, $"who {whoTurns} should leave the herb there");
        CheckNothingWasSaid();
        Server.World.Remove(herb);
    }

    /// <summary>A click on the last scene is no goal in the new one.</summary>
    private IEnumerator ClickWhileLeaving()
    {
        // The server's message arrives in the very frame in which the button is let go.
        Server.Switches.RoundTrip = 0;
        // Gives messages sent under the old delay time to arrive before the click.
        yield return Watch.Seconds(2 * RoundTrip);
        Vector2 ahead = OnScreen(User.position + User.forward * 6);
        Input.FeedMouseMove(ahead);
        yield return null;
        Input.FeedMouseButton(0, down: true, ahead);
        yield return null;
        Input.FeedMouseButton(0, down: false, ahead);
        // No frame may pass between the release of the button and this call, or the click would be
        // handled before the scene changes.
        Server.World.SwitchScene(Me, Town);
        yield return null;
        // Put back only after the frame that delivers the switch, which would otherwise be delayed
        // as well.
        Server.Switches.RoundTrip = RoundTrip;
        Watch.Check(User.AIController?.CurExecuteAction == null, "the player should not set out for a place of the last scene");
        yield return StandIn(Town);
    }

    /// <summary>The server would believe her in the air, and let her take off no more.</summary>
    private IEnumerator TakeOffWhileLeaving()
    {
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding && Me.Data.mount != null, "the player should ride");
        TakeOff();
        // Follows the take-off without a frame between them, so the request is still unanswered
        // when the scene changes.
        Server.World.SwitchScene(Me, Training);
        yield return StandIn(Training);
        yield return Watch.Seconds(2 * RoundTrip);
        TakeOff();
        // Shows that the interrupted take-off has left nothing behind that forbids a new one.
        yield return Watch.Until(() => User.isFlying, "the deer should take off there");
        Server.World.SwitchScene(Me, Homeland);
        yield return StandIn(Homeland);

        static void TakeOff() => Script("CallMethodFromCS.UIClientEventTrigger 'take off'");
    }

    private IEnumerator LeaveWhileKeeping()
    {
        const int Well = 4813;
        Vector3 goal = new(54.5f, Yard, 78.5f);
        var mode = HomelandBuildModeManager.GetInstance();
        yield return ComeHome();
        yield return StandAt(goal.X, goal.Z - 8);
        yield return Press("HomelandPanel/Carrying/Build");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Press($"{Building}/New/Well");
        // Both must hold: the placing waits to be confirmed, and a building is selected. Only then
        // can the press on the ground move the well.
        yield return Watch.Require(() => mode is { m_PlaceState: HomelandBuildModeManager.PlacementState.PendingConfirm } && mode.IsCurSelectBuilding(),
            "the new well should be selected");
        yield return Watch.Press(OnScreen(goal));
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("new well");
        yield return Press($"{Building}/Chosen/Keep");
        // Pressed right after Keep, while the server's answer is still on its way.
        yield return Press($"{Building}/Chosen/Leave");
        // The casts cut off the fraction, so the goal at 54.5 and 78.5 is looked up in block 54,
        // 78.
        yield return Watch.Until(() => ChunkManager.instance.GetBlock((int)goal.X, Yard, (int)goal.Z) == ChunkConst.VoxelObject, "the server should keep the well");
        yield return Watch.Seconds(RoundTrip);
        // The same button once more, after a further round trip for the answer. Building is thus
        // expected to have outlasted the first press.
        yield return Press($"{Building}/Chosen/Leave");
        // The new well and one other. Fewer would mean that it was lost, more that it was kept
        // twice.
        Watch.Check(EntityManager.GetInstance().GetEntities().Values.Count(static entity => entity is NPCEntity { cfgCreatureSheet.id: Well }) == 2, "two wells should stand there");
        CheckNothingWasSaid();
        yield return Watch.Picture("well");
    }

    private void CheckNothingWasSaid() => Watch.Check(Said == "", $"nothing should be said to the player, but was: {Said}");

    /// <summary>
    /// Drops the depth of the projected point, since presses take only a place on the screen. A
    /// main camera must exist.
    /// </summary>
    private static Vector2 OnScreen(Vector3 place)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        return new(seen.X, seen.Y);
    }
}
