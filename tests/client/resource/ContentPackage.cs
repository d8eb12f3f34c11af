using Client.Update;
using Engine;
using Engine.Assets;
using Engine.Device;

namespace Tests;

/// <summary>A package of small bundles in a folder of its own, and the world running on it.</summary>
public sealed class ContentPackage : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Dictionary<string, string[]> _needs = [];

    public ContentPackage()
    {
        ContentClasses.Add(typeof(ResourceProcessor).Assembly);
        ContentClasses.Add(typeof(Everything).Assembly);
        Folders.Package = _client.PathOf("package");
        Log.Line += Listen;
    }

    /// <summary>Errors of the log since the start.</summary>
    public List<string> Errors { get; } = [];

    public static ResourceProcessor Processor => ResourceProcessor.GetInstance();

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Errors.Add(line.Text);
    }

    /// <summary>Adds a bundle by its path without the ending.</summary>
    public void Add(string path, params EngineObject[] assets) => Save(new BundleWriter(path + ".bundle"), assets);

    public void AddScene(string name, params SceneObject[] roots) => Save(new BundleWriter($"scenes/{name}.bundle"), new SceneAsset(name, TreeData.Of(roots)));

    /// <summary>Gives the package its built-in resources, which lie beside the folder of the other bundles.</summary>
    public void AddBuiltIn(params EngineObject[] assets)
    {
        var writer = new BundleWriter(BuiltIn.BundleName);
        foreach (var asset in assets)
            writer.Add(asset);
        Directory.CreateDirectory(Folders.Package);
        File.WriteAllBytes(Path.Combine(Folders.Package, BuiltIn.BundleName), writer.ToArray());
    }

    private void Save(BundleWriter writer, params EngineObject[] assets)
    {
        foreach (var asset in assets)
            writer.Add(asset);
        Write(writer.Name, writer.ToArray());
        _needs[writer.Name] = [.. writer.Dependencies];
    }

    public void Write(string path, byte[] content)
    {
        string file = Path.Combine(Folders.Package, "DataAndroid", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }

    /// <summary>After the start. The publisher has no whole one, so the player is asked, and nobody answers.</summary>
    public void Damage(string bundle)
    {
        string name = $"{bundle}.bundle";
        Write(name, "damaged"u8.ToArray());
        var list = new FileList();
        list.AddBundleInfo(name, crc: 0, size: 1000, md5: "");
        UpdateManager.SaveFileList(list, UpdateManager.localFileListPath);
        UpdateManager.GetInstance().hasGetUpdateResInfo = true;
    }

    /// <summary>Writes the manifest and runs the start-up of the resources to its end.</summary>
    public void Start()
    {
        var manifest = new BundleWriter("DataAndroid");
        manifest.Add(new BundleManifest("manifest", _needs));
        Write("DataAndroid", manifest.ToArray());
        PackageFiles.Forget();
        bool ready = false;
        Processor.InitResources(() => ready = true);
        RunUntil(() => ready);
        Errors.Clear();
    }

    public static SceneObject Template(string name, Action<SceneObject>? fill = null)
    {
        var template = SceneObject.NewTemplate(name);
        fill?.Invoke(template);
        return template;
    }

    public static EResStateType StateOf(string bundle)
        => Processor.resources.FirstOrDefault(r => r.ResourceKey == bundle + ".bundle")?.resStateType ?? EResStateType.EResState_None;

    public void Dispose()
    {
        Log.Line -= Listen;
        CinemaResManager.GetInstance().Clear();
        _client.Dispose();
    }
}
