/*
 * On success, opens funcID through Lua, by a route that depends on whether the client entity
 * manager finds an entity for npcID.
 */
namespace Client.Movement;

/// <summary>Walks to an NPC and opens one of its functions.</summary>
public sealed class NpcTalkAction : AIActionBase
{
    public int npcID;
    public int funcID;

    public override EAIActionType actionType => EAIActionType.EAIAction_NpcTalk;

    public override void Clear()
    {
        base.Clear();
        npcID = 0;
        funcID = 0;
    }

    public override void Execute(bool success)
    {
        if (!success)
            return;
        User?.m_MoveModule.CheckBattle2Ground();
        // A client entity is passed by its m_EntityID together with npcID; otherwise Lua gets
        // npcID and funcID alone.
        if (ClientEntityManager.GetInstance().GetClientEntity(npcID) is { } local)
            CallLuaMethodManager.OpenClientNPC(local.m_EntityID, npcID, funcID);
        else
            CallLuaMethodManager.OpenNPCFunc(npcID, funcID);
    }
}
