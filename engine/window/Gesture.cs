using System.Numerics;

namespace Engine.Window;

/// <summary>The data for listeners of <see cref="Gestures"/>. Positions are in pixels from the lower left corner.</summary>
/// <param name="Finger">The number of the finger. For a pinch, that of the first finger; for the mouse wheel, <see cref="WheelFinger"/>.</param>
/// <param name="Position">The current position of the finger. For a pinch, the middle between both fingers.</param>
/// <param name="Move">How far the finger has moved in this frame.</param>
/// <param name="PinchDelta">By how many pixels the distance between the fingers has changed in this frame. Never negative.</param>
public readonly record struct Gesture(int Finger, Vector2 StartPosition, Vector2 Position, Vector2 Move = default, float PinchDelta = 0)
{
    public const int WheelFinger = -1;
}
