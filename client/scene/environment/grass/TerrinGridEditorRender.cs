using System.Numerics;

namespace Client.Scene;

/// <summary>The preview of one cell of grass: a tuft in the middle of each square metre.</summary>
public sealed class TerrinGridEditorRender
{
    public Matrix4x4[] matrixs = [];
    public bool needReload;

    /// <summary>Creates the preview. Returns null if the cell has no grass.</summary>
    public static TerrinGridEditorRender? CreateByMeterInfos(TerrainGrass? grass, int x, int z, GrassMeterInfo?[,]? infos)
    {
        if (!grass.IsAlive() || infos == null)
            return null;
        List<Matrix4x4> tufts = [];
        int size = grass.m_GridSize;
        for (int i = x * size; i < Math.Min((x + 1) * size, infos.GetLength(0)); i++)
            for (int j = z * size; j < Math.Min((z + 1) * size, infos.GetLength(1)); j++)
                if (!GrassMeterInfo.IsNull(infos[i, j]))
                    tufts.Add(Matrix4x4.CreateScale(grass.m_GrassScale) with { Translation = new Vector3(i + 0.5f, infos[i, j]!.height, j + 0.5f) });
        return tufts.Count > 0 ? new TerrinGridEditorRender { matrixs = [.. tufts] } : null;
    }
}
