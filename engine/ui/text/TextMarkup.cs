/*
 * Turns a text into a flat list of pieces for its characters and pictures, each with the look that
 * applies at its place. Read first lets FindMarks collect the tags in source order, while Pair
 * decides which of them count. It then walks the text once: a counted tag changes the current look
 * or adds a picture, and the rest becomes characters, with accents joined to their letter where
 * the font allows. The lists and the stack are reused, so an instance can handle only one call at
 * a time.
 */
using System.Globalization;
using System.Text;

namespace Engine.UI;

/// <summary>
/// Splits a text with markup into pieces. It knows the tags b, i, size and color, links (whose tags are only removed) and pictures within a line.
/// Incomplete markup is treated as text.
/// </summary>
internal sealed class TextMarkup
{
    private enum Tag : byte { None, Bold, Italic, Size, Color, Link, Picture }

    private struct Mark
    {
        public Tag Tag;
        public bool Closes;

        /// <summary>True for an opening tag that is closed later, and for the tag that closes it. Other tags are treated as text.</summary>
        public bool Counts;
        /// <summary>
        /// The index of the '&lt;' in the source text. End is the index after the '&gt;', where
        /// Read goes on.
        /// </summary>
        public int Start;
        public int End;
        public Color32 Color;
        /// <summary>
        /// False for a colour tag that is only removed. Apply still pushes the look for it, but
        /// keeps the colour.
        /// </summary>
        public bool ChangesColor;
        public bool HasAlpha;
        public float Size;
        public float Width;
    }

    private readonly List<Mark> _marks = [];
    /// <summary>
    /// Indices into _marks of the opening tags that have no closing tag yet, the innermost last.
    /// </summary>
    private readonly List<int> _open = [];
    private readonly Stack<(FontStyle Style, Color32 Color, float Size)> _looks = new();

    public void Read(string text, in TextSettings settings, List<TextPiece> into)
    {
        into.Clear();
        _marks.Clear();
        if (settings.RichText && text.Contains('<'))
            FindMarks(text);

        _looks.Clear();
        var look = (settings.Style, settings.Color, Size: 0f);
        int next = 0;
        for (int i = 0; i < text.Length;)
        {
            // Passes over tags that are treated as text, and over the tag just applied, whose
            // start now lies before i.
            while (next < _marks.Count && (_marks[next].Start < i || !_marks[next].Counts))
                next++;
            if (next < _marks.Count && _marks[next].Start == i)
            {
                Apply(_marks[next], ref look, into);
                i = _marks[next].End;
                continue;
            }
            i += AddCharacter(text, i, look, settings.Font, into);
            // The base character must already be in the list. If this adds 0, the accent becomes a
            // piece of its own in the next round.
            if (i < text.Length && Letters.IsMark(text[i]) && settings.Font != null)
                i += AddRestOfLetter(text, i, settings.Font, into);
        }
    }

    private void Apply(in Mark mark, ref (FontStyle Style, Color32 Color, float Size) look, List<TextPiece> into)
    {
        if (mark.Tag == Tag.Picture)
        {
            into.Add(new TextPiece
            {
                Kind = PieceKind.Picture,
                SourceIndex = mark.Start,
                Color = look.Color,
                OwnSize = mark.Size,
                Advance = mark.Width,
            });
            return;
        }
        if (mark.Closes)
        {
            // The stack can't be empty here: Pair counts a closing tag only together with an
            // earlier opening tag, and counted pairs are properly nested.
            look = _looks.Pop();
            return;
        }

        // Tags that change nothing, such as links, are pushed too, because their closing tags pop.
        _looks.Push(look);
        switch (mark.Tag)
        {
            case Tag.Bold: look.Style |= FontStyle.Bold; break;
            case Tag.Italic: look.Style |= FontStyle.Italic; break;
            case Tag.Size: look.Size = mark.Size; break;
            case Tag.Color when mark.ChangesColor: look.Color = mark.HasAlpha ? mark.Color : mark.Color with { A = look.Color.A }; break;
        }
    }

    private static int AddCharacter(string text, int at, (FontStyle Style, Color32 Color, float Size) look, Font? font, List<TextPiece> into)
    {
        char c = text[at];
        // Adds no piece, so "\r\n" gives a single line feed.
        if (c == '\r')
            return 1;

        int length = 1;
        int codePoint = c;
        if (char.IsSurrogate(c))
        {
            // A surrogate pair gives one code point and length 2. A lone surrogate gives U+FFFD
            // and length 1, so the walk still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out length);
            codePoint = rune.Value;
        }

        var kind = c switch
        {
            '\n' => PieceKind.LineFeed,
            ' ' or '\t' => PieceKind.Space,
            _ => PieceKind.Glyph,
        };
        // A tab is as wide as four spaces. Without a font all widths are 0, but the pieces are
        // still added.
        float advance = kind == PieceKind.LineFeed || font == null ? 0
            : c == '\t' ? font.FindGlyph(' ', look.Style).Advance * 4
            : font.FindGlyph(codePoint, look.Style).Advance;
        into.Add(new TextPiece
        {
            Kind = kind,
            SourceIndex = at,
            CodePoint = codePoint,
            Drawn = codePoint,
            Style = look.Style,
            Color = look.Color,
            OwnSize = look.Size,
            Advance = advance,
        });
        return length;
    }

    /// <summary>Adds what follows the last character in the same letter, such as its accents, if the font can draw the letter as a whole.</summary>
    private static int AddRestOfLetter(string text, int at, Font font, List<TextPiece> into)
    {
        if (into.Count == 0 || into[^1] is not { Kind: PieceKind.Glyph } letter)
            return 0;
        // The letter may end before this mark, for example when a tag lies between them. Then
        // nothing is joined.
        int end = letter.SourceIndex + Letters.LengthAt(text, letter.SourceIndex);
        if (end <= at || font.FindLetter(text.AsSpan(letter.SourceIndex..end), letter.Style) is not (not 0 and var drawn))
            return 0;

        // For "e" and U+0301 at indices 0 and 1, the first piece now draws the whole letter, and
        // the loop adds a piece without width for index 1.
        into[^1] = letter with { Drawn = drawn, Advance = font.Advance(drawn, letter.Style) };
        for (int i = at; i < end; i++)
            if (!char.IsLowSurrogate(text[i]))
                into.Add(letter with { SourceIndex = i, CodePoint = text[i], Drawn = 0, Advance = 0 });
        return end - at;
    }

    private void FindMarks(string text)
    {
        _open.Clear();
        for (int i = text.IndexOf('<'); i >= 0; i = i + 1 < text.Length ? text.IndexOf('<', i + 1) : -1)
        {
            int end = text.IndexOf('>', i);
            // Without a '>' from here on, no later '<' can be a tag either.
            if (end < 0)
                break;
            // Only this '<' is given up, not the text up to the '>'. In "1 < 2 <b>x</b>" the
            // search goes on at the '<' of the bold tag.
            if (!TryReadTag(text.AsSpan(i, end - i + 1), out var mark))
                continue;
            mark.Start = i;
            mark.End = end + 1;
            Pair(ref mark);
            _marks.Add(mark);
            i = end;
        }
    }

    // A closing tag ends the last open tag of the same type. Tags that were opened after that one and never closed are treated as text.
    private void Pair(ref Mark mark)
    {
        if (mark.Tag == Tag.Picture)
        {
            mark.Counts = true;
            return;
        }
        if (!mark.Closes)
        {
            // This is the index the mark gets when FindMarks adds it right after this call.
            _open.Add(_marks.Count);
            return;
        }

        for (int i = _open.Count - 1; i >= 0; i--)
        {
            // Mark is a struct, so this is a copy that must be written back to the list.
            var opening = _marks[_open[i]];
            if (opening.Tag != mark.Tag)
                continue;
            opening.Counts = true;
            _marks[_open[i]] = opening;
            mark.Counts = true;
            // In "<b><i>x</b></i>" the closing b also drops the open i. The closing i then finds
            // no partner, and both i tags stay text.
            _open.RemoveRange(i, _open.Count - i);
            return;
        }
    }

    private static bool TryReadTag(ReadOnlySpan<char> tag, out Mark mark)
    {
        mark = default;
        var inner = tag[1..^1];
        mark.Closes = !inner.IsEmpty && inner[0] == '/';
        if (mark.Closes)
            inner = inner[1..];

        // An opening size or color needs a value, so "<size>" is text. A closing tag with a value
        // matches none of these names and is text too.
        if (mark.Closes || !inner.Contains('='))
        {
            mark.Tag = inner switch
            {
                "b" => Tag.Bold,
                "i" => Tag.Italic,
                "size" when mark.Closes => Tag.Size,
                "color" when mark.Closes => Tag.Color,
                "a" => Tag.Link,
                _ => Tag.None,
            };
            return mark.Tag != Tag.None;
        }

        if (inner.StartsWith("color="))
            return TryReadColor(inner[6..], ref mark);
        if (inner.StartsWith("size="))
        {
            mark.Tag = Tag.Size;
            return TryReadNumber(inner[5..], out mark.Size) && mark.Size > 0;
        }
        if (inner.StartsWith("a href="))
        {
            mark.Tag = Tag.Link;
            return true;
        }
        return inner.StartsWith("quad=") && TryReadPicture(inner[5..], ref mark);
    }

    private static bool TryReadColor(ReadOnlySpan<char> value, ref Mark mark)
    {
        mark.Tag = Tag.Color;

        // Other code colours texts with several colours. Here these tags are only removed.
        if (value.StartsWith("#mult_"))
            return true;
        mark.ChangesColor = true;
        // Quotes must go first, because the next check counts characters: '#' with four or eight
        // digits has an alpha.
        value = value.Trim('"');

        // A colour without its own alpha uses that of the surrounding text.
        mark.HasAlpha = value.Length is 5 or 9 && value[0] == '#';
        return ColorText.TryParse(value, out mark.Color);
    }

    // Reads the form "NAME size=S width=W/". The spaces and the width are optional.
    private static bool TryReadPicture(ReadOnlySpan<char> value, ref Mark mark)
    {
        mark.Tag = Tag.Picture;
        mark.Width = 1;
        // The last "size=" is used, so the name may contain one itself. A width is only found
        // after it.
        int size = value.LastIndexOf("size=");
        if (size < 0 || value[^1] != '/')
            return false;

        // "icon size=20 width=1.5/" leaves "20 width=1.5" here, which gives the size 20 and the
        // width 1.5.
        var numbers = value[(size + 5)..^1];
        int width = numbers.IndexOf("width=");
        if (width >= 0 && !TryReadNumber(numbers[(width + 6)..], out mark.Width))
            return false;
        return TryReadNumber(width >= 0 ? numbers[..width] : numbers, out mark.Size);
    }

    /// <summary>
    /// The invariant culture makes '.' the decimal point on every computer. A '%' at the end is
    /// dropped, and values that are infinite or not a number are refused.
    /// </summary>
    private static bool TryReadNumber(ReadOnlySpan<char> text, out float number)
        => float.TryParse(text.Trim().TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
