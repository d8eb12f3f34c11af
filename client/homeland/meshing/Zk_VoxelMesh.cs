/*
 * Holds the vertex lists that Zk_Voxel_Area.AddTo fills, four entries per quad, and turns them
 * into scene objects. Zk_Voxel_Core sets mat_name and parent first, lets the areas add their
 * quads, then calls CreateMesh, which cuts the lists into hidden parts and asks for the material.
 * OnMatLoaded shows the parts and hands this object back to Zk_VoxelDataPool, so the lists belong
 * to one build at a time.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Physics;
using Engine.Rendering;

namespace Client.Homeland;

/// <summary>The quads of one material in one build. It makes their objects, shows them when the material is there, and then returns to the pool.</summary>
public sealed class Zk_VoxelMesh
{
    /// <summary>
    /// A multiple of 4, so no quad is split between parts; the highest index, 65531, still fits in
    /// 16 bits.
    /// </summary>
    public const int MAX_VERTEX_COUNT = 65532;
    public const int TERRAIN_LAYER = 8;

    private static readonly int[] s_QuadIndices = MakeQuadIndices();
    private static SceneObject? s_Template;

    public readonly List<Vector3> verts = [];
    public readonly List<Vector3> normals = [];
    public readonly List<Vector2> uvs = [];
    public readonly List<Vector4> tangents = [];

    /// <summary>The four corners of each area. The collider needs no bevels, for they lie in the area's plane.</summary>
    public readonly List<Vector3> outlines = [];

    public readonly List<MeshRenderer> renderer_list = [];
    public string mat_name = "";
    public Transform? parent;

    public static SceneObject template_obj => s_Template = s_Template.OrNull() ?? NewTemplate();

    /// <summary>Destroys an object below which blocks were built, together with their meshes.</summary>
    public static void Destroy(SceneObject? root)
    {
        if (!root.IsAlive())
            return;

        // Gathered before the objects go, as the meshes are found through their renderers. Parts
        // still waiting for a material are inactive, hence includeInactive.
        var meshes = root.GetComponentsInChildren<MeshRenderer>(includeInactive: true).ConvertAll(static renderer => renderer.Mesh);
        root.DestroyNow();
        meshes.ForEach(static mesh => mesh.OrNull()?.Destroy());
    }

    public void CreateMesh(bool has_collider)
    {
        if (mat_name.Length == 0)
            return;

        for (int first = 0; first < verts.Count; first += MAX_VERTEX_COUNT)
            CreatePart(first, Math.Min(MAX_VERTEX_COUNT, verts.Count - first), has_collider);
        // Must stay last: a material that is already loaded calls back at once, and OnMatLoaded
        // then empties these lists.
        Zk_Voxel_Core.s_LoadMat?.Invoke(mat_name, OnMatLoaded);
    }

    public void OnMatLoaded(Material? material)
    {
        // Without a material the parts stay hidden, and this object stays out of the pool.
        if (material == null)
            return;

        foreach (var renderer in renderer_list)
        {
            // The chunk may have been rebuilt while the material was loading.
            if (!renderer.IsAlive())
                continue;
            renderer.SharedMaterial = material;
            renderer.Owner.SetActive(true);
        }
        Zk_VoxelDataPool.Return(this);
    }

    private void CreatePart(int first, int count, bool has_collider)
    {
        var mesh = new Mesh($"{mat_name}_{first / MAX_VERTEX_COUNT}");
        mesh.SetVertices(CollectionsMarshal.AsSpan(verts).Slice(first, count));
        mesh.SetUv(CollectionsMarshal.AsSpan(uvs).Slice(first, count));
        mesh.SetNormals(CollectionsMarshal.AsSpan(normals).Slice(first, count));
        mesh.SetTriangles(TrianglesFor(count));
        mesh.SetTangents(CollectionsMarshal.AsSpan(tangents).Slice(first, count));

        var part = new SceneObject(mesh.Name, parent) { Layer = TERRAIN_LAYER };
        part.SetActive(false);
        var renderer = part.AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer_list.Add(renderer);
        // An area adds four outline corners but 4 to 36 vertices, so the outlines run out first.
        // With 80000 vertices and 10000 corners, the first part takes all the corners; for the
        // second, 10000 - 65532 is negative and it gets no collider.
        if (has_collider && Math.Min(count, outlines.Count - first) is > 0 and var corners)
            part.AddComponent<MeshCollider>().SetTriangles(CollectionsMarshal.AsSpan(outlines).Slice(first, corners), TrianglesFor(corners));
    }

    /// <summary>
    /// Each part counts its vertices from 0, so a prefix of the one table serves any part: 8
    /// corners take 12 indices.
    /// </summary>
    private static ReadOnlySpan<int> TrianglesFor(int corners) => s_QuadIndices.AsSpan(0, corners / 4 * 6);

    private static int[] MakeQuadIndices()
    {
        ReadOnlySpan<int> quad = [0, 1, 2, 0, 2, 3];
        var indices = new int[MAX_VERTEX_COUNT / 4 * quad.Length];
        // Index 8 belongs to the second quad: 8 / 6 * 4 + quad[2] = 6.
        for (int i = 0; i < indices.Length; i++)
            indices[i] = i / quad.Length * 4 + quad[i % quad.Length];
        return indices;
    }

    private static SceneObject NewTemplate()
    {
        var template = SceneObject.NewTemplate("voxel_mesh");
        template.AddComponent<MeshRenderer>();
        template.AddComponent<MeshCollider>();
        return template;
    }
}
