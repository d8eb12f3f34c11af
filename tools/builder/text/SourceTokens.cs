using System.Text;

namespace Tools.Builder.Text;

/// <summary>Cuts an authored file into words, quoted texts and signs. Comments begin with two slashes.</summary>
internal sealed class SourceTokens(string file, string text)
{
    private const string Signs = "{}[]:,@";

    private int m_Position;
    private int m_Line = 1;

    /// <summary>The present token; empty at the end of the file.</summary>
    public string Current { get; private set; } = "";

    /// <summary>Whether the present token stood in quotes.</summary>
    public bool IsText { get; private set; }

    /// <summary>The line of the present token.</summary>
    public int Line => m_Line;

    public bool IsAtEnd => Current.Length == 0 && !IsText;

    public SourceException Mistake(string what) => new(file, m_Line, what);

    public void Advance()
    {
        SkipBlank();
        IsText = false;
        if (m_Position == text.Length)
            Current = "";
        else if (text[m_Position] == '"')
            ReadQuoted();
        else if (Signs.Contains(text[m_Position]))
            Current = text[m_Position++].ToString();
        else
            ReadWord();
    }

    /// <summary>Steps over the given sign when it is the present token.</summary>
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

    /// <summary>Gives the present word or text and steps on.</summary>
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
        while (m_Position < text.Length)
        {
            if (text[m_Position] == '\n')
                m_Line++;

            if (char.IsWhiteSpace(text[m_Position]))
                m_Position++;
            else if (text.AsSpan(m_Position).StartsWith("//"))
                m_Position = text.IndexOf('\n', m_Position) is var end and >= 0 ? end : text.Length;
            else
                return;
        }
    }

    private void ReadWord()
    {
        int start = m_Position;
        while (m_Position < text.Length && !char.IsWhiteSpace(text[m_Position]) && !Signs.Contains(text[m_Position]) && text[m_Position] != '"')
            m_Position++;
        Current = text[start..m_Position];
    }

    private void ReadQuoted()
    {
        var value = new StringBuilder();
        for (m_Position++; m_Position < text.Length && text[m_Position] != '"'; m_Position++)
        {
            if (text[m_Position] == '\n')
                throw Mistake("a text runs past the end of its line");
            if (text[m_Position] == '\\' && m_Position + 1 < text.Length)
                value.Append(text[++m_Position] switch { 'n' => '\n', 't' => '\t', var other => other });
            else
                value.Append(text[m_Position]);
        }

        if (m_Position == text.Length)
            throw Mistake("a text without its closing quote");
        m_Position++;
        Current = value.ToString();
        IsText = true;
    }
}
