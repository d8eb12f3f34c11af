/*
 * Numbers the reasons for which a walk ends, each value written out so that inserting a member
 * does not shift the others.
 */
namespace Client.Movement;

/// <summary>Why a walk along a path has ended.</summary>
public enum EPathStopType
{
    /// <summary>
    /// The zero value, so a field that was never set reads as this.
    /// </summary>
    EPathStop_None = 0,
    EPathStop_Arrive = 1,
    EPathStop_PathError = 2,
    EPathStop_ForceExit = 3,
    EPathStop_StartLoadScene = 4,
    EPathStop_Error1 = 5,
    EPathStop_ReCalcSceneError = 6,
    EPathStop_FlyStateError = 7,
    EPathStop_ReConnectServer = 8,
    EPathStop_DisConnectServer = 9,
    EPathStop_StopAI = 10,
    EPathStop_ServerUpdatePos = 11,
    EPathStop_ServerForceUpdatePos = 12,
    EPathStop_JoystickMove = 13,
    EPathStop_Death = 14,
    EPathStop_Dropping = 15,
    EPathStop_StartAutoFight = 16,
    EPathStop_StopAutoFight = 17,
    EPathStop_StartTraffic = 18,
    EPathStop_QingGong = 19,
    EPathStop_InsertPick = 20,
    /// <summary>
    /// The numbering jumps here from 20 to 99.
    /// </summary>
    EPathStop_StopElevator = 99,
    EPathStop_StopGather = 100,
}
