using System.Numerics;
using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Creates the parts of the interface that are visible during the game.</summary>
public static class ThemeHud
{
    /// <summary>Creates the frame with a hero's symbol, name and bars.</summary>
    /// <returns>The health bar.</returns>
    public static Slider Hero(Transform parent, float x, float y, string sign, string name, string title, float life, float spirit)
    {
        var head = ThemeControls.Box(parent, name, x, y, 370, 76);
        ThemeControls.Picture(head, "card-ink", 34, 6, 330, 62);
        var seal = ThemeControls.Picture(head, "seal", 0, 4, 66, 66);
        var letter = ThemeControls.Text(seal.Transform, sign, 0, -1, 66, 66, 34, ThemeColors.Paper, TextAlignment.MiddleCenter);
        letter.Font = ThemeFonts.Title;
        ThemeControls.Text(head, $"{name}  <size=14><color=#c9a35b>{title}</color></size>", 78, 8, 280, 26, 18, ThemeColors.TextLight);
        var bar = ThemeControls.Bar(head, "bar-cinnabar", 76, 35, 272, 14, life);
        ThemeControls.Bar(head, "bar-azure", 76, 50, 210, 12, spirit);
        return bar;
    }

    public static RectTransform Purse(Transform parent, float x, float y, string coins, string jade)
    {
        var purse = ThemeControls.Box(parent, "Purse", x, y, 290, 44);
        ThemeControls.Picture(purse, "card-ink", 0, 0, 290, 44);
        ThemeControls.Picture(purse, "icon-coin", 12, 7, 30, 30);
        ThemeControls.Text(purse, coins, 48, 0, 90, 44, 17, ThemeColors.GoldLight);
        ThemeControls.Picture(purse, "icon-jade", 150, 6, 32, 32);
        ThemeControls.Text(purse, jade, 188, 0, 90, 44, 17, ThemeColors.JadeLight);
        return purse;
    }

    /// <summary>Creates a round button for a skill.</summary>
    /// <returns>The shadow that covers the icon until the skill can be used again.</returns>
    public static Image Skill(Transform parent, string icon, float x, float y, float size, float recovering, string key)
    {
        var frame = ThemeControls.Picture(parent, "skill", x, y, size, size);
        frame.Owner.AddComponent<Button>();
        float inset = size * 0.2f;
        ThemeControls.Picture(frame.Transform, icon, inset, inset, size - 2 * inset, size - 2 * inset).RaycastTarget = false;
        var shade = ThemeControls.Picture(frame.Transform, "skill-shade", 0, 0, size, size);
        shade.RaycastTarget = false;
        shade.Type = ImageType.Filled;
        shade.FillMethod = FillMethod.Radial360;
        shade.FillOrigin = 2;
        shade.FillClockwise = false;
        shade.FillAmount = recovering;
        var label = ThemeControls.Text(frame.Transform, key, size / 2 - 15, size - 25, 30, 20, 12, ThemeColors.GoldLight, TextAlignment.MiddleCenter);
        label.Style = FontStyle.Bold;
        ThemeControls.AddOutline(label);
        return shade;
    }

    /// <summary>
    /// Creates a name plate above a character, on a canvas in the world: a name, a title and a health bar. One unit is a centimetre.
    /// </summary>
    public static Canvas NamePlate(Transform above, float height, string name, string title, Color color, float life)
    {
        var rect = RectTransform.New(name, above);
        rect.SizeDelta = new Vector2(200, 60);
        rect.LocalPosition = new Vector3(0, height, 0);
        rect.LocalScale = new Vector3(0.01f);
        var canvas = rect.Owner.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.PixelsPerUnit = 2;
        ThemeControls.AddOutline(
            ThemeControls.Text(rect, $"<size=13><color=#f3dfa9>{title}</color></size>\n{name}", 0, 0, 200, 44, 20, color, TextAlignment.LowerCenter));
        ThemeControls.Bar(rect, "bar-jade", 50, 47, 100, 9, life);
        return canvas;
    }
}
