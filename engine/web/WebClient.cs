using System.Net;
using System.Net.Sockets;

namespace Engine.Web;

/// <summary>The one client through which all requests go, so that they share connections, and its errors in our words.</summary>
internal static class WebClient
{
    // Time limits belong to each request, which knows how long its caller wants to wait.
    private static readonly HttpClient s_client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        UseCookies = false,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        MaxConnectionsPerServer = 64,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Sends and answers as soon as the headers are there.</summary>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancel) =>
        s_client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel);

    /// <summary>What an exception of a transfer means to the caller.</summary>
    public static WebFailure Explain(Exception exception, bool aborted) => exception switch
    {
        WebFailure failure => failure,
        OperationCanceledException or ObjectDisposedException when aborted => new WebFailure(WebOutcome.Aborted, "Request aborted"),
        OperationCanceledException => new WebFailure(WebOutcome.TimedOut, "Request timeout"),
        HttpRequestException { InnerException: SocketException socket } => new WebFailure(WebOutcome.ConnectionError, $"Cannot connect: {socket.SocketErrorCode}", 0, exception),
        HttpRequestException or HttpIOException or SocketException => new WebFailure(WebOutcome.ConnectionError, exception.Message, 0, exception),
        FileNotFoundException or DirectoryNotFoundException => new WebFailure(WebOutcome.ProtocolError, "File not found", 404, exception),
        _ => new WebFailure(WebOutcome.DataError, exception.Message, 0, exception),
    };
}
