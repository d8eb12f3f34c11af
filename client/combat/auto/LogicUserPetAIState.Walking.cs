using System.Numerics;
using Engine.Physics;

namespace Client.Combat;

// Following the owner, strolling about it, and getting out of the way.
public sealed partial class LogicUserPetAIState
{
    /// <summary>A stroll ends at least this far from the owner on both ground axes.</summary>
    private const float LeastStrollOffset = 0.5f;
    private const float ArrivedWithin = 0.0001f;
    private const float LookAhead = 0.3f;

    // Metres from its feet up to the surface of a lake that it has sunk into.
    private const float UpToTheNeck = 0.5f;
    private const float DeepestWay = 4;

    // Degrees by which it swerves when it makes room for the player.
    private const int LeastSwerve = 45;
    private const int MostSwerve = 75;

    private double m_PatrolTime;
    private Vector3 m_PartrolRealPos;

    private static float WalkingSpeed => User?.m_MoveModule.moveSpeed ?? 0;

    private static bool RidesPlatform(PlayerEntity owner) => owner.mInMobileGround && !owner.m_MoveModule.IsClientMoving();

    private void Follow(PlayerEntity owner)
    {
        if (!m_Pet.CanManualMove())
            return;

        float distance = m_Pet.RoughDistanceTo(owner.position);
        if (RidesPlatform(owner))
        {
            PutAt(owner.position);
        }
        else if (distance >= m_Pet.m_MaxFollowDis)
        {
            PutAt(owner.position + new Vector3(Config.follow_offset, 0, Config.follow_offset));
        }
        else if (distance >= m_Pet.m_MinFollowDis && (m_Pet.m_MoveSuccess || owner.m_MoveModule.IsClientMoving()))
        {
            StepTowards(owner.position, User?.m_MoveModule.movingSpeed ?? 0);
            return;
        }
        else
        {
            StandIdle();
        }
        Rest();
    }

    /// <summary>A mount pet glides to its place by itself once it is told where that is.</summary>
    private void FollowAsMount(PlayerEntity owner)
    {
        if (!owner.m_EntityDisplay.isReady)
            return;

        m_Pet.m_AutoFollow = false;
        if (!m_Pet.m_BuffModule.IsCanMove())
            return;

        Vector3 place = m_Pet.GetMountPetFollowPosition();
        float distance = m_Pet.RoughDistanceTo(place);
        if (RidesPlatform(owner) || distance >= m_Pet.m_MaxFollowDis)
        {
            m_Pet.followPosition = place;
            PutAt(place);
            Rest();
        }
        else if (distance < m_Pet.m_MinFollowDis && IsLevelWith(place))
        {
            StandIdle();
        }
        else
        {
            m_Pet.followPosition = place;
            m_Pet.m_AutoFollow = true;
        }
    }

    private void Patrol(PlayerEntity owner)
    {
        if (!m_Pet.CanManualMove())
            return;
        if (IsSunk(owner))
            PutAt(owner.position);
        if (IsInTheWay())
        {
            ChangeState(ePetAIState.Crowd);
            return;
        }

        if (Time.Now > m_PatrolTime)
        {
            Vector3 offset = GameRandom.InsideUnitSphere * Config.patrol_radius;
            StrollTo(owner.position + new Vector3(Apart(offset.X), 0, Apart(offset.Z)));
        }

        if (Zk_Utils.GetDistanceEx(m_Pet.position, m_PartrolRealPos) < ArrivedWithin)
        {
            m_Pet.m_MoveModule.OnStand();
        }
        else if (m_Pet.m_MoveSuccess)
        {
            if (!SettingMgr.GetInstance().IsForbidPetPatrol((int)_StateMgr.curState) && !Stroll(m_PartrolRealPos.WithY(m_Pet.m_Pos.Y)))
                m_PartrolRealPos = m_Pet.position;
            return;
        }
        else
        {
            StandIdle();
        }
        Rest();

        static float Apart(float offset) => offset < 0 ? MathF.Min(offset, -LeastStrollOffset) : MathF.Max(offset, LeastStrollOffset);
    }

    private void StrollTo(Vector3 place)
        => (m_PartrolRealPos, m_PatrolTime) = (place, Time.Now + GameRandom.Range(Config.patrol_interal_min, Config.patrol_interal_max));

    /// <summary>Once it is making room it goes farther than the distance that set it off.</summary>
    private bool IsInTheWay()
    {
        float radius = mCurState == ePetAIState.Crowd ? Config.far_distance : Config.near_distance;
        return !IsMountPet && (IsWithin(User, radius) || IsWithin(EntityManager.GetInstance().GetUserCompanion(), radius));
    }

    private bool IsWithin(BaseEntity? other, float radius) => other != null && m_Pet.RoughDistanceTo(other.position) < radius;

    private void MakeRoom()
    {
        if (!IsInTheWay())
        {
            ChangeState(ePetAIState.Idle);
        }
        else if (!StepOutOfTheWay())
        {
            m_Pet.StopWalking();
            Rest();
        }
    }

    private bool StepOutOfTheWay()
    {
        if (User is not { } user || !IsWithin(user, Config.far_distance))
            return EntityManager.GetInstance().GetUserCompanion() is not { } companion || StepAside(AwayFrom(companion));

        Vector3 away = AwayFrom(user).WithY(0);
        away = away == Vector3.Zero ? Vector3.UnitX : away;
        int swerve = GameRandom.Range(LeastSwerve, MostSwerve);
        return StepAside(Turned(away, swerve)) || StepAside(Turned(away, -swerve));

        static Vector3 Turned(Vector3 direction, int angle) => Vector3.Transform(direction, Rotations.FromEuler(0, angle, 0));
    }

    private Vector3 AwayFrom(BaseEntity other) => (m_Pet.position - other.position).Normalized();

    private bool StepAside(Vector3 direction) => Stroll(m_Pet.position + direction * WalkingSpeed);

    /// <summary>A step of a walk of its own. False where the player's ground ends: before a house, or at the edge of a pier.</summary>
    private bool Stroll(Vector3 goal)
    {
        var mesh = NavMeshManager.GetInstance();
        Vector3 here = m_Pet.position, ahead = here + (goal - here).ClampLength(LookAhead);
        if (GameSceneManager.GetInstance().user_enable_nav_block && mesh.IsBlock(ahead, m_Pet.pathLayer) && !mesh.IsBlock(here, m_Pet.pathLayer))
            return false;

        StepTowards(goal, WalkingSpeed);
        return true;
    }

    /// <summary>
    /// Whether the pet has followed its owner straight into a lake, on whose bottom it would stroll about. While it still follows, it may
    /// come ashore.
    /// </summary>
    private bool IsSunk(PlayerEntity owner)
        => !owner.is_inwater
            && Cast.Ray(m_Pet.position + Vector3.UnitY * DeepestWay, -Vector3.UnitY, out _, DeepestWay - UpToTheNeck,
                LayerUtils.BitOf(LayerUtils.WatersLayer), TriggerRule.Ignore);

    private void PutAt(Vector3 place)
    {
        m_Pet.SetPosition(place);
        m_Pet.ForceActionMoveTo();
        m_Pet.m_MoveModule.OnStand();
    }

    private void StandIdle()
    {
        m_Pet.m_MoveModule.OnStand();
        ChangeState(ePetAIState.Idle);
    }
}
