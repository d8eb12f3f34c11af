/*
 * Turns the frame's typing events into changes of the text, caret and selection. OnUpdateSelected
 * takes the events in order: finished text goes to Insert, unfinished text is only displayed, and
 * keys go to OnKey, which passes Control combinations to OnCommand. Typing, pasting, cutting and
 * deleting all end in Insert, which keeps the character limit and reports changes. Indices count
 * UTF-16 units, and the Letters helpers keep them at the borders of whole letters.
 */
using Engine.Device;
using Engine.Window;

namespace Engine.UI;

// The part that handles the keyboard.
public partial class InputField
{
    /// <summary>
    /// _anchor is the end of the selection that stays, _caret the one that moves, so either may
    /// come first. Equal values mean that nothing is selected.
    /// </summary>
    private int SelectionStart => Math.Min(_caret, _anchor);

    private int SelectionEnd => Math.Max(_caret, _anchor);

    public virtual void OnUpdateSelected()
    {
        if (!IsFocused)
            return;
        foreach (var typed in Input.Typing)
        {
            // An earlier event such as Enter or Escape may have ended the input, and the rest must
            // not change the text.
            if (!IsFocused)
                return;
            switch (typed.Kind)
            {
                case TypingKind.Text:
                    // Cleared before Insert, whose paths all call ShowText, so the label doesn't
                    // show the unfinished input beside the final text.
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
            // Without Shift, a selection collapses to its edge instead of moving a step: caret 5
            // and anchor 2 give 2, not 4.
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
                // Submitted is sent before Unfocus sends EditEnded.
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
                // Inserting nothing over the selection deletes it.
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

        // Some keyboards type accents alone, after their letter.
        string letter = "";
        if (typed.Length > 0 && start > 0 && Letters.IsMark(typed[0]))
        {
            // The letter before the mark is taken out and put in front of it, so that Compose sees
            // both together.
            letter = _text[Letters.StartOf(_text, start - 1)..start];
            start -= letter.Length;
        }
        typed = Letters.Compose(letter + typed);
        if (_characterLimit > 0)
        {
            // Replaced characters free their room: with a limit of 10, 9 characters and 3
            // selected, 4 may be inserted.
            int room = Math.Max(0, _characterLimit - (_text.Length - (end - start)));
            // Cuts only between letters. If not even one fits, the letter taken out above is put
            // back, so a mark too many doesn't delete it.
            if (typed.Length > room)
                typed = Letters.StartOf(typed, room) is > 0 and var fitting ? typed[..fitting] : letter;
        }
        if (typed.Length == 0 && start == end)
        {
            ShowText();
            return;
        }

        string text = string.Concat(_text.AsSpan(0, start), typed, _text.AsSpan(end));
        // The inserted text may join with what follows, so the caret goes to the start of a
        // letter.
        _caret = _anchor = Letters.StartOf(text, start + typed.Length);
        // Pasting "ab" over a selected "ab" only drops the selection and sends no ValueChanged.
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
        // Tabs become spaces and other control characters are dropped, except line feeds in a
        // multi-line field: "a\tb\r\n" becomes "a b\n" there and "a b" in a single line.
        return typed.All(Keeps) ? typed : string.Concat(typed.Replace('\t', ' ').Where(Keeps));
    }

    private void Delete(int way)
    {
        if (_caret == _anchor)
            _anchor = way < 0 ? FindLastSign() : Step(way);
        Insert("");
    }

    private int Step(int way)
    {
        if (way < 0)
            return Letters.StartOf(_text, Math.Max(_caret - 1, 0));
        return _caret < _text.Length ? _caret + Letters.LengthAt(_text, _caret) : _caret;
    }

    /// <summary>Finds what Backspace deletes: of a letter with marks only the last one, but an emoji as a whole.</summary>
    private int FindLastSign()
    {
        int start = Step(-1);
        if (start == _caret || !char.IsLetter(_text, start))
            return start;
        // For "e" with a separate accent and the caret at 2, this gives 1, so only the accent
        // goes. A surrogate pair is kept together.
        return char.IsLowSurrogate(_text[_caret - 1]) ? _caret - 2 : _caret - 1;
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
        // Aims at the middle of the target line's height, at the caret's old x, so that the point
        // falls clearly within that line.
        return generator.GetCharacterIndex(new System.Numerics.Vector2(x, target.Top - target.Height * 0.5f));
    }
}
