namespace Engine.Physics;

/// <summary>A sphere. If the object has different scales along its axes, the largest one is used.</summary>
public sealed class SphereCollider : RoundCollider
{
    internal override PlacedShape Place() =>
        PlacedShape.Ball(Transform.TransformPoint(Centre), MathF.Abs(Radius) * Largest(Transform.LossyScale));
}
