using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>The hit points and their maximum are set anew, without a fight. A hit comes as a <see cref="DamageAction"/>.</summary>
public sealed class HpChangeAction : HitPointAction
{
    public long max_hp;

    public override EFightActionType type => EFightAction_HpChange;

    public override int LeastParameters => 2;

    protected override void Read(ActionParameters parameters)
    {
        max_hp = parameters.Long(1);
        Hold(parameters.Long(0));
        caster?.m_PropertyModule.maxHp = max_hp;
    }

    protected override void Change(PropertyModule properties) => properties.SetCurrentHp(cur_hp, updateActualHp: false);
}
