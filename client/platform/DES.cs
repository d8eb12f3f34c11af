using System.Security.Cryptography;
using System.Text;
using Cipher = System.Security.Cryptography.DES;

namespace Client.Platform;

/// <summary>Obscures short texts and buffers with the build's key. The cipher is old and protects no secret.</summary>
public static class DES
{
    private const int KeyLength = 8;

    private static byte[] Key => Encoding.UTF8.GetBytes(BuildSettings.DesKey[..KeyLength]);

    /// <summary>Base64 of the cipher bytes; the text itself when that fails.</summary>
    public static string? EncryptDES(string? encrytString)
        => Transform(encrytString, static (cipher, text) => Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), Key)));

    /// <summary>The plain text; the text itself when that fails.</summary>
    public static string? DecryptDES(string? decryptString)
        => Transform(decryptString, static (cipher, text) => Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), Key)));

    /// <summary>Scrambles in place. Doing it twice restores the buffer.</summary>
    public static byte[]? EncryptBytes(byte[]? content)
    {
        if (content is not { Length: > 0 })
            return content;
        byte[] key = Key;
        for (int i = 0; i < content.Length; i++)
            content[i] ^= key[i % KeyLength];
        return content;
    }

    public static byte[]? DecryptBytes(byte[]? content) => EncryptBytes(content);

    private static string? Transform(string? text, Func<Cipher, string, string> transform)
    {
        if (string.IsNullOrEmpty(text))
            return text;
        try
        {
            using var cipher = Cipher.Create();
            cipher.Key = Key;
            return transform(cipher, text);
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException or ArgumentException)
        {
            return text;
        }
    }
}
