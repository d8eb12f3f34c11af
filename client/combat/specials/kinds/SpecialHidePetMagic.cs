/*
 * Gives Start a pair of entity manager methods, one to hide after the delay and one to show again
 * after the duration.
 */
namespace Client.Combat;

/// <summary>Hides the local player's pets for a while.</summary>
public sealed class SpecialHidePetMagic : BaseSpecialEffect
{
    public float delay, duration;

    public override bool PlaySpecialEffect() => Start(delay, duration, Fight.Entities.XPShowCloseUsePetAndMagic, Fight.Entities.XPEndShowUsePetAndMagic);

    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Seconds(ref duration);
}
