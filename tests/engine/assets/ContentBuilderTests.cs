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
    }

    private string BuildWith(string shade)
    {
        File.WriteAllText(Path.Combine(_folder, "lamp.txt"), shade);
        string package = Path.Combine(_folder, "made");
        Assert.Equal(0, ContentBuilder.Run(new ContentSource(_folder, package) { Code = typeof(LampMaker).Assembly }));
        var hall = Bundle.Open(File.ReadAllBytes(Path.Combine(package, ContentBuilder.BundleFolder, "hall.bundle")))!.Load<SceneObject>()!;
        string name = hall.Transform.GetChild(0).GetChild(0).Owner.Name;
        Bundle.CloseAll(withAssets: true);
        return name;
    }
}
