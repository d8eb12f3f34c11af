using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>
/// The two fonts of the game: a plain one for normal text, and one with serifs for titles. Both contain Latin and Chinese characters.
/// </summary>
public static class ThemeFonts
{
    private const string Folder = "/usr/share/fonts/opentype/noto/";

    // Each font file contains a face for every region. This is the number of the one for simplified Chinese.
    private const int SimplifiedChinese = 2;

    private static Font? s_text;
    private static Font? s_title;

    public static Font Text => s_text.OrNull() ?? (s_text = Make("Text", "NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc"));

    public static Font Title => s_title.OrNull() ?? (s_title = Make("Title", "NotoSerifCJK-Bold.ttc", null));

    private static Font Make(string name, string regular, string? bold)
    {
        var font = new Font(name);
        if (!font.AddFace(Folder + regular, SimplifiedChinese) || bold != null && !font.AddFace(Folder + bold, SimplifiedChinese, bold: true))
            throw new FileNotFoundException($"The fonts of the package fonts-noto-cjk are missing in {Folder}");
        return font;
    }
}
