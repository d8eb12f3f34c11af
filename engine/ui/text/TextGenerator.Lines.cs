namespace Engine.UI;

// The part that breaks the text into lines.
public sealed partial class TextGenerator
{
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
            wordsWhole = false;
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
        return before.Kind == PieceKind.Space || BreaksAnywhere(piece) || BreaksAnywhere(before);
    }

    // Chinese and similar languages have no spaces, so a line can end after any character.
    private static bool BreaksAnywhere(in TextPiece piece) => piece.Kind == PieceKind.Picture || piece.CodePoint >= 0x2e80;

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
