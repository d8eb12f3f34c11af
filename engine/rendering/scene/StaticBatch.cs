/*
 * Merges the geometry of unmoving renderers into one mesh, so that a single renderer draws them.
 * Combine filters the candidates, groups them by Look and gives each group of two or more a batch
 * on a new object below the root. Take copies the shared settings, lets Join build the mesh in the
 * batch's own space, and then points each member's Batch here. From then on IsWhole tests the
 * members again at most once per frame, and the first failure dissolves the batch for good through
 * FallApart.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Draws several meshes that never move and have the same material in one piece. When one of them is hidden, changed or destroyed after all, each is
/// drawn separately again. Created by <see cref="Combine"/>.
/// </summary>
public sealed class StaticBatch : Renderer
{
    private readonly Mesh _mesh = new(nameof(StaticBatch));
    private MeshRenderer[] _members = [];
    private long _checkedInFrame = -1;

    /// <summary>
    /// Grouping compares all these values. A further setting that members must share belongs here,
    /// in LookOf and in Take.
    /// </summary>
    private readonly record struct Look(Material Material, int Layer, int SortingOrder, ShadowCasting Shadows, bool ReceivesShadows, int LightmapIndex);

    /// <summary>Joins renderers that have the same material and the same drawing settings.</summary>
    /// <param name="root">The object under which the batches are created.</param>
    public static void Combine(IEnumerable<MeshRenderer> renderers, SceneObject root)
    {
        // ToArray completes the query before the loop sets Batch, which CanJoin reads.
        foreach (var alike in renderers.Where(CanJoin).GroupBy(LookOf).Where(alike => alike.Skip(1).Any()).ToArray())
            new SceneObject(nameof(StaticBatch), root.Transform).AddComponent<StaticBatch>().Take([.. alike], alike.Key);
    }

    private static bool CanJoin(MeshRenderer renderer)
        => renderer is { Mesh.SubMeshes.Count: 1, FarMesh: null, MaterialCount: 1, Batch: null } && IsPlain(renderer);

    /// <summary>
    /// Tested before joining and again by IsWhole, so a later fade, property block or replaced
    /// material also ends the batch.
    /// </summary>
    private static bool IsPlain(MeshRenderer renderer)
        => renderer is { IsActiveAndEnabled: true, Fade: 1 } && renderer.DrawnMaterial(0) is { } drawn && drawn == renderer.SharedMaterial && renderer.GetPropertyBlock() == null;

    private static Look LookOf(MeshRenderer renderer)
        => new(renderer.SharedMaterial!, renderer.Owner.Layer, renderer.SortingOrder, renderer.Shadows, renderer.ReceivesShadows, renderer.LightmapIndex);

    private void Take(MeshRenderer[] members, Look look)
    {
        Owner.Layer = look.Layer;
        SharedMaterial = look.Material;
        (SortingOrder, Shadows, ReceivesShadows, LightmapIndex) = (look.SortingOrder, look.Shadows, look.ReceivesShadows, look.LightmapIndex);
        Join(members);
        _members = members;
        foreach (var member in members)
            member.Batch = this;
    }

    private void Join(MeshRenderer[] members)
    {
        List<Vector3> places = [], normals = [];
        List<Vector4> tangents = [];
        List<Color32> colors = [];
        List<Vector2> uv = [], lightmapUv = [];
        List<int> triangles = [];
        foreach (var member in members)
        {
            var mesh = member.Mesh!;
            var packed = new Mesh.PackedVertex[mesh.VertexCount];
            mesh.Pack(packed);
            // Leads from the member's space through the world into the batch's space. Collect
            // applies the batch's own matrix again when drawing.
            var place = member.Transform.LocalToWorld * Transform.WorldToLocal;
            Matrix4x4.Invert(place, out var back);
            // The inverse transpose keeps normals perpendicular under uneven scale. With X
            // doubled, the slope (1, -1, 0) becomes (2, -1, 0) and its normal (1, 1, 0) becomes
            // (0.5, 1, 0); their dot product stays 0.
            var upright = Matrix4x4.Transpose(back);
            bool isMirrored = place.GetDeterminant() < 0;

            int first = places.Count;
            for (int i = 0; i < packed.Length; i++)
            {
                var tangent = mesh.Tangents.Length == packed.Length ? mesh.Tangents[i] : new Vector4(1, 0, 0, 1);
                places.Add(Vector3.Transform(packed[i].Position, place));
                normals.Add(Vector3.TransformNormal(mesh.Normals.Length == packed.Length ? mesh.Normals[i] : Vector3.UnitZ, upright).Normalized());
                tangents.Add(new Vector4(Vector3.TransformNormal(tangent.AsVector3(), place).Normalized(), isMirrored ? -tangent.W : tangent.W));
                colors.Add(packed[i].Color);
                uv.Add(packed[i].Uv);
                // Members share a lightmap but have their own areas in it, so scale (X, Y) and
                // offset (Z, W) go into the coordinates.
                lightmapUv.Add(packed[i].Uv2 * new Vector2(member.LightmapPlace.X, member.LightmapPlace.Y) + new Vector2(member.LightmapPlace.Z, member.LightmapPlace.W));
            }
            // Mirroring reverses the winding, so two corners are swapped back: with first = 100,
            // triangle 0, 1, 2 becomes 100, 102, 101.
            for (int i = 0; i + 2 < mesh.Triangles.Length; i += 3)
                triangles.AddRange([first + mesh.Triangles[i], first + mesh.Triangles[i + (isMirrored ? 2 : 1)], first + mesh.Triangles[i + (isMirrored ? 1 : 2)]]);
        }

        _mesh.SetVertices(places.ToArray());
        _mesh.SetNormals(normals.ToArray());
        _mesh.SetTangents(tangents.ToArray());
        _mesh.SetColors(colors.ToArray());
        _mesh.SetUv(uv.ToArray());
        _mesh.SetUv2(lightmapUv.ToArray());
        _mesh.SetTriangles(triangles.ToArray());
    }

    /// <summary>True while the batch draws its members together. Checked once per frame.</summary>
    internal bool IsWhole
    {
        get
        {
            if (_checkedInFrame == Time.Frame || _members.Length == 0)
                return _members.Length > 0;
            _checkedInFrame = Time.Frame;
            // IsPlain only compares a member with its own material, so the batch's material is
            // compared too.
            if (!IsActiveAndEnabled || !Array.TrueForAll(_members, member => member.IsAlive() && IsPlain(member) && member.SharedMaterial == SharedMaterial))
                FallApart();
            return _members.Length > 0;
        }
    }

    private void FallApart()
    {
        foreach (var member in _members)
            member.Batch = null;
        // Emptied before destroying the owner, so that the call from OnDestroyed finds no members
        // left.
        _members = [];
        if (!IsDestroyed)
            Owner.Destroy();
    }

    private protected override Bounds FindWorldBounds() => _mesh.Bounds.Transformed(Transform.LocalToWorld);

    internal override void Collect(DrawList list)
    {
        if (IsWhole)
            CollectForms(list, _mesh, _mesh, far: null, 0, Transform.LocalToWorld);
    }

    protected internal override void OnDestroyed()
    {
        FallApart();
        _mesh.Destroy();
    }
}
