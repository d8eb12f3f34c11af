/*
 * Packs the finished theme: atlas, fonts, background pictures and the window icon. Sprites of the
 * atlas whose names start with the icon mark are also copied into textures of their own, one
 * bundle each, so that an icon can be loaded without the atlas.
 */
using Engine.Rendering;
using Engine.UI;
using Tools.Builder;
using Sample.Theme;

namespace Sample.Content.Theme;

/// <summary>Adds the design of the interface to the package: its atlas, its fonts and each icon as a separate file.</summary>
public sealed class ThemeMaker : IContentMaker
{
    private const string IconMark = "icon-";

    public IEnumerable<string> Sources => ["../theme"];

    public void Make(PackageDraft package)
    {
        package.Bundle("assets/arts/ui/atlas/theme.bundle").Add(ThemeSprites.Atlas);
        package.Bundle("assets/arts/font/text.bundle").Add(ThemeFonts.Text);
        package.Bundle("assets/arts/font/title.bundle").Add(ThemeFonts.Title);
        foreach (var sprite in ThemeSprites.Atlas.Sprites.Where(s => s.Name.StartsWith(IconMark, StringComparison.Ordinal)))
        {
            // Drops the mark, so "icon-x" ends up in x.bundle with a texture named x.
            string name = sprite.Name[IconMark.Length..];
            package.Bundle($"prefab/ui/texture/icon/{name}.bundle").Add(CutOut(sprite, name));
        }

        AddPicture(package, "mountains", ThemeScenery.Mountains(ThemeScenery.WidestScreen));
        AddPicture(package, "journey", ThemeJourney.Paint());
        package.File("icon.png", ThemeIcons.Window().EncodePng());
    }

    private static void AddPicture(PackageDraft package, string name, Texture2D picture)
    {
        picture.Name = name;
        package.Bundle($"prefab/ui/texture/{name}.bundle").Add(picture);
    }

    private static Texture2D CutOut(Sprite sprite, string name)
    {
        var (x, y, width, height) = ((int)sprite.Rect.X, (int)sprite.Rect.Y, (int)sprite.Rect.Width, (int)sprite.Rect.Height);
        var icon = new Texture2D(width, height, name: name) { Wrap = TextureWrap.Clamp };
        // Copies row by row, because the rows of a sprite are not adjacent in the wider atlas. For
        // a sprite at (64, 32) in a texture 512 wide, the first row starts at 32 * 512 + 64 =
        // 16448.
        for (int row = 0; row < height; row++)
            sprite.Texture!.Pixels.Slice((y + row) * sprite.Texture.Width + x, width).CopyTo(icon.Pixels[(row * width)..]);
        return icon;
    }
}
