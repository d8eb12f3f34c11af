using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

/// <summary>
/// The scripts' way to the game's services: scene, camera, sound, entities, downloads and the device.
/// Where its target is absent an operation does nothing and answers the neutral value. A number that stands for yes is exactly 1.
/// </summary>
[ScriptClass("CallHostFromLua")]
public sealed partial class CallHostFromLua : Singleton<CallHostFromLua>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }

    /// <summary>Gives up what scripts hold, since they did it for the scene that is left now.</summary>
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
