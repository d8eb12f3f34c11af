using System.Numerics;

namespace Client.Cinema;

/// <summary>Keeps its object where another one is, and turned like it.</summary>
public sealed class CinemaActorFollow : Component
{
    [Authored] public Transform? m_FollowTrans;

    private Vector3 m_LastPosition;

    public void UpdateTransform()
    {
        if (!m_FollowTrans.IsAlive())
            return;
        if (!m_FollowTrans.Position.IsCloseTo(m_LastPosition))
            Transform.Position = m_LastPosition = m_FollowTrans.Position;
        if (!m_FollowTrans.Rotation.IsCloseTo(Transform.Rotation))
            Transform.Rotation = m_FollowTrans.Rotation;
    }

    protected override void OnEnabled() => UpdateTransform();

    protected override void OnUpdate() => UpdateTransform();
}
