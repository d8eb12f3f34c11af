using System.Globalization;
using System.Text;

namespace Client.UI;

/// <summary>Small calculations for the interface: indices, angles, hexadecimal numbers and colours.</summary>
public static partial class YuloMath
{
    public static float Lerp(float from, float to, float factor) => from * (1 - factor) + to * factor;

    public static int ClampIndex(int val, int max) => val < 0 ? 0 : val < max ? val : max - 1;

    /// <summary>Wraps an index around, so that it is always between 0 and max - 1.</summary>
    public static int RepeatIndex(int val, int max) => max < 1 ? 0 : (int)(((long)val % max + max) % max);

    /// <summary>The same angle expressed between -180 and 180 degrees.</summary>
    public static float WrapAngle(float angle) => angle switch
    {
        > 180 => angle - 360 * MathF.Ceiling((angle - 180) / 360),
        < -180 => angle + 360 * MathF.Ceiling((-180 - angle) / 360),
        _ => angle,
    };

    public static float Wrap01(float val) => val - MathF.Floor(val);

    /// <summary>The value of a hexadecimal digit; 15 for any other character.</summary>
    public static int HexToDecimal(char ch) => char.IsAsciiHexDigit(ch) ? Convert.ToInt32(ch.ToString(), 16) : 15;

    public static char DecimalToHexChar(int num) => num > 15 ? 'F' : (char)(num > 9 ? 'A' + num - 10 : '0' + num);

    public static string DecimalToHex8(int num) => (num & 0xFF).ToString("X2", CultureInfo.InvariantCulture);

    public static string DecimalToHex24(int num) => (num & 0xFFFFFF).ToString("X6", CultureInfo.InvariantCulture);

    public static string DecimalToHex32(int num) => num.ToString("X8", CultureInfo.InvariantCulture);

    public static int ColorToInt(Color c) => Channel(c.R) << 24 | Channel(c.G) << 16 | Channel(c.B) << 8 | Channel(c.A);

    public static Color IntToColor(int val) => HexToColor((uint)val);

    public static Color HexToColor(uint val) => Color32.FromPacked(val);

    /// <summary>The lowest bits as text, with a space between bytes.</summary>
    public static string IntToBinary(int val, int bits)
    {
        var text = new StringBuilder();
        while (bits > 0)
        {
            if (bits is 8 or 16 or 24)
                text.Append(' ');
            text.Append((val & 1 << --bits) != 0 ? '1' : '0');
        }
        return text.ToString();
    }

    /// <summary>Turns towards an angle by at most maxAngle degrees.</summary>
    public static float RotateTowards(float from, float to, float maxAngle)
    {
        float way = WrapAngle(to - from);
        return from + (MathF.Abs(way) > maxAngle ? maxAngle * MathF.Sign(way) : way);
    }

    private static int Channel(float part) => Round(part * 255);

    /// <summary>Halves are rounded to the nearest even number.</summary>
    private static int Round(float number) => (int)MathF.Round(number);
}
