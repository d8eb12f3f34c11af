using System.Numerics;

namespace Engine.Physics;

/// <summary>A body touching something, as one of the two sees it. Only good within the callback.</summary>
public sealed class Collision
{
    internal readonly List<Vector3> Points = [];
    internal readonly List<Vector3> ContactNormals = [];

    /// <summary>The other one.</summary>
    public Collider Collider { get; internal set; } = null!;

    public SceneObject Object => Collider.Owner;

    /// <summary>Where they touch, and which way each contact pushes the one who is told.</summary>
    public IReadOnlyList<Vector3> ContactPoints => Points;

    public IReadOnlyList<Vector3> Normals => ContactNormals;
}
