namespace Client.Movement;

/// <summary>Walks to the NPC who takes a task's items.</summary>
public sealed class SubmitItemAction : AIActionBase
{
    public int taskID;

    public override EAIActionType actionType => EAIActionType.EAIAction_CommitItem;

    public override void Clear()
    {
        base.Clear();
        taskID = 0;
    }

    /// <summary>Handing in is left to the scripts.</summary>
    public void Stop2CommitItem() { }
}
