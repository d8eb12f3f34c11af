using System.Text;
using Client.Config;
using Client.Program;
using Client.Resource;
using Client.Update;
using Engine.Assets;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Sample;

/// <summary>The content package of the sample game.</summary>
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

    /// <summary>Lets the servers run on another game's sources and package. Call it before anything else asks for them.</summary>
    public static void Use(string sources, string package) => Source = new(Path.GetFullPath(sources), Path.GetFullPath(package));

    private static string InProject(string path) => Path.Combine(ProjectFolder.Root, path);

    /// <summary>Builds what has changed and makes it the package of this run.</summary>
    public static void Prepare()
    {
        if (!TryPrepare())
            throw new InvalidOperationException("The sample content has mistakes");
    }

    /// <summary>The same for a person, who reads the mistakes at the console. False when there are any.</summary>
    public static bool TryPrepare()
    {
        if (s_package == null)
        {
            // A second try would use what is left of the first.
            if (s_hasFailed)
                return false;

            // Several games and scenes may start at once.
            using var oneBuilder = new Mutex(initiallyOwned: false, $"Global\\content-{FileCRC32.Sum(Encoding.UTF8.GetBytes(Source.Package))}");
            s_hasFailed = BuildAlone(oneBuilder) != 0;
            if (s_hasFailed)
                return false;
            s_package = Source.Package;
        }
        Folders.Package = s_package;
        return true;
    }

    /// <summary>Makes a copy in that folder the package of this run, so that a publisher can write into it beside others.</summary>
    public static void PrepareCopy(string folder)
    {
        Prepare();
        FileUtils.CopyDirectory(Folders.Package, folder);
        Folders.Package = folder;
    }

    private static int BuildAlone(Mutex oneBuilder)
    {
        try
        {
            oneBuilder.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // A builder was killed; the lock is ours all the same.
        }

        try
        {
            return ContentBuilder.Run(Source);
        }
        finally
        {
            oneBuilder.ReleaseMutex();
        }
    }

    /// <summary>What the package tells a client, but for the publisher's key. Another game has settings of its own.</summary>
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

    /// <summary>The version of the whole application. Other content has another one, so that clients install what was built anew.</summary>
    public static string Version
    {
        get
        {
            uint lists = FileCRC32.GetIntCrc(PathOf(ResourceConst.FileListName)) ^ FileCRC32.GetIntCrc(PathOf($"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}"));
            return ClientVersion.AppVersionInt2String(FirstVersion + (int)(lists % FirstVersion));
        }
    }

    /// <summary>The package as its publisher puts it out.</summary>
    public static Release Release
    {
        get
        {
            int version = RecordXml.Read<ResVersion>(File.ReadAllText(Path.Combine(Folders.Package, "res_version.xml"))).ResVersionInt;
            return new Release { Folder = Folders.Package, ResVersion = version, ConfResVersion = version };
        }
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
}
