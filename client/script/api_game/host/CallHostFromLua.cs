using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

/// <summary>
/// The script interface to many services of the game: scene, camera, sound, entities, downloads and the device. When the target of a call doesn't
/// exist, nothing happens and the result is a neutral value such as 0 or null. A number that stands for yes must be exactly 1.
/// </summary>
[ScriptClass("CallHostFromLua")]
public sealed partial class CallHostFromLua : Singleton<CallHostFromLua>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }

    /// <summary>Resets everything that scripts have switched or locked for the scene that is being left.</summary>
    internal static void EndHolds()
    {
        ResumeTimeScale();
        SetCameraOperateLock(0);
        EnableCameraRotate(1);
        EnableCameraRotateOverUI(0);
        SetLimitCameraDirType((int)ELimitCameraDirType.ELimitCameraDir_None);
        CameraControl.instance?.ShowForScripts();
        Cinema.EndSpecialCinemaShow();
        ShareManager.GetInstance().EndOnlyShowScene();
        SetFindingPathCameraFollowActive(true);
        SetShieldPlayerFootSteps(false);
        SetCustomInputState((int)EInputState.Enable);
        SetMoveActive(true);
        EntityManagerToLua.ShieldClickSelectTarget(false);
        EntityManagerToLua.PauseDistancePick(false);
        EntityManagerToLua.SetUserInDialog(false);
        EntityManagerToLua.SetPhoto(false);
        EntityManagerToLua.SetUserEntityFollowNpc(0);
        Sounds.ContinuPlayAllSound();
        ShowSimpleShadow(1);
        SetUserGatherState(false);
        User?.SetDongzuoControl(false);
        User?.ClearDongzuoData();
        Entities.EndShows();
    }
}
