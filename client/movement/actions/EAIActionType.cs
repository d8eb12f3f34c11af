/*
 * Numbers the kinds of action; those from 0 up also index the controller's pool, so
 * EAIAction_Count must stay one above the highest kind.
 */
namespace Client.Movement;

/// <summary>The kinds of automatic action. The scripts know the numbers.</summary>
public enum EAIActionType
{
    /// <summary>
    /// Cast to uint it exceeds the pool's length, so GetAction answers null.
    /// </summary>
    EAIAction_None = -1,
    EAIAction_YiDong = 0,
    EAIAction_Attack = 1,
    EAIAction_GenSui = 2,
    EAIAction_FightAuto = 3,
    EAIAction_NpcTalk = 4,
    EAIAction_Dialog = 5,
    EAIAction_Item = 6,
    EAIAction_CommitItem = 7,
    EAIAction_Collect = 8,
    EAIAction_Dungeon = 9,
    EAIAction_FB = 10,
    EAIAction_SwitchLine = 11,
    EAIAction_Cutscene = 12,
    EAIAction_SimpleMove = 13,
    EAIAction_PickDrop = 14,
    EAIAction_Count = 15,
}
