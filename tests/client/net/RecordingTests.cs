/*
 * Records two heartbeats sent by a connected game and reads them back from a temporary file. The
 * recorder notes the frames sent between StartRecord and StopRecord, and StopRecord writes them
 * out as a PBRobotSendingRecord. KeyOf then opens a stored frame with a FrameCutter and the
 * server's own key, which works only if the frame was kept in its wire form.
 */
using Client.Config;
using Client.Net;
using PBProto;
using Sample.Server;

namespace Tests;

public sealed class RecordingTests : IDisposable
{
    private readonly ConnectedGame _game = new();
    private readonly string _file = Path.GetTempFileName();

    public void Dispose()
    {
        File.Delete(_file);
        _game.Dispose();
    }

    /// <summary>A recording holds the frames as the server got them, so that load-test players can send them unchanged.</summary>
    [Fact]
    public void WhatAPlayerSendsIsRecordedAsItGoesOnTheWire()
    {
        Assert.True(_game.Connect(_game.Server.LoginPort));
        var recorder = new PacketRecorder();
        recorder.StartRecord();
        _game.Ask<PBMsgHeartbeatResponse>(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, new PBMsgHeartbeatRequest { key = 5 }, CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE);
        recorder.SwitchScene();
        _game.Ask<PBMsgHeartbeatResponse>(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, new PBMsgHeartbeatRequest { key = 6 }, CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE);
        recorder.StopRecord(_file);

        var packets = WireRecord.Decode<PBRobotSendingRecord>(File.ReadAllBytes(_file)).packet;
        // SwitchScene ran between the two requests, so the counter is 0 for key 5 and 1 for key 6.
        Assert.Equal([(5, 0), (6, 1)], packets.Select(packet => (KeyOf(packet.sending_data!), packet.switch_scene_cnt)));
        Assert.False(recorder.IsStarted());
    }

    private int KeyOf(byte[] frame)
    {
        var cutter = new FrameCutter(_game.Server.Settings.MessageKey);
        // The bytes go into FreeSpace first, and Add then tells the cutter how many of them are
        // new.
        frame.CopyTo(cutter.FreeSpace);
        cutter.Add(frame.Length);
        Assert.True(cutter.TryTake(out int id, out var body));
        Assert.Equal((int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, id);
        return WireRecord.Decode<PBMsgHeartbeatRequest>(body).key;
    }
}
