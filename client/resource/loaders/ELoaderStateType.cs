/*
 * States a loader reports through ILoader.loaderStateType, from waiting to done.
 */
namespace Client.Resource;

public enum ELoaderStateType
{
    ELoaderState_Waiting = 0,
    ELoaderState_Loading = 1,
    ELoaderState_Done = 2,
}
