/*
 * Passes script calls on to the camera rig, and to the player where the camera depends on him.
 * Calls through Rig do nothing when there is no rig, and the getters then give neutral values;
 * calls through RequiredRig expect one to exist. Most methods keep no state here. The exception is
 * the operation lock, which is held on the singleton between two calls of SetCameraOperateLock.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Settings of the cameras: what they draw, where they are and whom they follow. Angle X is the pitch, angle Y the yaw.
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// The pivot offset for entities other than the local player, who brings his own
    /// curCameraPovitOffset.
    /// </summary>
    private const float PivotHeight = 1.77f;

    /// <summary>
    /// The lock taken by SetCameraOperateLock, or null. Disposing it releases the lock, so it must
    /// not be overwritten before that.
    /// </summary>
    private IDisposable? m_CameraLock;

    public static void SetCameraCullingMask(int active) => Rig?.SetCameraCullingMask(active == 1);

    public static void SetCameraActive(int active) => Rig?.SetCameraActive(active == 1, set_mainlight: true);

    public static void CloseMainCullingMask(int mask) => Rig?.CloseMainCullingMask(mask);

    public static void OpenMainCullingMask(int mask) => Rig?.OpenMainCullingMask(mask);

    public static void SetMainCullingMask() => Rig?.SetMainCullingMask();

    /// <summary>
    /// Both targets are cleared whether the camera is switched on or off, and even when there is no
    /// rig.
    /// </summary>
    public static void SetViceCameraActive(int active)
    {
        Rig?.SetViceCameraActive(active == 1);
        Targets.SetTargetForUserEntity(0);
        Targets.SetFriendTarget(0);
    }

    public static void SetViceCameraCullingMask(int active) => Rig?.SetViceCameraCullingMask(active == 1);

    public static void OpenViceCameraCullingMask(int mask) => Rig?.OpenViceCameraCullingMask(mask);

    public static void CloseViceCameraCullingMask(int mask) => Rig?.CloseViceCameraCullingMask(mask);

    public static void SetDunmmyCameraActive(int active) => Rig?.SetDunmmyCameraActive(active == 1);

    public static void SetCameraControlEnabled(int enabled) => Rig?.Enabled = enabled == 1;

    /// <summary>
    /// Has the same effect as SetCameraControlEnabled with 0: the rig stays disabled until it is
    /// enabled again.
    /// </summary>
    public static void SetCameraTweenComplete() => Rig?.Enabled = false;

    public static void SetLimitCameraDirType(int limitCameraDirType) => Rig?.eLimitCameraDirType = (ELimitCameraDirType)limitCameraDirType;

    public static void SetCameraCurrentAngle(float currentAngleX, float currentAngleY)
    {
        Rig?.currentAngleX = currentAngleX;
        Rig?.currentAngleY = currentAngleY;
    }

    public static void SetCurCameraParams(float currentAngleX, float currentAngleY, float viewDis)
    {
        SetCameraCurrentAngle(currentAngleX, currentAngleY);
        Rig?.viewDis = viewDis;
    }

    public static void GetCurCameraParams(out float currentAngleX, out float currentAngleY, out float viewDis)
        => (currentAngleX, currentAngleY, viewDis) = Rig is { } rig ? (rig.currentAngleX, rig.currentAngleY, rig.viewDis) : default;

    public static void SetCameraPosition(float posX, float posY, float posZ) => Rig?.Transform.Position = new(posX, posY, posZ);

    public static void GetCameraPosition(out float posX, out float posY, out float posZ) => Split(Rig?.Transform.Position, out posX, out posY, out posZ);

    public static void SetCameraRotation(float rotX, float rotY, float rotZ) => Rig?.Transform.Rotation = Rotations.FromEuler(rotX, rotY, rotZ);

    public static void GetCameraRotation(out float rotX, out float rotY, out float rotZ)
        => Split(Rig is { } rig ? Rotations.ToEuler(rig.Transform.Rotation) : null, out rotX, out rotY, out rotZ);

    public static void StartCameraFollow() => Rig?.StartCameraFollow();

    /// <summary>
    /// Turns the camera to the one of two angles that is closer to the player's direction. When both are equally close, the second is used.
    /// </summary>
    public static void EnterAreaCameraFollowNear(float angle1, float angle2, bool resetAngleX)
    {
        // Leaves the camera alone while the player is steered by joystick, and also when there is
        // no player.
        if (User is not { userController.isJoystaickInput: false } user)
            return;
        // The yaw is brought to the scale from -180 to 180, and both angles should be given on it,
        // because they are compared by plain difference. With a yaw of 350 the value is -10; of
        // the angles 0 and 180, the first is 10 away and the second 190, so 0 is chosen.
        float yaw = SignedYaw(YawOf(user));
        Rig?.LerpCameraAngle(Math.Abs(angle1 - yaw) < Math.Abs(angle2 - yaw) ? angle1 : angle2, resetAngleX);
    }

    public static void EnterAreaCameraFollow(float angle, bool resetAngleX)
    {
        if (User is { userController.isJoystaickInput: false })
            Rig?.EnterAreaCameraFollow(angle, resetAngleX);
    }

    public static void SetFindingPathCameraFollowActive(bool active) => Rig?.findingPathCameraFollow = active;

    public static void ForceFindingPathCameraFollowUser(int active) => UserAI?.ForceCameraFollow(active == 1);

    /// <summary>Attaches the camera's pivot to an entity. With id 0 it returns to the local player.</summary>
    public static int ChangeCameraParent(int entityId)
    {
        // The player must have a model of his own even when the camera goes to another entity,
        // since his SetPivotTran moves the pivot. If either model is missing, the camera stays
        // where it is.
        if (User is { WatchedTrans: { } own } user && (entityId == 0 ? own : CharacterOf(entityId)?.WatchedTrans) is { } model)
            user.SetPivotTran(model, isUser: entityId == 0, entityId == 0 ? user.curCameraPovitOffset : PivotHeight, reset: true);
        // The id is returned even when nothing was attached, so it is no sign of success.
        return entityId;
    }

    public static void SetCameraOperateLock(int isLock)
    {
        var host = GetInstance();
        // The old lock is released before a new one is taken. Repeated calls with 1 therefore
        // don't pile up locks, and a single call with 0 releases the one held here.
        host.m_CameraLock?.Dispose();
        host.m_CameraLock = isLock == 1 ? Rig?.LockOperation() : null;
    }

    public static void SetCameraMuMaFollow(int follow)
    {
        if (Rig is not { } rig)
            return;
        rig.mumaScript = follow == 1;
        // Comes after the flag is set, so that the visibility is worked out anew with the new
        // value.
        ClientEntities.ResetClientFollowEntityVisible();
    }

    public static void OpenCameraAngleFollowUser(float angle_offset_x, float angle_offset_y, float rotation_time)
        => User?.SetCameraAngleFollow(angle_offset_x, angle_offset_y, rotation_time);

    public static void CloseCameraAngleFollowUser() => User?.CloseCameraAngleFollow();

    public static void EnableCameraRotateOverUI(int enable) => JoystickInput.s_EnableSwipeOverUI = enable == 1;

    public static void EnableCameraRotate(int enable) => JoystickInput.s_EnableSwipe = enable == 1;

    /// <summary>
    /// Here any number but 0 locks, while the other switches of the camera need exactly 1.
    /// </summary>
    public static void SetCameraLockByScript(int lockByScript) => RequiredRig.lockByScript = lockByScript != 0;

    public static void DelayCameraUnLock() => RequiredRig.DelayUnlock();

    private static float YawOf(BaseEntity entity) => Rotations.ToEuler(entity.rotation).Y;

    /// <summary>
    /// Expects a yaw from 0 to 360: 270 becomes -90, while 180 stays 180. Larger angles must be
    /// reduced first, as SetCameraTweenByRadian does with % 360.
    /// </summary>
    private static float SignedYaw(float yaw) => yaw > 180 ? yaw - 360 : yaw;
}
