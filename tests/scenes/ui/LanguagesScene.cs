/*
 * Lays out one card per language, then types that language's name into the card's input field, one
 * character at a time, to see that the field ends up with the composed spelling. Build has to run
 * before Play, because it fills the list of fields that Play walks through. Both go through the
 * same table in the same order, so field i belongs to language i.
 */
using System.Collections;
using Client.UI;
using Engine.UI;
using Sample.Theme;

namespace Watched.UI;

/// <summary>Names, plain and rich texts and typed ones in languages with accents, marks above marks, or no spaces between words.</summary>
public sealed class LanguagesScene : WatchedScene
{
    private const float Width = 404, Height = 336;

    /// <summary>How many characters of the rich texts are coloured; the others are a link.</summary>
    private const int Coloured = 32;

    // The name as it is typed, and as it should stand in the field.
    private static readonly (string Typed, string Name, string Text)[] s_languages =
    [
        ("Łukasz Żółć", "Łukasz Żółć", "Zażółć gęślą jaźń! W Szczebrzeszynie chrząszcz brzmi w trzcinie i Szczebrzeszyn z tego słynie."),
        ("Yağız İpek", "Yağız İpek", "İstanbul'da ışıklar yandı; Iğdır'a yağmur yağıyor, şoför çay içiyor."),
        ("Hạnh Nguyê\u0303n", "Hạnh Nguyễn", "Người chơi đã nhâ\u0323n được phâ\u0300n thươ\u0309ng đă\u0323c biệt: Ẩm thực, Ữ, ỗ, ặ, ễ."),
        ("น้ำทิพย์ ที่รัก", "น้ำทิพย์ ที่รัก", "ผู้เล่นได้รับรางวัลพิเศษจากการต่อสู้ที่ยิ่งใหญ่ในเมืองหลวงนี้แล้วที่นี่มีน้ำ"),
        ("김하늘", "김하늘", "플레이어가 특별한 보상을 받았습니다. 전투에서 승리했습니다! 다시 도전하세요."),
        ("さくら ひめ", "さくら ひめ", "「プレイヤーは、特別な報酬を受け取りました。」と、彼は言った。ちょっと、ゲームセンターへ。"),
    ];

    private readonly List<InputField> _fields = [];
    private ThemeStage _stage = null!;

    public override void Build()
    {
        _stage = new ThemeStage();
        _stage.AddScenery();
        // Three cards to a row: the index modulo 3 gives the column, divided by 3 the row. Card 5
        // starts at x = 16 + 2 * 422 = 860 and y = 16 + 352 = 368, and so ends at 1264 and 704.
        for (int i = 0; i < s_languages.Length; i++)
            BuildCard(s_languages[i].Name, s_languages[i].Text, 16 + i % 3 * (Width + 18), 16 + i / 3 * (Height + 16));
    }

    private void BuildCard(string name, string text, float x, float y)
    {
        var card = ThemeControls.Picture(_stage.Root, "card-paper", x, y, Width, Height).Transform;
        var title = ThemeControls.Text(card, name, 16, 8, 240, 34, 24, ThemeColors.GoldDeep);
        title.Font = ThemeFonts.Title;
        var plate = ThemeControls.Picture(card, "card-ink", 244, 8, 144, 34).Transform;
        ThemeControls.AddOutline(ThemeControls.Text(plate, name, 0, 0, 144, 34, 16, ThemeColors.JadeLight, TextAlignment.MiddleCenter));

        ThemeControls.Text(card, text, 16, 48, Width - 32, 90, 18, ThemeColors.TextDark, TextAlignment.UpperLeft);
        // The same text in a narrower box, where the size may grow up to 30 and whatever still
        // does not fit is cut off.
        var fitted = ThemeControls.Text(card, text, 16, 144, 180, 130, 18, ThemeColors.TextFaded, TextAlignment.UpperLeft);
        (fitted.Style, fitted.BestFit, fitted.LargestSize, fitted.VerticalOverflow) = (FontStyle.Bold, true, 30, VerticalOverflow.Truncate);

        var rich = ThemeControls.Box(card, "Rich", 208, 144, 180, 130).Owner.AddComponent<YuloRichText>();
        (rich.Font, rich.FontSize, rich.Color) = (ThemeFonts.Text, 16, ThemeColors.TextDark);
        // The ranges count UTF-16 units and throw on a text shorter than Coloured, so a new
        // language needs at least 32 of them.
        rich.Text = $"<color=#b23a2b>{text[..Coloured]}</color><a href=more>{text[Coloured..]}</a>";
        _fields.Add(ThemeControls.Input(card, "…", 14, 284, Width - 28));
    }

    public override IEnumerator Play(Watch watch)
    {
        for (int i = 0; i < _fields.Count; i++)
        {
            _fields[i].Focus();
            // A combining mark is a char of its own and arrives as a separate keystroke: the
            // Vietnamese name sends ê and then U+0303, which the field has to join into ễ, since
            // the comparison below is ordinal.
            foreach (char typed in s_languages[i].Typed)
                yield return watch.Type(typed.ToString());
            watch.Check(_fields[i].Text == s_languages[i].Name, $"the field should hold {s_languages[i].Name}, not {_fields[i].Text}");
        }
        yield return watch.Picture("all");
    }
}
