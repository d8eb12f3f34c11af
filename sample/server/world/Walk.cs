using System.Numerics;
using Client.Core;
using PBProto;

namespace Sample.Server;

/// <summary>
/// The movement of an entity along a path. Clients continue the movement by themselves, so they only get a message at each corner and at intervals in
/// between.
/// </summary>
public sealed class Walk(IEnumerable<Vector3> corners, float speed)
{
    private const float SecondsBetweenNotices = 0.5f;
    private const float SecondsBetweenSidesteps = 0.2f;

    // The distance in metres at which entities pass each other.
    private const float ElbowRoom = 0.9f;
    private const float SecondsOfForesight = 1.5f;

    private readonly Queue<Vector3> _corners = new(corners);
    private float _untilNotice;

    /// <summary>The sideways speed for avoiding another entity until the next message, in metres per second.</summary>
    private Vector3 _aside;

    /// <summary>The end of the path.</summary>
    public Vector3 Goal { get; } = corners.LastOrDefault();

    internal void Advance(WorldEntity walker, SceneLine scene, float seconds)
    {
        Vector3 position = walker.Position;
        float left = speed * seconds;
        _untilNotice -= seconds;
        if (_untilNotice <= 0 && _aside != default)
        {
            // After avoiding somebody, the straight way to the next corner may be blocked. So a new path is calculated.
            walker.Walk = scene.FindWalk(position, Goal, speed);
            walker.Walk.Advance(walker, scene, seconds);
            return;
        }

        while (_corners.TryPeek(out Vector3 corner) && Zk_Utils.GetDistance(position, corner) is var distance && distance <= left)
        {
            (position, left, _untilNotice) = (_corners.Dequeue(), left - distance, 0);
        }

        PBEntityData data = walker.Data;
        if (_corners.TryPeek(out Vector3 next))
        {
            Vector3 direction = Vector3.Normalize(next - position);
            if (_untilNotice <= 0)
                _aside = StepAside(walker, scene, direction * speed, Vector3.Distance(position, next) / speed);

            // Behind a corner the sideways speed can point back and even cancel the forward speed. The sum would then have no direction.
            Vector3 sidestep = direction * speed + _aside;
            if (Vector3.Dot(sidestep, direction) > 0)
                direction = Vector3.Normalize(sidestep);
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
        _untilNotice = _aside == default ? SecondsBetweenNotices : SecondsBetweenSidesteps;
        scene.Tell(walker, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Describe(data));
    }

    /// <summary>Returns the sideways speed for avoiding the first entity in the way. Two who meet avoid each other to different sides.</summary>
    private static Vector3 StepAside(WorldEntity walker, SceneLine scene, Vector3 velocity, float secondsToCorner)
    {
        float first = MathF.Min(secondsToCorner, SecondsOfForesight);
        Vector3 aside = default;
        foreach (WorldEntity other in scene.Entities)
        {
            Vector3 way = other.Position - walker.Position;
            bool isAhead = Vector3.Dot(way, velocity) > 0 && MathF.Abs(way.Y) < ElbowRoom;
            if (!isAhead || other.IsDead || other.Data.entity_type is not (WorldEntity.PlayerKind or WorldEntity.CreatureKind))
                continue;

            var (sine, cosine) = MathF.SinCos(other.Data.move_angle);
            Vector3 closing = velocity - new Vector3(cosine, 0, sine) * other.Data.speed;
            float seconds = Vector3.Dot(way, closing) / closing.LengthSquared();
            Vector3 gap = (way - closing * seconds) with { Y = 0 };
            float room = gap.Length();
            if (!(seconds > 0 && seconds < first && room < ElbowRoom))
                continue;

            // An entity that is straight ahead is passed on the right.
            Vector3 side = room > 0.01f ? -gap / room : Vector3.Normalize(new Vector3(velocity.Z, 0, -velocity.X));
            (first, aside) = (seconds, side * MathF.Min((ElbowRoom - room) / seconds, velocity.Length()));
        }
        return aside;
    }

    internal static PBMsgSceneEntityPosUpdateNotify Describe(PBEntityData data)
        => new() { entity_id = data.entity_id, pos = data.pos, angle = data.angle, speed = data.speed, move_angle = data.move_angle };
}
