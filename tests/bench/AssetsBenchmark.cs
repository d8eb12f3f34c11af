/*
 * Measures how bundles load: many small objects spread over frames, and large pictures and meshes
 * at once. Both measurements make their assets in memory, write them to a temporary folder through
 * Save and read them back from there. LongestFrame opens and loads asynchronously while it runs
 * frames, whereas MeasureData uses the blocking calls and turns their time into a rate. Bundles
 * are closed together with their assets, so each round loads anew.
 */
using System.Diagnostics;
using Engine;
using Engine.Assets;
using Engine.Rendering;

namespace Bench;

/// <summary>Opening and loading bundles.</summary>
public sealed class AssetsBenchmark : IBenchmark
{
    /// <summary>
    /// A text, a number, a reference and a list make loading restore four kinds of fields. Run
    /// registers this assembly with ContentClasses before any bundle is written.
    /// </summary>
    public sealed class Part : Component
    {
        [Authored] public string Title = "";
        [Authored] public float Speed;
        [Authored] public SceneObject? Other;
        [Authored] public List<float> Numbers = [];
    }

    /// <summary>
    /// Made with the instance and deleted at the end of Run, so an instance serves for one Run.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Run(Figures figures)
    {
        ContentClasses.Add(typeof(AssetsBenchmark).Assembly);
        FrameLoop.Reset();
        MeasureObjects(figures);
        MeasureData(figures);
        Bundle.CloseAll(withAssets: true);
        FrameLoop.Reset();
        Directory.Delete(_folder, recursive: true);
    }

    private string Save(string name, params EngineObject[] assets)
    {
        var writer = new BundleWriter(name);
        foreach (var asset in assets)
            writer.Add(asset);
        string path = Path.Combine(_folder, name);
        File.WriteAllBytes(path, writer.ToArray());
        return path;
    }

    private void MeasureObjects(Figures figures)
    {
        // 20 templates of 50 objects give the 1,000 objects in the figure's name.
        var templates = new EngineObject[20];
        for (int i = 0; i < templates.Length; i++)
            templates[i] = NewTemplate("template" + i, 50);
        string path = Save("objects.bundle", templates);

        // The first run is the one that players see: no part of loading is compiled yet.
        FrameLoop.RunFrame(0.016);
        figures.Add("longest frame, 1,000 objects loaded over frames", LongestFrame(path), "ms", "< 4");
        // Nine runs are sorted and the one at index 4 is taken, which is the median.
        figures.Add("the same once more", Enumerable.Range(0, 9).Select(_ => LongestFrame(path)).Order().ElementAt(4), "ms", "< 4");
    }

    private static SceneObject NewTemplate(string name, int objects)
    {
        var root = SceneObject.NewTemplate(name);
        for (int i = 0; i < objects; i++)
        {
            // The root is the first of the counted objects, so 50 means the root and 49 children.
            // With two parts each, a template has 100 components.
            var o = i == 0 ? root : new SceneObject("part", root.Transform);
            for (int c = 0; c < 2; c++)
            {
                var part = o.AddComponent<Part>();
                (part.Title, part.Speed, part.Other) = ("part " + i, i, root);
                part.Numbers.AddRange([1, 2, 3]);
            }
        }
        return root;
    }

    private static double LongestFrame(string path)
    {
        // Both waits share this value, so the result is the slowest frame of opening and loading
        // together. Closing isn't timed.
        double longest = 0;
        void Wait(IOperation operation)
        {
            while (!operation.IsDone)
            {
                long start = Stopwatch.GetTimestamp();
                FrameLoop.RunFrame(0.016);
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                Thread.Sleep(2);
            }
        }

        var request = Bundle.OpenAsync(path);
        Wait(request);
        Wait(request.Bundle!.LoadAllAsync());
        request.Bundle.Close(withAssets: true);
        return longest;
    }

    private void MeasureData(Figures figures)
    {
        var assets = new EngineObject[16];
        for (int i = 0; i < assets.Length; i++)
            assets[i] = i % 2 == 0 ? NewTexture("texture" + i) : NewMesh("mesh" + i);
        string path = Save("data.bundle", assets);
        // A picture counts with its bytes and a mesh with 76 bytes for each vertex; indices aren't
        // added.
        double megabytes = assets.Sum(a => a is Texture2D t ? t.Bytes.Length : ((Mesh)a).VertexCount * 76.0) / 1e6;

        double seconds = Figures.Milliseconds(() =>
        {
            var bundle = Bundle.Open(path)!;
            bundle.LoadAll();
            bundle.Close(withAssets: true);
        }, 7) / 1000;
        figures.Add($"{megabytes:0} MB of pictures and meshes, on one thread", megabytes / seconds, "MB/s", "> 200");
    }

    // Half smooth and half noisy, as painted pictures are.
    private static Texture2D NewTexture(string name)
    {
        var chance = new Random(1);
        var texture = new Texture2D(1024, 1024, name: name);
        for (int i = 0; i < texture.Pixels.Length; i++)
        {
            // Rows 0 to 31 of every 64 get noise from 0 to 11, and rows 32 to 63 none. The fixed
            // seed gives the same picture in every run.
            byte noise = (byte)(i / 1024 % 64 < 32 ? chance.Next(12) : 0);
            // No channel overflows: i / 4096 ends at 255, and the green one reaches at most 127 +
            // 11 = 138.
            texture.Pixels[i] = new Color32((byte)(i / 4096), (byte)(i % 1024 / 8 + noise), noise);
        }
        return texture;
    }

    private static Mesh NewMesh(string name) => MeshShapes.Sphere(200, 200, name);
}
