/*
 * Answers the building mode's questions about grid, buildings and camera from one document,
 * 'homeland_config'. GetHomelandConfig loads it on first need and keeps it in m_Config until
 * ClearConfig, and the other getters go through it. Building entries are also kept by item id in
 * m_BuildingCfgHash, which GetBuildingCfg asks before it searches the document. Methods that
 * return bool set their out values to zero when they return false, so callers must look at the
 * result first.
 */
using Engine.Window;

namespace Client.Homeland;

/// <summary>What the building mode reads from the homeland's document. Without the document every question has a default answer.</summary>
public sealed class HomelandConfigUtils : SingletonBase<HomelandConfigUtils>
{
    private const float AngleTolerance = 0.1f;
    private const float DefaultLineWidth = 0.03f;
    private const float WholeScreen = 10000;

    private readonly Dictionary<int, BuildingModelConfig> m_BuildingCfgHash = [];
    private CfgHomelandConfig? m_Config;

    public CfgHomelandConfig? GetHomelandConfig()
    {
        // A failed load leaves m_Config null, so the next question tries again and logs the
        // warning again.
        m_Config ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgHomelandConfig>("homeland_config");
        if (m_Config == null)
            Log.Warning("'homeland_config' is null!!!");
        return m_Config;
    }

    public void ClearConfig() => m_Config = null;

    public HomelandAreaConfig? GetAreaCfg(int areaId) => GetHomelandConfig()?.area_config.Find(area => area.area_id == areaId);

    public string GetAreaName(int areaId) => GetAreaCfg(areaId)?.area_name ?? "";

    public BuildingModelConfig? GetBuildingCfg(int itemId) => m_BuildingCfgHash.GetValueOrDefault(itemId) ?? ReadBuildingCfg(itemId);

    public float GetGridSize() => GetHomelandConfig()?.grid?.grid_size ?? 0;

    public int GetGridCountX() => GetHomelandConfig()?.grid?.grid_count_x ?? 0;

    public int GetGridCountZ() => GetHomelandConfig()?.grid?.grid_count_z ?? 0;

    public float GetGridLineWidth() => GetHomelandConfig()?.grid?.line_width ?? DefaultLineWidth;

    /// <summary>The footprint of a building in cells along x and along z.</summary>
    /// <param name="angle">Its facing, in radians from +x towards +z.</param>
    public bool GetBuildingSize(int itemId, float angle, out int width, out int length)
    {
        width = length = 0;
        // A cell size of 0, the answer without a document, is refused here because the sizes are
        // divided by it. Fractions of a cell are dropped: a width of 5 with cells of 2 gives 2.
        if (GetGridSize() is not (> 0 and var cell) || GetBuildingCfg(itemId) is not { } building)
            return false;

        (width, length) = ((int)(building.width / cell), (int)(building.length / cell));
        // Any facing not close to 0 or a half turn swaps the sides: 3 by 2 cells become 2 by 3 at
        // a quarter turn.
        if (!AngleEqual(angle, 0) && !AngleEqual(angle, Zk_Utils.PI) && !AngleEqual(angle, Zk_Utils.TWO_PI))
            (width, length) = (length, width);
        return true;
    }

    /// <summary>
    /// Only angle is wrapped, not targetAngle. An angle of 6.25 stays 6.25, near a full turn but
    /// far from 0, which is why GetBuildingSize compares with both.
    /// </summary>
    public static bool AngleEqual(float angle, float targetAngle) => MathF.Abs(angle % Zk_Utils.TWO_PI - targetAngle) < AngleTolerance;

    /// <summary>The pixels beyond which a dragged building scrolls the view.</summary>
    public bool GetCameraScreenEdgeRange(out float minWidth, out float maxWidth, out float minHeight, out float maxHeight)
    {
        minWidth = maxWidth = minHeight = maxHeight = 0;
        // The rate counts in ten-thousandths of the window: 500 at a width of 1920 gives a
        // minWidth of 96 and a maxWidth of 1824.
        if (GetHomelandConfig()?.camera is not { } camera || GameWindow.Current is not { } window)
            return false;

        (minWidth, minHeight) = (window.Width * camera.screen_edge_rate / WholeScreen, window.Height * camera.screen_edge_rate / WholeScreen);
        (maxWidth, maxHeight) = (window.Width - minWidth, window.Height - minHeight);
        return true;
    }

    public float GetCameraScreenEdgeMoveSpeed() => GetHomelandConfig()?.camera?.edge_move_speed ?? 1;

    public bool GetCameraPivotLimitPos(out float minX, out float maxX, out float minZ, out float maxZ)
    {
        var camera = GetHomelandConfig()?.camera;
        (minX, maxX, minZ, maxZ) = camera == null
            ? default
            : (camera.pivot_limit_min_x, camera.pivot_limit_max_x, camera.pivot_limit_min_z, camera.pivot_limit_max_z);
        return camera != null;
    }

    /// <summary>
    /// Only a found entry is stored; an unknown item id is searched for again at each call.
    /// </summary>
    private BuildingModelConfig? ReadBuildingCfg(int itemId)
        => GetHomelandConfig()?.building_config.Find(building => building.item_id == itemId) is { } found ? m_BuildingCfgHash[itemId] = found : null;
}
