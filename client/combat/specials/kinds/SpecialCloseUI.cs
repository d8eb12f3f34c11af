/*
 * Gives Start a pair of PanelCoreManager methods, one to close the panels after the delay and one
 * to restore them after the duration.
 */
namespace Client.Combat;

/// <summary>Closes the panels for a while.</summary>
public sealed class SpecialCloseUI : BaseSpecialEffect
{
    public float delay, duration;

    public override bool PlaySpecialEffect()
        => Start(delay, duration, PanelCoreManager.GetInstance().CloseAllXPUseless, PanelCoreManager.GetInstance().RestoreAllXPUseless);

    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Seconds(ref duration);
}
