using Engine.Device;
using Engine.Window;

namespace Engine.UI;

// The part that handles the keyboard.
public partial class InputField
{
    private int SelectionStart => Math.Min(_caret, _anchor);

    private int SelectionEnd => Math.Max(_caret, _anchor);

    public virtual void OnUpdateSelected()
    {
        if (!IsFocused)
            return;
        foreach (var typed in Input.Typing)
        {
            if (!IsFocused)
                return;
            switch (typed.Kind)
            {
                case TypingKind.Text:
                    _composing = "";
                    Insert(typed.Text);
                    break;
                case TypingKind.Composing:
                    _composing = typed.Text;
                    ShowText();
                    break;
                default:
                    OnKey(typed.Key, typed.Modifiers);
                    break;
            }
        }
    }

    private void OnKey(Key key, KeyModifiers modifiers)
    {
        // While the user composes a character, the keys belong to the input method.
        if (_composing.Length > 0)
            return;
        bool shift = (modifiers & KeyModifiers.Shift) != 0;
        if ((modifiers & KeyModifiers.Control) != 0)
        {
            OnCommand(key);
            return;
        }

        switch (key)
        {
            case Key.Left: SetCaret(shift || _caret == _anchor ? Step(-1) : SelectionStart, shift); break;
            case Key.Right: SetCaret(shift || _caret == _anchor ? Step(1) : SelectionEnd, shift); break;
            case Key.Up: SetCaret(_multiLine ? LineAway(-1) : 0, shift); break;
            case Key.Down: SetCaret(_multiLine ? LineAway(1) : _text.Length, shift); break;
            case Key.Home: SetCaret(0, shift); break;
            case Key.End: MoveTextEnd(shift); break;
            case Key.Backspace: Delete(-1); break;
            case Key.Delete: Delete(1); break;
            case Key.Escape: Unfocus(); break;
            case Key.Enter or Key.PadEnter when _multiLine: Insert("\n"); break;
            case Key.Enter or Key.PadEnter:
                Submitted.Send(_text);
                Unfocus();
                break;
        }
    }

    private void OnCommand(Key key)
    {
        // Passwords must not be copied to the clipboard.
        bool mayCopy = _inputType != InputType.Password && _caret != _anchor;
        switch (key)
        {
            case Key.A:
                SelectAll();
                break;
            case Key.C when mayCopy:
                Clipboard.Text = _text[SelectionStart..SelectionEnd];
                break;
            case Key.X when mayCopy:
                Clipboard.Text = _text[SelectionStart..SelectionEnd];
                Insert("");
                break;
            case Key.V:
                Insert(Clipboard.Text);
                break;
        }
    }

    /// <summary>Replaces the selection with a text.</summary>
    private void Insert(string typed)
    {
        typed = Clean(typed);
        int start = SelectionStart, end = SelectionEnd;
        if (_characterLimit > 0)
        {
            int room = Math.Max(0, _characterLimit - (_text.Length - (end - start)));
            if (typed.Length > room)
                typed = typed[..CutBefore(typed, room)];
        }
        if (typed.Length == 0 && start == end)
        {
            ShowText();
            return;
        }

        string text = string.Concat(_text.AsSpan(0, start), typed, _text.AsSpan(end));
        _caret = _anchor = start + typed.Length;
        if (text == _text)
        {
            ShowText();
            return;
        }
        _text = text;
        ShowText();
        ValueChanged.Send(_text);
    }

    private string Clean(string typed)
    {
        bool Keeps(char c) => c >= ' ' && c != 127 || _multiLine && c == '\n';
        return typed.All(Keeps) ? typed : string.Concat(typed.Replace('\t', ' ').Where(Keeps));
    }

    private void Delete(int way)
    {
        if (_caret == _anchor)
            _anchor = Step(way);
        Insert("");
    }

    // Moves by one character. A character that consists of two UTF-16 units (a surrogate pair) counts as one.
    private int Step(int way)
    {
        int place = _caret + way;
        if (place > 0 && place < _text.Length && char.IsLowSurrogate(_text[place]))
            place += way;
        return Math.Clamp(place, 0, _text.Length);
    }

    private int LineAway(int way)
    {
        if (TextLabel?.Generator is not { LineCount: > 0 } generator)
            return _caret;
        float x = generator.GetCaretPosition(_caret, out int line);
        line += way;
        if (line < 0)
            return 0;
        if (line >= generator.LineCount)
            return _text.Length;
        var target = generator.Lines[line];
        return generator.GetCharacterIndex(new System.Numerics.Vector2(x, target.Top - target.Height * 0.5f));
    }
}
