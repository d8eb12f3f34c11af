using System.Diagnostics;
using Engine.Rendering;
using Engine.Window;
using Sample;

namespace Tests;

/// <summary>Every shader of the engine and of the sample game, in every use that its keywords allow for one at a time.</summary>
public sealed class ShaderTests
{
    [Fact]
    public void AllShadersCompile() => GameThread.Run(() =>
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });

        Assert.Empty(AllShaders().SelectMany(static shader => shader.CompileAll()));
    });

    /// <summary>The driver of this computer may accept more than other drivers do. The reference compiler accepts only what the stated version has.</summary>
    [Fact]
    public void AllShadersKeepToTheVersionThatTheyState() => GameThread.Run(() =>
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            foreach (var (what, vertex, fragment) in AllShaders().SelectMany(static shader => shader.Sources()))
            {
                string file = Path.Combine(folder, what.Replace('/', ' '));
                File.WriteAllText($"{file}.vert", vertex);
                File.WriteAllText($"{file}.frag", fragment);
            }

            var start = new ProcessStartInfo("glslangValidator", ["-t", .. Directory.GetFiles(folder)]) { RedirectStandardOutput = true };
            using var compiler = Process.Start(start)!;
            string said = compiler.StandardOutput.ReadToEnd();
            compiler.WaitForExit();
            Assert.True(compiler.ExitCode == 0, said);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    });

    private static List<Shader> AllShaders()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(ProjectFolder.Root, "sample", "content", "shader"), "*.shader"))
            Shader.Add(File.ReadAllText(file));
        return [.. Shader.All.Where(static shader => !shader.Name.StartsWith("Test/"))];
    }
}
