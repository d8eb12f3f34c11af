/*
 * Success starts the automatic fight and resets the hang-up position; failure only empties
 * mTaskNPCUnion.
 */
namespace Client.Movement;

/// <summary>Walks to a hunting ground and turns the automatic fight on.</summary>
public sealed class FightAutoAction : AIActionBase
{
    public override EAIActionType actionType => EAIActionType.EAIAction_FightAuto;

    public override void Execute(bool success)
    {
        if (!success)
        {
            UserTargetMgr.GetInstance().mTaskNPCUnion.Clear();
            return;
        }
        if (User is not { } user)
            return;
        if (!user.IsAutoFight)
            user.StartAutoFight(fromManual: false);
        // Runs even if the fight was already on, so a further arrival still resets the position.
        user.ResetHangupPos(isforce: true);
    }
}
