namespace Client.Movement;

/// <summary>Walks after somebody; nothing happens on arrival.</summary>
public sealed class GenSuiAction : AIActionBase
{
    public override EAIActionType actionType => EAIActionType.EAIAction_GenSui;
}
