/*
 * Forwards static calls to the controllers of the local player and its pet, which are looked up
 * afresh at each access, so calls do nothing while the entity is absent.
 */
namespace Client.Movement;

/// <summary>Finds the action controllers of the local player and its pet.</summary>
public static class AIControllerManager
{
    public static AIController? s_UserAIController => User?.AIController;
    public static AIController? s_UserPetAIController => (EntityManager.GetInstance().userPetEntity as CharacterEntity)?.AIController;

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    /// <summary>
    /// Builds a new controller at each call, so the caller has to keep the result.
    /// </summary>
    public static AIController GetUserAIController(CharacterEntity character) => new(character);

    public static AIController GetUserPetAIController(CharacterEntity character) => new(character);

    public static void StopUserAndUserPetAI(EPathStopType code)
    {
        // Only the player's controller gets StopAI in place of None; the pet's receives the code
        // unchanged.
        s_UserAIController?.Stop(code == EPathStopType.EPathStop_None ? EPathStopType.EPathStop_StopAI : code);
        s_UserPetAIController?.Stop(code);
        User?.m_MoveModule.ClearAutoQingGong();
    }

    public static void RecordCurUserAI() => s_UserAIController?.CacheAiAction();

    public static void ContinueUserPreAI() => s_UserAIController?.RecoverAiAction();

    public static bool IsCannotOperateManual() => UILoadingPanel.s_IsLoading;

    public static void OnStartChangeScene() => StopUserSkill();

    public static void OnStartDialog() => StopUserSkill();

    /// <summary>
    /// Ends the skill only; a walk goes on.
    /// </summary>
    private static void StopUserSkill() => User?.m_UseSkillModule?.StopSkill();
}
