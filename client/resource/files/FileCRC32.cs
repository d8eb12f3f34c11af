namespace Client.Resource;

/// <summary>The CRC-32 of whole files, as the update servers write it.</summary>
public static class FileCRC32
{
    /// <summary>From this size on, no checksum is calculated for a file.</summary>
    public const int MAX_SIZE = 52428800;

    private const uint Polynomial = 0xEDB88320;

    private static readonly uint[] s_crc32_const = MakeTable();

    private static uint[] MakeTable()
    {
        var table = new uint[256];
        for (uint n = 0; n < table.Length; n++)
        {
            uint register = n;
            for (int round = 0; round < 8; round++)
                register = (register & 1) != 0 ? Polynomial ^ (register >> 1) : register >> 1;
            table[n] = register;
        }
        return table;
    }

    /// <summary>Returns the checksum of a file, or 0 if the file is missing, empty or too large.</summary>
    public static uint GetIntCrc(string? path)
    {
        if (!File.Exists(path) || new FileInfo(path).Length is 0 or >= MAX_SIZE)
            return 0;
        return Sum(File.ReadAllBytes(path));
    }

    /// <param name="before">The checksum of the bytes before these, when data is summed in parts.</param>
    public static uint Sum(ReadOnlySpan<byte> bytes, uint before = 0)
    {
        uint register = before ^ uint.MaxValue;
        foreach (byte b in bytes)
            register = s_crc32_const[(register ^ b) & 0xFF] ^ (register >> 8);
        return register ^ uint.MaxValue;
    }

    /// <summary>Returns the checksum in upper-case hexadecimal digits without leading zeros; empty for 0.</summary>
    public static string GetStrCrc(string? path) => GetIntCrc(path) is var crc and not 0 ? crc.ToString("X") : "";
}
