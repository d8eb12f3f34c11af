/*
 * Turns text into a Color32: without a leading # the text is looked up as a name, otherwise its
 * digits are parsed as one hexadecimal number. The digit count then decides how the bits are
 * split, and forms without alpha become opaque. Malformed text gives false instead of an
 * exception, so use the colour only after true.
 */
using System.Globalization;

namespace Engine;

/// <summary>Reads colours from text: "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a name.</summary>
public static class ColorText
{
    private static readonly Dictionary<string, Color32> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Color32.FromPacked(0xff0000ff),
        ["green"] = Color32.FromPacked(0x008000ff),
        ["blue"] = Color32.FromPacked(0x0000ffff),
        ["white"] = Color32.FromPacked(0xffffffff),
        ["black"] = Color32.FromPacked(0x000000ff),
        ["yellow"] = Color32.FromPacked(0xffff00ff),
        ["cyan"] = Color32.FromPacked(0x00ffffff),
        ["aqua"] = Color32.FromPacked(0x00ffffff),
        ["magenta"] = Color32.FromPacked(0xff00ffff),
        ["fuchsia"] = Color32.FromPacked(0xff00ffff),
        ["grey"] = Color32.FromPacked(0x808080ff),
        ["gray"] = Color32.FromPacked(0x808080ff),
        ["silver"] = Color32.FromPacked(0xc0c0c0ff),
        ["orange"] = Color32.FromPacked(0xffa500ff),
        ["brown"] = Color32.FromPacked(0xa52a2aff),
        ["purple"] = Color32.FromPacked(0x800080ff),
        ["olive"] = Color32.FromPacked(0x808000ff),
        ["maroon"] = Color32.FromPacked(0x800000ff),
        ["navy"] = Color32.FromPacked(0x000080ff),
        ["teal"] = Color32.FromPacked(0x008080ff),
        ["lime"] = Color32.FromPacked(0x00ff00ff),
        ["darkblue"] = Color32.FromPacked(0x0000a0ff),
        ["lightblue"] = Color32.FromPacked(0xadd8e6ff),
    };

    /// <summary>
    /// Finds names by span, without allocating a string. It must stay below s_names, because static
    /// fields are initialized in the order of the text.
    /// </summary>
    private static readonly Dictionary<string, Color32>.AlternateLookup<ReadOnlySpan<char>> s_byName = s_names.GetAlternateLookup<ReadOnlySpan<char>>();

    public static bool TryParse(ReadOnlySpan<char> text, out Color32 color)
    {
        color = Color32.White;
        if (text.IsEmpty)
            return false;
        if (text[0] != '#')
            return s_byName.TryGetValue(text, out color);

        var digits = text[1..];
        // Also fails for a lone "#" and for numbers above 32 bits. Lengths such as 5 pass here and
        // are rejected by the switch.
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;
        switch (digits.Length)
        {
            case 3:
                // Appends an opaque alpha digit: "#f80" becomes 0xf80f, which gives 255, 136, 0,
                // 255.
                color = FromNibbles(value << 4 | 15);
                return true;
            case 4:
                color = FromNibbles(value);
                return true;
            case 6:
                color = Color32.FromPacked(value << 8 | 255);
                return true;
            case 8:
                color = Color32.FromPacked(value);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Multiplying by 17 repeats a hexadecimal digit, 0x8 to 0x88, so 15 reaches exactly 255.
    /// </summary>
    private static Color32 FromNibbles(uint v)
        => new((byte)((v >> 12 & 15) * 17), (byte)((v >> 8 & 15) * 17), (byte)((v >> 4 & 15) * 17), (byte)((v & 15) * 17));
}
