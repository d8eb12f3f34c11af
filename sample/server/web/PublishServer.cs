using System.Net;
using System.Net.Sockets;

namespace Sample.Server;

/// <summary>
/// The publisher's web server. It tells clients the addresses of all services and the latest versions, sends the files of a release and receives
/// reports. It only accepts connections from this computer. For tests it can return errors.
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

    /// <summary>The address without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>The first address that clients ask for.</summary>
    public string RootUrl => $"{Address}/root";

    /// <summary>The current release. Setting another one publishes it.</summary>
    public Release Release { get; set; }

    public WebFaults Faults { get; } = new();

    /// <summary>The speed limit for all answers together. 0 means no limit.</summary>
    public int BytesPerSecond { get; set; }

    /// <summary>The number of bytes in all answers so far.</summary>
    public long BytesSent => Interlocked.Read(ref _bytesSent);

    /// <summary>Called with the path of each request.</summary>
    public event Action<string>? Asked;

    /// <summary>
    /// Called for orders, reports about the played character, payment notifications and log lines. The text contains the path and the query or form.
    /// </summary>
    public event Action<string>? Told;

    /// <summary>Which voice service the clients must use: 1 is the first, any other number the second.</summary>
    public int VoiceService { get; set; }

    /// <param name="port">0 uses a free port. Throws <see cref="HttpListenerException"/> if the port is already used.</param>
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
                // Another program has taken the port in the meantime.
            }
    }

    public void Dispose()
    {
        _stop.Cancel();
        _listener.Close();
    }

    internal void BeginSending() => Interlocked.Increment(ref _sending);

    internal void EndSending() => Interlocked.Decrement(ref _sending);

    /// <summary>Counts sent bytes and returns how long to wait before the next part.</summary>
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
            // The client has closed the connection, or the server ends.
            context.Response.Abort();
        }
    }
}
