using System.Numerics;

namespace Client.Core;

/// <summary>Distances in the ground plane, tolerant comparisons, angles and directions, and ground heights. Main thread only.</summary>
public static partial class Zk_Utils
{
    public const float EPSILON = 0.000001f;
    public const float C_FLOAT_MIN_VALUE = 0.0001f;
    public const float C_FLOAT_ROUGH_MIN_VALUE = 1;
    public const float PI = MathF.PI;
    public const float TWO_PI = 2 * MathF.PI;
    public const float HALF_PI = MathF.PI / 2;
    public const float ONE_HALF_PI = 1.5f * MathF.PI;
    public const int PI_ANGLE = 180;
    public const int TWO_PI_ANGLE = 360;
    public const int HALF_PI_ANGLE = 90;
    public const int ONE_HALF_PI_ANGLE = 270;

    private static readonly RandomTable s_Random = new();

    public static int RandomInt(int range) => s_Random.Next(range);

    /// <summary>The lower end wins when the ends are the wrong way round.</summary>
    public static int Clamp(int sou, int min, int max) => sou < min ? min : sou > max ? max : sou;

    public static float fastApproxDistance(float p1x, float p1y, float p2x, float p2y) => fastApproxDeltaDistance(p1x - p2x, p1y - p2y);

    public static float fastApproxDeltaDistance(float deltax, float deltay)
    {
        float a = MathF.Abs(deltax), b = MathF.Abs(deltay);
        return MathF.Max(a, b) + 0.42f * MathF.Min(a, b);
    }

    public static bool Approximately(float a, float b) => MathF.Abs(a - b) < EPSILON;

    /// <summary>The larger of the distances along x and z.</summary>
    public static float GetDistanceEx(Vector3 pos1, Vector3 pos2) => MathF.Max(MathF.Abs(pos1.X - pos2.X), MathF.Abs(pos1.Z - pos2.Z));

    /// <summary>In the ground plane: height does not count.</summary>
    public static float GetDistance(Vector3 pos1, Vector3 pos2) => Vector2.Distance(pos1.XZ(), pos2.XZ());

    public static bool IsXZEqual(Vector3 pos1, Vector3 pos2) => GetDistanceEx(pos1, pos2) < C_FLOAT_MIN_VALUE;

    public static bool IsXZEqualRough(Vector3 pos1, Vector3 pos2) => GetDistanceEx(pos1, pos2) < C_FLOAT_ROUGH_MIN_VALUE;

    public static bool IsEqualEx(Vector3 pos1, Vector3 pos2) => AreWithin(pos1, pos2, C_FLOAT_MIN_VALUE);

    public static bool Vector3Equal(Vector3 src, Vector3 dest) => AreWithin(src, dest, 0.001f);

    public static bool Vector3EqualRejectY(Vector3 src, Vector3 dest) => GetDistanceEx(src, dest) <= 0.001f;

    public static bool floatEqual(float src, float dest) => MathF.Abs(src - dest) <= 0.0001f;

    /// <summary>A direction in the ground plane, turned by 45 degrees.</summary>
    public static Vector3 RotatePos(Vector3 dir, bool isPositive)
    {
        const float Cosine = 0.707f;
        float sine = isPositive ? Cosine : -Cosine;
        return new Vector3(dir.X * Cosine - dir.Z * sine, 0, dir.Z * Cosine + dir.X * sine);
    }

    public static Vector3 RadianToVector3(float radian) => new(MathF.Cos(radian), 0, MathF.Sin(radian));

    /// <summary>Radians from the x axis towards the z axis, from 0 up to a full turn.</summary>
    public static float Vector3ToAngle(Vector3 v)
    {
        // The angle is tested and not z: for a z of -0, which a negated direction may have, the angle is -π.
        float angle = MathF.Atan2(v.Z, v.X);
        return angle < 0 ? angle + TWO_PI : angle;
    }

    /// <summary>Where a rotation looks in the ground plane; 0 when it looks straight up or down.</summary>
    public static float GetRotationAngle(Quaternion quaternion)
    {
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, quaternion).WithY(0);
        return forward.Length() > 0.00001f ? Vector3ToAngle(forward) : 0;
    }

    public static Vector3 Str2Vec3(string? message) => CfgUtils.Str2Vec3(message);

    public static Color32 str2Color(string? message) => CfgUtils.str2Color(message);

    private static bool AreWithin(Vector3 a, Vector3 b, float tolerance)
    {
        Vector3 difference = Vector3.Abs(a - b);
        return difference.X <= tolerance && difference.Y <= tolerance && difference.Z <= tolerance;
    }
}
