/*
 * Measures a full build of generated content and then a second build after one small change. Run
 * writes the panels as text files, while the pictures come from PicturesMaker, in the assembly
 * that the source is given as its Code. Both builds use the same source and the same output
 * folder, so the second can find what the first has made.
 */
using System.Diagnostics;
using Engine;
using Engine.Rendering;
using Tools.Builder;

namespace Bench;

/// <summary>Building content: after one letter has changed, and with more pictures than the memory should hold.</summary>
public sealed class ContentBenchmark : IBenchmark
{
    private const int Panels = 1000, Pictures = 64, Side = 2048;

    private sealed class PicturesMaker : IContentMaker
    {
        public void Make(PackageDraft package)
        {
            for (int i = 0; i < Pictures; i++)
            {
                // 2048 x 2048 pixels of 4 bytes are about 16.8 MB, so 64 pictures come to 1.07 GB.
                // Each has its own colour and bundle.
                var picture = new Texture2D(Side, Side, name: "picture");
                picture.Pixels.Fill(new Color32((byte)i, 0, 0));
                package.Bundle($"picture{i}.bundle").Add(picture);
            }
        }
    }

    public void Run(Figures figures)
    {
        string folder = Directory.CreateTempSubdirectory().FullName, content = Path.Combine(folder, "content");
        Directory.CreateDirectory(content);
        File.WriteAllText(Path.Combine(content, "parts.assets"), "template button { object Text {} }");
        for (int i = 0; i < Panels; i++)
            File.WriteAllText(Path.Combine(content, $"panel{i}.assets"), $"template panel{i} {{ copy parts#button Button {{}} }}");
        var source = new ContentSource(folder, Path.Combine(folder, "made")) { Code = typeof(ContentBenchmark).Assembly };

        figures.Add($"building {Panels:N0} panels and 1 GB of pictures", Build(source), "s");
        // This is the peak of the whole process since its start, so earlier work in the same
        // process counts too.
        figures.Add("the most memory for it", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, "MB", "< 1000");
        File.WriteAllText(Path.Combine(content, "panel7.assets"), "template panel7 { copy parts#button Batton {} }");
        figures.Add("again, after one letter has changed", Build(source), "s", "< 1");
        Directory.Delete(folder, recursive: true);
    }

    private static double Build(ContentSource source)
    {
        long start = Stopwatch.GetTimestamp();
        // A build that stops at mistakes could look fast, so anything but 0 ends the benchmark.
        if (ContentBuilder.Run(source) != 0)
            throw new InvalidOperationException("The content has mistakes");
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
