using System.Text;
using Engine.Assets;
using Engine.Device;
using Sample;

namespace Tests;

public class SamplePackageTests
{
    /// <summary>The client alone must be able to run the package, and it knows no class of the sample.</summary>
    [Fact]
    public void NoBundleNamesAClassOfTheSample()
    {
        using var client = new TestClient();
        SampleContent.Prepare();
        ContentClasses.Add(typeof(SampleContent).Assembly);
        string[] own = [.. ContentClasses.All.Where(type => type.Assembly == typeof(SampleContent).Assembly).Select(type => type.FullName!)];

        var named = from file in Directory.GetFiles(Folders.Package, "*.bundle", SearchOption.AllDirectories)
                    let content = File.ReadAllBytes(file)
                    from name in own
                    where content.AsSpan().IndexOf(Encoding.UTF8.GetBytes(name)) >= 0
                    select $"{Path.GetFileName(file)} names {name}";

        Assert.Empty(named);
    }
}
