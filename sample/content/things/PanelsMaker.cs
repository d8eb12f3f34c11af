/*
 * Builds small window templates in code. Each is stored in a bundle whose path comes from its
 * folder and name. Make lists the contents, and Add turns one entry into a window with a row of
 * icons above a text.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Tools.Builder;
using Sample.Theme;

namespace Sample.Content.Things;

/// <summary>Makes small panels. The letter exists in English too.</summary>
public sealed class PanelsMaker : IContentMaker
{
    private const float Width = 250, Height = 150;

    // Made anew together with the pictures and fonts that they refer to.
    public IEnumerable<string> Sources => ["../theme"];

    public void Make(PackageDraft package)
    {
        // Comes first because Add looks up the layer "UI" by name.
        Client.Core.LayerNames.Define();
        Add(package, "panel", "letter", "家书", "见字如面，万事顺遂。", ["scroll", "jade"]);
        Add(package, "panel_en", "letter", "Letter", "All is well at home.", ["scroll", "jade"]);
        Add(package, "panel", "bag", "行囊", "三件旧物，一壶清酒。", ["gourd", "coin", "pouch"]);
        Add(package, "panel", "altar", "香案", "莲灯一盏，照我归途。", ["lotus", "flame"]);
    }

    private static void Add(PackageDraft package, string folder, string name, string title, string text, string[] icons)
    {
        var panel = SceneObject.NewTemplate(name, new RectTransform());
        ((RectTransform)panel.Transform).Place(new(0, 1), new(0, 1), default, new Vector2(Width, Height));
        var window = ThemeControls.Window(panel.Transform, title, 0, 0, Width, Height);
        // Icons are 44 wide and start 56 apart: three start at 26, 82 and 138 and end at 182. Four
        // still fit into the width of 250, five don't.
        for (int i = 0; i < icons.Length; i++)
            ThemeControls.Picture(window, "icon-" + icons[i], 26 + i * 56, 40, 44, 44);
        ThemeControls.Text(window, text, 26, 98, Width - 52, 26, 16, ThemeColors.TextDark);
        // Comes after the children are added, so that they get the layer too.
        panel.SetLayerOfTree(Layers.Find("UI"));
        package.Bundle($"prefab/ui/{folder}/{name}.bundle").Add(panel);
    }
}
