/*
 * Runs ContentBuilder on small games written into a temporary folder and checks that a build which
 * reuses earlier results gives the same files as one from nothing. The two makers below stand for
 * a game's own program: Build hands their assembly to the builder, and they add bundles that the
 * content files copy from. State between builds lies on disk, in the package folder and in a json
 * file beside it, and some tests cut or put back those files to imitate a build that broke off.
 * Build gives 0 for success and 1 for a mistake.
 */
using Engine;
using Engine.Assets;
using Tools.Builder;

namespace Tests;

public sealed class ContentBuilderTests : IDisposable
{
    /// <summary>
    /// The string begins with an empty line, so it can follow the line that declares _Strength.
    /// That declaration is left to each test: vec4 takes a float as well as a color, so the code
    /// fits both kinds.
    /// </summary>
    private const string GlowCode = """

        property _MainTex texture white
        property _Color color 1 1 1 1
        pass main
        ---
        #include "flat"
        #ifdef VERTEX
        void main() { FLAT_VERTEX }
        #endif
        #ifdef FRAGMENT
        void main() { Result = vec4(_Strength); }
        #endif
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public ContentBuilderTests() => FrameLoop.Reset();

    public void Dispose()
    {
        // Bundles stay open across tests unless closed here, and the next test uses the same names
        // again.
        Bundle.CloseAll(withAssets: true);
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Makes a template whose only object is called as a file says.</summary>
    private sealed class LampMaker : IContentMaker
    {
        /// <summary>
        /// The path is relative to the content folder and leads out of it, so the builder learns of
        /// this file only through Sources.
        /// </summary>
        public const string Source = "../lamp.txt";

        public IEnumerable<string> Sources => [Source];

        public void Make(PackageDraft package)
        {
            var lamp = SceneObject.NewTemplate("lamp");
            // The name of the child is the text of the file, so a test can read from the built
            // bundle which version of the source went into it. Giving the parent's transform is
            // enough to attach the child.
            _ = new SceneObject(File.ReadAllText(Path.Combine(package.ContentFolder, Source)), lamp.Transform);
            package.Bundle("prefab/lamp.bundle").Add(lamp);
            package.Bundle("prefab/oil.bundle").Add(Oil);
        }

        /// <summary>An asset that makers share. Each program makes it once.</summary>
        public static Settings Oil { get; set; } = new();
    }

    /// <summary>
    /// Refers to an asset that LampMaker puts into its own bundle, so this maker's result depends
    /// on where another maker placed it.
    /// </summary>
    private sealed class StoveMaker : IContentMaker
    {
        public void Make(PackageDraft package) => package.Bundle("prefab/stove.bundle").Add(new Settings { Name = "stove", Next = LampMaker.Oil });
    }

    /// <summary>
    /// Only lamp.txt changes between the two builds. The hall, which copies the lamp, has to be
    /// built again all the same, although its own file is as before.
    /// </summary>
    [Fact]
    public void AnAuthoredCopyFollowsTheTemplateThatCodeMakes()
    {
        foreach (string part in (string[])["content", "package", "operation", "scripts", "tables/sheets", "tables/documents"])
            Directory.CreateDirectory(Path.Combine(_folder, part));
        File.WriteAllText(Path.Combine(_folder, "content", "hall.assets"), "template hall { copy prefab/lamp Lamp {} }");

        Assert.Equal("Shade", BuildWith("Shade"));
        Assert.Equal("Bulb", BuildWith("Bulb"));

        // A file that was cut since is made again, though no source is new.
        string[] made = Directory.GetFiles(Path.Combine(_folder, "made"), "*", SearchOption.AllDirectories);
        // The contents are kept before the files are cut, so that the repaired package can be
        // compared byte by byte.
        byte[][] whole = Array.ConvertAll(made, File.ReadAllBytes);
        foreach (string file in made)
            File.WriteAllText(file, "cut");
        BuildWith("Bulb");
        Assert.Equal(whole, made.Select(File.ReadAllBytes));

        // Nobody could tell which of two bundles of one name a client gets.
        Write("content/prefab/lamp.assets", "template lamp {}");
        // The new file would give prefab/lamp.bundle, the very name LampMaker uses, so the build
        // has to fail.
        Assert.Equal(1, Build());
    }

    /// <summary>
    /// The first build runs with the makers, the second without any code. The lamp that only the
    /// makers can produce has to stay in the package and serve the new yard as well.
    /// </summary>
    [Fact]
    public void WhatAGamesOwnProgramHasMadeStaysWhenAnotherBuildsTheRest()
    {
        Write("content/hall.assets", "template hall { copy prefab/lamp Lamp {} }");
        Write("content/LampMaker.cs", "");
        Assert.Equal("Bulb", BuildWith("Bulb"));

        Write("content/yard.assets", "template yard { copy prefab/lamp Lamp {} }");
        // No Code is given here, unlike in Build, so LampMaker doesn't run.
        Assert.Equal(0, ContentBuilder.Run(new ContentSource(_folder, Path.Combine(_folder, "made"))));
        string bundles = Path.Combine(_folder, "made", ContentBuilder.BundleFolder);
        Assert.All(["prefab/lamp.bundle", "yard.bundle"], bundle => Assert.True(File.Exists(Path.Combine(bundles, bundle)), bundle));
    }

    /// <summary>
    /// Builds a game with an additional folder whose content, script and panels use things that
    /// only the game itself has, then takes the folder away again.
    /// </summary>
    [Fact]
    public void AnAdditionUsesWhatTheGameHasAndCanBeDeleted()
    {
        Write("content/hall.assets", "template hall {}");
        Write("scripts/Logic/Tea.lua", "return {}");
        Write("tables/documents/panel_config.txt", "CfgUIPanelConfig { panel_list { panel_info { name: \"HallPanel\" } } }");
        Write("more/content/garden.assets", "template garden { copy hall#hall Hall {} }");
        // Logic/Tea and the panel for 'Hall' come from the game, the panel for 'Garden' from the
        // addition. All three have to be found for the build to succeed.
        Write("more/scripts/UI/GardenPanel.lua", "require 'Logic/Tea' ShowPanel('Garden', 1) ShowPanel('Hall', 1)");
        Write("more/tables/documents/panel_config.txt", "CfgUIPanelConfig { panel_list { panel_info { name: \"GardenPanel\" } } }");
        var source = new ContentSource(_folder, Path.Combine(_folder, "made")) { Additions = ["more"] };
        string bundles = Path.Combine(source.Package, ContentBuilder.BundleFolder);

        Assert.Equal(0, ContentBuilder.Run(source));
        Assert.True(File.Exists(Path.Combine(bundles, "garden.bundle")));

        // Hall.assets and the game's hall.assets differ only in case, which counts as the same
        // bundle name and is refused.
        Write("more/content/Hall.assets", "template hall {}");
        Assert.Equal(1, ContentBuilder.Run(source));

        // The source still names the addition, but a missing folder is no mistake. Its bundle has
        // to vanish from the package too.
        Directory.Delete(Path.Combine(_folder, "more"), recursive: true);
        Assert.Equal(0, ContentBuilder.Run(source));
        Assert.Equal(["hall.bundle"], Directory.GetFiles(bundles, "*.bundle").Select(Path.GetFileName));
    }

    /// <summary>What stays from the last build must be what a new one would make.</summary>
    [Theory]
    [InlineData("content/parts.assets", "template box {} template button { object Face { Everything { settings { title: new } } } }")]
    [InlineData("content/parts.assets", "template button { Everything { settings { title: new } } }")]
    [InlineData("content/note.txt", "new")]
    [InlineData("content/glow.shader", "shader Own/Glow\nproperty _Strength color 1 1 1 1" + GlowCode)]
    [InlineData("content/another.assets", "template another { copy parts#box Box {} }")]
    [InlineData("content/panel.assets", null)]
    [InlineData("content/glow.assets", null)]
    [InlineData("lamp.txt", "Bulb")]
    public void AChangeGivesTheSameAsANewPackage(string file, string? text)
    {
        Write("lamp.txt", "Shade");
        Write("content/parts.assets", "template box { Everything { settings { title: a } } } template button { Everything { settings { title: b } } }");
        Write("content/panel.assets", "template panel { copy parts#button Button {} copy prefab/lamp Lamp {} }");
        Write("content/note.assets", "text note { file: note.txt }");
        Write("content/note.txt", "old");
        Write("content/glow.assets", "shader Own/Glow { file: glow.shader }");
        Write("content/glow.shader", "shader Own/Glow\nproperty _Strength float 1" + GlowCode);
        // The value 0.5 suits _Strength as a float. One case turns the property into a color, so
        // this material has to be looked at again though its own file is unchanged.
        Write("content/amber.assets", "material amber { shader: Own/Glow  _Strength: 0.5 }");
        Assert.Equal(0, Build());

        if (text == null)
            File.Delete(Path.Combine(_folder, file));
        else
            Write(file, text);
        // The first build reuses what it can, the second makes everything in an empty folder from
        // the same sources.
        int code = Build(), newCode = Build("new", all: true);
        Assert.Equal(newCode, code);
        // A change may also be a mistake, such as deleting something that others need. Then it is
        // enough that both builds fail alike, as there is no finished package to compare.
        if (code == 0)
            Assert.Equal(FilesOf("new"), FilesOf("made"));
    }

    [Fact]
    public void ABuildThatWasCutOffLeavesNothingStale()
    {
        Write("lamp.txt", "Shade");
        Write("content/hall.assets", "template hall { copy prefab/lamp Lamp {} }");
        Assert.Equal(0, Build());
        // The json file beside the package is what the builder noted about its last build.
        string state = File.ReadAllText(Path.Combine(_folder, "made.json"));

        // The next one has written everything, but not yet noted it. Then the sources change back.
        Write("lamp.txt", "Bulb");
        Assert.Equal(0, Build());
        // The old note now says Shade, the files hold Bulb, and the source goes back to Shade. By
        // source and note alone nothing has changed, so the builder has to notice that the files
        // don't fit.
        Write("made.json", state);
        Write("lamp.txt", "Shade");
        Assert.Equal((0, 0), (Build(), Build("new", all: true)));
        Assert.Equal(FilesOf("new"), FilesOf("made"));

        // One with a mistake has written only a part.
        Write("lamp.txt", "Bulb");
        Write("content/hall.assets", "template hall { copy prefab/lantern Lamp {} }");
        // Building twice shows that a failed build is not taken for a finished one, which would
        // let the second pass with 0.
        Assert.Equal((1, 1), (Build(), Build()));
        Write("content/hall.assets", "template hall { copy prefab/lamp Lamp {} }");
        Assert.Equal((0, 0), (Build(), Build("new", all: true)));
        Assert.Equal(FilesOf("new"), FilesOf("made"));
    }

    [Fact]
    public void AMistakeOfAMakerIsToldUntilItIsMendedAndDeletesNothing()
    {
        Write("lamp.txt", "Shade");
        Write("content/hall.assets", "template hall {}");
        Write("scripts/Logic/Tea.lua", "return {}");
        Assert.Equal(0, Build());
        var before = FilesOf("made");

        Write("scripts/Logic/Tea.lua", "return {");
        // The mistake must be told again though nothing changed in between, and the files of the
        // last good build must stay as they were.
        Assert.Equal((1, 1), (Build(), Build()));
        Assert.Equal(before, FilesOf("made"));
    }

    [Fact]
    public void AMakerThatRunsAgainFindsTheAssetsOfOthers()
    {
        Write("lamp.txt", "Shade");
        Write("content/hall.assets", "template hall {}");
        Assert.Equal(0, Build());
        var before = FilesOf("made");

        // A new object stands for a new run of the program, where the shared asset is not the one
        // that was built before.
        LampMaker.Oil = new Settings();
        // Only the stove is damaged, so only its maker has a reason to run. Its reference still
        // has to lead into oil.bundle, or the bytes would differ from before.
        Write("made/DataAndroid/prefab/stove.bundle", "cut");
        Assert.Equal(0, Build());
        Assert.Equal(before, FilesOf("made"));
    }

    /// <summary>
    /// Maps each file's path within the package to its bytes as text. Packages in different folders
    /// can thus be compared directly, and a missing or additional file counts as a difference too.
    /// </summary>
    private Dictionary<string, string> FilesOf(string package)
    {
        string folder = Path.Combine(_folder, package);
        return Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(folder, file), file => Convert.ToHexString(File.ReadAllBytes(file)));
    }

    private void Write(string file, string text)
    {
        string path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private int Build(string package = "made", bool all = false)
        => ContentBuilder.Run(new ContentSource(_folder, Path.Combine(_folder, package)) { Code = typeof(LampMaker).Assembly }, all);

    /// <summary>
    /// Writes the lamp's source, builds, and reads back the name that reached the hall: its first
    /// child is the copied lamp, and the child of that is the object LampMaker named. Closing the
    /// bundles at the end lets the next call open the newly built hall instead of meeting the old
    /// one.
    /// </summary>
    private string BuildWith(string shade)
    {
        File.WriteAllText(Path.Combine(_folder, "lamp.txt"), shade);
        Assert.Equal(0, Build());
        var hall = Bundle.Open(File.ReadAllBytes(Path.Combine(_folder, "made", ContentBuilder.BundleFolder, "hall.bundle")))!.Load<SceneObject>()!;
        string name = hall.Transform.GetChild(0).GetChild(0).Owner.Name;
        Bundle.CloseAll(withAssets: true);
        return name;
    }
}
