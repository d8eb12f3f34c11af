/*
 * Shakes an actor by writing its local place anew in each UpdateTime, as the stored rest plus an
 * offset worked out from the time alone. Trigger stores the rest and End writes it back, so errors
 * cannot add up and the actor finishes where it began. Played backwards, the two swap roles.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shakes each of its actors, usually a camera, about the place where it stood.</summary>
public sealed class ShakeCameraEvent : ActorAction
{
    /// <summary>
    /// Bits that UpdateTime tests one by one, so Dual (1 | 2) shakes both.
    /// </summary>
    [Flags]
    public enum NoiseType
    {
        None = 0,
        Position = 1,
        Rotation = 2,
        Dual = 3,
    }

    /// <summary>Seconds for one swing from side to side.</summary>
    [Authored] public float positionShakeSpeed = 0.1f, rotationShakeSpeed = 0.1f;
    [Authored] public Vector3 positionShakeRange = new(0.1f), rotationShakeRange = new(4);
    [Authored] public NoiseType type = NoiseType.Dual;

    private readonly Dictionary<SceneObject, (Vector3 Position, Quaternion Rotation)> m_Rests = [];

    protected override void Trigger(SceneObject actor) => m_Rests[actor] = (actor.Transform.LocalPosition, actor.Transform.LocalRotation);

    protected override void UpdateTime(SceneObject actor, float time, float deltaTime)
    {
        // No rest is stored before Trigger or after End, and then the actor is left alone.
        if (!m_Rests.TryGetValue(actor, out var rest))
            return;
        // With 0.1 seconds a swing, x reaches its full range at 0.05 s, is back at the rest at 0.1
        // s and at the other side at 0.15 s.
        if ((type & NoiseType.Position) != 0)
            actor.Transform.LocalPosition = rest.Position + positionShakeRange * Swing(time, positionShakeSpeed);
        if ((type & NoiseType.Rotation) != 0)
            actor.Transform.LocalRotation = rest.Rotation * Rotations.FromEuler(rotationShakeRange * Swing(time, rotationShakeSpeed));
    }

    protected override void End(SceneObject actor)
    {
        if (m_Rests.Remove(actor, out var rest))
            (actor.Transform.LocalPosition, actor.Transform.LocalRotation) = rest;
    }

    protected override void ReverseTrigger(SceneObject actor) => End(actor);

    protected override void ReverseEnd(SceneObject actor) => Trigger(actor);

    protected override void Stop(SceneObject actor) => End(actor);

    // The axes swing at odd ratios, so that the path does not repeat.
    private static Vector3 Swing(float time, float seconds)
        => seconds > 0 ? Vector3.Sin(new Vector3(1, 1.37f, 0.73f) * (MathF.PI * time / seconds)) : Vector3.Zero;
}
