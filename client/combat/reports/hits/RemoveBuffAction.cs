/*
 * Takes a buff off the report's actor: srcID is the entity that loses it, so unlike AddBuffAction
 * there is no separate target among the parameters.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The actor loses a buff.</summary>
public sealed class RemoveBuffAction : ZhanbaoAction
{
    public int buff;

    public override EFightActionType type => EFightAction_BuffRemove;

    public override int LeastParameters => 1;

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}移除了buff{buff}");
        BuffModule.RemoveBuff(srcID, buff);
    }

    protected override void Read(ActionParameters parameters) => buff = parameters.Int(0);
}
