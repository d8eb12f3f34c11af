using System.Numerics;

namespace Engine.Rendering;

/// <summary>Shows a mesh at the place of its object, each sub-mesh with the material of its slot.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>
    /// The part of the distance, before the one at which only the simpler form is shown, over which that form fades in and then the full one out. Without it
    /// the change would be seen as a jump; with a longer one, somebody who stands still would see the grain of the fading.
    /// </summary>
    private const float ChangeLength = 0.08f;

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
        float distance = Vector3.Distance(list.Eye, WorldBounds.Center), change = 0;
        if (FarMesh is { } far)
        {
            float farDistance = _farDistance * QualitySettings.Current.LodBias * list.DetailBias;
            change = 1 - Math.Clamp((farDistance - distance) / (farDistance * ChangeLength), 0, 1);
            if (change > 0)
                CollectParts(list, far, far, Transform.LocalToWorld, distance, shown: change * 2);
        }
        if (change < 1)
            CollectParts(list, mesh, mesh, Transform.LocalToWorld, distance, shown: 2 - change * 2);
    }
}
