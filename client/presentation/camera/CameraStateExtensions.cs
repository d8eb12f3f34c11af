using System.Numerics;

namespace Client.Presentation;

/// <summary>Calculations for all cameras that circle around a point.</summary>
public static class CameraStateExtensions
{
    /// <summary>Removes whole turns from an angle beyond ±360 degrees, then clamps it to the limits.</summary>
    public static float ClampAngleVal(float angle, float min, float max)
    {
        if (MathF.Abs(angle) > 360)
            angle = angle % 360 == 0 ? MathF.CopySign(360, angle) : angle % 360;
        return Hold(angle, min, max);
    }

    /// <summary>Returns the same angle as a value between −180 and 180 degrees.</summary>
    internal static float Signed(float angle) => (angle % 360) switch
    {
        < -180 and var rest => rest + 360,
        > 180 and var rest => rest - 360,
        var rest => rest,
    };

    /// <summary>Clamps a value to limits that come from content. If the lower limit is above the upper one, this doesn't throw.</summary>
    internal static float Hold(float value, float min, float max) => value < min ? min : MathF.Min(value, max);

    /// <summary>Returns the direction from a pivot to the camera that looks at it with these angles. Its length is 1.</summary>
    internal static Vector3 Backward(float pitch, float yaw) => Vector3.Transform(-Vector3.UnitZ, Rotations.FromEuler(pitch, yaw, 0)).Normalized();
}
