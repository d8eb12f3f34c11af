/*
 * Parses by recursive descent with one token of lookahead: items hold values, and values hold
 * lists or blocks that lead back to these methods. All share one token reader, and each method
 * starts at the first token of its part and leaves the one after it current. The first mistake
 * ends the whole read.
 */
namespace Tools.Builder.Text;

/// <summary>Splits an authored file into its items, without interpreting them.</summary>
internal sealed class SourceFile
{
    private readonly string _file;
    private readonly SourceTokens _tokens;

    private SourceFile(string file, string text)
    {
        _file = file;
        _tokens = new SourceTokens(file, text);
        _tokens.Advance();
    }

    public static List<SourceItem> Read(string file, string text)
    {
        var reader = new SourceFile(file, text);
        var items = new List<SourceItem>();
        while (!reader._tokens.IsAtEnd)
            items.Add(reader.ReadItem());
        return items;
    }

    private SourceItem ReadItem()
    {
        string key = _tokens.Take("a name or '}'");
        if (_tokens.Accept(':'))
            return new SourceItem(key, [], ReadValue());

        // `template a b {` gives the words a and b. The brace stays current for ReadValue, and at
        // the end of the file Take throws.
        var words = new List<string>();
        while (_tokens.IsText || _tokens.Current != "{")
            words.Add(_tokens.Take("'{'"));
        return new SourceItem(key, [.. words], ReadValue());
    }

    private SourceValue ReadValue()
    {
        // Noted first, because Accept moves on to a token that may be on a later line.
        int line = _tokens.Line;
        if (_tokens.Accept('['))
            return new SourceValue { File = _file, Line = line, List = ReadList() };
        if (_tokens.Accept('{'))
            return new SourceValue { File = _file, Line = line, Block = ReadBlock() };
        bool quoted = _tokens.IsText;
        return new SourceValue { File = _file, Line = line, IsQuoted = quoted, Text = _tokens.Take("a value") };
    }

    private List<SourceValue> ReadList()
    {
        var items = new List<SourceValue>();
        while (!_tokens.Accept(']'))
        {
            items.Add(ReadValue());
            // `[1, 2,]` gives two values, but `[1 2]` is a mistake.
            if (!_tokens.Accept(',') && _tokens.Current != "]")
                throw _tokens.Mistake($"',' or ']' is missing before '{_tokens.Current}'");
        }
        return items;
    }

    private List<SourceItem> ReadBlock()
    {
        var items = new List<SourceItem>();
        // If the brace never comes, ReadItem throws at the end of the file.
        while (!_tokens.Accept('}'))
            items.Add(ReadItem());
        return items;
    }
}
