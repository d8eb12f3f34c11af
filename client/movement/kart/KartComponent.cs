/*
 * Builds a kart out of the player's model from a config sheet, and takes it apart again. InitKart
 * puts a capsule collider, a physics body and the tuning on the model itself, and hangs four
 * wheels below it as child objects. A section missing from the sheet leaves the component's own
 * defaults in place. While the kart exists, EnableRigidbodyGravity switches it between resting and
 * driving, and GroundShare reports how well it stands. ClearKart removes what InitKart added but
 * leaves the model, and InitKart calls it first, so a repeated call replaces the kart.
 */
using System.Numerics;
using Engine.Physics;

namespace Client.Movement;

/// <summary>The body and wheels that make the local player's model a kart, for as long as it is one. Owned by the player's entity.</summary>
public sealed class KartComponent
{
    private readonly List<WheelRay> m_Wheels = [];
    /// <summary>
    /// The sheet's own setting, kept because EnableRigidbodyGravity overwrites the one on the body.
    /// </summary>
    private bool m_IsKinematic;

    /// <summary>
    /// The getters of these three give null once the component is destroyed, so ClearKart need not
    /// reset them and IsInitialized turns false by itself.
    /// </summary>
    public Body? KartRigidbody { get => field.OrNull(); private set; }
    public CapsuleCollider? KartCollider { get => field.OrNull(); private set; }
    public KartInfo? KartInfo { get => field.OrNull(); private set; }

    public bool IsInitialized => KartCollider != null && KartInfo != null && KartRigidbody != null;

    /// <summary>The share of the wheels that touch the ground; 1 without wheels.</summary>
    public float GroundShare
    {
        get
        {
            int existing = 0, touching = 0;
            foreach (var wheel in m_Wheels)
            {
                // A destroyed wheel drops out of both counts: with one of four gone and two
                // touching, the share is 2/3.
                existing += wheel.IsAlive() ? 1 : 0;
                touching += wheel.IsAlive() && wheel.IsGrounded ? 1 : 0;
            }

            return existing > 0 ? (float)touching / existing : 1;
        }
    }

    /// <summary>
    /// Without a living model or a sheet it returns before clearing, so an earlier kart stays as it
    /// was.
    /// </summary>
    public void InitKart(SceneObject? objectRoot, CfgKartSheet? kartSheet)
    {
        if (!objectRoot.IsAlive() || kartSheet == null)
            return;

        ClearKart();
        KartCollider = AddCollider(objectRoot, kartSheet.collider);
        KartRigidbody = AddBody(objectRoot, kartSheet.rigidbody);
        // Must be read after AddBody has applied the sheet and before gravity is first switched.
        m_IsKinematic = KartRigidbody.IsKinematic;
        KartInfo = AddInfo(objectRoot, kartSheet);
        m_Wheels.Add(AddWheelCollider(objectRoot, "FrontLeft", FromCfgVector(kartSheet.front_left_wheel)));
        m_Wheels.Add(AddWheelCollider(objectRoot, "FrontRight", FromCfgVector(kartSheet.front_right_wheel)));
        m_Wheels.Add(AddWheelCollider(objectRoot, "ReadLeft", FromCfgVector(kartSheet.rear_left_wheel)));
        m_Wheels.Add(AddWheelCollider(objectRoot, "RearRight", FromCfgVector(kartSheet.rear_right_wheel)));
        foreach (var wheel in m_Wheels)
            ApplyWheelCollider(wheel, kartSheet.wheel_collider);
    }

    /// <summary>Without gravity it rests where its model is: there is no ground yet, or something carries it.</summary>
    public void EnableRigidbodyGravity(bool enable)
    {
        // A body that the sheet makes kinematic stays so even with gravity enabled; any other is
        // kinematic only while gravity is off.
        bool rests = !enable || m_IsKinematic;
        if (KartRigidbody is { } body && (body.UseGravity, body.IsKinematic) != (enable, rests))
            (body.UseGravity, body.IsKinematic) = (enable, rests);
    }

    /// <summary>At once, for the model may be handed out again in this frame.</summary>
    public void ClearKart()
    {
        // Each wheel has an object of its own, which goes with it. The components below sit on the
        // model, so only they are destroyed.
        foreach (var wheel in m_Wheels)
            wheel.OrNull()?.Owner.DestroyNow();
        // InitKart appends to this list and then configures all of it, so no dead wheel may
        // remain.
        m_Wheels.Clear();
        KartRigidbody?.DestroyNow();
        KartCollider?.DestroyNow();
        KartInfo?.DestroyNow();
    }

    public static WheelRay AddWheelCollider(SceneObject root, string name, Vector3 localPosition)
    {
        var holder = new SceneObject(name, root.Transform);
        holder.Transform.LocalPosition = localPosition;
        return holder.AddComponent<WheelRay>();
    }

    public static void ApplyWheelCollider(WheelRay wheel, CfgWheelCollider? cfg)
    {
        if (cfg == null)
            return;

        wheel.Mass = cfg.mass;
        wheel.Radius = cfg.radius;
        wheel.DampingRate = cfg.wheel_damping_rate;
        wheel.SuspensionDistance = cfg.suspension_distance;
        wheel.ForcePointDistance = cfg.force_app_point_distance;
        wheel.Centre = FromCfgVector(cfg.center);
        wheel.Suspension = new WheelSpring(cfg.suspension_spring, cfg.suspension_damper, cfg.suspension_target_position);
        // Without a friction section the wheel keeps the curve it has.
        wheel.ForwardFriction = FrictionOf(cfg.front_friction) ?? wheel.ForwardFriction;
        wheel.SidewaysFriction = FrictionOf(cfg.sideways_friction) ?? wheel.SidewaysFriction;
    }

    public static void KartStatsFromCfg(ref KartInfo.Stats stats, CfgKartBaseInfo? cfg)
    {
        if (cfg != null)
        {
            // The arguments go by position and must follow the order of the parameters in Stats.
            stats = new(cfg.top_speed, cfg.acceleration, cfg.reverse_speed, cfg.reverse_acceleration, cfg.acceleration_curve, cfg.braking,
                cfg.coasting_drag, cfg.grip, cfg.steer, cfg.added_gravity, cfg.top_speed_steering);
        }
    }

    /// <summary>
    /// A missing position becomes zero, which puts a wheel at the model's origin.
    /// </summary>
    public static Vector3 FromCfgVector(CfgKartPosition? cfg) => cfg == null ? Vector3.Zero : new Vector3(cfg.x, cfg.y, cfg.z);

    private static CapsuleCollider AddCollider(SceneObject root, CfgCapsuleCollider? cfg)
    {
        var collider = root.AddComponent<CapsuleCollider>();
        if (cfg == null)
            return collider;

        collider.IsTrigger = cfg.is_trigger;
        collider.Centre = FromCfgVector(cfg.center);
        (collider.Radius, collider.Height, collider.Direction) = (cfg.radius, cfg.height, cfg.direction);
        return collider;
    }

    private static Body AddBody(SceneObject root, CfgRigidbody? cfg)
    {
        var body = root.AddComponent<Body>();

        // Only the wheels of a kart grip. If its body did too, it would stick to a wall in place of sliding along.
        body.Friction = 0;
        // Friction is set before this return, so a body without settings slides too.
        if (cfg == null)
            return body;

        (body.Mass, body.Drag, body.AngularDrag) = (cfg.mass, cfg.drag, cfg.angular_drag);
        (body.UseGravity, body.IsKinematic) = (cfg.use_gravity, cfg.is_kinematic);
        body.CentreOfMass = FromCfgVector(cfg.mass_center);
        // Each flag adds one bit: freeze_rot_x and freeze_rot_z alone give RotationX | RotationZ,
        // and no flags give 0, which freezes nothing.
        body.Freeze = (cfg.freeze_pos_x ? BodyFreeze.PositionX : 0) | (cfg.freeze_rot_x ? BodyFreeze.RotationX : 0)
            | (cfg.freeze_pos_y ? BodyFreeze.PositionY : 0) | (cfg.freeze_rot_y ? BodyFreeze.RotationY : 0)
            | (cfg.freeze_pos_z ? BodyFreeze.PositionZ : 0) | (cfg.freeze_rot_z ? BodyFreeze.RotationZ : 0);
        return body;
    }

    private static KartInfo AddInfo(SceneObject root, CfgKartSheet sheet)
    {
        var info = root.AddComponent<KartInfo>();
        KartStatsFromCfg(ref info.baseStats, sheet.info);
        // Without a drift section the defaults of KartInfo hold, such as a DriftGrip of 0.4.
        if (sheet.drift is not { } drift)
            return info;

        info.DriftGrip = drift.drift_grip;
        info.DriftAdditionalSteer = drift.drift_additional_steer;
        info.MinAngleToFinishDrift = drift.min_angle_to_finish_drift;
        info.MinSpeedPercentToFinishDrift = drift.min_speed_percent_to_finish_drift;
        info.DriftControl = drift.drift_control;
        info.DriftDampening = drift.drift_dampening;
        return info;
    }

    private static WheelFriction? FrictionOf(CfgWheelFriction? cfg)
        => cfg == null ? null : new WheelFriction(cfg.extermum_slip, cfg.extermum_value, cfg.asymptote_slip, cfg.asymptote_value, cfg.stiffness);
}
