/*
 * Unpacks rotations from a binary stream and converts between positions, quaternions and matrices.
 * The helpers keep no state between calls, but ReadCompressedRotation moves the reader on by one
 * byte or by seven, depending on the selector.
 */
using System.Numerics;

namespace Client.Cinema;

/// <summary>The rotations and matrices of motion capture. Matrices keep their axes and their translation in rows, as everywhere in the engine.</summary>
public static class EM
{
    public const float FLOAT_PRECISION_MULT = 10000;
    private const int FirstUnitSelector = 4, LastUnitSelector = 7;

    public static bool r_z = true;
    /// <summary>
    /// Exchanges Y and Z and is its own inverse, so applying it twice changes nothing.
    /// </summary>
    public static readonly Matrix4x4 swapYZ = new(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 1);
    public static readonly Matrix4x4 invertZM = Matrix4x4.CreateScale(1, 1, -1);
    public static readonly Matrix4x4 invertYM = Matrix4x4.CreateScale(1, -1, 1);

    /// <summary>A selector says which component is 1, or which is left out of the three that follow.</summary>
    public static Quaternion ReadCompressedRotation(BinaryReader reader)
    {
        int selector = reader.ReadByte();
        // These selectors are the whole rotation, with no shorts after them: 7 sets w to 1, the
        // identity. Reading on here would shift everything that follows in the stream.
        if (selector is >= FirstUnitSelector and <= LastUnitSelector)
            return Vector4.Zero.WithElement(selector - FirstUnitSelector, 1).AsQuaternion();

        var stored = new Vector3(reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16()) / FLOAT_PRECISION_MULT;
        // A unit quaternion's fourth component follows from the other three: 6000, 0, 0 is stored
        // as 0.6, 0, 0 and leaves 0.8. The lower bound keeps rounding from producing the root of a
        // negative number.
        float missing = MathF.Sqrt(Math.Max(1 - stored.LengthSquared(), 0));
        stored = stored.ClampLength(1);
        return selector switch
        {
            0 => new Quaternion(missing, stored.X, stored.Y, stored.Z),
            1 => new Quaternion(stored.X, missing, stored.Y, stored.Z),
            2 => new Quaternion(stored.X, stored.Y, missing, stored.Z),
            _ => new Quaternion(stored, missing),
        };
    }

    /// <summary>Of length 1, with w never negative.</summary>
    public static Quaternion QuatNorm(Quaternion q) => q.LengthSquared() < 1e-6f ? Quaternion.Identity : Quaternion.Normalize(q.W < 0 ? -q : q);

    /// <summary>
    /// Normalizes first, because the conversion to a matrix takes a quaternion of length 1 for
    /// granted.
    /// </summary>
    public static Matrix4x4 FromPQ(Vector3 p, Quaternion q) => Q2M(QuatNorm(q)) with { Translation = p };

    public static Vector3 ExtractTranslationFromMatrix(Matrix4x4 matrix) => matrix.Translation;

    public static Quaternion ExtractRotationFromMatrix(Matrix4x4 matrix) => Rotations.Look(matrix.Z.AsVector3(), matrix.Y.AsVector3());

    /// <summary>
    /// Row lengths can't be negative, so a mirrored axis is lost: invertZM gives 1, 1, 1.
    /// </summary>
    public static Vector3 ExtractScaleFromMatrix(Matrix4x4 matrix) => new(matrix.X.Length(), matrix.Y.Length(), matrix.Z.Length());

    public static Matrix4x4 Q2M(Quaternion q) => Matrix4x4.CreateFromQuaternion(q);

    public static Quaternion M2Q(Matrix4x4 matrix) => Quaternion.CreateFromRotationMatrix(matrix);
}
