using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>The two fonts of the game: a plain one for normal text, and one with serifs for titles.</summary>
public static class ThemeFonts
{
    private const string Folder = "/usr/share/fonts/";

    // Each Chinese font file contains a face for every region. This is the number of the one for simplified Chinese.
    private const int SimplifiedChinese = 2;

    private static Font? s_text;
    private static Font? s_title;

    public static Font Text => s_text.OrNull() ?? (s_text = Make("Text", "Sans", "Regular", "Bold"));

    public static Font Title => s_title.OrNull() ?? (s_title = Make("Title", "Serif", "Bold", null));

    private static Font Make(string name, string kind, string weight, string? boldWeight)
    {
        var font = new Font(name);
        AddFaces(font, kind, weight, bold: false);
        if (boldWeight != null)
            AddFaces(font, kind, boldWeight, bold: true);
        return font;
    }

    // The Chinese files contain English letters too. The others have what those lack.
    private static void AddFaces(Font font, string kind, string weight, bool bold)
    {
        AddFace($"opentype/noto/Noto{kind}CJK-{weight}.ttc", SimplifiedChinese);
        AddFace($"truetype/noto/Noto{kind}-{weight}.ttf", 0);
        AddFace($"truetype/noto/Noto{kind}Thai-{weight}.ttf", 0);
        AddFace($"truetype/dejavu/DejaVu{kind}{(weight == "Regular" ? "" : "-" + weight)}.ttf", 0);

        void AddFace(string file, int index)
        {
            if (!font.AddFace(Folder + file, index, bold))
                throw new FileNotFoundException("A font that prepare.sh installs is missing", Folder + file);
        }
    }
}
