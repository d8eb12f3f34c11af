using System.Numerics;
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The caster charges at a target, at a given speed or so as to arrive in a given time.</summary>
public sealed class LockTargetChargeAction : ZhanbaoAction
{
    public int m_TargetId;
    public float m_Speed;
    public float m_Time;
    public float m_MinDistance, m_MaxDistance;
    public int skillLogicId;

    public override EFightActionType type => EFightAction_LockTargetMove;

    public override int LeastParameters => 5;

    public override void InitAssist(ZhanbaoAssistInfo? assist) => skillLogicId = assist?.skill_id ?? 0;

    public override void Action()
    {
        if (caster is not { } charger || Fight.Character(m_TargetId) is not { } target)
            return;

        float speed = m_Speed != 0 ? m_Speed : m_Time > 0 ? Vector3.Distance(charger.position, target.position) / m_Time : 0;

        // A charge that does not come nearer would never end.
        if (speed <= 0)
            return;

        charger.m_MoveModule.LockTargetMove(m_TargetId, speed, m_MinDistance, m_MaxDistance);
        charger.m_SkillModule.RollHide(SkillMgr.GetSkillExpressConfig(skillLogicId, moving: false));
    }

    protected override void Read(ActionParameters parameters)
    {
        (m_TargetId, m_Speed, m_Time) = (parameters.Int(0), parameters.Hundredths(1), parameters.Hundredths(2));
        (m_MinDistance, m_MaxDistance) = (parameters.Hundredths(3), parameters.Hundredths(4));
    }
}
