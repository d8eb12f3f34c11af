using System.Text;
using Engine.Pictures;

namespace Engine.UI;

// The part for letters with marks. The rules of a face say where the marks stand.
public sealed partial class Font
{
    /// <summary>No language stacks more. Longer ones are made to cover what stands above and below them.</summary>
    private const int LongestLetter = 8;

    /// <summary>More than all languages need together.</summary>
    private const int MostLetters = 20000;

    private readonly Dictionary<string, int> _letters = [];
    private readonly Dictionary<string, int> _boldLetters = [];
    private readonly List<PlacedLetter> _placedLetters = [];

    private readonly record struct PlacedLetter(FontFace Face, PlacedGlyph[] Glyphs, float Advance);

    /// <summary>
    /// Returns what is drawn for a letter with marks: the single character that stands for it or, below 0, the number of its placed glyphs. 0 if no
    /// face has all its parts.
    /// </summary>
    internal int FindLetter(ReadOnlySpan<char> characters, FontStyle style)
    {
        bool bold = HasBold(style);
        var letters = bold ? _boldLetters : _letters;
        var known = letters.GetAlternateLookup<ReadOnlySpan<char>>();
        if (known.TryGetValue(characters, out int letter))
            return letter;
        if (characters.Length > LongestLetter || letters.Count >= MostLetters)
            return 0;
        return known[characters] = MakeLetter(Letters.Compose(characters.ToString()), bold ? [.. _boldFaces, .. _faces] : _faces);
    }

    private int MakeLetter(string letter, List<FontFace> faces)
    {
        Rune[] characters = [.. letter.EnumerateRunes()];
        foreach (var face in faces)
        {
            if (!Array.TrueForAll(characters, character => face.FindGlyph(character.Value) > 0))
                continue;
            if (characters.Length == 1)
                return characters[0].Value;
            if (face.Place(letter, out float advance) is not { } glyphs)
                continue;
            _placedLetters.Add(new PlacedLetter(face, glyphs, advance));
            return -_placedLetters.Count;
        }
        return 0;
    }

    private void ForgetLetters()
    {
        _letters.Clear();
        _boldLetters.Clear();
        _placedLetters.Clear();
    }
}
