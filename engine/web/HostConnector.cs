using System.Net;
using System.Net.Sockets;

namespace Engine.Web;

/// <summary>
/// Connects to a host that may have several addresses. If one doesn't answer soon, the next is tried beside it, and the first that answers is used.
/// </summary>
public static class HostConnector
{
    /// <summary>How long an address is tried alone.</summary>
    private static readonly TimeSpan s_headStart = TimeSpan.FromSeconds(1);

    /// <summary>How long an address may take to answer. By itself, Linux waits for two minutes.</summary>
    private static readonly TimeSpan s_longestAttempt = TimeSpan.FromSeconds(10);

    /// <summary>
    /// After this many seconds in which nothing came, the other side is asked for a sign of life. Who only receives, such as a download, would
    /// otherwise never hear that the connection has failed.
    /// </summary>
    private const int SecondsBeforeProbe = 5;

    private const int TcpOptions = 6, UserTimeout = 18, SystemDefault = 0;

    /// <param name="longestSilence">
    /// After this time without a sign that anything sent has arrived, the connection fails. Null is for callers who have a time limit of their own: Linux
    /// waits for a quarter of an hour, also when this machine has got another address and no answer can come any more.
    /// </param>
    /// <param name="prepare">Sets options of a socket before it connects.</param>
    /// <exception cref="SocketException">None of the addresses answers.</exception>
    public static async Task<Socket> Connect(IPAddress[] addresses, int port, TimeSpan? longestSilence, Action<Socket>? prepare, CancellationToken cancel)
    {
        var first = new TaskCompletionSource<Socket>(TaskCreationOptions.RunContinuationsAsynchronously);
        using var rest = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        Exception failure = new SocketException((int)SocketError.HostNotFound);
        List<Task> attempts = [];
        foreach (var address in addresses)
        {
            attempts.Add(Try(address));
            await Task.WhenAny(first.Task, attempts[^1], Task.Delay(s_headStart, rest.Token)).ConfigureAwait(false);
            if (first.Task.IsCompleted || cancel.IsCancellationRequested)
                break;
        }
        await Task.WhenAny(first.Task, Task.WhenAll(attempts)).ConfigureAwait(false);
        await rest.CancelAsync().ConfigureAwait(false);
        return first.Task.IsCompleted ? await first.Task.ConfigureAwait(false) : throw failure;

        async Task Try(IPAddress address)
        {
            Socket? socket = null;
            try
            {
                socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
                LimitSilence(socket, s_longestAttempt);
                prepare?.Invoke(socket);
                await socket.ConnectAsync(address, port, rest.Token).ConfigureAwait(false);
                LimitSilence(socket, longestSilence);
                if (first.TrySetResult(socket))
                    return;
            }
            catch (Exception exception)
            {
                failure = exception;
            }
            socket?.Dispose();
        }
    }

    private static void LimitSilence(Socket socket, TimeSpan? longest)
    {
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, longest != null);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, SecondsBeforeProbe);
        socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, SecondsBeforeProbe);
        if (OperatingSystem.IsLinux())
            socket.SetRawSocketOption(TcpOptions, UserTimeout, BitConverter.GetBytes((int)(longest?.TotalMilliseconds ?? SystemDefault)));
    }
}
