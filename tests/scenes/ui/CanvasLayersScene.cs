/*
 * Shows text that runs out of room, a mask inside a mask, and a moon and sparks drawn between two
 * canvases, and then checks the result by the colours in pictures. Build fills one window for each
 * subject and keeps the rectangles and the effect that Play needs. Play reads text, masks and
 * layers in that order, moving the moon in front of and behind the canvases by its sorting order
 * alone. Look connects the two halves, turning a place in a rectangle into a colour in a picture.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Sample.Theme;

namespace Watched.UI;

/// <summary>Text in every way it can run out of room, masks in masks, and an effect that flies between two canvases.</summary>
public sealed class CanvasLayersScene : WatchedScene
{
    /// <summary>
    /// Holds no markup, so its length can be compared with the number of characters shown. It must
    /// stay at least 158 long, or the slice in BuildTexts throws.
    /// </summary>
    private const string Poem =
        "明月几时有？把酒问青天。不知天上宫阙，今夕是何年。 I would ride the wind home, yet I fear those jade towers: 高处不胜寒。" +
        "起舞弄清影，何似在人间。转朱阁，低绮户，照无眠。 The moon has no grudge, why is it full when we part? 但愿人长久，千里共婵娟。";

    private ThemeStage _stage = null!;
    private RectTransform _lower = null!;
    private RectTransform _upper = null!;
    private RectTransform _moon = null!;
    private RectTransform _fan = null!;
    private Label _fitted = null!;
    private ParticleSystem _sparks = null!;

    public override void Build()
    {
        _stage = new ThemeStage();
        _stage.AddScenery();

        BuildTexts(ThemeControls.Window(_stage.Root, "水调歌头", 40, 60, 720, 620));
        BuildMasks(ThemeControls.Window(_stage.Root, "镜花", 800, 60, 440, 300, "panel-ink"));
        BuildLayers(ThemeControls.Window(_stage.Root, "水月", 800, 410, 440, 270, "panel-ink"));
    }

    private void BuildTexts(RectTransform window)
    {
        Sample(window, 0, "换行，截断  Wrap, truncate", Poem);
        // Sample hands back a label that cuts its text at the bottom; the callers change only what
        // their own case needs.
        Sample(window, 1, "换行，溢出  Wrap, overflow", Poem[..158]).VerticalOverflow = VerticalOverflow.Overflow;
        Sample(window, 2, "不换行  One line", "但愿人长久 · May we share one moon").HorizontalOverflow = HorizontalOverflow.Overflow;
        // The whole poem has to fit 298 by 120 units here, so the size may fall as low as 8.
        _fitted = Sample(window, 3, "自适应  Best fit", Poem);
        _fitted.BestFit = true;
        _fitted.SmallestSize = 8;
        // The last line leaves a tag open and has a bare & and <, to show what becomes of marks
        // that are not proper markup.
        Sample(window, 4, "标记  Markup", "<b>粗体 bold</b> <i>斜体 italic</i>\n<color=#b23a2b>朱砂</color> <color=#2f7d6d>jade</color> <size=26>大 Large</size> <size=11>小 small</size>\n<b>unclosed & 1 < 2");
        var right = Sample(window, 5, "右下  Lower right", "人有悲欢离合，\n月有阴晴圆缺。");
        right.Alignment = TextAlignment.LowerRight;
        right.Font = ThemeFonts.Title;
        right.FontSize = 20;
    }

    private static Label Sample(RectTransform window, int index, string title, string text)
    {
        // Two columns and three rows: index 3 gives x = 30 + 336 = 366 and y = 40 + 188 = 228.
        float x = 30 + index % 2 * 336, y = 40 + index / 2 * 188;
        ThemeControls.Text(window, title, x + 2, y, 320, 24, 14, ThemeColors.TextFaded);
        var card = ThemeControls.Picture(window, "card-paper", x, y + 26, 322, 140);
        var label = ThemeControls.Text(card.Transform, text, 12, 10, 298, 120, 17, ThemeColors.TextDark, TextAlignment.UpperLeft);
        label.VerticalOverflow = VerticalOverflow.Truncate;
        return label;
    }

    private void BuildMasks(RectTransform window)
    {
        var fan = ThemeControls.Picture(window, "fan", 20, 42, 400, 240);
        fan.Color = ThemeColors.Paper;
        fan.Owner.AddComponent<StencilMask>();
        _fan = fan.RectTransform;
        // Reaches past the fan on every side, so the outline seen is that of the mask and not the
        // picture's own edge.
        var picture = ThemeControls.Box(fan.Transform, "Picture", -10, -20, 430, 262);
        picture.Owner.AddComponent<RawImage>().Texture = ThemeScenery.Mountains();

        // A round window in the fan, half of it beyond the fan's edge.
        var gate = ThemeControls.Picture(fan.Transform, "moon-gate", 134, -32, 132, 132);
        gate.Color = ThemeColors.Cinnabar;
        // A mask within the fan's mask: the lotuses show only where both forms cover them.
        gate.Owner.AddComponent<StencilMask>();
        // Three by three at a pitch of 46 spreads the lotuses over the whole 132 units of the
        // window.
        for (int i = 0; i < 9; i++)
            ThemeControls.Picture(gate.Transform, "icon-lotus", i % 3 * 46 - 4, i / 3 * 46 - 2, 44, 44);
    }

    private void BuildLayers(RectTransform window)
    {
        // The orders decide what lies on top: lower canvas 10, moon 15, sparks 16, upper canvas
        // 20. Play's checks depend on the moon standing between the canvases.
        _lower = MakeCanvas(window, "Lower", 10);
        ThemeControls.Picture(_lower, "card-shade", 28, 44, 270, 190);
        ThemeControls.Text(_lower, "下层 Below", 44, 52, 200, 30, 17, ThemeColors.TextLight);

        var moon = ThemeControls.Box(window, "Moon", 206, 146, 170, 170);
        moon.Owner.AddComponent<MeshRenderer>().Mesh = MeshShapes.Quad;
        var renderer = moon.Owner.GetComponent<MeshRenderer>()!;
        renderer.SharedMaterial = new Material("UI/Default") { MainTexture = ThemeScenery.Moon() };
        renderer.SortingOrder = 15;
        // With a size of one around a middle pivot, the local places run from -0.5 to 0.5, and the
        // scale makes them 210 units wide. A fraction of 0.72 in Look is thus 0.22 × 210, about 46
        // units right of the middle.
        moon.Pivot = new Vector2(0.5f);
        moon.SizeDelta = Vector2.One;
        moon.LocalScale = new Vector3(210, 210, 1);
        _moon = moon;

        _sparks = ThemeControls.Box(window, "Sparks", 150, 236, 10, 10).Owner.AddComponent<ParticleSystem>();
        _sparks.SortingOrder = 16;
        _sparks.SharedMaterial = new Material("UI/Default") { MainTexture = ThemeScenery.Spark() };
        // At 26 a second and 2.6 seconds of life, about 68 sparks fly at a time. The last colour
        // is clear, so they fade out and do not vanish at once.
        _sparks.Settings = new ParticleSettings
        {
            Rate = 26,
            ScalesWithObject = false,
            Lifetime = 2.6f,
            Speed = 1,
            Size = 0.11f,
            StartsFull = true,
            Duration = 3,
            Angle = 62,
            ColorA = ThemeColors.GoldLight,
            ColorB = new Color(1, 0.72f, 0.5f),
            ColorsOverLife = [Color.White, Color.White, Color.White.WithAlpha(0)],
        };

        _upper = MakeCanvas(window, "Upper", 20);
        ThemeControls.Picture(_upper, "panel-paper", 206, 104, 210, 140);
        ThemeControls.Picture(_upper, "icon-lotus", 278, 118, 66, 66);
        ThemeControls.Text(_upper, "上层 Above", 216, 188, 190, 30, 17, ThemeColors.TextDark, TextAlignment.MiddleCenter);
    }

    private static RectTransform MakeCanvas(RectTransform parent, string name, int order)
    {
        var rect = RectTransform.New(name, parent);
        // Filling the window lets the contents of both canvases use the window's own measures.
        rect.Stretch();
        var canvas = rect.Owner.AddComponent<Canvas>();
        // Without this, a canvas inside another would be sorted along with its parent and its own
        // order would not count.
        canvas.OverrideSorting = true;
        canvas.SortingOrder = order;
        return rect;
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(2);
        yield return watch.Picture("all");
        watch.Check(_fitted.Generator.VisibleCharacterCount == Poem.Length, "best fit finds a size at which all of the text shows");

        var all = watch.Pictures["all"];
        // Near the upper left corner of the rectangle, which the fan's form leaves bare, so the
        // dark panel has to show.
        watch.Check(Look(all, _fan, 0.03f, 0.95f).G < 0.2f, "nothing shows beside the fan's form");
        // 0.78 up is about 53 units below the fan's top, within the round window, which reaches
        // down to 100.
        watch.Check(Look(all, _fan, 0.5f, 0.78f) is { R: > 0.5f, G: < 0.5f }, "the round mask shows inside the fan");
        // 1.05 up is 12 units above the fan. The round window reaches 32 above it, so only the
        // fan's mask can hide it here.
        watch.Check(Look(all, _fan, 0.5f, 1.05f).R < 0.3f, "where the round mask leaves the fan, it is cut");

        // Sparks are brighter than what the next steps look at, and fly by chance.
        _sparks.Stop();
        // Stop ends the making of new sparks; Clear takes away those still flying.
        _sparks.Clear();
        yield return watch.Picture("moon-between");
        var between = watch.Pictures["moon-between"];
        // Both colours are read before any order changes, as the measure for the later pictures:
        // one where the moon covers the lower canvas, one where the upper canvas covers the moon.
        float overLower = Look(between, _moon, 0.35f, 0.5f).R;
        float underUpper = Look(between, _moon, 0.72f, 0.62f).B;
        var moon = _moon.Owner.GetComponent<MeshRenderer>()!;
        // 25 is above the upper canvas's 20, so the moon now covers that spot and the blue there
        // must drop.
        moon.SortingOrder = 25;
        yield return watch.Picture("moon-in-front");
        watch.Check(underUpper - Look(watch.Pictures["moon-in-front"], _moon, 0.72f, 0.62f).B > 0.05f, "the upper canvas lies over the moon until the moon gets the higher order");
        // -5 is below the lower canvas's 10, so the canvas covers the moon and the red must drop.
        moon.SortingOrder = -5;
        yield return watch.Picture("moon-behind");
        watch.Check(overLower - Look(watch.Pictures["moon-behind"], _moon, 0.35f, 0.5f).R > 0.1f, "the moon lies over the other canvases until it gets the lowest order");
    }

    /// <summary>The colour around a point of a rectangle, given in fractions of it.</summary>
    private Color Look(Picture picture, RectTransform rect, float across, float up)
    {
        var area = rect.Rect;
        var place = RectTransform.ToScreenPoint(_stage.Camera, rect.TransformPoint(new Vector3(area.Min + area.Size * new Vector2(across, up), 0)));
        // Averages five by five pixels around the point, so that one odd pixel does not decide.
        // Rows count from the top: for (300, 500) in a picture 720 high, the block starts at (298,
        // 218) and its middle is (300, 220).
        return picture.Average((int)place.X - 2, picture.Height - (int)place.Y - 2, 5, 5);
    }
}
