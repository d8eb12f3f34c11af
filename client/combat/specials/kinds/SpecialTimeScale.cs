namespace Client.Combat;

/// <summary>Slow motion. Of several that overlap, the last one to end brings the normal speed back.</summary>
public sealed class SpecialTimeScale : BaseSpecialEffect
{
    public float delay, duration;
    public float time_scale = 1;

    private IDisposable? m_Hold;

    public override bool PlaySpecialEffect()
        => time_scale is > 0 and not 1 && Start(delay, duration, () => m_Hold = TimeScale.Hold(time_scale), () => m_Hold?.Dispose());

    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref time_scale);
}
