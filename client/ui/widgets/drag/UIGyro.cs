using System.Numerics;
using Engine.Device;

namespace Client.UI;

/// <summary>Moves its element in the opposite direction when the player tilts the device, within bounds.</summary>
public sealed class UIGyro : Component
{
    private const float UnitsOfTilt = -200;
    private const float SecondsBetweenReadings = 0.1f;

    [Authored] public float mScaleX = 1, mScaleY = 1;
    [Authored] public Vector3 mMax, mMin;

    private Vector3 mSrcPos;

    /// <summary>The anchor when the element started. The bounds are positions relative to it, so they move when the anchor moves.</summary>
    private Vector3 m_Anchor;

    protected override void OnStarted()
    {
        (mSrcPos, m_Anchor) = (Transform.LocalPosition, Transform.Anchor);
        (Gyroscope.Enabled, Gyroscope.Interval) = (true, SecondsBetweenReadings);
    }

    protected override void OnUpdate()
    {
        var tilt = Gyroscope.Attitude;
        var place = mSrcPos with
        {
            X = Within(mSrcPos.X + tilt.X * mScaleX * UnitsOfTilt, mMin.X, mMax.X),
            Y = Within(mSrcPos.Y + tilt.Y * mScaleY * UnitsOfTilt, mMin.Y, mMax.Y),
        };
        Transform.AnchoredPlace = place - m_Anchor;
    }

    // Not Math.Clamp, which throws when min is greater than max, as in some templates.
    private static float Within(float value, float min, float max) => value < min ? min : MathF.Min(value, max);
}
