using Engine.Rendering;

namespace Client.Homeland;

/// <summary>Tells the mesher the material of each side of a block, and loads each of them once for all chunks.</summary>
public static class Chunk_VoxelRes
{
    private static readonly Dictionary<string, Chunk_VoxelMat> MaterialMap = [];

    public static void Init() => (Zk_Voxel_Core._GetMatName, Zk_Voxel_Core.s_LoadMat) = (GetVoxelMatName, LoadMat);

    public static string GetVoxelMatName(byte voxel, Zk_Voxel_Direction dir)
    {
        if (voxel == ChunkConst.VoxelInvalid || SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCubeWorldBlockSheet>(voxel)?.client is not { } sides)
            return "";

        return dir switch
        {
            Zk_Voxel_Direction.Up => sides.top,
            Zk_Voxel_Direction.Down => sides.bottom,
            Zk_Voxel_Direction.Left => sides.left,
            Zk_Voxel_Direction.Right => sides.right,
            Zk_Voxel_Direction.Front => sides.forward,
            Zk_Voxel_Direction.Back => sides.back,
            _ => "",
        };
    }

    public static void LoadMat(string? mat_name, Action<Material?>? call_back)
    {
        if (string.IsNullOrEmpty(mat_name) || call_back == null)
            return;

        // One that could not be loaded may be there by now, if the package is still being fetched.
        if (MaterialMap.GetValueOrDefault(mat_name) is { HasFailed: true } failed)
        {
            failed.Clear();
            MaterialMap.Remove(mat_name);
        }
        if (!MaterialMap.TryGetValue(mat_name, out var entry))
            (MaterialMap[mat_name] = new Chunk_VoxelMat()).Load(mat_name, call_back);
        else if (entry.loaded)
            call_back(entry.mat);
        else
            entry.RegisterLoadedCallback(call_back);
    }

    public static bool HasLoading() => MaterialMap.Values.Any(static entry => !entry.loaded);

    public static void Clear()
    {
        foreach (var entry in MaterialMap.Values)
            entry.Clear();
        MaterialMap.Clear();

        // Each of its lists is as long as the largest build that it ever held.
        Zk_VoxelDataPool.Clear();

        // Chunks that still stand have lost their materials, or would wait for them for ever.
        ChunkManager.instance.mChunkList.ForEach(static chunk => chunk.Change());
    }
}
