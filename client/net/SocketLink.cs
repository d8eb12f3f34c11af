/*
 * Runs the life of a single socket: Run opens it and then reads in a loop until something ends it,
 * while Send starts a separate task for each batch of bytes. Whatever ends the connection is noted
 * in End, where the first cause stays. Close may come from another thread at any moment, even
 * during the connect, so the steps check m_IsClosed and treat errors after it as expected. A link
 * is used once: its closed flag and its end are never reset.
 */
using System.Net;
using System.Net.Sockets;
using Engine.Web;

namespace Client.Net;

/// <summary>
/// One socket from its connect to its end. Works on the socket's threads and only notes what happened to it;
/// <see cref="TcpClient"/>, on the main thread, draws the conclusions.
/// </summary>
/// <param name="isCongested">Whether too many received messages wait. While it answers true nothing is read, and the server has to wait.</param>
internal sealed class SocketLink(DataProcess receive, Action sent, Func<bool> isCongested)
{
    private const int SendBufferOption = 131072;
    private const int ReceiveBufferOption = 262144;
    private const int CongestionPause = 5;
    private const int LongestLastSending = 1000;

    /// <summary>
    /// Guards the hand-over of received bytes against Close.
    /// </summary>
    private readonly Lock m_HandOver = new();
    private readonly CancellationTokenSource m_Closing = new();
    /// <summary>
    /// Belongs to the sending in progress. m_SendingFlag, 0 or 1, says whether there is one.
    /// </summary>
    private readonly byte[] m_SendBuffer = new byte[TcpClient.ASYNC_SEND_BUFFER_SIZE];
    private volatile Socket? m_Socket;
    private int m_SendingFlag;
    private volatile bool m_IsClosed;
    private volatile bool m_IsOpen;
    private volatile SocketEnd? m_End;

    /// <summary>Whether the connect has succeeded.</summary>
    public bool IsOpen => m_IsOpen;

    /// <summary>
    /// Already false once an end is noted, even if the socket still calls itself connected.
    /// </summary>
    public bool IsConnected => m_IsOpen && m_End == null && m_Socket is { Connected: true };

    public bool IsSending => m_SendingFlag != 0;

    /// <summary>What has ended the connection; null while nothing has.</summary>
    public SocketEnd? End => m_End;

    /// <summary>
    /// Bytes, counted before they are handed over, so rejected ones are included.
    /// </summary>
    public int ReceivedCount { get; private set; }

    public async Task Run(string host, int port, TimeSpan? longestSilence)
    {
        if (await Open(host, port, longestSilence).ConfigureAwait(false))
            await ReceiveAll(m_Socket!).ConfigureAwait(false);
    }

    /// <summary>False while the last bytes are still on their way: nothing is sent then.</summary>
    public bool Send(ReadOnlySpan<byte> data)
    {
        // The connection is tested first, so a refused call doesn't take the flag. Exchange
        // returns 0 to just one caller, who then owns the buffer.
        if (!IsConnected || Interlocked.Exchange(ref m_SendingFlag, 1) != 0)
            return false;
        // The data must fit into ASYNC_SEND_BUFFER_SIZE bytes, or CopyTo throws. After the copy
        // the caller may reuse its own memory.
        data.CopyTo(m_SendBuffer);
        _ = SendBuffer(m_Socket!, data.Length);
        return true;
    }

    /// <summary>Closes the socket. No received byte is handed on afterwards.</summary>
    public void Close()
    {
        // Waits for a hand-over in progress. The next one sees the flag and stops.
        lock (m_HandOver)
            m_IsClosed = true;
        // Ends a connect that is still under way; m_Socket is null until that has succeeded.
        m_Closing.Cancel();
        if (m_Socket is not { } socket)
            return;
        try
        {
            if (socket.Connected)
                socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException exception)
        {
            Log.Warning($"Shutdown Exception: {exception.Message}");
        }
        try
        {
            socket.Dispose();
        }
        catch (SocketException exception)
        {
            Log.Warning($"_Socket Close: {exception.Message}");
        }
    }

    private async Task<bool> Open(string host, int port, TimeSpan? longestSilence)
    {
        try
        {
            var addresses = await FindAddresses(host).ConfigureAwait(false);
            if (addresses.Length == 0)
            {
                Log.Error($"Invalid server IP:{host}");
                Note(new SocketEnd(ECloseTag.NoAddress));
                return false;
            }

            m_Socket = await HostConnector.Connect(addresses, port, longestSilence, SetBuffers, m_Closing.Token).ConfigureAwait(false);
            // Close may have come during the connect, when it found no socket to dispose. It sets
            // the flag before it looks for the socket, and here the socket is stored before the
            // flag is read, so the later of the two disposes it.
            if (m_IsClosed)
            {
                m_Socket.Dispose();
                return false;
            }
            Log.Info($"Connected success {Environment.TickCount}");
            m_IsOpen = true;
            return true;
        }
        catch (Exception exception)
        {
            // A connect cancelled by Close also lands here. It is noted as ConnectFailed, but
            // without a warning.
            if (!m_IsClosed)
                Log.Warning($"Connect fail:{Environment.TickCount} {exception.Message}");
            Note(new SocketEnd(ECloseTag.ConnectFailed));
            return false;
        }
    }

    private static void SetBuffers(Socket socket) => (socket.SendBufferSize, socket.ReceiveBufferSize) = (SendBufferOption, ReceiveBufferOption);

    private static async Task<IPAddress[]> FindAddresses(string host)
    {
        try
        {
            return await Dns.GetHostAddressesAsync(host).ConfigureAwait(false);
        }
        catch (SocketException)
        {
            // An unknown host counts as one without addresses, so Open notes NoAddress and not
            // ConnectFailed.
            return [];
        }
    }

    private async Task ReceiveAll(Socket socket)
    {
        try
        {
            byte[] buffer = new byte[TcpClient.ASYNC_RECV_BUFFER_SIZE];
            while (true)
            {
                // Asks again every 5 milliseconds or so. The test of m_IsClosed lets a closed link
                // leave the wait, after which the receive fails on the disposed socket.
                while (isCongested() && !m_IsClosed)
                    await Task.Delay(CongestionPause).ConfigureAwait(false);
                int count = await socket.ReceiveAsync(buffer, SocketFlags.None).ConfigureAwait(false);
                // Zero bytes mean that the other side has finished sending. The wait below ends
                // when the sending is done, when an end is noted, or after 1000 rounds.
                if (count == 0)
                {
                    // A broken connection tells its error only once. When a sending gets it, this looks like an orderly end.
                    for (int waited = 0; IsSending && m_End == null && waited < LongestLastSending; waited++)
                        await Task.Delay(1).ConfigureAwait(false);
                    // If the sending has noted its error meanwhile, that one stays the cause.
                    OnServerClosed();
                    return;
                }
                ReceivedCount += count;
                // On false the end is already noted, or the link was closed, so the loop just
                // stops.
                if (!HandOver(buffer, count))
                    return;
            }
        }
        catch (SocketException exception)
        {
            OnSocketError("Receive", exception.SocketErrorCode);
        }
        catch (ObjectDisposedException) when (m_IsClosed)
        {
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "handling received data");
            Note(new SocketEnd(ECloseTag.ReceiveFailed));
        }
    }

    private bool HandOver(byte[] data, int length)
    {
        lock (m_HandOver)
        {
            if (m_IsClosed)
                return false;
            if (m_Socket is not { Connected: true })
            {
                Note(new SocketEnd(ECloseTag.NotConnected));
                return false;
            }
            // Runs on the socket's thread and inside the lock, so Close waits until it returns.
            // The array is reused for the next receive, so the receiver must not keep it.
            if (receive(data, length))
                return true;
        }
        Log.Error("Invalid package length!");
        Note(new SocketEnd(ECloseTag.InvalidData));
        return false;
    }

    private void OnServerClosed()
    {
        Log.Info($"Socket recv eventArgs.BytesTransferred = 0,{Environment.TickCount}");
        // While _SocketJudge is off, no end is noted here, although receiving stops.
        if (MessageProtocal._SocketJudge)
            Note(new SocketEnd(ECloseTag.ClosedByServer));
    }

    /// <summary>Notes what has ended the connection. Only the first cause counts.</summary>
    private void Note(SocketEnd end) => Interlocked.CompareExchange(ref m_End, end, null);

    private void OnSocketError(string operation, SocketError error)
    {
        // After the link's own Close, errors of pending operations are expected and are neither
        // logged nor noted.
        if (m_IsClosed)
            return;
        Log.Warning($"Socket LastOperation = {operation}, Error = {error}, Tick = {Environment.TickCount}");
        Note(new SocketEnd(ECloseTag.SocketError, error));
    }

    private async Task SendBuffer(Socket socket, int length)
    {
        try
        {
            // SendAsync may take only a part: of 1000 bytes it may send 600, and the next round
            // then sends the 400 from position 600.
            for (int start = 0; start < length;)
                start += await socket.SendAsync(m_SendBuffer.AsMemory(start, length - start), SocketFlags.None).ConfigureAwait(false);
            // Cleared before the notification, so that a Send made from there is accepted. After a
            // failure the flag stays set, and this link sends nothing more.
            Volatile.Write(ref m_SendingFlag, 0);
            sent();
        }
        catch (SocketException exception)
        {
            OnSocketError("Send", exception.SocketErrorCode);
        }
        catch (ObjectDisposedException) when (m_IsClosed)
        {
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "sending messages");
            Note(new SocketEnd(ECloseTag.SendFailed));
        }
    }
}
