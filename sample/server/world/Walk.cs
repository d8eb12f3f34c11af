using System.Numerics;
using Client.Core;
using PBProto;

namespace Sample.Server;

/// <summary>An entity's way along corners. Clients carry it on by themselves, so they are told of each turn and now and then between.</summary>
public sealed class Walk(IEnumerable<Vector3> corners, float speed)
{
    private const float SecondsBetweenNotices = 0.5f;

    private readonly Queue<Vector3> _corners = new(corners);
    private float _untilNotice;

    /// <summary>Where it ends.</summary>
    public Vector3 Goal { get; } = corners.LastOrDefault();

    internal void Advance(WorldEntity walker, SceneLine scene, float seconds)
    {
        Vector3 position = walker.Position;
        float left = speed * seconds;
        _untilNotice -= seconds;
        while (_corners.TryPeek(out Vector3 corner) && Zk_Utils.GetDistance(position, corner) is var distance && distance <= left)
        {
            (position, left, _untilNotice) = (_corners.Dequeue(), left - distance, 0);
        }

        PBEntityData data = walker.Data;
        if (_corners.TryPeek(out Vector3 next))
        {
            Vector3 direction = Vector3.Normalize(next - position);
            position = scene.OnGround(position + direction * left);
            (data.speed, data.angle) = (speed, MathF.Atan2(direction.Z, direction.X));
        }
        else
        {
            (data.speed, walker.Walk, _untilNotice) = (0, null, 0);
        }

        (walker.Position, data.move_angle) = (position, data.angle);
        if (_untilNotice > 0)
            return;
        _untilNotice = SecondsBetweenNotices;
        scene.Tell(walker, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Describe(data));
    }

    internal static PBMsgSceneEntityPosUpdateNotify Describe(PBEntityData data)
        => new() { entity_id = data.entity_id, pos = data.pos, angle = data.angle, speed = data.speed, move_angle = data.move_angle };
}
