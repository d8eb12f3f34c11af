namespace Client.Scene;

// The state of the main camera that belongs to the scene.
public sealed partial class GameSceneManager
{
    private const string NormalCamera = "Normal";
    private const string TankCamera = "tank_normal";

    /// <summary>
    /// The name of the camera state. It depends on the scene and on whether the player is walking, riding or driving. Empty if there is no scene.
    /// </summary>
    public string cur_camera_name => (ClientBlock, User) switch
    {
        (null, _) => "",
        ({ ride_camera_name: { Length: > 0 } riding }, { m_MountModule.m_IsRide: true }) => riding,
        ({ } client, { IsInTank: true }) => OrElse(client.tank_camera_name, TankCamera),
        ({ } client, _) => OrElse(client.camera_name, NormalCamera),
    };

    /// <summary>Removes the locks that scripts have set on the camera, and lets it follow the player.</summary>
    /// <param name="isForce">Whether the state is switched even if the scene names none.</param>
    public void InitCameraState(bool isForce)
    {
        if (CameraControl.instance is not { } camera)
            return;
        var user = User;
        bool wasFighting = user != null && user.IsReallyFighting();
        UnlockCamera();

        bool switches = lock_camera || isForce;
        if (switches)
        {
            SwitchCamera(cur_camera_name, isSmooth: false);

            // When the player leaves a trigger now, its former camera state must no longer be restored.
            m_TriggerCameras.Clear();
        }
        if (user == null)
            return;
        if (switches)
            SetFightCamera(user, wasFighting);
        user.CloseCameraAngleFollow();
        if (!user.m_CameraFollowUser)
            user.PutPivotOnModel();
    }

    internal void UnlockCamera()
    {
        if (CameraControl.instance is not { } camera)
            return;
        camera.lockByScript = false;
        camera.mumaScript = false;
        camera.smoothTargetPosFollow = true;
        camera.scene_lock = lock_camera && !force_free_camera;
    }

    public void ResetCameraState(bool force) => InitCameraState(force);

    public void SetRideCameraState(bool is_ride)
    {
        if (is_ride)
            SwitchCamera(NormalCamera, isSmooth: false);
        else
            InitCameraState(isForce: false);
    }

    /// <summary>Changes smoothly to a named state.</summary>
    public void ChangeCameraState(string? arg)
    {
        if (!string.IsNullOrEmpty(arg))
            SwitchCamera(arg, isSmooth: true);
    }

    private static void SwitchCamera(string state, bool isSmooth) => CameraControl.instance?.ChangeCameraState(state, isSmooth, isReset: false);

    private static void SetFightCamera(UserEntity user, bool isFighting)
    {
        if (isFighting)
            user.InitFightCamera();
        else
            user.ClearFightCameraChange();
    }

    internal static void TurnCameraBehindUser()
    {
        if (User is { } user)
            CameraControl.instance?.ChangeCameraParam(
                isSmooth: false, Rotations.ToEuler(user.rotation).Y, 0, EIgnoreAngleType.EIgnoreAngle_Y, EModifyCameraPriorityType.EModifyCameraPriority_None);
    }
}
