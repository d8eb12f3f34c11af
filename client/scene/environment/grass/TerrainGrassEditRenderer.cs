namespace Client.Scene;

/// <summary>Shows a preview of a terrain's grass in the scene editor.</summary>
public sealed class TerrainGrassEditRenderer : Component
{
    [Authored] public TerrainGrass? m_Grass;

    /// <summary>The grass of each square metre. The indices are x and z.</summary>
    public GrassMeterInfo?[,]? grass_infos;
    public TerrinGridEditorRender?[,]? m_Grids;

    protected override void OnUpdate()
    {
        if (!m_Grass.IsAlive() || m_Grids == null || grass_infos == null)
            return;
        for (int x = 0; x < m_Grids.GetLength(0); x++)
            for (int z = 0; z < m_Grids.GetLength(1); z++)
            {
                if (m_Grids[x, z] is { needReload: true })
                    m_Grids[x, z] = TerrinGridEditorRender.CreateByMeterInfos(m_Grass, x, z, grass_infos);
                Instancing.Draw(m_Grass.m_GrassMesh, m_Grass.m_GrassMat, m_Grids[x, z]?.matrixs, Owner.Layer);
            }
    }
}
