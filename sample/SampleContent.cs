using Engine.Assets;
using Engine.Device;
using Sample.Builder;

namespace Sample;

/// <summary>The content package of the sample game.</summary>
public static class SampleContent
{
    private static string? s_package;

    /// <summary>Builds what has changed and makes it the package of this run.</summary>
    public static void Prepare()
    {
        if (s_package == null)
        {
            string root = FindProject(AppContext.BaseDirectory);
            if (ContentBuilder.Run(root) != 0)
                throw new InvalidOperationException("The sample content has mistakes");
            s_package = ContentBuilder.PackageFolder(root);
        }
        Folders.Package = s_package;
    }

    /// <summary>The file of a bundle in the package.</summary>
    public static string PathOf(string bundle) => Path.Combine(Folders.Package, ContentBuilder.BundleFolder, bundle);

    /// <summary>Opens a bundle with all that it needs, at once. For scenes that show one thing of the content.</summary>
    public static Bundle Open(string bundle)
    {
        Prepare();
        var manifest = Bundle.Open(PathOf(ContentBuilder.BundleFolder))!.Load<BundleManifest>()!;
        foreach (string needed in manifest.GetAllDependencies(bundle))
            Bundle.Open(PathOf(needed));
        return Bundle.Open(PathOf(bundle)) ?? throw new FileNotFoundException(bundle);
    }

    private static string FindProject(string folder)
        => File.Exists(Path.Combine(folder, "game.slnx")) ? folder : FindProject(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("game.slnx"));
}
