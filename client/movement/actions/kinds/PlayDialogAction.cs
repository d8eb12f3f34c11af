namespace Client.Movement;

/// <summary>Walks to the NPC of a task, where the scripts begin its dialog.</summary>
public sealed class PlayDialogAction : AIActionBase
{
    public int taskID;
    public int npcID;

    public override EAIActionType actionType => EAIActionType.EAIAction_Dialog;

    public override void Clear()
    {
        base.Clear();
        taskID = 0;
        npcID = 0;
    }

    public override void Execute(bool success)
    {
        if (!success)
            return;
        User?.m_MoveModule.CheckBattle2Ground();
        CallLuaMethodManager.StopDialogAction(npcID, taskID);
    }
}
