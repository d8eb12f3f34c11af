using Engine.Window;

namespace Engine.UI;

public enum InputType { Standard, AutoCorrect, Password }

/// <summary>A field for typing text, with a caret, selection, clipboard and support for input methods.</summary>
public partial class InputField : Selectable, IPointerClickHandler, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IUpdateSelectedHandler
{
    /// <summary>Sent with the new text when the text was changed, by typing or by code.</summary>
    [Authored] public readonly Signal<string> ValueChanged = new();

    /// <summary>Sent with the text when the user leaves the field.</summary>
    [Authored] public readonly Signal<string> EditEnded = new();

    /// <summary>Sent with the text when Enter is pressed.</summary>
    [Authored] public readonly Signal<string> Submitted = new();

    [Authored] private string _text = "";
    [Authored] private int _characterLimit;
    [Authored] private InputType _inputType;
    [Authored] private bool _multiLine;
    [Authored] private Label? _textLabel;
    [Authored] private Graphic? _placeholder;
    [Authored] private Color _caretColor = new(0.2f, 0.2f, 0.2f);
    [Authored] private Color _selectionColor = new(0.66f, 0.81f, 1, 0.75f);
    private string _composing = "";
    private int _caret;
    private int _anchor;
    private bool _focusesWhenShown;

    public string Text
    {
        get => _text;
        set => SetText(value ?? "", tell: true);
    }

    /// <summary>The greatest number of characters (UTF-16 units); 0 for no limit.</summary>
    public int CharacterLimit
    {
        get => _characterLimit;
        set
        {
            _characterLimit = Math.Max(0, value);
            SetText(_text, tell: true);
        }
    }

    public InputType InputType
    {
        get => _inputType;
        set
        {
            _inputType = value;
            ShowText();
        }
    }

    /// <summary>When true, Enter starts a new line instead of ending the input.</summary>
    public bool MultiLine
    {
        get => _multiLine;
        set => _multiLine = value;
    }

    /// <summary>The label that shows the text.</summary>
    public Label? TextLabel
    {
        get => _textLabel.OrNull();
        set
        {
            _textLabel = value;
            ShowText();
        }
    }

    /// <summary>Shown while the text is empty.</summary>
    public Graphic? Placeholder
    {
        get => _placeholder.OrNull();
        set
        {
            _placeholder = value;
            ShowText();
        }
    }

    public Color CaretColor { get => _caretColor; set => _caretColor = value; }

    public Color SelectionColor { get => _selectionColor; set => _selectionColor = value; }

    /// <summary>True while typed text goes into this field.</summary>
    public bool IsFocused { get; private set; }

    /// <summary>The index at which typed text is inserted.</summary>
    public int CaretPosition
    {
        get => _caret;
        set => SetCaret(value, select: false);
    }

    private void SetText(string text, bool tell)
    {
        if (_characterLimit > 0 && text.Length > _characterLimit)
            text = text[..Letters.StartOf(text, _characterLimit)];
        if (!_multiLine && text.AsSpan().IndexOfAny('\n', '\r') >= 0)
            text = text.Replace("\r", "").Replace('\n', ' ');
        if (_text == text)
            return;
        _text = text;
        _caret = Letters.StartOf(text, Math.Min(_caret, text.Length));
        _anchor = Letters.StartOf(text, Math.Min(_anchor, text.Length));
        ShowText();
        if (tell)
            ValueChanged.Send(text);
    }

    /// <summary>Lets the user type into this field. A hidden field gets the focus when it becomes visible.</summary>
    public void Focus()
    {
        _focusesWhenShown = !IsActiveAndEnabled;
        if (IsFocused || !IsActiveAndEnabled || !IsInteractable)
            return;
        EventSystem.Selected = Owner;
        IsFocused = true;
        _caret = _anchor = _text.Length;
        ShowText();
    }

    public void Unfocus()
    {
        _focusesWhenShown = false;
        if (!IsFocused)
            return;
        IsFocused = false;
        _composing = "";
        _anchor = _caret;
        GameWindow.Current?.StopTextInput();
        ShowText();
        EditEnded.Send(_text);
    }

    /// <summary>Moves the caret behind the last character.</summary>
    /// <param name="shift">Whether to select everything between the old position and the end.</param>
    public void MoveTextEnd(bool shift) => SetCaret(_text.Length, shift);

    public void SelectAll()
    {
        _anchor = 0;
        _caret = _text.Length;
        ShowText();
    }

    private void SetCaret(int place, bool select)
    {
        _caret = Letters.StartOf(_text, Math.Clamp(place, 0, _text.Length));
        if (!select)
            _anchor = _caret;
        ShowText();
    }

    public override void OnDeselect()
    {
        base.OnDeselect();
        Unfocus();
    }

    public virtual void OnPointerClick(PointerEvent? e) => Focus();

    public override void OnPointerDown(PointerEvent? e)
    {
        base.OnPointerDown(e);
        bool wasFocused = IsFocused;
        Focus();
        if (e == null || !IsFocused)
            return;
        SetCaret(FindCharacter(e), select: false);
        if (wasFocused && e.ClickCount >= 2)
            SelectAll();
    }

    public virtual void OnPotentialDrag(PointerEvent? e)
    {
    }

    public virtual void OnBeginDrag(PointerEvent? e)
    {
    }

    public virtual void OnDrag(PointerEvent? e)
    {
        if (e != null && IsFocused)
            SetCaret(FindCharacter(e), select: true);
    }

    public virtual void OnEndDrag(PointerEvent? e)
    {
    }

    private int FindCharacter(PointerEvent e)
        => TextLabel is { } label && label.RectTransform.TryGetLocalPoint(e.Position, e.PressCamera, out var place)
            ? Math.Clamp(label.Generator.GetCharacterIndex(place), 0, _text.Length)
            : _text.Length;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (TextLabel is { } label)
            label.RichText = false;
        ShowText();
        if (_focusesWhenShown)
            Focus();
    }

    protected internal override void OnDisabled()
    {
        Unfocus();
        base.OnDisabled();
    }
}
