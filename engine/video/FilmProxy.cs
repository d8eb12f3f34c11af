using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Engine.Web;

namespace Engine.Video;

/// <summary>
/// A web proxy on this computer through which a decoder reads one film. The game fetches the film itself, so the certificate is checked as for every
/// request, and the film's address isn't in the list of programs, which all users of the computer can see. They don't know the proxy's password.
/// </summary>
internal sealed partial class FilmProxy : IDisposable
{
    /// <summary>The address under which the decoder finds the film.</summary>
    public const string FilmAddress = "http://film/";

    private const int LongestRequest = 4096;
    private const int BlockSize = 64 * 1024;

    private static readonly byte[] s_loginFirst = Encoding.ASCII.GetBytes(
        "HTTP/1.1 407 Proxy Authentication Required\r\nProxy-Authenticate: Basic realm=\"film\"\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");

    private readonly string _address;
    private readonly string _login = "film:" + RandomNumberGenerator.GetHexString(32);
    private readonly string _loginHeader;
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _stop = new();
    private volatile string? _failure;

    public FilmProxy(string address)
    {
        _address = address;
        _loginHeader = $"Proxy-Authorization: Basic {Convert.ToBase64String(Encoding.ASCII.GetBytes(_login))}\r\n";
        _listener.Start();
        _ = Accept();
    }

    /// <summary>The proxy's own address, with the password.</summary>
    public string Address => $"http://{_login}@{_listener.LocalEndpoint}";

    /// <summary>Why the film couldn't be fetched, or null.</summary>
    public string? Failure => _failure;

    public void Dispose()
    {
        _stop.Cancel();
        _listener.Dispose();
    }

    // A film is a single file. If it links to others, they aren't fetched.
    [GeneratedRegex(@"^GET http://film(:80)?/ .*\r\nRange: bytes=(?<from>\d{1,18})-", RegexOptions.Singleline)]
    private static partial Regex FilmRequest();

    private async Task Accept()
    {
        try
        {
            while (true)
                _ = Serve(await _listener.AcceptTcpClientAsync(_stop.Token));
        }
        catch (Exception e) when (e is OperationCanceledException or SocketException or ObjectDisposedException)
        {
            // The decoder has ended.
        }
    }

    private async Task Serve(TcpClient client)
    {
        using var connection = client;
        try
        {
            NetworkStream decoder = client.GetStream();
            string request = await ReadHead(decoder);
            if (!request.Contains(_loginHeader, StringComparison.Ordinal))
                await decoder.WriteAsync(s_loginFirst, _stop.Token);
            else if (FilmRequest().Match(request) is { Success: true } match)
                await Task.Factory.StartNew(() => Send(decoder, long.Parse(match.Groups["from"].Value, CultureInfo.InvariantCulture)),
                    _stop.Token, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        catch (WebFailure failure) when (failure.Outcome != WebOutcome.Aborted)
        {
            _failure = failure.Message;
        }
        catch (Exception e) when (e is IOException or OperationCanceledException)
        {
            // The decoder has ended, or reads on at another place.
        }
    }

    private async Task<string> ReadHead(NetworkStream decoder)
    {
        byte[] head = new byte[LongestRequest];
        int length = 0;
        while (length < head.Length && !head.AsSpan(0, length).EndsWith("\r\n\r\n"u8))
        {
            int count = await decoder.ReadAsync(head.AsMemory(length), _stop.Token);
            if (count == 0)
                break;
            length += count;
        }
        return Encoding.ASCII.GetString(head, 0, length);
    }

    private void Send(NetworkStream decoder, long from)
    {
        using WebStream film = WebStream.Open(_address, from, abort: _stop.Token);
        film.LargestSize = long.MaxValue;

        // Without a length, the decoder reads the film from beginning to end.
        long length = film.Start + film.BodyLength;
        string status = film.BodyLength < 0 ? "200 OK" : $"206 Partial Content\r\nContent-Length: {length - from}\r\nContent-Range: bytes {from}-{length - 1}/{length}";
        decoder.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\n\r\n"));

        // A server that can't send parts sends the film from its beginning.
        long skip = from - film.Start;
        byte[] block = new byte[BlockSize];
        while (film.Read(block) is > 0 and var count)
        {
            int skipped = (int)Math.Clamp(skip, 0, count);
            skip -= skipped;
            decoder.Write(block, skipped, count - skipped);
        }
    }
}
