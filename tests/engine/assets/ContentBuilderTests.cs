using Engine;
using Engine.Assets;
using Tools.Builder;

namespace Tests;

public sealed class ContentBuilderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public ContentBuilderTests() => FrameLoop.Reset();

    public void Dispose()
    {
        Bundle.CloseAll(withAssets: true);
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Makes a template whose only object is called as a file says.</summary>
    private sealed class LampMaker : IContentMaker
    {
        public const string Source = "../lamp.txt";

        public IEnumerable<string> Sources => [Source];

        public void Make(PackageDraft package)
        {
            var lamp = SceneObject.NewTemplate("lamp");
            _ = new SceneObject(File.ReadAllText(Path.Combine(package.ContentFolder, Source)), lamp.Transform);
            package.Bundle("prefab/lamp.bundle").Add(lamp);
        }
    }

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
        byte[][] whole = Array.ConvertAll(made, File.ReadAllBytes);
        foreach (string file in made)
            File.WriteAllText(file, "cut");
        BuildWith("Bulb");
        Assert.Equal(whole, made.Select(File.ReadAllBytes));

        // Nobody could tell which of two bundles of one name a client gets.
        Write("content/prefab/lamp.assets", "template lamp {}");
        Assert.Equal(1, Build());
    }

    [Fact]
    public void WhatAGamesOwnProgramHasMadeStaysWhenAnotherBuildsTheRest()
    {
        Write("content/hall.assets", "template hall { copy prefab/lamp Lamp {} }");
        Write("content/LampMaker.cs", "");
        Assert.Equal("Bulb", BuildWith("Bulb"));

        Write("content/yard.assets", "template yard { copy prefab/lamp Lamp {} }");
        Assert.Equal(0, ContentBuilder.Run(new ContentSource(_folder, Path.Combine(_folder, "made"))));
        string bundles = Path.Combine(_folder, "made", ContentBuilder.BundleFolder);
        Assert.All(["prefab/lamp.bundle", "yard.bundle"], bundle => Assert.True(File.Exists(Path.Combine(bundles, bundle)), bundle));
    }

    [Fact]
    public void AnAdditionUsesWhatTheGameHasAndCanBeDeleted()
    {
        Write("content/hall.assets", "template hall {}");
        Write("scripts/Logic/Tea.lua", "return {}");
        Write("tables/documents/panel_config.txt", "CfgUIPanelConfig { panel_list { panel_info { name: \"HallPanel\" } } }");
        Write("more/content/garden.assets", "template garden { copy hall#hall Hall {} }");
        Write("more/scripts/UI/GardenPanel.lua", "require 'Logic/Tea' ShowPanel('Garden', 1) ShowPanel('Hall', 1)");
        Write("more/tables/documents/panel_config.txt", "CfgUIPanelConfig { panel_list { panel_info { name: \"GardenPanel\" } } }");
        var source = new ContentSource(_folder, Path.Combine(_folder, "made")) { Additions = ["more"] };
        string bundles = Path.Combine(source.Package, ContentBuilder.BundleFolder);

        Assert.Equal(0, ContentBuilder.Run(source));
        Assert.True(File.Exists(Path.Combine(bundles, "garden.bundle")));

        Write("more/content/Hall.assets", "template hall {}");
        Assert.Equal(1, ContentBuilder.Run(source));

        Directory.Delete(Path.Combine(_folder, "more"), recursive: true);
        Assert.Equal(0, ContentBuilder.Run(source));
        Assert.Equal(["hall.bundle"], Directory.GetFiles(bundles, "*.bundle").Select(Path.GetFileName));
    }

    private void Write(string file, string text)
    {
        string path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private int Build() => ContentBuilder.Run(new ContentSource(_folder, Path.Combine(_folder, "made")) { Code = typeof(LampMaker).Assembly });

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
