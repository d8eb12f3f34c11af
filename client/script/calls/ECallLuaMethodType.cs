namespace Client.Script;

/// <summary>Frequent events that are only sent to the scripts on request.</summary>
public enum ECallLuaMethodType
{
    ECLM_None = 0,
    ECLM_OnJoystickMoveSta = 1,
    ECLM_OnJoystickMoveEnd = 2,
    ECLM_DoJoystickMoveEnd = 3,
    ECLM_OnStopFindingPath = 4,
    ECLM_UseSkillBySlot = 5,
    ECLM_MoveCallBack = 6,
    ECLM_CameraAngleChange = 7,
    ECLM_CameraTweenComplete = 8,
    ECLM_UseSkillByHand = 9,
    ECLM_Count = 10,
}
