/*
 * Builds the packets of a circular walk in advance, so that replaying them needs no further
 * encoding. Make steps through time, MoveAt computes the position for each step, and the encoded
 * and encrypted frame is stored with its sending time.
 */
using System.Numerics;
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Creates a recording of a player who walks in circles. The players in a load test replay it.</summary>
public static class WalkRecording
{
    private const int MovesPerSecond = 5;
    private const float Radius = 10;
    private const float Speed = 5;

    private static readonly Vector3 s_square = new(50, 10, 62);

    public static PBRobotSendingRecord Make(double seconds)
    {
        var protocol = new MessageProtocal();
        var record = new PBRobotSendingRecord();
        // One buffer serves all frames. The range below copies the used part, so later frames
        // don't overwrite stored ones.
        byte[] frame = new byte[MessageProtocal.SEND_BUFFER_SIZE];
        // Two seconds give ten packets, at 0 to 1.8 seconds. Zero seconds give none.
        for (int i = 0; i < seconds * MovesPerSecond; i++)
        {
            float time = (float)i / MovesPerSecond;
            int length = protocol.EncodeMessage((int)SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT, MoveAt(time).Encode(), frame);
            MessageProcessHelper.EncryptBuff(frame.AsSpan(0, length));
            record.packet.Add(new PBRobotSendingPacket { sending_time = time, sending_data = frame[..length] });
        }
        return record;
    }

    private static PBMsgSceneEntityMoveReport MoveAt(float time)
    {
        // Distance divided by radius gives radians: 0.5 per second, so a round takes about 12.6
        // seconds. A quarter turn more is the walking direction.
        float angle = time * Speed / Radius;
        return new PBMsgSceneEntityMoveReport
        {
            user = true,
            speed = Speed,
            angle = angle + MathF.PI / 2,
            pos = new PBPosition { x = s_square.X + Radius * MathF.Cos(angle), y = s_square.Y, z = s_square.Z + Radius * MathF.Sin(angle) },
        };
    }
}
