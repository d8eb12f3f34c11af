using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Navigation;
using Engine.Physics;

namespace Client.Movement;

// The way through the air: straight when the goal is in sight, else along the flight plane above or the ground below.
public sealed partial class NavMeshController
{
    /// <summary>The line of sight begins so far above the feet, and ends so far before the goal.</summary>
    private const float SightHeight = 0.5f, SightMargin = 0.1f;
    private const float PlaneRayLength = 1000;
    private const int SearchRings = 3;
    private const float RingSpacing = 3;

    /// <summary>The server has not been asked yet for a reachable point near this goal.</summary>
    private bool m_IsNeedServerHelp;

    /// <summary>The start for which the server was asked, until it answers.</summary>
    private int? m_HelpedStart;

    private static int SolidLayers => LayerUtils.MaskOf(LayerUtils.PointToObjectLayer, LayerUtils.Ref_PointToObjectLayer, LayerUtils.TerrainLayer,
        LayerUtils.BuildingLayer, LayerUtils.DefaultLayer, LayerUtils.DefaultIgnoreCamLayer);

    public static int GetFlyRayCastMask() => SolidLayers | LayerUtils.BitOf(LayerUtils.FlyLayer);

    public static bool CanWalkLayer(int layer)
        => layer == LayerUtils.FlyLayer || layer == LayerUtils.PointToObjectLayer || layer == LayerUtils.Ref_PointToObjectLayer
            || layer == LayerUtils.TerrainLayer;

    public static float GetPathDistance(IReadOnlyList<Vector3>? list)
    {
        float length = 0;
        for (int i = 1; i < list?.Count; i++)
            length += Vector3.Distance(list[i - 1], list[i]);
        return length;
    }

    public void CalculateFlyPath()
    {
        if (mEntity is not { } owner)
            return;
        ResetCameraFollow();
        ResetFlyUp();
        if (CalculateStraightPath())
        {
            FlyStraight(owner);
            return;
        }
        if (CalcPath2VericalPlane(owner.m_Pos, out var points, needUp: true, out Vector3 planePoint))
        {
            (mUpPoint, mUpDir, mIsFlyUp) = (planePoint, (planePoint - owner.m_Pos).Normalized(), true);
        }
        else if (!CalcPath2RangePlane(owner.m_Pos, out points) && !CalcArrivedGroundPos(out points))
        {
            if (m_IsNeedServerHelp && mActionType != EAIActionType.EAIAction_Attack)
            {
                m_HelpedStart = m_StartCount;
                EntityMsgHandler.SendPathInvaidRequest(mPosition.X, mPosition.Y, mPosition.Z);
            }
        }
        OnFindTheWayNotify(owner, points?.ToArray());
    }

    /// <summary>Whether the goal is in sight.</summary>
    public bool CalculateStraightPath()
    {
        if (mEntity is not { } owner)
            return false;
        Vector3 eye = owner.m_Pos + Vector3.UnitY * SightHeight;
        int obstacles = SolidLayers | LayerUtils.BitOf(LayerUtils.AirWallLayer);
        return !Cast.Ray(eye, (mPosition - owner.m_Pos).Normalized(), out _, Vector3.Distance(eye, mPosition) - SightMargin, obstacles);
    }

    /// <summary>The way along the plane above a place or the ground below it. A long way always takes the plane.</summary>
    /// <param name="needUp">The way begins on the plane, and the caller sees to the climb.</param>
    public bool CalcPath2VericalPlane(Vector3 startPos, [NotNullWhen(true)] out List<Vector3>? pathList, bool needUp, out Vector3 planPoint)
    {
        var flight = FlyManager.GetInstance();
        planPoint = startPos;
        pathList = GetRayCastPoint2Fly(ref planPoint) ? CompletePath(planPoint, mPosition) : null;
        float flyDistance = pathList == null ? float.PositiveInfinity : GetPathDistance(pathList);
        Vector3 ground = startPos;
        if ((pathList == null || flyDistance < flight.FlySkyPathDistance) && GetRayCastPoint2Ground(ref ground)
            && CompletePath(ground, mPosition) is { } overGround && GetPathDistance(overGround) < flyDistance + flight.FlyPathDisDelta)
        {
            (pathList, planPoint) = (overGround, ground);
        }
        if (pathList == null || mEntity is not { } owner)
            return false;
        if (needUp)
            return true;
        if (!Zk_Utils.IsXZEqual(planPoint, owner.m_Pos))
            pathList.Insert(0, planPoint.WithY(owner.m_Pos.Y));
        pathList.Insert(0, owner.m_Pos);
        return true;
    }

    /// <summary>Looks for such a way from places round about: ahead first, near ones first.</summary>
    public bool CalcPath2RangePlane(Vector3 start, [NotNullWhen(true)] out List<Vector3>? pathList)
    {
        pathList = null;
        if (mEntity is not { } owner)
            return false;
        for (int ring = 1; ring <= SearchRings; ring++)
        {
            for (int angle = 0; angle < Zk_Utils.TWO_PI_ANGLE; angle += Zk_Utils.HALF_PI_ANGLE)
            {
                Vector3 direction = Vector3.Transform(owner.forward, Rotations.About(Vector3.UnitY, angle));
                if (CalcPath2VericalPlane(start + direction * (ring * RingSpacing) + Vector3.UnitY, out pathList, needUp: false, out _))
                    return true;
            }
        }
        return false;
    }

    /// <summary>The way to the ground under the goal, and up from there.</summary>
    public bool CalcArrivedGroundPos([NotNullWhen(true)] out List<Vector3>? pathList)
    {
        Vector3 ground = mPosition;
        pathList = mEntity != null && GetRayCastPoint2Ground(ref ground) ? CompletePath(mEntity.m_Pos, ground) : null;
        pathList?.Add(mPosition);
        return pathList != null;
    }

    public bool GetRayCastPoint2Fly(ref Vector3 pos) => FindPlane(ref pos, Vector3.UnitY, static layer => layer == LayerUtils.FlyLayer);

    public bool GetRayCastPoint2Ground(ref Vector3 pos) => FindPlane(ref pos, -Vector3.UnitY, CanWalkLayer);

    private bool FindPlane(ref Vector3 pos, Vector3 direction, Func<int, bool> isFittingLayer)
    {
        if (mEntity == null || !Cast.Ray(pos + Vector3.UnitY, direction, out CastHit hit, PlaneRayLength, GetFlyRayCastMask()))
            return false;
        if (!isFittingLayer(hit.Collider.Owner.Layer) || NavMeshManager.GetInstance().IsBlock(hit.Point, mEntity.pathLayer))
            return false;
        pos = hit.Point;
        return true;
    }

    private List<Vector3>? CompletePath(Vector3 from, Vector3 to)
        => mEntity != null && Navigation.FindWholePath(from, to, mEntity.pathLayer, s_Answer)
            ? [.. s_Answer.Corners] : null;
}
