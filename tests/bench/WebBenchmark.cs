/*
 * Downloads 1 GB from a server in this process into a temporary file, and records the speed and
 * the peak of managed memory while it runs.
 */
using System.Diagnostics;
using Engine.Web;
using Watched;

namespace Bench;

/// <summary>A long download into a file.</summary>
public sealed class WebBenchmark : IBenchmark
{
    private const long Length = 1L << 30;

    public void Run(Figures figures)
    {
        using var server = new MisbehavingServer();
        string file = Path.GetTempFileName();
        // A small download first, so that what client and server set up once is already in the
        // baseline below.
        WebRequest.Download(server.Address + "/bytes/1000000", file).Send().WaitUntilDone();
        long before = GC.GetTotalMemory(true), highest = 0, start = Stopwatch.GetTimestamp();

        using var request = WebRequest.Download($"{server.Address}/bytes/{Length}", file);
        // Allows the request a body of the full length.
        request.LargestSize = Length;
        request.Send();
        while (!request.IsDone)
        {
            Thread.Sleep(20);
            // Sampled about every 20 ms, so a shorter peak can be missed.
            highest = Math.Max(highest, GC.GetTotalMemory(false) - before);
        }
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        File.Delete(file);
        // A failed download counts as 0, not as a fast one.
        figures.Add("download of 1 GB from this machine", request.Succeeded ? Length / seconds / 1e6 : 0, "MB/s");
        figures.Add("most memory held during it, server included", highest / 1e6, "MB", "< 2");
    }
}
