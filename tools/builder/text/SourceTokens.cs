using System.Text;

namespace Tools.Builder.Text;

/// <summary>Splits an authored file into tokens: words, quoted texts and symbols. Comments begin with two slashes.</summary>
internal sealed class SourceTokens(string file, string text)
{
    private const string Signs = "{}[]:,@";

    private int _position;
    private int _line = 1;

    /// <summary>The current token. Empty at the end of the file.</summary>
    public string Current { get; private set; } = "";

    /// <summary>True if the current token is a quoted text.</summary>
    public bool IsText { get; private set; }

    /// <summary>The line of the current token.</summary>
    public int Line => _line;

    public bool IsAtEnd => Current.Length == 0 && !IsText;

    /// <summary>The position of the current token. Setting it continues reading from there.</summary>
    public (int Position, int Line, string Current, bool IsText) Place
    {
        get => (_position, _line, Current, IsText);
        set => (_position, _line, Current, IsText) = value;
    }

    public SourceException Mistake(string what) => new(file, _line, what);

    public void Advance()
    {
        SkipBlank();
        IsText = false;
        if (_position == text.Length)
            Current = "";
        else if (text[_position] == '"')
            ReadQuoted();
        else if (Signs.Contains(text[_position]))
            Current = text[_position++].ToString();
        else
            ReadWord();
    }

    /// <summary>If the current token is the given symbol, skips it and returns true.</summary>
    public bool Accept(char sign)
    {
        if (IsText || Current.Length != 1 || Current[0] != sign)
            return false;
        Advance();
        return true;
    }

    public void Expect(char sign)
    {
        if (!Accept(sign))
            throw Mistake($"'{sign}' is missing before '{Current}'");
    }

    /// <summary>Returns the current word or text and moves to the next token.</summary>
    public string Take(string what)
    {
        if (IsAtEnd || !IsText && Current.Length == 1 && Signs.Contains(Current))
            throw Mistake($"{what} is missing before '{Current}'");
        string taken = Current;
        Advance();
        return taken;
    }

    private void SkipBlank()
    {
        while (_position < text.Length)
        {
            if (text[_position] == '\n')
                _line++;

            if (char.IsWhiteSpace(text[_position]))
                _position++;
            else if (text.AsSpan(_position).StartsWith("//"))
                _position = text.IndexOf('\n', _position) is var end and >= 0 ? end : text.Length;
            else
                return;
        }
    }

    private void ReadWord()
    {
        int start = _position;
        while (_position < text.Length && !char.IsWhiteSpace(text[_position]) && !Signs.Contains(text[_position]) && text[_position] != '"')
            _position++;
        Current = text[start.._position];
    }

    private void ReadQuoted()
    {
        var value = new StringBuilder();
        for (_position++; _position < text.Length && text[_position] != '"'; _position++)
        {
            if (text[_position] == '\n')
                throw Mistake("a text runs past the end of its line");
            if (text[_position] == '\\' && _position + 1 < text.Length)
                value.Append(text[++_position] switch { 'n' => '\n', 't' => '\t', var other => other });
            else
                value.Append(text[_position]);
        }

        if (_position == text.Length)
            throw Mistake("a text without its closing quote");
        _position++;
        Current = value.ToString();
        IsText = true;
    }
}
