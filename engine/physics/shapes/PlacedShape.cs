using System.Numerics;

namespace Engine.Physics;

internal enum ShapeKind : byte
{
    None,
    Round,
    Box,
    Mesh,
}

/// <summary>The shape of a collider in world coordinates: a segment with a radius (for spheres and capsules), a rotated box, or a mesh.</summary>
internal struct PlacedShape
{
    public ShapeKind Kind;
    public Box Bounds;

    /// <summary>For round shapes: the ends of the inner segment. For a sphere both are the same.</summary>
    public Vector3 From, To;
    public float Radius;

    /// <summary>For boxes and meshes: position and rotation.</summary>
    public Vector3 Position;
    public Quaternion Rotation;

    /// <summary>Half the size of a box, or the scale of a mesh.</summary>
    public Vector3 Size;
    public TriangleTree? Triangles;

    public static PlacedShape Capsule(Vector3 from, Vector3 to, float radius) => new()
    {
        Kind = ShapeKind.Round,
        From = from,
        To = to,
        Radius = radius,
        Rotation = Quaternion.Identity,
        Bounds = Box.Around(from, to).Grown(radius),
    };

    public static PlacedShape Ball(Vector3 centre, float radius) => Capsule(centre, centre, radius);

    public static PlacedShape TurnedBox(Vector3 centre, Vector3 half, Quaternion rotation) => new()
    {
        Kind = ShapeKind.Box,
        Position = centre,
        Rotation = rotation,
        Size = half,
        Bounds = new Box(-half, half).Placed(centre, rotation),
    };

    public static PlacedShape Mesh(TriangleTree triangles, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        scale = new Vector3(NotFlat(scale.X), NotFlat(scale.Y), NotFlat(scale.Z));
        return new PlacedShape
        {
            Kind = triangles.Count == 0 ? ShapeKind.None : ShapeKind.Mesh,
            Position = position,
            Rotation = rotation,
            Size = scale,
            Triangles = triangles,
            Bounds = triangles.Count == 0 ? new Box(position, position)
                : Box.Around(triangles.Bounds.Min * scale, triangles.Bounds.Max * scale).Placed(position, rotation),
        };
    }

    // A scale of 0 is replaced by a very small one, because coordinates are divided by the scale.
    private static float NotFlat(float scale) => MathF.Abs(scale) >= 1e-5f ? scale : scale < 0 ? -1e-5f : 1e-5f;

    public readonly Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));

    public readonly Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Rotation));
}
