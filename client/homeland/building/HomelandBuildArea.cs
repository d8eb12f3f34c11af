/*
 * Turns an area's configured corner and size into a first cell and counts of columns and rows,
 * once in the constructor, then tests cell numbers against that rectangle.
 */
using System.Numerics;

namespace Client.Homeland;

/// <summary>A rectangle of cells that is unlocked as one. Owned by the build grid.</summary>
public sealed class HomelandBuildArea
{
    private readonly HomelandBuildGridData m_GridData;

    public HomelandBuildArea(HomelandBuildGridData gridData, int areaId)
    {
        (m_GridData, AreaId) = (gridData, areaId);
        // On this early return both counts stay 0, so ContainsGrid is false for every cell.
        if (HomelandConfigUtils.GetInstance().GetAreaCfg(areaId) is not { } area || gridData.GellSize <= 0)
            return;

        // Rounded up, so a partly covered cell counts whole: width 5 with cells of 2 gives 3
        // columns.
        CellXCount = (int)MathF.Ceiling(area.width / gridData.GellSize);
        CellZCount = (int)MathF.Ceiling(area.length / gridData.GellSize);
        // Reads gridCorner, which must therefore be set before the area is made.
        FirstCellIndex = gridData.PositionToGridIndex(gridData.gridCorner + new Vector3(area.start_x, 0, area.start_z));
    }

    public int AreaId { get; }
    public int CellXCount { get; }
    public int CellZCount { get; }
    public int FirstCellIndex { get; }

    public bool ContainsGrid(int gridIndex)
    {
        m_GridData.TransToXZIndex(FirstCellIndex, out int firstColumn, out int firstRow);
        m_GridData.TransToXZIndex(gridIndex, out int column, out int row);
        return column >= firstColumn && column < firstColumn + CellXCount && row >= firstRow && row < firstRow + CellZCount;
    }
}
