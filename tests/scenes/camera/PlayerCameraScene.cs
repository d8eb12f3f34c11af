/*
 * Leads the player through a running world and checks how the camera behind it answers to walls,
 * bodies, stairs, photographs and other cameras. Steps enters the world first, because View and
 * Pivot exist only with a player in it. Most parts begin with GoTo, which gives them a known
 * place, and set the camera's angle themselves. The view distance carries over from part to part,
 * so whoever changes it puts it back. Guards and the fox are spawned and removed on the server,
 * while the checks read what the client shows.
 */
using System.Collections;
using System.Numerics;
using Client.Config;
using Client.Movement;
using Client.Presentation;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;

namespace Watched;

/// <summary>The camera behind the real player: at the wall, on the stairs, past a guard, for a photograph, and taking over from another camera.</summary>
public sealed class PlayerCameraScene : KindsScene
{
    private static CameraControl View => CameraControl.instance!;

    private static Transform Pivot => User.userController!.pivotTran;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return StandBeforeTheWall();
        yield return ZoomAndLookPastAGuard();
        yield return LookUpPastTheFox();
        yield return ClimbTheStairs();
        yield return TakeAPhotograph();
        yield return LoseThePartner();
        yield return TakeOver();
    }

    private IEnumerator StandBeforeTheWall()
    {
        yield return GoTo(50, 47.5f, yaw: 180);
        View.currentAngleX = 10;
        yield return Watch.Frames(2);
        // An exact comparison: viewDis is the distance asked for and current_distance the one in
        // use, so the slightest pull by the wall fails.
        Watch.Check(View.current_distance == View.viewDis, $"a wall that can be seen through should not pull the camera in to {View.current_distance}");
        yield return Watch.Picture("1-wall");
    }

    private IEnumerator ZoomAndLookPastAGuard()
    {
        yield return GoTo(50, 24);
        // A push far beyond any real distance ends at the nearest one allowed. The lines below
        // read that from viewDis and do not assume a number.
        View.PushViewDistance(1000);
        View.currentAngleX = 0;
        yield return Watch.Frames(2);
        CheckNear(Pivot.LocalPosition.Y, SettingMgr.GetInstance().GetOccuCameraPovitOffsetByView(View.viewDis), 0.001f, "the pivot's height when near");

        // The camera stands viewDis behind the player, so the guard begins 2.5 in front of the
        // camera. Once the player has walked from 24 to 25.9, the camera has come within about 0.6
        // of it.
        var guard = Spawn(Guard, 50, 24 - View.viewDis + 2.5f);
        guard.Habit = null;
        yield return Appear(guard.Id);
        var model = Body(guard.Id)!.curInstance!;
        Input.FeedKey(Key.W, down: true);
        yield return Within(1, () => User.position.Z > 25.9f, "the player should walk on");
        Input.FeedKey(Key.W, down: false);
        // Waits up to a second, as the fade takes time.
        yield return Within(1, () => model.alpha_val < 1, "the guard should fade before the camera");
        yield return Watch.Picture("2-guard");
        // Walking sideways takes the guard out of the camera's way, and it must become fully
        // opaque again, not just less faint.
        yield return Watch.Hold(Key.D, 0.7);
        yield return Within(1, () => model.alpha_val == 1, "the guard should come back");
        // Undoes the zoom for the parts that follow.
        View.SetViewDistance(8);
    }

    private IEnumerator LookUpPastTheFox()
    {
        yield return GoTo(56, 24);
        int fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = 1 }).Id;
        yield return Appear(fox);
        // A negative angle puts the camera low, looking up. The wait below makes sure that it has
        // come within 0.5 of the floor.
        View.currentAngleX = -50;
        var skin = Body(fox)!.curInstance!.Owner.GetComponentInChildren<SkinnedRenderer>()!;
        yield return Watch.Until(() => View.tran!.Position.Y < Floor + 0.5f && skin.Fade == 1, "who looks up from the ground should see the fox at the player's side whole");
        // Moves only the client's body of the fox, to the floor about 0.6 from the camera: 0.3
        // aside and 0.5 ahead.
        Body(fox)!.ForceResetPostion(View.tran!.Position with { Y = Floor } + new Vector3(0.3f, 0, 0.5f), MathF.PI);
        yield return Watch.Until(() => skin.Fade < 0.5f, "one right before the camera should not fill the picture");
        yield return Watch.Picture("2-fox");
        Server.World.Remove(Server.World.Find(fox)!);
    }

    private IEnumerator ClimbTheStairs()
    {
        yield return GoTo(14, 52);
        View.currentAngleX = 10;
        yield return Watch.Hold(Key.W, 2.5);
        yield return Watch.Picture("3-stairs");
        // The height proves that the stairs were climbed. On level ground the angle would stay at
        // 10 anyway and the check would say nothing.
        Watch.Check(User.position.Y > Floor + 3 && View.currentAngleX == 10, $"the step underfoot should not lift the view, as it did to {View.currentAngleX}");
    }

    private IEnumerator TakeAPhotograph()
    {
        yield return GoTo(50, 34);
        User.userController!.SetPhoto(true);
        // The player stands at x 50 and the camera straight behind, so an offset of 2 should bring
        // the camera to 52. Leaving photo mode must bring it back to 50, although the offset
        // itself is not reset here.
        UserController.photoPivotOff = new Vector3(2, 0, 0);
        yield return Watch.Seconds(0.3);
        CheckNear(View.tran!.Position.X, 52, 0.05f, "x of the camera with the photo pivot pushed aside");
        User.userController.SetPhoto(false);
        yield return Watch.Frames(2);
        CheckNear(View.tran!.Position.X, 50, 0.05f, "x of the camera after the photograph");

        User.SetCameraAngleFollow(offsetX: 20, offsetY: 0, turnTime: 0.2f);
        // Only the player is turned. The camera has to reach the same 40 degrees by itself.
        User.rotation = Rotations.FromEuler(0, 40, 0);
        yield return Within(1, () => MathF.Abs(View.currentAngleY - 40) < 0.1f, "the camera should turn as the player does");
        // Ends the following, so that later turns of the player leave the camera alone.
        User.CloseCameraAngleFollow();
        View.OpenRadialBlurEffect(factor: 12);
        yield return Watch.Picture("4-blur");
        View.StopRadialBlurEffect();
    }

    /// <summary>The camera was put on a guard that leaves. The next one gets its model.</summary>
    private IEnumerator LoseThePartner()
    {
        // Two script calls that put the camera on somebody, each with the guard's id filled in.
        // Both must give the camera back in the same way.
        foreach (string look in (string[])["CallHostFromLua.ChangeCameraParent({0})", "EntityManagerToLua.SetCameraPivotPos2Target('', {0}, 0, 0, 0, 7)"])
        {
            var guard = Spawn(Guard, 54, 40);
            yield return Appear(guard.Id);
            Script(string.Format(look, guard.Id));
            yield return Within(3, () => Pivot.Parent == Body(guard.Id)!.trans, "the camera should look at the guard");
            Server.World.Remove(guard);
            // The client learns of the removal later than the server, so the body has to be gone
            // before the way back is timed.
            yield return Watch.Until(() => Body(guard.Id) == null, "the guard should leave");
            yield return Watch.Seconds(0.5);
            // The pivot was a child of the guard's body. It must hang on the player again, and not
            // stay with a body that is no longer the guard's.
            Watch.Check(Pivot.Parent == User.trans && View.m_FollowUser, "the camera should look at the player again");
            CheckNear(Vector3.Distance(View.tran!.Position, Pivot.Position), View.viewDis, 0.1f, "the camera's distance from the player");
        }
        yield return Watch.Picture("5-alone-again");
    }

    private IEnumerator TakeOver()
    {
        // Noted before the other camera exists, as the values to which the glide must return.
        var (home, fieldOfView) = (Pivot.LocalPosition, View.fieldOfView);
        var special = new SceneObject("special");
        special.Transform.SetWorldPlace(At(60, 30) + Vector3.UnitY * 5, Rotations.FromEuler(-10, 200, 0));
        var connect = special.AddComponent<CameraConnect>();
        (connect.mCamera, connect.openConnectGameCamera) = (special.AddComponent<Camera>(), true);
        // Gives the other camera one frame of being active before it is switched off, which is
        // what hands the view over.
        yield return null;
        special.SetActive(false);
        // Checked without a frame between, so the view must jump to the other camera at once.
        Watch.Check(View.lockByScript && Vector3.Distance(View.tran!.Position, special.Transform.Position) < 0.1f, "the view should begin at the other camera");

        // Pivot and field of view are compared exactly: the glide has to land on the old values,
        // not merely come near them.
        yield return Within(1, () => !View.lockByScript && Pivot.LocalPosition == home && View.fieldOfView == fieldOfView, "it should glide home");
    }
}
