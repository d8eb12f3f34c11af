using System.Numerics;
using Engine.Physics;

namespace Client.Entity;

// Standing on ground that moves. There the model is a child of the platform and leads; everywhere else the entity leads.
public sealed partial class GroundModule
{
    public bool mInMobileGround;

    /// <summary>The elevator that it stands on; 0 for none.</summary>
    public int m_ElevatarId;

    /// <summary>A script has put it there, and the ground's tag does not count.</summary>
    private bool m_IsHeldOnGround;

    /// <summary>The character is held by an object that has no ground of its own.</summary>
    private bool m_HangsOnObject;

    /// <summary>
    /// What it has boarded, which direction on board pointed along the world's z then, and how far that had turned when it last took the character along.
    /// The platform's own z won't do: it may point up.
    /// </summary>
    private (Transform? Ground, Vector3 Direction, Quaternion Turn) m_Platform;

    /// <summary>Somebody else on a platform. The server tells its place there, also in each frame of a jump.</summary>
    private bool IsToldHeight => mInMobileGround && !updateHeight && !m_OwnerEntity.IsMyEntity();

    public void SetInMobileGround(bool inMobileGround, Transform? groundTran)
    {
        if (!inMobileGround && !mInMobileGround)
            return;

        var model = m_OwnerEntity.LedInstance;
        if (model != null && inMobileGround && mInMobileGround && model.trans.Parent == groundTran)
            return;

        mInMobileGround = inMobileGround;
        m_ElevatarId = 0;
        if (!inMobileGround)
            StepOff(model);
        else if (model != null)
            Board(model, groundTran);
    }

    /// <summary>For scripts that put a character on a scene object. That carries it until they take it off again, or it is put elsewhere.</summary>
    public void SetForceInMobileGround(bool inMobileGround, Transform? groundTran)
    {
        SetInMobileGround(inMobileGround, groundTran);
        m_IsHeldOnGround = inMobileGround;
        m_HangsOnObject = inMobileGround && !HasGround(groundTran);
    }

    /// <summary>Takes it off the object that a script has put it on.</summary>
    public void LeaveObject()
    {
        if (m_IsHeldOnGround)
            SetForceInMobileGround(inMobileGround: false, groundTran: null);
    }

    /// <summary>
    /// Lets the entity follow its model on a platform. During a push it is the other way round: that has moved the entity in this frame
    /// already.
    /// </summary>
    public void UpdateInMobileGround()
    {
        if (!mInMobileGround || m_OwnerEntity.LedInstance is not { trans: var model })
            return;

        if (model.Parent is { } ground && ground == m_Platform.Ground)
            TurnWith(ground);
        if (isFlying || move.m_CurBaseMove is PassiveMove)
            return;

        bool isInTheAir = m_OwnerEntity.IsInTheAir;
        if (isInTheAir && !IsToldHeight)
            return;

        m_OwnerEntity.SetPosition(model.Position);

        // The height on which it will land, found as its own client does it: it may be jumping aboard over the platform's edge.
        if (isInTheAir)
            move.m_GroundHeight = Zk_Utils.ComputeUserPosHeight(place, ref CharacterEntity.s_Ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false,
                out _, out _, out _, GroundRayOffset);
    }

    private static bool HasGround(Transform? ground)
        => ground?.Owner.GetComponentsInChildren<Collider>()
            .Exists(static part => !part.IsTrigger && (LayerUtils.BitOf(part.Owner.Layer) & Zk_Utils.ComputePosHeightMask) != 0) == true;

    /// <summary>The model is a child of the platform and has turned already.</summary>
    private void TurnWith(Transform ground)
    {
        var turn = Rotations.Look(ground.TransformDirection(m_Platform.Direction).WithY(0));
        m_OwnerEntity.TurnAlong(turn * Rotations.Inverse(m_Platform.Turn));
        m_Platform.Turn = turn;
    }

    private void Board(ActorInstance model, Transform? ground)
    {
        m_Platform = (ground, ground?.InverseTransformDirection(Vector3.UnitZ) ?? default, Quaternion.Identity);
        Vector3 aboard = model.trans.Position;
        model.trans.SetParent(ground, keepWorldPlace: true);
        model.MoveTo(aboard);
        m_ElevatarId = model.Owner.GetComponentInParent<SceneElevator>()?.mElevatorId ?? 0;
        if (m_OwnerEntity is UserEntity user && (user.m_CameraFollowUser || (m_OwnerEntity.isRiding && !isFlying)))
            m_OwnerEntity.SmoothCamera(smooth: false);
    }

    /// <param name="model">None for whoever leaves on the mount of somebody else. The others still hear that it has left.</param>
    private void StepOff(ActorInstance? model)
    {
        if (model != null)
        {
            Vector3 ashore = model.trans.Position;
            m_OwnerEntity.RecoverActorParent();
            model.MoveTo(ashore);
            model.SetRotation(m_OwnerEntity.rotation, shield_rotate: false);
        }

        if (m_OwnerEntity.IsMyEntity())
            m_OwnerEntity.SendMobileGroundStateChangeReport();
        m_OwnerEntity.SmoothCamera(smooth: true);
    }
}
