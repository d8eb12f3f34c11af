using System.Numerics;
using Engine.Physics;

namespace Client.Entity;

/// <summary>
/// Sliding down a steep slope: after a jump that ends there, a physics body leads the local player for a moment. Nobody else has one. It belongs to
/// the player's own model, also while another shape hides that.
/// </summary>
public sealed class SlideModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>Until then the body may not have gathered speed.</summary>
    private const double LeastSlideSeconds = 0.1;

    /// <summary>The slide ends when the upward part of its direction is above this.</summary>
    private const float SlideEndsAbove = -0.7f;

    /// <summary>The body moves the character.</summary>
    public bool m_EnableRigidbody;

    private Body? m_Rigidbody;
    private CapsuleCollider? m_CapsuleCollider;
    private double m_SlideBegan;

    public Body? Rigidbody => m_Rigidbody.OrNull();

    public void InitRigidbody()
    {
        if (m_Rigidbody.IsAlive() || m_OwnerEntity.OwnModel is not { characterController: { } controller } model)
            return;

        m_CapsuleCollider = model.Owner.AddComponent<CapsuleCollider>();
        (m_CapsuleCollider.Centre, m_CapsuleCollider.Radius, m_CapsuleCollider.Height) = (controller.Centre, controller.Radius, controller.Height);
        m_Rigidbody = model.Owner.AddComponent<Body>();
        m_Rigidbody.Freeze = BodyFreeze.RotationX | BodyFreeze.RotationY | BodyFreeze.RotationZ;
        m_EnableRigidbody = false;
        RefreshRigidbody();
    }

    /// <summary>Starts a slide if the scene allows it and the ground is steep enough, or ends one. A rider does not slide.</summary>
    public void EnableRigidbody(bool enable)
    {
        enable &= GameSceneManager.GetInstance().user_enable_rigidbody && !m_OwnerEntity.isRiding;
        if (enable == m_EnableRigidbody)
            return;

        float slope = Vectors.Angle(Vector3.UnitY, m_OwnerEntity.ground_normal);
        if (enable && (Rigidbody is not { Owner.IsActive: true } || slope < SettingMgr.GetInstance().slide_threshold))
            return;

        m_EnableRigidbody = enable;
        m_SlideBegan = Time.Now;
        RefreshRigidbody();
    }

    public void OnUpdateRigidbody()
    {
        if (!m_EnableRigidbody)
            return;

        // Something else carries the model now, or it is off: nobody would ever end the slide.
        if (m_OwnerEntity.isRiding || m_OwnerEntity.m_InTraffic || m_OwnerEntity.IsCarried || Rigidbody is not { Owner.IsActive: true } body)
        {
            EnableRigidbody(enable: false);
            m_OwnerEntity.SetPosChanged();
            m_OwnerEntity.SendStopMoveReport();
            return;
        }

        if (Time.Now - m_SlideBegan >= LeastSlideSeconds && body.Velocity.Normalized().Y > SlideEndsAbove)
            EnableRigidbody(enable: false);

        m_OwnerEntity.SetPosition(body.Position);
        m_OwnerEntity.mPosChanged = false;
        m_OwnerEntity.LedInstance?.MoveTo(m_OwnerEntity.m_Pos);
        if (!m_EnableRigidbody)
            m_OwnerEntity.SendStopMoveReport();
    }

    /// <summary>The model goes back to a pool, where its next owner must not find a body on it.</summary>
    public void Clear()
    {
        if (m_EnableRigidbody)
            EnableRigidbody(enable: false);

        Rigidbody?.DestroyNow();
        m_CapsuleCollider.OrNull()?.DestroyNow();
        (m_Rigidbody, m_CapsuleCollider) = (null, null);
    }

    private void RefreshRigidbody()
    {
        if (!m_CapsuleCollider.IsAlive() || !m_Rigidbody.IsAlive())
        {
            m_EnableRigidbody = false;
            return;
        }

        m_CapsuleCollider.Enabled = m_EnableRigidbody;
        m_Rigidbody.IsKinematic = !m_EnableRigidbody;
        m_OwnerEntity.OwnModel?.characterController?.Enabled = !m_EnableRigidbody;
    }
}
