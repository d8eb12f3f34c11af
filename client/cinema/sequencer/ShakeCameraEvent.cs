using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shakes its actor, usually a camera, about the place where it stood.</summary>
public sealed class ShakeCameraEvent : ActorAction
{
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

    private Vector3 m_Position;
    private Quaternion m_Rotation;

    protected override void Trigger(SceneObject actor) => (m_Position, m_Rotation) = (actor.Transform.LocalPosition, actor.Transform.LocalRotation);

    protected override void UpdateTime(SceneObject actor, float time, float deltaTime)
    {
        if ((type & NoiseType.Position) != 0)
            actor.Transform.LocalPosition = m_Position + positionShakeRange * Swing(time, positionShakeSpeed);
        if ((type & NoiseType.Rotation) != 0)
            actor.Transform.LocalRotation = m_Rotation * Rotations.FromEuler(rotationShakeRange * Swing(time, rotationShakeSpeed));
    }

    protected override void End(SceneObject actor) => (actor.Transform.LocalPosition, actor.Transform.LocalRotation) = (m_Position, m_Rotation);

    // The axes swing at odd ratios, so that the path does not repeat.
    private static Vector3 Swing(float time, float seconds)
        => seconds > 0 ? Vector3.Sin(new Vector3(1, 1.37f, 0.73f) * (MathF.PI * time / seconds)) : Vector3.Zero;
}
