/*
 * Checks where cameras are placed for models, using camera rows that the fixture holds as text in
 * place of the real sheets. Sheet 1 has a single plain row, and sheet 2 has several rows that
 * compete for panel "P". The managers are shared singletons, so the tables last for one test and
 * are disposed after it.
 */
using System.Numerics;
using Client.UI;
using Solen.Common;
using static Client.UI.SolenUISceneManager.ModleEntityType;

namespace Tests;

public sealed class CameraFitTests : IDisposable
{
    /// <summary>
    /// Row order matters in sheet 2. The first row names another background and is passed over.
    /// Occupation 2 then finds size 2, but occupation 3 meets the row without an occupation, size
    /// 3, before its own row of size 4.
    /// </summary>
    private readonly TableFixture _tables = new("""
        CfgUISceneCameraSheet 1 { list { size: 2 instancepos: "[0,1,0]" } }
        CfgUISceneCameraSheet 2 {
          list { panelName: "P" modeltype: 21 ui_scene_bg: "elsewhere" size: 1 }
          list { panelName: "P" modeltype: 21 occupation: 2 size: 2 }
          list { panelName: "P" modeltype: 21 size: 3 }
          list { panelName: "P" modeltype: 21 occupation: 3 size: 4 }
          list { panelName: "P" modeltype: 3 cameraview: 90 dynamic_min_scale: 0.5 center_delta_height: -0.5 center_delta_radius: 0.28125 }
        }
        """);

    private static SolenUISceneManager Stages => SolenUISceneManager.GetInstance();

    public void Dispose() => _tables.Dispose();

    [Fact]
    public void APortraitIsFittedToItsModel()
    {
        var record = AvatarManager.GetInstance().CalculateAvatarInfo(0, ERenderTargetType.EFullRenderTarget, 1.8f, 0.5f, 0, 0, "", 0, 0)!;

        Near(new(1.412f, 1.066f, 3.028f), record.fullPerspectiveCamera!.pos);
        Near(new(0, -155, 0), record.fullPerspectiveCamera.rot);
        Near(new(1.585f, 1.066f, 3.399f), record.fullOrthoGraphicCamera!.pos);
        Assert.Equal(1.184f, record.fullOrthoGraphicCamera.param, 0.001f);
    }

    [Theory]
    [InlineData(0, 2, -2, 2, 4)]
    [InlineData(2, 1, -2.828f, 2.828f, 5.657f)]
    public void AStageCameraFitsByHeightOrByWidth(float radius, float height, float x, float y, float z)
    {
        var row = Stages.GetCameraDynamicParam(Pet, 2, new() { radius = radius, height = height }, scale: 1, "P")!;

        Near(new(x, y, z), row.CameraPos);
        Near(new(0, -180, 0), row.CameraRot);
    }

    [Fact]
    public void WithoutARowForThePanelTheFirstOneCountsAsItIs()
        => Assert.Equal((2, Vector3.UnitY), Stages.GetCameraDynamicParam(Pet, 1, new() { height = 2 }, scale: 1, "P") is { } row ? (row.size, row.InstancePos) : default);

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    public void TheFirstFittingRowIsChosenAndTheBorrowedPanelNameCountsOnce(int occupation, float size)
    {
        Stages.SetTempUIPanelName("P");
        // Sheet 1 has no row for "P", so this lookup must not use the borrowed name up. The next
        // one finds its row by that name and spends it, and the same question then gives null.
        Assert.NotNull(Stages.GetCameraParams(Mount, 1, occupation));

        Assert.Equal(size, Stages.GetCameraParams(Player, 2, occupation)?.size);
        Assert.Null(Stages.GetCameraParams(Player, 2, occupation));
    }

    [Fact]
    public void ScalingByFigureLeavesTheSheetAlone()
    {
        var row = Stages.GetCameraDynamicParamByFigure(User, 1, 0, scale: 1.5f)!;

        Assert.Equal((3, 1.5f), (row.size, row.InstancePos.Y));
        // Scaling by 1.5 made 3 of size 2. Reading 2 again shows that the sheet's own row was not
        // changed.
        Assert.Equal(2, Stages.GetCameraParams(User, 1, 0)!.size);
    }

    /// <summary>
    /// Expected values are rounded to three decimals, hence the tolerance.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"{actual} is not {expected}");
}
