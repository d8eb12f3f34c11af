using System.Numerics;
using Engine.Navigation;
using PBProto;
using static Client.Movement.EPathStateType;
using static Client.Movement.EPathStopType;

namespace Client.Movement;

// Finding the way, and what happens when there is one and when there is none.
public sealed partial class NavMeshController
{
    /// <summary>A goal more metres than this above the end of the way on foot is in the air.</summary>
    private const float AirborneGoalHeight = 4;

    private static readonly NavPath s_Answer = new();

    private Vector3[]? mPath;

    /// <summary>One take-off may still be tried for this goal.</summary>
    private bool m_TryFlying = true;
    private bool m_IsFirstCalcPath;

    public Vector3[]? path => mPath;

    /// <summary>The corners of the way on foot; null when there is none.</summary>
    public static Vector3[]? NavMeshCalculatePath(Vector3 sourcePosition, Vector3 targetPosition, int areaMask)
    {
        if (PrefabSceneResManager.GetInstance().isActive)
            return [sourcePosition, targetPosition];
        return Navigation.FindWholePath(sourcePosition, targetPosition, areaMask, s_Answer) ? [.. s_Answer.Corners] : null;
    }

    public void ReCalculatePath()
    {
        if (mState != EPathState_Finding || mEntity is not { } owner)
            return;
        if (SceneID != mStartSceneID)
            Stop(EPathStop_ReCalcSceneError);
        else if (!owner.isFlying || owner.isFlyingNormal)
            CalculatePath();
        else
            Stop(EPathStop_FlyStateError);
    }

    /// <summary>Chases an entity. The way is searched anew only once that has moved some distance.</summary>
    public void ChangeArrivedPos(CharacterEntity entity)
    {
        if (mState != EPathState_Finding)
            return;
        Vector3 place = FootingOf(entity, entity.m_Pos);
        if (Vector3.Distance(place, mPosition) < Settings.recalc_distance && !IsArrivedRange())
            return;
        mPosition = place;
        if (IsArrivedRange())
            SetArrived();
        else
            CalculatePath();
    }

    /// <summary>A monster that is knocked into the air is approached on the ground below it.</summary>
    public static Vector3 FootingOf(CharacterEntity target, Vector3 place)
        => target.IsMonster() && !target.isFlying ? place.WithY(target.m_MoveModule.m_GroundHeight) : place;

    private void CalculatePath()
    {
        if (mEntity is not { } owner)
            return;
        if (owner.isFlying)
            CalculateFlyPath();
        else if (ChunkManager.instance.has_chunk)
            OnFindTheWayNotify(owner, PathOverBlocks(owner.m_Pos));
        else
            OnFindTheWayNotify(owner, NavMeshCalculatePath(owner.m_Pos, mPosition, owner.pathLayer));
    }

    private Vector3[]? PathOverBlocks(Vector3 start)
    {
        List<Vector3> points = [];
        return ChunkManager.instance.FindPath(start, mPosition, points) ? [.. points] : null;
    }

    private void OnFindTheWayNotify(CharacterEntity owner, Vector3[]? points)
    {
        if (points == null)
        {
            OnNoPath(owner);
            return;
        }
        // The mesh answers a goal in the air with the ground below it, which would take the goal's place.
        if (points is [.., var end] && mPosition.Y - end.Y > AirborneGoalHeight && TryTakeOff(owner))
            return;

        points = NavMeshManager.GetInstance().RemoveSamePoint(points);
        if (!owner.isFlying)
        {
            if (owner is UserEntity user && user.m_ElevatorModule.IsInElevator(out int id) && SceneElevator.IsPassElevator(points, id))
            {
                WaitForElevator(user, id);
                return;
            }
            if (!ChunkManager.instance.has_chunk)
                points = PushOffEdges(points, m_IsFirstCalcPath ? Settings.first_point_offset : Settings.point_offset);
            m_IsFirstCalcPath = false;
        }
        Follow(owner, points);
        Announce(owner);
    }

    /// <summary>The ends of an elevator or a traffic route stay where they are, for the ride is recognised by them.</summary>
    private static Vector3[] PushOffEdges(Vector3[] corners, float radius)
    {
        var pushed = NavMeshManager.GetInstance().ComputePath([.. corners], radius);
        for (int i = 1; i < corners.Length; i++)
        {
            if (SceneElevator.GetElevatorId(corners[i - 1], corners[i]) > 0 || SceneTrafficInfo.GetSceneTrafficByPoint(corners[i - 1], corners[i]) > 0)
                (pushed[i - 1], pushed[i]) = (corners[i - 1], corners[i]);
        }
        return pushed;
    }

    private void Follow(CharacterEntity owner, Vector3[] points)
    {
        if (points.Length > 1)
            mPosition = points[^1];
        if (owner.isFlying)
            LiftIntoFlight(points);
        (mPath, mPathIndex, mState) = (points, 1, EPathState_Finding);
        (mNextPos, m_Strayed) = (owner.m_Pos, 0);
        CalcMoveDir(owner, owner.m_Pos);
        ResetCameraFollow();
        DebugLine();
    }

    /// <summary>Lifts the points that lie below the lowest height of flight. A flyer can't get down to them, and would pass them by.</summary>
    private static void LiftIntoFlight(Vector3[] points)
    {
        float lowest = GameSceneManager.GetInstance().flyHeightMin;
        for (int i = 0; i < points.Length; i++)
            points[i].Y = MathF.Max(points[i].Y, lowest);
    }

    private void Announce(CharacterEntity owner)
    {
        if (!m_IsTouchMove)
        {
            Events.PushEvent(ClientEventID.CE_FindingPath_Start);
            Events.PushEventToLua(ClientEventID.CE_FindingPath_Start, isImmediately: true);
            if (m_CanMove && mState == EPathState_Finding)
                CheckSpeacialMove();
        }

        // A listener, or a take-off that finds no way through the air, may have ended it already.
        if (mState != EPathState_Finding)
            return;
        CallLuaMethodManager.FindingPathSuccess((int)mActionType);
        if (!owner.IsUser())
            return;
        var track = new PBToLuaSceneTrack { action_type = (int)mActionType, offset = mOffset };
        (track.start_x, track.start_y, track.start_z) = (owner.m_Pos.X, owner.m_Pos.Y, owner.m_Pos.Z);
        (track.pos_x, track.pos_y, track.pos_z) = (mPosition.X, mPosition.Y, mPosition.Z);
        CallLuaMethodManager.SetPathTrack(ClientCommon.PBToLuaByteBuffer(track));
    }

    private void OnNoPath(CharacterEntity owner)
    {
        if (TryTakeOff(owner))
            return;

        if (m_ForceMoveDis > 0 && owner.RoughDistanceTo(mPosition) < m_ForceMoveDis)
        {
            HeadStraightForGoal(owner);
            CallLuaMethodManager.FindingPathSuccess((int)mActionType);
            return;
        }
        if (owner.IsUser() && Settings.cfg_setting?.find_path?.report_path_error == true)
        {
            string scene = GameSceneManager.GetInstance().curSceneName;
            Log.Error($"FindPathError:{scene}({owner.m_Pos})=>({mPosition}) targetInfo:{UserTargetMgr.GetInstance().Dump()}");
        }
        int starts = m_StartCount;
        CallLuaMethodManager.FindingPathError((int)mActionType, owner.m_EntityID, (int)owner.entityType);
        if (starts == m_StartCount)
            Stop(EPathStop_PathError);
    }

    /// <summary>The take-off makes the player ask for the way again, this time through the air.</summary>
    private bool TryTakeOff(CharacterEntity owner)
    {
        if (!owner.IsUser() || owner.isFlying || !m_TryFlying || !CanFly() || !CheckCanFly())
            return false;

        HeadStraightForGoal(owner);
        m_TryFlying = false;
        owner.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        return true;
    }

    private void HeadStraightForGoal(CharacterEntity owner)
    {
        (mPath, mPathIndex, mState) = ([owner.m_Pos, mPosition], 1, EPathState_Finding);
        mNextDir = (mPosition - owner.m_Pos).Normalized();
        (mNextPos, m_Strayed) = (owner.m_Pos, 0);
        m_CameraFollowDelayTimer = 0;
    }
}
