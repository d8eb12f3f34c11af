/*
 * On a successful arrival, raises the stop-to-gather event and then has Lua turn auto-gathering
 * on, by nickname when one is set and otherwise by npcID; a failed walk does nothing.
 */
namespace Client.Movement;

/// <summary>Walks to something that can be gathered, and lets the scripts begin.</summary>
public sealed class CollectAction : AIActionBase
{
    public int npcID;
    public string npcNickName = "";

    public override EAIActionType actionType => EAIActionType.EAIAction_Collect;

    public override void Clear()
    {
        base.Clear();
        npcID = 0;
        // Reset to an empty string rather than null, because Execute reads its Length.
        npcNickName = "";
    }

    public override void Execute(bool success)
    {
        if (!success)
            return;
        User?.m_MoveModule.CheckBattle2Ground();
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_StopToGather);
        if (npcNickName.Length == 0)
            CallLuaMethodManager.SetAutoGatherStatus(npcID);
        else
            CallLuaMethodManager.SetAutoGatherStatusByNickName(npcNickName);
    }
}
