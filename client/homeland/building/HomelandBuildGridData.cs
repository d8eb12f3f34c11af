using System.Globalization;
using System.Numerics;

namespace Client.Homeland;

/// <summary>
/// The flat grid on which buildings stand: which cells are taken and which areas are unlocked, as the scripts say. Cells count from 1,
/// row after row along x. Owned by <see cref="HomelandBuildModeManager"/>.
/// </summary>
public sealed class HomelandBuildGridData
{
    private const string m_ParentRoot = "grid_root";

    public Vector3 gridCorner;
    public float gridLineY, gridFillY;

    private readonly Dictionary<int, bool> occupied = [];
    private readonly Dictionary<int, bool> areaUnlock = [];
    private readonly Dictionary<int, HomelandBuildArea> m_Areas = [];

    public HomelandGridOverlayRenderer? homelandGridOverlay { get => field.OrNull(); private set; }
    public float GellSize => Config.GetGridSize();
    public int GridCellsX => Config.GetGridCountX();
    public int GridCellsZ => Config.GetGridCountZ();

    private static HomelandConfigUtils Config => HomelandConfigUtils.GetInstance();

    public void Initialize(float lineY, float fillY)
    {
        (gridLineY, gridFillY) = (lineY, fillY);
        if (Config.GetHomelandConfig()?.grid is { } grid)
            gridCorner = new Vector3(grid.start_pos_x, grid.start_pos_y, grid.start_pos_z);
        CreateArea();
        CreateOverlay();
    }

    public void CreateArea()
    {
        m_Areas.Clear();
        Config.GetHomelandConfig()?.area_config.ForEach(area => m_Areas.TryAdd(area.area_id, new HomelandBuildArea(this, area.area_id)));
    }

    public void CreateOverlay()
    {
        if (homelandGridOverlay != null || SceneObject.Find(m_ParentRoot) is not { } root)
            return;

        var overlay = homelandGridOverlay = new SceneObject("GridOverlay").AddComponent<HomelandGridOverlayRenderer>();
        overlay.Initialize(this, root.Transform, gridLineY);
        overlay.Owner.SetActive(false);
    }

    public void Clear()
    {
        occupied.Clear();
        m_Areas.Clear();
        homelandGridOverlay = null;
    }

    /// <summary>The number of the cell at a place. It is not checked: a place beyond the grid gets the number of another cell.</summary>
    public int PositionToGridIndex(Vector3 pos)
    {
        var (column, row) = CellAt(pos);
        return column + (row - 1) * GridCellsX;
    }

    public Vector3 GridIndexToPosition(int index)
    {
        TransToXZIndex(index, out int column, out int row);
        return gridCorner + new Vector3(column - 0.5f, 0, row - 0.5f) * GellSize;
    }

    public bool TransToXZIndex(int index, out int indexX, out int indexZ)
    {
        var (rowsBefore, columnsBefore) = Math.DivRem(index - 1, Math.Max(GridCellsX, 1));
        (indexX, indexZ) = (columnsBefore + 1, rowsBefore + 1);
        return true;
    }

    /// <summary>An offset in whole cells. In the positive direction half a cell already counts as a step, in the negative one only one and a half do.</summary>
    public void TransOffsetIndex(Vector3 offset, out int offsetX, out int offsetZ)
        => (offsetX, offsetZ) = ((int)(offset.X / GellSize + 0.5f), (int)(offset.Z / GellSize + 0.5f));

    public int MoveIndex(int index, int offsetX, int offsetZ) => index + offsetX + GridCellsX * offsetZ;

    /// <summary>The first cell of a footprint, by its middle.</summary>
    public int TransCenterToLBIndex(Vector3 centerPos, int countX, int countZ)
        => PositionToGridIndex(centerPos - HalfOf(countX, countZ));

    /// <summary>The last cell of a footprint, by its first.</summary>
    public int TransToWorldIndex(int index, int width, int length) => MoveIndex(index, width - 1, length - 1);

    public bool IsInside(int index) => index <= GridCellsX * GridCellsZ;

    public List<int> GetAreaIdByIndex(int index) => [.. m_Areas.Values.Where(area => area.ContainsGrid(index)).Select(static area => area.AreaId)];

    public bool IsAreaUnlock(int areaId) => areaUnlock.GetValueOrDefault(areaId);

    /// <summary>True where nothing may be built: outside all areas, in a locked one, or on a taken cell.</summary>
    public bool IsOccupied(int index)
    {
        bool isInArea = false;
        foreach (var area in m_Areas.Values)
        {
            if (!area.ContainsGrid(index))
                continue;
            if (!IsAreaUnlock(area.AreaId))
                return true;
            isInArea = true;
        }
        return !isInArea || !IsInside(index) || occupied.GetValueOrDefault(index);
    }

    public bool CanOccupyCells(int index, int width, int length) => IsInside(index) && !CellsOf(index, width, length).Any(IsOccupied);

    /// <summary>The same for a cell by its column and row. These may lie beyond the grid, where a cell's number would be that of another cell.</summary>
    public bool IsOccupied(int column, int row)
        => column < 1 || column > GridCellsX || row < 1 || row > GridCellsZ || IsOccupied(column + (row - 1) * GridCellsX);

    /// <summary>The footprint of a building as it stands now. The places of its cells are added to <paramref name="occupiedCells"/>.</summary>
    public bool WorldBoundsToCellRange(SceneObject? obj, out int index, out int gridCountX, out int gridCountZ,
        HashSet<(int Column, int Row)>? occupiedCells = null)
    {
        index = gridCountX = gridCountZ = 0;
        if (obj == null || HomelandBuildModeManager.FindBuilding(obj) is not { m_ReallyEntity: { } body } building
            || !Config.GetBuildingSize(building.BuildingItemId, Zk_Utils.GetRotationAngle(body.rotation), out gridCountX, out gridCountZ))
            return false;

        var corner = obj.Transform.Position - HalfOf(gridCountX, gridCountZ);
        index = PositionToGridIndex(corner);
        var (column, row) = CellAt(corner);
        for (int x = 0; occupiedCells != null && x < gridCountX; x++)
            for (int z = 0; z < gridCountZ; z++)
                occupiedCells.Add((column + x, row + z));
        return true;
    }

    public bool CanPlace(SceneObject? obj) => WorldBoundsToCellRange(obj, out int index, out int width, out int length) && CanOccupyCells(index, width, length);

    public void Release(SceneObject? obj)
    {
        if (WorldBoundsToCellRange(obj, out int index, out int width, out int length))
            ReleaseCellRange(index, width, length);
    }

    public void ReleaseCellRange(int index, int width, int length)
    {
        foreach (int cell in CellsOf(index, width, length))
            occupied.Remove(cell);
    }

    /// <param name="occupyListStr">Cell numbers with commas between them.</param>
    public void RefreshOccupiedGrid(string? occupyListStr) => ReadList(occupyListStr, occupied);

    /// <param name="unlockAreaStr">Area ids with commas between them.</param>
    public void RefreshUnlockArea(string? unlockAreaStr)
    {
        ReadList(unlockAreaStr, areaUnlock);
        RefreshAreaShow();
    }

    /// <summary>Hides what marks an area as locked. Once hidden, a marker is not found again.</summary>
    public void RefreshAreaShow()
        => Config.GetHomelandConfig()?.area_config.ForEach(area => SceneObject.Find(area.node_name)?.SetActive(!IsAreaUnlock(area.area_id)));

    private (int Column, int Row) CellAt(Vector3 pos)
    {
        var cells = (pos - gridCorner) / GellSize;
        return ((int)MathF.Floor(cells.X) + 1, (int)MathF.Floor(cells.Z) + 1);
    }

    private Vector3 HalfOf(int countX, int countZ) => new Vector3(countX, 0, countZ) * (GellSize * 0.5f);

    private IEnumerable<int> CellsOf(int index, int width, int length)
    {
        for (int x = 0; x < width; x++)
            for (int z = 0; z < length; z++)
                yield return MoveIndex(index, x, z);
    }

    private static void ReadList(string? text, Dictionary<int, bool> into)
    {
        into.Clear();
        foreach (string item in (text ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (int.TryParse(item, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
                into[number] = true;
            else
                Log.Error($"[Homeland] \"{item}\" in a list of cells or areas is no number");
        }
    }
}
