/*
 * Shows a number over an entity without touching its hit points, using the values from Read. The
 * target is looked up when the action plays, and without it nothing is shown.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>Battle text by itself.</summary>
public sealed class ShowHeadAction : ZhanbaoAction
{
    public int targetId;
    public EFightDamageType damageType;
    public long value;

    public override EFightActionType type => EFightAction_ShowHead;

    public override int LeastParameters => 3;

    public override void Action()
    {
        bool isThere = Fight.Character(targetId) != null;
        // Logs both outcomes, so a text that did not appear can be traced to a missing entity.
        if (AppConst.LogSkill)
            Trace(isThere ? $"{targetId}头顶飘字{damageType},{value}" : $"{targetId} 实体未找到，无法播放表现");
        if (isThere)
            BattleText.Show(srcID, targetId, damageType, value);
    }

    protected override void Read(ActionParameters parameters)
        => (targetId, damageType, value) = (parameters.Int(0), (EFightDamageType)parameters.Int(1), parameters.Long(2));
}
