using System.Numerics;

namespace Engine.Device;

/// <summary>How the device is held. A desktop lies still.</summary>
public static class Gyroscope
{
    public static bool Enabled { get; set; }

    /// <summary>Wanted seconds between two readings.</summary>
    public static float Interval { get; set; } = 1 / 60f;

    public static Quaternion Attitude => Quaternion.Identity;
}
