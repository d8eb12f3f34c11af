using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Physics;

/// <summary>A box with edges parallel to the axes, given by its two corners. It is used as the bounds of shapes, triangles and tree nodes.</summary>
internal struct Box(Vector3 min, Vector3 max)
{
    public Vector3 Min = min;
    public Vector3 Max = max;

    public static readonly Box Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public readonly Vector3 Centre => (Min + Max) * 0.5f;
    public readonly Vector3 Size => Max - Min;

    /// <summary>Half the surface area. It is proportional to the probability that a random line hits the box.</summary>
    public readonly float HalfArea
    {
        get
        {
            Vector3 size = Max - Min;
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public static Box Around(Vector3 a, Vector3 b) => new(Vector3.Min(a, b), Vector3.Max(a, b));

    public static Box Around(Vector3 a, Vector3 b, Vector3 c) =>
        new(Vector3.Min(Vector3.Min(a, b), c), Vector3.Max(Vector3.Max(a, b), c));

    public readonly Box Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    public readonly Box Joined(in Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool Touches(in Box other) =>
        Vector3.LessThanOrEqualAll(Min, other.Max) && Vector3.GreaterThanOrEqualAll(Max, other.Min);

    public readonly bool Contains(in Box other) =>
        Vector3.LessThanOrEqualAll(Min, other.Min) && Vector3.GreaterThanOrEqualAll(Max, other.Max);

    /// <summary>The bounds of this box after rotating and moving it.</summary>
    public readonly Box Placed(Vector3 position, Quaternion rotation)
    {
        Vector3 half = Size * 0.5f;
        Matrix4x4 m = Matrix4x4.CreateFromQuaternion(rotation);
        Vector3 reach = Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * half.X
                      + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * half.Y
                      + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * half.Z;
        Vector3 centre = position + Vector3.Transform(Centre, rotation);
        return new Box(centre - reach, centre + reach);
    }
}
