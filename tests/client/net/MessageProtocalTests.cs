/*
 * Feeds a MessageProtocal with hand-made bytes and compares what it encodes, hands on and returns
 * as status. The constructor fixes the key and installs a callback that notes the id and body size
 * of a message in _received; the tests push heads made by Frame, and bodies behind them, through
 * ReceiveData and check that list. An incoming frame starts with a length and an id of four bytes
 * each, and the length counts those eight bytes too. The key is a static setting, so Dispose puts
 * the old one back.
 */
using System.Buffers.Binary;
using Client.Config;
using Client.Core;
using Client.Net;
using PBProto;
using Sample.Server;

namespace Tests;

/// <summary>The form of messages on the wire, both ways.</summary>
public sealed class MessageProtocalTests : IDisposable
{
    private readonly string _keyBefore = BuildSettings.MessageKey;
    private readonly MessageProtocal _protocol = new();
    private readonly List<(int Id, int Size)> _received = [];

    public MessageProtocalTests()
    {
        BuildSettings.MessageKey = "abc";
        _protocol.OnReceiveMessageData = (id, block) =>
        {
            // The size is read before the block goes back to the pool.
            _received.Add((id, block.DataSize));
            MessageDataPool.ReclaimDataBlock(block);
        };
    }

    public void Dispose() => BuildSettings.MessageKey = _keyBefore;

    [Fact]
    public void AFrameIsScrambledFromItsFirstByteToItsLast()
    {
        MessageProtocal.s_MsgRandom = 0x0203;
        _protocol.SetMsgCount(30000);
        byte[] frame = new byte[20];
        Assert.Equal(15, _protocol.EncodeMessage(0x10011, [8, 1], frame));
        // s_MsgRandom and the count stand low byte first: 30000 is 0x7530, so 0x30, 0x75. The
        // length 15 is a head of 13 bytes plus the 2 of the body.
        Assert.Equal([1, 3, 2, 0x30, 0x75, 15, 0, 0, 0, 0x11, 0, 1, 0, 8, 1], frame[..15]);

        _protocol.EncodeMessage(1, [], frame);
        // After 30000 the count starts again at 0.
        Assert.Equal(0, BinaryPrimitives.ReadUInt16LittleEndian(frame.AsSpan(3)));
        // A body of 16372 bytes makes a frame of 16385, which is refused with 0 although the
        // target has room for 20000.
        Assert.Equal(0, _protocol.EncodeMessage(1, new byte[16372], new byte[20000]));

        byte[] zeros = new byte[4];
        MessageProcessHelper.EncryptBuff(zeros);
        // A byte is XORed with the key's next letter and the scrambled byte before it: 0x61, then
        // 0x61 ^ 0x62 = 0x03, 0x03 ^ 0x63 = 0x60 and, as the key starts over, 0x60 ^ 0x61 = 0x01.
        Assert.Equal(new byte[] { 0x61, 0x03, 0x60, 0x01 }, zeros);
    }

    /// <summary>
    /// 7 is less than the head itself, and the last case is one byte more than the receive buffer's
    /// size.
    /// </summary>
    [Theory]
    [InlineData(7)]
    [InlineData(-5)]
    [InlineData(MessageProtocal.RECV_BUFFER_SIZE + 1)]
    public void ALengthThatCannotBeTrueEndsTheConnection(int length)
    {
        ExpectError("Received a message of");
        _protocol.ReceiveData(Frame(8, 1));
        Assert.Equal(DecodeStatus.INVALID, _protocol.ReceiveData(Frame(length, 2)));
        Assert.Equal([(1, 0)], _received);
    }

    [Fact]
    public void MessagesComeWholeHoweverTheirBytesArrive()
    {
        var random = new Random(7);
        List<(int, int)> sent = [];
        var stream = new MemoryStream();
        for (int i = 0; i < 500; i++)
        {
            // Message 250 makes a frame exactly as long as the receive buffer; the other multiples
            // of 50 may have bodies of up to 8999 bytes.
            int size = i == 250 ? MessageProtocal.RECV_BUFFER_SIZE - MessageProtocal.HEAD_DOWN_TOTAL_SIZE : random.Next(i % 50 == 0 ? 9000 : 40);
            sent.Add((i, size));
            stream.Write(Frame(size + MessageProtocal.HEAD_DOWN_TOTAL_SIZE, i));
            stream.Write(new byte[size]);
        }

        byte[] bytes = stream.ToArray();
        for (int start = 0; start < bytes.Length;)
        {
            // About half the pieces are at most 4 bytes long, so that even the eight-byte heads
            // arrive cut.
            int count = Math.Min(random.Next(1, random.Next(2) == 0 ? 5 : 4096), bytes.Length - start);
            Assert.Equal(DecodeStatus.IGNORE, _protocol.ReceiveData(bytes.AsSpan(start, count)));
            start += count;
        }
        Assert.Equal(sent, _received);
    }

    /// <summary>Whatever comes, the codec and the messages either take it or refuse it, and go on working.</summary>
    [Fact]
    public void HostileBytesDoNoHarm()
    {
        ExpectAnyError();
        var random = new Random(11);
        byte[] good = new PBMsgEnterGameSceneResponse { user_entity = new Role(5, new PBMsgNewRoleRequest { role_name = "Lark" }).DescribeEntity() }.Encode();
        for (int round = 0; round < 20000; round++)
        {
            byte[] body = [.. good];
            for (int i = random.Next(1, 6); i > 0; i--)
                body[random.Next(body.Length)] = (byte)random.Next(256);
            // Drops what the last round left half read, so that this round starts at a head.
            _protocol.Clear();
            _protocol.ReceiveData(Frame(random.Next(round % 3 == 0 ? int.MinValue : 0, 64), random.Next()));
            _protocol.ReceiveData(body);
            try
            {
                WireRecord.Decode<PBMsgEnterGameSceneResponse>(body.AsSpan(0, random.Next(body.Length)));
            }
            catch (WireException)
            {
            }
        }

        // Damaged frames may have been delivered too, so the list is emptied before the sound
        // frame.
        _received.Clear();
        _protocol.Clear();
        _protocol.ReceiveData(Frame(8, 42));
        Assert.Equal([(42, 0)], _received);
    }

    private static byte[] Frame(int length, int id)
    {
        byte[] head = new byte[MessageProtocal.HEAD_DOWN_TOTAL_SIZE];
        BinaryPrimitives.WriteInt32LittleEndian(head, length);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(4), id);
        return head;
    }
}
