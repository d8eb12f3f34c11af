using System.Numerics;
using Engine.Physics;

namespace Client.Entity;

// What stands in its way. A scene keeps it either on the navigation mesh, or out of the colliders by the model's controller.
public sealed partial class UserEntity
{
    /// <summary>A path is not held on to when the controller has raised or lowered the player by more metres than this.</summary>
    private const float PathHeightTolerance = 2;
    private const float LeastProgress = 0.01f;
    private const float AirWallRayHeight = 1;
    private const float AirWallReach = 0.2f;

    /// <summary>Its last step led it on from a place just off the mesh, where only colliders stand in the way.</summary>
    private bool m_IsLeavingOffMesh;

    private bool IsKeptOnMesh => !isFlying && GameSceneManager.GetInstance().user_enable_nav_block;

    public override bool MoveToPosition(Vector3 targetPos, Vector3 moveForword, float speed, bool adjustTargetPos = true)
    {
        if (IsDead() || (IsKeptOnMesh && !KeepOnMesh(ref targetPos, adjustTargetPos)))
            return false;
        return base.MoveToPosition(targetPos, moveForword, speed, adjustTargetPos);
    }

    /// <summary>Brings the model to the entity's place as far as it gets, and the entity to where the model ended.</summary>
    public override void ActionMoveTo()
    {
        if (LedInstance is not { } model || Zk_Utils.Vector3Equal(model.trans.Position, m_Pos))
            return;
        if ((IsKeptOnMesh && !m_IsLeavingOffMesh) || m_InTraffic || m_GroundModule.KeepsHeight(out _))
        {
            model.MoveTo(m_Pos);
            return;
        }

        Vector3 wanted = m_Pos;
        bool leavesGround = m_MoveModule.isJumping || m_MoveModule.isQingGong || isReallyFlying || isDroping || m_IsSwim
            || mStateManager.stateCommand.m_JifeiState;
        var touched = (CollisionFlags)model.ControllerMoveTo(wanted, out m_Pos, leavesGround);
        if (touched == CollisionFlags.None || (touched == CollisionFlags.Below && !isReallyFlying))
            return;
        if (touched == CollisionFlags.Above)
        {
            StopRising();
            return;
        }

        m_ReportModule.m_ForceUpdatePos = true;
        if (m_AIController is { } paths && paths.IsFindingPath())
            HoldOnToPath(paths, model, wanted);
        m_MoveModule.curClientWantPos = m_Pos;
        if (touched == CollisionFlags.Below)
        {
            m_MoveModule.m_GroundHeight = m_Pos.Y;
            mPosChanged = true;
        }
    }

    /// <summary>False when the step is refused. A step that leaves the mesh may be bent back on to it.</summary>
    private bool KeepOnMesh(ref Vector3 target, bool mayAdjust)
    {
        bool isAloft = m_MoveModule.isJumping || m_MoveModule.isQingGong;
        Vector3 onGround = isAloft ? target.WithY(GetPlayerPositionHeight(containWater: false, getTag: false, out _, out _)) : target;
        Vector3 standing = isAloft ? m_Pos.WithY(onGround.Y) : m_Pos;
        var mesh = NavMeshManager.GetInstance();
        m_IsLeavingOffMesh = false;
        if (mayAdjust && !IsFindingPath() && mesh.LeadsOverGap(standing, onGround, pathLayer, out Vector3 gap))
            onGround = gap;
        if (!mesh.IsBlock(onGround, pathLayer))
        {
            // The test tolerates places just off the mesh. Without this, a player who is steered along an edge would sway out and back.
            if (mayAdjust && !isAloft && !IsFindingPath())
                target = mesh.OntoMesh(target, pathLayer);
            return true;
        }

        // A leap ends on treetops, rocks and roofs too, a swimmer gets below the rim of a pier, a flyer lands beyond the edge. Nobody is held there.
        var scene = GameSceneManager.GetInstance();
        if (mesh.IsBlock(standing, pathLayer) && (scene.IsValidPos(onGround) || !scene.IsValidPos(standing)))
        {
            // Air walls keep it inside, and not out.
            if (scene.IsValidPos(standing) && IsBeforeAirWall(Vector2.Distance(m_Pos.XZ(), target.XZ())))
                return false;

            // High above the mesh the model is placed directly: the collider of what it stands on would hold its feet.
            m_IsLeavingOffMesh = mesh.IsInReach(standing, pathLayer);
            return true;
        }

        // A way hugs the corners, and a long step may graze one. It slides along the edge like a step by hand, unless that leads nowhere.
        bool isOnPath = IsFindingPath();
        if (!(mayAdjust || isOnPath) || !mesh.GetBlockNearbyPos(standing, onGround, pathLayer, out Vector3 passable)
            || (isOnPath && Zk_Utils.GetDistance(standing, passable) < LeastProgress))
        {
            if (isOnPath)
                m_AIController?.ReCalculatePath();
            return false;
        }

        // The edge of the mesh must not pull a jump to the ground.
        target = isAloft ? passable.WithY(target.Y) : passable;
        return true;
    }

    private void StopRising()
    {
        if (m_MoveModule.isQingGong)
            m_MoveModule.mQingGongModule.BreakOff();
        else if (m_MoveModule.isJumping)
            m_MoveModule.ForceStopJump();
    }

    /// <summary>
    /// For a player on a path whose model was stopped by something: puts both to where they should be by now, because a path may graze
    /// obstacles. Only an air wall ends the path.
    /// </summary>
    private void HoldOnToPath(AIController paths, ActorInstance model, Vector3 wanted)
    {
        float forcedDistance = paths.GetForceMoveDis();
        float rise = m_Pos.Y - wanted.Y;
        bool isForced = forcedDistance > 0 && RoughDistanceTo(wanted) <= forcedDistance && rise >= -PathHeightTolerance;
        if (!isForced && IsBeforeAirWall())
        {
            paths.Stop(EPathStopType.EPathStop_StopGather);
        }
        else if (isForced || (!m_MoveModule.isJumping && rise <= PathHeightTolerance))
        {
            m_Pos = wanted;
            model.MoveTo(wanted);
        }
    }

    /// <summary>Whether its next metres ahead would bring it to an air wall.</summary>
    public bool IsBeforeAirWall(float distance = 0)
    {
        if (curInstance is not { } model)
            return false;

        Vector3 feet = model.trans.Position;
        float radius = model.characterController.Radius, reach = AirWallReach + distance;
        int airWalls = LayerUtils.BitOf(LayerUtils.AirWallLayer);
        return Cast.Ray(feet + Vector3.UnitY * AirWallRayHeight, forward, out _, radius + reach, airWalls)
            || Cast.Sphere(feet, radius, forward, out _, reach, airWalls, TriggerRule.Ignore);
    }
}
