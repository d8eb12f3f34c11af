using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;

namespace Engine.Web;

/// <summary>
/// The HTTP clients that all requests share, so that they can reuse connections. It also converts errors to <see cref="WebFailure"/>.
/// </summary>
internal static class WebClient
{
    private static readonly HttpClient s_client = Make(lifetime: TimeSpan.FromMinutes(5), longestSilence: TimeSpan.FromSeconds(IdleTimeout.UsualSeconds));

    /// <summary>
    /// For requests with a body. The server may take its time to read it, so only the request's own time limit counts. Each has a connection of its own,
    /// because nobody would notice that one has failed while it wasn't used.
    /// </summary>
    private static readonly HttpClient s_uploads = Make(lifetime: TimeSpan.Zero, longestSilence: null);

    /// <summary>Sends a request. Returns as soon as the headers of the answer have arrived.</summary>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancel) =>
        (message.Content == null ? s_client : s_uploads).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel);

    /// <summary>The client has no time limit, because each request has its own.</summary>
    private static HttpClient Make(TimeSpan lifetime, TimeSpan? longestSilence) => new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        UseCookies = false,
        PooledConnectionLifetime = lifetime,
        MaxConnectionsPerServer = 64,

        // The rest of an answer that nobody wants any more would keep the line busy.
        MaxResponseDrainSize = 0,
        Proxy = new ProxyToOthers(),
        ConnectCallback = async (context, cancel) =>
        {
            var addresses = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, cancel).ConfigureAwait(false);
            var socket = await HostConnector.Connect(addresses, context.DnsEndPoint.Port, longestSilence, prepare: null, cancel).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        },
    })
    { Timeout = Timeout.InfiniteTimeSpan };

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
