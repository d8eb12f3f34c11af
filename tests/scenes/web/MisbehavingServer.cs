/*
 * Answers HTTP by hand over a loopback socket, so that it can break the protocol in ways a proper
 * server would not. Accept hands every connection to a Serve of its own, which reads the request's
 * head and lets Answer choose the behaviour by the first part of the path. A connection gets at
 * most one answer and is closed when Serve ends, so an answer that returns early cuts the client
 * off. The answers that wait or send without end hang on _stop, which Dispose cancels.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Watched;

/// <summary>
/// A small web server with one address for each way in which servers go wrong, and a few that work, to try the requests on.
/// </summary>
public sealed class MisbehavingServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, so several servers can run side by side. Address
    /// reads the chosen port back.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _stop = new();
    private static readonly byte[] s_block = Pattern(64 * 1024);

    public MisbehavingServer()
    {
        _listener.Start();
        _ = Accept();
    }

    /// <summary>Its address, without a slash at the end.</summary>
    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";

    /// <summary>Further addresses by name. Each is answered when its task ends.</summary>
    public ConcurrentDictionary<string, Task<byte[]>> Files { get; } = [];

    /// <summary>The bytes that "/bytes/N" answers with.</summary>
    public static byte[] Pattern(int length)
    {
        // Repeats after 65536 bytes, which is also the length of s_block, so SendBytes can serve
        // any length from that one block. Byte 100 is 3100 >> 3 = 387, cut to 131, and so is byte
        // 65636.
        byte[] bytes = new byte[length];
        for (int i = 0; i < length; i++)
            bytes[i] = (byte)(i % 65536 * 31 >> 3);
        return bytes;
    }

    public void Dispose()
    {
        _stop.Cancel();
        _listener.Stop();
    }

    private async Task Accept()
    {
        while (!_stop.IsCancellationRequested)
        {
            try
            {
                TcpClient client = await _listener.AcceptTcpClientAsync(_stop.Token);
                // Not awaited, so a client that is kept hanging does not hold up the next.
                _ = Task.Run(() => Serve(client));
            }
            catch (Exception e) when (e is OperationCanceledException or SocketException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            try
            {
                NetworkStream stream = client.GetStream();
                string head = await ReadHead(stream);
                // "GET /cut HTTP/1.1" gives "/cut". A head without a space gives an empty path.
                string path = head.Split(' ') is [_, var asked, ..] ? asked : "";
                await Answer(stream, path, head);
            }
            catch (Exception e) when (e is IOException or OperationCanceledException or SocketException)
            {
                // The other side has left, which is what some of these addresses provoke.
            }
        }
    }

    /// <summary>
    /// "/bytes/100?x=1" becomes "bytes" and "100". "stalls" and "cut" send the same bytes, but the
    /// first then holds the connection open while the second returns and so closes it. A name that
    /// is neither listed here nor in Files gets no answer, only the close.
    /// </summary>
    private Task Answer(NetworkStream stream, string path, string head)
    {
        string[] steps = path.Split('?')[0].Trim('/').Split('/');
        return steps[0] switch
        {
            "text" => Send(stream, "200 OK", "Content-Length: 5\r\n", "hello"),
            "bytes" => SendBytes(stream, long.Parse(steps[1]), RangeStart(head), long.Parse(steps[1])),
            "half" => Then(SendBytes(stream, long.Parse(steps[1]), 0, long.Parse(steps[1]) / 2), Hold),
            "echo" => Echo(stream, head),
            "missing" => Send(stream, "404 Not Found", "Content-Length: 4\r\n", "gone"),
            "broken" => Send(stream, "500 Internal Server Error", "Content-Length: 0\r\n", ""),
            "silent" => Hold(),
            "stalls" => Then(Send(stream, "200 OK", "Content-Length: 100000\r\n", "some"), Hold),
            "cut" => Send(stream, "200 OK", "Content-Length: 100000\r\n", "some"),
            "cut-chunk" => Send(stream, "200 OK", "Transfer-Encoding: chunked\r\n", "ffff\r\nsome"),
            "boasts" => Send(stream, "200 OK", "Content-Length: 900000000000\r\n", "some"),
            "endless" => Then(Send(stream, "200 OK", "", "some"), () => SendForEver(stream)),
            "trickles" => Then(Send(stream, "200 OK", "Content-Length: 16\r\n", ""), () => Trickle(stream, 16)),
            "noise" => stream.WriteAsync("no web server at all\r\n\r\n"u8.ToArray()).AsTask(),
            "without-parts" => SendFile(stream, Files[steps[1]], 0),
            "hangs-up" => SendFile(stream, Files[steps[1]], RangeStart(head), parts: 4),
            "no-length" => Send(stream, "200 OK", "", "until the end"),
            _ => Files.TryGetValue(steps[0], out var file) ? SendFile(stream, file, RangeStart(head)) : Task.CompletedTask,
        };
    }

    /// <summary>Sends a file from a place on. With several parts, only one of them is sent of what was announced.</summary>
    private static async Task SendFile(NetworkStream stream, Task<byte[]> file, long from, int parts = 1)
    {
        // The head announces everything from the place on, but at most one part follows. With 1000
        // bytes in 4 parts, a start at 0 sends 250 of 1000, and a start at 900 sends all 100 that
        // remain, so a client that resumes gets through.
        byte[] bytes = await file;
        await SendHead(stream, bytes.Length, from);
        await stream.WriteAsync(bytes.AsMemory((int)from, Math.Min(bytes.Length - (int)from, bytes.Length / parts)));
    }

    private static async Task Then(Task first, Func<Task> second)
    {
        await first;
        await second();
    }

    private async Task SendForEver(NetworkStream stream)
    {
        // Left only by an exception, when the server stops or the client has gone; Serve catches
        // both.
        while (true)
            await stream.WriteAsync(s_block, _stop.Token);
    }

    private async Task Trickle(NetworkStream stream, int bytes)
    {
        for (int i = 0; i < bytes; i++)
        {
            // Half a second a byte, so the 16 bytes of "trickles" take about 8 seconds.
            await Task.Delay(500, _stop.Token);
            await stream.WriteAsync(s_block.AsMemory(0, 1), _stop.Token);
        }
    }

    /// <summary>
    /// Ends only by cancellation. It does not notice that the client has left.
    /// </summary>
    private Task Hold() => Task.Delay(Timeout.Infinite, _stop.Token);

    private static async Task<string> ReadHead(NetworkStream stream)
    {
        var head = new StringBuilder();
        byte[] one = new byte[1];
        // Reads byte by byte so as to take nothing of the body, which Echo still needs from the
        // stream. The head is over at "\r\n\r\n", where the last and the third last character are
        // both '\n', or when the connection ends.
        while (!(head.Length > 3 && head[^1] == '\n' && head[^3] == '\n') && await stream.ReadAsync(one) == 1)
            head.Append((char)one[0]);
        return head.ToString();
    }

    private static long RangeStart(string head)
    {
        // "Range: bytes=500-" gives 500, and a head without a range gives 0. An end of the range
        // is ignored.
        int at = head.IndexOf("bytes=", StringComparison.OrdinalIgnoreCase);
        return at < 0 ? 0 : long.Parse(head[(at + 6)..head.IndexOf('-', at)]);
    }

    private static async Task Send(NetworkStream stream, string status, string headers, string body) =>
        await stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\n{headers}Connection: close\r\n\r\n{body}"));

    /// <summary>States the whole length, and sends what lies between two places.</summary>
    private static async Task SendBytes(NetworkStream stream, long length, long from, long to)
    {
        // The second condition lets "/bytes/0" be answered with an empty 200 instead of a 416.
        if (from >= length && from > 0)
        {
            await Send(stream, "416 Range Not Satisfiable", $"Content-Length: 0\r\nContent-Range: bytes */{length}\r\n", "");
            return;
        }
        await SendHead(stream, length, from);
        for (long at = from; at < to;)
        {
            // Keeps each byte at its place in the pattern after a start in mid-block: at 100000
            // the block is entered at 34464, and at most 31072 bytes are sent before it starts
            // over.
            int inBlock = (int)(at % s_block.Length);
            int count = (int)Math.Min(s_block.Length - inBlock, to - at);
            await stream.WriteAsync(s_block.AsMemory(inBlock, count));
            at += count;
        }
    }

    private static Task SendHead(NetworkStream stream, long length, long from)
    {
        // From 500 of 1000 gives "bytes 500-999/1000" and a Content-Length of 500.
        string range = from > 0 ? $"Content-Range: bytes {from}-{length - 1}/{length}\r\n" : "";
        return Send(stream, from > 0 ? "206 Partial Content" : "200 OK", $"Content-Length: {length - from}\r\n{range}", "");
    }

    // Answers with what was sent, first line and headers included.
    private static async Task Echo(NetworkStream stream, string head)
    {
        var body = new MemoryStream();
        byte[] block = new byte[4096];
        bool chunked = head.Contains("chunked", StringComparison.OrdinalIgnoreCase);
        int at = head.IndexOf("Content-Length:", StringComparison.OrdinalIgnoreCase);
        long expected = at < 0 ? 0 : long.Parse(head[(at + 15)..head.IndexOf('\r', at)]);
        // A chunked body is read until its closing empty chunk and is sent back with the chunk
        // sizes still in it. If the client stops sending before the end, it gets no answer.
        while (chunked ? !Encoding.Latin1.GetString(body.ToArray()).EndsWith("0\r\n\r\n") : body.Length < expected)
        {
            int count = await stream.ReadAsync(block);
            if (count == 0)
                return;
            body.Write(block, 0, count);
        }
        byte[] answer = [.. Encoding.UTF8.GetBytes(head), .. body.ToArray()];
        await Send(stream, "200 OK", $"Content-Length: {answer.Length}\r\n", "");
        await stream.WriteAsync(answer);
    }
}
