/*
 * Hands constants and calculations through to Zk_Utils, so a tolerance changed there changes here
 * too. Only RandomInt keeps state, in a table separate from the one in Zk_Utils.
 */
using System.Numerics;

namespace Client.Core;

/// <summary>The older name of a part of <see cref="Zk_Utils"/>, with a random number walk of its own.</summary>
public static class MathfUtils
{
    public const float EPSILON = Zk_Utils.EPSILON;
    public const float C_FLOAT_MIN_VALUE = Zk_Utils.C_FLOAT_MIN_VALUE;
    public const float PI = Zk_Utils.PI;
    public const float TWO_PI = Zk_Utils.TWO_PI;
    public const float HALF_PI = Zk_Utils.HALF_PI;
    public const float ONE_HALF_PI = Zk_Utils.ONE_HALF_PI;
    public const int PI_ANGLE = Zk_Utils.PI_ANGLE;
    public const int TWO_PI_ANGLE = Zk_Utils.TWO_PI_ANGLE;
    public const int HALF_PI_ANGLE = Zk_Utils.HALF_PI_ANGLE;
    public const int ONE_HALF_PI_ANGLE = Zk_Utils.ONE_HALF_PI_ANGLE;

    private static readonly RandomTable s_Random = new();

    public static int RandomInt(int range) => s_Random.Next(range);

    public static int Clamp(int sou, int min, int max) => Zk_Utils.Clamp(sou, min, max);

    /// <summary>
    /// Adds 0.42 of the shorter side to the longer, without a root: sides of 3 and 4 give 5.26, not
    /// 5.
    /// </summary>
    public static float fastApproxDistance(float p1x, float p1y, float p2x, float p2y) => Zk_Utils.fastApproxDistance(p1x, p1y, p2x, p2y);

    public static float fastApproxDeltaDistance(float deltax, float deltay) => Zk_Utils.fastApproxDeltaDistance(deltax, deltay);

    /// <summary>
    /// From 16 upwards neighbouring floats lie further apart than EPSILON, so there only equal
    /// values pass.
    /// </summary>
    public static bool Approximately(float a, float b) => Zk_Utils.Approximately(a, b);

    /// <summary>
    /// For offsets of 3 in x and 4 in z this gives 4, where GetDistance gives 5.
    /// </summary>
    public static float GetDistanceEx(Vector3 pos1, Vector3 pos2) => Zk_Utils.GetDistanceEx(pos1, pos2);

    public static float GetDistance(Vector3 pos1, Vector3 pos2) => Zk_Utils.GetDistance(pos1, pos2);

    public static bool IsXZEqual(Vector3 pos1, Vector3 pos2) => Zk_Utils.IsXZEqual(pos1, pos2);

    /// <summary>
    /// Height counts here, unlike in IsXZEqual.
    /// </summary>
    public static bool IsEqualEx(Vector3 pos1, Vector3 pos2) => Zk_Utils.IsEqualEx(pos1, pos2);
}
