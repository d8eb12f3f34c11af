/*
 * Hands out a new controller on each call, so whoever needs the same one again must keep it;
 * manual control counts as barred while the loading panel is up.
 */
namespace Client.Movement;

// What the local player needs of it.
public static partial class AIControllerManager
{
    [Pending("movement")] public static AIController GetUserAIController(CharacterEntity entity) => new(entity);
    [Pending("movement")] public static AIController GetUserPetAIController(CharacterEntity entity) => new(entity);
    [Pending("movement")] public static bool IsCannotOperateManual() => UILoadingPanel.s_IsLoading;
    [Pending("movement")] public static void OnStartChangeScene() { }
}
