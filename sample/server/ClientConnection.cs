/*
 * Carries messages between one client's socket and the server. Receive runs for as long as the
 * connection lasts: it cuts the bytes into messages, and Take hands them to the server, at once or
 * through a slow line. Outgoing messages pass through SendFrame to Append, which collects them in
 * a buffer that one SendWaiting loop at a time empties. The server's lock guards the message
 * writer and the handling of messages, while _lock guards the outgoing buffers and their flags.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Net.Sockets;
using Client.Config;

namespace Sample.Server;

/// <summary>
/// The connection to one client. It reads the client's messages one by one and sends those of the server. <see cref="ServerSwitches"/> can change how
/// it sends them, for tests.
/// </summary>
public sealed class ClientConnection(Socket socket, GameServer server) : IDisposable
{
    /// <summary>
    /// Four bytes of length and four of id. The length includes the header, so a body of 10 bytes
    /// is announced as 18.
    /// </summary>
    private const int Header = 8;
    private const int MostWaitingBytes = 4 << 20;

    private readonly FrameCutter _frames = new(server.Settings.MessageKey);
    private readonly Lock _lock = new();
    private readonly WireWriter _writer = new();
    private readonly SlowLine _toServer = new(server, seed: 1);
    private readonly SlowLine _toClient = new(server, seed: 2);
    private ArrayBufferWriter<byte> _waiting = new();
    private ArrayBufferWriter<byte> _leaving = new();
    private int _waitingFrames;
    /// <summary>
    /// True from the moment a SendWaiting loop is started until it finds nothing left, so that two
    /// loops never mix their bytes.
    /// </summary>
    private bool _isSending;

    /// <summary>The client's account. Null until the login has succeeded.</summary>
    public Account? Account { get; set; }

    /// <summary>The player who is in the world through this connection.</summary>
    public Player? Player { get; set; }

    public async Task Receive()
    {
        try
        {
            // Zero bytes mean that the client has ended the connection. The inner loop leaves less
            // than one frame in the cutter, so there is always free space to receive into.
            while (await socket.ReceiveAsync(_frames.FreeSpace) is > 0 and var count)
            {
                _frames.Add(count);
                while (_frames.TryTake(out int id, out var body))
                    Take(id, body);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
        }
        catch (Exception exception)
        {
            Refuse(exception);
        }
        using var held = server.Hold();
        // Takes the line that late messages also use, instead of calling the server directly.
        _toServer.Send(() => server.Forget(this));
    }

    public void Send(Enum id, WireRecord? message = null)
    {
        // Held until the body has been passed on, because all messages share _writer. Without a
        // message the body is empty and just the header is sent.
        using var held = server.Hold();
        _writer.Clear();
        message?.Write(_writer);
        Send(Convert.ToInt32(id), _writer.Written);
    }

    public void Send(int id, ReadOnlySpan<byte> body) => SendFrame(Header + body.Length, id, body);

    /// <summary>Sends a frame with a length that may be wrong.</summary>
    public void SendFrame(int length, int id, ReadOnlySpan<byte> body)
    {
        using var held = server.Hold();
        if (!_toClient.IsSlow)
        {
            Append(length, id, body);
            return;
        }
        // The span may point into _writer, which the next message overwrites, so a delayed frame
        // needs its own copy.
        byte[] kept = body.ToArray();
        _toClient.Send(() => Append(length, id, kept));
    }

    /// <summary>Sends the first part of a message and closes the connection before its end.</summary>
    public void SendHalf()
    {
        using var held = server.Hold();
        // Announces 100 bytes but supplies 18, header included.
        SendFrame(100, 1, new byte[10]);
        _toClient.Send(() => socket.Shutdown(SocketShutdown.Send));
    }

    /// <summary>Closes the connection properly. The receiving loop then ends and disposes of it.</summary>
    public void Close()
    {
        using var held = server.Hold();
        _toClient.Send(() =>
        {
            if (socket.Connected)
                socket.Shutdown(SocketShutdown.Both);
        });
    }

    /// <summary>Interrupts the connection like a network failure.</summary>
    public void Reset()
    {
        // Lingering for zero seconds makes closing drop unsent data and reset the connection
        // instead of ending it in order.
        socket.LingerState = new LingerOption(true, 0);
        Dispose();
    }

    public void Dispose() => socket.Dispose();

    private void Take(int id, ReadOnlySpan<byte> body)
    {
        using var held = server.Hold();
        if (id == ServerSwitches.Echo)
        {
            // An echo skips both slow lines and the server's handlers, so it isn't counted as a
            // received message.
            Append(Header + body.Length, id, body);
        }
        else if (!_toServer.IsSlow)
        {
            server.Handle(this, id, body);
        }
        else
        {
            // The body lies in the cutter's buffer, which the next message overwrites.
            byte[] kept = body.ToArray();
            _toServer.Send(() => TakeLate(id, kept));
        }
    }

    /// <summary>
    /// Runs outside the receiving loop, whose catch can't see these exceptions. It therefore
    /// reports them itself and disposes of the socket, which also ends that loop.
    /// </summary>
    private void TakeLate(int id, byte[] body)
    {
        try
        {
            server.Handle(this, id, body);
        }
        catch (Exception exception)
        {
            Refuse(exception);
            Dispose();
        }
    }

    private void Refuse(Exception exception) => server.Report($"closed a client that sent {exception.Message}");

    private void Append(int length, int id, ReadOnlySpan<byte> body)
    {
        using var held = _lock.EnterScope();
        var frame = _waiting.GetSpan(Header + body.Length);
        BinaryPrimitives.WriteInt32LittleEndian(frame, length);
        BinaryPrimitives.WriteInt32LittleEndian(frame[4..], id);
        body.CopyTo(frame[Header..]);
        _waiting.Advance(Header + body.Length);
        _waitingFrames++;

        // A client that reads too slowly is dropped once more than 4 MiB wait for it.
        if (_waiting.WrittenCount > MostWaitingBytes)
            Dispose();
        // A running loop picks up this frame itself. Otherwise, with FramesAtOnce at 3, two frames
        // wait and the third starts the sending.
        if (_isSending || _waitingFrames < server.Switches.FramesAtOnce)
            return;
        _isSending = true;
        // The loop starts on this thread and enters _lock again in TakeWaiting, which Lock allows
        // to its holder.
        _ = SendWaiting();
    }

    private async Task SendWaiting()
    {
        try
        {
            // One send may accept just a part of the bytes, so the rest is offered again.
            while (TakeWaiting() is { Length: > 0 } bytes)
                for (int sent = 0; sent < bytes.Length;)
                    sent += await socket.SendAsync(server.Switches.SingleBytes ? bytes.Slice(sent, 1) : bytes[sent..]);
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
        }
    }

    /// <summary>
    /// Swaps the buffers, so that Append can fill one while the socket reads the other. The
    /// returned memory is valid until the next call.
    /// </summary>
    private ReadOnlyMemory<byte> TakeWaiting()
    {
        lock (_lock)
        {
            _leaving.ResetWrittenCount();
            (_leaving, _waiting) = (_waiting, _leaving);
            _waitingFrames = 0;
            // Cleared under the same lock that finds the buffer empty. Otherwise a frame added in
            // between would wait without a loop to send it.
            _isSending = _leaving.WrittenCount > 0;
            return _leaving.WrittenMemory;
        }
    }
}
