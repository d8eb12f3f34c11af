/*
 * Ends cutscenes from outside, in turn by a change of scene while one plays, a change while one
 * loads, a closed connection, a direct stop and the return to the login. Play starts a cutscene on
 * the client and jumps to a moment where it holds something that must be given back. After each
 * interruption by scene, connection or login, CheckWorldIsBack looks for leftovers, so each round
 * starts from a clean world.
 */
using System.Collections;
using Client.Cinema;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.UI;

namespace Watched.Whole;

/// <summary>Whatever ends a cutscene gives camera, input, shadows, music and time back: another scene, a lost connection, the way back to the login.</summary>
public sealed class CutsceneEndsScene : WholeScene
{
    private const int TrainingByNight = 1004, Summons = 1, Homecoming = 2, Reunion = 4, BattleMusic = 4003, Deer = 1;

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        // At 13.5 s the figure holds the token, so the change of scene has something to take away
        // from it.
        yield return Play(Summons, until: 13.5);
        Watch.Check(SceneObject.Find("Glow") != null, "the player's figure should have the token in its hand");
        yield return MountMeanwhile();

        // The same place by night: nothing is loaded, and the figures stay in their pool.
        Server.World.SwitchScene(Me, TrainingByNight);
        yield return StandIn(TrainingByNight);
        yield return CheckWorldIsBack("another scene");
        // Inactive objects are searched too, because figures waiting in the pool are still there
        // and could carry the token into their next cutscene.
        Watch.Check(SceneObject.FindComponents<Transform>(includeInactive: true).All(one => one.Name != "Glow"), "no figure should keep it");

        // No wait between the two calls, so the change of scene meets the cutscene while it is
        // still loading.
        Cinema.PlayCutscene(Summons);
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        yield return CheckWorldIsBack("another scene while it loads");

        // At 8.5 s the game runs at half speed, which the lost connection must undo.
        yield return Play(Reunion, until: 8.5);
        Watch.Check(TimeScale.Current == 0.5f, "the cutscene should slow the game down");
        Me.Connection!.Close();
        yield return EnterAgain();
        yield return CheckWorldIsBack("a lost connection");

        yield return StopSpeaker();
        yield return Play(Summons, until: 0.5);
        LoginManager.GetInstance().Return2Login();
        yield return ReachLogin();
        yield return Settle();
        yield return Watch.Picture("login");
        Watch.Check(!Cinema.IsPlayingCutscene() && !IsThere("CinemaPanel"), "the cutscene should not follow to the login");
        yield return EnterAgain();
        yield return CheckWorldIsBack("the way back to the login");
    }

    /// <summary>
    /// Runs while a cutscene plays. The mount arrives late and could bring the hidden player back
    /// into view, so mount and player are both checked one frame after it comes. It dismounts again
    /// to leave the later rounds without a deer.
    /// </summary>
    private IEnumerator MountMeanwhile()
    {
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the deer should come");
        yield return Watch.Frames(1);
        Watch.Check(!User.m_MountModule!.m_MountInstance!.Owner.IsActive && !User.m_EntityDisplay.ActorInstance!.Owner.IsActive, "the player itself should not stand beside its figure");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    private IEnumerator StopSpeaker()
    {
        yield return Play(Homecoming, until: 0.3);
        yield return Watch.Require(() => SceneObject.FindComponents<Label>().Exists(IsGreeting), "somebody should speak");
        // Stopped while the greeting is on show, so the line has no chance to run out by itself.
        Cinema.StopCurCutscene();
        yield return Watch.Until(() => !SceneObject.FindComponents<Label>().Exists(IsGreeting), "what it says should go with it");

        // The object must be active as well, since a hidden label may still hold the old text.
        static bool IsGreeting(Label label) => label.Text == "Welcome home, child!" && label.Owner.IsActive;
    }

    /// <summary>
    /// Waits until the cutscene really plays before jumping. The last wait asks for a time strictly
    /// beyond the target: after a jump to 13.5 a clock standing at 13.5 does not pass, so the
    /// cutscene is known to run on.
    /// </summary>
    private IEnumerator Play(int id, double until)
    {
        Cinema.PlayCutscene(id);
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true), "the cutscene should begin");
        Cinema.CurCutsceneInfo!.JumpTo(until);
        yield return Watch.Require(() => Cinema.CurCutsceneInfo?.playableDirector?.Time > until, "it should go on from there");
    }

    private IEnumerator CheckWorldIsBack(string after)
    {
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture(after);
        Watch.Check(!Cinema.IsPlayingCutscene() && !IsThere("CinemaPanel") && !IsThere("CinemaLoadingPanel"), $"{after}: no cutscene should be left");
        Watch.Check(CameraControl.instance!.mainCamera is { Owner.IsActive: true, Enabled: true, CullingMask: not 0 } && TimeScale.Current == 1, $"{after}: camera and time should be the world's");
        // Compared with the battle music only, because this check is used in scenes that need not
        // share one tune.
        Watch.Check(GameSceneManager.GetInstance().curBgMusicID != BattleMusic, $"{after}: so should the music");
        Watch.Check(UserController.enableRaycast && User.userGameState == UserEntity.UserGameState.Normal && User.m_EntityDisplay.ActorInstance!.Owner.IsActive,
            $"{after}: the player should be there and have its input");
    }
}
