/*
 * Puts the field's text into its label and draws the caret and selection over it. ShowText copies
 * the text and marks the caret graphic for redrawing, while OnLateUpdate creates that graphic and
 * redraws it when the blink changes. DrawCaret lays the text out again, and from this one layout
 * come the selection, the caret, the scroll position and the place reported to the input method.
 * Indices into the field's text must also fit the label's text, so password dots keep the length.
 */
using System.Numerics;
using Engine.Window;

namespace Engine.UI;

// The part that shows the text, the caret and the selection, and keeps the caret visible.
public partial class InputField
{
    private const float CaretWidth = 2;
    private const double BlinkSeconds = 1;

    private TextCaret? _caretGraphic;
    private double _caretMoved;
    private bool _caretShown;

    /// <summary>The text for the label: the field's text, with the unfinished input of an input method at the caret.</summary>
    private string ShownText
    {
        get
        {
            // With "abc", the caret at 1 and "xy" being composed, the label shows "axybc" while
            // _text stays "abc".
            string text = _composing.Length == 0 ? _text : _text.Insert(_caret, _composing);
            return _inputType == InputType.Password ? Hide(text) : text;
        }
    }

    /// <summary>Shows a dot for each letter. The text keeps its length, because the caret counts characters.</summary>
    private static string Hide(string text)
    {
        // A letter of two UTF-16 units becomes one dot and one of these zero-width characters, so
        // indices behind it still match _text.
        const char Invisible = '\u2060';
        char[] dots = new char[text.Length];
        Array.Fill(dots, Invisible);
        for (int i = 0; i < text.Length; i += Letters.LengthAt(text, i))
            dots[i] = '•';
        return new string(dots);
    }

    private void ShowText()
    {
        // Restarts the blink, so the caret is in its visible half right after typing or moving.
        _caretMoved = Time.UnscaledNow;
        if (TextLabel is { } label)
        {
            label.Text = ShownText;
            _caretGraphic?.SetVerticesDirty();
        }
        if (Placeholder is { } placeholder)
            placeholder.Enabled = _text.Length == 0 && _composing.Length == 0;
    }

    protected internal override void OnLateUpdate()
    {
        if (TextLabel is not { } label)
            return;
        // The graphic is made at the first focus, and again if it was destroyed since.
        if (IsFocused && !_caretGraphic.IsAlive())
            _caretGraphic = MakeCaret(label);
        if (!_caretGraphic.IsAlive())
            return;

        // Visible in the first half of each second: 0.3 s after the last move it shows, at 1.7 s
        // (0.7 into the period) it doesn't. Unscaled time keeps it blinking while the game is
        // paused.
        bool shown = IsFocused && (Time.UnscaledNow - _caretMoved) % BlinkSeconds < BlinkSeconds / 2;
        if (shown != _caretShown)
        {
            _caretShown = shown;
            _caretGraphic.SetVerticesDirty();
        }
    }

    private TextCaret MakeCaret(Label label)
    {
        var rect = UI.RectTransform.New("Caret", label.Transform);
        // The same pivot and a stretched rectangle give the caret the label's local space, so
        // positions from the label's generator can be drawn unchanged.
        rect.Pivot = label.RectTransform.Pivot;
        rect.Stretch();

        // The label keeps text that doesn't fit, and the field's mask hides it. So it can be scrolled into view.
        if (_multiLine && RectMask.FindAbove(label.Transform) is { } mask && mask.Transform.IsBelow(Transform))
            label.VerticalOverflow = VerticalOverflow.Overflow;
        var caret = rect.Owner.AddComponent<TextCaret>();
        caret.RaycastTarget = false;
        caret.Field = this;
        return caret;
    }

    /// <summary>Draws the selection and the caret in the label's space.</summary>
    internal void DrawCaret(VertexBuffer buffer)
    {
        if (TextLabel is not { } label || !IsFocused)
            return;
        var generator = label.Generator;
        // Lays out the label's present text at its present size, because every position below is
        // read from the generator.
        generator.Populate(label.Text, label.GetSettings(label.RectTransform.Rect.Size));
        if (generator.LineCount == 0)
            return;

        if (_caret != _anchor)
            DrawSelection(buffer, generator);
        // The label also contains the unfinished input, and the caret stands behind it: caret 1
        // with two composed characters gives 3.
        int place = _caret + _composing.Length;
        float x = generator.GetCaretPosition(place, out int line);
        var at = generator.Lines[line];
        // Only this quad depends on the blink. The selection, scrolling and input method are
        // handled in the dark half too. Y points up, so a line reaches from Top down to Top -
        // Height.
        if (_caretShown)
            buffer.AddQuad(new Vector2(x, at.Top - at.Height), new Vector2(x + CaretWidth, at.Top), (Color32)_caretColor, Vector2.Zero, Vector2.One);
        KeepInView(label, x, at);
        TellInputMethod(label, x, at);
    }

    private void DrawSelection(VertexBuffer buffer, TextGenerator generator)
    {
        float startX = generator.GetCaretPosition(SelectionStart, out int first);
        float endX = generator.GetCaretPosition(SelectionEnd, out int last);
        for (int i = first; i <= last; i++)
        {
            var line = generator.Lines[i];
            float left = i == first ? startX : generator.GetCaretPosition(line.StartIndex, out _);
            // A line that the selection continues past is filled to its end, at least 6 units wide
            // so that a selected empty line can be seen. If the first line begins at 10, is 100
            // wide and the selection starts at 40, the right edge is 40 + (100 - 30) = 110.
            float right = i == last ? endX : left + MathF.Max(line.Width - (i == first ? startX - generator.GetCaretPosition(line.StartIndex, out _) : 0), 6);
            buffer.AddQuad(new Vector2(left, line.Top - line.Height), new Vector2(right, line.Top), (Color32)_selectionColor, Vector2.Zero, Vector2.One);
        }
    }

    // Moves a text that is larger than its visible area, so that the caret is visible.
    private void KeepInView(Label label, float x, TextLine line)
    {
        var rect = label.RectTransform;
        if (rect.ParentRect is not { } window)
            return;
        var position = rect.AnchoredPosition;
        var offset = rect.LocalPosition.XY();
        // Distances from the caret to the window's left and right edges, negative when it is
        // outside. A left of -15 moves the text 15 to the right.
        float left = x + offset.X - window.Rect.X, right = window.Rect.XMax - (x + CaretWidth + offset.X);
        // Several lines count as width 0, which resets X below, so only a single line scrolls
        // sideways.
        float textWidth = label.Generator.Lines.Count == 1 ? line.Width + CaretWidth : 0;
        if (textWidth <= window.Rect.Width)
            position.X = 0;
        else if (left < 0)
            position.X -= left;
        else if (right < 0)
            position.X += right;
        if (_multiLine && label.VerticalOverflow == VerticalOverflow.Overflow)
            position.Y += FindStepIntoView(label.Generator.Lines, line, window.Rect, offset.Y);
        rect.AnchoredPosition = position;
    }

    /// <summary>Returns how far the text must move up to show the caret's line, or all lines if they fit.</summary>
    private static float FindStepIntoView(IReadOnlyList<TextLine> lines, TextLine line, Rect window, float offset)
    {
        var (first, last) = (lines[0], lines[^1]);
        // If the lines don't all fit, only the caret's line has to be visible. The list must not
        // be empty, which DrawCaret checks before.
        if (first.Top - (last.Top - last.Height) > window.Height)
            (first, last) = (line, line);
        float above = first.Top + offset - window.YMax, below = window.Y - (last.Top - last.Height + offset);
        // The upper edge goes first. In a window from -100 to 0, a line from -110 to -130 gives
        // below = 30, so the text moves up by 30.
        return above > 0 ? -above : MathF.Max(below, 0);
    }

    private void TellInputMethod(Label label, float x, TextLine line)
    {
        if (GameWindow.Current is not { } window)
            return;
        var camera = label.Canvas?.EventCamera;
        var low = UI.RectTransform.ToScreenPoint(camera, label.Transform.TransformPoint(new Vector3(x, line.Top - line.Height, 0)));
        var high = UI.RectTransform.ToScreenPoint(camera, label.Transform.TransformPoint(new Vector3(x + CaretWidth, line.Top, 0)));
        // Repeated with each drawing of the focused caret, so the input method learns its new
        // place. The area is at least one pixel each way. Unfocus makes the matching StopTextInput
        // call.
        window.StartTextInput(low, Vector2.Max(high - low, Vector2.One), isSecret: _inputType == InputType.Password);
    }
}
