/*
 * Paints a round landscape of 512 by 512 and adds it to the package as a PNG under the name in
 * LoginManager.m_LogoResName. Later drawings cover earlier ones, so the glow comes first, then the
 * clipped landscape from back to front, then the gold rings. Ridge supplies the outlines of the
 * two hills.
 */
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Pictures;
using Tools.Builder;
using Sample.Theme;

namespace Sample.Content.Things;

/// <summary>Draws the logo of the login screen. It is a plain image file next to the bundles.</summary>
public sealed class LogoMaker : IContentMaker
{
    private const int Size = 512;
    private const float Middle = Size / 2f, Radius = 216;

    public IEnumerable<string> Sources => ["../theme"];

    public void Make(PackageDraft package)
    {
        using var painter = new Painter(Size, Size);
        var middle = new Vector2(Middle);
        // The radius of 250 leaves 6 to the picture's edge, so the fading glow isn't cut off.
        painter.Draw(Shape.Circle(Middle, Middle, 250), Brush.Around(middle, 250, ThemeColors.GoldLight, ThemeColors.GoldLight.WithAlpha(0.5f), ThemeColors.GoldLight.WithAlpha(0)));
        var window = Shape.Circle(Middle, Middle, Radius);
        using (painter.Within(clip: window))
        {
            painter.Draw(window, Brush.Vertical(40, 470, new Color(0.12f, 0.22f, 0.3f), new Color(0.35f, 0.5f, 0.52f), new Color(0.94f, 0.82f, 0.62f)));
            painter.Draw(Shape.Circle(312, 176, 62), new Color(0.98f, 0.94f, 0.8f));
            painter.Draw(Ridge(330, 120), new Color(0.3f, 0.44f, 0.47f));
            painter.Draw(Ridge(390, 80), new Color(0.13f, 0.24f, 0.28f));
            painter.Draw(Shape.Rectangle(0, 420, Size, 100), new Color(0.08f, 0.15f, 0.19f));
        }
        // Drawn after the clip has ended, which would cut off what lies outside the window.
        painter.Draw(window, Brush.Line(ThemeColors.GoldDeep, 18));
        painter.Draw(window, Brush.Line(ThemeColors.Gold, 10));
        painter.Draw(Shape.Circle(Middle, Middle, Radius - 14), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.7f), 2));
        package.File(LoginManager.m_LogoResName, painter.ToPicture().EncodePng());
    }

    /// <summary>
    /// The sines' weights add up to 0.5, so the outline stays between ground - height and ground:
    /// 210 to 330 for Ridge(330, 120). Both arguments also shift the waves, so the two hills
    /// differ.
    /// </summary>
    private static Shape Ridge(float ground, float height)
    {
        var shape = new Shape().MoveTo(0, Size);
        for (int x = 0; x <= Size; x += 8)
            shape.LineTo(x, ground - height * (0.5f + 0.32f * MathF.Sin(x * 0.021f + ground) + 0.18f * MathF.Sin(x * 0.063f + height)));
        return shape.LineTo(Size, Size).Close();
    }
}
