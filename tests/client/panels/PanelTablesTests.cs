/*
 * Checks two readers of panel data without opening a panel: how a panel's row is merged with the
 * style sheet it names, and how a colour string becomes a Color. Both accept incomplete or odd
 * input, so the expected values record which source wins.
 */
using Client.UI;
using Engine;

namespace Tests;

/// <summary>What panels and texts take from their documents.</summary>
public sealed class PanelTablesTests
{
    [Fact]
    public void AStyleSheetFillsWhatARowLeavesAtItsDefault()
    {
        using var tables = new TableFixture("", ("panel_config", """
            CfgUIPanelConfig {
              style_sheet { style_sheet_name: "full" layer: 1 enable_exclusion: false is_fullScreen: true esc: false }
              panel_list {
                panel_info { name: "A" layer: 3 style_sheet_name: "full" enable_exclusion: true }
                panel_info { name: "B" style_sheet_name: "full" }
                panel_info { name: "B" style_sheet_name: "unknown" layer: 2 }
                panel_info { name: "C" style_sheet_name: "full" }
              }
            }
            """));
        var configuration = UIPanelConfigManager.GetInstance();
        // The manager is a singleton, so its rows are dropped before this document is read and
        // again at the end.
        configuration.ClearConfig();
        // The query is lazy: the rows are looked up inside the assertion, which therefore has to
        // come before the closing ClearConfig.
        var rows = new[] { "A", "B", "C" }.Select(name => configuration.GetCfgUIPanelInfo(name)!);
        // A keeps its layer 3, but its written enable_exclusion: true equals the default and
        // yields to the sheet's false. The later row of B wins, and its unknown sheet changes
        // nothing. The sheet's esc: false does not get through.
        Assert.Equal([(3, false, true, true), (2, true, false, true), (1, false, true, true)], rows.Select(row => (row.layer, row.enable_exclusion, row.is_fullScreen, row.esc)));
        configuration.ClearConfig();
    }

    [Theory]
    [InlineData("#FF0000", 255, 0, 0, 255)]
    [InlineData("#FF00", 255, 0, 255, 255)]
    [InlineData("0FFFFFF80", 255, 255, 255, 128)]
    [InlineData("#GG0a00", 255, 10, 0, 255)]
    [InlineData("#F", 255, 255, 255, 255)]
    [InlineData("", 10, 20, 30, 40)]
    public void ColoursOfStylesAreReadLeniently(string text, int r, int g, int b, int a)
    {
        // The first character is skipped whatever it is, then pairs are read. A missing, half or
        // unreadable pair counts as 255: "#FF00" gives 255, 0, 255, 255. Only the empty text
        // returns the fallback colour.
        var color = StyleConfigManager.GetColorByFFFormat(text, new Color(10 / 255f, 20 / 255f, 30 / 255f, 40 / 255f));
        Assert.Equal((r, g, b, a), ((int)MathF.Round(color.R * 255), (int)MathF.Round(color.G * 255), (int)MathF.Round(color.B * 255), (int)MathF.Round(color.A * 255)));
    }
}
