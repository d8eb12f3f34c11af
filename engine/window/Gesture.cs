using System.Numerics;

namespace Engine.Window;

/// <summary>What a listener of <see cref="Gestures"/> is told. Places are pixels from the lower left corner.</summary>
/// <param name="Finger">The number of its touch; for a pinch that of the first one, for the wheel <see cref="WheelFinger"/>.</param>
/// <param name="Position">Where the finger is now; for a pinch the middle between both.</param>
/// <param name="Move">The swipe vector: how far the finger went in this frame.</param>
/// <param name="PinchDelta">Pixels by which the fingers came together or went apart in this frame; never negative.</param>
public readonly record struct Gesture(int Finger, Vector2 StartPosition, Vector2 Position, Vector2 Move = default, float PinchDelta = 0)
{
    public const int WheelFinger = -1;
}
