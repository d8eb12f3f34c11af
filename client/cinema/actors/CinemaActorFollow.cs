/*
 * Copies the followed object's world position and rotation on enabling and in each update, and
 * stays put while there is none.
 */
namespace Client.Cinema;

/// <summary>Keeps its object where another one is, and turned like it.</summary>
public sealed class CinemaActorFollow : Component
{
    [Authored] public Transform? m_FollowTrans;

    public void UpdateTransform()
    {
        if (!m_FollowTrans.IsAlive())
            return;
        // Position and rotation are compared separately, so an unchanged one is not written again.
        if (!m_FollowTrans.Position.IsCloseTo(Transform.Position))
            Transform.Position = m_FollowTrans.Position;
        if (!m_FollowTrans.Rotation.IsCloseTo(Transform.Rotation))
            Transform.Rotation = m_FollowTrans.Rotation;
    }

    protected override void OnEnabled() => UpdateTransform();

    protected override void OnUpdate() => UpdateTransform();
}
