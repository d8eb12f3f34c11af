/*
 * Measures the drawing of a populated valley at quality level 0, compares it with a plain mesh of
 * as many triangles, and measures how long the main thread prepares a scene of many objects.
 * MeasureValley takes its triangle count from the drawing statistics and hands it to RawFrameTime.
 * Both time their frames with FrameTime, while MeasurePreparing reads the engine's own preparing
 * time. Run changes the quality level for all of them and restores it afterwards.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.Window;
using Sample.Characters;
using Sample.World;

namespace Bench;

/// <summary>The valley at the lowest quality, as the weakest machines see it, and the work of the game's own thread.</summary>
public sealed class DrawingBenchmark : IBenchmark
{
    private const int Frames = 30;
    private const int Rounds = 5;

    // So many that the picture holds the triangles that it should.
    private const int People = 45;
    /// <summary>
    /// The number of frames that one call of FrameTime runs, with those of the first round, which
    /// it doesn't time.
    /// </summary>
    internal const int TimedFrames = Frames * Rounds;

    public void Run(Figures figures)
    {
        // A window that is already open is used as it is.
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true });
        int level = QualitySettings.Level;
        QualitySettings.Level = 0;
        MeasureValley(figures);
        MeasurePreparing(figures);
        QualitySettings.Level = level;
        FrameLoop.Reset();
    }

    private static void MeasureValley(Figures figures)
    {
        GameHost.Prepare();
        var valley = new Valley();
        valley.Make(People);
        AddCamera(Ground.PlaceAt(6.5f, -41) + new Vector3(0, 3.3f, 0), new Vector3(-4, 5.2f, 10));
        AddEffects();
        double frame = FrameTime();
        // The call above has warmed everything up. This second one runs 150 frames, and the
        // processor time of all threads is divided by that number.
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        FrameTime();
        double work = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / Frames / Rounds;
        // Kept now, because RawFrameTime draws another scene and the statistics change with it.
        int triangles = Drawing.Statistics.Triangles;
        figures.Add($"valley, {People} people, 20 effects, 1280 x 720, lowest", frame, "ms", "< 33");
        figures.Add("processor time of it, all cores together", work, "ms", "< 200");
        figures.Add("triangles drawn in it", triangles, "", "> 240000");
        figures.Add("draw calls in it", Drawing.Statistics.Calls, "");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(static () => FrameLoop.RunFrame(1 / 30.0)), "bytes", "0");

        double raw = RawFrameTime(triangles);
        figures.Add("the same triangles in one plain mesh", raw, "ms");
        // At 1 the valley would cost no more than its bare triangles; the rest is shading, people,
        // effects and separate draw calls.
        figures.Add("ratio of both", frame / raw, "times");
    }

    private static void AddEffects()
    {
        var spark = new Material("Effects/Particle") { MainTexture = Textures.Spot() };
        for (int i = 0; i < 20; i++)
        {
            var effect = new SceneObject("Effect").AddComponent<ParticleSystem>();
            effect.SharedMaterial = spark;
            effect.Settings = new ParticleSettings { Rate = 40, Lifetime = 1.5f, StartsFull = true, Duration = 2, ColorA = new Color(1, 0.7f, 0.3f, 0.5f), Turbulence = 1 };
            // Five columns and four rows. Effect 7 stands at 2 * 5 - 9 = 1 and 1 * 12 - 28 = -16.
            effect.Transform.Position = Ground.PlaceAt(i % 5 * 5 - 9, i / 5 * 12 - 28);
        }
    }

    private static double RawFrameTime(int triangles)
    {
        GameHost.Prepare();
        Shader.Add("""
            shader Bench/Plain
            pass main cull=off
            ---
            #ifdef VERTEX
            void main()
            {
                vec4 x, y, z, from = vec4(VertexPosition, 1.0);
                ReadPlace(x, y, z);
                gl_Position = ViewProjection * vec4(dot(x, from), dot(y, from), dot(z, from), 1.0);
            }
            #endif
            #ifdef FRAGMENT
            layout(location = 0) out vec4 Result;
            void main() { Result = vec4(0.4, 0.5, 0.3, 1.0); }
            #endif
            """);
        // A grid of side x side cells has two triangles in each. For 240,000 triangles the side is
        // 346, which gives 239,432: rounding down leaves slightly fewer.
        int side = (int)MathF.Sqrt(triangles / 2f);
        var camera = AddCamera(new Vector3(0, 0, -10), Vector3.Zero);
        camera.Clear = CameraClear.Color;
        var field = new SceneObject("Field").AddComponent<MeshRenderer>();
        field.Mesh = MeshShapes.Plane(16, 9, side, side);
        field.SharedMaterial = new Material("Bench/Plain");
        // Sets the plane upright, as the camera looks along the z axis.
        field.Transform.EulerAngles = new Vector3(-90, 0, 0);
        return FrameTime();
    }

    private static void MeasurePreparing(Figures figures)
    {
        GameHost.Prepare();
        AddCamera(new Vector3(0, 30, -60), Vector3.Zero);
        var stone = new Material("World/Lit");
        Mesh[] forms = [MeshShapes.UnitBox, MeshShapes.Sphere(6, 4), MeshShapes.Sphere(5, 4)];
        for (int i = 0; i < 2000; i++)
        {
            var thing = new SceneObject("Thing").AddComponent<MeshRenderer>();
            // Neighbours get different meshes but share one material.
            thing.Mesh = forms[i % 3];
            thing.SharedMaterial = stone;
            // A grid of 50 by 40. Thing 120 stands at x = 20 - 25 = -5 and z = 2 - 10 = -8.
            thing.Transform.Position = new Vector3(i % 50 - 25, 0, i / 50 - 10);
        }

        var look = new FigureLook { IsCoarse = true };
        for (int i = 0; i < 100; i++)
            Figure.Make("Person", look, swings: false).Transform.Position = new Vector3(i % 20 - 10, 1, i / 20);

        // These frames aren't measured: they let the new scene settle.
        for (int i = 0; i < 20; i++)
            FrameLoop.RunFrame(1 / 30.0);
        var times = new double[40];
        for (int i = 0; i < times.Length; i++)
        {
            // Reading the picture back waits for the device, so the last frame's drawing doesn't
            // overlap the preparing that is measured next.
            Drawing.Screen.ReadPixels();
            FrameLoop.RunFrame(1 / 30.0);
            times[i] = Drawing.Statistics.PreparingMilliseconds;
        }
        Array.Sort(times);
        figures.Add("preparing 100 characters and 2,000 things", times[times.Length / 2], "ms", "< 3");
        // The value of the last frame alone, whereas the figure above is the median of 40.
        figures.Add("handing them to the device", Drawing.Statistics.SendingMilliseconds, "ms");
    }

    private static Camera AddCamera(Vector3 place, Vector3 target)
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = 50;
        camera.Far = 1500;
        camera.Transform.Position = place;
        camera.Transform.LookAt(target);
        return camera;
    }

    // Frames overlap: the device draws one while the next is prepared. So many are timed together, best of some rounds.
    internal static double FrameTime()
    {
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Frames; i++)
                FrameLoop.RunFrame(1 / 30.0);
            // The clock may stop only when the device has finished; without this wait, frames
            // still being drawn would be missing from the time.
            Drawing.Screen.ReadPixels();
            // The first round only warms up. Rounds must therefore be at least 2, or best would
            // keep its starting value.
            if (round > 0)
                best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
        }
        return best;
    }
}
