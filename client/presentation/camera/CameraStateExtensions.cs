using System.Numerics;

namespace Client.Presentation;

/// <summary>Arithmetic that all the orbiting cameras share.</summary>
public static class CameraStateExtensions
{
    /// <summary>Takes whole turns off an angle beyond ±360, then holds it within the limits.</summary>
    public static float ClampAngleVal(float angle, float min, float max)
    {
        if (MathF.Abs(angle) > 360)
            angle = angle % 360 == 0 ? MathF.CopySign(360, angle) : angle % 360;
        return Hold(angle, min, max);
    }

    /// <summary>The same direction within −180..180.</summary>
    internal static float Signed(float angle) => (angle % 360) switch
    {
        < -180 and var rest => rest + 360,
        > 180 and var rest => rest - 360,
        var rest => rest,
    };

    /// <summary>Clamps a value to limits that come from content. If the lower limit is above the upper one, this doesn't throw.</summary>
    internal static float Hold(float value, float min, float max) => value < min ? min : MathF.Min(value, max);

    /// <summary>The unit vector from a pivot to a camera that looks at it with these angles.</summary>
    internal static Vector3 Backward(float pitch, float yaw) => Vector3.Transform(-Vector3.UnitZ, Rotations.FromEuler(pitch, yaw, 0)).Normalized();
}
