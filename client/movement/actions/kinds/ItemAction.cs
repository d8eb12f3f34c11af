/*
 * Hands itemID to Lua through an immediate CE_Task_UseItem event once the walk succeeds; the item
 * is not used here, and failure sends nothing.
 */
namespace Client.Movement;

/// <summary>Walks to where an item is to be used.</summary>
public sealed class ItemAction : AIActionBase
{
    public int itemID;

    public override EAIActionType actionType => EAIActionType.EAIAction_Item;

    public override void Clear()
    {
        base.Clear();
        itemID = 0;
    }

    public override void Execute(bool success)
    {
        if (success)
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Task_UseItem, isImmediately: true, timeLock: 0, itemID);
    }
}
