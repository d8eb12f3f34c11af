/*
 * Moves a shape into a mesh's coordinates and lets the triangle tree hand nearby triangles to
 * Visit, which sets the flag that Test reads at the end.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>Tests whether a sphere, capsule or box touches any triangle of a mesh.</summary>
internal ref struct TouchingMesh : ITriangleVisitor
{
    private readonly PlacedShape _shape;
    private readonly MeshCorners _corners;
    private bool _touching;

    private TouchingMesh(in PlacedShape shape, Vector3 scale)
    {
        _shape = shape;
        _corners = new MeshCorners(scale);
    }

    public static bool Test(in PlacedShape shape, in PlacedShape mesh)
    {
        // The shape is converted to the mesh's coordinates, without its scale.
        PlacedShape moved = shape.Kind == ShapeKind.Round
            ? PlacedShape.Capsule(mesh.ToLocal(shape.From), mesh.ToLocal(shape.To), shape.Radius)
            : PlacedShape.TurnedBox(mesh.ToLocal(shape.Position), shape.Size, Quaternion.Conjugate(mesh.Rotation) * shape.Rotation);

        var visitor = new TouchingMesh(in moved, mesh.Size);
        // The tree is searched in unscaled coordinates, so the bounds are divided by the mesh's
        // size: with size 2, bounds from 2 to 6 search from 1 to 3. The visitor goes by reference,
        // otherwise the flag would be set on a copy.
        mesh.Triangles!.Visit(Box.Around(moved.Bounds.Min / mesh.Size, moved.Bounds.Max / mesh.Size), ref visitor);
        return visitor._touching;
    }

    public bool Visit(in TriangleTree.Triangle triangle, ref float length)
    {
        _corners.Get(in triangle, out Vector3 a, out Vector3 b, out Vector3 c);
        if (_shape.Kind == ShapeKind.Round)
        {
            var (own, surface) = Distances.SegmentToTriangle(_shape.From, _shape.To, a, b, c);
            _touching = Vector3.DistanceSquared(own, surface) <= _shape.Radius * _shape.Radius;
        }
        else
            _touching = AxisSweep.Triangle(_shape.Size, Vector3.Zero, _shape.ToLocal(a), _shape.ToLocal(b), _shape.ToLocal(c), out _);
        // False ends the search, so a later triangle can't overwrite a touch that was found.
        return !_touching;
    }
}
