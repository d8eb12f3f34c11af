using System.Numerics;

namespace Client.Actor;

/// <summary>A pose that a view holds one bone of its models in.</summary>
public sealed class AttachBoneData(string boneName)
{
    public readonly string boneName = boneName;
    public Vector3 pos;

    /// <summary>Euler angles.</summary>
    public Vector3 rot;
    public Vector3 scale = Vector3.One;

    private Transform? m_Bone;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) m_OwnPose;

    public void ApplyTo(Transform bone)
    {
        if (m_Bone != bone)
            (m_Bone, m_OwnPose) = (bone, (bone.LocalPosition, bone.LocalRotation, bone.LocalScale));
        (bone.LocalPosition, bone.LocalEulerAngles, bone.LocalScale) = (pos, rot, scale);
    }

    /// <summary>Gives the bone its own pose back.</summary>
    public void Undo()
    {
        if (m_Bone.IsAlive())
            (m_Bone.LocalPosition, m_Bone.LocalRotation, m_Bone.LocalScale) = m_OwnPose;
        m_Bone = null;
    }
}
