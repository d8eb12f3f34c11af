using System.Numerics;
using Engine.Physics;

namespace Client.Entity;

// Standing on ground that moves. There the model is a child of the platform and leads; everywhere else the entity leads.
public abstract partial class CharacterEntity
{
    public bool mInMobileGround;

    /// <summary>The elevator that it stands on; 0 for none.</summary>
    public int m_ElevatarId;

    /// <summary>A script has put it there, and the ground's tag does not count.</summary>
    private bool m_IsHeldOnGround;

    /// <summary>What holds it has no ground of its own.</summary>
    private bool m_HangsOnObject;

    public bool inMobileGround => mInMobileGround;

    public void SetInMobileGround(bool inMobileGround, Transform? groundTran)
    {
        if (!inMobileGround && !mInMobileGround)
            return;

        var model = curInstance;
        if (model != null && inMobileGround && mInMobileGround && model.trans.Parent == groundTran)
            return;

        mInMobileGround = inMobileGround;
        m_ElevatarId = 0;
        if (model == null)
            return;

        if (inMobileGround)
            Board(model, groundTran);
        else
            StepOff(model);
    }

    /// <summary>For scripts that put a character on a scene object. That carries it until they take it off again, or it is put elsewhere.</summary>
    public void SetForceInMobileGround(bool inMobileGround, Transform? groundTran)
    {
        SetInMobileGround(inMobileGround, groundTran);
        m_IsHeldOnGround = inMobileGround;
        m_HangsOnObject = inMobileGround && !HasGround(groundTran);
    }

    public void UpdateInMobileGround()
    {
        if (mInMobileGround && !isFlying && !isInTheAir && trans is { } model)
            SetPosition(model.Position);
    }

    private static bool HasGround(Transform? ground)
        => ground?.Owner.GetComponentsInChildren<Collider>()
            .Exists(static part => !part.IsTrigger && (LayerUtils.BitOf(part.Owner.Layer) & Zk_Utils.ComputePosHeightMask) != 0) == true;

    private void Board(ActorInstance model, Transform? ground)
    {
        Vector3 place = model.trans.Position;
        model.trans.SetParent(ground, keepWorldPlace: true);
        model.MoveTo(place);
        m_ElevatarId = model.Owner.GetComponentInParent<SceneElevator>()?.mElevatorId ?? 0;
        if (this is UserEntity user && (user.m_CameraFollowUser || (isRiding && !isFlying)))
            SmoothCamera(smooth: false);
    }

    private void StepOff(ActorInstance model)
    {
        Vector3 place = model.trans.Position;
        RecoverActorParent();
        model.MoveTo(place);
        model.SetRotation(rotation, shield_rotate: false);
        if (IsMyEntity())
            SendMobileGroundStateChangeReport();
        SmoothCamera(smooth: true);
    }

    /// <summary>A camera that trails the local player would lag behind what carries it. Other characters leave the camera alone.</summary>
    internal void SmoothCamera(bool smooth)
    {
        if (IsUser())
            CameraControl.instance?.smoothTargetPosFollow = smooth;
    }
}
