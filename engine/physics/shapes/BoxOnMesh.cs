using System.Numerics;

namespace Engine.Physics;

/// <summary>Finds the first triangle that a moving box hits on its front side.</summary>
internal ref struct BoxOnMesh : ITriangleVisitor
{
    private readonly Vector3 _half, _along;
    private readonly Matrix4x4 _toBox;
    private readonly MeshCorners _corners;

    private Vector3 _normal;
    private bool _hit, _startedTouching;

    private BoxOnMesh(Vector3 half, Vector3 along, Matrix4x4 toBox, Vector3 scale)
    {
        (_half, _along, _toBox) = (half, along, toBox);
        _corners = new MeshCorners(scale);
    }

    public static bool Sweep(in PlacedShape mesh, Vector3 centre, Vector3 half, Quaternion rotation, Vector3 direction, ref float length, out Vector3 normal)
    {
        Vector3 start = mesh.ToLocal(centre), scale = mesh.Size;
        Quaternion turn = Quaternion.Conjugate(mesh.Rotation) * rotation, back = Quaternion.Conjugate(turn);
        Vector3 reach = new Box(-half, half).Placed(Vector3.Zero, turn).Max;
        var line = new SweepLine(start / scale, mesh.DirectionToLocal(direction) / scale, reach / Vector3.Abs(scale));

        Matrix4x4 toBox = Matrix4x4.CreateTranslation(-start) * Matrix4x4.CreateFromQuaternion(back);
        var visitor = new BoxOnMesh(half, Vector3.Transform(direction, Quaternion.Conjugate(rotation)), toBox, scale);
        float nearest = length;
        mesh.Triangles!.Sweep(in line, ref visitor, ref nearest);

        normal = default;
        if (!visitor._hit || visitor._startedTouching)
            return false;
        length = nearest;
        normal = Vector3.Transform(Vector3.Normalize(visitor._normal), rotation);
        return true;
    }

    public bool Visit(in TriangleTree.Triangle triangle, ref float length)
    {
        _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
        a = Vector3.Transform(a, _toBox);
        b = Vector3.Transform(b, _toBox);
        c = Vector3.Transform(c, _toBox);
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), _along) > 0 || !AxisSweep.Triangle(_half, _along, a, b, c, out AxisSweep sweep) || sweep.Enter > length)
            return true;

        if (sweep.Enter < 0)
        {
            _startedTouching = true;
            return false;
        }

        length = sweep.Enter;
        _normal = sweep.Normal;
        _hit = true;
        return true;
    }
}
