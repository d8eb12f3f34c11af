/*
 * Checks how things are placed in the homeland: the building mode, the grid of cells, the snapping
 * preview and the sweep over a room. Sizes, areas and the grid come from the small table below, so
 * expected cells and positions can be worked out from it. The preview and the sweep take their
 * input directly from each test.
 */
using System.Numerics;
using Client.Homeland;
using Engine;
using PBProto;

namespace Tests;

public sealed class PlacementTests : IDisposable
{
    /// <summary>
    /// Cells are 2 wide, ten to a row, starting at (100, 50). Area 1 reaches x 9 and area 2 starts
    /// at 8, so the fifth column belongs to both.
    /// </summary>
    private readonly TableFixture _tables = new("", ("homeland_config", """
        CfgHomelandConfig {
          grid { grid_size: 2 grid_count_x: 10 grid_count_z: 8 start_pos_x: 100 start_pos_z: 50 }
          area_config { area_id: 1 width: 9 length: 16 node_name: "First" }
          area_config { area_id: 2 start_x: 8 width: 8 length: 16 node_name: "Second" }
          building_config { item_id: 5 width: 6 length: 5.9 }
        }
        """));

    public void Dispose() => _tables.Dispose();

    [Fact]
    public void ScriptsThatFailKeepNobodyInTheBuildingMode()
    {
        ExpectError("on purpose");
        using var scripts = new LuaManagerFixture();
        scripts.Manager.LoadLuaContent("function Fail() error('on purpose') end", "failing");
        var (mode, fail) = (HomelandBuildModeManager.GetInstance(), scripts.Manager.GetFunction("Fail"));
        mode.SetGhostMoveCallback(fail, fail, fail, fail);
        mode.ChangeBuildMode(isBuildMode: true, isBatchMode: false);
        mode.SelectPlacedBuilding(new SceneObject("House"));
        Assert.True(mode.IsCurSelectBuilding() && mode.m_IsCameraMode);

        // Each callback throws, yet leaving the mode must still clear the selection and the camera
        // mode.
        mode.EndBuildMode();
        Assert.False(mode.IsCurSelectBuilding() || mode.m_IsCameraMode);
    }

    /// <summary>
    /// Angles are in radians. 6 / 2 gives three cells and 5.9 / 2 is cut to two; near a quarter or
    /// three quarters of a turn they change places.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 2)]
    [InlineData(-0.05f, 3, 2)]
    [InlineData(3.1416f, 3, 2)]
    [InlineData(6.283f, 3, 2)]
    [InlineData(1.5708f, 2, 3)]
    [InlineData(4.7124f, 2, 3)]
    public void AFootprintIsSwappedByAQuarterTurn(float angle, int columns, int rows)
    {
        Assert.True(HomelandConfigUtils.GetInstance().GetBuildingSize(5, angle, out int width, out int length));
        Assert.Equal((columns, rows), (width, length));
    }

    [Fact]
    public void ACellIsFreeOnlyWhereAllItsAreasAreUnlockedAndNothingStands()
    {
        var (grid, marker) = (new HomelandBuildGridData(), new SceneObject("First"));
        grid.Initialize(0.02f, 0.04f);
        ExpectError("\"x\"");
        grid.RefreshOccupiedGrid("12,x,, 13");
        grid.RefreshUnlockArea("1");

        Assert.False(marker.IsActive);
        // Cells count from 1, so row two is 11 to 20. Area 1 opens 11 to 15, 12 and 13 are taken,
        // and 15 also needs area 2.
        Assert.Equal([11, 14], Enumerable.Range(11, 10).Where(cell => !grid.IsOccupied(cell)));
        Assert.Equal((new Vector3(119, 0, 51), 11), (grid.GridIndexToPosition(10), grid.PositionToGridIndex(new Vector3(100, 9, 52))));

        grid.RefreshUnlockArea("1,2");
        grid.ReleaseCellRange(2, width: 1, length: 2);
        // Releasing 2 and 12 frees the square at 1. The one at 2 meets 13, the one at 8 reaches
        // column nine, which no area covers, and the one at 71 leaves the grid.
        Assert.Equal([true, false, false, false], ((int[])[1, 2, 8, 71]).Select(first => grid.CanOccupyCells(first, width: 2, length: 2)));
    }

    /// <summary>
    /// Odd widths centre on a cell, even ones on a line, with halves going to the even number: 4.5
    /// to 4, 5.5 to 6. A hit above the camera, at 12, hangs below it at 11.5. Near a wall at x 4
    /// the yaw picks the viewer's side.
    /// </summary>
    [Theory]
    [InlineData(1, 4.3f, 2, 7.8f, 0, 4.5f, 2.5f, 7.5f)]
    [InlineData(2, 4.5f, 2, 7.8f, 0, 4, 2.5f, 7.5f)]
    [InlineData(2, 5.5f, 2, 7.8f, 0, 6, 2.5f, 7.5f)]
    [InlineData(1, 4.3f, 12, 7.8f, 0, 4.5f, 11.5f, 7.5f)]
    [InlineData(1, 4.005f, 2.4f, 7.8f, 90, 3.5f, 2.5f, 7.5f)]
    [InlineData(1, 3.99999f, 2.4f, 7.8f, -90, 4.5f, 2.5f, 7.5f)]
    [InlineData(1, 4.3f, 2.4f, 7, 170, 4.5f, 2.5f, 7.5f)]
    public void ThePreviewSnapsOntoFloorsUnderCeilingsAndBeforeWalls(int width, float x, float y, float z, float yaw, float atX, float atY, float atZ)
    {
        var preview = new PreviewObject();
        preview.Create(length: 1, width, height: 1, sheetId: 0, blockType: 1);

        Assert.Equal(new Vector3(atX, atY, atZ), preview.Snap(new Vector3(x, y, z), yaw, cameraHeight: 10));
    }

    [Theory]
    [InlineData(4, 8.4f, 7, 0, -1, 4.5f, 8.5f, 6.5f)]
    [InlineData(4.4f, 9, 7.005f, 1, 0, 4.5f, 9.5f, 7.5f)]
    public void AimingAtTheLineBetweenTwoBlocksPutsNothingIntoThemOrIntoTheAir(float x, float y, float z, float up, float ahead, float atX, float atY, float atZ)
    {
        var preview = new PreviewObject();
        preview.Create(length: 1, width: 1, height: 1, sheetId: 0, blockType: 1);

        Assert.Equal(new Vector3(atX, atY, atZ), preview.Snap(PreviewObject.WithinFace(new(x, y, z), new(0, up, ahead)), cameraYaw: 0, cameraHeight: 10));
    }

    /// <summary>
    /// A field of 4 by 10 has 4 + 10 - 1 = 13 diagonals; a depth that is no number must end the
    /// sweep at once.
    /// </summary>
    [Theory]
    [InlineData(4, 10, 13)]
    [InlineData(4, float.NaN, 1)]
    public void ARoomIsSweptOneDiagonalAtATimeUntilItEnds(float width, float depth, int ticks)
    {
        var (room, sweep) = (new PBRoom(), new BuildRoomFx());
        room.edge.AddRange(new PBPosition(), new PBPosition { x = width }, new PBPosition { x = width, z = depth }, new PBPosition { z = depth });
        sweep.Init(room);

        Assert.Equal(ticks, Enumerable.Range(1, 100).First(_ => sweep.PlayFx()));
    }
}
