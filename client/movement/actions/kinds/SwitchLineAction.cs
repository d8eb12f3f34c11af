namespace Client.Movement;

/// <summary>Walks to a place on another server line.</summary>
public sealed class SwitchLineAction : AIActionBase
{
    public override EAIActionType actionType => EAIActionType.EAIAction_SwitchLine;

    public override void Execute(bool success)
    {
        if (success)
            SwitchLineManager.GetInstance().SendSwitchLineRequest(lineID);
    }
}
