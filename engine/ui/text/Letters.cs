using System.Globalization;
using System.Text;
using UnicodeFunctions = HarfBuzzSharp.UnicodeFunctions;

namespace Engine.UI;

/// <summary>
/// What a player takes for one letter may be several characters: a letter and its accents, a Thai consonant with vowel and tone, an emoji of several
/// people.
/// </summary>
internal static class Letters
{
    private const char FirstMark = '\u0300';

    /// <summary>Whether a character is a visible part of the letter before it: an accent, a vowel sign, or a later part of a Korean syllable.</summary>
    public static bool IsMark(char c) => c >= FirstMark
        && (CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark || c is >= '\u1160' and <= '\u11ff')
        && !Font.HasNoWidth(c);

    /// <summary>The length of the letter at a place, in characters.</summary>
    public static int LengthAt(string text, int place) => StringInfo.GetNextTextElementLength(text.AsSpan(place));

    /// <summary>Returns the beginning of the letter in whose middle a place is, or the place itself if it is between two letters.</summary>
    public static int StartOf(string text, int place)
    {
        int start = 0;
        while (start < place && start + LengthAt(text, start) is var next && next <= place)
            start = next;
        return start;
    }

    /// <summary>
    /// Replaces letters and their marks by the single characters that stand for both, as far as there are any. Some keyboards type the marks alone.
    /// </summary>
    public static string Compose(string text)
    {
        if (!text.Any(IsMark))
            return text;
        var composed = new StringBuilder();
        for (int at = 0, length; at < text.Length; at += length)
        {
            length = LengthAt(text, at);
            string letter = text.Substring(at, length);
            composed.Append(letter.Any(IsMark) ? ComposeOne(letter) : letter);
        }
        return composed.ToString();
    }

    // The marks are taken apart and sorted first, because they may have been typed in any order.
    private static string ComposeOne(string letter)
    {
        var characters = new List<int>();
        foreach (var rune in letter.EnumerateRunes())
            TakeApart(rune.Value, characters);
        for (int i = 1; i < characters.Count; i++)
            for (int k = i; k > 0 && Order(characters[k]) > 0 && Order(characters[k - 1]) > Order(characters[k]); k--)
                (characters[k], characters[k - 1]) = (characters[k - 1], characters[k]);

        int start = 0;
        for (int i = 1; i < characters.Count;)
        {
            bool isNext = i == start + 1 || Order(characters[i - 1]) is > 0 and var before && before < Order(characters[i]);
            if (isNext && UnicodeFunctions.Default.TryCompose(characters[start], characters[i], out int both))
            {
                characters[start] = both;
                characters.RemoveAt(i);
                continue;
            }
            if (Order(characters[i]) == 0)
                start = i;
            i++;
        }
        return string.Concat(characters.Select(char.ConvertFromUtf32));
    }

    private static void TakeApart(int character, List<int> into)
    {
        if (UnicodeFunctions.Default.TryDecompose(character, out int first, out int mark))
        {
            TakeApart(first, into);
            if (mark != 0)
                into.Add(mark);
        }
        else
        {
            into.Add(character);
        }
    }

    /// <summary>The place of a mark among those of its letter; 0 for characters that stay where they are.</summary>
    private static int Order(int character) => (int)UnicodeFunctions.Default.GetCombiningClass(character);
}
