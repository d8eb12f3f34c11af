using System.Collections;
using System.Numerics;
using System.Text.Json;
using Client.Actor;
using Client.Cinema;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Client.UI;
using Engine;

namespace Watched;

/// <summary>A talk: the camera glides, the speaker moves its lips in close-up and dances to a captured motion, the player answers.</summary>
public sealed class CloseUpScene : ClientScene
{
    private const int TeaSeller = 1002;

    private static DialogManager Dialogs => DialogManager.GetInstance();

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    private static CameraControl Rig => CameraControl.instance!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1003);
        yield return Glide();

        yield return Meet();
        var speaker = (CharacterInstance)Dialogs.actorInstance!;
        yield return Dance(speaker);

        Dialogs.InitUserDialogCamera(Dialogs.curCamera, Vector3.Zero, Vector3.Zero);
        yield return Settle();
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("player");
        yield return Press("TalkPanel/Words/Next");
        yield return Press("TalkPanel/Words/Next");
        yield return Watch.Until(() => Rig.mainCamera!.Enabled && Dialogs.curCamera == null, "closing should bring the world back");
        Watch.Check(Panels.isShowMainRoot && !User.userInDialog && !UserController.isInteractState, "closing should give everything back");
        yield return Watch.Picture("after");
    }

    /// <summary>A tap on somebody far away: the player walks there, and it speaks.</summary>
    private IEnumerator Meet()
    {
        var seller = Server.World.Spawn(Me.Scene!, TeaSeller, User.m_Pos + new Vector3(2, 0, 8));
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(seller.Id)?.m_EntityDisplay.ActorInstance?.IsLoadActorResComplete() == true, "the seller should come");
        yield return Settle();
        yield return Watch.Press(Rig.mainCamera!.WorldToScreen(EntityManager.GetInstance().GetEntity(seller.Id)!.m_Pos + Vector3.UnitY).XY());
        yield return Watch.Require(() => Dialogs.actorInstance?.IsLoadActorResComplete() == true, "a tap should lead to a talk");
        Watch.Check(Vector3.Distance(User.m_Pos, seller.Position) < 4, "the player should have walked up to the seller");
        Watch.Check(!Rig.mainCamera.Enabled && !Panels.isShowMainRoot, "the close-up should take the place of the world and of the main interface");

        var head = ((CharacterInstance)Dialogs.actorInstance!).GetHeadSkinMeshRender()!;
        yield return Watch.Until(() => Enumerable.Range(0, 3).Any(shape => head.GetShapeWeight(shape) > 20), "the lips should move");
        yield return Watch.Picture("speaking");
    }

    private IEnumerator Glide()
    {
        var (home, yaw) = (Rig.targetTrans!.Position, Rig.currentAngleY);
        (User.userInDialog, User.m_CameraFollowUser) = (true, false);
        Dialogs.SmoothCameraToTargetPivot(home + Vector3.UnitX, 0.3f, angle: 30);
        yield return Watch.Seconds(0.5);
        Watch.Check(Math.Abs(Angles.Delta(yaw + 30, Rig.currentAngleY)) < 0.1f, "the glide should turn the view");
        Watch.Check(Vector3.Distance(Rig.targetTrans.Position, home + Vector3.UnitX) < 0.01f, "the glide should move the pivot");

        Dialogs.SmoothCameraToTargetLocalPivot(home, 0.3f, recover: true);
        yield return Watch.Seconds(0.5);
        Watch.Check(Math.Abs(Angles.Delta(yaw, Rig.currentAngleY)) < 0.1f && !User.userInDialog, "the glide back should end the talk");

        (User.userInDialog, User.m_CameraFollowUser) = (true, false);
        Dialogs.SmoothCameraToTargetLocalPivot(home, 5, recover: true);
        Dialogs.CameraPushDistanceTween(0.1f, 2, close: true);
        Watch.Check(!User.userInDialog && User.m_CameraFollowUser, "a glide back that is replaced should still give the camera back");
    }

    private IEnumerator Dance(CharacterInstance speaker)
    {
        string service = $"{Game.Publishing.Address}/motion", video = Path.Combine(Game.Work, "dance.mp4");
        File.WriteAllBytes(video, new byte[100_000]);
        string? uploaded = null, status = null;
        VizovaManager.OnRequestUploadFile($"{service}/upload", "video", video, ["role"], ["Lark"], answer => uploaded = answer);
        yield return Watch.Require(() => uploaded != null, "the upload should be answered");

        string id = Member(uploaded!, "id");
        VizovaManager.RequestVizovaVideoStatus($"{service}/status", ["id"], [id], answer => status = answer);
        yield return Watch.Require(() => status != null, "the status should come");

        // The download's time-out runs on the game's clock, which off screen runs away from the server.
        int? code = null;
        using (TimeScale.Hold(0))
        {
            VizovaManager.CheckVizovaAnimExit(id, Member(status!, "motion"), (result, _) => code = result);
            yield return Watch.Require(() => code != null, "the download should end");
        }
        Watch.Check(code == 0 && speaker.PlayVizovaAnimation(id), "the motion should play");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("dancing");
        Watch.Check(Vectors.Angle(speaker.GetBoneByName("Bip001 Spine").Up, Vector3.UnitY) > 20, "the speaker should sway");
    }

    private static string Member(string json, string name) => JsonElement.Parse(json).GetProperty(name).GetString()!;
}
