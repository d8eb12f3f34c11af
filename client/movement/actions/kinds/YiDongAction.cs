/*
 * Reports success and failure alike to Lua, with entityID and a height difference.
 */
namespace Client.Movement;

/// <summary>A plain walk. The scripts hear how it ended.</summary>
public sealed class YiDongAction : AIActionBase
{
    public override EAIActionType actionType => EAIActionType.EAIAction_YiDong;

    public override void Execute(bool success)
    {
        float heightDifference = 0;
        // Height is measured only without a target entity: the player at Y 12 and position at Y 10
        // give 2. Otherwise 0 is sent.
        if (entityID == 0 && User is { } user)
        {
            heightDifference = user.m_Pos.Y - position.Y;
            if (SettingMgr.GetInstance().yidong_end_reset_hangup_pos)
                user.ResetHangupPos(isforce: true);
        }
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_MoveCallBack, success, entityID, heightDifference);
    }
}
