using System.Diagnostics;
using Client.Core;
using Client.Program;
using Engine.Assets;
using Engine.UI;
using Tools.Builder.Scripts;
using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>
/// Builds the content package of a game from authored files ("*.assets") and from code (<see cref="IContentMaker"/>). Only sources that have changed
/// are built again, and only files with new content are written.
/// </summary>
public sealed partial class ContentBuilder
{
    /// <summary>The folder of the package that contains all bundles. The manifest is a bundle with the same name in it.</summary>
    public const string BundleFolder = "DataAndroid";

    private readonly ContentSource _source;
    private readonly string _content;
    private readonly string[] _contents;
    private readonly string _package;
    private readonly string _statePath;

    /// <summary>What the last build made, and from which sources. Whatever hasn't changed is taken over. Empty if everything must be built again.</summary>
    private readonly BuildState _old;

    /// <summary>The same for this build. At its end, it is stored for the next one.</summary>
    private readonly BuildState _new = new();

    /// <summary>All files that earlier builds have added to the package. Those that no source makes any more are deleted.</summary>
    private readonly string[] _formerFiles;

    /// <summary>
    /// The file with the names of files that were new in a build which hasn't come to its end. Such a build has stored no state, and its files must be
    /// found too when they are left over.
    /// </summary>
    private readonly string _begunPath;

    /// <summary>The hashes of sources and of files in the package, for this build only. They tell what has changed.</summary>
    private readonly FileSums _sums = new();

    private readonly AssetIndex _index = new();
    private readonly DraftStore _drafts;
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
        _drafts = new DraftStore(Path.TrimEndingDirectorySeparator(source.Package) + ".draft");
        _begunPath = Path.TrimEndingDirectorySeparator(source.Package) + ".begun";
        var last = BuildState.Read(_statePath);
        _formerFiles = [.. last.Sources.Values.SelectMany(made => made.Files), .. File.Exists(_begunPath) ? File.ReadAllLines(_begunPath) : []];
        _old = all ? new BuildState() : last;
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

        // Several games or tests may start at the same time.
        using var oneBuilder = new Mutex(initiallyOwned: false, $"Global\\content-{FileSums.OfText([source.Package])}");
        try
        {
            oneBuilder.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // Another process was killed while it was building. This process owns the lock now.
        }

        try
        {
            return RunAlone(source, all);
        }
        finally
        {
            oneBuilder.ReleaseMutex();
        }
    }

    private static int RunAlone(ContentSource source, bool all)
    {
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
        using var drafts = _drafts;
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
        RemoveLeftovers();
        WriteManifest();
        WriteLists();
        _new.Write(_statePath);
        File.Delete(_begunPath);
    }

    /// <summary>
    /// The lists contain the sums of all files. If an earlier build has changed some and not come to its end, they are written again although this one
    /// hasn't changed anything.
    /// </summary>
    private void WriteLists()
    {
        string folder = Path.Combine(_package, BundleFolder), manifest = Path.Combine(folder, BundleFolder);
        string listed = FileSums.OfText([.. _new.Sources.Values.Select(made => made.Sum).Order(StringComparer.Ordinal), _sums.Of(manifest)]);
        if (_old.Lists != listed + _sums.Of(FileListWriter.ListsIn(folder)))
        {
            FileListWriter.Write(folder);
            foreach (string list in FileListWriter.ListsIn(folder))
                _sums.Forget(list);
        }
        _new.Lists = listed + _sums.Of(FileListWriter.ListsIn(folder));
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

    /// <summary>After a mistake, some files have already been written. What has failed is built again next time, and the lists too.</summary>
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
        string building = BuildingCode, shared = _sums.Of(SharedCode(makers), "*.cs");
        string[] stamps = Array.ConvertAll(makers, maker => building
            + (maker.OwnFolder is { } folder ? _sums.Of([Path.Combine(_content, folder)], "*.cs") : shared)
            + _sums.Of(maker.Sources.SelectMany(source => _contents.Select(content => Path.Combine(content, source)))));
        var changed = FindChanged(makers, stamps);
        var drafts = new List<(string Name, string Stamp, PackageDraft Draft)>();
        for (int i = 0; i < makers.Length; i++)
        {
            var maker = makers[i];
            string name = NameOf(maker);
            if (!changed.Contains(maker))
            {
                TakeOver(name, _old.Sources[name]);
                continue;
            }
            TellBeginning();
            var draft = new PackageDraft(_source, _drafts);
            if (Try(() => maker.Make(draft), name))
                drafts.Add((name, IsCodeOutdated ? "" : stamps[i], draft));
            else
                ExpectAssets(name, draft);
        }

        // References to assets of other makers are allowed, so the bundles are written after all makers have run.
        foreach (var (name, stamp, draft) in drafts)
            Try(() => Save(name, new MadeSource { Stamp = stamp }, draft.Bundles, draft.Files), name);
    }

    private static string NameOf(IContentMaker maker) => maker.GetType().FullName!;

    /// <summary>
    /// Returns the makers whose sources have changed, and those to whose assets they refer. It is only known where an asset is while its maker runs too;
    /// otherwise a copy of it would be added to the bundle.
    /// </summary>
    private List<IContentMaker> FindChanged(IContentMaker[] makers, string[] stamps)
    {
        var makerOf = makers.Where(maker => _old.Sources.ContainsKey(NameOf(maker)))
            .SelectMany(maker => _old.Sources[NameOf(maker)].Bundles.Keys, (maker, bundle) => (maker, bundle)).ToLookup(made => made.bundle, made => made.maker);
        List<IContentMaker> changed = [.. makers.Where((maker, i) => !IsFresh(NameOf(maker), stamps[i]))];
        for (int i = 0; i < changed.Count; i++)
        {
            var maker = changed[i];
            var needed = _old.Sources.TryGetValue(NameOf(maker), out var old) ? old.Bundles.Values.SelectMany(bundle => bundle.Needs).SelectMany(bundle => makerOf[bundle])
                : makers.Where(other => other.GetType().Assembly == maker.GetType().Assembly && other.OwnFolder == maker.OwnFolder);
            changed.AddRange(needed.Distinct().Except(changed).ToArray());
        }
        return changed;
    }

    /// <summary>After the mistake of a maker, the missing assets needn't be told as well.</summary>
    private void ExpectAssets(string maker, PackageDraft draft)
    {
        foreach (var (name, bundle) in _old.Sources.GetValueOrDefault(maker)?.Bundles ?? [])
            _index.Set(name, bundle.Assets);
        foreach (var bundle in draft.Bundles)
            _index.Set(bundle.Name, bundle.Assets);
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

    private string[] ContentFiles(string pattern) => [.. _contents.SelectMany(content => SourceFiles.In(content, pattern))];

    /// <summary>The hash of the code that writes assets, or the version of this program if its code isn't at hand.</summary>
    private string BuildingCode => _source.WritingCode.Length > 0 ? _sums.Of(_source.WritingCode, "*.cs")
        : $"{typeof(ContentBuilder).Module.ModuleVersionId} {typeof(BundleWriter).Module.ModuleVersionId}";

    /// <summary>What the game's own program has made into this package. Without its code it can only be kept.</summary>
    private KeyValuePair<string, MadeSource>[] MadeByOthers => _source.Code != null ? []
        : [.. _old.Sources.Where(source => !source.Key.StartsWith(AuthoredFiles, StringComparison.Ordinal) && Makers.All(maker => maker.FullName != source.Key) && IsWhole(source.Value))];

    private IEnumerable<Type> Makers => typeof(ContentBuilder).Assembly.GetTypes().Concat(_source.Code?.GetTypes() ?? [])
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IContentMaker)))
        .OrderBy(type => type.FullName, StringComparer.Ordinal);

    private bool Try(Action work, string what)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            _mistakes.Add(e is SourceException ? e.Message : $"{what}: {e}");
            return false;
        }
    }

    /// <summary>True if nothing has changed since the last build on which the results of a source depend.</summary>
    private bool IsFresh(string source, string stamp) => _old.Sources.TryGetValue(source, out var made) && made.Stamp == stamp && IsWhole(made);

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

    private string SumOf(MadeSource made) => _sums.Of(made.Files.Select(file => Path.Combine(_package, file)));

    /// <param name="files">Other files, by their path in the package and where they are now.</param>
    private void Save(string source, MadeSource made, IEnumerable<BundleWriter> bundles, IEnumerable<(string Path, string Draft)> files)
    {
        foreach (var bundle in bundles)
        {
            made.Files.Add(PathOf(bundle.Name));
            WriteFile(made.Files[^1], bundle.Save);

            // The assets of an authored file are known before it is compiled.
            if (made.Text.Length == 0)
                _index.Set(bundle.Name, bundle.Assets);
            made.Bundles[bundle.Name] = new MadeBundle { Assets = [.. _index.Of(bundle.Name)], Needs = [.. bundle.Dependencies] };
        }
        foreach (var (path, draft) in files)
        {
            made.Files.Add(path);
            Place(path, draft);
        }
        made.Sum = SumOf(made);
        _new.Sources[source] = made;
    }

    /// <summary>The bundle with the application's own resources is next to the folder of the other bundles.</summary>
    private static string PathOf(string bundle) => bundle == BuiltIn.BundleName ? bundle : $"{BundleFolder}/{bundle}";

    private void WriteFile(string name, Action<Stream> write)
    {
        string draft = _drafts.NewPath();
        using (var to = File.Create(draft))
            write(to);
        Place(name, draft);
    }

    /// <summary>Moves a finished file into the package if it differs from the one there.</summary>
    private void Place(string name, string draft)
    {
        string path = Path.Combine(_package, name);
        if (_sums.Of(path) == _sums.Of(draft))
        {
            File.Delete(draft);
            return;
        }
        if (!File.Exists(path))
            File.AppendAllLines(_begunPath, [name]);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        _sums.Move(draft, path);
        _written++;
    }

    private void RemoveLeftovers()
    {
        foreach (string file in _formerFiles.Except(_new.Sources.Values.SelectMany(made => made.Files)).Select(file => Path.Combine(_package, file)))
            if (File.Exists(file))
                File.Delete(file);
    }

    private void WriteManifest()
    {
        var needs = _new.Sources.Values.SelectMany(s => s.Bundles).Where(b => b.Key != BuiltIn.BundleName).OrderBy(b => b.Key, StringComparer.Ordinal).ToDictionary(b => b.Key, b => b.Value.Needs);
        var manifest = new BundleWriter(BundleFolder);
        manifest.Add(new BundleManifest("manifest", needs));
        WriteFile($"{BundleFolder}/{BundleFolder}", manifest.Save);
    }
}
