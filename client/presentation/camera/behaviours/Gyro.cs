using System.Numerics;
using Engine.Device;

namespace Client.Presentation;

/// <summary>Turns this object by a small part of the angle at which the player holds the device.</summary>
public sealed class Gyro : Component
{
    private const float lowPassFilterFactor = 0.02f;
    private const float SecondsBetweenReadings = 0.1f;

    protected override void OnStarted() => (Gyroscope.Enabled, Gyroscope.Interval) = (true, SecondsBetweenReadings);

    protected override void OnUpdate() => Transform.LocalRotation = Rotations.Slerp(Quaternion.Identity, Gyroscope.Attitude, lowPassFilterFactor);
}
