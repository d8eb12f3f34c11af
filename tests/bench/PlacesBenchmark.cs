/*
 * Measures the frame time, processor time and triangle count of the sample's town and field from
 * four fixed views. Run sets the lowest quality and the lighting loader once, then for each view
 * loads the place, moves the one camera there and times frames through DrawingBenchmark. Load
 * drives the frame loop itself until the scene is ready.
 */
using System.Diagnostics;
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Engine.Window;
using Sample;
using Zk.Lighting;

namespace Bench;

/// <summary>The town and the field without people, at the level that a software renderer gets, from where the most is in view.</summary>
public sealed class PlacesBenchmark : IBenchmark
{
    public void Run(Figures figures)
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true });
        QualitySettings.Level = 0;

        // As the lowest row of the grading has it.
        Client.Scene.WaterReflection.s_enable = false;
        GameHost.Prepare();
        LayerNames.Define();
        // Hands the lighting over at once, by calling done before it returns. It is set before the
        // first Load, which changes the lighting.
        ZkLightingAssets.LightingAssetsLoad_Fun = (name, done) => done(SampleContent.Open($"prefab/lighting_res/{name}.bundle").Load<ZkLightingAssets>());
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.FieldOfView, camera.Far) = (45, 1000);
        // Each view loads its scene anew, even the three of the town, and the same camera has to
        // outlive all these changes.
        camera.Owner.SurviveSceneChange();

        foreach (var (place, view, eye, yaw) in (ReadOnlySpan<(string, string, Vector3, float)>)
            [("town", "the gate", new(50, 13, 12), 0), ("town", "the square", new(50, 13, 47), 0), ("town", "the pier", new(100, 13, 62), -90),
                ("field", "the portal", new(70, 13, 12), -15)])
        {
            Load(place);
            camera.Transform.SetWorldPlace(eye, Rotations.FromEuler(10, yaw, 0));
            figures.Add($"{place} from {view}, 1280 x 720, lowest", DrawingBenchmark.FrameTime(), "ms", place == "town" ? "< 18" : "");
            // Times a second round of frames, whose frame time is ignored. The total covers all
            // threads, so the figure can exceed the frame time when several cores work.
            TimeSpan before = Process.GetCurrentProcess().TotalProcessorTime;
            DrawingBenchmark.FrameTime();
            figures.Add("processor time of it, all cores together",
                (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / DrawingBenchmark.TimedFrames, "ms");
            figures.Add("triangles drawn in it", Drawing.Statistics.Triangles, "");
        }
    }

    private static void Load(string place)
    {
        SampleContent.Open($"scenes/{place}.bundle");
        // Loading is awaited by running frames; the lighting is changed only after it is done.
        for (SceneRequest request = Scenes.LoadAsync(place); !request.IsDone;)
            FrameLoop.RunFrame(1 / 30.0);
        ZkLightingInfoRoot.ChangeLighting("day");
    }
}
