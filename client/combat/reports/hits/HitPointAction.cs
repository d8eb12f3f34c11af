namespace Client.Combat;

/// <summary>
/// A change of the actor's hit points. The reported value is held from the reading of the report until the action has played,
/// so that the entity ends there even when several changes overlap.
/// </summary>
public abstract class HitPointAction : ZhanbaoAction
{
    public long cur_hp;

    private PropertyModule? m_Held;

    public sealed override void Action()
    {
        if (m_Held == null || m_Held != caster?.m_PropertyModule)
            return;

        try
        {
            Change(m_Held);
        }
        finally
        {
            m_Held.RevertCurActualHp();
        }
    }

    public override void Clear()
    {
        base.Clear();
        m_Held = null;
    }

    protected static void ChangeBy(PropertyModule properties, long change)
    {
        if (change > 0)
            properties.AddHp(change);
        else if (change < 0)
            properties.ReduceHp(-change);
    }

    protected abstract void Change(PropertyModule properties);

    protected void Hold(long hp)
    {
        (cur_hp, m_Held) = (hp, caster?.m_PropertyModule);
        m_Held?.SetCurActualHp(hp);
    }
}
