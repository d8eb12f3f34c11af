/*
 * Passes the colour and all four times to the entity, delay included, so no coroutine starts here;
 * without the entity the answer is false.
 */
namespace Client.Combat;

/// <summary>Tints the entity: the colour comes, stays and fades.</summary>
public sealed class SpecialAddColorEffect : BaseSpecialEffect
{
    public float delay, appear_time, duration, disappear_time;

    /// <summary>
    /// A text that ends after blue keeps the alpha of 1. A red of 51 becomes 51 / 255 = 0.2.
    /// </summary>
    private float m_Red, m_Green, m_Blue, m_Alpha = 1;

    public Color color => new(m_Red, m_Green, m_Blue, m_Alpha);

    public override bool PlaySpecialEffect()
    {
        var entity = Fight.Character(entityID);
        entity?.PlayAddColorEffect(color, duration, delay, appear_time, disappear_time);
        return entity != null;
    }

    protected override bool Parse(SpecialFields fields)
        => fields.Seconds(ref delay) && fields.Seconds(ref appear_time) && fields.Seconds(ref duration) && fields.Seconds(ref disappear_time)
            && fields.Channel(ref m_Red) && fields.Channel(ref m_Green) && fields.Channel(ref m_Blue) && fields.Channel(ref m_Alpha);
}
