namespace Client.Movement;

/// <summary>Walks to the NPC before a task's dungeon.</summary>
public sealed class FBAction : AIActionBase
{
    public int taskID;

    public override EAIActionType actionType => EAIActionType.EAIAction_FB;

    public override void Clear()
    {
        base.Clear();
        taskID = 0;
    }

    /// <summary>Entering is left to the scripts.</summary>
    public void Stop2EnterFB() { }
}
