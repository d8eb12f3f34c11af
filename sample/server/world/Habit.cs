using System.Numerics;

namespace Sample.Server;

/// <summary>What an entity does by itself: it waits for a while, then walks to its next destination.</summary>
public sealed class Habit(Func<Vector3> nextGoal, float speed, float longestRest)
{
    /// <summary>The radius for creatures whose row contains a smaller one.</summary>
    public const float LeastWanderRadius = 6;

    private float _rest = Random.Shared.NextSingle() * longestRest;

    /// <summary>Walks to random places within a circle.</summary>
    public static Habit Wander(Vector3 home, float radius, float speed) => new(() =>
    {
        var (sine, cosine) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        return home + new Vector3(cosine, 0, sine) * radius * MathF.Sqrt(Random.Shared.NextSingle());
    }, speed, longestRest: 7);

    /// <summary>Walks from one place to the next, again and again.</summary>
    public static Habit Round(IReadOnlyList<Vector3> stops, float speed)
    {
        int reached = 0;
        return new Habit(() => stops[++reached % stops.Count], speed, longestRest: 3);
    }

    internal void Advance(WorldEntity entity, SceneLine scene, float seconds)
    {
        _rest -= seconds;
        if (_rest > 0)
            return;

        // If the destination is occupied or inside a wall, another one is tried in the next update.
        Vector3 goal = nextGoal();
        if (!scene.HasRoom(goal, entity))
            return;
        _rest = longestRest * (0.3f + 0.7f * Random.Shared.NextSingle());
        entity.Walk = scene.FindWalk(entity.Position, goal, speed);
    }
}
