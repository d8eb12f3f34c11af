using Engine;
using Engine.Assets;
using Engine.Navigation;
using Engine.Rendering;
using Tools.Builder.Text;

namespace Tools.Builder;

// The authored files. One is compiled again when something has changed on which its result depends.
public sealed partial class ContentBuilder
{
    private const string AuthoredFiles = "authored files";

    private void CompileText()
    {
        string code = BuildingCode + _sums.Of(_source.CompilingCode, "*.cs"), program = FileSums.OfText([ClassStamp(), code]);
        var compiler = new TextCompiler(_index, Path.Combine(_package, BundleFolder)) { Sums = _sums, Code = code, FindGround = FindGround };
        var files = SourceFiles.Together(_contents, "*.assets")
            .ConvertAll(file => (Bundle: Path.ChangeExtension(file.Name, ".bundle").Replace('\\', '/').ToLowerInvariant(), file.File));
        foreach (var (bundle, file) in files)
            if (_old.Sources.TryGetValue(TextSource(bundle), out var old) && old.Text == program + _sums.Of(file))
                compiler.AddUnchanged(bundle, file, old.Bundles[bundle].Assets);
            else
                compiler.Add(bundle, file, File.ReadAllText(file));

        foreach (var (bundle, file) in files)
        {
            string name = TextSource(bundle);
            if (_old.Sources.TryGetValue(name, out var old) && IsFresh(name, StampOf(old.Needs, program)))
            {
                TakeOver(name, old);
                continue;
            }
            TellBeginning();
            if (compiler.Compile(bundle) is { } made)
                Save(name, new MadeSource { Stamp = StampOf(made.Needs, program), Text = program + _sums.Of(file), Needs = made.Needs, Grounds = made.Grounds }, [made.Writer], []);
        }
        _mistakes.AddRange(compiler.Mistakes);
        if (_source.Code == null && compiler.Mistakes.Count == 0)
            TellUnread(files.Select(file => file.File));
    }

    private static string TextSource(string bundle) => $"{AuthoredFiles}/{bundle}";

    private string StampOf(SourceNeeds needs, string program) => FileSums.OfText(
    [
        program,
        .. needs.Files.Order(StringComparer.Ordinal).Select(file => file + _sums.Of(file)),
        .. needs.Contents.Order(StringComparer.Ordinal).Select(bundle => bundle + _sums.Of(Path.Combine(_package, PathOf(bundle)))),
        .. needs.Names.Order(StringComparer.Ordinal).Select(bundle => bundle + _index.SumOf(bundle)),
    ]);

    /// <summary>Returns the navigation mesh that an earlier build has calculated from the same things, or null.</summary>
    private NavMesh? FindGround(string stamp)
    {
        var made = _old.Sources.Values.FirstOrDefault(made => made.Grounds.ContainsKey(stamp));
        if (made == null || !IsWhole(made) || Bundle.Open(Path.Combine(_package, made.Files[0])) is not { } bundle)
            return null;
        var mesh = bundle.Load<NavMesh>(made.Grounds[stamp]);
        bundle.Close(withAssets: false);
        return mesh;
    }

    /// <summary>
    /// Returns a hash that changes when the authored fields of any class or the properties of the engine's shaders have changed. It is only
    /// calculated if the program is another one than last time.
    /// </summary>
    private string ClassStamp()
    {
        _new.Program = string.Join('-', ContentClasses.Assemblies.Select(a => a.ManifestModule.ModuleVersionId));
        if (_old.Program == _new.Program)
            return _new.Classes = _old.Classes;

        var fields = ContentClasses.All.SelectMany(type => AuthoredClass.Of(type).Fields.Select(f => $"{type.FullName}.{f.Name}:{f.FieldType}"));
        var properties = Shader.All.Where(shader => shader.IsEmbedded).SelectMany(shader => shader.Properties.Select(p => $"{shader.Name}.{p.Name}:{p.Kind}"));
        return _new.Classes = FileSums.OfText([.. fields, .. properties]);
    }

    /// <summary>Only prints a message, because there may be notes and similar files next to the sources. Each file is told once.</summary>
    private void TellUnread(IEnumerable<string> authored)
    {
        var read = authored.Concat(_new.Sources.Values.SelectMany(made => made.Needs.Files)).ToHashSet();
        _new.Unread = [.. ContentFiles("*").Where(file => !read.Contains(file)
            && Path.GetExtension(file) is not (".cs" or ".ttf" or ".ttc" or ".otf") && !Path.GetFileName(file).StartsWith('.'))];
        foreach (string file in _new.Unread.Except(_old.Unread))
            Console.Error.WriteLine($"{file}(1): nobody reads this file: sources are called *.assets, and what else there is must be named in one or taken by code");
    }
}
