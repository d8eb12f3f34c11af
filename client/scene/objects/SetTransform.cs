using System.Numerics;

namespace Client.Scene;

/// <summary>Moves its object to a place relative to its parent when a clip or a button calls it.</summary>
public sealed class SetTransform : Component
{
    [Authored] public Vector3 pos;

    [Callable]
    public void ResetAction() => Transform.LocalPosition = pos;
}
