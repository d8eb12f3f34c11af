/*
 * Checks that a UI panel survives being written to a bundle and read back. MakeTemplate builds the
 * panel, Play packs it in memory, and copies of the template and of the loaded object are shown
 * one after the other on the same stage. Their pictures are compared by Difference, and the loaded
 * button is then pressed to see that it reacts. A panel from the sample content is pictured last,
 * before all bundles are closed.
 */
using System.Collections;
using Engine;
using Engine.Assets;
using Engine.Pictures;
using Engine.UI;
using Sample.Theme;

namespace Watched.Assets;

/// <summary>A panel as code made it, and the same panel after a way through a bundle: they look alike, and the second one works. Then one that was written as text.</summary>
public sealed class PackedPanelScene : WatchedScene
{
    private const float Width = 420, Height = 420;

    private ThemeStage _stage = null!;

    public override void Build()
    {
        SampleContent.Prepare();
        _stage = new ThemeStage();
    }

    /// <summary>
    /// The template itself is not put on the stage; Play shows a copy of it. Controls are children
    /// of the window, so their offsets count from the window's corner and not from the panel's.
    /// </summary>
    private static SceneObject MakeTemplate()
    {
        var template = SceneObject.NewTemplate("Panel", new RectTransform());
        template.SetLayerOfTree(Layers.Find("UI"));
        ((RectTransform)template.Transform).Place(new(0, 1), new(0, 1), default, new(Width, Height));
        var window = ThemeControls.Window(template.Transform, "锦囊", 20, 40, 372, 360);
        ThemeControls.Text(window, "名号  <color=#b23a2b>Name</color>", 28, 38, 200, 24, 15, ThemeColors.TextFaded);
        ThemeControls.Input(window, "请输入名号…", 26, 62, 320);
        ThemeControls.Toggle(window, "环境声 Ambience", 28, 120, 200, isOn: true);
        ThemeControls.Slider(window, 28, 168, 312, 0.35f);
        ThemeControls.Bar(window, "bar-gold", 28, 210, 312, 16, 0.6f);
        ThemeControls.Dropdown(window, 24, 236, 324, ["青云 Azure Cloud", "玉虚 Jade Void"], 1);
        ThemeControls.Button(window, "合上 Close", 110, 296, 150, 42);
        return template;
    }

    public override IEnumerator Play(Watch watch)
    {
        var template = MakeTemplate();
        var writer = new BundleWriter("panel.bundle");
        writer.Add(template);
        var bundle = Bundle.Open(writer.ToArray())!;

        // When the package was built just now, the pictures and fonts of the theme lie in it and are only referred to.
        foreach (string dependency in writer.Dependencies)
            Bundle.Open(SampleContent.PathOf(dependency));

        var made = template.Copy(_stage.Root);
        yield return watch.Frames(3);
        yield return watch.Picture("made");
        // Both panels go to the same place under the root, so the first must be gone before the
        // second is pictured.
        made.DestroyNow();

        var loaded = bundle.Load<SceneObject>()!.Copy(_stage.Root);
        yield return watch.Frames(3);
        yield return watch.Picture("loaded");
        watch.Check(Difference(watch.Pictures["made"], watch.Pictures["loaded"]) < 0.001, "both panels should look the same");

        bool clicked = false;
        var button = loaded.GetComponentInChildren<Button>()!;
        button.Clicked.Add(() => clicked = true);
        // The centre of the button's rectangle is taken from local to world and then to screen
        // coordinates, so the press lands on the button wherever the layout puts it.
        yield return watch.Press(_stage.Camera.WorldToScreen(button.Transform.TransformPoint(new(((RectTransform)button.Transform).Rect.Center, 0))).XY());
        watch.Check(clicked, "the loaded button should hear the press");
        loaded.DestroyNow();

        SampleContent.Open("prefab/ui/panel/notice.bundle").Load<SceneObject>()!.Copy(_stage.Root);
        yield return watch.Frames(3);
        yield return watch.Picture("written");
        Bundle.CloseAll(withAssets: true);
    }

    /// <summary>The part of the pixels that differ visibly.</summary>
    private static double Difference(Picture a, Picture b)
    {
        int different = 0;
        // The second picture must have at least as many pixels as the first. Channel differences
        // are added up: 4 + 4 + 4 = 12 still counts as equal, 13 does not.
        for (int i = 0; i < a.Pixels.Length; i++)
            if (Math.Abs(a.Pixels[i].R - b.Pixels[i].R) + Math.Abs(a.Pixels[i].G - b.Pixels[i].G) + Math.Abs(a.Pixels[i].B - b.Pixels[i].B) > 12)
                different++;
        return (double)different / a.Pixels.Length;
    }
}
