using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A buff's stacks or times change. An entity that lacks the buff gains it.</summary>
public sealed class ChangeBuffAction : AddBuffAction
{
    public override EFightActionType type => EFightAction_BuffChange;

    protected override string DebugLine => $"{srcID}改变了{target}的buff{buff.SheetID},剩余时间{buff.RemainTime},总时间{buff.AllTime},buff层数{buff.Count}";

    protected override void Read(ActionParameters parameters)
    {
        base.Read(parameters);
        buff = buff with { InactiveType = parameters.Int(13, absent: buff.InactiveType) };
    }
}
