using System.Runtime.CompilerServices;
using Engine.Rendering;

namespace Client.Homeland;

/// <summary>Turns an array of blocks into one mesh for each material, with equal neighbouring faces merged (greedy meshing). Main thread; one build at a time.</summary>
public static class Zk_Voxel_Core
{
    public delegate bool HasAdjacentDelgate(int x, int y, int z, Zk_Voxel_Direction dir);

    public delegate string GetMatDelegate(byte voxel, Zk_Voxel_Direction dir);

    public delegate void LoadMatDelegate(string mat_name, Action<Material?> onLoaded);

    private const int Sides = 6;

    public static GetMatDelegate? _GetMatName;
    public static LoadMatDelegate? s_LoadMat;

    private static readonly Dictionary<int, int> MatIndexMap = [];
    private static readonly List<string> MatNames = [];
    private static readonly OrderedDictionary<int, Zk_VoxelMesh> s_Meshes = [];
    private static HasAdjacentDelgate? _HasAdjacent;
    private static byte[,,] Voxels = new byte[0, 0, 0];
    private static int SizeX, SizeY, SizeZ;

    /// <summary>The type of each face that is not merged yet, else 0; by side, x, y and z.</summary>
    private static ushort[] Faces = [];

    /// <param name="adjacency">Whether a face is hidden; not asked for blocks that the array itself encloses. Without it, the array stands alone.</param>
    public static void CreateMesh(byte[,,]? voxels, Transform parent, HasAdjacentDelgate? adjacency, bool has_collider, bool merge_optimize)
    {
        MatIndexMap.Clear();
        MatNames.Clear();
        s_Meshes.Clear();
        if (voxels == null || _GetMatName == null)
            return;

        (Voxels, _HasAdjacent) = (voxels, adjacency);
        (SizeX, SizeY, SizeZ) = (voxels.GetLength(0), voxels.GetLength(1), voxels.GetLength(2));
        FindFaces();
        GetAreas(parent, merge_optimize);
        foreach (var (_, mesh) in s_Meshes)
            mesh.CreateMesh(has_collider);
    }

    public static bool HasAdjacent(int x, int y, int z, Zk_Voxel_Direction dir) => _HasAdjacent?.Invoke(x, y, z, dir) ?? !IsExposed(x, y, z, dir);

    /// <summary>The number of a side's material within this build; -1 where it has none.</summary>
    public static int GetMatIndex(byte voxel, Zk_Voxel_Direction dir)
    {
        int key = voxel * Sides + (int)dir;
        if (_GetMatName == null)
            return key;
        if (MatIndexMap.TryGetValue(key, out int known))
            return known;

        string name = _GetMatName(voxel, dir);
        if (name.Length > 0 && !MatNames.Contains(name))
            MatNames.Add(name);
        return MatIndexMap[key] = MatNames.IndexOf(name);
    }

    public static string GetMatName(int index) => (uint)index < MatNames.Count ? MatNames[index] : "";

    private static bool IsExposed(int x, int y, int z, Zk_Voxel_Direction dir)
    {
        if (Voxels[x, y, z] == ChunkConst.VoxelInvalid)
            return false;

        (x, y, z) = new Zk_Voxel_Int3(x, y, z).Beside(dir);
        return (uint)x >= SizeX || (uint)y >= SizeY || (uint)z >= SizeZ || !ChunkConst.IsDrawn(Voxels[x, y, z]);
    }

    private static int SlotOf(Zk_Voxel_Direction dir, int x, int y, int z) => (((int)dir * SizeX + x) * SizeY + y) * SizeZ + z;

    // The first build is the largest, and would run before these loops had been optimised.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void FindFaces()
    {
        if (Faces.Length < Voxels.Length * Sides)
            Faces = new ushort[Voxels.Length * Sides];
        Array.Clear(Faces, 0, Voxels.Length * Sides);

        var voxels = Voxels;
        for (int x = 0; x < SizeX; x++)
            for (int y = 0; y < SizeY; y++)
                for (int z = 0; z < SizeZ; z++)
                    if (ChunkConst.IsDrawn(voxels[x, y, z]) && !IsEnclosed(voxels, x, y, z))
                        FindFacesOf(x, y, z);
    }

    /// <summary>Most blocks lie deep in the ground, and are passed without asking the caller six times.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool IsEnclosed(byte[,,] voxels, int x, int y, int z)
        => x > 0 && y > 0 && z > 0 && x < SizeX - 1 && y < SizeY - 1 && z < SizeZ - 1
        && ChunkConst.IsDrawn(voxels[x, y + 1, z]) && ChunkConst.IsDrawn(voxels[x, y - 1, z])
        && ChunkConst.IsDrawn(voxels[x + 1, y, z]) && ChunkConst.IsDrawn(voxels[x - 1, y, z])
        && ChunkConst.IsDrawn(voxels[x, y, z + 1]) && ChunkConst.IsDrawn(voxels[x, y, z - 1]);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void FindFacesOf(int x, int y, int z)
    {
        var link = new Zk_Voxel_Link(
            HasAdjacent(x, y, z, Zk_Voxel_Direction.Up), HasAdjacent(x, y, z, Zk_Voxel_Direction.Down),
            HasAdjacent(x, y, z, Zk_Voxel_Direction.Left), HasAdjacent(x, y, z, Zk_Voxel_Direction.Right),
            HasAdjacent(x, y, z, Zk_Voxel_Direction.Front), HasAdjacent(x, y, z, Zk_Voxel_Direction.Back));
        if (link.IsBuried)
            return;

        for (var dir = Zk_Voxel_Direction.Up; dir <= Zk_Voxel_Direction.Back; dir++)
        {
            if (link.IsExposed(dir) && GetMatIndex(Voxels[x, y, z], dir) is >= 0 and var matIndex)
                Faces[SlotOf(dir, x, y, z)] = Zk_Voxel_Face.Of(matIndex, dir, link).face_type;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void GetAreas(Transform parent, bool merge_optimize)
    {
        var faces = Faces.AsSpan(0, Voxels.Length * Sides);
        for (int slot = 0; faces[slot..].IndexOfAnyExcept((ushort)0) is >= 0 and var skipped;)
        {
            slot += skipped;
            var face = new Zk_Voxel_Face(faces[slot]);
            var dir = (Zk_Voxel_Direction)(slot / Voxels.Length);
            var min = new Zk_Voxel_Int3(slot / (SizeY * SizeZ) % SizeX, slot / SizeZ % SizeY, slot % SizeZ);
            faces[slot] = 0;
            var max = merge_optimize ? GetFaceRange(face, dir, min) : min;
            new Zk_Voxel_Area(face, min, max, dir).AddTo(MeshOf(face.matIndex, parent));
        }
    }

    /// <summary>Grows a rectangle from its first face, along x, y and z as far as its plane has them. Answers its last cell.</summary>
    private static Zk_Voxel_Int3 GetFaceRange(Zk_Voxel_Face face, Zk_Voxel_Direction dir, Zk_Voxel_Int3 min)
    {
        var max = min;
        if (dir is not (Zk_Voxel_Direction.Left or Zk_Voxel_Direction.Right))
            while (max.X + 1 < SizeX && TryMerge(face, dir, min with { X = max.X + 1 }, max with { X = max.X + 1 }))
                max.X++;
        if (dir is not (Zk_Voxel_Direction.Up or Zk_Voxel_Direction.Down))
            while (max.Y + 1 < SizeY && TryMerge(face, dir, min with { Y = max.Y + 1 }, max with { Y = max.Y + 1 }))
                max.Y++;
        if (dir is not (Zk_Voxel_Direction.Front or Zk_Voxel_Direction.Back))
            while (max.Z + 1 < SizeZ && TryMerge(face, dir, min with { Z = max.Z + 1 }, max with { Z = max.Z + 1 }))
                max.Z++;
        return max;
    }

    /// <summary>Takes a row of faces along x or y out of the grid, if all of them are of the type.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static bool TryMerge(Zk_Voxel_Face face, Zk_Voxel_Direction dir, Zk_Voxel_Int3 from, Zk_Voxel_Int3 to)
    {
        int first = SlotOf(dir, from.X, from.Y, from.Z), last = SlotOf(dir, to.X, to.Y, to.Z);
        int step = from.X == to.X ? SizeZ : SizeY * SizeZ;
        for (int slot = first; slot <= last; slot += step)
        {
            if (Faces[slot] != face.face_type)
                return false;
        }

        for (int slot = first; slot <= last; slot += step)
            Faces[slot] = 0;
        return true;
    }

    private static Zk_VoxelMesh MeshOf(int matIndex, Transform parent)
    {
        if (s_Meshes.TryGetValue(matIndex, out var mesh))
            return mesh;

        mesh = Zk_VoxelDataPool.TakeMesh();
        (mesh.mat_name, mesh.parent) = (GetMatName(matIndex), parent);
        return s_Meshes[matIndex] = mesh;
    }
}
