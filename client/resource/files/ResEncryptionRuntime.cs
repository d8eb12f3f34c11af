using System.Text;

namespace Client.Resource;

/// <summary>
/// Scrambles and restores resource files. Each byte is combined with the next byte of a repeating key, and doing so twice restores it.
/// </summary>
public static class ResEncryptionRuntime
{
    private static string s_Key = "";
    private static byte[] s_KeyBytes = [];

    public static byte[] key_bytes
    {
        get
        {
            if (s_Key != ResEncryptionConst.ResEncryptionKey)
                s_KeyBytes = Encoding.UTF8.GetBytes(s_Key = ResEncryptionConst.ResEncryptionKey);
            return s_KeyBytes;
        }
    }

    /// <summary>Changes the bytes in place and returns them.</summary>
    public static byte[]? EncryptBytes(byte[]? bytes)
    {
        byte[] key = key_bytes;
        if (bytes == null || key.Length == 0)
            return bytes;
        for (int i = 0, k = 0; i < bytes.Length; i++)
        {
            bytes[i] ^= key[k];
            if (++k == key.Length)
                k = 0;
        }
        return bytes;
    }

    public static byte[]? DecryptBytes(byte[]? bytes) => EncryptBytes(bytes);

    /// <summary>Scrambles a file and replaces it with the result. If there is no such file, does nothing.</summary>
    public static void EncryptBytes(string? path)
    {
        if (!File.Exists(path))
            return;
        FileUtils.Replace(path, EncryptBytes(File.ReadAllBytes(path))!);
    }

    public static void DecryptBytes(string? path) => EncryptBytes(path);

    public static void EncryptAndWriteToFile(string? text, string? path)
    {
        Log.Info($"EncryptAndWriteToFile {path} !");
        if (string.IsNullOrEmpty(text) || string.IsNullOrEmpty(path))
            return;
        try
        {
            FileUtils.Replace(path, EncryptBytes(Encoding.UTF8.GetBytes(text))!);
        }
        catch (Exception exception)
        {
            Log.Error($"EncryptAndWriteToFile failed!{exception}");
        }
    }

    public static string ReadAndDecryptFromFile(string? path)
    {
        if (!File.Exists(path))
        {
            Log.Info($"ReadAndDecryptFromFile {path} is null!");
            return "";
        }
        try
        {
            return Encoding.UTF8.GetString(DecryptBytes(File.ReadAllBytes(path))!);
        }
        catch (Exception exception)
        {
            Log.Error($"ReadAndDecryptFromFile failed!{exception}");
            return "";
        }
    }
}
