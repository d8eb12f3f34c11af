using Engine.Rendering;
using Engine.Window;
using Sample;

namespace Tests;

public sealed class ShaderTests
{
    /// <summary>Every shader of the engine and of the sample game compiles in every use that its keywords allow for one at a time.</summary>
    [Fact]
    public void AllShadersCompile() => GameThread.Run(() =>
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        var files = Directory.GetFiles(Path.Combine(ProjectFolder.Root, "sample", "content", "shader"), "*.shader");
        var shaders = Shader.All.Where(static shader => !shader.Name.StartsWith("Test/")).Concat(files.Select(file => Shader.Add(File.ReadAllText(file)))).ToList();

        Assert.Empty(shaders.SelectMany(static shader => shader.CompileAll()));
    });
}
