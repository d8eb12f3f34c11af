using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;

namespace Engine.Web;

/// <summary>
/// The HTTP client that all requests share, so that they can reuse connections. It also converts errors to <see cref="WebFailure"/>.
/// </summary>
internal static class WebClient
{
    // Without a time limit, because each request has its own.
    private static readonly HttpClient s_client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        UseCookies = false,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        MaxConnectionsPerServer = 64,

        // The rest of an answer that nobody wants any more would keep the line busy.
        MaxResponseDrainSize = 0,
        Proxy = new ProxyToOthers(),
        ConnectCallback = static async (context, cancel) => new NetworkStream(await Connect(context.DnsEndPoint, cancel).ConfigureAwait(false), ownsSocket: true),
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Sends a request. Returns as soon as the headers of the answer have arrived.</summary>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancel) =>
        s_client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel);

    private static async Task<Socket> Connect(DnsEndPoint server, CancellationToken cancel)
    {
        var addresses = await Dns.GetHostAddressesAsync(server.Host, cancel).ConfigureAwait(false);
        return await HostConnector.Connect(addresses, server.Port, prepare: null, cancel).ConfigureAwait(false);
    }

    /// <summary>Converts an exception during a transfer to the error that the caller gets.</summary>
    public static WebFailure Explain(Exception exception, bool aborted) => exception switch
    {
        WebFailure failure => failure,
        OperationCanceledException or ObjectDisposedException when aborted => new WebFailure(WebOutcome.Aborted, "Request aborted"),
        OperationCanceledException => new WebFailure(WebOutcome.TimedOut, "Request timeout"),
        HttpRequestException { InnerException: SocketException socket } => new WebFailure(WebOutcome.ConnectionError, $"Cannot connect: {socket.SocketErrorCode}", 0, exception),
        HttpRequestException { InnerException: AuthenticationException } => new WebFailure(WebOutcome.ConnectionError, $"No safe connection: {exception.GetBaseException().Message}", 0, exception),
        HttpRequestException or HttpIOException or SocketException => new WebFailure(WebOutcome.ConnectionError, exception.Message, 0, exception),
        FileNotFoundException or DirectoryNotFoundException => new WebFailure(WebOutcome.ProtocolError, "File not found", 404, exception),
        _ => new WebFailure(WebOutcome.DataError, exception.Message, 0, exception),
    };

    /// <summary>The proxy of the user's settings. It isn't asked for servers on this computer, because it would look for them on its own.</summary>
    private sealed class ProxyToOthers : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => destination.IsLoopback ? null : HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
