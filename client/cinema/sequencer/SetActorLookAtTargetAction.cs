/*
 * Turns a bone of each triggered actor sideways, by an angle that creeps towards the target in
 * each late update. Trigger adds a Look for the actor, OnLateUpdate moves it, and End removes it
 * and takes the turn back. Stop and both reverse calls lead to these same two methods.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Turns one bone of each actor towards a target, on top of its animation.</summary>
public sealed class SetActorLookAtTargetAction : ActorAction
{
    [Authored] public string m_BoneName = "";
    [Authored] public Transform? m_Target;
    [Authored] public int m_MaxAngleL = 30, m_MaxAngleR = 30;

    /// <summary>Degrees a second.</summary>
    [Authored] public float m_SmoothRotation = 100;

    private readonly Dictionary<SceneObject, Look> m_Looks = [];

    private sealed class Look
    {
        public required Transform Bone;
        public float Angle;
        public BoneTurn Turn;
    }

    /// <summary>Degrees to the right.</summary>
    public int GetAngle(SceneObject? actor)
    {
        if (!actor.IsAlive() || !m_Target.IsAlive())
            return 0;
        Vector3 forward = actor.Transform.Forward, toTarget = (m_Target.Position - actor.Transform.Position).WithY(0).Normalized();
        int angle = (int)Vectors.Angle(toTarget, forward);
        // With the default limits, a target 50 degrees to the right gives 30 and one 50 degrees to
        // the left gives -30.
        return Vector3.Cross(forward, toTarget).Y > 0 ? Math.Min(angle, m_MaxAngleR) : -Math.Min(angle, m_MaxAngleL);
    }

    protected override void Trigger(SceneObject actor)
    {
        // A second Trigger would otherwise replace the Look and lose the turn that is still to be
        // undone.
        End(actor);
        var bone = m_BoneName.Length == 0 || actor.Name == m_BoneName ? actor.Transform : actor.Transform.FindDescendant(m_BoneName);
        if (m_Target.IsAlive() && bone != null)
            m_Looks[actor] = new Look { Bone = bone };
    }

    protected override void OnLateUpdate()
    {
        float step = m_SmoothRotation * Time.Delta;
        foreach (var (actor, look) in m_Looks)
        {
            if (!look.Bone.IsAlive())
                continue;
            // The old turn comes off before GetAngle reads the actor's Forward, since with an
            // empty m_BoneName the bone is the actor itself.
            look.Turn.Undo();
            // At 100 degrees a second and a frame of 0.02 s, the angle moves by at most 2. A dead
            // target counts as angle 0, so the bone turns back gradually.
            look.Angle += Math.Clamp(GetAngle(actor) - look.Angle, -step, step);
            look.Turn.Apply(look.Bone, look.Angle, 0, null);
        }
    }

    protected override void End(SceneObject actor)
    {
        if (m_Looks.Remove(actor, out var look))
            look.Turn.Undo();
    }

    protected override void ReverseTrigger(SceneObject actor) => End(actor);

    protected override void Stop(SceneObject actor) => End(actor);

    protected override void ReverseEnd(SceneObject actor) => Trigger(actor);
}
