namespace Solen.Ferrule.Bit;

/// <summary>Tests one bit of a number; bits past the number's width are not set.</summary>
public static class BitHelper
{
    public static bool BitCheck(ulong data, int nBit) => (uint)nBit < 64 && (data >> nBit & 1) != 0;

    public static bool BitCheck(long data, int nBit) => BitCheck((ulong)data, nBit);

    public static bool BitCheck(uint data, int nBit) => BitCheck((ulong)data, nBit);

    public static bool BitCheck(int data, int nBit) => BitCheck((uint)data, nBit);

    public static bool BitCheck(ushort data, int nBit) => BitCheck((ulong)data, nBit);

    public static bool BitCheck(short data, int nBit) => BitCheck((ushort)data, nBit);

    public static bool BitCheck(byte data, int nBit) => BitCheck((ulong)data, nBit);
}
