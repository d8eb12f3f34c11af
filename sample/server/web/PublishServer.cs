using System.Net;
using System.Net.Sockets;

namespace Sample.Server;

/// <summary>
/// The publisher's web server: tells clients where everything is and what is new, hands out the files of a release, and takes reports.
/// It listens to this machine only and can be told to fail.
/// </summary>
public sealed class PublishServer : IDisposable
{
    private const int MostPorts = 20;

    private readonly HttpListener _listener = new();
    private readonly CancellationTokenSource _stop = new();
    private readonly PublishAnswers _answers;
    private long _bytesSent;
    private int _sending;

    private PublishServer(int port, Release release)
    {
        Address = $"http://127.0.0.1:{port}";
        Release = release;
        _answers = new PublishAnswers(this);
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        _ = Accept();
    }

    /// <summary>Without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>Where clients begin.</summary>
    public string RootUrl => $"{Address}/root";

    /// <summary>Replacing it publishes the next one.</summary>
    public Release Release { get; set; }

    public WebFaults Faults { get; } = new();

    /// <summary>All answers share it. 0 sends as fast as the line goes.</summary>
    public int BytesPerSecond { get; set; }

    /// <summary>Of all answers so far.</summary>
    public long BytesSent => Interlocked.Read(ref _bytesSent);

    /// <summary>Hears the path of every request.</summary>
    public event Action<string>? Asked;

    /// <summary>Hears orders, played reports, payment notifications and log lines, each as its path with the query or form behind it.</summary>
    public event Action<string>? Told;

    /// <summary>Which voice service clients are to use: 1 is the first, any other number the second.</summary>
    public int VoiceService { get; set; }

    /// <param name="port">0 takes a free one. A port that is taken throws an <see cref="HttpListenerException"/>.</param>
    public static PublishServer Start(int port, Release release)
    {
        if (port != 0)
            return new(port, release);
        for (int tries = 1; ; tries++)
            try
            {
                return new(FreePort(), release);
            }
            catch (HttpListenerException) when (tries < MostPorts)
            {
                // Somebody else was faster.
            }
    }

    public void Dispose()
    {
        _stop.Cancel();
        _listener.Close();
    }

    internal void BeginSending() => Interlocked.Increment(ref _sending);

    internal void EndSending() => Interlocked.Decrement(ref _sending);

    /// <summary>Answers how long the next part has to wait.</summary>
    internal TimeSpan CountSent(int bytes)
    {
        Interlocked.Add(ref _bytesSent, bytes);
        return BytesPerSecond > 0 ? TimeSpan.FromSeconds((double)bytes * Volatile.Read(ref _sending) / BytesPerSecond) : TimeSpan.Zero;
    }

    internal void Tell(string request) => Told?.Invoke(request);

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private async Task Accept()
    {
        while (!_stop.IsCancellationRequested)
            try
            {
                var context = await _listener.GetContextAsync();
                _ = Task.Run(() => Serve(context));
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                return;
            }
    }

    private async Task Serve(HttpListenerContext context)
    {
        string path = Uri.UnescapeDataString(context.Request.Url!.AbsolutePath);
        Asked?.Invoke(path);
        try
        {
            using var body = _answers.Find(path, context.Request);
            await new WebReply(this, context, Faults.Take(path), _stop.Token).Send(body);
        }
        catch (Exception exception) when (exception is HttpListenerException or IOException or OperationCanceledException or ObjectDisposedException)
        {
            // The client has left, or the server ends.
            context.Response.Abort();
        }
    }
}
