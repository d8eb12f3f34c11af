using System.Numerics;

namespace Engine.Physics;

/// <summary>The place where a ray or shape has hit a collider.</summary>
public readonly struct CastHit
{
    public Vector3 Point { get; internal init; }

    /// <summary>The direction away from the hit surface.</summary>
    public Vector3 Normal { get; internal init; }

    /// <summary>The distance that the ray or shape has moved.</summary>
    public float Distance { get; internal init; }

    public Collider Collider { get; internal init; }

    public SceneObject Object => Collider.Owner;
    public Transform Transform => Collider.Transform;
    public int Layer => Collider.Owner.Layer;
    public string Tag => Collider.Owner.Tag;
}

/// <summary>Whether triggers can be hit.</summary>
public enum TriggerRule
{
    /// <summary>Use the setting <see cref="PhysicsWorld.CastsHitTriggers"/>.</summary>
    AsWorldSays,
    Ignore,
    Hit,
}
