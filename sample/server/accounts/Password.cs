using System.Security.Cryptography;

namespace Sample.Server;

/// <summary>A password in a form that can be stored safely.</summary>
public sealed record Password(byte[] Salt, byte[] Hash)
{
    // A real service would need more rounds, but the load test logs in a thousand players at once.
    private const int Rounds = 2000;

    public static Password Of(string text)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return new Password(salt, Derive(text, salt));
    }

    public bool Is(string text) => CryptographicOperations.FixedTimeEquals(Hash, Derive(text, Salt));

    private static byte[] Derive(string text, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(text, salt, Rounds, HashAlgorithmName.SHA256, 32);
}
