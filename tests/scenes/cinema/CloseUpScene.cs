/*
 * Plays through talks in a connected client and checks that the close-up takes over from the world
 * and gives it back. Steps is one chain: Meet opens the talk with the seller, which the next three
 * parts use until Next has been pressed twice, and Greet opens the elder's talk, which
 * PoseForThePanel goes on with. After that the camera is borrowed by a blur, a glide and a close
 * view. LoseTheConnection has to come last, as it ends at the login. Much is driven by Lua through
 * Script, and what the scripts hear is kept in Lua globals and asked for with Util.Invoke.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Cinema;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.Window;
using Solen.Common;

namespace Watched;

/// <summary>
/// A tap leads to a talk: the speaker moves its lips in close-up, shows what it feels and can be touched. Others greet, the player poses,
/// and the camera glides to a partner and back.
/// </summary>
public sealed class CloseUpScene : ClientScene
{
    private const int Elder = 1001, TeaSeller = 1002, Wonder = 4, WonderShape = 6, Dizziness = 3911, Pose = 1, LongestBow = 600;
    private const string Next = "TalkPanel/Words/Next";

    private static DialogManager Dialogs => DialogManager.GetInstance();

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    private static CameraControl Rig => CameraControl.instance!;

    /// <summary>
    /// Looks through the whole scene but counts only the dialog layer, so effects out in the world
    /// do not disturb the checks.
    /// </summary>
    private static int ShownEffects => SceneObject.FindComponents<ParticleSystem>().Count(static effect => effect.Owner.Layer == LayerUtils.DialogLayer);

    /// <summary>
    /// Read afresh each time, because the actor changes from talk to talk. Use it only after
    /// ForSpeaker, and keep a copy to compare with a later one.
    /// </summary>
    private static CharacterInstance Speaker => (CharacterInstance)Dialogs.actorInstance!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1003);

        // The tutorial would lead on from the talks.
        Script("require('Logic/Road').Leave()");
        // About 8.2 away, well over the 4 that Meet allows at the end, so the player really has to
        // walk.
        var seller = Server.World.Spawn(Me.Scene!, TeaSeller, User.m_Pos + new Vector3(2, 0, 8));
        yield return Meet(seller.Id);
        yield return ReshapeWindow();
        yield return Feel();
        yield return Touch();
        yield return Press(Next);
        yield return Press(Next);
        yield return Leave("after");

        yield return Greet();
        yield return PoseForThePanel();
        // The elder's talk has a single line, so one press ends it.
        yield return Press(Next);
        yield return Leave("after posing");
        yield return CoverWithABlur();
        yield return Glide(seller.Id);
        yield return LookCloser();
        yield return LoseTheConnection();
    }

    /// <summary>A tap on somebody far away: the player walks there, and it speaks.</summary>
    private IEnumerator Meet(int id)
    {
        // Covers an entity that has not arrived as well as one whose model is still loading; both
        // make the condition false.
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(id)?.m_EntityDisplay.ActorInstance?.IsLoadActorResComplete() == true, "the seller should come");
        yield return Settle();
        var seller = EntityManager.GetInstance().GetEntity(id)!;
        // Aims one above the seller's feet, so that the tap meets the body and not the ground.
        yield return Watch.Press(Rig.mainCamera!.WorldToScreen(seller.m_Pos + Vector3.UnitY).XY());
        yield return ForSpeaker();
        Watch.Check(Vector3.Distance(User.m_Pos, seller.m_Pos) < 4, "the player should have walked up to the seller");
        Watch.Check(!Rig.mainCamera.Enabled && !Panels.isShowMainRoot, "the close-up should take the place of the world and of the main interface");

        var head = Speaker.GetHeadSkinMeshRender()!;
        // Lip weights rise and fall, so this waits for a moment when any of the first three shapes
        // is over 20.
        yield return Watch.Until(() => Enumerable.Range(0, 3).Any(shape => head.GetShapeWeight(shape) > 20), "the lips should move");
        yield return Watch.Picture("speaking");
    }

    private IEnumerator ReshapeWindow()
    {
        float Distance() => Vector3.Distance(Dialogs.curCamera!.Transform.Position, Speaker.Transform.Position);
        // Measured before the first resize, so both sizes are held against the same distance and a
        // slow drift cannot add up unseen.
        float near = Distance();
        // The size of 1280 x 720 has to come last: the drag in PoseForThePanel is given in pixels
        // of that window.
        foreach (var (width, height) in new[] { (800, 600), (1280, 720) })
        {
            GameWindow.Current!.Resize(width, height);
            yield return Watch.Frames(5);
            Watch.Check(MathF.Abs(Distance() - near) < 0.01f, $"the speaker should stay before the camera when the window becomes {width} x {height}");
        }
    }

    private IEnumerator Feel()
    {
        Script($"EntityManagerToLua.SetFaceExpression({Wonder}, false, 0) EntityManagerToLua.AddDialogNpcAfx({Dizziness})");
        var head = Speaker.GetHeadSkinMeshRender()!;
        // The expression is asked for by one number, 4, and read back as the weight of another,
        // shape 6 of the head.
        yield return Watch.Until(() => head.GetShapeWeight(WonderShape) > 50, "the face should show wonder");
        yield return Settle();
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("wonder");
        Watch.Check(ShownEffects > 0, "the effect should hang on the speaker");
        Script($"EntityManagerToLua.RemoveDialogNpcAfx({Dizziness})");
        yield return Watch.Frames(2);
        // With every effect on the layer counted, zero also shows that no second copy was left
        // behind.
        Watch.Check(ShownEffects == 0, "the effect should go");
    }

    private IEnumerator Touch()
    {
        // Puts a recorder in place of the Lua function that hears of touches. CountTouches is
        // global so that Util.Invoke can find it by name.
        Script("""
            Touched = {}
            function CallMethodFromCS.TouchNpcInteractArea(place) Touched[#Touched + 1] = place end
            function CountTouches(place)
              local count = 0
              for _, touched in ipairs(Touched) do if touched == place then count = count + 1 end end
              return count
            end
            LuaFramework.PanelManager.SetNpcDialogAreaPoint(0, "2:1")
            """);
        // Each bone's place on the screen is worked out just before its press, since the speaker
        // keeps moving.
        foreach (int bone in (int[])[1, 2])
            yield return Watch.Press(Dialogs.curCamera!.WorldToScreen(Speaker.GetBoneByIndex(bone)!.Position).XY());
        // Exactly one each: a touch that is lost, reported twice or given to the wrong place
        // fails.
        foreach (int place in (int[])[0, 1])
            Watch.Check(Util.Invoke<int, int>("CountTouches", place) == 1, $"the scripts should hear once of place {place}");
    }

    private IEnumerator Greet()
    {
        // The doubled braces come out as single ones and make a Lua table of lines.
        Script($"TalkPanel.Begin({Elder}, {{ 'Well met.' }})");
        yield return ForSpeaker();
        Watch.Check(Speaker.IsAnimationPlaying("bow"), "the elder should bow");
        // Kept to show that asking for the same speaker again leaves the very same instance in
        // place and does not load another.
        var elder = Speaker;
        Script($"LuaFramework.PanelManager.SetNpcDialogCamera(TalkPanel.pid, {CameraId}, {Elder}, 0)");
        Watch.Check(Speaker == elder, "asked for again, the speaker should stay");

        // A model that nobody draws stands still.
        for (int frame = 0; frame < LongestBow && !Speaker.IsAnimationPlaying("stand"); frame++)
            yield return Watch.Drawn();
        // The loop also ends when its 600 frames are used up, so only this check tells a finished
        // bow from one that never ended.
        Watch.Check(Speaker.IsAnimationPlaying("stand"), "after the bow the elder should stand");
    }

    /// <summary>
    /// Lua text, not a value: it is put into the scripts below and looked up anew whenever one of
    /// them runs.
    /// </summary>
    private const string CameraId = "LuaFramework.PanelManager.GetPanelComponent(TalkPanel.pid, 13, 'Camera')";

    private IEnumerator PoseForThePanel()
    {
        Script($"LuaFramework.PanelManager.SetUserDialogCamera(TalkPanel.pid, {CameraId})");
        yield return Settle();
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("player");
        // Found by its layer, which sets the copy in the dialog apart from the player in the
        // world.
        var copy = SceneObject.FindComponents<CharacterInstance>().Find(static model => model.Owner.Layer == LayerUtils.DialogLayer)!;
        // The camera's direction is flattened and reversed, so its tilt does not count. The copy
        // may be up to 5 degrees off.
        Watch.Check(Vectors.Angle(copy.trans.Forward, -Dialogs.curCamera!.Transform.Forward.WithY(0)) < 5, "the player should face the camera");

        Script($"LuaFramework.PanelManager.SetUserDialogShowCamera(TalkPanel.pid, {CameraId}, {Pose}, 1)");
        // Waits for the posing copy to load, as its rotation is read next and compared after the
        // drag.
        yield return ForSpeaker();
        var before = Speaker.trans.Rotation;
        yield return Watch.Drag(new Vector2(640, 400), new Vector2(760, 400));
        yield return Watch.Picture("turned");
        Watch.Check(Rotations.Angle(before, Speaker.trans.Rotation) > 10, "a drag should turn the player's copy");
    }

    private IEnumerator Leave(string picture)
    {
        // Both must hold in the same frame: the world's camera on and no dialog camera left. The
        // other flags are then checked at once, without time to catch up.
        yield return Watch.Until(() => Rig.mainCamera!.Enabled && Dialogs.curCamera == null, "the end should bring the world back");
        Watch.Check(Panels.isShowMainRoot && !User.userInDialog && !UserController.isInteractState, "the end should give everything back");
        yield return Watch.Picture(picture);
    }

    private IEnumerator CoverWithABlur()
    {
        var lens = new SceneObject("Lens");
        var camera = lens.AddComponent<Camera>();
        lens.AddComponent<UIEffectCameraBlur>();
        yield return Watch.Frames(2);
        // The lens was never given a place, so standing where the main camera stands shows that
        // the blur component put it there.
        Watch.Check(camera.Enabled && !Rig.mainCamera!.Enabled && Vector3.Distance(camera.Transform.Position, Rig.mainCamera.Transform.Position) < 0.1f,
            "the lens should see what the main camera saw");
        Watch.Check(!JoystickInput.AreSwipesOn, "swipes should rest");
        lens.SetActive(false);
        // No frame passes after the lens is switched off, so the view and the swipes must come
        // back at once.
        Watch.Check(Rig.mainCamera!.Enabled && JoystickInput.AreSwipesOn, "the world and the swipes should be back");

        lens.SetActive(true);
        var next = new SceneObject("Next").AddComponent<Camera>();
        Dialogs.ShowUserDialogCamera(next);
        // The lens goes while another camera holds the view. This must not switch the main camera
        // back on, as switching the lens off did above.
        lens.Destroy();
        yield return Watch.Frames(2);
        Watch.Check(Dialogs.curCamera == next && !Rig.mainCamera.Enabled, "what has taken the view over should keep it");
        // Hands the view back before its object goes, since the glide that follows needs the main
        // camera.
        Dialogs.SetDialogCameraActive(next, active: false);
        next.Owner.Destroy();
    }

    private IEnumerator Glide(int partner)
    {
        // Registered before the glide starts, so that its end is not missed.
        Script($"CallHostFromLua.RegisterCallLuaMethod({(int)ECallLuaMethodType.ECLM_CameraTweenComplete})");
        // Counts the ends of glides. The total runs on: 1 means there, 2 means there and back.
        Script("Glides = 0 function CallMethodFromCS.OnCameraTweenComplete() Glides = Glides + 1 end function CountGlides() return Glides end");
        // The view before the glide, in place, yaw and distance. All three are compared at the
        // end.
        var home = Rig.targetTrans!.Position;
        float yaw = Rig.currentAngleY, distance = Rig.viewDis;
        Script($"EntityManagerToLua.SetUserInDialog(true) EntityManagerToLua.SetDialogCameraPivotTran('', {partner}, 0, 0, 0)");
        yield return Watch.Until(() => Util.Invoke<int>("CountGlides") == 1, "the glide should end");
        Watch.Check(Vector3.Distance(Rig.targetTrans.Position, home) > 0.5f, "the camera should look between both");
        yield return Watch.Picture("both");

        Script("EntityManagerToLua.CameraPushDistanceTween(0.1, 1, true)");
        yield return Watch.Seconds(0.1);
        // Checked while the push may still be running, so it asks only for closer and not for a
        // given distance.
        Watch.Check(Rig.viewDis < distance, "the push should lead closer");
        yield return Watch.Seconds(0.3);
        Script("EntityManagerToLua.RecoverCameraPivotTran()");
        yield return Watch.Until(() => Util.Invoke<int>("CountGlides") == 2, "the glide back should end");
        yield return Watch.Seconds(0.5);
        Watch.Check(!User.userInDialog && User.m_CameraFollowUser, "the glide back should end the talk");
        // The difference between the yaws is taken round the circle: 359.9 and 0.1 are 0.2 apart,
        // not 359.8.
        Watch.Check(Vector3.Distance(Rig.targetTrans.Position, home) < 0.05f && Math.Abs(Angles.Delta(yaw, Rig.currentAngleY)) < 0.5f, "the view should be the one before");
        Watch.Check(Math.Abs(Rig.viewDis - distance) < 0.05f, "the distance should be the one before");
    }

    /// <summary>Into the close view, and into it again on the way back.</summary>
    private IEnumerator LookCloser()
    {
        const float Near = 2;
        // The call returns six numbers that describe the view before it, and Return hands them
        // back in the same order.
        var home = EntityManagerToLua.SetDaZaoCameraPivotTran(0, 0.5f, 0, 10, Near)!;
        void Return() => EntityManagerToLua.RecoverDaZaoCameraPivotTran(home[0], home[1], home[2], home[3], home[4], home[5]);
        yield return Watch.Until(static () => Rig.viewDis == Near, "the camera should come close");
        Return();
        // More than one beyond the near distance shows that the way back has begun. The next call
        // then breaks into it.
        yield return Watch.Until(static () => Rig.viewDis > Near + 1, "the camera should go back");
        // The result is dropped on purpose: the view halfway back is not home, so the second
        // Return uses the numbers of the first call.
        EntityManagerToLua.SetDaZaoCameraPivotTran(0, 0.5f, 0, 10, Near);
        yield return Watch.Until(static () => Rig.viewDis == Near, "the camera should come close again");
        // The interrupted way back must not finish later and tie the camera to the player again.
        Watch.Check(!User.m_CameraFollowUser, "the close view should last until it is left");
        Return();
        yield return Watch.Until(static () => User.m_CameraFollowUser, "the camera should follow the player again");
    }

    private IEnumerator LoseTheConnection()
    {
        Script($"TalkPanel.Begin({Elder}, {{ 'And then' }})");
        yield return ForSpeaker();
        // Stops the time first, so that a time scale of 1 at the login proves that it was reset.
        Script("CallHostFromLua.SetTimeScale(0)");
        // Cuts the line from the server's side, so the client has to notice the loss by itself.
        Me.Connection!.Close();
        yield return WaitFor("LoginPanel/Form");
        Watch.Check(TimeScale.Current == 1, "no script should hold the time at the login");
        yield return Watch.Picture("cut off");
        Watch.Check(Dialogs.actorInstance == null && Dialogs.curCamera == null && !IsThere(Next), "a lost connection should end the talk");
    }

    private IEnumerator ForSpeaker()
    {
        // True only when there is an actor and its model has loaded. With no actor the comparison
        // is false and the wait goes on.
        yield return Watch.Require(() => Dialogs.actorInstance?.IsLoadActorResComplete() == true, "the speaker should come");
    }
}
