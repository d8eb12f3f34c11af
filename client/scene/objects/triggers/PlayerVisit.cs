using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// Tells whether the local player is inside a trigger. The player can have several colliders, such as that of the mount, and they may change while it
/// stands there. So the player enters with the first collider, and has left when a physics step ends without any.
/// </summary>
public sealed class PlayerVisit
{
    private readonly List<Collider> m_Colliders = [];
    private bool m_IsInside;

    /// <summary>True if the player was outside before.</summary>
    public bool Enter(Collider collider)
    {
        m_Colliders.Add(collider);
        bool wasInside = m_IsInside;
        m_IsInside = true;
        return !wasInside;
    }

    /// <summary>Called with each collider that leaves. Only one that has entered counts, whatever it is used for by now.</summary>
    /// <param name="owner">The trigger. If it is destroyed before the event, nothing is called.</param>
    public void Exit(Collider collider, Component owner, Action left)
    {
        if (m_Colliders.Remove(collider) && m_Colliders.Count == 0)
            Timers.After(0, () => Leave(left), owner);
    }

    /// <summary>
    /// Called when the trigger is disabled or enabled, because it isn't told when the player leaves meanwhile. A player who is still there enters
    /// again.
    /// </summary>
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
