using Engine.UI;

namespace Client.UI;

/// <summary>The fonts of a template, found by name.</summary>
public sealed class YuloFontsController : Component
{
    [Authored] public List<Font?> mFonts = [];

    public Font? GetUIFontByName(string? name)
    {
        foreach (var font in mFonts)
            if (font.IsAlive() && font.Name == name)
                return font;
        return null;
    }
}
