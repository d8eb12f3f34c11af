/*
 * Bridges the scene's geometry and Jitter in two ways. Shapes that belong to a body become Jitter
 * shapes plus a separate centre and rotation, since Jitter's own shapes are centred and upright.
 * Solids of the scene stay as they are and are wrapped as support maps, which BodyContacts hands
 * to the narrow phase together with a body's shape. The wrappers answer in world coordinates, so
 * the contact points come out in world coordinates too.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>Converts shapes and vectors to those of the physics library.</summary>
internal static class BodyShapes
{
    public static JVector ToJitter(this Vector3 v) => new(v.X, v.Y, v.Z);

    public static JQuaternion ToJitter(this Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    public static Vector3 ToVector(this JVector v) => new(v.X, v.Y, v.Z);

    public static Quaternion ToQuaternion(this JQuaternion q) => new(q.X, q.Y, q.Z, q.W);

    /// <summary>
    /// Returns the shape, and the position and rotation of its centre. Meshes can't be part of a body, because they have no inside.
    /// </summary>
    public static (RigidBodyShape Shape, Vector3 Place, Quaternion Turn)? Of(in PlacedShape shape)
    {
        switch (shape.Kind)
        {
            case ShapeKind.Box:
                // Size holds half extents, but BoxShape takes whole edge lengths. The lower limit
                // keeps a flat box from having no volume.
                Vector3 size = Vector3.Max(shape.Size * 2, new Vector3(1e-3f));
                return (new BoxShape(size.ToJitter()), shape.Position, shape.Rotation);

            case ShapeKind.Round:
                Vector3 axis = shape.To - shape.From, middle = (shape.From + shape.To) * 0.5f;
                float length = axis.Length(), radius = MathF.Max(shape.Radius, 1e-3f);
                // The length runs between the centres of the round ends, without the radii. When
                // they nearly coincide, the axis has no usable direction, so a sphere is used.
                return length < 1e-4f
                    ? (new SphereShape(radius), middle, Quaternion.Identity)
                    : (new CapsuleShape(radius, length), middle, FromUp(axis / length));

            default:
                return null;
        }
    }

    /// <summary>
    /// Jitter's capsules stand along Y, so this gives the shortest rotation from Y to a unit
    /// direction. For (1, 0, 0), the cross product is (0, 0, -1) and w is 1, which normalizes to a
    /// quarter turn about Z. Straight down, both parts vanish and can't be normalized, hence the
    /// fixed half turn.
    /// </summary>
    private static Quaternion FromUp(Vector3 direction)
    {
        float cosine = direction.Y;
        return cosine < -0.9999f
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI)
            : Quaternion.Normalize(new Quaternion(Vector3.Cross(Vector3.UnitY, direction), 1 + cosine));
    }
}

/// <summary>A triangle of the scene with which bodies collide.</summary>
internal readonly struct SolidTriangle(Vector3 a, Vector3 b, Vector3 c) : ISupportMappable
{
    /// <summary>
    /// The farthest point of a triangle is always a corner; on a tie, the earlier corner wins.
    /// </summary>
    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction.ToVector();
        float atA = Vector3.Dot(a, way), atB = Vector3.Dot(b, way), atC = Vector3.Dot(c, way);
        result = (atA >= atB && atA >= atC ? a : atB >= atC ? b : c).ToJitter();
    }

    public void GetCenter(out JVector point) => point = ((a + b + c) / 3).ToJitter();
}

/// <summary>A box, sphere or capsule of the scene with which bodies collide.</summary>
internal readonly struct SolidShape(PlacedShape shape) : ISupportMappable
{
    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction.ToVector();
        if (shape.Kind == ShapeKind.Round)
        {
            Vector3 end = Vector3.Dot(shape.To - shape.From, way) > 0 ? shape.To : shape.From;
            // The direction may have any length, so it is normalized before the radius is applied.
            result = (end + way.Normalized() * shape.Radius).ToJitter();
            return;
        }
        Vector3 own = shape.DirectionToLocal(way);
        // Each axis takes the side to which the direction points: with Size (1, 2, 3) and
        // direction (0.5, -0.1, 0), the corner is (1, -2, 3).
        var corner = new Vector3(MathF.CopySign(shape.Size.X, own.X), MathF.CopySign(shape.Size.Y, own.Y), MathF.CopySign(shape.Size.Z, own.Z));
        result = (shape.Position + Vector3.Transform(corner, shape.Rotation)).ToJitter();
    }

    public void GetCenter(out JVector point) =>
        point = (shape.Kind == ShapeKind.Round ? (shape.From + shape.To) * 0.5f : shape.Position).ToJitter();
}
