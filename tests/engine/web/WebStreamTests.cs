/*
 * Runs WebStream against a MisbehavingServer whose paths choose how an answer goes wrong. The
 * server is a field, so each test case has its own, and Dispose stops it afterwards. The tests
 * open or post a stream, read it to the end, and compare either the bytes or the Outcome of the
 * WebFailure that ends the transfer.
 */
using System.Text;
using Engine.Web;
using Watched;

namespace Tests;

public sealed class WebStreamTests : IDisposable
{
    private readonly MisbehavingServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void ABrokenTransferGoesOnWhereItEnded()
    {
        byte[] whole = MisbehavingServer.Pattern(300_000);
        var received = new MemoryStream();
        byte[] block = new byte[8192];
        // A read gives at most 8192 bytes and may give fewer, so the loop ends somewhere past
        // 100,000. The second request therefore starts at received.Length, not at a round number.
        using (WebStream first = WebStream.Open(_server.Address + "/bytes/300000"))
            while (received.Length < 100_000)
                received.Write(block, 0, first.Read(block));

        using WebStream rest = WebStream.Open(_server.Address + "/bytes/300000", received.Length);
        Assert.Equal(received.Length, rest.Start);
        Assert.Equal(300_000 - received.Length, rest.BodyLength);
        rest.CopyTo(received);
        Assert.Equal(whole, received.ToArray());

        using WebStream nothing = WebStream.Open(_server.Address + "/bytes/300000", 300_000);
        // An offset equal to the length leaves nothing to send, which is an empty body and no
        // failure.
        Assert.Equal(0, nothing.Read(block));
    }

    [Theory]
    [InlineData("/silent", WebOutcome.TimedOut)]
    [InlineData("/stalls", WebOutcome.TimedOut)]
    [InlineData("/cut", WebOutcome.ConnectionError)]
    [InlineData("/missing", WebOutcome.ProtocolError)]
    [InlineData("/endless", WebOutcome.DataError)]
    public void FailuresSayWhatHappened(string path, WebOutcome outcome)
    {
        // Only the cases that wait for a timeout are impatient. With 0.5 seconds for all, a slow
        // machine could turn another failure into TimedOut.
        double patience = outcome == WebOutcome.TimedOut ? 0.5 : 60;
        var failure = Assert.Throws<WebFailure>(() =>
        {
            using WebStream stream = WebStream.Open(_server.Address + path, idleTimeout: patience);
            stream.CopyTo(Stream.Null);
        });
        Assert.Equal(outcome, failure.Outcome);
    }

    [Fact]
    public void AnotherThreadCanAbortARead()
    {
        using var abort = new CancellationTokenSource();
        using WebStream stream = WebStream.Open(_server.Address + "/stalls", abort: abort.Token);
        abort.CancelAfter(300);
        Assert.Equal(WebOutcome.Aborted, Assert.Throws<WebFailure>(() => stream.CopyTo(Stream.Null)).Outcome);
    }

    [Fact]
    public void ABodyIsSentWhileItIsWritten()
    {
        using WebStream answer = WebStream.Post(_server.Address + "/echo", "text/plain", body =>
        {
            for (int i = 0; i < 3; i++)
                body.Write(Encoding.UTF8.GetBytes($"part {i};"));
        });
        string echoed = new StreamReader(answer).ReadToEnd();
        Assert.Contains("chunked", echoed);
        Assert.Contains("part 2;", echoed);
    }
}
