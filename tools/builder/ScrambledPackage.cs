using Client.Program;
using Client.Resource;
using Engine.Assets;

namespace Tools.Builder;

/// <summary>Creates an encrypted version of a package. Its files have numbers as names, and a list contains their original places.</summary>
public static class ScrambledPackage
{
    private const string Folder = ResEncryptionConst.ResEncryptionFolder;

    public static bool IsOne(string package) => File.Exists(ListPath(package));

    /// <summary>Encrypts the package with the key from this program's build settings.</summary>
    /// <param name="alsoPlain">Bundles that are also stored unencrypted, because they are needed before the installation.</param>
    public static ResEncryptionList Make(string plain, string package, params IEnumerable<string> alsoPlain)
    {
        string bundles = Path.Combine(package, ResourceConst.PkgBundleFolder);
        string operation = Path.Combine(package, ResourceConst.OperBundleFolder, ResourceConst.ResourceOperConf);
        FileUtils.CopyDirectory(plain, package);
        Directory.CreateDirectory(Path.Combine(package, Folder));

        var list = new ResEncryptionList();
        var stays = alsoPlain.ToHashSet();
        foreach (string file in Directory.GetFiles(bundles, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.GetRelativePath(bundles, file);
            list.AddFile(Hide(file, package, list.mList.Count, name));
            if (!stays.Contains(name))
                File.Delete(file);
        }

        // When the game is installed, the file with event data is put next to the folder of the bundles.
        list.AddFile(Hide(operation, package, list.mList.Count, $"../{ResourceConst.ResourceOperConf}"));
        File.Delete(operation);
        WriteList(package, list);
        File.AppendAllText(Path.Combine(package, PackageSettings.FileName), "scrambled = true\n");
        return list;
    }

    public static void WriteList(string package, ResEncryptionList list)
    {
        var bundle = new BundleWriter($"{Folder}/{Folder}");
        bundle.Add(new TextAsset(Folder, list.Write()));
        File.WriteAllBytes(ListPath(package), bundle.ToArray());
    }

    private static string ListPath(string package) => Path.Combine(package, Folder, Folder);

    // Sounds aren't encrypted, because they are large and not secret.
    private static ResEncryptionInfo Hide(string file, string package, int number, string place)
    {
        var info = new ResEncryptionInfo { file = $"{number}", src_file = place, encryption = !place.Contains("/audio/", StringComparison.Ordinal) };
        byte[] content = File.ReadAllBytes(file);
        File.WriteAllBytes(Path.Combine(package, Folder, info.file), info.encryption ? ResEncryptionRuntime.EncryptBytes(content)! : content);
        return info;
    }
}
