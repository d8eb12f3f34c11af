using System.Numerics;

namespace Client.Movement;

/// <summary>Turns touches into moves.</summary>
[Pending("movement")]
public sealed partial class JoystickInput
{
    public Action<Vector3>? OnTouchDownEvent;
}
