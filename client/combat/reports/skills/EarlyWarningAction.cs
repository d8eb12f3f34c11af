/*
 * Passes a ground marking to EarlyWarningManager under the caster's id, the same id by which
 * AbortSkillAction removes it. Read collects the place, duration and shape beforehand.
 */
using System.Numerics;
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The ground is marked where a skill will strike.</summary>
public sealed class EarlyWarningAction : ZhanbaoAction
{
    public int fxId;
    public int targetId;
    public Vector3 targetPosition;

    /// <summary>Milliseconds.</summary>
    public int duration;
    public WarningArea area;

    public override EFightActionType type => EFightAction_EarlyWarning;

    /// <summary>
    /// Stricter than Read needs, as the highest index it uses is 11; a shorter report is dropped
    /// whole.
    /// </summary>
    public override int LeastParameters => 13;

    public override void Action() => EarlyWarningManager.GetInstance().AddEarlyWarning(srcID, fxId, targetId, duration, targetPosition, area);

    protected override void Read(ActionParameters parameters)
    {
        (fxId, targetId, targetPosition, duration) = (parameters.Int(0), parameters.Int(1), parameters.Point(2), parameters.Int(5));
        // Sizes and angle arrive in thousandths, so 3500 becomes 3.5.
        area = new WarningArea((EWarningAreaType)parameters.Int(6), Reach: parameters.Thousandths(7), Breadth: parameters.Thousandths(8),
            Angle: parameters.Thousandths(10), Offset: parameters.Thousandths(11));
    }
}
