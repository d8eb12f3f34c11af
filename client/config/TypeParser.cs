using System.Globalization;
using System.Numerics;

namespace Solen.Common.Config;

/// <summary>Turns the vectors and colours that configuration keeps as text into values.</summary>
public static class TypeParser
{
    /// <summary>Takes off enclosing square brackets; a text without them loses the white space around it.</summary>
    public static string TrimMidBracket(string text)
        => text.Length >= 2 && text[0] == '[' && text[^1] == ']' ? text[1..^1] : text.Trim();

    public static bool ParseVector3(string? text, out Vector3 value)
    {
        value = default;
        if (string.IsNullOrEmpty(text))
            return false;

        string[] parts = TrimMidBracket(text).Split(',');
        if (parts.Length != 3 || !ParseFloat(parts[0], out float x) || !ParseFloat(parts[1], out float y) || !ParseFloat(parts[2], out float z))
            return false;

        value = new Vector3(x, y, z);
        return true;
    }

    private static bool ParseFloat(string text, out float value)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
