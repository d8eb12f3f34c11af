/*
 * Connects the client to a plain socket in the same process and pushes 100,000 messages through it
 * in each direction. Run makes the incoming bytes once, then hands Receive and Send to Measure,
 * which runs each of them many times. Both work in batches of 2,000 and finish one before they
 * begin the next. Receive drives the client until its handler has counted the batch in _handled;
 * Send counts bytes at the server's end instead.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Client.Net;
using Engine;
using PBProto;

namespace Bench;

/// <summary>Small messages through the whole connection, each way, over a real socket.</summary>
public sealed class MessagesBenchmark : IBenchmark
{
    private const int Messages = 100_000;

    // What comes in one frame when 100,000 come in a second.
    private const int Batch = 2000;
    private const int Id = 0x10012;

    private int _handled;

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        Log.ConsoleLevel = LogLevel.Warning;
        // The value is static and outlives this benchmark, so the end of Run sets it to 40.
        MessageProcessHelper.s_FrameDisCount = Messages;
        var client = new SimpleClient();
        client.Register<PBMsgHeartbeatResponse>(Id, (_, _) => _handled++);
        using var server = Connect(client);
        byte[] frames = MakeFrames();

        Measure(figures, "received", () => Receive(client, server, frames));
        Measure(figures, "sent", () => Send(client, server));
        client.DisConnect(true);
        MessageProcessHelper.s_FrameDisCount = 40;
    }

    private static void Measure(Figures figures, string what, Action action)
    {
        // The median of ten rounds gives the rate: 500 ms would be 200,000 messages a second. The
        // action then runs once more for processor time and bytes, which are counted for the whole
        // process and so include work on other threads.
        double milliseconds = Figures.Milliseconds(action, 10);
        figures.Add($"{what} messages a second", Messages / milliseconds * 1000, "", "> 100000");

        long bytes = GC.GetTotalAllocatedBytes(true);
        var processor = Environment.CpuUsage.TotalTime;
        action();
        figures.Add($"processor for 100,000 {what} messages, both ends", (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds, "ms", "< 1000");
        figures.Add($"bytes allocated for one {what} message", (GC.GetTotalAllocatedBytes(true) - bytes) / (double)Messages, "bytes");
    }

    private static Socket Connect(SimpleClient client)
    {
        // Port 0 lets the system choose a free port. The listener closes on return, but the
        // accepted socket lives on and belongs to the caller.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        bool isConnected = false;
        client.Connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, connected => isConnected = connected);
        var server = listener.AcceptSocket();
        // The client is connected only once its callback has run, so the network is updated until
        // then.
        while (!isConnected)
            client.UpdateNetwork();
        return server;
    }

    private static byte[] MakeFrames()
    {
        byte[] body = new PBMsgHeartbeatResponse { key = 123456, server_time = 1_700_000_000 }.Encode();
        byte[] frames = new byte[(8 + body.Length) * Messages];
        // A frame is its whole length, head included, then the id, both as 32-bit little-endian
        // numbers, then the body. A body of 10 bytes would give the length 18.
        for (int start = 0; start < frames.Length; start += 8 + body.Length)
        {
            BinaryPrimitives.WriteInt32LittleEndian(frames.AsSpan(start), 8 + body.Length);
            BinaryPrimitives.WriteInt32LittleEndian(frames.AsSpan(start + 4), Id);
            body.CopyTo(frames, start + 8);
        }
        return frames;
    }

    private void Receive(SimpleClient client, Socket server, byte[] frames)
    {
        // All frames have the same length, so this is exactly the bytes of one batch. Messages
        // must stay a multiple of Batch, or the last slice would reach past the array.
        int size = frames.Length / Messages * Batch;
        _handled = 0;
        for (int start = 0; start < frames.Length; start += size)
        {
            server.Send(frames.AsSpan(start, size));
            // Waits for the total that this batch completes: the third one starts at 2 * size and
            // ends at 6,000 handled messages.
            for (int end = start / size * Batch + Batch; _handled < end;)
                client.UpdateNetwork();
        }
    }

    private static void Send(SimpleClient client, Socket server)
    {
        var report = new PBMsgSceneEntityMoveReport { user = true, speed = 5, pos = new PBPosition { x = 1, y = 2, z = 3 } };
        // The same report is sent each time, so one length serves for all. It must match what the
        // client really sends: if it were too large, Receive would wait for bytes that never come.
        int length = MessageProtocal.HEAD_UP_TOTAL_SIZE + report.Encode().Length;
        byte[] buffer = new byte[65536];
        for (int sent = 0; sent < Messages; sent += Batch)
        {
            for (int i = 0; i < Batch; i++)
                client.Send((int)SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT, report);
            for (int left = length * Batch; left > 0;)
                left -= server.Receive(buffer);
        }
    }
}
