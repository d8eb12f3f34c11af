/*
 * Sends real requests to a small server on this machine and checks their retries, the standby
 * address and the background reports. The constructor opens the server and starts Serve on a pool
 * thread, which notes each address in _asked and answers with 500 when the path contains "bad".
 * The tests turn frames until the answers arrive, then compare the results with what the server
 * was asked.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Engine;
using Engine.Assets;

namespace Tests;

/// <summary>Requests with their retries, and reports, against a small server.</summary>
public sealed class WebReportTests : IDisposable
{
    private readonly ContentPackage _package = new();
    private readonly HttpListener _server;
    private readonly string _address;
    private readonly ConcurrentQueue<Uri> _asked = new();

    public WebReportTests()
    {
        (_server, _address) = Listen();
        _ = Task.Run(Serve);
    }

    private static (HttpListener Server, string Address) Listen()
    {
        for (int port = 18300; ; port++)
        {
            // One that found its port taken can't be used again.
            var server = new HttpListener();
            string address = $"http://127.0.0.1:{port}/";
            server.Prefixes.Add(address);
            try
            {
                server.Start();
                return (server, address);
            }
            catch (HttpListenerException) when (port < 18400)
            {
            }
        }
    }

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            var context = await _server.GetContextAsync();
            // Noted before the reply is sent, so a client that has its answer can rely on the
            // request being counted.
            _asked.Enqueue(context.Request.Url!);
            bool fails = context.Request.Url!.AbsolutePath.Contains("bad");
            context.Response.StatusCode = fails ? 500 : 200;
            context.Response.Close(Encoding.UTF8.GetBytes("hello"), false);
        }
    }

    public void Dispose()
    {
        // The address is static, so it is cleared before the server closes and later reports don't
        // go to a server that is gone.
        Zk_WebRequest.report_url = "";
        _server.Close();
        _package.Dispose();
    }

    private (Zk_Request_Result, string) Ask(string path, int retries, string standby, int standbyTries)
    {
        (Zk_Request_Result, string)? answer = null;
        // The callback comes while frames run, which is why the method has to turn them until an
        // answer is there.
        Zk_WebRequest.Request(_address + path, (result, text) => answer = (result, text), 5, retries, standby, standbyTries);
        RunUntil(() => answer != null);
        return answer!.Value;
    }

    [Fact]
    public void ARequestIsTriedAgainAndThenElsewhere()
    {
        ExpectError("too short for a bundle");
        var lines = new ConcurrentQueue<string>();
        void Listen(LogLine line) => lines.Enqueue(line.Text);
        // The event is static, so the handler has to be removed again below. The last frame before
        // that lets late lines still come in.
        Log.Line += Listen;
        Assert.Equal((Zk_Request_Result.Succeed, "hello"), Ask("good?secret=42", 2, "", 0));
        Assert.Equal(Zk_Request_Result.Failed_Standby, Ask("bad", 2, _address + "bad2", 2).Item1);
        // One request for "good" and five for the failing pair make six. That fits three tries at
        // the first address, two of them retries, and two at the standby.
        Assert.Equal(6, _asked.Count);
        Assert.Equal(Zk_Request_Result.Succeed_Standby, Ask("bad", 0, _address + "good", 2).Item1);
        // An empty standby address is not tried, whatever the number of tries, and the result says
        // that there was none.
        Assert.Equal(Zk_Request_Result.Failed_Standby_None, Ask("bad", 0, "", 2).Item1);

        // What came is no bundle, so it is no success.
        (Bundle?, Zk_Request_Result)? bundle = null;
        Zk_WebRequest.RequestAssetBundle(_address + "good", 5, false, 1, "", 0, (b, result) => bundle = (b, result));
        RunUntil(() => bundle != null);
        Assert.Equal((null, Zk_Request_Result.Failed_Standby_None), bundle!.Value);
        FrameLoop.RunFrame(0.01);
        Log.Line -= Listen;
        Assert.DoesNotContain(lines, line => line.Contains("secret") || line.Contains("hello"));
    }

    [Fact]
    public void ReportsArriveWholeAndAFewAtATime()
    {
        // Reports that others have left waiting arrive too.
        IEnumerable<Uri> Own() => _asked.Where(report => report.Query.Contains("=step") || report.Query.Contains("=before"));
        Zk_WebRequest.url_inited = false;
        // Sent while no address is known, so it has to be kept and delivered later. With the three
        // below it makes the four that are waited for.
        Zk_WebRequest.Report2Background("before the address is known");
        Zk_WebRequest.report_url = _address + "report";
        for (int i = 0; i < 3; i++)
            Zk_WebRequest.Report2Background($"step & {i}");
        RunUntil(() =>
        {
            // The waiting reports go out only when Update is called, so each round of the wait
            // calls it.
            Zk_WebRequest.Update();
            return Own().Count() == 4;
        });
        foreach (var report in Own())
        {
            // An escaped ampersand is replaced before unescaping, so that "step & 0" becomes "step
            // (and) 0" and can't be mistaken for a border between two fields.
            string query = Uri.UnescapeDataString(report.Query.Replace("%26", "(and)"));
            Assert.Matches("action_id=(step \\(and\\) .|before.*known)&guid=.{32}&dev_identity=.+&dev_model=.*###.*###.*&account_id=.*&gateway_id=.*&ch_id=.*&_time=.*&_info=.*_.*_.*_.*_.*", query);
        }
    }
}
