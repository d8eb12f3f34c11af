using System.Numerics;

namespace Engine.Rendering;

/// <summary>Shows a mesh at the place of its object, each sub-mesh with the material of its slot.</summary>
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

    /// <summary>A simpler form to show from a distance on; null shows the same everywhere.</summary>
    public Mesh? FarMesh { get => _farMesh.OrNull(); set => _farMesh = value; }

    /// <summary>Where the simpler form begins, in metres from the camera, before the quality's bias.</summary>
    public float FarDistance { get => _farDistance; set => _farDistance = value; }

    /// <summary>Content marks by it what never moves.</summary>
    public bool IsStatic { get => _isStatic; set => _isStatic = value; }

    /// <summary>What draws it together with others at present.</summary>
    internal StaticBatch? Batch { get; set; }

    /// <summary>To call when the shared mesh got another size.</summary>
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
