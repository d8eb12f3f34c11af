/*
 * Brings the actor to the reported hit points by playing the difference, while HitPointAction
 * holds the reported value.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>Hit points come back by themselves, without a text.</summary>
public sealed class HpRestoreAction : HitPointAction
{
    public override EFightActionType type => EFightAction_HpRestore;

    public override int LeastParameters => 2;

    protected override void Read(ActionParameters parameters) => Hold(parameters.Long(1));

    /// <summary>
    /// With cur_hp 800 and 750 shown, this adds 50; equal values change nothing.
    /// </summary>
    protected override void Change(PropertyModule properties) => ChangeBy(properties, cur_hp - properties.GetCurrentHp());
}
