/*
 * Plays a medicine's gain or loss on the actor, while HitPointAction holds the reported final
 * value.
 */
using PBProto;
using static PBProto.EFightActionType;
using static PBProto.EFightDamageType;

namespace Client.Combat;

/// <summary>A medicine heals or harms.</summary>
public sealed class TakeMedicineAction : HitPointAction
{
    public long heal;

    public override EFightActionType type => EFightAction_TakeMedicine;

    public override int LeastParameters => 3;

    protected override void Read(ActionParameters parameters)
    {
        heal = parameters.Long(1);
        Hold(parameters.Long(2));
    }

    protected override void Change(PropertyModule properties)
    {
        // Even on this return the base class still reverts to the held value.
        if (heal == 0)
            return;

        ChangeBy(properties, heal);
        // A heal of -30 shows as normal damage of 30.
        BattleText.Show(srcID, srcID, heal > 0 ? EFightDamage_Heal : EFightDamage_NormalDamage, Math.Abs(heal));
    }
}
