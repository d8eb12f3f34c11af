using System.Numerics;

namespace Engine.Physics;

/// <summary>A contact between a body and something else, as seen from one of the two. It is only valid during the callback.</summary>
public sealed class Collision
{
    private readonly List<Vector3> _normals = [];

    /// <summary>The collider of the other object.</summary>
    public Collider Collider { get; private set; } = null!;

    public SceneObject Object => Collider.Owner;

    /// <summary>For each contact point, the direction in which the informed object is pushed.</summary>
    public IReadOnlyList<Vector3> Normals => _normals;

    internal void Begin(Collider other)
    {
        Collider = other;
        _normals.Clear();
    }

    internal void Add(Vector3 normal) => _normals.Add(normal);
}
