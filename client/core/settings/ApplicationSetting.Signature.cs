/*
 * Checks an RSA signature over an address with the key from the build settings. ReadRootUrl keeps
 * the root address only on true; otherwise the start turns to the package's own settings.
 */
using System.Security.Cryptography;
using System.Text;

namespace Client.Core;

/// <summary>Tells whether the publisher signed an address.</summary>
public static partial class ApplicationSetting
{
    public static bool verifySign(string text, string sign)
    {
        if (string.IsNullOrEmpty(text) || string.IsNullOrEmpty(sign))
            return false;
        if (BuildSettings.PublisherKey.Length == 0)
        {
            Log.Error("checking the signature of the root address: the package's client.settings has no publisher_key");
            return false;
        }

        try
        {
            using var publisher = RSA.Create();
            publisher.FromXmlString(BuildSettings.PublisherKey);
            // The signature covers the exact UTF-8 bytes, so one added slash gives false. A sign
            // that isn't Base64 throws, which also ends as false.
            return publisher.VerifyData(Encoding.UTF8.GetBytes(text), Convert.FromBase64String(sign), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "checking the signature of the root address");
            return false;
        }
    }
}
