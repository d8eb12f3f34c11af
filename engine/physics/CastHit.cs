using System.Numerics;

namespace Engine.Physics;

/// <summary>Where a cast met a collider.</summary>
public readonly struct CastHit
{
    public Vector3 Point { get; internal init; }

    /// <summary>Away from the surface that was met.</summary>
    public Vector3 Normal { get; internal init; }

    /// <summary>How far the ray, ball or box went.</summary>
    public float Distance { get; internal init; }

    public Collider Collider { get; internal init; }

    public SceneObject Object => Collider.Owner;
    public Transform Transform => Collider.Transform;
    public int Layer => Collider.Owner.Layer;
    public string Tag => Collider.Owner.Tag;
}

/// <summary>Whether a cast meets triggers.</summary>
public enum TriggerRule
{
    /// <summary>As <see cref="PhysicsWorld.CastsHitTriggers"/> says.</summary>
    AsWorldSays,
    Ignore,
    Hit,
}
