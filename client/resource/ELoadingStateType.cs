/*
 * Tracks a LoadingTask; only cutscenes unpacked by a routine enter Unpacking.
 */
namespace Client.Resource;

public enum ELoadingStateType
{
    ELoadingState_Waiting = 0,
    ELoadingState_Loading = 1,
    ELoadingState_Unpacking = 2,
    ELoadingState_Done = 3,
}
