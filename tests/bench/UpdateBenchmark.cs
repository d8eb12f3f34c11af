/*
 * Measures an update of game content in two parts, within a temporary folder that Run deletes at
 * the end. MeasureChecks writes a long list with its files and times reading it back and comparing
 * it with an equal one. MeasureDownloads publishes files from a server in this same process and
 * fetches them with the game's own update controller, running frames until that reports a result.
 * Speed and the growth of managed memory come from that loop.
 */
using System.Diagnostics;
using Client.Platform.Desktop;
using Client.Resource;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;

namespace Bench;

/// <summary>Checking and fetching the content of a large game.</summary>
public sealed class UpdateBenchmark : IBenchmark
{
    private const int ListedFiles = 20_000;
    private const int FetchedFiles = 64;
    private const int FetchedSize = 8 << 20;

    /// <summary>
    /// Made with the instance and deleted at the end of Run, so an instance is good for one Run.
    /// </summary>
    private readonly string _work = Directory.CreateTempSubdirectory("update").FullName;

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        DesktopPlatform.Install();
        // Set before the measures, which write through the game's own paths.
        Folders.Persistent = Path.Combine(_work, "home");
        MeasureChecks(figures);
        MeasureDownloads(figures);
        Directory.Delete(_work, recursive: true);
    }

    private static void MeasureChecks(Figures figures)
    {
        var local = new FileList();
        for (int i = 0; i < ListedFiles; i++)
        {
            // Spreads the files over 200 folders of 100 each. The hash is just the number as 32
            // hex digits, so 255 ends in ff after 30 zeros; size 1 matches the single byte written
            // below.
            var info = new BundleInfo { bundleName = $"prefab/kind{i % 200}/thing{i}.bundle", crc = (uint)i, size = 1, md5 = i.ToString("x32") };
            string path = Path.Combine(ResourcePath.persistentBundlePath, info.bundleName);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, [1]);
            local.m_FileList.Add(info);
        }
        UpdateManager.SaveFileList(local, UpdateManager.localFileListPath);
        // Equal values in separate objects, so the comparison finds no difference in these four
        // fields and has to go through the whole list.
        var server = local.m_FileList.ConvertAll(info => new BundleInfo { bundleName = info.bundleName, crc = info.crc, size = info.size, md5 = info.md5 });

        List<BundleInfo> download = [], remove = [];
        // The local list is read from disk in each round, while the server's stays in memory.
        figures.Add($"reading and comparing the lists of {ListedFiles} files", Figures.Milliseconds(() =>
            FileList.GetDiff(download, remove, UpdateManager.LoadLocalFileList()!.m_FileList, server), rounds: 9), "ms", "< 300");
    }

    private void MeasureDownloads(Figures figures)
    {
        string folder = Directory.CreateDirectory(Path.Combine(_work, "DataAndroid")).FullName;
        var list = new List<BundleInfo>();
        byte[] content = new byte[FetchedSize];
        new Random(1).NextBytes(content);
        for (int i = 0; i < FetchedFiles; i++)
        {
            File.WriteAllBytes(Path.Combine(folder, $"{i}.bundle"), content);
            list.Add(new BundleInfo { bundleName = $"{i}.bundle", size = FetchedSize });
        }
        using var server = PublishServer.Start(0, new Release { Folder = _work });
        UpdateManager.GetInstance().resUpdateUrl = $"{server.Address}/files";

        // The baseline is taken after a collection and with the 8 MB of content already in memory,
        // so only what comes on top is counted.
        long began = Stopwatch.GetTimestamp(), memory = GC.GetTotalMemory(true), most = 0;
        // Null means still running; the callback sets the code and thereby ends the loop.
        int? code = null;
        new SceneObject("update").AddComponent<UpdateResController>().StartUpdateRes(list, null, result => code = result, false);
        while (code == null)
        {
            // Nothing else runs frames here, and the controller is a component that needs them.
            // The frame time is fixed, whatever really passed.
            FrameLoop.RunFrame(1 / 60.0);
            most = Math.Max(most, GC.GetTotalMemory(false) - memory);
            Thread.Sleep(5);
        }
        // 64 files of 8 MB make 512 MB.
        double seconds = Stopwatch.GetElapsedTime(began).TotalSeconds, megabytes = (double)FetchedFiles * FetchedSize / (1 << 20);
        // The result code is part of the label, so the speed is not read without knowing how the
        // update ended.
        figures.Add($"downloads of {megabytes} MB, result {code}", megabytes / seconds, "MB/s");
        figures.Add("memory that the downloads take at most, server included", most / 1048576.0, "MB");
    }
}
