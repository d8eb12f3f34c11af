using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The caster may, or may no longer, move during its skill.</summary>
public sealed class CanMoveAction : ZhanbaoAction
{
    public bool canMove;

    public override EFightActionType type => EFightAction_CanMove;

    public override int LeastParameters => 1;

    public override void Action() => caster?.m_SkillModule.SetSkillCanMove(canMove);

    protected override void Read(ActionParameters parameters) => canMove = parameters.Long(0) > 0;
}
