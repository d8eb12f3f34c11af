/*
 * Translates script calls into state changes of the camera rig. Scripts give modes, priorities and
 * ignored angles as numbers, which are cast to the rig's enums without a range check. A state is
 * either named by the script or taken from Scenes.cur_camera_name, the one the recovering methods
 * return to. That name is read at the time of the call, so they follow the scene that is current
 * then.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Switches between the named states of the main camera.
public sealed partial class CallHostFromLua
{
    public static void ResetSceneCamera(bool force) => Scenes.ResetCameraState(force);

    public static void GetCurSceneCameraName(out string camera_name) => camera_name = Scenes.cur_camera_name;

    public static void ChangeCameraParam(bool isSmooth, int ignoreType, float x, float y)
    {
        // Needs a player with a model; otherwise the change is dropped, and RequiredRig isn't
        // touched.
        if (User?.WatchedTrans != null)
            RequiredRig.ChangeCameraParam(isSmooth, x, y, (EIgnoreAngleType)ignoreType);
    }

    public static void ChangeCameraForwardToUser(bool smooth)
    {
        if (User is { } user)
            RequiredRig.ChangeCameraParam(smooth, YawOf(user), 0, EIgnoreAngleType.EIgnoreAngle_Y, EModifyCameraPriorityType.EModifyCameraPriority_Special);
    }

    /// <summary>
    /// A shorter form of ChangeCameraByNameAndParam with both speeds at 0, no ease chosen and the
    /// time limit on. Changes to the longer method apply here too.
    /// </summary>
    public static void ChangeCameraByNameByParam(string? name, int modifyAngelXType, float angle_x, int modifyAngelYType, float angle_y,
        int modifyDisType, float dis, bool isSmooth, int priorityType)
        => ChangeCameraByNameAndParam(name, modifyAngelXType, angle_x, modifyAngelYType, angle_y, angle_speed: 0, modifyDisType, dis, dis_speed: 0,
            isSmooth, Ease.Unset, priorityType, timeLimit: true);

    /// <summary>
    /// Scripts give each mode next to its value, but the rig takes the three modes first and the
    /// values later. Many neighbours share a type, so the compiler wouldn't notice two swapped
    /// arguments.
    /// </summary>
    public static void ChangeCameraByNameAndParam(string? name, int modifyAngelXType, float angle_x, int modifyAngelYType, float angle_y,
        float angle_speed, int modifyDisType, float dis, float dis_speed, bool isSmooth, int ease, int priorityType, bool timeLimit)
        => Rig?.ChangeCameraStateByNameByParam(name, (EModifyParamType)modifyAngelXType, (EModifyParamType)modifyAngelYType,
            (EModifyParamType)modifyDisType, isSmooth, (EModifyCameraPriorityType)priorityType, ease, angle_x, angle_y, dis, angle_speed,
            dis_speed, timeLimit);

    public static void ChangeCameraByUserForward(string? name, float angle_offset_x, float angle_offset_y, float dis, bool isSmooth)
    {
        if (User is not { } user)
            return;
        // The offsets are added to the player's own angles without wrapping: a yaw of 350 with an
        // offset of 20 is passed on as 370.
        var facing = Rotations.ToEuler(user.rotation);
        var set = EModifyParamType.EModifyParam_Set;
        // A distance of 0 or less selects the Def mode instead of Set, so a script can change the
        // angles without choosing a distance.
        RequiredRig.ChangeCameraStateByNameByParam(name, set, set, dis > 0 ? set : EModifyParamType.EModifyParam_Def, isSmooth,
            priorityType: default, angle_x: facing.X + angle_offset_x, angle_y: facing.Y + angle_offset_y, dis: dis);
    }

    /// <summary>
    /// isForceMove is the reverse of the rig's isSmooth: a forced move isn't smoothed. isReset is
    /// false here and true when RecoverCameraState returns to the scene's state.
    /// </summary>
    public static void SetCameraState(string? camera_name, bool isForceMove, int ignoreAngleType, int priorityType)
        => Rig?.ChangeCameraState(camera_name, isSmooth: !isForceMove, isReset: false, (EIgnoreAngleType)ignoreAngleType,
            priorityType: (EModifyCameraPriorityType)priorityType);

    /// <summary>Returns to the camera state of the scene. When modifyAngle is 1, the camera also turns to the player's direction.</summary>
    public static void RecoverCameraState(bool isForceMove, int ignoreAngleType, int modifyAngle, int priorityType)
    {
        var priority = (EModifyCameraPriorityType)priorityType;
        var own = EModifyParamType.EModifyParam_Def;
        // In this branch only the yaw is set, while pitch and distance use the Def mode, and
        // ignoreAngleType has no effect. Without a player the ordinary reset below is used even
        // when modifyAngle is 1.
        if (modifyAngle == 1 && User is { } user)
            Rig?.ChangeCameraStateByNameByParam(Scenes.cur_camera_name, own, EModifyParamType.EModifyParam_Set, own, isSmooth: !isForceMove,
                priority, angle_y: YawOf(user));
        else
            Rig?.ChangeCameraState(Scenes.cur_camera_name, isSmooth: !isForceMove, isReset: true, (EIgnoreAngleType)ignoreAngleType,
                priorityType: priority);
    }

    public static void SmoothSetCameraState(string? camera_name, int ignoreAngleType, float angle_speed, float distanceSpeed)
        => Rig?.ChangeCameraState(camera_name, isSmooth: true, isReset: false, (EIgnoreAngleType)ignoreAngleType, angle_speed, distanceSpeed);

    /// <summary>
    /// Differs from SmoothSetCameraState in taking the scene's state and in passing isReset as
    /// true.
    /// </summary>
    public static void SmoothRecoverCameraState(int ignoreAngleType, float angle_speed, float distanceSpeed)
        => Rig?.ChangeCameraState(Scenes.cur_camera_name, isSmooth: true, isReset: true, (EIgnoreAngleType)ignoreAngleType, angle_speed, distanceSpeed);

    public static void ClearCurCameraChange()
    {
        Rig?.ClearCameraTweener();
        Rig?.ClearModifyCameraPriority();
    }
}
