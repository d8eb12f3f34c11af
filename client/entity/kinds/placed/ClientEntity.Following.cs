using System.Numerics;

namespace Client.Entity;

// Following: the record works out where to be, and its body is sent there as if by a server.
public sealed partial class ClientEntity
{
    /// <summary>Metres beside a leader who stands.</summary>
    private const float SideOffset = 2;

    /// <summary>How far it counts as away just after it has caught up.</summary>
    private const float DistanceAfterJump = 2.83f;
    private const int MostHeightCorrections = 4;

    /// <summary>Something else than the following moves the body for now.</summary>
    public bool m_IsDebugMoving;

    private bool m_IsFollow;
    private CharacterEntity? m_FollowEntity;
    private float m_CurSpeed;
    private EAniStateType m_AniStateType = EAniStateType.XiuXian;
    private (EAniStateType? State, Vector3 Place, float Angle, float Speed) m_LastPublished;
    private Vector3 m_FollowOffset;
    private ESide m_RandomFlag;

    /// <summary>
    /// It stands on the very place of its leader, and steps aside soon. It appeared where there was no ground beside the leader, or both
    /// have shared a ride.
    /// </summary>
    private bool m_SharesPlace;

    /// <summary>How often its height was corrected since the leader last moved.</summary>
    private int m_ResetHeightPosCount;

    private enum ESide
    {
        None = 0,
        Right = 1,
        Left = 2,
    }

    public float curSpeed { get => m_CurSpeed; set => m_CurSpeed = value; }

    /// <summary>Its last step changed something that the body must be told.</summary>
    public bool dirty { get; set; }

    /// <summary>Whom it follows: the one before it in the chain of followers, or the player.</summary>
    public CharacterEntity? followEntity
    {
        get => m_FollowEntity is { m_IsInPool: false } leader ? leader : EntityManager.GetInstance().userEntity;
        set => m_FollowEntity = value;
    }

    public bool isFollow
    {
        get => m_IsFollow;
        set
        {
            bool stopsRunning = m_IsFollow && !value && m_CurSpeed > 0;
            m_IsFollow = value;
            if (!stopsRunning)
                return;
            m_CurSpeed = m_LastPublished.Speed = 0;
            Publish();
        }
    }

    private static SettingMgr Settings => SettingMgr.GetInstance();

    private static Vector3 CatchUpOffset => new(Settings.client_npc_pos_offsetX, 0, Settings.client_npc_pos_offsetZ);

    public void SetFollowPosition()
    {
        if (followEntity is { } leader)
            m_Position = leader.position + CatchUpOffset;
    }

    /// <summary>
    /// While followers are hidden they stay with the player, and not with the one before them in the chain: that one is hidden too, and its
    /// entity may serve another by now. They wait ashore while the player is in or over deep water.
    /// </summary>
    public void UpdatePositionUnderInvalidFollow()
    {
        if (m_IsFollow)
            StayWith(EntityManager.GetInstance().GetUserPosition());
    }

    public void UpdatePosition(float deltaTime)
    {
        dirty &= !m_IsDebugMoving;
        if (m_IsDebugMoving || GameSceneManager.GetInstance().isLoadingState || followEntity is not { } leader || character is not { } body)
            return;
        if (EntityManager.GetInstance().userEntity is not { } user || WaitsFor(user))
            return;

        if (m_SharesPlace && StandsOnGround(leader))
            StepAside(user, body);
        Vector3 goal = ChooseGoal(leader, body);
        float distance = 0;
        if (user.mInMobileGround || user.m_InTraffic)
            m_AniStateType = EAniStateType.ZhanLi;
        else
            distance = KeepUp(leader, body, ref goal);

        Vector3 direction = (goal - m_Position).WithY(0).Normalized();
        if (distance > Settings.mid_follow_dis || (m_LastPublished.Speed > 0 && distance > Settings.min_follow_dis && !body.mInMobileGround))
            Run(direction, user.m_MoveModule.movingSpeed * (distance > Settings.mid_follow_dis ? Settings.follow_speed_rate : 1), deltaTime);
        else if (m_AniStateType == EAniStateType.ZhanLi || !IsCanStand(leader.position) || IsCanStand(m_Position))
            Stand(body, user);
        else
            (m_CurSpeed, m_Position) = (0, FindNoBlockPos(direction));

        var now = ((EAniStateType?)m_AniStateType, m_Position, m_EntityAngle, m_CurSpeed);
        dirty = now != m_LastPublished;
        m_LastPublished = now;
    }

    /// <summary>A free spot behind the leader, to its right or left; else the leader's own.</summary>
    public Vector3 FindNoBlockPos(Vector3 dir)
    {
        if (followEntity is not { position: var place })
            return Vector3.One;

        foreach (bool side in (ReadOnlySpan<bool>)[false, true])
        {
            Vector3 spot = place - RotatePos(dir, side) * SideOffset;
            if (IsCanStand(spot))
                return spot;
        }

        return place;
    }

    /// <summary>Takes a free spot around somebody, if possible behind; or where it waits, if that somebody is in deep water.</summary>
    public void StandBeside(CharacterEntity other, Predicate<Vector3> isTaken)
    {
        StayWith(other.position);
        Vector3 middle = m_Position;
        foreach (float degrees in (ReadOnlySpan<float>)[135, -135, 180, 90, -90, 45, -45, 0])
        {
            Vector3 spot = OnGround(middle + Vector3.Transform(other.forward, Rotations.FromEuler(0, degrees, 0)) * SideOffset);
            if (!IsCanStand(spot) || IsInDeepWater(spot) || isTaken(spot))
                continue;
            m_Position = spot;
            return;
        }
    }

    /// <summary>A ride that it shared with the player is over.</summary>
    internal void LeaveRide() => (m_IsTraffic, m_SharesPlace) = (false, m_IsFollow);

    public void UpdateNoBlockPos()
    {
        if (followEntity is { } leader && NavMeshManager.GetInstance().IsBlock(m_Position))
            m_Position = FindNoBlockPos((leader.position - m_Position).Normalized());
    }

    internal void Publish() => character?.SetMoveState(m_Position, m_EntityAngle, m_CurSpeed, Vector3.Zero, m_EntityAngle);

    internal void Face(BaseEntity other) => m_EntityAngle = Zk_Utils.Vector3ToAngle(other.position - m_Position);

    private static Vector3 OnGround(Vector3 place) => place.WithY(Zk_Utils.ComputePosHeight(place, ref CharacterEntity.s_Ray));

    /// <summary>It can't swim, and would stand there up to its hips or deeper.</summary>
    internal static bool IsInDeepWater(Vector3 place)
        => OnGround(place).Y - Zk_Utils.ComputeLayerPosHeight(place, ref CharacterEntity.s_Ray, Zk_Utils.ComputePosHeightMask) >= Settings.swim_water_height / 2;

    private void StayWith(Vector3 place)
    {
        if (!IsInDeepWater(place))
            m_Position = place;
    }

    /// <summary>Followers stay where a dialog found them until the player walks on.</summary>
    private static bool WaitsFor(UserEntity user)
        => user.m_PauseClientNpcFollow = user.m_PauseClientNpcFollow && (user.m_UserInDialog || !user.m_MoveModule.IsClientMoving());

    private void DrawSide() => m_RandomFlag = GameRandom.Range(0, 2) == 0 ? ESide.Right : ESide.Left;

    private Vector3 SideOf(CharacterEntity leader) => leader.right * (m_RandomFlag == ESide.Right ? SideOffset : -SideOffset);

    private void AppearBeside(CharacterEntity leader)
    {
        DrawSide();
        Vector3 spot = leader.position + CatchUpOffset;
        float ground = Zk_Utils.ComputePosHeight(spot, ref CharacterEntity.s_Ray, Zk_Utils.ComputePosHeightMask, getTag: false, out _, out _);
        m_SharesPlace = MathF.Abs(ground - spot.Y) >= MoveJumpModule.s_Jump_Threshold;
        m_Position = m_SharesPlace ? leader.position : spot.WithY(ground);
    }

    private static bool StandsOnGround(CharacterEntity leader)
        => !leader.isFlying && leader.m_MoveModule is { isJumping: false, isQingGong: false } move
            && MathF.Abs(leader.position.Y - move.m_GroundHeight) < MoveJumpModule.s_Jump_Threshold;

    /// <summary>Leaves the leader's place. All followers step back from where the player looks, so that none of them steps into another.</summary>
    private void StepAside(UserEntity user, CharacterEntity body)
    {
        m_SharesPlace = false;
        m_Position = OnGround(FindNoBlockPos(user.forward));
        body.SetPosition(m_Position);
        body.ActionMoveTo();
    }

    /// <summary>Behind a leader who walks, beside one who stands.</summary>
    private Vector3 ChooseGoal(CharacterEntity leader, CharacterEntity body)
    {
        if (!leader.m_MoveModule.IsClientMoving())
        {
            if (m_RandomFlag != ESide.None && body.m_MoveModule.IsClientMoving())
                m_FollowOffset = SideOf(leader);
            return OnGround(leader.position + m_FollowOffset);
        }

        if (m_CurSpeed > 0)
        {
            DrawSide();
            m_FollowOffset = Vector3.Zero;
        }

        m_ResetHeightPosCount = 0;
        return leader.position;
    }

    /// <summary>
    /// Puts one that has fallen too far behind or below next to its goal, and answers the distance that is left. Never into deep water: a player who was
    /// put into a lake doesn't count as swimming before the next look at the ground.
    /// </summary>
    private float KeepUp(CharacterEntity leader, CharacterEntity body, ref Vector3 goal)
    {
        if (MathF.Abs(goal.Y - leader.position.Y) > Settings.max_follow_height)
            goal = leader.position;

        float distance = Zk_Utils.fastApproxDistance(m_Position.X, m_Position.Z, goal.X, goal.Z);
        if (distance > Settings.max_follow_dis && !IsInDeepWater(goal))
        {
            m_Position = goal + CatchUpOffset;
            body.SetPosition(m_Position);
            body.ActionMoveTo();
            body.m_MoveModule.JumpModuleCheck();
            (m_CurSpeed, m_RandomFlag) = (0, ESide.None);
            return DistanceAfterJump;
        }

        if (MathF.Abs(goal.Y - body.position.Y) <= Settings.max_follow_height || body.mInMobileGround)
            return distance;

        if (m_ResetHeightPosCount < MostHeightCorrections)
        {
            CorrectHeight(leader, body, ref goal);
            distance = 0;
        }

        body.m_MoveModule.JumpModuleCheck();
        body.m_MoveModule.OnStand();
        (m_CurSpeed, m_RandomFlag) = (0, ESide.None);
        return distance;
    }

    private void CorrectHeight(CharacterEntity leader, CharacterEntity body, ref Vector3 goal)
    {
        if (!leader.m_MoveModule.IsClientMoving())
        {
            DrawSide();
            m_FollowOffset = SideOf(leader);
            m_ResetHeightPosCount++;
            goal = leader.position + m_FollowOffset;
        }

        m_Position = OnGround(goal);
        body.SetPosition(m_Position);
    }

    private void Run(Vector3 direction, float speed, float deltaTime)
    {
        (m_AniStateType, m_EntityAngle, m_CurSpeed) = (EAniStateType.Pao, Zk_Utils.Vector3ToAngle(direction), speed);
        m_Position += direction * (deltaTime * speed);
    }

    /// <summary>It turns to the player when it arrives, and when its head can turn no farther.</summary>
    private void Stand(CharacterEntity body, UserEntity user)
    {
        if (m_CurSpeed > 0 || body.m_EntityDisplay.characterInstance?.actorLookAtTargets is { isMaxAngle: true })
            Face(user);
        (m_AniStateType, m_CurSpeed) = (EAniStateType.ZhanLi, 0);
    }
}
