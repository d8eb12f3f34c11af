/*
 * Builds interface controls in code, out of nested rectangles, pictures and labels. Box places a
 * rectangle, and Picture and Text put an image or a label on one. The larger methods assemble
 * these parts, add the control's component to the outer object and then hand it the parts that it
 * has to move, tint or show. Parts that are only decoration stop receiving the pointer, so that
 * the control behind them gets it. The sprite names must be ones that ThemeSprites can find, and
 * several offsets here depend on the margins drawn into those pictures.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>
/// Creates the controls of the game in its design. Positions are measured from the upper left corner of the parent, to the right and down.
/// </summary>
public static class ThemeControls
{
    private static readonly Vector2 s_upperLeft = new(0, 1);

    /// <summary>
    /// Buttons and dropdowns share this set. The disabled colour also lowers the alpha, so the
    /// ground shows through.
    /// </summary>
    private static readonly ControlColors s_colors = new()
    {
        // Colours can only darken a picture. So the control under the pointer has its full brightness, and the others are slightly darker.
        Normal = new Color(0.95f, 0.945f, 0.93f),
        Highlighted = Color.White,
        Pressed = new Color(0.79f, 0.78f, 0.75f),
        Selected = new Color(0.95f, 0.945f, 0.93f),
        Disabled = new Color(0.75f, 0.75f, 0.75f, 0.55f),
    };

    public static RectTransform Box(Transform parent, string name, float x, float y, float width, float height)
    {
        var box = RectTransform.New(name, parent);
        // The layout counts y upwards from the anchor, but callers count downwards, hence the
        // minus: y = 40 is placed at -40.
        box.Place(s_upperLeft, s_upperLeft, new Vector2(x, -y), new Vector2(width, height));
        return box;
    }

    public static Image Picture(Transform parent, string sprite, float x, float y, float width, float height)
    {
        // The object is named after its sprite at first; callers such as Window and Button rename
        // it afterwards.
        var image = Box(parent, sprite, x, y, width, height).Owner.AddComponent<Image>();
        image.Sprite = ThemeSprites.Find(sprite);
        // A sliced picture keeps its borders at their own size and stretches only what lies
        // between them. Without a border the whole picture is scaled.
        image.Type = image.Sprite.HasBorder ? ImageType.Sliced : ImageType.Simple;
        return image;
    }

    public static Label Text(Transform parent, string text, float x, float y, float width, float height, int size, Color color, TextAlignment alignment = TextAlignment.MiddleLeft)
    {
        var label = Box(parent, "Text", x, y, width, height).Owner.AddComponent<Label>();
        label.Font = ThemeFonts.Text;
        label.FontSize = size;
        label.Color = color;
        label.Alignment = alignment;
        // A font's line can be higher than the box given here. With overflow it is still drawn
        // instead of being dropped.
        label.VerticalOverflow = VerticalOverflow.Overflow;
        // Otherwise a label on a button or row would catch the pointer in place of the control.
        label.RaycastTarget = false;
        label.Text = text;
        return label;
    }

    /// <summary>Creates a window. Its title is on a plate at the upper edge.</summary>
    public static RectTransform Window(Transform parent, string title, float x, float y, float width, float height, string frame = "panel-paper")
    {
        // The frame's picture includes space for a shadow.
        const float Shadow = 10;
        // The picture grows by the shadow on each side, and "Inside" shrinks by the same amount,
        // so callers place things from the visible edge. With x = 100 and width = 300 the picture
        // starts at 90 and is 320 wide, while the inside is again 300 wide from 100. The value
        // must equal Margin in ThemeFrames.Panel.
        var window = Picture(parent, frame, x - Shadow, y - Shadow, width + 2 * Shadow, height + 2 * Shadow);
        window.Owner.Name = title;
        var inside = RectTransform.New("Inside", window.Transform);
        inside.Stretch(Shadow, Shadow, Shadow, Shadow);
        if (title.Length == 0)
            return inside;

        // The plate widens with the number of characters: four give 130 + 72 = 202, which in a
        // window 600 wide starts at x = 199. It reaches from 24 above the upper edge to 28 below
        // it.
        float plaqueWidth = 130 + title.Length * 18;
        var plaque = Picture(inside, "plaque", (width - plaqueWidth) / 2, -24, plaqueWidth, 52);
        var label = Text(plaque.Transform, title, 0, 0, plaqueWidth, 50, 19, ThemeColors.GoldLight, TextAlignment.MiddleCenter);
        label.Font = ThemeFonts.Title;
        return inside;
    }

    public static Button Button(Transform parent, string text, float x, float y, float width, float height, string look = "button-jade", int size = 17)
    {
        var image = Picture(parent, look, x, y, width, height);
        image.Owner.Name = text;
        var button = image.Owner.AddComponent<Button>();
        button.Colors = s_colors;
        // The paper look is the one light ground here, so it takes dark text and no outline. A new
        // light look has to be added to this test.
        bool onPaper = look == "button-paper";
        var label = Text(image.Transform, text, 0, -1, width, height - 2, size, onPaper ? ThemeColors.TextDark : ThemeColors.TextLight, TextAlignment.MiddleCenter);
        // This replaces the size passed above, so that the text follows the button when it is
        // resized. The 3 units at the bottom lift it away from the shadow in the picture.
        label.RectTransform.Stretch(bottom: 3);
        label.Style = FontStyle.Bold;
        if (!onPaper)
            AddOutline(label);
        return button;
    }

    public static Toggle Toggle(Transform parent, string text, float x, float y, float width, bool isOn, ToggleGroup? group = null)
    {
        var row = Box(parent, text, x, y, width, 30);
        // An invisible image still receives the pointer. It makes the whole row react, text
        // included, because the box and the mark are taken out of this below.
        var touch = row.Owner.AddComponent<Image>();
        touch.Color = Color.Clear;
        // With a group the toggle looks like a radio button, without one like a check box.
        var box = Picture(row, group == null ? "check-box" : "radio", 0, 0, 30, 30);
        var mark = Picture(row, group == null ? "check-mark" : "radio-mark", 0, 0, 30, 30);
        mark.RaycastTarget = box.RaycastTarget = false;
        Text(row, text, 38, 0, width - 38, 30, 16, ThemeColors.TextDark);
        var toggle = row.Owner.AddComponent<Toggle>();
        toggle.TargetGraphic = box;
        toggle.Mark = mark;
        toggle.IsOn = isOn;
        toggle.Group = group;
        return toggle;
    }

    public static Slider Slider(Transform parent, float x, float y, float width, float value)
    {
        var root = Box(parent, "Slider", x, y, width, 34);
        // The visible track is only 14 high; this clear image makes the full 34 units react to the
        // pointer.
        root.Owner.AddComponent<Image>().Color = Color.Clear;
        Picture(root, "bar-track", 0, 10, width, 14).RaycastTarget = false;
        var fillArea = RectTransform.New("Fill area", root);
        // The track covers 10 to 24 of the 34 units. An inset of 13 leaves 13 to 21, which is the
        // track less a rim of 3.
        fillArea.Stretch(3, 13, 3, 13);
        var fill = Picture(fillArea, "bar-jade", 0, 0, 10, 8);
        fill.RaycastTarget = false;
        fill.RectTransform.Stretch();
        var way = RectTransform.New("Way", root);
        // The handle's centre moves along this shorter way. At the lowest value it is at 15, so
        // the bead, 34 wide, sticks out by just 2.
        way.Stretch(15, 0, 15, 0);
        var handle = Picture(way, "bead", 0, 0, 34, 34);
        // Box has put the pivot in the upper left corner. In the centre it makes the bead sit on
        // its value instead of beside it.
        handle.RectTransform.Pivot = new Vector2(0.5f);
        handle.RectTransform.SizeDelta = new Vector2(34, 0);
        handle.RectTransform.AnchoredPosition = Vector2.Zero;

        var slider = root.Owner.AddComponent<Slider>();
        slider.TargetGraphic = handle;
        slider.Fill = fill.RectTransform;
        slider.Handle = handle.RectTransform;
        slider.Value = value;
        return slider;
    }

    /// <summary>Creates a bar that only shows a value.</summary>
    public static Slider Bar(Transform parent, string look, float x, float y, float width, float height, float value)
    {
        // Track and fill ignore the pointer and there is no handle, so the slider component serves
        // only to size the fill.
        var track = Picture(parent, "bar-track", x, y, width, height);
        track.RaycastTarget = false;
        var area = RectTransform.New("Fill area", track.Transform);
        area.Stretch(3, 3, 3, 3);
        var fill = Picture(area, look, 0, 0, 10, 8);
        fill.RaycastTarget = false;
        fill.RectTransform.Stretch();
        var bar = track.Owner.AddComponent<Slider>();
        bar.Transition = ControlTransition.None;
        bar.Fill = fill.RectTransform;
        bar.Value = value;
        return bar;
    }

    public static InputField Input(Transform parent, string hint, float x, float y, float width, float height = 40, InputType type = InputType.Standard)
    {
        var frame = Picture(parent, "field", x, y, width, height);
        var window = RectTransform.New("Window", frame.Transform);
        window.Stretch(12, 3, 12, 3);
        // The mask cuts off text that is longer than the field; the label itself is allowed to
        // overflow to the side, so that it stays on one line.
        window.Owner.AddComponent<RectMask>();
        var placeholder = Text(window, hint, 0, 0, 10, 10, 16, ThemeColors.TextFaded.WithAlpha(0.75f));
        // The 10 by 10 passed to Text is only a start value, which the stretching replaces; the
        // same goes for the label below.
        placeholder.RectTransform.Stretch();
        var label = Text(window, "", 0, 0, 10, 10, 16, ThemeColors.TextDark);
        label.RectTransform.Stretch();
        label.HorizontalOverflow = HorizontalOverflow.Overflow;

        var field = frame.Owner.AddComponent<InputField>();
        field.TextLabel = label;
        field.Placeholder = placeholder;
        field.InputType = type;
        field.Transition = ControlTransition.None;
        field.CaretColor = ThemeColors.Cinnabar;
        field.SelectionColor = ThemeColors.JadeLight.WithAlpha(0.5f);
        return field;
    }

    /// <summary>Creates a scroll view with a scrollbar on its right. The content has the same width as the view.</summary>
    public static ScrollView Scroll(Transform parent, float x, float y, float width, float height, float contentHeight)
    {
        // The bar takes 12 of these units, and 4 remain as a gap. In a view 300 wide the content
        // is 284 wide.
        const float BarRoom = 16;
        var root = Box(parent, "Scroll view", x, y, width, height);
        var view = RectTransform.New("View", root);
        view.Stretch(right: BarRoom);
        // Without an image to hit, dragging in the gaps between the content's parts would not
        // reach the scroll view.
        view.Owner.AddComponent<Image>().Color = Color.Clear;
        view.Owner.AddComponent<RectMask>();
        var content = Box(view, "Content", 0, 0, width - BarRoom, contentHeight);

        var track = Picture(root, "scroll-track", 0, 0, 12, 10);
        // Anchors on the right edge from bottom to top, with offsets of -12 and 0, give a strip 12
        // wide that is as high as the view. They replace the size passed to Picture.
        track.RectTransform.AnchorMin = new Vector2(1, 0);
        track.RectTransform.AnchorMax = Vector2.One;
        track.RectTransform.OffsetMin = new Vector2(-12, 0);
        track.RectTransform.OffsetMax = Vector2.Zero;
        var handle = Picture(track.Transform, "scroll-handle", 0, 0, 12, 10);
        handle.RectTransform.Stretch();
        var bar = track.Owner.AddComponent<Scrollbar>();
        bar.TargetGraphic = handle;
        bar.Direction = SlideDirection.BottomToTop;
        bar.Handle = handle.RectTransform;

        var scroll = root.Owner.AddComponent<ScrollView>();
        scroll.Viewport = view;
        scroll.Content = content;
        scroll.Horizontal = false;
        scroll.VerticalScrollbar = bar;
        return scroll;
    }

    public static Dropdown Dropdown(Transform parent, float x, float y, float width, IReadOnlyList<string> options, int value)
    {
        const float RowHeight = 36;
        var frame = Picture(parent, "button-paper", x, y, width, 42);
        var caption = Text(frame.Transform, "", 18, 0, width - 52, 40, 16, ThemeColors.TextDark);
        Picture(frame.Transform, "icon-down", width - 38, 9, 22, 22).RaycastTarget = false;

        // At most five rows show, and the rest must be scrolled: three options give 30 + 108 =
        // 138, eight give 210. The 30 equals the view's insets, 16 + 14. The list's body is drawn
        // 8 units inside its picture and the button's 3, so starting at -5 lines up their visible
        // edges.
        var template = Picture(frame.Transform, "list-ink", -5, 37, width + 10, 30 + RowHeight * Math.Min(options.Count, 5));
        template.Owner.Name = "Template";
        var view = RectTransform.New("View", template.Transform);
        view.Stretch(15, 16, 15, 14);
        view.Owner.AddComponent<RectMask>();
        var content = RectTransform.New("Content", view);
        // The content hangs from the view's upper edge and grows downwards. Its width follows the
        // view, and its height starts at that of a single row.
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new Vector2(0.5f, 1);
        content.AnchoredPosition = Vector2.Zero;
        content.SizeDelta = new Vector2(0, RowHeight);
        MakeOption(content, RowHeight);
        var scroll = template.Owner.AddComponent<ScrollView>();
        scroll.Viewport = view;
        scroll.Content = content;
        scroll.Horizontal = false;
        scroll.Movement = ScrollMovement.Clamped;
        // The template is a pattern for the open list, so it must not be visible while the
        // dropdown is closed.
        template.Owner.SetActive(false);

        var dropdown = frame.Owner.AddComponent<Dropdown>();
        dropdown.Colors = s_colors;
        dropdown.CaptionText = caption;
        dropdown.Template = template.RectTransform;
        dropdown.SetOptions(options);
        // The value is a position in the options, so these have to be set first.
        dropdown.SetSilently(value);
        return dropdown;
    }

    /// <summary>
    /// Makes the one row that serves as the pattern for the options. Its anchors let it take the
    /// width of the content.
    /// </summary>
    private static void MakeOption(RectTransform content, float height)
    {
        var row = RectTransform.New("Option", content);
        row.AnchorMin = new Vector2(0, 1);
        row.AnchorMax = Vector2.One;
        row.Pivot = new Vector2(0.5f, 1);
        row.AnchoredPosition = Vector2.Zero;
        row.SizeDelta = new Vector2(0, height);
        row.Owner.AddComponent<Image>().Color = Color.Clear;
        var chosen = Picture(row, "row-chosen", 0, 0, 10, 10);
        // One unit is left free above and below, which separates the marks of neighbouring rows by
        // 2.
        chosen.RectTransform.Stretch(0, 1, 0, 1);
        chosen.RaycastTarget = false;
        var text = Text(row, "", 0, 0, 10, 10, 16, ThemeColors.TextLight);
        text.RectTransform.Stretch(12, 0, 12, 0);
        var toggle = row.Owner.AddComponent<Toggle>();
        // The row's own image is clear, so tinting it would show nothing; the text changes colour
        // under the pointer instead.
        toggle.TargetGraphic = text;
        toggle.Mark = chosen;
    }

    /// <summary>Adds a thin dark outline, so that the text is readable on any background.</summary>
    public static void AddOutline(Label label)
    {
        var outline = label.Owner.AddComponent<R5.UI.Outline>();
        (outline.OutlineColor, outline.m_UseNewPosUV) = (ThemeColors.Ink.WithAlpha(0.55f), true);
        outline.FreshMaterial();
    }
}
