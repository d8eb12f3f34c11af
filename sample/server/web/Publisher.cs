using System.Security.Cryptography;
using System.Text;
using Client.Config;
using Client.Core;
using Client.Program;
using Engine.Device;

namespace Sample.Server;

/// <summary>
/// Signs the address at which clients find the servers. The keys are created when they are first needed, and are different on each computer.
/// </summary>
public static class Publisher
{
    private const string KeyFile = "publisher.key";
    private const string AddressFile = "root_url.xml";

    /// <summary>Sets the publisher's key in the client's build settings, so that the client accepts the signature.</summary>
    public static void Trust()
    {
        using var keys = OpenKeys();
        BuildSettings.PublisherKey = keys.ToXmlString(includePrivateParameters: false);
    }

    /// <summary>Writes the signed address into the package, together with the settings that contain the key for checking it.</summary>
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
            Replace(file, keys.ToXmlString(includePrivateParameters: true), isSecret: true);
        return keys;
    }

    // Other users of the computer may play the package, so they must be able to read all but the secret.
    private static void Replace(string file, string text, bool isSecret = false)
    {
        string unfinished = $"{file}.{Environment.ProcessId}";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(unfinished, options))
            writer.Write(text);
        File.Move(unfinished, file, overwrite: true);
    }
}
