using System.Security.Cryptography;
using System.Text;
using Client.Config;
using Client.Core;
using Client.Program;
using Engine.Device;

namespace Sample.Server;

/// <summary>
/// Signs the address at which clients find the servers. The key pair is made on each machine when it is first needed and stays there.
/// </summary>
public static class Publisher
{
    private const string KeyFile = "publisher.key";
    private const string AddressFile = "root_url.xml";

    /// <summary>Makes this program's client believe what the publisher signed.</summary>
    public static void Trust()
    {
        using var keys = OpenKeys();
        BuildSettings.PublisherKey = keys.ToXmlString(includePrivateParameters: false);
    }

    /// <summary>Puts the signed address into the package, with the settings that hold the key to check it by.</summary>
    public static void Announce(string rootUrl)
    {
        Trust();
        using var keys = OpenKeys();
        byte[] sign = keys.SignData(Encoding.UTF8.GetBytes(rootUrl), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        string text = RecordXml.Write(new RootURLConfig { RootURL = rootUrl, Sign = Convert.ToBase64String(sign) });
        Replace(Path.Combine(Folders.Package, AddressFile), text);

        var settings = SampleContent.Settings;
        settings["publisher_key"] = keys.ToXmlString(includePrivateParameters: false);
        Replace(Path.Combine(Folders.Package, PackageSettings.FileName), settings.ToString());
    }

    private static RSA OpenKeys()
    {
        string file = Path.Combine(Path.GetDirectoryName(Folders.Package)!, KeyFile);
        var keys = RSA.Create(2048);
        if (File.Exists(file))
            keys.FromXmlString(File.ReadAllText(file));
        else
            Replace(file, keys.ToXmlString(includePrivateParameters: true));
        return keys;
    }

    private static void Replace(string file, string text)
    {
        string unfinished = $"{file}.{Environment.ProcessId}";
        File.WriteAllText(unfinished, text);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(unfinished, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        File.Move(unfinished, file, overwrite: true);
    }
}
