using System.Buffers;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Client.Core;
using Client.Program;
using Engine;
using Engine.Assets;
using Engine.UI;
using Tools.Builder.Scripts;
using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>
/// Builds the content package of a game from authored files ("*.assets") and from code (<see cref="IContentMaker"/>). Only sources that have changed
/// are built again, and only files with new content are written.
/// </summary>
public sealed class ContentBuilder
{
    /// <summary>The folder of the package that contains all bundles. The manifest is a bundle with the same name in it.</summary>
    public const string BundleFolder = "DataAndroid";

    private const string AuthoredFiles = "authored files";

    private readonly ContentSource _source;
    private readonly string _content;
    private readonly string[] _contents;
    private readonly string _package;
    private readonly string _statePath;
    private readonly BuildState _old;
    private readonly BuildState _new = new();
    private readonly AssetIndex _index = new();
    private readonly List<string> _mistakes = [];
    private bool _hasBegun;
    private int _written;

    private ContentBuilder(ContentSource source, bool all)
    {
        _source = source;
        _contents = source.FoldersOf("content");
        _content = _contents[0];
        _package = source.Package;
        _statePath = Path.TrimEndingDirectorySeparator(source.Package) + ".json";
        _old = all ? new BuildState() : BuildState.Read(_statePath);
    }

    /// <summary>Builds what has changed and prints the result to the console. Returns the exit code of the program.</summary>
    public static int Run(ContentSource source, bool all = false)
    {
        if (!Directory.Exists(Path.Combine(source.Folder, "content")))
        {
            Console.Error.WriteLine($"{source.Folder} holds no sources: it has no folder \"content\"");
            return 1;
        }

        // Another program may go on with what this one notes.
        source = source with { Folder = Path.GetFullPath(source.Folder), Package = Path.GetFullPath(source.Package) };
        var watch = Stopwatch.StartNew();
        var builder = new ContentBuilder(source, all);
        builder.Build();
        foreach (string mistake in builder._mistakes)
            Console.Error.WriteLine(mistake);
        if (builder._written > 0)
            Console.WriteLine($"Content: {builder._written} files written in {watch.Elapsed.TotalSeconds:0.0} s");
        return builder._mistakes.Count == 0 ? 0 : 1;
    }

    private void Build()
    {
        LayerNames.Define();
        ContentClasses.Add(typeof(LayerNames).Assembly);

        var madeByOthers = MadeByOthers;
        if (_source.Code == null && madeByOthers.Length == 0 && ContentFiles("*.cs") is [var code, ..])
            _mistakes.Add($"{code}(1): nobody runs this code: a game with code has a program of its own that builds it");
        RunMakers();
        foreach (var (maker, made) in madeByOthers)
            TakeOver(maker, made);
        Try(CompileText, AuthoredFiles);
        CheckBeginnings();
        CheckNames();
        if (_mistakes.Count > 0)
        {
            KeepWhatWasMade();
            return;
        }
        bool removed = RemoveLeftovers();
        WriteManifest();
        string bundles = Path.Combine(_package, BundleFolder);
        if (_written > 0 || removed || _old.Lists != HashFiles(FileListWriter.ListsIn(bundles), "*"))
            FileListWriter.Write(bundles);
        _new.Lists = HashFiles(FileListWriter.ListsIn(bundles), "*");
        _new.Write(_statePath);
    }

    /// <summary>
    /// If the content has a start scene, it is a complete package. Then it must also contain what the client needs before anything is installed.
    /// </summary>
    private void CheckBeginnings()
    {
        if (_mistakes.Count > 0 || _index.Find(StartScene.Bundle, StartScene.Name, typeof(SceneAsset)) == null)
            return;
        string place = Path.Combine(_content, Path.ChangeExtension(BuiltIn.BundleName, ".assets"));
        if (_index.Find(BuiltIn.BundleName, ClientProgram.FontName, typeof(Font)) == null)
            _mistakes.Add($"{place}(1): there is no font {ClientProgram.FontName}, in which the client writes");
        if (_index.Find(BuiltIn.BundleName, ApplicationFixedText.ResourceName, typeof(TextAsset)) == null)
            _mistakes.Add($"{place}(1): there is no text {ApplicationFixedText.ResourceName}, with which the client speaks before it has tables");

        string entry = Path.Combine(_source.Folder, ScriptsMaker.Folder, "Logic/Game.lua");
        if (!File.Exists(entry))
            _mistakes.Add($"{entry}(1): there is no such script, with which the game begins");
    }

    private void CheckNames()
    {
        var makers = _new.Sources.SelectMany(source => source.Value.Bundles.Keys.Select(bundle => (Bundle: bundle, Maker: source.Key)));
        foreach (var twice in makers.GroupBy(made => made.Bundle, made => made.Maker).Where(makers => makers.Count() > 1))
            _mistakes.Add($"{twice.Key} is made twice: {string.Join(", ", twice)}");
    }

    /// <summary>After a mistake, some files have already been written. What has failed is built again next time.</summary>
    private void KeepWhatWasMade()
    {
        foreach (var (name, made) in _old.Sources)
            if (_new.Sources.TryAdd(name, made))
                made.Stamp = "";
        _new.Write(_statePath);
    }

    private void RunMakers()
    {
        IContentMaker[] makers = [.. Makers.Select(type => (IContentMaker)Activator.CreateInstance(type)!)];
        string building = HashFiles(BuildingCode, "*.cs"), shared = HashFiles(SharedCode(makers), "*.cs");
        var drafts = new List<(string Name, string Stamp, PackageDraft Draft)>();
        foreach (var maker in makers)
        {
            var type = maker.GetType();
            string code = building + (maker.OwnFolder is { } folder ? HashFiles([Path.Combine(_content, folder)], "*.cs") : shared);
            string stamp = code + HashFiles(maker.Sources.SelectMany(source => _contents.Select(content => Path.Combine(content, source))), "*");
            if (Keep(type.FullName!, stamp))
                continue;

            var draft = new PackageDraft(_source);
            Try(() => maker.Make(draft), type.FullName!);
            drafts.Add((type.FullName!, IsCodeOutdated ? "" : stamp, draft));
        }

        // References to assets of other makers are allowed, so the bundles are written after all makers have run.
        foreach (var (name, stamp, draft) in drafts)
            Try(() => Save(name, stamp, draft.Bundles, draft.Files), name);
    }

    /// <summary>True if the makers' source files have changed since they were compiled. The results are then built again next time.</summary>
    private bool IsCodeOutdated => _source.Code is { } code
        && ContentFiles("*.cs").Any(file => File.GetLastWriteTimeUtc(file) > File.GetLastWriteTimeUtc(code.Location));

    /// <summary>Returns the code files that aren't in a maker's own folder.</summary>
    private IEnumerable<string> SharedCode(IContentMaker[] makers)
    {
        string[] own = [.. makers.Select(maker => maker.OwnFolder).OfType<string>().Select(folder => Path.Combine(_content, folder) + Path.DirectorySeparatorChar)];
        return ContentFiles("*.cs").Where(file => !own.Any(folder => file.StartsWith(folder, StringComparison.Ordinal)));
    }

    private void CompileText()
    {
        string stamp = ClassStamp() + HashFiles([.. _contents, .. BuildingCode, .. _source.CompilingCode, .. MadeTemplates], "*");
        if (Keep(AuthoredFiles, stamp))
            return;

        var compiler = new TextCompiler(_index, Path.Combine(_package, BundleFolder));
        var files = SourceFiles.Together(_contents, "*.assets");
        foreach (var (name, file) in files)
            compiler.Add(Path.ChangeExtension(name, ".bundle").Replace('\\', '/').ToLowerInvariant(), file, File.ReadAllText(file));
        var bundles = compiler.Compile();
        _mistakes.AddRange(compiler.Mistakes);
        if (_source.Code == null && compiler.Mistakes.Count == 0)
            TellUnread(files.Select(file => file.File).Concat(compiler.ReadFiles));
        if (compiler.Mistakes.Count == 0)
            Save(AuthoredFiles, stamp, bundles, []);
    }

    /// <summary>Only prints a message, because there may be notes and similar files next to the sources.</summary>
    private void TellUnread(IEnumerable<string> read)
    {
        foreach (string file in ContentFiles("*").Select(Path.GetFullPath).Except(read.Select(Path.GetFullPath)))
            if (Path.GetExtension(file) is not (".cs" or ".ttf" or ".ttc" or ".otf") && !Path.GetFileName(file).StartsWith('.'))
                Console.Error.WriteLine($"{file}(1): nobody reads this file: sources are called *.assets, and what else there is must be named in one or taken by code");
    }

    /// <summary>The bundles with templates from makers. Authored files contain copies of these templates.</summary>
    private IEnumerable<string> MadeTemplates => _new.Sources.Values.SelectMany(made => made.Bundles)
        .Where(bundle => bundle.Value.Assets.Any(asset => asset.CanBe(typeof(SceneObject))))
        .Select(bundle => Path.Combine(_package, BundleFolder, bundle.Key));

    private string[] ContentFiles(string pattern) => [.. _contents.SelectMany(content => SourceFiles.In(content, pattern))];

    private string[] BuildingCode => _source.WritingCode;

    /// <summary>What the game's own program has made into this package. Without its code it can only be kept.</summary>
    private KeyValuePair<string, MadeSource>[] MadeByOthers => _source.Code != null ? []
        : [.. _old.Sources.Where(source => source.Key != AuthoredFiles && Makers.All(maker => maker.FullName != source.Key) && IsWhole(source.Value))];

    private IEnumerable<Type> Makers => typeof(ContentBuilder).Assembly.GetTypes().Concat(_source.Code?.GetTypes() ?? [])
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IContentMaker)))
        .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>
    /// Returns a hash that changes when the authored fields of any class have changed. It is only calculated if the program is another one than last
    /// time.
    /// </summary>
    private string ClassStamp()
    {
        _new.Program = string.Join('-', ContentClasses.Assemblies.Select(a => a.ManifestModule.ModuleVersionId));
        if (_old.Program == _new.Program)
            return _new.Classes = _old.Classes;

        var fields = ContentClasses.All.SelectMany(type => AuthoredClass.Of(type).Fields.Select(f => $"{type.FullName}.{f.Name}:{f.FieldType}"));
        return _new.Classes = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', fields))));
    }

    private void Try(Action work, string what)
    {
        try
        {
            work();
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            _mistakes.Add(e is SourceException ? e.Message : $"{what}: {e}");
        }
    }

    /// <summary>Reuses the results of the last build if nothing has changed since then.</summary>
    private bool Keep(string source, string stamp)
    {
        if (!_old.Sources.TryGetValue(source, out var made) || made.Stamp != stamp || !IsWhole(made))
        {
            TellBeginning();
            return false;
        }
        TakeOver(source, made);
        return true;
    }

    private void TakeOver(string source, MadeSource made)
    {
        _new.Sources[source] = made;
        foreach (var (name, bundle) in made.Bundles)
            _index.Set(name, bundle.Assets);
    }

    /// <summary>Building all content takes a minute or more. Without this message it would look as if nothing happened.</summary>
    private void TellBeginning()
    {
        if (!_hasBegun)
            Console.WriteLine("Building the content...");
        _hasBegun = true;
    }

    /// <summary>Files may have been changed or deleted after they were written.</summary>
    private bool IsWhole(MadeSource made) => made.Files.TrueForAll(file => File.Exists(Path.Combine(_package, file))) && made.Sum == SumOf(made);

    private string SumOf(MadeSource made) => HashFiles(made.Files.Select(file => Path.Combine(_package, file)), "*");

    private void Save(string source, string stamp, List<BundleWriter> bundles, List<(string Path, byte[] Content)> files)
    {
        var made = new MadeSource { Stamp = stamp };
        foreach (var bundle in bundles)
        {
            // The bundle with the application's own resources is next to the folder of the other bundles.
            string path = bundle.Name == BuiltIn.BundleName ? bundle.Name : $"{BundleFolder}/{bundle.Name}";
            WriteFile(path, bundle.ToArray());
            made.Files.Add(path);
            made.Bundles[bundle.Name] = new MadeBundle { Assets = [.. bundle.Assets], Needs = [.. bundle.Dependencies] };
            _index.Set(bundle.Name, bundle.Assets);
        }
        foreach (var (path, content) in files)
        {
            WriteFile(path, content);
            made.Files.Add(path);
        }
        made.Sum = SumOf(made);
        _new.Sources[source] = made;
    }

    private void WriteFile(string name, byte[] content)
    {
        string path = Path.Combine(_package, name);
        if (File.Exists(path) && content.AsSpan().SequenceEqual(File.ReadAllBytes(path)))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", content);
        File.Move(path + ".new", path, overwrite: true);
        _written++;
    }

    private bool RemoveLeftovers()
    {
        string[] leftovers = [.. _old.Sources.Values.SelectMany(s => s.Files).Except(_new.Sources.Values.SelectMany(s => s.Files))];
        foreach (string file in leftovers)
            File.Delete(Path.Combine(_package, file));
        return leftovers.Length > 0;
    }

    private void WriteManifest()
    {
        var needs = _new.Sources.Values.SelectMany(s => s.Bundles).Where(b => b.Key != BuiltIn.BundleName).OrderBy(b => b.Key, StringComparer.Ordinal).ToDictionary(b => b.Key, b => b.Value.Needs);
        var manifest = new BundleWriter(BundleFolder);
        manifest.Add(new BundleManifest("manifest", needs));
        WriteFile($"{BundleFolder}/{BundleFolder}", manifest.ToArray());
    }

    private static string HashFiles(IEnumerable<string> places, string pattern)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        byte[] part = ArrayPool<byte>.Shared.Rent(1 << 18);
        foreach (string place in places)
        {
            foreach (string file in File.Exists(place) ? [place] : SourceFiles.In(place, pattern))
            {
                hash.AppendData(Encoding.UTF8.GetBytes(file));
                using var open = File.OpenHandle(file);
                for (long at = 0; RandomAccess.Read(open, part, at) is > 0 and var read; at += read)
                    hash.AppendData(part, 0, read);
            }
        }
        ArrayPool<byte>.Shared.Return(part);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
