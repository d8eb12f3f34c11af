using System.Numerics;

namespace Client.Scene;

/// <summary>Sets the local position of its object when an animation clip or a button calls it.</summary>
public sealed class SetTransform : Component
{
    [Authored] public Vector3 pos;

    [Callable]
    public void ResetAction() => Transform.LocalPosition = pos;
}
