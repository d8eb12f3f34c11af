using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A colour with four components from 0 to 255.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static Color32 White => new(255, 255, 255);

    /// <summary>Creates a colour from a number of the form 0xRRGGBBAA.</summary>
    public static Color32 FromPacked(uint rgba) => new((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);

    public readonly uint Packed => (uint)R << 24 | (uint)G << 16 | (uint)B << 8 | A;

    public static explicit operator Color32(Color c) => new(Part(c.R), Part(c.G), Part(c.B), Part(c.A));

    private static byte Part(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255, MidpointRounding.ToEven);
}
