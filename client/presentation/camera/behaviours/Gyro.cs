using System.Numerics;
using Engine.Device;

namespace Client.Presentation;

/// <summary>Tilts its object by a small, fixed share of how the device is held.</summary>
public sealed class Gyro : Component
{
    private const float lowPassFilterFactor = 0.02f;
    private const float SecondsBetweenReadings = 0.1f;

    protected override void OnStarted() => (Gyroscope.Enabled, Gyroscope.Interval) = (true, SecondsBetweenReadings);

    protected override void OnUpdate() => Transform.LocalRotation = Rotations.Slerp(Quaternion.Identity, Gyroscope.Attitude, lowPassFilterFactor);
}
