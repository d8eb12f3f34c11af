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
    private const int Header = 8;
    private const int MostWaitingBytes = 4 << 20;

    private readonly FrameCutter _frames = new(server.Settings.MessageKey);
    private readonly Lock _lock = new();
    private readonly WireWriter _writer = new();
    private ArrayBufferWriter<byte> _waiting = new();
    private ArrayBufferWriter<byte> _leaving = new();
    private int _waitingFrames;
    private bool _isSending;

    /// <summary>The client's account. Null until the login has succeeded.</summary>
    public Account? Account { get; set; }

    /// <summary>The player who is in the world through this connection.</summary>
    public Player? Player { get; set; }

    public async Task Receive()
    {
        try
        {
            while (await socket.ReceiveAsync(_frames.FreeSpace) is > 0 and var count)
            {
                _frames.Add(count);
                while (_frames.TryTake(out int id, out var body))
                    server.Handle(this, id, body);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
        }
        catch (Exception exception)
        {
            server.Report($"closed a client that sent {exception.Message}");
        }
        server.Forget(this);
    }

    public void Send(Enum id, WireRecord? message = null)
    {
        lock (_lock)
        {
            _writer.Clear();
            message?.Write(_writer);
            Append(Header + _writer.Written.Length, Convert.ToInt32(id), _writer.Written);
        }
    }

    public void Send(int id, ReadOnlySpan<byte> body) => SendFrame(Header + body.Length, id, body);

    /// <summary>Sends a frame with a length that may be wrong.</summary>
    public void SendFrame(int length, int id, ReadOnlySpan<byte> body)
    {
        lock (_lock)
            Append(length, id, body);
    }

    /// <summary>Sends the first part of a message and closes the connection before its end.</summary>
    public void SendHalf()
    {
        SendFrame(100, 1, new byte[10]);
        socket.Shutdown(SocketShutdown.Send);
    }

    /// <summary>Closes the connection properly. The receiving loop then ends and disposes of it.</summary>
    public void Close()
    {
        if (socket.Connected)
            socket.Shutdown(SocketShutdown.Both);
    }

    /// <summary>Interrupts the connection like a network failure.</summary>
    public void Reset()
    {
        socket.LingerState = new LingerOption(true, 0);
        Dispose();
    }

    public void Dispose() => socket.Dispose();

    private void Append(int length, int id, ReadOnlySpan<byte> body)
    {
        var frame = _waiting.GetSpan(Header + body.Length);
        BinaryPrimitives.WriteInt32LittleEndian(frame, length);
        BinaryPrimitives.WriteInt32LittleEndian(frame[4..], id);
        body.CopyTo(frame[Header..]);
        _waiting.Advance(Header + body.Length);
        _waitingFrames++;

        if (_waiting.WrittenCount > MostWaitingBytes)
            Dispose();
        if (_isSending || _waitingFrames < server.Switches.FramesAtOnce)
            return;
        _isSending = true;
        _ = SendWaiting();
    }

    private async Task SendWaiting()
    {
        try
        {
            while (TakeWaiting() is { Length: > 0 } bytes)
                for (int sent = 0; sent < bytes.Length;)
                    sent += await socket.SendAsync(server.Switches.SingleBytes ? bytes.Slice(sent, 1) : bytes[sent..]);
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
        }
    }

    private ReadOnlyMemory<byte> TakeWaiting()
    {
        lock (_lock)
        {
            _leaving.ResetWrittenCount();
            (_leaving, _waiting) = (_waiting, _leaving);
            _waitingFrames = 0;
            _isSending = _leaving.WrittenCount > 0;
            return _leaving.WrittenMemory;
        }
    }
}
