/*
 * Sends requests to a local server that misbehaves in a way chosen by the path, and to local
 * files, and checks outcome, status and content. A request is built, started with Send and awaited
 * with WaitUntilDone, and its results are read only then. Downloads go to a folder of the test's
 * own, so its list of files shows whether anything unfinished was left behind. Server and folder
 * are made for each case and removed in Dispose.
 */
using System.Text;
using Engine;
using Engine.Pictures;
using Engine.Web;
using Watched;

namespace Tests;

public sealed class WebRequestTests : IDisposable
{
    private readonly MisbehavingServer _server = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("web").FullName;

    public void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    [Theory]
    [InlineData("/text", WebOutcome.Success, 200)]
    [InlineData("/no-length", WebOutcome.Success, 200)]
    [InlineData("/missing", WebOutcome.ProtocolError, 404)]
    [InlineData("/broken", WebOutcome.ProtocolError, 500)]
    [InlineData("/silent", WebOutcome.TimedOut, 0)]
    [InlineData("/stalls", WebOutcome.TimedOut, 200)]
    [InlineData("/cut", WebOutcome.ConnectionError, 200)]
    [InlineData("/cut-chunk", WebOutcome.ConnectionError, 200)]
    [InlineData("/boasts", WebOutcome.DataError, 200)]
    [InlineData("/endless", WebOutcome.DataError, 200)]
    [InlineData("/noise", WebOutcome.ConnectionError, 0)]
    [InlineData("/hangs-up", WebOutcome.ConnectionError, 0)]
    public void EveryAnswerEndsClearlyAndLeavesNoHalfFile(string path, WebOutcome outcome, int status)
    {
        string file = Path.Combine(_folder, "target");
        // The older content must survive any download that fails.
        File.WriteAllText(file, "older");

        // One is given a time for the whole answer, the other only one for silence. On a busy machine even the first bytes take long.
        int patience = outcome != WebOutcome.TimedOut ? 60 : status == 0 ? 2 : 10;
        // Cases not meant to time out get 60 seconds. "/silent" gets 2, and "/stalls" gets 10
        // because its status of 200 has to arrive before the silence begins. Both requests are
        // sent before either is awaited, so their waits overlap.
        using var toMemory = WebRequest.Get(_server.Address + path, timeout: patience).Send();
        using var toFile = WebRequest.Download(_server.Address + path, file);
        toFile.LongestSilence = patience;
        toFile.Send();
        toMemory.WaitUntilDone();
        toFile.WaitUntilDone();

        Assert.Equal((outcome, status), (toMemory.Outcome, toMemory.Status));
        Assert.Equal((outcome, status), (toFile.Outcome, toFile.Status));
        Assert.Equal(outcome == WebOutcome.Success, toMemory.Error is null);
        // Only the target may remain, whatever the outcome: no partial file beside it.
        Assert.Equal([file], Directory.GetFiles(_folder));
        Assert.Equal(outcome == WebOutcome.Success ? toMemory.Text : "older", File.ReadAllText(file));
    }

    [Fact]
    public void AProxyIsOnlyAskedForOtherComputers()
    {
        // The default proxy holds for the whole process, so it is put back in the finally block
        // even if an assertion throws.
        var usual = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new System.Net.WebProxy(_server.Address);
        try
        {
            using var here = WebRequest.Get(_server.Address + "/text").Send();
            // Names under ".invalid" never resolve, so only the proxy can give an answer here.
            using var elsewhere = WebRequest.Get("http://elsewhere.invalid/text").Send();
            Assert.Equal(200, here.WaitUntilDone().Status);

            // The server is no proxy, but without one there would be nobody to connect to.
            Assert.DoesNotContain("Cannot connect", elsewhere.WaitUntilDone().Error);
        }
        finally
        {
            HttpClient.DefaultProxy = usual;
        }
    }

    [Fact]
    public void ARefusedCertificateIsNamedAsTheReason()
    {
        using var server = new UntrustedServer();
        string? error = WebRequest.Get(server.Address).Send().WaitUntilDone().Error;
        Assert.Contains("certificate", error);
        // The cause itself must be named, not a wrapper's hint to look at the inner exception.
        Assert.DoesNotContain("inner exception", error);
    }

    [Fact]
    public void ASlowAnswerMayTakeLongerThanTheLongestSilence()
    {
        using var request = WebRequest.Get(_server.Address + "/trickles");
        // The limit is for the gap between bytes, not for the whole answer, so all 16 must arrive
        // however long they take together.
        request.LongestSilence = 6;
        Assert.Equal(16, request.Send().WaitUntilDone().Bytes.Length);
    }

    [Fact]
    public void LocalFilesAreReadWithAndWithoutScheme()
    {
        // The name holds "%20" and "#" literally, and both mean something else in an address. It
        // must be found as written, while "%20" must also find the file with a real blank.
        string file = Path.Combine(_folder, "50%20 off#1.txt");
        // The encoding writes a byte order mark, which must not show up in Text.
        File.WriteAllText(file, "text", new UTF8Encoding(true));
        string spaced = Path.Combine(_folder, "a b.txt");
        File.WriteAllText(spaced, "text");

        string[] addresses = [file, "file://" + file, "file://" + spaced.Replace(" ", "%20")];
        Assert.All(addresses, address => Assert.Equal("text", WebRequest.Get(address).Send().WaitUntilDone().Text));

        var missing = WebRequest.Get("file:///no/such/file").Send().WaitUntilDone();
        // A missing local file is reported as a web server would report it, with status 404.
        Assert.Equal((WebOutcome.ProtocolError, 404), (missing.Outcome, missing.Status));
        Assert.Equal(WebOutcome.ConnectionError, WebRequest.Get("ftp://example/file").Send().WaitUntilDone().Outcome);
    }

    [Fact]
    public void PicturesAreDecodedAndBrokenOnesRefused()
    {
        var picture = new Picture(3, 2);
        // The marked pixel lies in the far corner of a picture that is not square, so swapped axes
        // or a flip would be noticed.
        picture[2, 1] = new Color32(10, 20, 30);
        byte[] png = picture.EncodePng();
        string good = Path.Combine(_folder, "good.png"), bad = Path.Combine(_folder, "bad.png");
        File.WriteAllBytes(good, png);
        File.WriteAllBytes(bad, png[..(png.Length / 2)]);

        Assert.Equal(new Color32(10, 20, 30), WebRequest.GetPicture("file://" + good).Send().WaitUntilDone().Picture![2, 1]);
        foreach (string address in (string[])[bad, _server.Address + "/text"])
        {
            WebRequest broken = WebRequest.GetPicture(address).Send().WaitUntilDone();
            Assert.Equal((WebOutcome.DataError, null), (broken.Outcome, broken.Picture));
        }
        File.WriteAllBytes(good, new Picture(900, 300).EncodeJpeg(80));
        var smaller = WebRequest.GetPicture(good, largestSide: 100).Send().WaitUntilDone().Picture!;
        // The longer side shrinks from 900 to 100, and the other follows: 300 / 9 = 33.3, which
        // becomes 33.
        Assert.Equal((100, 33), (smaller.Width, smaller.Height));
        File.WriteAllBytes(good, new Picture(5000, 5000).EncodePng());
        // The wish for a small result does not help a source of 5000 by 5000, which yields no
        // picture.
        Assert.Null(WebRequest.GetPicture(good, largestSide: 100).Send().WaitUntilDone().Picture);
        // A failed answer keeps its own outcome and is not reported as a broken picture.
        Assert.Equal(WebOutcome.ProtocolError, WebRequest.GetPicture(_server.Address + "/missing").Send().WaitUntilDone().Outcome);
    }

    [Fact]
    public void AbortingEndsARunningRequest()
    {
        var request = WebRequest.Download(_server.Address + "/stalls", Path.Combine(_folder, "target")).Send();
        // Waits for the first bytes, so that the request is aborted in the middle of its answer
        // and not before it.
        WaitUntil(() => request.ReceivedBytes > 0);
        request.Dispose();
        request.WaitUntilDone();

        Assert.Equal(WebOutcome.Aborted, request.Outcome);
        Assert.Empty(Directory.GetFiles(_folder));
    }

    [Fact]
    public void FormsArriveAsWritten()
    {
        var fields = WebRequest.Post(_server.Address + "/echo", [new KeyValuePair<string, string>("name", "ä b&c")]).SetHeader("X-Mark", "7").Send();
        var parts = WebRequest.Post(_server.Address + "/echo", [new FormPart("key", "value"), new FormPart("file", [1, 2], "a.bin", "image/png")]).Send();

        // The body comes last in the echo. "ä" is two bytes in UTF-8, C3 and A4, the blank becomes
        // "+" and "&" becomes "%26", so it cannot be taken for a separator.
        Assert.EndsWith("name=%C3%A4+b%26c", fields.WaitUntilDone().Text);
        Assert.Contains("X-Mark: 7", fields.Text);
        Assert.Contains("image/png", parts.WaitUntilDone().Text);
        Assert.Contains("a.bin", parts.Text);
    }

    [Fact]
    public void ALongDownloadIsStoredWhileItComes()
    {
        // 256 MiB, of which at most 1 MiB may be waiting in memory. The file must therefore pass
        // 127 MiB while the second half is still held back.
        const long length = 256L << 20, mostInMemory = 1 << 20;
        using var request = WebRequest.Download($"{_server.Address}/half/{length}", Path.Combine(_folder, "long"));
        request.LargestSize = length;
        request.Send();

        // The server holds the second half back, so that what has not been stored by then is kept in memory.
        WaitUntil(() => Directory.GetFiles(_folder) is [var unfinished] && new FileInfo(unfinished).Length > length / 2 - mostInMemory);
        // The rest is not awaited; disposing ends the request early, and waiting for that lets go
        // of the file before the folder is deleted.
        request.Dispose();
        request.WaitUntilDone();
    }
}
