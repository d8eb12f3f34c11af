/*
 * Keeps the state of a view that other code reads and writes directly, such as its opacity and its
 * fake flag, and answers queries on bones, scale and attachment with constants. Callers must
 * expect null for a bone and false for a move or an attachment.
 */
using System.Numerics;

namespace Client.Actor;

/// <summary>The model of something that stands in the scene.</summary>
[Pending("actor")]
public partial class ActorInstance : Component
{
    public float m_JiFeiHeight;

    public Transform? GetBoneByIndex(int index, bool includeSelf) => null;

    public bool MoveObjectToSelfPosLookAtUser(Transform moveTrans, Vector3 offset) => false;

    public bool AttachObjcetByBoneIndex(Transform attachTrans, int attachedBoneIndex, bool isFollow, Vector3 offset, bool local_offset,
        Vector3 rot_offset, bool local_rot_offset, float local_scale) => false;

    public static bool MoveObjectToPosition(Transform? targetTrans, Transform? moveTrans, Vector3 offset, bool isFollowRotate, bool local_offset, float local_scale) => false;

    public float m_AlphaVal = 1;

    /// <summary>
    /// Stores alpha unclamped and ignores force; an override that skips the base call leaves
    /// m_AlphaVal at its old value.
    /// </summary>
    public virtual void PlayAlphaEffect(float alpha, bool force) => m_AlphaVal = alpha;

    public bool m_IsFake;

    public Transform trans => Transform;

    public float standardScale => 1;

    public float attachFxScale => 1;

    public float artFlyHeight => 0;

    public float GetActorScale() => 1;

    public bool RemoveWaitProcessObject(Transform? attachTrans) => false;
}
