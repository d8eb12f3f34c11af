using System.Numerics;

namespace Client.Actor;

/// <summary>Turns one bone on top of its pose. The turn before is undone first, unless a clip has posed the bone since, so that turns never add up.</summary>
public struct BoneTurn
{
    private Transform? m_Bone;
    private Quaternion m_Posed, m_Turned;

    public void Undo()
    {
        if (m_Bone.IsAlive() && m_Bone.LocalRotation == m_Turned)
            m_Bone.LocalRotation = m_Posed;
        m_Bone = null;
    }

    /// <param name="yaw">About the world's up axis.</param>
    /// <param name="pitch">About the bone's own Z axis.</param>
    /// <param name="from">A rotation in the world to start from in place of the pose.</param>
    public void Apply(Transform bone, float yaw, float pitch, Quaternion? from = null)
    {
        Undo();
        if (yaw == 0 && pitch == 0 && from == null)
            return;
        (m_Bone, m_Posed) = (bone, bone.LocalRotation);
        bone.Rotation = Rotations.FromEuler(0, yaw, 0) * (from ?? bone.Rotation) * Rotations.FromEuler(0, 0, pitch);
        m_Turned = bone.LocalRotation;
    }
}
