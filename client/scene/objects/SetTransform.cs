using System.Numerics;

namespace Client.Scene;

/// <summary>Puts its object back to a place below its parent when a clip or a button asks for it.</summary>
public sealed class SetTransform : Component
{
    [Authored] public Vector3 pos;

    [Callable]
    public void ResetAction() => Transform.LocalPosition = pos;
}
