using System.Numerics;

namespace Client.Actor;

/// <summary>A module whose model floats beside its character: it stays while it is near its place, glides there, or jumps when it is far.</summary>
public abstract class FollowerModule(CharacterEntity owner) : ModelModule(owner)
{
    /// <summary>In metres. A character that has moved less than this stands still, and a model that is nearer to its place than this has arrived.</summary>
    private const float NoDistance = 0.01f;

    protected Vector3 m_Offset;
    protected float m_StandDistance;
    protected float m_MoveDistance;

    /// <summary>In seconds. While the model glides, a frame that lasts a tenth of this time covers a tenth of the remaining way.</summary>
    protected float m_MoveTime;

    /// <summary>Degrees per second.</summary>
    protected float m_RotationSpeed;

    /// <summary>Seconds that the owner must stand before the idle clip; 0 for no idle clip.</summary>
    protected float m_CircleMoveTime;

    /// <summary>Seconds that the owner has stood.</summary>
    protected float m_CircleTimer;

    protected bool m_IsPlayingIdle;
    protected Vector3 m_LastOwnerPosition;

    private Vector3 m_LastPosition;
    private Vector3 m_FollowPos;
    private float m_FollowTimer;

    /// <summary>A glide is running.</summary>
    private bool m_IsForceMove;

    protected bool IsOwnerResting => Zk_Utils.GetDistance(m_LastOwnerPosition, m_OwnerEntity.position) < NoDistance && !m_OwnerEntity.IsFighting();

    protected bool IsIdleDue => m_CircleMoveTime > 0 && m_CircleTimer >= m_CircleMoveTime;

    /// <summary>Whether the owner is shown is switched separately from whether it is a fake.</summary>
    public void OnShowStateChange(bool disable) => m_Instance?.Owner.SetActive(!disable);

    /// <summary>Gives the model the owner's transparency, tint and material, and hides it if the owner is hidden.</summary>
    protected void Accompany(CharacterInstance model)
    {
        m_OwnerEntity.GiveLookTo(model, isBody: false);
        OnShowStateChange(!m_OwnerEntity.ShowsModel);
    }

    protected void HeadFor(CharacterInstance model, Vector3 place)
    {
        float distance = Vector3.Distance(m_LastPosition, place);
        if (distance < NoDistance)
            m_IsForceMove = false;
        if (distance < m_StandDistance && !m_IsForceMove)
            return;

        if (distance < m_MoveDistance)
            (m_FollowTimer, m_FollowPos, m_IsForceMove) = (0, place, true);
        else
            JumpTo(model, place);
    }

    protected void JumpTo(CharacterInstance model, Vector3 place)
    {
        m_IsForceMove = false;
        model.trans.Position = m_LastPosition = m_FollowPos = place;
    }

    protected void UpdateFollow(CharacterInstance model, float deltaTime)
    {
        if (!m_IsForceMove)
            return;
        m_FollowTimer += deltaTime;
        float share = m_MoveTime == 0 ? 1 : Math.Clamp(m_FollowTimer / m_MoveTime, 0, 1);
        model.trans.Position = m_LastPosition = Vector3.Lerp(model.trans.Position, m_FollowPos, share);
    }

    protected void UpdateRotation(CharacterInstance model, float deltaTime)
    {
        var (from, to) = (model.trans.Rotation, m_OwnerEntity.rotation);
        if (from == to)
            return;
        float angle = Rotations.Angle(from, to);
        model.trans.Rotation = angle == 0 ? to : Rotations.Lerp(from, to, m_RotationSpeed * deltaTime / angle);
    }

    protected void StopFollowing()
    {
        m_LastPosition = m_LastOwnerPosition = m_FollowPos = Vector3.Zero;
        m_CircleTimer = m_FollowTimer = 0;
        m_IsForceMove = m_IsPlayingIdle = false;
    }
}
