using System.Numerics;
using Engine.Navigation;

namespace Client.Movement;

/// <summary>Answers questions about the scene's navigation mesh. A place is blocked when it is off the mesh. Main thread only.</summary>
public sealed partial class NavMeshManager : Singleton<NavMeshManager>
{
    /// <summary>In metres. Only the end of a step is tested, so a longer one, which could lead over a narrow obstacle, is tested in pieces of this length.</summary>
    public const float LongestStep = 0.3f;

    private const float FirstSearchRadius = 1, LastSearchRadius = 3, SearchRadiusStep = 0.5f;
    private const float EdgeSearchRadius = 0.5f, EdgeSlideStep = 0.1f;
    private const int DropProbes = 5;
    private const float LeastDropHeight = 1;
    private const float LeastProbeStep = 0.01f, CoarseProbeStep = 0.1f;

    private readonly NavPath m_Path = new();

    private static float SampleRadius => SettingMgr.GetInstance().sample_dis;

    public int GetCanWalkLayer() => LayerUtils.MaskOf(LayerUtils.AreaWalkable, LayerUtils.AreaCenterWalkable, LayerUtils.AreaWater);

    public bool IsBlock(Vector3 pos) => IsBlock(pos, GetCanWalkLayer());

    public bool IsBlock(Vector3 pos, int mask) => SettingMgr.GetInstance().new_block ? IsBlockNew(pos, mask) : IsBlockOld(pos, mask);

    public bool IsBlockNew(Vector3 pos, int mask)
        => !Navigation.Nearest(pos, SampleRadius, mask, out Vector3 nearest)
        || Zk_Utils.GetDistanceEx(pos, nearest) >= GameSceneManager.GetInstance().GetCurSceneFindPathSamplingAccuracy();

    public bool IsBlockOld(Vector3 pos, int mask)
    {
        Vector3 cut = CutToTenths(pos);
        return !Navigation.Nearest(cut, SampleRadius, mask, out Vector3 nearest) || !Zk_Utils.IsXZEqual(cut, nearest);
    }

    /// <summary>
    /// Whether a step from one place to another leads over a gap in the mesh, and where that begins. The step of a slow frame is long enough to lead
    /// through a wall.
    /// </summary>
    public bool LeadsOverGap(Vector3 from, Vector3 to, int mask, out Vector3 gap)
    {
        gap = to;
        float length = Zk_Utils.GetDistance(from, to);
        if (length <= LongestStep || IsBlock(from, mask) || IsBlock(to, mask))
            return false;
        for (float way = LongestStep; way < length; way += LongestStep)
        {
            gap = Vector3.Lerp(from, to, way / length);
            if (IsBlock(gap, mask))
                return true;
        }
        return false;
    }

    /// <summary>Whether the mesh is near enough that a place off it can be bent back.</summary>
    public bool IsInReach(Vector3 pos, int mask) => Navigation.Nearest(pos, SampleRadius, mask, out _);

    /// <summary>The same place, or the nearest one on the edge of the mesh, at the same height.</summary>
    public Vector3 OntoMesh(Vector3 pos, int mask)
        => Navigation.Nearest(pos, SampleRadius, mask, out Vector3 nearest) ? nearest.WithY(pos.Y) : pos;

    public bool GetNearbyPassablePosition(out Vector3 newPosition, Vector3 curPosition, int mask)
    {
        newPosition = curPosition;
        if (!IsBlock(curPosition, mask))
            return true;
        for (float radius = FirstSearchRadius; radius <= LastSearchRadius; radius += SearchRadiusStep)
        {
            if (!Navigation.Nearest(curPosition, radius, mask, out Vector3 nearest))
                continue;
            newPosition = nearest;
            return true;
        }
        return false;
    }

    /// <summary>Where to step in place of a target just off the mesh: the first corner on the way to the mesh beside it.</summary>
    public bool GetBlockNearbyPos(Vector3 sourcePosition, Vector3 targetPosition, int mask, out Vector3 nearbyPos)
    {
        nearbyPos = targetPosition;
        if (!GameSceneManager.GetInstance().IsValidPos(targetPosition) || ChunkManager.instance.has_chunk || !SettingMgr.GetInstance().new_block)
            return false;
        if (!Navigation.Nearest(targetPosition, SampleRadius, mask, out Vector3 onMesh) || !Navigation.FindPath(sourcePosition, onMesh, mask, m_Path))
            return false;
        nearbyPos = m_Path.Corners[Math.Min(1, m_Path.Corners.Count - 1)];
        return true;
    }

    /// <param name="mask">The index of one area.</param>
    public bool GetNearByPoint(Vector3 pos, float dis, int mask, out Vector3 point)
    {
        bool isFound = Navigation.Nearest(CutToTenths(pos), dis, LayerUtils.BitOf(mask), out Vector3 nearest);
        point = isFound ? nearest : pos;
        return isFound;
    }

    /// <summary>Slides a step along the edge of the mesh, never backwards.</summary>
    /// <param name="mask">The index of one area.</param>
    public Vector3 MoveEdge(int mask, Vector3 curPos, Vector3 targetPos, Vector3 forward)
    {
        int areas = LayerUtils.BitOf(mask);
        if (!Navigation.Nearest(targetPos, EdgeSearchRadius, areas, out Vector3 point))
            return curPos;
        if (!IsBlock(point, areas))
            return point;
        for (int i = -1; i <= 1; i++)
        {
            for (int j = -1; j <= 1; j++)
            {
                Vector3 candidate = point + new Vector3(i, 0, j) * EdgeSlideStep;
                if (forward.X * i + forward.Z * j >= 0 && !IsBlock(candidate, areas))
                    return candidate;
            }
        }
        return point;
    }

    /// <summary>True when an edge of the mesh lies between the two places.</summary>
    /// <param name="mask">The index of one area.</param>
    public bool RayCast(Vector3 sourcePos, Vector3 targetPos, int mask, out Vector3 hitPoint)
    {
        bool isStopped = Navigation.Ray(sourcePos, targetPos, LayerUtils.BitOf(mask), out NavHit hit);
        hitPoint = hit.Point;
        return isStopped;
    }

    /// <summary>Whether walkable ground lies well below, a few steps ahead. Every walkable area counts, whatever the mask.</summary>
    public bool CanJump(Vector3 position, Vector3 targetPos, int mask)
    {
        if (position.IsCloseTo(targetPos))
            return false;
        Vector3 direction = (targetPos - position).Normalized();
        for (int i = 1; i <= DropProbes; i++)
        {
            Vector3 ground = position + direction * i;
            ground.Y = Zk_Utils.ComputePosHeight(ground, ref CharacterEntity.s_Ray);
            if (position.Y - ground.Y <= LeastDropHeight || IsBlock(ground))
                continue;
            Log.Error($"IsDrop {ground} ");
            return true;
        }
        return false;
    }

    /// <summary>How far one gets in a direction before leaving the mesh.</summary>
    public Vector3 GetFinalPos(Vector3 currPos, Vector3 dir, float length, float step)
    {
        if (length < step)
            return currPos;
        MeetsBlock(currPos, dir.Normalized(), length, MathF.Max(step, LeastProbeStep), out Vector3 reached);
        return reached;
    }

    /// <summary>The same; false when the whole length is free.</summary>
    public bool GetFinalPosGround(Vector3 tarPos, Vector3 dir, out Vector3 res_pos, float length, float step)
    {
        res_pos = tarPos;
        return length < step || MeetsBlock(tarPos, dir.Normalized(), length, step < LeastProbeStep ? CoarseProbeStep : step, out res_pos);
    }

    private bool MeetsBlock(Vector3 start, Vector3 direction, float length, float step, out Vector3 reached)
    {
        for (int i = 1; i * step < length + step - LeastProbeStep; i++)
        {
            if (!IsBlock(start + direction * (i * step)))
                continue;
            reached = start + direction * ((i - 1) * step);
            return true;
        }
        reached = start + direction * length;
        return false;
    }

    private static Vector3 CutToTenths(Vector3 pos) => new(MathF.Truncate(pos.X * 10) / 10, pos.Y, MathF.Truncate(pos.Z * 10) / 10);
}
