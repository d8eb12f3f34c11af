using System.Numerics;
using Engine.Rendering;

namespace Zk.Trail;

/// <summary>
/// Draws a trail behind a moving edge, such as the blade of a sword. It is a strip along a smooth curve through the former positions of the edge.
/// </summary>
public sealed class ZkTrail : Component
{
    private const int FewestSnapshots = 2;
    private const int RowsPerSnapshot = 2;
    private const int VerticesPerRow = 3;
    private const int IndicesPerRow = 12;
    private const float FramesPerRecording = 0.8f;

    [Authored] public Transform? PointStart;
    [Authored] public Transform? PointEnd;

    /// <summary>How many seconds a former position of the edge stays part of the trail.</summary>
    [Authored] public float m_Duration = 0.2f;

    [Authored] public Color m_Color = Color.White;
    [Authored] public Material? m_Material;
    [Authored] public float Fps = 30;

    public int MaxFrame = 10;
    public int Granularity = 20;

    /// <summary>The recorded positions of the edge, beginning with the newest.</summary>
    private readonly List<Element> mSnapshotList = [];

    private readonly Spline mSpline = new();
    private ElementPool mElemPool = new(0);
    private VertexSegment? mVertexSegment;
    private float mTrailWidth;
    private float mElapsedTime;
    private float m_UpdateInterval = 0.01f;
    private bool mActivated;

    /// <summary>The mesh of the trail. Null until both points and the material are set.</summary>
    public VertexPool? mVertexPool => mVertexSegment?.Pool;

    private bool HasEdge => PointStart.IsAlive() && PointEnd.IsAlive();

    protected override void OnStarted() => Init();

    protected override void OnDisabled() => mActivated = false;

    protected override void OnDestroyed() => mVertexPool?.Destroy();

    protected override void OnLateUpdate()
    {
        Init();
        if (mVertexSegment is not { } segment || !HasEdge)
            return;
        if (!mActivated)
            Activate();

        TakeEdge(mSnapshotList[0]);
        mElapsedTime += Time.Delta;
        if (mElapsedTime > m_UpdateInterval)
            Record();
        RefreshSpline();
        WriteVertices(segment);
        segment.Pool.Draw(Owner.Layer);
    }

    private void Init()
    {
        if (mVertexSegment != null || !HasEdge || !m_Material.IsAlive())
            return;

        // Single precision is needed here: in double precision 0.2 seconds would come to a little more than six frames.
        MaxFrame = Math.Max((int)MathF.Ceiling(m_Duration * Fps), FewestSnapshots);
        Granularity = RowsPerSnapshot * MaxFrame;
        m_UpdateInterval = FramesPerRecording / Fps;
        mElemPool = new ElementPool(MaxFrame);
        mVertexSegment = new VertexPool(m_Material).GetVertices(VerticesPerRow * Granularity, IndicesPerRow * (Granularity - 1));
        WriteIndices(mVertexSegment);

        mSnapshotList.Clear();
        mSnapshotList.Capacity = MaxFrame;
        for (int i = 0; i < FewestSnapshots; i++)
            mSnapshotList.Add(mElemPool.Get());
        mSpline.Clear();
        for (int i = 0; i < MaxFrame; i++)
            mSpline.AddControlPoint(Vector3.Zero, Vector3.Zero);
    }

    /// <summary>Starts a new trail at the current position of the edge.</summary>
    private void Activate()
    {
        mActivated = true;
        mElapsedTime = 0;

        // This is done again each time, because the next model that uses the effect may have another size.
        mTrailWidth = Vector3.Distance(PointStart!.Position, PointEnd!.Position);
        foreach (var snapshot in mSnapshotList)
            TakeEdge(snapshot);

        // Points without a recorded position must be moved too. Otherwise the trail would reach to the position where it was last shown.
        foreach (var point in mSpline.ControlPoints)
            Place(point, mSnapshotList[0]);
    }

    private void Record()
    {
        mElapsedTime = 0;
        if (mSnapshotList.Count >= MaxFrame)
        {
            mElemPool.Release(mSnapshotList[^1]);
            mSnapshotList.RemoveAt(mSnapshotList.Count - 1);
        }
        var snapshot = mElemPool.Get();
        TakeEdge(snapshot);
        mSnapshotList.Insert(1, snapshot);
    }

    private void TakeEdge(Element snapshot)
    {
        snapshot.PointStart = PointStart!.Position;
        snapshot.PointEnd = PointEnd!.Position;
    }

    private static void Place(SplineControlPoint point, Element snapshot)
    {
        point.Position = snapshot.Pos;
        point.Normal = snapshot.PointEnd - snapshot.PointStart;
    }

    private void RefreshSpline()
    {
        for (int i = 0; i < mSnapshotList.Count; i++)
            Place(mSpline.ControlPoints[i], mSnapshotList[i]);
        mSpline.RefreshSpline();
    }

    private void WriteVertices(VertexSegment segment)
    {
        var pool = segment.Pool;
        var color = (Color32)m_Color;
        for (int row = 0; row < Granularity; row++)
        {
            float t = (float)row / Granularity;
            var middle = mSpline.InterpolateByLen(t);
            var half = mSpline.InterpolateNormalByLen(t).Normalized() * (mTrailWidth * 0.5f);
            for (int column = 0; column < VerticesPerRow; column++)
            {
                int vertex = segment.VertStart + VerticesPerRow * row + column;
                pool.Vertices[vertex] = middle + half * (1 - column);
                pool.UVs[vertex] = new Vector2(column * 0.5f, t);
                pool.Colors[vertex] = color;
            }
        }
        pool.UVChanged = pool.ColorChanged = true;
    }

    private void WriteIndices(VertexSegment segment)
    {
        // Four triangles between one row of vertices (0, 1, 2) and the next (3, 4, 5).
        ReadOnlySpan<int> corners = [3, 4, 0, 4, 1, 0, 4, 5, 1, 5, 2, 1];
        for (int row = 0; row < Granularity - 1; row++)
            for (int i = 0; i < corners.Length; i++)
                segment.Pool.Indices[segment.IndexStart + IndicesPerRow * row + i] = segment.VertStart + VerticesPerRow * row + corners[i];
        segment.Pool.IndiceChanged = true;
    }
}
