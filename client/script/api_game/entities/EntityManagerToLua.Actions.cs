/*
 * Script calls go either to the player's own AI, where they have no effect while UserAI is null,
 * or to AIControllerManager, which is called in either case. The two setters hand a small
 * assignment to TuneAction, which decides which action receives it. If that is the action being
 * executed, it is then synchronized to the script side with a code for the changed value.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Interrupts, continues and adjusts the local player's automatic actions.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// Passed to SyncCurrentActionToLua to tell which value was changed, so each setter must keep
    /// its own code.
    /// </summary>
    private const int RandomOffsetChanged = 1;
    private const int PreferredLineChanged = 2;

    public static void ContinueExecuteAction() => UserAI?.ContinueExecuteAction();

    public static void CacheAiAction() => UserAI?.CacheAiAction();

    public static void RecoverUserAiAction() => UserAI?.RecoverAiAction();

    public static void RecordCurUserAI() => AIControllerManager.RecordCurUserAI();

    public static void ContinueUserPreAI(int isExcute) => AIControllerManager.ContinueUserPreAI();

    public static void StopUserAI(int code) => AIControllerManager.StopUserAndUserPetAI((EPathStopType)code);

    public static void OnStartDialog() => AIControllerManager.OnStartDialog();

    public static void SetCurrentActionRandOffset(float randOffset) => TuneAction(action => action.randOffset = randOffset, RandomOffsetChanged);

    public static void SetCurrentActionLinePrefer(int linePrefer) => TuneAction(action => action.linePrefer = linePrefer, PreferredLineChanged);

    public static string GetFindPathState() => UserAI?.DebugStopStr() ?? "";

    /// <summary>When the player is on the way to pick something up, the change applies to the action that will continue afterwards.</summary>
    private static void TuneAction(Action<AIActionBase> tune, int syncCode)
    {
        if (UserAI is not { CurExecuteAction: { } current } walker)
            return;
        if (current is InsertGoPickAction { NextAction: { } waiting })
        {
            // Nothing is synchronized here, because the current action is still the pick-up and
            // that one has not changed.
            tune(waiting);
            return;
        }
        tune(current);
        walker.SyncCurrentActionToLua(syncCode);
    }
}
