namespace Client.Movement;

/// <summary>A walk that tells its caller, once, how it ended.</summary>
public sealed class SimpleMoveAction : AIActionBase
{
    public Action<bool>? callbackAction;

    public override EAIActionType actionType => EAIActionType.EAIAction_SimpleMove;

    public override void Clear()
    {
        base.Clear();
        callbackAction = null;
    }

    public override void Execute(bool success)
    {
        // Taken first, for it may ask for the next walk.
        var callback = callbackAction;
        callbackAction = null;
        if (callback != null)
            Guarded.Run("the callback of a walk", () => callback(success));
    }
}
