using System.Numerics;
using Engine.Animation;

namespace Engine.Rendering;

/// <summary>
/// Shows a mesh that is bent by bones (skinning). Each bone of the mesh has a number and follows the transform in that slot of <see cref="Bones"/>;
/// empty slots follow the root bone. <see cref="BindBones"/> fills the slots by the names of the mesh's bones.
/// </summary>
public sealed class SkinnedRenderer : Renderer, INamedNumbers
{
    [Authored] private Mesh? _mesh;
    [Authored] private Mesh? _farMesh;
    [Authored] private float _farDistance = 16;
    [Authored] private Transform?[] _bones = [];
    [Authored] private Transform? _rootBone;
    [Authored] private float[] _shapeWeights = [];
    [Authored] private Vector3 _boundsCenter;
    [Authored] private Vector3 _boundsExtents;
    private MorphedMesh? _morphed;
    private int _firstBone;
    private int _bonesVersion = -1;

    public Mesh? Mesh
    {
        get => _mesh.OrNull();
        set
        {
            _mesh = value;
            ForgetBounds();
            _morphed?.Destroy();
            _morphed = null;
        }
    }

    /// <summary>A simpler mesh that is shown at a distance. It must have the same bones in the same order. Blend shapes don't affect it.</summary>
    public Mesh? FarMesh { get => _farMesh.OrNull(); set => _farMesh = value; }

    public Transform?[] Bones
    {
        get => _bones;
        set
        {
            _bones = value;
            ForgetBounds();
        }
    }

    public Transform? RootBone
    {
        get => _rootBone.OrNull();
        set
        {
            _rootBone = value;
            ForgetBounds();
        }
    }

    /// <summary>
    /// A box around everything that the animated mesh can reach, relative to the root bone. When null, the enlarged bounds of the mesh are used.
    /// </summary>
    public Bounds? LocalBounds
    {
        get => _boundsExtents == Vector3.Zero ? null : new Bounds(_boundsCenter, _boundsExtents);
        set
        {
            (_boundsCenter, _boundsExtents) = value ?? default;
            ForgetBounds();
        }
    }

    public int ShapeCount => Mesh?.BlendShapes.Count ?? 0;

    /// <summary>Finds the transform for each bone of the mesh by name, at or below the given one. Bones that aren't found stay empty.</summary>
    public void BindBones(Transform root)
    {
        RootBone = root;
        var names = Mesh?.BoneNames ?? [];
        _bones = new Transform?[names.Length];
        for (int i = 0; i < names.Length; i++)
            _bones[i] = root.Owner.Name == names[i] ? root : root.FindDescendant(names[i]);
    }

    /// <summary>Returns a weight from 0 to 100.</summary>
    public float GetShapeWeight(int shape) => (uint)shape < (uint)_shapeWeights.Length ? _shapeWeights[shape] : 0;

    public void SetShapeWeight(int shape, float weight)
    {
        if ((uint)shape >= (uint)ShapeCount)
            return;
        if (_shapeWeights.Length < ShapeCount)
            Array.Resize(ref _shapeWeights, ShapeCount);
        if (_shapeWeights[shape] == weight)
            return;
        _shapeWeights[shape] = weight;
        _morphed?.MarkChanged();
    }

    // Animation clips refer to blend shapes as "blendShape.NAME".
    int INamedNumbers.IndexOfNumber(string name)
    {
        const string Prefix = "blendShape.";
        return name.StartsWith(Prefix) ? Mesh?.BlendShapes.FindIndex(shape => shape.Name == name[Prefix.Length..]) ?? -1 : -1;
    }

    float INamedNumbers.GetNumber(int index) => GetShapeWeight(index);

    void INamedNumbers.SetNumber(int index, float value) => SetShapeWeight(index, value);

    private Transform BoundsSource => RootBone ?? Transform;

    private protected override int BoundsVersion => (LocalBounds == null && FindAnchor() is >= 0 and var anchor ? _bones[anchor]! : BoundsSource).Version;

    private protected override Bounds FindWorldBounds()
    {
        if (LocalBounds is { } given)
            return given.Transformed(BoundsSource.LocalToWorld);
        if (Mesh is not { } mesh)
            return new Bounds(BoundsSource.Position, Vector3.Zero);

        var box = mesh.Bounds with { Extents = mesh.Bounds.Extents * 1.5f };
        int anchor = FindAnchor();
        if (anchor < 0)
            return box.Transformed(BoundsSource.LocalToWorld);

        // The bounds are moved into the space of that bone. A part far from the bone, such as the head from the hips, swings around it when the body
        // bends, so the box is enlarged by that distance.
        box = box.Transformed(mesh.BindPoses[anchor]);
        box.Extents += new Vector3(box.Center.Length());
        return box.Transformed(_bones[anchor]!.LocalToWorld);
    }

    /// <summary>
    /// Returns the slot of the bone that the bounds follow: the root bone if the mesh uses it, otherwise the first bone found, or -1 without bones.
    /// </summary>
    private int FindAnchor()
    {
        int first = -1, count = Math.Min(_bones.Length, Mesh?.BindPoses.Length ?? 0);
        for (int i = 0; i < count; i++)
        {
            if (!_bones[i].IsAlive())
                continue;
            if (_bones[i] == _rootBone)
                return i;
            if (first < 0)
                first = i;
        }
        return first;
    }

    internal override void Collect(DrawList list)
    {
        if (Mesh is not { } mesh || mesh.SubMeshes.Count == 0)
            return;

        SendBones(mesh);
        Geometry drawn = HasShapes() ? _morphed ??= new MorphedMesh(mesh, () => _shapeWeights) : mesh;
        CollectForms(list, mesh, drawn, FarMesh, _farDistance, BoundsSource.LocalToWorld, _firstBone);
    }

    protected internal override void OnDestroyed() => _morphed?.Destroy();

    private bool HasShapes()
    {
        foreach (float weight in _shapeWeights)
            if (weight != 0)
                return true;
        return false;
    }

    // Adds the matrices of the bones once per frame; all cameras and shadow maps use the same ones.
    private void SendBones(Mesh mesh)
    {
        if (_bonesVersion == BoneTexture.Version)
            return;

        _bonesVersion = BoneTexture.Version;
        int count = Math.Max(mesh.BindPoses.Length, 1);
        _firstBone = BoneTexture.Add(count, out var rows);
        var fallback = BoundsSource;
        for (int i = 0; i < count; i++)
        {
            var bone = i < _bones.Length ? _bones[i].OrNull() : null;
            var matrix = (bone ?? fallback).LocalToWorld;
            if (bone != null && i < mesh.BindPoses.Length)
                matrix = mesh.BindPoses[i] * matrix;
            rows[i * 3] = new Vector4(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
            rows[i * 3 + 1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
            rows[i * 3 + 2] = new Vector4(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
        }
    }
}
