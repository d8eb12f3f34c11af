/*
 * Checks that SongshenManager removes from a panel just the parts that its table row lists. The
 * test writes a small table, builds a matching tree of objects, and compares the children left at
 * each level.
 */
using Client.Core;
using Engine;

namespace Tests;

public sealed class ReviewModeTests
{
    [Fact]
    public void OnlyThePartsOfAPanelsFirstEntryAreTakenOut()
    {
        FrameLoop.Reset();
        using var fixture = new TableFixture("", ("songshen_config", """
            CfgSongshenConfig {
              destroy_ui { panel_name: "Shop" ui_path: ["", "Gift", "Right/Coin", "Row/Price"] }
              destroy_ui { panel_name: "Shop" ui_path: ["Left"] }
            }
            """));
        var panel = new SceneObject("Shop");
        var left = new SceneObject("Left", panel.Transform);
        var right = new SceneObject("Right", panel.Transform);
        var row = new SceneObject("Row", right.Transform);
        _ = new SceneObject("Gift", row.Transform);
        _ = new SceneObject("Coin", right.Transform);
        var price = new SceneObject("Price", row.Transform);

        // No frame runs before the check, so the parts must leave the tree at once. Left stays
        // because it is listed only in the second entry.
        new SongshenManager().DestroySongshenUI("Shop", panel);

        // A plain name is found at any depth, a path only from the panel down.
        Assert.Equal([left, right], Children(panel));
        Assert.Equal([row], Children(right));
        Assert.Equal([price], Children(row));
    }

    private static IEnumerable<SceneObject> Children(SceneObject parent)
        => Enumerable.Range(0, parent.Transform.ChildCount).Select(index => parent.Transform.GetChild(index).Owner);
}
