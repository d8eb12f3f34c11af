namespace Client.Homeland;

/// <summary>Keeps the vertex lists of finished builds for the next ones. Faces and areas are values and need no pool.</summary>
public static class Zk_VoxelDataPool
{
    private static readonly Queue<Zk_VoxelMesh> s_Meshes = [];

    public static Zk_VoxelMesh TakeMesh() => s_Meshes.TryDequeue(out var mesh) ? mesh : new Zk_VoxelMesh();

    public static void Return(Zk_VoxelMesh mesh)
    {
        mesh.verts.Clear();
        mesh.normals.Clear();
        mesh.uvs.Clear();
        mesh.tangents.Clear();
        mesh.outlines.Clear();
        mesh.renderer_list.Clear();
        mesh.parent = null;
        s_Meshes.Enqueue(mesh);
    }

    public static void Clear() => s_Meshes.Clear();
}
