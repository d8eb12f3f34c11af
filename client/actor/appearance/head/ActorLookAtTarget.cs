using System.Numerics;

namespace Client.Actor;

/// <summary>Turns one bone of a model towards a target that its view sets, on top of the clips. A model may have several.</summary>
[UpdateOrder(30)]
public sealed class ActorLookAtTarget : Component
{
    public enum EBlendModel
    {
        /// <summary>The pose that the clips give the bone is ignored.</summary>
        Override = 0,
        Additive = 1,
    }

    [Authored] public Transform? m_Bone;
    [Authored] public int m_MaxAngleL = 30;
    [Authored] public int m_MaxAngleR = 30;
    [Authored] public EBlendModel mBlendType = EBlendModel.Additive;

    /// <summary>The bone whose direction counts as straight ahead.</summary>
    [Authored] public Transform? mRootBone;
    [Authored] public float m_CheckDistance = 5;

    /// <summary>Degrees a second; 0 turns at once.</summary>
    [Authored] public float m_SmoothRotation;
    [Authored] public bool m_EnableAngleUpDown;
    [Authored] public float m_AngleLimitUp = 30;
    [Authored] public float m_AngleLimitDown = 30;

    /// <summary>How far above the target's feet it looks; 0 switches the pitch off.</summary>
    [Authored] public float m_TargetPosY;
    [Authored] public BrevanControl? m_BrevanControl;

    // Authored, so that the copies of a template use the object that they were copied with.
    [Authored] private Transform? mCloneRoot;

    private Transform? mTarget;
    private Quaternion mInitRot = Quaternion.Identity;
    private float m_CurAngle;
    private float m_CurAngleX;
    private BoneTurn m_Turn;

    /// <summary>Null lets the bone ease back.</summary>
    public void SetTarget(Transform? target) => mTarget = target;

    protected override void OnCreated()
    {
        if (m_Bone.IsAlive())
            mInitRot = Rotations.Inverse(Transform.Rotation) * m_Bone.Rotation;
        if (mCloneRoot.IsAlive())
            return;
        mCloneRoot = new SceneObject("RotationRoot", mRootBone.OrNull() ?? Transform).Transform;
        mCloneRoot.SetWorldPlace(Transform.Position, Transform.Rotation);
    }

    // The clip control may be added after the model was first shown.
    protected override void OnStarted() => m_BrevanControl = m_BrevanControl.OrNull() ?? GetComponent<BrevanControl>();

    protected override void OnDisabled()
    {
        m_CurAngle = 0;
        m_Turn.Undo();
    }

    protected override void OnLateUpdate()
    {
        if (!m_Bone.IsAlive() || !mCloneRoot.IsAlive() || m_BrevanControl.IsAlive() && !m_BrevanControl.IsPlaying())
            return;
        bool isTurning = mTarget.IsAlive() || m_CurAngle != 0;
        var target = TargetInReach();
        m_CurAngle = Ease(m_CurAngle, target is { } place ? GetAngle(place, mCloneRoot) : 0);

        bool pitches = m_EnableAngleUpDown && m_TargetPosY != 0;
        float aimedPitch = pitches && target is { } feet ? HeadAngles.Pitch(m_Bone.Position, feet.WithY(feet.Y + m_TargetPosY)) : 0;
        m_CurAngleX = Ease(m_CurAngleX, HeadAngles.Limit(aimedPitch, m_AngleLimitDown, m_AngleLimitUp));
        m_Turn.Apply(m_Bone, m_CurAngle, m_CurAngleX, isTurning && mBlendType == EBlendModel.Override ? mCloneRoot.Rotation * mInitRot : null);
    }

    private Vector3? TargetInReach()
    {
        if (!mTarget.IsAlive())
            return null;
        float distance = HeadAngles.GroundDistance(Transform.Position, mTarget.Position);
        return distance >= HeadAngles.NearestDistance && distance <= m_CheckDistance ? mTarget.Position : null;
    }

    private float GetAngle(Vector3 target, Transform ahead)
        => HeadAngles.Limit(MathF.Truncate(HeadAngles.Yaw(ahead.Forward, target - Transform.Position)), m_MaxAngleL, m_MaxAngleR);

    private float Ease(float current, float aimed) => m_SmoothRotation > 0 ? HeadAngles.Ease(current, aimed, m_SmoothRotation) : aimed;
}
