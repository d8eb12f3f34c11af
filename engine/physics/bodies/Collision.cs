using System.Numerics;

namespace Engine.Physics;

/// <summary>A body touching something, as one of the two sees it. Only good within the callback.</summary>
public sealed class Collision
{
    private readonly List<Vector3> _normals = [];

    /// <summary>The other one.</summary>
    public Collider Collider { get; private set; } = null!;

    public SceneObject Object => Collider.Owner;

    /// <summary>Which way each contact pushes the one who is told.</summary>
    public IReadOnlyList<Vector3> Normals => _normals;

    internal void Begin(Collider other)
    {
        Collider = other;
        _normals.Clear();
    }

    internal void Add(Vector3 normal) => _normals.Add(normal);
}
