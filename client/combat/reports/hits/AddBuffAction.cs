/*
 * Carries a gained buff from the report to BuffModule: Read packs the parameters into one
 * BuffNotice, and Action passes it on with the target. ChangeBuffAction inherits this path and
 * differs in its type, its log text and the place of InactiveType.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>An entity gains a buff.</summary>
public class AddBuffAction : ZhanbaoAction
{
    public int target;
    public BuffNotice buff;

    public override EFightActionType type => EFightAction_BuffAdd;

    /// <summary>
    /// Only parameters 0 to 4 must be present, though Read also asks for 5 to 12.
    /// </summary>
    public override int LeastParameters => 5;

    protected virtual string DebugLine => $"{srcID}给{target}上了buff{buff.SheetID},剩余时间{buff.RemainTime},总时间{buff.AllTime},buff层数{buff.Count}";

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace(DebugLine);
        BuffModule.AddBuff(target, buff);
    }

    protected override void Read(ActionParameters parameters)
    {
        target = parameters.Int(0);
        // srcID must be set by now, as the notice takes a copy of it.
        buff = new BuffNotice(BuffID: parameters.Int(1), SheetID: parameters.Int(2), RemainTime: parameters.Long(3), AllTime: parameters.Long(4),
            Count: parameters.Int(5), IsActive: parameters.Int(6) == 1, ActorID: srcID, CampId: parameters.Int(7), InactiveType: parameters.Int(12))
        {
            JifeiTime = parameters.Int(8),
            JifeiUpTime = parameters.Int(9),
            JifeiHeight = parameters.Hundredths(10),
            JifeiHeight2 = parameters.Hundredths(11),
        };
    }
}
