using System.Numerics;

namespace Client.Actor;

/// <summary>An object that is to be attached to a bone as soon as the model is there.</summary>
/// <param name="m_BoneName">Empty: the bone is found by <paramref name="m_PointIndex"/>.</param>
/// <param name="m_IsFollow">Otherwise the object is only put at the bone once.</param>
/// <param name="mLocalOffset">The offset is in the bone's space, not the world's.</param>
public readonly record struct WaitAttachObject(Transform m_AttachTrans, string? m_BoneName, int m_PointIndex, bool m_IsFollow, Vector3 m_Offset,
    bool mLocalOffset, Vector3 m_RotOffset, bool m_LocalRotOffset, float m_LocalScale)
{
    public bool AttachTo(Transform? bone) => m_IsFollow
        ? ActorInstance.AttachObjectToObject(bone, m_AttachTrans, m_Offset, mLocalOffset, m_RotOffset, m_LocalRotOffset, m_LocalScale)
        : ActorInstance.MoveObjectToPosition(bone, m_AttachTrans, m_Offset, isFollowRotate: false, mLocalOffset, m_LocalScale);
}
