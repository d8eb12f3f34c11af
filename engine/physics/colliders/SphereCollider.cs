namespace Engine.Physics;

/// <summary>A ball; of a stretched object it takes the largest scale.</summary>
public sealed class SphereCollider : RoundCollider
{
    internal override PlacedShape Place() =>
        PlacedShape.Ball(Transform.TransformPoint(Centre), MathF.Abs(Radius) * Largest(Transform.LossyScale));
}
