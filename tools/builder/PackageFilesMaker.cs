/*
 * Copies the files of the package folder under their relative paths, after checking the settings
 * and XML files among them. A failed check throws, so the builder notes the mistake and places
 * none of this maker's files in that build.
 */
using Client.Program;
using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>Copies the plain files of the package: settings, versions, the channel and addresses.</summary>
public sealed class PackageFilesMaker : IContentMaker
{
    private const string Folder = "../package";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        string folder = Path.GetFullPath(Path.Combine(package.ContentFolder, Folder));
        foreach (string file in SourceFiles.In(folder))
        {
            string name = Path.GetRelativePath(folder, file);
            if (name == PackageSettings.FileName)
                CheckSettings(file, PackageSettings.Read(folder));
            if (name.EndsWith(".xml", StringComparison.Ordinal))
                SettingsXml.Check(file);
            package.Copy(name, file);
        }
    }

    private static void CheckSettings(string file, PackageSettings settings)
    {
        if (settings.Mistake is { } mistake)
            throw new SourceException(file, 1, mistake);
        if (settings.UnknownName is not { } unknown)
            return;
        int line = Array.FindIndex(File.ReadAllLines(file), text => text.TrimStart().StartsWith(unknown, StringComparison.Ordinal)) + 1;
        throw new SourceException(file, line, $"the client has no setting \"{unknown}\"");
    }
}
