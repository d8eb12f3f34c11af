using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Client.Actor;

// Bones, and the objects and other views that hang on them.
public partial class ActorInstance
{
    protected readonly List<ActorInstance> m_AttachingInstanceList = [];

    private readonly List<WaitAttachObject> m_WaitAttachObjectList = [];

    /// <summary>Finds the bone by which the model hangs on its carrier. Asked again for each later model of this view, such as a rider in new clothes.</summary>
    private Func<Transform?>? m_OffsetBone;

    /// <summary>The model's root lies on the carrier's bone. <see cref="m_OffsetBone"/> only says which bone keeps its height when the size changes.</summary>
    private bool m_SitsByRoot;
    private bool m_UnattachAllOnce;
    private ActorInstance? m_Carrier;

    /// <summary>It rides on its carrier: unlike other attached views it keeps its own alpha, tint and material.</summary>
    private bool m_IsRider;

    /// <summary>Its mount has no model yet. Held by the hip as on the saddle, the rider would stand waist-deep in the ground.</summary>
    private bool StandsWithoutSeat => m_IsRider && m_Carrier.OrNull() is { } carrier && !carrier.m_ActorObj.IsAlive();

    /// <summary>This is the model of an entity. A view that carries it may let go of it, but not give it back to the pool.</summary>
    private bool IsBody => m_EntityID != 0 && EntityManager.GetInstance().GetEntity(m_EntityID)?.m_EntityDisplay.ActorInstance == this;

    private bool HasFinishedModel => m_ActorObj.IsAlive() && m_ActorResLoadType != EActorResLoadType.EActorResLoad_None;

    private bool HasBuiltModel => m_ActorObj.IsAlive() && m_ActorResLoadType == EActorResLoadType.EActorResLoad_Success;

    /// <param name="includeSelf">The view's own transform stands in for a missing bone.</param>
    public Transform? GetBoneByIndex(int index, bool includeSelf = true) => m_CharacterBoneInfo.OrNull()?.GetBoneTrans(index) ?? (includeSelf ? trans : null);

    /// <summary>The view's own transform stands in for a missing bone.</summary>
    public virtual Transform GetBoneByName(string? boneName) => GetBoneByNameEx(boneName) ?? trans;

    public virtual Transform? GetBoneByNameEx(string? boneName)
    {
        if (string.IsNullOrEmpty(boneName) || !m_ActorObj.IsAlive())
            return null;
        return m_ActorObj.Name == boneName ? m_ActorObj.Transform : m_ActorObj.Transform.FindDescendant(boneName);
    }

    public static bool AttachObjectToObject(Transform? parent, Transform? attachTrans, Vector3 offset, bool local_offset, Vector3 rot_offset,
        bool local_rot_offset, float local_scale)
    {
        if (!parent.IsAlive() || !attachTrans.IsAlive())
            return false;
        attachTrans.SetParent(parent, keepWorldPlace: false);
        if (local_offset)
            attachTrans.LocalPosition = offset;
        else
            attachTrans.Position = parent.Position + offset;
        if (local_rot_offset)
            attachTrans.LocalEulerAngles = rot_offset;
        else
            attachTrans.EulerAngles = parent.EulerAngles + rot_offset;
        attachTrans.LocalScale = new Vector3(local_scale);
        return true;
    }

    public static bool MoveObjectToPosition(Transform? targetTrans, Transform? moveTrans, Vector3 offset, bool isFollowRotate, bool local_offset,
        float local_scale)
    {
        if (!targetTrans.IsAlive() || !moveTrans.IsAlive())
            return false;
        moveTrans.Position = local_offset ? targetTrans.TransformPoint(offset) : targetTrans.Position + offset;
        if (isFollowRotate)
            moveTrans.Rotation = targetTrans.Rotation;
        moveTrans.LocalScale = new Vector3(local_scale);
        return true;
    }

    /// <summary>False also while the object has to wait for the model.</summary>
    /// <param name="immediately">True: while it waits for the model it stays visible, at the view's place. False: it is hidden.</param>
    public bool AttachObjcetByBoneName(Transform? attachTrans, string? boneName, bool isFollow, Vector3 offset, bool immediately, bool local_offset,
        float local_scale = 1)
    {
        if (!attachTrans.IsAlive() || m_ActorResLoadType == EActorResLoadType.EActorResLoad_Failed)
            return false;
        var request = new WaitAttachObject(attachTrans, boneName, -1, isFollow, offset, local_offset, default, m_LocalRotOffset: true,
            isFollow ? local_scale : 1);
        if (HasFinishedModel)
            return request.AttachTo(GetBoneByName(boneName));

        m_WaitAttachObjectList.Add(request);
        var waitingPlace = immediately ? trans : ActorManager.GetInstance().attachCacheTran;
        AttachObjectToObject(waitingPlace, attachTrans, offset, local_offset && !immediately, default, local_rot_offset: true, local_scale);
        return false;
    }

    /// <summary>False also while the object has to wait for the model.</summary>
    public bool AttachObjcetByBoneIndex(Transform? attachTrans, int attachedBoneIndex, bool isFollow, Vector3 offset, bool local_offset,
        Vector3 rot_offset, bool local_rot_offset, float local_scale)
    {
        if (!attachTrans.IsAlive())
            return false;
        var request = new WaitAttachObject(attachTrans, null, attachedBoneIndex, isFollow, offset, local_offset, rot_offset, local_rot_offset, local_scale);

        // Bone 0 stands for the view itself and needs no model. But a present model that is about to be replaced would take the object along into the cache.
        if (HasFinishedModel || attachedBoneIndex == 0 && GetBoneByIndex(0, includeSelf: false) == null)
            return request.AttachTo(GetBoneByIndex(attachedBoneIndex));

        m_WaitAttachObjectList.Add(request);
        AttachObjectToObject(ActorManager.GetInstance().attachCacheTran, attachTrans, default, local_offset, default, local_rot_offset, local_scale);
        return false;
    }

    /// <summary>Carries another view, which from now on ends with this one, unless it is an entity's body.</summary>
    /// <param name="attachBone">The bone of the other model by which it hangs; empty for its root.</param>
    /// <param name="isRider">Whether it keeps a look of its own. All others take over the alpha, tint and material of this view.</param>
    public bool AttachActorInstance(ActorInstance? attachInstance, string? attachedBone, Vector3 offset, string? attachBone = "", bool immediately = false,
        bool local_offset = true, bool isRider = false)
    {
        if (!attachInstance.IsAlive())
            return false;
        if (attachInstance.m_Carrier != this)
            attachInstance.LeaveCarrier();
        if (HangsOn(attachInstance))
            Unattach();
        attachInstance.m_Carrier = this;
        attachInstance.m_IsRider = isRider;
        m_AttachingInstanceList.Add(attachInstance);
        if (!isRider)
            attachInstance.TakeLookOf(this);
        attachInstance.SelfOffsetByBoneName(attachBone);
        bool isAttached = AttachObjcetByBoneName(attachInstance.trans, attachedBone, isFollow: true, offset, immediately, local_offset);
        KeepSizeOf(attachInstance);
        return isAttached;
    }

    public bool MoveObjectToSelfPos(Transform? moveTrans, Vector3 offset, Quaternion rotation)
    {
        if (!moveTrans.IsAlive())
            return false;
        moveTrans.SetWorldPlace(trans.Position + offset, rotation);
        return true;
    }

    /// <summary>Puts an object the offset's x towards the local player and its y up, and turns it to the player.</summary>
    public bool MoveObjectToSelfPosLookAtUser(Transform? moveTrans, Vector3 offset)
    {
        if (!moveTrans.IsAlive())
            return false;
        if (EntityManager.GetInstance().userEntity is not { } user)
        {
            moveTrans.Position = trans.Position + offset;
            return true;
        }
        var towardsUser = (user.m_Pos - trans.Position).WithY(0).Normalized();
        moveTrans.Position = trans.Position + towardsUser * offset.X + new Vector3(0, offset.Y, 0);
        moveTrans.LookAt(user.m_Pos.WithY(moveTrans.Position.Y));
        return true;
    }

    public bool SelfOffsetByBoneName(string? boneName)
    {
        if (string.IsNullOrEmpty(boneName))
            return false;
        m_OffsetBone = () => GetBoneByName(boneName);
        return SelfOffsetByBone();
    }

    public bool SelfOffsetByBoneIndex(int index)
    {
        m_OffsetBone = () => GetBoneByIndex(index);
        return SelfOffsetByBone();
    }

    /// <summary>
    /// For a passenger's seat, which lies below the saddle: it is made for the feet of somebody of normal size. A larger or smaller passenger is shifted so
    /// that the hip stays on the saddle.
    /// </summary>
    public void SitByRoot(string hipName)
    {
        m_SitsByRoot = true;
        SelfOffsetByBoneName(hipName);
    }

    /// <summary>Shifts the model so that one of its bones sits where the view stands. The clip that happens to play doesn't count.</summary>
    public bool SelfOffset(Transform? bone)
    {
        if (!bone.IsAlive() || !m_ActorObj.IsAlive())
            return false;
        var model = m_ActorObj.Transform;
        EndRootMotion();

        // For a bone that the model lacks we are given the view's own transform. Then the model stays where the view is.
        var (position, rotation) = !bone.IsBelow(model) ? (Vector3.Zero, Quaternion.Identity)
            : animator?.AtRest(bone) ?? (model.InverseTransformPoint(bone.Position), Rotations.Inverse(model.Rotation) * bone.Rotation);
        m_ActorObj.SetActive(ShowsModel);
        Place(model, Vector3.Zero);
        if (m_SitsByRoot)
        {
            model.LocalPosition = position * (Vector3.One - model.LocalScale);
            return true;
        }

        model.LocalRotation = Rotations.Inverse(rotation);
        model.LocalPosition = -trans.InverseTransformPoint(model.TransformPoint(position));
        return true;
    }

    /// <summary>The model's place is given by a bone from now on; clips that walk would take it away from there.</summary>
    protected virtual void EndRootMotion() { }

    public void ProcessWaitAttachObject()
    {
        if (!HasBuiltModel)
            return;

        // An object that comes out of hiding may attach or withdraw others.
        while (m_WaitAttachObjectList.Count > 0)
        {
            var waiting = m_WaitAttachObjectList[0];
            m_WaitAttachObjectList.RemoveAt(0);
            waiting.AttachTo(string.IsNullOrEmpty(waiting.m_BoneName) ? GetBoneByIndex(waiting.m_PointIndex) : GetBoneByName(waiting.m_BoneName));
            if (m_AttachingInstanceList.Find(view => view.IsAlive() && view.trans == waiting.m_AttachTrans) is not { } attached)
                continue;
            KeepSizeOf(attached);
            if (attached.m_IsRider)
                attached.SelfOffsetByBone();
        }
    }

    public void DelaySelfOffsetMove()
    {
        if (HasBuiltModel)
            SelfOffsetByBone();
    }

    /// <summary>Gives all attached views back to the pool, except the models of other entities. Those are only let go.</summary>
    public bool UnattachAll()
    {
        if (m_UnattachAllOnce)
            return false;
        m_UnattachAllOnce = true;
        while (m_AttachingInstanceList.Count > 0)
        {
            var attached = m_AttachingInstanceList[0];
            if (attached.IsAlive() && attached.IsBody)
            {
                UnattachInstance(attached);
                continue;
            }
            m_AttachingInstanceList.RemoveAt(0);
            ActorManager.GetInstance().RemoveActorInstance(attached);
        }
        m_WaitAttachObjectList.Clear();
        m_UnattachAllOnce = false;
        return true;
    }

    /// <summary>Leaves the view that carries it, whichever that is.</summary>
    public void Unattach() => m_Carrier.OrNull()?.UnattachInstance(this);

    /// <summary>Lets go of an attached view, which stays with its owner. One that hangs elsewhere by now is left there.</summary>
    public bool UnattachInstance(ActorInstance? attachInstance)
    {
        if (!IsInstanceAttach(attachInstance))
            return false;
        attachInstance.m_Carrier = null;
        m_AttachingInstanceList.RemoveAll(attached => attached == attachInstance);
        RemoveWaitProcessObject(attachInstance.trans);
        (attachInstance.m_OffsetBone, attachInstance.m_SitsByRoot) = (null, false);
        attachInstance.Reset();
        ActorManager.GetInstance().AddToRoot(attachInstance);
        return true;
    }

    public bool RemoveWaitProcessObject(Transform? attachTrans)
    {
        for (int i = 0; i < m_WaitAttachObjectList.Count; i++)
        {
            if (m_WaitAttachObjectList[i].m_AttachTrans != attachTrans)
                continue;
            m_WaitAttachObjectList.RemoveAt(i);
            return true;
        }
        return false;
    }

    public bool IsInstanceAttach([NotNullWhen(true)] ActorInstance? attachInstance)
        => attachInstance.IsAlive() && m_AttachingInstanceList.Contains(attachInstance);

    /// <summary>Adds the attached views that ride on this one and keep a look of their own.</summary>
    public void AddRidersTo(List<ActorInstance> riders)
    {
        foreach (var attached in m_AttachingInstanceList)
            if (attached.IsAlive() && attached.m_IsRider)
                riders.Add(attached);
    }

    public void ClearActorAllFx()
    {
        AttachedFxManager.GetInstance().RemoveActorFx(this);
        for (int i = 0; i < m_AttachingInstanceList.Count; i++)
            if (m_AttachingInstanceList[i] is var attached && !(attached.IsAlive() && attached.IsBody))
                AttachedFxManager.GetInstance().RemoveActorFx(attached);
    }

    public void ClearAllAttach()
    {
        UnattachAll();
        m_WaitAttachObjectList.Clear();
        (m_OffsetBone, m_SitsByRoot) = (null, false);
    }

    private bool HangsOn(ActorInstance other)
    {
        for (var above = m_Carrier; above != null; above = above.m_Carrier)
        {
            if (above == other)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Keeps a carried entity at its own size: on a bone it is a child of the scaled model, whose bones may be scaled as well. Without a bone it
    /// hangs on the view itself, which is not scaled. Riders get a scale of their own from the mount.
    /// </summary>
    private void KeepSizeOf(ActorInstance carried)
    {
        if (m_ActorObj.IsAlive() && !carried.m_IsRider && carried.IsBody && carried.trans.IsBelow(m_ActorObj.Transform)
            && carried.trans.Parent!.LossyScale is { X: > 0, Y: > 0, Z: > 0 } scale)
            carried.trans.LocalScale = trans.LossyScale / scale;
    }

    private bool SelfOffsetByBone() => !StandsWithoutSeat && SelfOffset(m_OffsetBone?.Invoke());

    // A former carrier must not fade, move or return a view that serves somebody else by now.
    private void LeaveCarrier()
    {
        if (m_Carrier is not { } carrier)
            return;
        m_Carrier = null;
        while (carrier.m_AttachingInstanceList.Remove(this))
            carrier.RemoveWaitProcessObject(trans);
    }
}
