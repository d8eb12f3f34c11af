/*
 * Halts the player however the walk ended, and sends the entry request for dungeonID only on
 * success.
 */
namespace Client.Movement;

/// <summary>Walks to a dungeon's entrance and asks to be let in.</summary>
public sealed class EnterDungeonAction : AIActionBase
{
    public int dungeonID;

    public override EAIActionType actionType => EAIActionType.EAIAction_Dungeon;

    public override void Clear()
    {
        base.Clear();
        dungeonID = 0;
    }

    public override void Execute(bool success)
    {
        if (User is { } user)
        {
            // This runs after a failed walk too; on success the forced move report goes out before
            // the entry request.
            user.m_MoveModule.OnStand();
            user.SendMoveReport(force: true);
            user.AIController?.Stop(EPathStopType.EPathStop_None);
        }
        if (success)
            EntityMsgHandler.SendEnterDungeonRequest(dungeonID);
    }
}
