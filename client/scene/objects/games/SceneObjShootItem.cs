/*
 * Moves one projectile per launch by casting a ray over each frame's step, and ends the flight on
 * a hit or at the range limit. SceneObjShoot sets speed, range and layers before each Launch, then
 * polls m_Die to put the projectile back in its queue for another Launch.
 */
using System.Numerics;
using Engine.Physics;

namespace Client.Scene;

/// <summary>A projectile of <see cref="SceneObjShoot"/>: flies straight until it meets a target or has gone far enough.</summary>
public sealed class SceneObjShootItem : Component
{
    public Vector3 m_MoveDir { get; private set; }
    public Vector3 m_CurPos { get; private set; }
    public Vector3 m_StartPos { get; private set; }
    public bool m_Die { get; private set; }
    public float m_Speed { get; set; }
    public float m_HideDis { get; set; }
    public string m_DieFx { get; set; } = "";
    public int m_DieAudio { get; set; }
    public int m_Layer { get; set; }

    public void Launch(Vector3 from, Vector3 towards)
    {
        m_Die = false;
        // Only the direction is kept, so the projectile flies on past the given point until
        // m_HideDis is reached.
        m_MoveDir = (towards - from).Normalized();
        Transform.Position = m_StartPos = m_CurPos = from;
        Owner.SetActive(true);
    }

    protected override void OnUpdate()
    {
        // At speed 80 and a frame of 0.05 s, the step is 4 units; the range check comes after the
        // move, so a flight can overshoot by nearly that much.
        float step = m_Speed * Time.Delta;

        // The whole distance of this frame is tested. Otherwise a fast projectile could fly through a thin target.
        bool isHit = Cast.Ray(m_CurPos, m_MoveDir, out var hit, step, m_Layer, TriggerRule.Hit) && !hit.Transform.IsBelow(Transform);
        m_CurPos = isHit ? hit.Point : m_CurPos + m_MoveDir * step;
        Transform.Position = m_CurPos;
        if (isHit)
            Hit();
        else if (Vector3.Distance(m_StartPos, m_CurPos) >= m_HideDis)
            Die();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // The ray in OnUpdate may already have ended this flight; without the m_Die check, the
        // effect and sound could play twice.
        if (!m_Die && other.IsOn(m_Layer))
            Hit();
    }

    private void Hit()
    {
        if (m_DieFx.Length > 0)
            ScreenPromptManager.GetInstance().PlaySceneFx(m_DieFx, Transform.Position, Vector3.Zero, needQueue: false);
        if (m_DieAudio > 0)
            SoundManager.GetInstance().PlaySound(m_DieAudio, isUser: true);
        Die();
    }

    private void Die()
    {
        // Until this is set, the projectile counts towards m_ShootMax.
        m_Die = true;
        Owner.SetActive(false);
    }
}
