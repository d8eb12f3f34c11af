using System.Numerics;

namespace Client.Movement;

/// <summary>Turns touches into moves.</summary>
[Pending("movement")]
public sealed partial class JoystickInput
{
    /// <summary>Swipes that begin over the interface count.</summary>
    public static bool s_EnableSwipeOverUI;

    public static bool s_EnableSwipe = true;

    public Action<Vector3>? OnTouchDownEvent;
}
