using Engine.UI;

namespace Sample.Theme;

/// <summary>All pictures of the interface by name. They are drawn when they are first needed.</summary>
public static class ThemeSprites
{
    private static SpriteAtlas? s_atlas;

    public static SpriteAtlas Atlas
    {
        get
        {
            if (s_atlas is { IsDestroyed: false })
                return s_atlas;
            var painter = new ThemePainter();
            ThemeFrames.Draw(painter);
            ThemeParts.Draw(painter);
            ThemeIcons.Draw(painter);
            ThemeHudParts.Draw(painter);
            ThemeSkillIcons.Draw(painter);
            return s_atlas = painter.Pack();
        }
    }

    public static Sprite Find(string name) => Atlas.Find(name) ?? throw new ArgumentException($"The theme has no picture \"{name}\"");
}
