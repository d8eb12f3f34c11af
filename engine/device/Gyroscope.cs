using System.Numerics;

namespace Engine.Device;

/// <summary>The orientation of the device. A desktop computer always has the same.</summary>
public static class Gyroscope
{
    public static bool Enabled { get; set; }

    /// <summary>The requested time between two readings, in seconds.</summary>
    public static float Interval { get; set; } = 1 / 60f;

    public static Quaternion Attitude => Quaternion.Identity;
}
