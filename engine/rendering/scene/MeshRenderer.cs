using System.Numerics;

namespace Engine.Rendering;

/// <summary>Shows a mesh at the place of its object, each sub-mesh with the material of the same number.</summary>
public sealed class MeshRenderer : Renderer
{
    [Authored] private Mesh? _mesh;
    [Authored] private Mesh? _farMesh;
    [Authored] private float _farDistance = 50;
    [Authored] private bool _isStatic;
    private int _meshVersion;

    public Mesh? Mesh
    {
        get => _mesh.OrNull();
        set
        {
            _mesh = value;
            _meshVersion++;
        }
    }

    /// <summary>A simpler mesh that is shown at a distance (level of detail). Null shows the same mesh everywhere.</summary>
    public Mesh? FarMesh { get => _farMesh.OrNull(); set => _farMesh = value; }

    /// <summary>From which distance the simpler mesh is shown, in metres from the camera. The quality level scales it.</summary>
    public float FarDistance { get => _farDistance; set => _farDistance = value; }

    /// <summary>Content marks objects with it that never move.</summary>
    public bool IsStatic { get => _isStatic; set => _isStatic = value; }

    /// <summary>The batch that currently draws this mesh together with others, or null.</summary>
    internal StaticBatch? Batch { get; set; }

    /// <summary>Call this after the shared mesh has changed its size.</summary>
    public void RefreshBounds() => _meshVersion++;

    private protected override int BoundsVersion => HashCode.Combine(Transform.Version, _meshVersion);

    private protected override Bounds FindWorldBounds() => Mesh?.Bounds.Transformed(Transform.LocalToWorld) ?? new Bounds(Transform.Position, Vector3.Zero);

    internal override void Collect(DrawList list)
    {
        if (Mesh is not { } mesh || Batch is { IsWhole: true })
            return;
        CollectForms(list, mesh, mesh, FarMesh, _farDistance, Transform.LocalToWorld);
    }
}
