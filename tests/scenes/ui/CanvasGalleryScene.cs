/*
 * Builds the gallery: scenery, a hero and a purse display, and three windows for settings, letters
 * and the bag, with a status line below. Build makes the stage first, since all else hangs from
 * its root, and keeps in fields the controls that Play uses later. Say is the common way to the
 * status line, for the depart button and the bag's slots alike.
 */
using Engine.UI;
using Sample.Theme;

namespace Watched.UI;

/// <summary>Every control of the toolkit in the look of the game, used by a pointer that clicks, double-clicks, drags, flings and drops.</summary>
public sealed partial class CanvasGalleryScene : WatchedScene
{
    /// <summary>
    /// These fields stay null until Build has run, so nothing may use them earlier.
    /// </summary>
    private ThemeStage _stage = null!;
    private Button _button = null!;
    private Toggle _music = null!;
    private Toggle _night = null!;
    private Slider _volume = null!;
    private Dropdown _sect = null!;
    private InputField _name = null!;
    private ScrollView _letters = null!;
    private Label _status = null!;
    /// <summary>
    /// Raised only by the depart button; Play compares it to tell a click from a press let go
    /// elsewhere.
    /// </summary>
    private int _clicks;

    public override void Build()
    {
        _stage = new ThemeStage();
        _stage.AddScenery();

        ThemeHud.Hero(_stage.Root, 40, 16, "云", "云中鹤", "Lv. 68 · Cloud Crane", 0.82f, 0.56f);
        ThemeHud.Purse(_stage.Root, 950, 26, "128,640", "3,205");
        BuildSettings(ThemeControls.Window(_stage.Root, "行囊设置", 40, 128, 372, 496));
        BuildLetters(ThemeControls.Window(_stage.Root, "飞鸽传书", 444, 128, 392, 496));
        BuildBag(ThemeControls.Window(_stage.Root, "百宝囊", 868, 128, 372, 496, "panel-ink"));
        // Handlers wired above already refer to Say, but they run only on a click, so the line may
        // be made this late. The greeting below has to wait for it.
        _status = ThemeControls.Text(_stage.Root, "", 240, 652, 800, 40, 17, ThemeColors.TextLight, TextAlignment.MiddleCenter);
        ThemeControls.AddOutline(_status);
        Say("愿君此去，山高水长 · May the road rise to meet you");
    }

    private void Say(string text) => _status.Text = text;

    private void BuildSettings(RectTransform window)
    {
        ThemeControls.Text(window, "名号  Name", 28, 38, 200, 24, 15, ThemeColors.TextFaded);
        _name = ThemeControls.Input(window, "请输入名号…", 26, 62, 320);
        // Play types past this limit: nine characters and then nine digits, of which three fit.
        _name.CharacterLimit = 12;

        ThemeControls.Text(window, "门派  Sect", 28, 112, 200, 24, 15, ThemeColors.TextFaded);
        // The closing 1 is the index chosen at the start, counted from 0: Jade Void.
        _sect = ThemeControls.Dropdown(window, 24, 136, 324, ["青云 Azure Cloud", "玉虚 Jade Void", "赤霄 Red Sky", "听雪 Listening Snow", "天机 Hidden Star", "药谷 Herb Vale"], 1);

        ThemeControls.Picture(window, "divider", 56, 188, 260, 12);
        ThemeControls.Text(window, "琴音  Music", 28, 204, 200, 24, 15, ThemeColors.TextFaded);
        _volume = ThemeControls.Slider(window, 28, 228, 312, 0.35f);

        _music = ThemeControls.Toggle(window, "环境声 Ambience", 28, 274, 200, isOn: true);
        ThemeControls.Toggle(window, "静音 Mute", 222, 274, 130, isOn: false);
        // Day and night share this group, so turning one on turns the other off. The two sound
        // toggles above are given no group and switch on their own.
        var times = window.Owner.AddComponent<ToggleGroup>();
        ThemeControls.Toggle(window, "白昼 Day", 28, 312, 140, isOn: true, times);
        _night = ThemeControls.Toggle(window, "月夜 Night", 222, 312, 140, isOn: false, times);

        ThemeControls.Picture(window, "divider", 56, 354, 260, 12);
        _button = ThemeControls.Button(window, "启程 Depart", 26, 376, 156, 46);
        // Counted up before the text is made, so the first click already reads 1.
        _button.Clicked.Add(() => Say($"已启程 {++_clicks} 次"));
        ThemeControls.Button(window, "归隐 Retire", 190, 376, 156, 46, "button-paper");
        ThemeControls.Button(window, "决斗 Duel", 26, 426, 156, 46, "button-cinnabar");
        ThemeControls.Button(window, "未解锁 Locked", 190, 426, 156, 46, "button-ink").Interactable = false;
    }

    private void BuildLetters(RectTransform window)
    {
        const int Count = 40;
        const float RowHeight = 66;
        string[] senders = ["苏晚晴", "Old Fisher", "陆沉舟", "听雪楼主", "阿九"];
        string[] letters =
        [
            "江南又雨，念君安好。", "The ferry leaves at dawn.", "三日后，断桥相见，不见不散。",
            "Bring wine & a <color=#b23a2b>red</color> lantern.", "山中桃花已开，可缓缓归矣。",
        ];
        // Forty rows of 66 make 2640 units of content in a view 432 high, which leaves the fling
        // in Play ample way to go.
        _letters = ThemeControls.Scroll(window, 22, 40, 352, 432, Count * RowHeight);
        for (int i = 0; i < Count; i++)
        {
            // Cards are 60 high at a pitch of 66, which leaves a gap of 6; row 3 starts at 198.
            var row = ThemeControls.Picture(_letters.Content!, "card-paper", 0, i * RowHeight, 332, RowHeight - 6);
            row.Owner.Name = $"Letter {i}";
            // Each list starts over when it runs out. With seven icons and five senders, row 7 has
            // the first icon and the third sender, and a pairing returns only after 35 rows.
            ThemeControls.Picture(row.Transform, s_icons[i % s_icons.Length], 9, 9, 42, 42);
            ThemeControls.Text(row.Transform, $"<b>{senders[i % senders.Length]}</b>", 62, 6, 190, 24, 16, ThemeColors.TextDark);
            ThemeControls.Text(row.Transform, letters[i % letters.Length], 62, 29, 262, 24, 14, ThemeColors.TextFaded);
            ThemeControls.Text(row.Transform, $"No. {i + 1}", 252, 6, 70, 24, 13, ThemeColors.GoldDeep, TextAlignment.MiddleRight);
        }
    }

    private static readonly string[] s_icons = ["icon-scroll", "icon-gourd", "icon-lotus", "icon-sword", "icon-flame", "icon-pouch", "icon-mountain"];
}
