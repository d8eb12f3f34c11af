/*
 * Measures the loader queue while 500 requests wait in it, and then real changes between two
 * sample scenes, with their effect on memory. MeasureQueue fills the queue through Ask and drives
 * the two loader managers directly through Update, without frames. It has to lift the limit at its
 * end, because MeasureScenes uses the same ResourceProcessor for real loading. MeasureScenes runs
 * frames at real pace through RunUntil.
 */
using System.Diagnostics;
using Client.Resource;
using Engine;
using Engine.Device;
using Engine.Window;
using Sample;
using Solen.Common.Resource;

namespace Bench;

/// <summary>What the loader queue costs while much waits in it, and how long a change of scenes takes.</summary>
public sealed class ResourceBenchmark : IBenchmark
{
    private const int Requests = 500;
    private const int NeededByEach = 10;
    private const int Changes = 20;

    public void Run(Figures figures)
    {
        MeasureQueue(figures);
        MeasureScenes(figures);
        FrameLoop.Reset();
    }

    private static void MeasureQueue(Figures figures)
    {
        // The first rounds only compile the code in its final form.
        const int WarmUp = 30, Rounds = 15;
        var taking = new List<double>();
        // Rounds -29 to 0 are the 30 for warming up; rounds 1 to 15 are counted.
        for (int round = 1 - WarmUp; round <= Rounds; round++)
        {
            double time = Ask();
            if (round > 0)
                taking.Add(time);
        }
        // Index 7 of 15 sorted times is the median.
        figures.Add($"taking {Requests} requests at once", taking.Order().ElementAt(Rounds / 2), "ms", "< 1");
        // Works on the queue that the last Ask left behind, whose requests are still held back.
        figures.Add($"loader queue, {Requests} requests in flight", Figures.Milliseconds(Update), "ms/frame", "< 1");
        figures.Add("allocated by it", Figures.BytesAllocated(Update), "bytes");
        ResourceProcessor.GetInstance().DisableLimitAndRegisterAllow();
    }

    /// <summary>Fills an empty queue. Answers the milliseconds of the frame that takes the requests.</summary>
    private static double Ask()
    {
        FrameLoop.Reset();
        var processor = ResourceProcessor.GetInstance();

        // Everything waits, so that only the queue itself is measured.
        processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_Scene);
        var random = new Random(1);
        for (int i = 0; i < Requests; i++)
        {
            // One bundle of its own and ten names drawn from 200, so 500 requests name shared
            // bundles 5,000 times, about 25 times each.
            string[] bundles = [$"own{i}", .. Enumerable.Range(0, NeededByEach).Select(_ => $"shared{random.Next(200)}")];
            // The upper bound of Next is exclusive, so no request gets the scene type, the one
            // named in the limit above.
            processor.CreateResLoadingTask(bundles, null, (EAssetType)random.Next((int)EAssetType.EAsset_Scene));
        }

        long start = Stopwatch.GetTimestamp();
        Update();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void Update()
    {
        LoadingTaskManager.GetInstance().OnUpdate(0.01f);
        SimpleLoaderManager.GetInstance().OnUpdate(0.01f);
    }

    private static void MeasureScenes(Figures figures)
    {
        FrameLoop.Reset();
        SampleContent.Prepare();
        PackageFiles.Forget();
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        bool isReady = false;
        ResourceProcessor.GetInstance().InitResources(() => isReady = true);
        RunUntil(() => isReady);

        string[] scenes = ["meadow", "shore"];
        double longest = 0, sum = 0;
        long level = 0;
        // Changes -4 to -1 are for warming up. The parity by & 1 also works below zero, where -3 %
        // 2 would give the index -1.
        for (int change = -4; change < Changes; change++)
        {
            double seconds = Change(scenes[change & 1]);
            // The level is taken after the last warm-up change, when both scenes have been loaded
            // twice and what they leave for good is already there.
            if (change == -1)
                level = GC.GetTotalMemory(forceFullCollection: true);
            if (change < 0)
                continue;
            longest = Math.Max(longest, seconds);
            sum += seconds;
        }
        figures.Add("change of scenes, mean", sum / Changes, "s", "< 2");
        figures.Add("change of scenes, longest", longest, "s", "< 2");
        figures.Add($"memory after {Changes} changes, of its level before", 100.0 * GC.GetTotalMemory(forceFullCollection: true) / level, "%", "< 102");
    }

    private static double Change(string scene)
    {
        bool isLoaded = false;
        long start = Stopwatch.GetTimestamp();
        SceneResManager.GetInstance().LoadScene(scene, () => isLoaded = true);
        RunUntil(() => isLoaded);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

        // The sweep after the change ends, and what was left is unloaded.
        long settled = Stopwatch.GetTimestamp();
        // Keeps running frames for 1.5 s, which are not part of the seconds returned.
        RunUntil(() => Stopwatch.GetElapsedTime(settled).TotalSeconds > 1.5);
        return seconds;
    }

    private static void RunUntil(Func<bool> reached)
    {
        const double FrameTime = 1 / 60.0;
        long last = Stopwatch.GetTimestamp();
        while (!reached())
        {
            // Below 1/60 s it sleeps and looks again; otherwise the frame gets the real time
            // passed since the last one began, so a slow frame makes the next step longer.
            double elapsed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (elapsed < FrameTime)
            {
                Thread.Sleep(1);
                continue;
            }
            last = Stopwatch.GetTimestamp();
            FrameLoop.RunFrame(elapsed);
        }
    }
}
