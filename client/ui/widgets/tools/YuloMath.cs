using System.Globalization;
using System.Text;

namespace Client.UI;

/// <summary>Small sums of interface work: indices, angles, hexadecimal digits and colours.</summary>
public static partial class YuloMath
{
    public static float Lerp(float from, float to, float factor) => from * (1 - factor) + to * factor;

    public static int ClampIndex(int val, int max) => val < 0 ? 0 : val < max ? val : max - 1;

    /// <summary>The index that far round a ring of so many places.</summary>
    public static int RepeatIndex(int val, int max) => max < 1 ? 0 : (int)(((long)val % max + max) % max);

    /// <summary>The same direction between -180 and 180 degrees.</summary>
    public static float WrapAngle(float angle) => angle switch
    {
        > 180 => angle - 360 * MathF.Ceiling((angle - 180) / 360),
        < -180 => angle + 360 * MathF.Ceiling((-180 - angle) / 360),
        _ => angle,
    };

    public static float Wrap01(float val) => val - MathF.Floor(val);

    /// <summary>15 for anything that is no digit.</summary>
    public static int HexToDecimal(char ch) => char.IsAsciiHexDigit(ch) ? Convert.ToInt32(ch.ToString(), 16) : 15;

    public static char DecimalToHexChar(int num) => num > 15 ? 'F' : (char)(num > 9 ? 'A' + num - 10 : '0' + num);

    public static string DecimalToHex8(int num) => (num & 0xFF).ToString("X2", CultureInfo.InvariantCulture);

    public static string DecimalToHex24(int num) => (num & 0xFFFFFF).ToString("X6", CultureInfo.InvariantCulture);

    public static string DecimalToHex32(int num) => num.ToString("X8", CultureInfo.InvariantCulture);

    public static int ColorToInt(Color c) => Channel(c.R) << 24 | Channel(c.G) << 16 | Channel(c.B) << 8 | Channel(c.A);

    public static Color IntToColor(int val) => HexToColor((uint)val);

    public static Color HexToColor(uint val) => Color32.FromPacked(val);

    /// <summary>The lowest bits, with a blank before each whole byte.</summary>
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

    /// <summary>Turns by no more than so many degrees.</summary>
    public static float RotateTowards(float from, float to, float maxAngle)
    {
        float way = WrapAngle(to - from);
        return from + (MathF.Abs(way) > maxAngle ? maxAngle * MathF.Sign(way) : way);
    }

    private static int Channel(float part) => Round(part * 255);

    /// <summary>Halves go to the even neighbour.</summary>
    private static int Round(float number) => (int)MathF.Round(number);
}
