using System.Numerics;
using System.Runtime.CompilerServices;

namespace Client.Homeland;

/// <summary>
/// A rectangle of merged faces. It is laid out looking up, as a flat centre with a strip along each open edge. The strips lie in the same
/// plane; only their normals lean outward, which makes the edge look round.
/// </summary>
public readonly struct Zk_Voxel_Area
{
    public const float SIDE_WIDTH = 0.1f;
    public const float SQRT_2 = 0.707f;

    private readonly Zk_Voxel_Face m_Face;

    /// <summary>From the area's own frame into that of the block array.</summary>
    private readonly Matrix4x4 m_Placement;

    public Zk_Voxel_Area(Zk_Voxel_Face face, Zk_Voxel_Int3 min, Zk_Voxel_Int3 max, Zk_Voxel_Direction dir)
    {
        var size = max.ToVector3(1) - min.ToVector3();
        (SizeU, SizeV, var origin) = dir switch
        {
            Zk_Voxel_Direction.Up => (size.X, size.Z, new Vector3(0, size.Y, 0)),
            Zk_Voxel_Direction.Down => (size.X, size.Z, new Vector3(0, 0, size.Z)),
            Zk_Voxel_Direction.Left => (size.Z, size.Y, new Vector3(0, 0, size.Z)),
            Zk_Voxel_Direction.Right => (size.Z, size.Y, new Vector3(size.X, 0, 0)),
            Zk_Voxel_Direction.Front => (size.X, size.Y, new Vector3(size.X, 0, size.Z)),
            _ => (size.X, size.Y, Vector3.Zero),
        };
        m_Face = face;
        m_Placement = Zk_VoxelUtils.TurnOf(dir);
        m_Placement.Translation = origin + min.ToVector3();
    }

    public float SizeU { get; }
    public float SizeV { get; }

    /// <summary>Adds one to nine quads: the centre, the side strips, then the far and the near strip with their corners.</summary>
    public void AddTo(Zk_VoxelMesh mesh)
    {
        var (left, right) = (Stop.Start(!m_Face.adjacent_3), Stop.End(!m_Face.adjacent_4, SizeU));
        var (near, far) = (Stop.Start(!m_Face.adjacent_2), Stop.End(!m_Face.adjacent_1, SizeV));
        mesh.outlines.AddRange(PlaceOf(0, 0), PlaceOf(0, SizeV), PlaceOf(SizeU, SizeV), PlaceOf(SizeU, 0));
        AddRow(mesh, left, right, near, far);
        if (!m_Face.adjacent_1)
            AddRow(mesh, left, right, far, new Stop(SizeV, Lean: 1));
        if (!m_Face.adjacent_2)
            AddRow(mesh, left, right, new Stop(0, Lean: -1), near);
    }

    private void AddRow(Zk_VoxelMesh mesh, Stop left, Stop right, Stop near, Stop far)
    {
        AddQuad(mesh, left, right, near, far);
        if (!m_Face.adjacent_3)
            AddQuad(mesh, new Stop(0, Lean: -1), left, near, far);
        if (!m_Face.adjacent_4)
            AddQuad(mesh, right, new Stop(SizeU, Lean: 1), near, far);
    }

    private void AddQuad(Zk_VoxelMesh mesh, Stop left, Stop right, Stop near, Stop far)
    {
        AddCorner(mesh, left, near);
        AddCorner(mesh, left, far);
        AddCorner(mesh, right, far);
        AddCorner(mesh, right, near);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddCorner(Zk_VoxelMesh mesh, Stop u, Stop v)
    {
        var normal = (u.Lean, v.Lean) switch
        {
            (0, 0) => Vector3.UnitY,
            (0, _) or (_, 0) => new Vector3(u.Lean, 1, v.Lean) * SQRT_2,
            _ => new Vector3(u.Lean * SQRT_2, 0.5f, v.Lean * 0.5f),
        };
        mesh.verts.Add(PlaceOf(u.At, v.At));
        mesh.normals.Add(Vector3.TransformNormal(normal, m_Placement));
        mesh.uvs.Add(new Vector2(u.At, v.At));

        // Along u and square to the normal; v then runs against the cross product of the two.
        var tangent = u.Lean == 0 ? Vector3.UnitX : Vector3.Normalize(Vector3.UnitX - normal * normal.X);
        mesh.tangents.Add(new Vector4(Vector3.TransformNormal(tangent, m_Placement), -1));
    }

    private Vector3 PlaceOf(float u, float v) => Vector3.Transform(new Vector3(u, 0, v), m_Placement);

    /// <summary>A line across the area at which quads meet, and to which side the normals lean there.</summary>
    private readonly record struct Stop(float At, int Lean = 0)
    {
        public static Stop Start(bool isOpen) => new(isOpen ? SIDE_WIDTH : 0);

        public static Stop End(bool isOpen, float size) => new(isOpen ? size - SIDE_WIDTH : size);
    }
}
