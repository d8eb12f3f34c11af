using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// Finds out whether the local player is inside a trigger. The player can have several colliders, such as that of the mount, and they may change meanwhile. So
/// the player enters with the first collider, and has left when no collider is in the trigger after a physics step.
/// </summary>
public sealed class PlayerVisit
{
    private readonly List<Collider> m_Colliders = [];
    private bool m_IsInside;

    /// <summary>Called with each collider that enters. Returns true if the player was outside before.</summary>
    public bool Enter(Collider collider)
    {
        m_Colliders.Add(collider);
        bool wasInside = m_IsInside;
        m_IsInside = true;
        return !wasInside;
    }

    /// <summary>Called with each collider that leaves. Colliders that haven't entered are ignored.</summary>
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
