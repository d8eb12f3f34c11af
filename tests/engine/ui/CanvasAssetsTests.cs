/*
 * Builds assets in memory, writes them with a BundleWriter, opens the resulting bytes as a Bundle
 * and compares what is loaded with what went in. One test sends a panel with a picture, a sprite
 * atlas and a bound button call; the other sends a font. The registered content classes and the
 * open bundles are static state, so the constructor prepares for a test and Dispose clears up
 * after it.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Engine.UI;

namespace Tests;

/// <summary>Panels arrive as templates in bundles: what stands in them must work as if it had been made by code.</summary>
public sealed class CanvasAssetsTests : IDisposable
{
    public CanvasAssetsTests()
    {
        FrameLoop.Reset();
        // Door is declared in this assembly, which is registered before a bundle with a Door in it
        // is opened.
        ContentClasses.Add(typeof(CanvasAssetsTests).Assembly);
    }

    public void Dispose() => Bundle.CloseAll(withAssets: true);

    private sealed class Door : Component
    {
        public string Heard = "";

        [Callable]
        public void Open(string who) => Heard += who;
    }

    [Fact]
    public void APanelFromABundleIsLaidOutShownAndBound()
    {
        var texture = new Texture2D(64, 32, name: "picture");
        var sprite = new Sprite(texture, new Rect(8, 0, 40, 20), "leaf") { Border = new Vector4(1, 2, 3, 4) };
        var atlas = new SpriteAtlas([sprite], "leaves");

        var root = SceneObject.NewTemplate("panel", new RectTransform());
        ((RectTransform)root.Transform).Stretch(10, 10, 10, 10);
        var press = RectTransform.New("press", root.Transform);
        press.Place(Vector2.One, Vector2.One, new Vector2(-5, -5), new Vector2(120, 40));
        press.Owner.AddComponent<Image>().Sprite = sprite;
        var button = press.Owner.AddComponent<Button>();
        // The target lies inside the template, so the call must end up at the Door of the copy,
        // not at this one.
        button.Clicked.Bound.Add(new BoundCall { Target = root.AddComponent<Door>(), Method = "Open", Argument = "knock" });
        press.Owner.AddComponent<Label>();

        var writer = new BundleWriter("panel.bundle");
        foreach (EngineObject asset in new EngineObject[] { root, texture, sprite, atlas })
            writer.Add(asset);
        var bundle = Bundle.Open(writer.ToArray())!;

        var screen = RectTransform.New("screen");
        screen.SizeDelta = new Vector2(800, 600);
        var panel = bundle.Load<SceneObject>()!.Copy(screen);
        // 800 - 10 - 10 by 600 - 10 - 10.
        Assert.Equal(new Vector2(780, 580), ((RectTransform)panel.Transform).Rect.Size);

        var back = panel.GetComponentInChildren<Button>()!;
        // Positions count from the middle of the panel, so its upper right corner is at (390,
        // 290).
        Assert.Equal(new Vector2(390 - 5, 290 - 5), back.Transform.LocalPosition.XY());
        back.OnPointerClick(null);
        Assert.Equal("knock", panel.GetComponent<Door>()!.Heard);

        var shown = back.Image!.Sprite!;
        // The image and the atlas must share one sprite, not hold two equal ones.
        Assert.Same(bundle.Load<SpriteAtlas>("leaves")!.Find("leaf"), shown);
        Assert.Equal((new Rect(8, 0, 40, 20), new Vector4(1, 2, 3, 4), 64), (shown.Rect, shown.Border, shown.Texture!.Width));
    }

    [Fact]
    public void AFontTravelsWithItsFiles()
    {
        var font = new Font("letters");
        // The test needs this font file on the machine.
        Assert.True(font.AddFace("/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc", 2));
        var writer = new BundleWriter("font.bundle");
        writer.Add(font);
        var back = Bundle.Open(writer.ToArray())!.Load<Font>()!;

        var settings = new TextSettings { FontSize = 30, LineSpacing = 1, HorizontalOverflow = HorizontalOverflow.Overflow };
        var generator = new TextGenerator();
        Assert.Equal(generator.GetPreferredWidth("云 a", settings with { Font = font }), generator.GetPreferredWidth("云 a", settings with { Font = back }));
    }
}
