using Client.Config;
using Client.Program;
using Client.Resource;
using Client.Update;
using Engine.Assets;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Sample;

/// <summary>Builds the content package of the sample game and tells where it is.</summary>
public static class SampleContent
{
    private const int FirstVersion = 10_000;

    private static string? s_package;
    private static bool s_hasFailed;

    public static ContentSource Source { get; private set; } = new(InProject("sample"), InProject("artifacts/package"))
    {
        Additions = ["fixtures"],
        Code = typeof(SampleContent).Assembly,
        WritingCode = [InProject("tools/builder"), InProject("engine/assets")],
        CompilingCode = [InProject("engine/navigation")],
    };

    /// <summary>Lets the servers use the sources and package of another game. Call this before anything else uses <see cref="Source"/>.</summary>
    public static void Use(string sources, string package)
        => Source = Source with { Folder = Path.GetFullPath(sources), Package = Path.GetFullPath(package), Additions = [], Code = null };

    private static string InProject(string path) => Path.Combine(ProjectFolder.Root, path);

    /// <summary>Builds what has changed in the content and uses the package for this run.</summary>
    public static void Prepare()
    {
        if (!TryPrepare())
            throw new InvalidOperationException("The sample content has mistakes");
    }

    /// <summary>Does the same, but returns false if the content has mistakes. They are printed to the console.</summary>
    public static bool TryPrepare()
    {
        if (s_package == null)
        {
            // A second attempt would use the unfinished package that the first one has left.
            if (s_hasFailed)
                return false;

            s_hasFailed = ContentBuilder.Run(Source) != 0;
            if (s_hasFailed)
                return false;
            s_package = Source.Package;
        }
        Folders.Package = s_package;
        return true;
    }

    /// <summary>
    /// Copies the package to another folder and uses the copy for this run, so that the publisher can write into it without affecting others.
    /// </summary>
    public static void PrepareCopy(string folder)
    {
        Prepare();
        FileUtils.CopyDirectory(Folders.Package, folder);
        Folders.Package = folder;
    }

    /// <summary>The settings that a client gets with the package, without the publisher's key. Another game has settings of its own.</summary>
    public static PackageSettings Settings
    {
        get
        {
            if (Source.Code == null)
                return PackageSettings.Read(Source.Package);
            var server = ServerSettings.Read();
            return new PackageSettings(new()
            {
                ["name"] = "Mountains and Seas",
                ["identifier"] = "sample.game",
                ["version"] = Version,
                ["message_key"] = server.MessageKey,
                ["resource_key"] = server.ResourceKey,
                ["robot_password"] = server.RobotPassword,
            });
        }
    }

    /// <summary>The application's version. It is calculated from the content, so that clients install a package that was built again.</summary>
    public static string Version
    {
        get
        {
            uint lists = FileCRC32.GetIntCrc(PathOf(ResourceConst.FileListName)) ^ FileCRC32.GetIntCrc(PathOf($"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}"));
            return ClientVersion.AppVersionInt2String(FirstVersion + (int)(lists % FirstVersion));
        }
    }

    /// <summary>Describes the package as it is published.</summary>
    public static Release Release
    {
        get
        {
            int version = RecordXml.Read<ResVersion>(File.ReadAllText(Path.Combine(Folders.Package, "res_version.xml"))).ResVersionInt;
            return new Release { Folder = Folders.Package, ResVersion = version, ConfResVersion = version };
        }
    }

    /// <summary>Returns the path of a bundle file in the package.</summary>
    public static string PathOf(string bundle) => Path.Combine(Folders.Package, ContentBuilder.BundleFolder, bundle);

    /// <summary>Opens a bundle and all bundles that it needs. For scenes that show a single object of the content.</summary>
    public static Bundle Open(string bundle)
    {
        Prepare();
        var manifest = Bundle.Open(PathOf(ContentBuilder.BundleFolder))!.Load<BundleManifest>()!;
        foreach (string needed in manifest.GetAllDependencies(bundle))
            Bundle.Open(PathOf(needed));
        return Bundle.Open(PathOf(bundle)) ?? throw new FileNotFoundException(bundle);
    }
}
