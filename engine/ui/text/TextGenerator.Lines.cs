using System.Buffers;

namespace Engine.UI;

// The part that breaks the text into lines.
public sealed partial class TextGenerator
{
    private const int FirstThai = 0x0e00;
    private const int LastLao = 0x0eff;
    private const char ZeroWidthSpace = '\u200b';

    /// <summary>
    /// Closing punctuation, the small and lengthening signs of Japanese, and the Thai and Lao vowels and signs that follow their consonant.
    /// </summary>
    private static readonly SearchValues<char> s_neverFirst = SearchValues.Create(
        "!%),.:;?]}’”…—、。〉》」』】〕〗！％），．：；？］｝｡｣､･・ー々ゝゞヽヾぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ"
        + "\u0e2f\u0e30\u0e32\u0e33\u0e45\u0e46\u0eaf\u0eb0\u0eb2\u0eb3\u0ec6");

    /// <summary>Opening punctuation, and the Thai and Lao vowels that are written before their consonant.</summary>
    private static readonly SearchValues<char> s_neverLast = SearchValues.Create(
        "([{‘“〈《「『【〔〖（［｛｢" + "\u0e40\u0e41\u0e42\u0e43\u0e44\u0ec0\u0ec1\u0ec2\u0ec3\u0ec4");

    /// <summary>Whether the text tells by invisible spaces where its words end. Then Thai is only broken there.</summary>
    private bool _marksWords;

    /// <returns>False if a word had to be split because it is wider than the available space.</returns>
    private bool BreakLines(int size, float room)
    {
        _lines.Clear();
        bool wordsWhole = true;
        int first = 0;
        while (true)
        {
            int end = FindLineEnd(first, size, room, ref wordsWhole);
            bool endsWithFeed = end < _pieces.Count && _pieces[end].Kind == PieceKind.LineFeed;
            AddLine(first, end, size);
            first = endsWithFeed ? end + 1 : end;
            if (first >= _pieces.Count)
            {
                if (endsWithFeed)
                    AddLine(first, first, size);
                return wordsWhole;
            }
        }
    }

    private int FindLineEnd(int first, int size, float room, ref bool wordsWhole)
    {
        float width = 0;
        int lastBreak = -1;
        for (int i = first; i < _pieces.Count; i++)
        {
            var piece = _pieces[i];
            if (piece.Kind == PieceKind.LineFeed)
                return i;

            if (i > first && MayBreakBefore(i))
                lastBreak = i;
            width += Width(piece, size);

            // Spaces may go beyond the right edge. The next word then starts a new line.
            if (width <= room + Tolerance || piece.Kind == PieceKind.Space || i == first)
                continue;
            if (lastBreak > first)
                return lastBreak;
            wordsWhole &= NeedsNoSpace(i);
            return i;
        }
        return _pieces.Count;
    }

    private bool MayBreakBefore(int index)
    {
        var piece = _pieces[index];
        var before = _pieces[index - 1];
        if (piece.Kind == PieceKind.Space)
            return false;
        if (before.Kind == PieceKind.Space || before.CodePoint == ZeroWidthSpace)
            return true;
        bool isMark = piece.Kind == PieceKind.Glyph && piece.Advance == 0;
        return NeedsNoSpace(index) && !isMark && !IsAmong(s_neverFirst, piece) && !IsAmong(s_neverLast, before);
    }

    /// <summary>Whether a line can end between a character and the one before it although there is no space, as in Chinese and Thai.</summary>
    private bool NeedsNoSpace(int index) => BreaksAnywhere(_pieces[index]) || BreaksAnywhere(_pieces[index - 1]);

    private bool BreaksAnywhere(in TextPiece piece)
        => piece.Kind == PieceKind.Picture || piece.CodePoint >= Font.FirstFullWidth || piece.CodePoint is >= FirstThai and <= LastLao && !_marksWords;

    private static bool IsAmong(SearchValues<char> characters, in TextPiece piece) => piece.CodePoint <= char.MaxValue && characters.Contains((char)piece.CodePoint);

    private static float Width(in TextPiece piece, int size) => piece.Advance * (piece.OwnSize > 0 || piece.Kind == PieceKind.Picture ? piece.OwnSize : size);

    private void AddLine(int first, int end, int size)
    {
        var font = _settings.Font!;
        var line = new Line
        {
            First = first,
            End = end,
            SourceStart = first < _pieces.Count ? _pieces[first].SourceIndex : _text?.Length ?? 0,
            Ascent = font.Ascent * size,
            Descent = font.Descent * size,
        };

        float width = 0;
        float tallest = 0;
        for (int i = first; i < end; i++)
        {
            var piece = _pieces[i];
            width += Width(piece, size);
            if (piece.Kind != PieceKind.Space)
                line.Width = width;
            tallest = Math.Max(tallest, piece.Kind == PieceKind.Glyph ? piece.OwnSize : 0);
            if (piece.Kind == PieceKind.Picture)
                line.Ascent = Math.Max(line.Ascent, piece.OwnSize);
        }
        if (tallest > size)
        {
            line.Ascent = Math.Max(line.Ascent, font.Ascent * tallest);
            line.Descent = font.Descent * tallest;
        }
        _lines.Add(line);
    }
}
