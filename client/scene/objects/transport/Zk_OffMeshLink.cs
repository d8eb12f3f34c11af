/*
 * Polls the change flags of both ends in frames divisible by 10, and updates the link once even if
 * both have moved.
 */
using Engine.Navigation;

namespace Client.Scene;

/// <summary>Updates a navigation link when one of its ends has moved.</summary>
public sealed class Zk_OffMeshLink : Component
{
    private const int FramesBetweenLooks = 10;

    [Authored] public NavigationLink? m_OffMeshLink;

    protected override void OnCreated() => m_OffMeshLink ??= GetComponent<NavigationLink>();

    protected override void OnUpdate()
    {
        if (Time.Frame % FramesBetweenLooks != 0 || !m_OffMeshLink.IsAlive())
            return;
        // Both calls come before the test, because || would skip the end after a moved start and
        // leave its flag for a second update.
        bool hasStartMoved = TakeMoved(m_OffMeshLink.Start), hasEndMoved = TakeMoved(m_OffMeshLink.End);
        if (hasStartMoved || hasEndMoved)
            m_OffMeshLink.UpdateEnds();
    }

    private static bool TakeMoved(Transform? end)
    {
        if (!end.IsAlive() || !end.HasChanged)
            return false;
        // Otherwise the same move would count again at the next look.
        end.HasChanged = false;
        return true;
    }
}
