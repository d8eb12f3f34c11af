using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// Whether the local player is inside a trigger. It can have several colliders, such as its mount's, and they come and go and take each other's
/// place while it stands there. So the first one brings it in, and it has left when a physics step has ended without any.
/// </summary>
public sealed class PlayerVisit
{
    private readonly List<Collider> m_Colliders = [];
    private bool m_IsInside;

    /// <summary>True when this brings the player in.</summary>
    public bool Enter(Collider collider)
    {
        m_Colliders.Add(collider);
        bool wasInside = m_IsInside;
        m_IsInside = true;
        return !wasInside;
    }

    /// <summary>The collider may have been destroyed, or serve somebody else by now.</summary>
    /// <param name="owner">The trigger, which must live to hear of the leave.</param>
    public void Exit(Collider collider, Component owner, Action left)
    {
        if (m_Colliders.Remove(collider) && m_Colliders.Count == 0)
            Timers.After(0, () => Leave(left), owner);
    }

    /// <summary>A trigger that sleeps hears of no leave. When it wakes, the player comes in anew.</summary>
    public void Forget()
    {
        m_Colliders.Clear();
        m_IsInside = false;
    }

    private void Leave(Action left)
    {
        if (!m_IsInside || m_Colliders.Count > 0)
            return;

        m_IsInside = false;
        left();
    }
}
