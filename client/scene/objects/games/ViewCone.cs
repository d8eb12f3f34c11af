using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Physics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// The area that a guard can see. It is drawn on the ground as part of a circle and ends at walls. A delegate decides whether the guard sees the player.
/// </summary>
public sealed class ViewCone : Component
{
    private const int DegreesPerRay = 5;

    public delegate void SeeTargetDirAction(int ownerId, Transform? tran, float viewAngle, float radius, int layerMask, ref bool inArea);

    public readonly record struct ViewCastInfo(bool hit, Vector3 point, float distance, float angle);

    /// <summary>The points that were found on the two sides of an edge; zero for a side without one.</summary>
    public readonly record struct EdgeInfo(Vector3 pointA, Vector3 pointB);

    public static SeeTargetDirAction? onSeeTargetDir;

    [Authored] public float m_ViewRadius = 10;

    /// <summary>The angle of the area in degrees.</summary>
    [Authored] public float m_ViewAngle = 90;

    /// <summary>
    /// To find an edge between two rays, the angle between them is halved this often. The second value is the difference in distance from which on there
    /// is an edge.
    /// </summary>
    [Authored] public int m_EdgeResolveCount = 1;
    [Authored] public float m_EdgeDstThreshold = 0.01f;
    [Authored] public int m_ObstacleMask;

    public bool m_InArea;
    public int m_OwnerId;

    private readonly List<Vector3> viewPoints = [];
    private readonly List<Vector3> vertices = [];
    private readonly List<int> triangles = [];

    /// <summary>
    /// The guard to which this area belongs. If the same guard is shown again, it remembers whether it saw the player. A new guard that gets the same model
    /// doesn't.
    /// </summary>
    private (ActorInstance? View, int Life) m_Guard;
    private MeshRenderer? m_ViewMeshFilter;
    private Mesh? m_ViewMesh;

    protected override void OnStarted()
    {
        m_ViewMesh = new Mesh("View cone");
        m_ViewMeshFilter = GetComponent<MeshRenderer>();
    }

    protected override void OnLateUpdate()
    {
        if (m_ViewMeshFilter.IsAlive() && m_ViewMeshFilter.Mesh != m_ViewMesh)
            m_ViewMeshFilter.Mesh = m_ViewMesh;
        DrawFieldOfView();

        var view = Owner.GetComponentInParent<ActorInstance>();
        var guard = (view, view?.life ?? 0);
        if (m_Guard != guard)
            (m_Guard, m_InArea) = (guard, false);
        onSeeTargetDir?.Invoke(m_OwnerId, Transform, m_ViewAngle, m_ViewRadius, m_ObstacleMask, ref m_InArea);
    }

    protected override void OnDestroyed() => m_ViewMesh?.Destroy();

    public void DrawFieldOfView()
    {
        if (m_ViewMesh == null)
            return;
        FindOutline();
        BuildMesh(m_ViewMesh);
    }

    public ViewCastInfo ViewCast(float globalAngle, float viewRadius)
    {
        Vector3 eye = Transform.Position, direction = DirFromAngle(globalAngle, isGlobal: true);
        return Cast.Ray(eye, direction, out var hit, viewRadius, m_ObstacleMask)
            ? new ViewCastInfo(hit: true, hit.Point, hit.Distance, globalAngle)
            : new ViewCastInfo(hit: false, eye + direction * viewRadius, viewRadius, globalAngle);
    }

    public EdgeInfo FindEdge(ViewCastInfo minViewCast, ViewCastInfo maxViewCast, float viewRadius)
    {
        float low = minViewCast.angle, high = maxViewCast.angle;
        Vector3 before = Vector3.Zero, after = Vector3.Zero;
        for (int i = 0; i < m_EdgeResolveCount; i++)
        {
            var middle = ViewCast((low + high) / 2, viewRadius);
            if (AreApart(minViewCast, middle))
                (high, after) = (middle.angle, middle.point);
            else
                (low, before) = (middle.angle, middle.point);
        }
        return new EdgeInfo(before, after);
    }

    public Vector3 DirFromAngle(float degrees, bool isGlobal)
    {
        var (sine, cosine) = MathF.SinCos(Angles.ToRadians(isGlobal ? degrees : degrees + Transform.EulerAngles.Y));
        return new Vector3(sine, 0, cosine);
    }

    /// <summary>Does nothing, because this object has no collider. Content calls this method on all parts of a scene.</summary>
    public void SetColliderEnable(bool enable) { }

    private void FindOutline()
    {
        // All rays except the first and the last have fixed directions in the world, so that the outline at a wall doesn't move while the guard turns.
        int start = (int)(Transform.EulerAngles.Y - m_ViewAngle / 2);
        int grid = start / DegreesPerRay * DegreesPerRay;
        int steps = (int)MathF.Round(m_ViewAngle / DegreesPerRay, MidpointRounding.ToEven);
        float end = start + m_ViewAngle;

        var previous = ViewCast(start, m_ViewRadius);
        viewPoints.Clear();
        viewPoints.Add(previous.point);
        for (int i = 1; i <= steps - 2 && grid + i * DegreesPerRay < end; i++)
            previous = ExtendOutline(previous, grid + i * DegreesPerRay);
        ExtendOutline(previous, end);
    }

    private ViewCastInfo ExtendOutline(ViewCastInfo previous, float angle)
    {
        var next = ViewCast(angle, m_ViewRadius);
        if (AreApart(previous, next))
        {
            var (before, after) = FindEdge(previous, next, m_ViewRadius);
            if (!before.IsCloseTo(Vector3.Zero))
                viewPoints.Add(before);
            if (!after.IsCloseTo(Vector3.Zero))
                viewPoints.Add(after);
        }
        viewPoints.Add(next.point);
        return next;
    }

    private bool AreApart(ViewCastInfo a, ViewCastInfo b) => a.hit != b.hit || (a.hit && MathF.Abs(a.distance - b.distance) > m_EdgeDstThreshold);

    private void BuildMesh(Mesh mesh)
    {
        var toLocal = Transform.WorldToLocal;
        vertices.Clear();
        vertices.Add(Vector3.Zero);
        foreach (var point in viewPoints)
            vertices.Add(Vector3.Transform(point, toLocal));

        // If the guard hasn't moved, the mesh is the same. It isn't updated then.
        if (mesh.Vertices.SequenceEqual(CollectionsMarshal.AsSpan(vertices)))
            return;
        triangles.Clear();
        for (int i = 1; i < viewPoints.Count; i++)
            triangles.AddRange(0, i, i + 1);
        mesh.Clear();
        mesh.SetVertices(CollectionsMarshal.AsSpan(vertices));
        mesh.SetTriangles(CollectionsMarshal.AsSpan(triangles));
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        m_ViewMeshFilter.OrNull()?.RefreshBounds();
    }
}
