/*
 * Checks how a device gets its grade and what the grade then sets. AndroidHardware works out a
 * level and a special id from memory, device, cpu and gpu names; AdapterConfigManager looks up the
 * rows for them, and SolenAdapterSetting applies them to camera and textures. TableFixture
 * supplies the tables as text. AdapterConfigManager is shared and keeps what it has read, so tests
 * clear it before and after using their own tables.
 */
using Client.Core;
using Engine;
using Engine.Rendering;

namespace Tests;

public sealed class DeviceGradeTests
{
    /// <summary>
    /// The row "dragon (" has an unclosed bracket and causes a logged error when looked for, yet
    /// the rows behind it are still tried.
    /// </summary>
    private const string Hardware = """
        CfgAndroidHardWare {
          mem_threshold: 2000
          check_simulator: false
          device { name: "Pear 9" quality: 0 special_id: 3 }
          device { quality: 4 }
          cpu { name: "dragon (" info { quality: 4 } }
          cpu { name: "snap" info { min: 900 max: 999 quality: 1 special_id: 7 } info { min: 0 max: 899 quality: 2 } }
          cpu { name: "plain" info { name: "plain" quality: 0 } }
          gpu { name: "mali-g" info { name: "G72 MP" quality: 3 } info { min: 70 max: 79 quality: 2 } }
        }
        """;

    /// <summary>
    /// Memory is judged first: 1000 is below the threshold of 2000 and gives level 4 even for a
    /// known device, while exactly 2000 passes. Then come device, cpu and gpu, names in any case.
    /// For a cpu the first number behind the name picks the range, so "snap 845 at 2000" uses 845
    /// and gets 2. A number too big to read passes the choice on to the gpu, where 76 lies within
    /// 70 to 79. With nothing known the level is 1.
    /// </summary>
    [Theory]
    [InlineData("PEAR 9", "snap 980", "", 1000, 4, 0, "[mem]")]
    [InlineData("PEAR 9", "snap 980", "", 2000, 0, 3, "[device]")]
    [InlineData("x", "Snap 980", "", 4000, 1, 7, "[cpu_id] [snap 980] [900-999]")]
    [InlineData("x", "snap 845 at 2000", "", 4000, 2, 0, "[cpu_id]")]
    [InlineData("x", "plain", "Mali-G72 MP12", 4000, 3, 0, "[gpu_name]")]
    [InlineData("x", "snap 99999999999", "Mali-G76", 4000, 2, 0, "[gpu_id]")]
    [InlineData("x", "dragon ( 5", "other", 4000, 1, 0, "[unknown]")]
    public void DevicesAreGradedByTheFirstThingThatIsKnownOfThem(string device, string cpu, string gpu, int memory, int level, int special, string record)
    {
        ExpectError("looking for dragon (", "reading the number behind snap");
        using var fixture = new TableFixture("", ("android_hardware", Hardware));
        AndroidHardware.CalculateLevel(device, cpu, gpu, memory, out int found, out int foundSpecial);
        Assert.Equal((level, special), (found, foundSpecial));
        Assert.Contains(record, AndroidHardware.CalculateResult);
    }

    [Fact]
    public void RowsOfASpecialIdFallBackToThoseOfTheGrade()
    {
        using var fixture = new TableFixture("", ("adapter", """
            CfgAdapter {
              infos { device_lvl: 1 special_id: 7 fixed_id: 2 graphic_id: 5 }
              infos { device_lvl: 1 fixed_id: 1 graphic_id: 4 }
              fixed_setting { fixed_id: 1 } fixed_setting { fixed_id: 2 }
              graphic_setting { graphic_id: 4 }
            }
            """), ("layer_distance", "CfgLayerDistanceSetting { high_dis: [5, 6] }"));
        var adapter = AdapterConfigManager.GetInstance();
        adapter.ClearConfig();

        // Special id 8 has no row, so the row of level 1 without a special id serves.
        Assert.Equal((2, 1), (adapter.GetAdapterFixed(1, 7)!.fixed_id, adapter.GetAdapterFixed(1, 8)!.fixed_id));
        // The row for 7 exists but names graphic setting 5, which the table lacks. That gives null
        // and does not fall back to setting 4.
        Assert.Equal((null, 4), (adapter.GetAdapterGrapic(1, 7), adapter.GetAdapterGrapic(1, 0)!.graphic_id));
        // A level of -1 gives 32 zeros, one for each layer; a level without distances gives null
        // instead.
        Assert.Equal(new float[32], AdapterConfigManager.LayerCullDistances(-1)!);
        Assert.Equal([5, 6], AdapterConfigManager.LayerCullDistances(0)!);
        Assert.Null(AdapterConfigManager.LayerCullDistances(4));
        Assert.Null(AdapterConfigManager.LayerCullDistances(5));
        adapter.ClearConfig();
    }

    [Fact]
    public void ARowWithoutBasicsStillSetsHowFarTheCameraSees()
    {
        FrameLoop.Reset();
        using var fixture = new TableFixture("",
            ("adapter", "CfgAdapter { infos { device_lvl: 1 graphic_id: 4 } graphic_setting { graphic_id: 4 } }"),
            ("layer_distance", "CfgLayerDistanceSetting { high_dis: [5, 6] }"));
        AdapterConfigManager.GetInstance().ClearConfig();
        // The tag makes this the main camera, which has to exist before the level is set.
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();

        // The graphic setting has no basic part, and the distances must be applied all the same.
        // Level 1 takes high_dis, and layers beyond its two values stay at 0.
        SolenAdapterSetting.SetGraphicLevel(1);
        AdapterConfigManager.GetInstance().ClearConfig();
        Assert.Equal([5, 6, 0], camera.LayerDistances[..3]);
    }

    [Fact]
    public void TexturesAreWholeAgainAfterAWeakerLevelWasTried()
    {
        using var fixture = new TableFixture("", ("adapter", """
            CfgAdapter {
              infos { device_lvl: 1 graphic_id: 1 }
              infos { device_lvl: 3 graphic_id: 3 }
              graphic_setting { graphic_id: 1 basic {} }
              graphic_setting { graphic_id: 3 basic { texture_limit: 1 } }
            }
            """));
        AdapterConfigManager.GetInstance().ClearConfig();
        // The weaker level comes first, so that its skipped texture level is there to be undone.
        // Level 1 names no limit, which must be applied as 0 rather than passed over.
        foreach (var (level, skipped) in ((int, int)[])[(3, 1), (1, 0)])
        {
            SolenAdapterSetting.SetGraphicLevel(level);
            Assert.Equal(skipped, Texture.SkippedLevels);
        }
        AdapterConfigManager.GetInstance().ClearConfig();
    }
}
