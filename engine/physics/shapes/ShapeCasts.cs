/*
 * Tests a moving ray, sphere or box against one placed shape, and two resting shapes for overlap,
 * choosing the calculation by the shape's kind. Casts move the problem into a frame where one side
 * is simple, such as the box's own axes, and turn the normal back to world coordinates at the end.
 * Rotations keep lengths, so distances need no conversion. The length passed in is the limit of
 * the movement and becomes the distance of the hit, so a caller can pass the same variable for one
 * shape after another to find the nearest. Directions must have length 1.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>Moves rays, spheres and boxes against a single shape. If they already touch it at the start, it isn't hit.</summary>
internal static class ShapeCasts
{
    /// <summary>Moves a sphere, or a ray when the radius is 0. On a hit, <paramref name="length"/> is reduced.</summary>
    public static bool Ball(in PlacedShape shape, Vector3 origin, Vector3 direction, float radius, ref float length, out Vector3 normal)
    {
        normal = default;
        return shape.Kind switch
        {
            ShapeKind.Round => OnRound(in shape, origin, direction, radius, ref length, out normal),
            ShapeKind.Box => OnBox(in shape, origin, direction, radius, ref length, out normal),
            ShapeKind.Mesh => OnMesh(in shape, origin, direction, radius, ref length, out normal),
            _ => false,
        };
    }

    private static bool OnRound(in PlacedShape shape, Vector3 origin, Vector3 direction, float radius, ref float length, out Vector3 normal)
    {
        normal = default;
        float reach = radius + shape.Radius;
        // The moving sphere becomes a point and the shape grows by its radius. A sphere of radius
        // 0.5 that starts 5 from the centre of a ball of radius 1 and moves straight at it has a
        // reach of 1.5 and hits at 3.5.
        if (Vector3.DistanceSquared(origin, Distances.OnSegment(origin, shape.From, shape.To)) < reach * reach
            || !PointSweeps.Capsule(origin, direction, shape.From, shape.To, reach, out float distance) || distance > length)
            return false;

        length = distance;
        Vector3 at = origin + direction * distance;
        normal = PointSweeps.NormalAt(at, Distances.OnSegment(at, shape.From, shape.To), direction);
        return true;
    }

    private static bool OnBox(in PlacedShape shape, Vector3 origin, Vector3 direction, float radius, ref float length, out Vector3 normal)
    {
        normal = default;
        Vector3 start = shape.ToLocal(origin);
        Vector3 nearest = Vector3.Clamp(start, -shape.Size, shape.Size);
        // An unchanged point after clamping means that the centre is in the box. This needs its
        // own test, because for a ray the comparison with a radius of 0 is false at a distance of
        // 0.
        if (nearest == start || Vector3.DistanceSquared(nearest, start) < radius * radius
            || !PointSweeps.RoundedBox(start, shape.DirectionToLocal(direction), shape.Size, radius, out float distance, out Vector3 side) || distance > length)
            return false;

        length = distance;
        normal = Vector3.Transform(side, shape.Rotation);
        return true;
    }

    private static bool OnMesh(in PlacedShape shape, Vector3 origin, Vector3 direction, float radius, ref float length, out Vector3 normal)
    {
        normal = default;
        Vector3 start = shape.ToLocal(origin), along = shape.DirectionToLocal(direction), scale = shape.Size;
        // The tree holds unscaled triangles, so the line is divided by the scale while the
        // visitors scale the corners instead. Start and direction are divided alike, so the same
        // distance describes the same place in both spaces: with a scale of 2, a distance of 3 is
        // 1.5 units along in the tree. The radius uses the absolute scale, because mirrored meshes
        // have negative factors. PlacedShape.Mesh keeps the scale away from 0.
        var line = new SweepLine(start / scale, along / scale, new Vector3(radius) / Vector3.Abs(scale));
        // The search shortens this copy, so the caller's length stays unchanged when there is no
        // hit or the ball already touches the mesh.
        float nearest = length;

        if (radius <= 0)
        {
            var ray = new RayOnMesh(start, along, scale);
            shape.Triangles!.Sweep(in line, ref ray, ref nearest);
            if (ray.Triangle < 0)
                return false;
            // The ray visitor stores the plain cross product, whose length depends on the
            // triangle's size, so it is normalized here.
            normal = Vector3.Transform(Vector3.Normalize(ray.Normal), shape.Rotation);
        }
        else
        {
            var ball = new BallOnMesh(start, along, radius, scale);
            shape.Triangles!.Sweep(in line, ref ball, ref nearest);
            if (ball.Triangle < 0 || ball.StartedTouching)
                return false;
            normal = Vector3.Transform(ball.Normal, shape.Rotation);
        }
        length = nearest;
        return true;
    }

    /// <summary>Moves a rotated box. Its rotation doesn't change.</summary>
    public static bool TurnedBox(in PlacedShape shape, Vector3 centre, Vector3 half, Quaternion rotation, Vector3 direction, ref float length, out Vector3 normal)
    {
        normal = default;
        // Turns world directions into the frame of the moving box, where its sides are parallel to
        // the axes.
        Quaternion back = Quaternion.Conjugate(rotation);
        Vector3 along = Vector3.Transform(direction, back);

        switch (shape.Kind)
        {
            case ShapeKind.Box:
                if (!AxisSweep.Box(half, along, Vector3.Transform(shape.Position - centre, back), back * shape.Rotation, shape.Size, out AxisSweep sweep)
                    || sweep.Enter < 0 || sweep.Enter > length)
                    return false;
                length = sweep.Enter;
                normal = Vector3.Transform(Vector3.Normalize(sweep.Normal), rotation);
                return true;

            case ShapeKind.Round:
                // The movement is reversed: the capsule moves against the box.
                var box = PlacedShape.TurnedBox(centre, half, rotation);
                // Only the relative movement counts, so the distance is the same when reversed,
                // but the normal then points away from the moving box and has to be negated. The
                // overlap test comes first, so that contact at the start isn't reported as a hit.
                if (Overlaps(in box, in shape) || !BoxFaces.Sweep(in box, (shape.From + shape.To) * 0.5f, -direction, (shape.To - shape.From) * 0.5f, shape.Radius, ref length, out normal))
                    return false;
                normal = -normal;
                return true;

            case ShapeKind.Mesh:
                return BoxOnMesh.Sweep(in shape, centre, half, rotation, direction, ref length, out normal);

            default:
                return false;
        }
    }

    /// <summary>Returns true when two shapes overlap. Two meshes never overlap, because they have no inside.</summary>
    public static bool Overlaps(in PlacedShape a, in PlacedShape b)
    {
        if (a.Kind == ShapeKind.None || b.Kind == ShapeKind.None || !a.Bounds.Touches(b.Bounds))
            return false;
        // Sorts the pair by the order of ShapeKind, so the cases below need only one order of each
        // pair. Changing the enum's order would break them.
        if (a.Kind > b.Kind)
            return Overlaps(in b, in a);

        switch (a.Kind, b.Kind)
        {
            case (ShapeKind.Round, ShapeKind.Round):
                var (onA, onB) = Distances.BetweenSegments(a.From, a.To, b.From, b.To);
                float reach = a.Radius + b.Radius;
                // Shapes that just touch count as overlapping here, while OnRound rejects only a
                // start that is closer than the reach.
                return Vector3.DistanceSquared(onA, onB) <= reach * reach;

            case (ShapeKind.Round, ShapeKind.Box):
                return Distances.SegmentToBoxSquared(b.ToLocal(a.From), b.ToLocal(a.To), b.Size) <= a.Radius * a.Radius;

            case (ShapeKind.Box, ShapeKind.Box):
                Quaternion back = Quaternion.Conjugate(a.Rotation);
                // Uses the box sweep with no movement, in the frame of a, and needs only its yes
                // or no.
                return AxisSweep.Box(a.Size, Vector3.Zero, a.ToLocal(b.Position), back * b.Rotation, b.Size, out _);

            case (ShapeKind.Round or ShapeKind.Box, ShapeKind.Mesh):
                return TouchingMesh.Test(in a, in b);

            default:
                return false;
        }
    }
}
