using Engine.Device;
using Sample.Builder;

namespace Sample;

/// <summary>The content package of the sample game.</summary>
public static class SampleContent
{
    private static bool s_prepared;

    /// <summary>Builds what has changed and makes it the package of this run.</summary>
    public static void Prepare()
    {
        if (s_prepared)
            return;
        string root = FindProject(AppContext.BaseDirectory);
        if (ContentBuilder.Run(root) != 0)
            throw new InvalidOperationException("The sample content has mistakes");
        Folders.Package = ContentBuilder.PackageFolder(root);
        s_prepared = true;
    }

    private static string FindProject(string folder)
        => File.Exists(Path.Combine(folder, "game.slnx")) ? folder : FindProject(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("game.slnx"));
}
