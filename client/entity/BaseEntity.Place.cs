using System.Numerics;
using PBProto;

namespace Client.Entity;

// The logical place and facing. The model catches up in the entity's update.
public abstract partial class BaseEntity
{
    /// <summary>Seconds that a turn takes.</summary>
    public const float C_ROTATION_TIME = 0.05f;
    public const float C_ROTATION_ATTACK_TIME = 0.05f;

    public Vector3 m_Pos;
    public Quaternion m_EntityRot;

    /// <summary>The last rotation asked for, also when it was too close to start a turn.</summary>
    public Quaternion m_EntityReallyRot;

    /// <summary>Seconds left of the present turn.</summary>
    public float m_AngleStaTime;

    /// <summary>The model has not caught up with the rotation.</summary>
    public bool m_RotationModify;

    /// <summary>The next rotation is taken at once.</summary>
    public bool m_HasInitAngle = true;
    public bool mPosChanged;

    /// <summary>The next height step snaps to the ground.</summary>
    public bool mHeightImmediately = true;

    private Vector3 m_EntityForword = Vector3.UnitZ;
    private bool m_ForwordModify;
    private float m_UserDistance = -1;
    private long m_DistanceUpdateFrame;

    public Quaternion mSurfaceParallel { get; set; } = Quaternion.Identity;

    public bool mNeedParallel { get; set; }

    public bool mLastNeedParallel { get; set; }

    public Vector3 position => m_Pos;

    public Quaternion rotation
    {
        get => mNeedParallel ? mSurfaceParallel * m_EntityRot : m_EntityRot;
        set
        {
            m_EntityReallyRot = value;
            TurnTo(value);
        }
    }

    public Quaternion reallyRotation => m_EntityReallyRot;

    /// <summary>Turns the entity and leaves <see cref="reallyRotation"/> as it is.</summary>
    public Quaternion clientRotation { set => TurnTo(value); }

    public Vector3 forward
    {
        get
        {
            if (m_ForwordModify)
            {
                m_ForwordModify = false;
                m_EntityForword = Vector3.Transform(Vector3.UnitZ, m_EntityRot);
            }

            return m_EntityForword;
        }
        set => rotation = Rotations.Look(value.Normalized());
    }

    public Vector3 right => Vector3.Transform(Vector3.UnitX, m_EntityRot);

    /// <summary>The rough ground distance to the local player, measured at most once a frame.</summary>
    public float userDistance
    {
        get
        {
            if (m_UserDistance < 0 || m_DistanceUpdateFrame < Time.Frame)
                UpdateEntityDistance();
            return m_UserDistance;
        }
    }

    public void UpdateEntityDistance()
    {
        m_UserDistance = RoughDistanceTo(UserEntity.s_UserPostion);
        m_DistanceUpdateFrame = Time.Frame;
    }

    public float RoughDistanceTo(Vector3 place) => Zk_Utils.fastApproxDistance(place.X, place.Z, m_Pos.X, m_Pos.Z);

    public void LoadEntity3DData(PBEntityData pbEntity)
    {
        Vector3 facing = Zk_Utils.RadianToVector3(pbEntity.angle).Normalized();
        Vector3 moving = Zk_Utils.RadianToVector3(pbEntity.move_angle).Normalized();
        rotation = Rotations.Look(facing);
        m_HasInitAngle = true;

        // A model from the pool stands as its last owner left it, also when this entity's rotation did not change.
        m_RotationModify = true;
        SetPosition(pbEntity.pos.ToVector3());
        SetPosImmediately();
        InitEntity3DInfo(m_Pos, facing, moving);
    }

    public virtual void InitEntity3DInfo(Vector3 serverPos, Vector3 serverForword, Vector3 serverMoveForward) { }

    public virtual void SetPosition(Vector3 pos)
    {
        m_Pos = new Vector3(float.IsNaN(pos.X) ? 0 : pos.X, float.IsNaN(pos.Y) ? 0 : pos.Y, float.IsNaN(pos.Z) ? 0 : pos.Z);
        mPosChanged = true;
    }

    public void SetPosition(float x, float y, float z) => SetPosition(new Vector3(x, y, z));

    public void SetPositionY(float y)
    {
        m_Pos.Y = y;
        mPosChanged = true;
    }

    public void SetPosChanged() => mPosChanged = true;

    public virtual void SetPosImmediately() => mHeightImmediately = true;

    /// <summary>Turns towards a point in the ground plane: heights never tilt an entity.</summary>
    public void LookAt(Vector3 targetPos)
    {
        if (Angles.AreClose(targetPos.X, m_Pos.X) && Angles.AreClose(targetPos.Z, m_Pos.Z))
            return;

        Vector3 direction = (targetPos - m_Pos).WithY(0).Normalized();
        if (direction != Vector3.Zero)
            rotation = Rotations.Look(direction);
    }

    public virtual float GetRotationTime() => this switch
    {
        UserEntity user when UserTargetMgr.GetInstance().m_LookTargetId == 0 && user.m_MoveModule.isQingGong => user.m_MoveModule.GetQinggGongRatateTime(),
        CharacterEntity character when IsNpc() || IsPet() => character.rotation_time,
        _ => C_ROTATION_TIME,
    };

    public virtual Vector3 GetHeadPosition()
        => m_EntityDisplay.GetBonePosition(SettingMgr.GetInstance().headname_stickbone, HeadInfoManager.GetInstance().GetDefaultHeight(entityType));

    public virtual Transform? GetBoneByName(string boneName) => m_EntityDisplay.ActorInstance?.GetBoneByName(boneName);

    /// <summary>The ground or object under the entity has turned, and has taken the model along. A turn that is under way goes on.</summary>
    internal void TurnAlong(Quaternion turn)
    {
        m_EntityRot = Quaternion.Normalize(turn * m_EntityRot);
        m_EntityReallyRot = Quaternion.Normalize(turn * m_EntityReallyRot);
        m_ForwordModify = true;
    }

    private void TurnTo(Quaternion target)
    {
        if (target.IsCloseTo(m_EntityRot))
            return;

        m_EntityRot = target;
        m_AngleStaTime = GetRotationTime();
        m_ForwordModify = true;
        m_RotationModify = true;
    }

    private void ClearPlace()
    {
        m_Pos = Vector3.Zero;
        mPosChanged = false;
        mHeightImmediately = true;
        m_UserDistance = -1;
        m_DistanceUpdateFrame = 0;
        m_EntityRot = m_EntityReallyRot = mSurfaceParallel = Quaternion.Identity;
        m_EntityForword = Vector3.UnitZ;
        m_ForwordModify = m_RotationModify = mNeedParallel = mLastNeedParallel = false;
        m_HasInitAngle = true;
        m_AngleStaTime = 0;
    }
}
