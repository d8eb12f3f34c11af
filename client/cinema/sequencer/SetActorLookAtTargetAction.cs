using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Turns one bone of an actor towards a target, on top of its animation.</summary>
public sealed class SetActorLookAtTargetAction : ActorAction
{
    [Authored] public string m_BoneName = "";
    [Authored] public Transform? m_Target;
    [Authored] public int m_MaxAngleL = 30, m_MaxAngleR = 30;

    /// <summary>Degrees a second.</summary>
    [Authored] public float m_SmoothRotation = 100;

    private Transform? m_BoneTrans;
    private SceneObject? m_Actor;
    private bool m_EnableLookAt;
    private float m_CurAngle;
    private BoneTurn m_Turn;

    /// <summary>Degrees to the right.</summary>
    public int GetAngle(SceneObject? actor)
    {
        if (!actor.IsAlive() || !m_Target.IsAlive())
            return 0;
        Vector3 forward = actor.Transform.Forward, toTarget = (m_Target.Position - actor.Transform.Position).WithY(0).Normalized();
        int angle = (int)Vectors.Angle(toTarget, forward);
        return Vector3.Cross(forward, toTarget).Y > 0 ? Math.Min(angle, m_MaxAngleR) : -Math.Min(angle, m_MaxAngleL);
    }

    protected override void Trigger(SceneObject actor)
    {
        if (!m_Target.IsAlive())
            return;
        (m_Actor, m_EnableLookAt, m_CurAngle) = (actor, true, 0);
        m_BoneTrans = m_BoneName.Length == 0 || actor.Name == m_BoneName ? actor.Transform : actor.Transform.FindDescendant(m_BoneName);
    }

    protected override void OnLateUpdate()
    {
        if (!m_EnableLookAt || !m_BoneTrans.IsAlive())
            return;
        m_Turn.Undo();
        float step = m_SmoothRotation * Time.Delta;
        m_CurAngle += Math.Clamp(GetAngle(m_Actor) - m_CurAngle, -step, step);
        m_Turn.Apply(m_BoneTrans, m_CurAngle, 0, null);
    }

    protected override void End(SceneObject actor)
    {
        (m_EnableLookAt, m_CurAngle) = (false, 0);
        m_Turn.Undo();
    }

    protected override void ReverseTrigger(SceneObject actor) => End(actor);

    protected override void Stop(SceneObject actor) => End(actor);

    protected override void ReverseEnd(SceneObject actor) => m_EnableLookAt = true;
}
