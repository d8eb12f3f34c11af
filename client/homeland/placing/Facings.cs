using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>The four directions in which things are placed.</summary>
public static class Facings
{
    public static bool IsKnown(this EDirectionType dir) => dir is >= EDirectionType.EDirection_PositiveX and <= EDirectionType.EDirection_NegativeZ;

    public static bool IsAlongX(this EDirectionType dir) => dir is EDirectionType.EDirection_PositiveX or EDirectionType.EDirection_NegativeX;

    /// <summary>Turns what looks along +z to look this way.</summary>
    public static Quaternion ToRotation(this EDirectionType dir) => Rotations.FromEuler(0, 90 - 90 * (int)dir, 0);

    /// <summary>The direction nearest to an angle of 0 to 2 pi, from +x towards +z.</summary>
    public static EDirectionType Nearest(float radians) => (EDirectionType)((int)(radians / Zk_Utils.HALF_PI + 0.5f) % 4);

    /// <summary>The size along the world's axes of something whose width lies along its facing.</summary>
    public static Vector3 Turn(this EDirectionType dir, float length, float width, float height)
        => dir.IsAlongX() ? new(width, height, length) : new(length, height, width);
}
