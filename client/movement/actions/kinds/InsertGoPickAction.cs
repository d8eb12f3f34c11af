namespace Client.Movement;

/// <summary>A walk to a drop that is put before another action. Made for one use.</summary>
public sealed class InsertGoPickAction : AIActionBase
{
    private AIActionBase? m_NextAction;
    private EPathStopType m_ExecuteNextStopCode;
    private int m_TargetPickId;

    public override EAIActionType actionType => EAIActionType.EAIAction_PickDrop;
    public AIActionBase? NextAction => m_NextAction;
    public EPathStopType ExecuteNextStopCode => m_ExecuteNextStopCode;
    public int TargetPickId => m_TargetPickId;

    public void SetTargetPickId(int targetPickId) => m_TargetPickId = targetPickId;

    public void SetNextActionSession(AIActionBase? nextAction, EPathStopType stopCode) => (m_NextAction, m_ExecuteNextStopCode) = (nextAction, stopCode);

    /// <summary>The action behind the walk will not begin, and who waits for its end hears that.</summary>
    public void DropNextAction()
    {
        var dropped = m_NextAction as SimpleMoveAction;
        m_NextAction = null;
        dropped?.Execute(success: false);
    }

    public override void Clear()
    {
        base.Clear();
        SetTargetPickId(0);
        SetNextActionSession(null, EPathStopType.EPathStop_None);
    }

    public override void Execute(bool success)
    {
        var drop = EntityManager.GetInstance().GetEntity<DropItemEntity>(m_TargetPickId);
        if (success)
            drop?.OnUserPickActionSuccess();
        else
            drop?.OnUserFindPathFailed();

        // A stop of this walk is also meant for the action behind it.
        if (User?.AIController is { } controller && (success || controller.HasPathFailed))
            controller.ResumeFromInsertGoPickAction(this);
        else
            DropNextAction();
    }
}
