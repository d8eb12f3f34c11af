/*
 * Parses configuration text into vectors and packed colours without throwing on malformed input:
 * each parser returns false and leaves a zero result. Square brackets around comma-separated
 * values are optional. Colours go through one packed integer, with red in the highest byte and
 * alpha in the lowest, from which ParseColor builds its value.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;

namespace Client.Config;

/// <summary>Turns the vectors and colours that configuration keeps as text into values.</summary>
public static partial class TypeParser
{
    private static readonly Regex s_Color24Regex = SixHexDigits();
    private static readonly Regex s_Color32Regex = EightHexDigits();

    /// <summary>Takes off enclosing square brackets; a text without them loses the white space around it.</summary>
    public static string TrimMidBracket(string text)
        => text.Length >= 2 && text[0] == '[' && text[^1] == ']' ? text[1..^1] : text.Trim();

    public static bool ParseVector3(string? text, out Vector3 value)
    {
        value = default;
        if (string.IsNullOrEmpty(text))
            return false;

        string[] parts = TrimMidBracket(text).Split(',');
        // Exactly three numbers are needed, so "[1,2]" fails. White space around a number is
        // allowed, as in "1, 2, 3".
        if (parts.Length != 3 || !ParseFloat(parts[0], out float x) || !ParseFloat(parts[1], out float y) || !ParseFloat(parts[2], out float z))
            return false;

        value = new Vector3(x, y, z);
        return true;
    }

    /// <summary>Reads a colour as 0xRRGGBBAA from hexadecimal digits or from decimal channels; gives 0 and false for any other text.</summary>
    public static bool ParseColor2Int(string? text, out int packed)
    {
        packed = 0;
        if (string.IsNullOrEmpty(text))
            return false;

        // The hexadecimal forms are tried on the untrimmed text, so brackets or spaces lead to the
        // decimal branch. Six digits get full alpha: "FF8000" becomes 0xFF8000FF.
        if (s_Color32Regex.IsMatch(text))
            packed = (int)uint.Parse(text, NumberStyles.AllowHexSpecifier);
        else if (s_Color24Regex.IsMatch(text))
            packed = (int)(uint.Parse(text, NumberStyles.AllowHexSpecifier) << 8 | 0xFF);
        else
            return ParseChannels(TrimMidBracket(text).Split(','), out packed);
        return true;
    }

    public static bool ParseColor(string? text, out Color32 colour)
    {
        bool isColour = ParseColor2Int(text, out int packed);
        colour = Color32.FromPacked((uint)packed);
        return isColour;
    }

    private static bool ParseChannels(string[] parts, out int packed)
    {
        packed = 0;
        if (parts.Length is not (3 or 4))
            return false;

        uint value = 0;
        for (int i = 0; i < 4; i++)
        {
            // This default stands for a missing fourth part, so three channels give an opaque
            // colour.
            int channel = 255;
            if (i < parts.Length && !int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out channel))
                return false;
            // Each turn pushes the earlier channels up a byte: "255,128,0" ends as 0xFF8000FF.
            value = value << 8 | (byte)channel;
        }

        packed = (int)value;
        return true;
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign whatever the device's language.
    /// </summary>
    private static bool ParseFloat(string text, out float value)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// The \z matches only at the very end, whereas $ would also accept a trailing line feed, on
    /// which uint.Parse would throw.
    /// </summary>
    [GeneratedRegex(@"^[A-Fa-f0-9]{6}\z")]
    private static partial Regex SixHexDigits();

    [GeneratedRegex(@"^[A-Fa-f0-9]{8}\z")]
    private static partial Regex EightHexDigits();
}
