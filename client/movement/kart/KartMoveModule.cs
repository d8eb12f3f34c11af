using System.Numerics;
using Engine.Physics;

namespace Client.Movement;

/// <summary>Drives the local player's kart by setting its body's velocities. It idles while the player has no kart.</summary>
public sealed partial class KartMoveModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private readonly List<KartInfo.StatPowerup> m_ActivePowerupList = [];
    private KartInfo.Stats m_FinalStats;
    private bool m_CanMove = true;

    // The shares of the wheels off and on the ground.
    public float AirPercent { get; set; }
    public float GroundPercent { get; set; }

    public bool WantsToDrift { get; set; }
    public bool IsDrifting { get; set; }
    public float CurrentMaxSpeed { get; set; }

    /// <summary>It stands flat on the ground and touches nothing else.</summary>
    public bool ValidPosition { get; set; }

    // The state after the last step. The rotation holds only the heading.
    public Vector3 Velocity { get; set; }
    public Vector3 KartPosition { get; private set; }
    public Quaternion KartRotation { get; private set; } = Quaternion.Identity;
    public float KartSpeed { get; private set; }

    /// <summary>Where it was last put.</summary>
    public Vector3 LastUpdatePosition { get; private set; }

    /// <summary>What the speedometer shows.</summary>
    public float CurrentShowSpeed
        => (XmlCfgManager.GetInstance().GetXmlConfigByName<CfgKartConfig>("kart_config")?.speed_show_coef ?? 1) * KartSpeed * KartSpeed;

    private KartComponent? kartComponent => (m_OwnerEntity as UserEntity)?.KartComponent;

    public void Update(float deltaTime, KartInputData input)
    {
        if (kartComponent is not { IsInitialized: true, KartRigidbody: { } body, KartInfo: { } info } rig)
            return;

        TickPowerups(info);
        GroundPercent = rig.GroundShare;
        AirPercent = 1 - GroundPercent;

        // A kart that may not be driven gets no input and rolls to a stop.
        MoveVehicle(body, info, m_CanMove ? input : default, deltaTime);

        GroundAirbourne(body);
        CameraControl.instance?.UpdateKartMaxSpeed(m_FinalStats.TopSpeed);
    }

    /// <summary>No input starts a drift; whoever wants one sets <see cref="IsDrifting"/>.</summary>
    public void TickWantDrift() { }

    public void SetCanMove(bool canMove) => m_CanMove = canMove;

    public void AddPowerup(KartInfo.StatPowerup statPowerup) => m_ActivePowerupList.Add(statPowerup);

    /// <summary>Begins where the entity stands. Karts drive on water: one that comes to a swimmer is lifted on to it.</summary>
    public void Reset()
    {
        if (!m_OwnerEntity.IsUser())
            return;

        Vector3 place = m_OwnerEntity.m_Pos;
        StandAt(place, m_OwnerEntity.rotation);
        m_OwnerEntity.CheckMoveGround(out _);
        float ground = m_OwnerEntity.m_MoveModule.m_GroundHeight;
        if (m_OwnerEntity.is_inwater && ground > place.Y)
            ForceResetPosition(place.WithY(ground), CharacterEntity.KeepAngle);
    }

    /// <summary>Puts the kart somewhere, at rest whatever the speed. The angle is in radians.</summary>
    public void ForceResetPosition(Vector3 position, float angle)
    {
        if (kartComponent?.KartRigidbody is not { } body)
            return;

        body.Velocity = body.AngularVelocity = Vector3.Zero;
        body.Position = position;
        body.Rotation = angle == CharacterEntity.KeepAngle ? KartRotation : Rotations.Look(Zk_Utils.RadianToVector3(angle));
        StandAt(position, body.Rotation);
    }

    /// <summary>Forgets how the kart lay, for a ride takes it elsewhere.</summary>
    public void Clear() => m_VerticalReference = Vector3.UnitY;

    public void UpdateSuspensionParams(WheelRay wheel)
    {
        if (kartComponent?.KartInfo is not { } info)
            return;

        wheel.SuspensionDistance = info.SuspensionHeight;
        wheel.Centre = new Vector3(0, info.WheelsPositionVerticalOffset, 0);
        wheel.Suspension = wheel.Suspension with { Spring = info.SuspensionSpring, Damper = info.SuspensionDamp };
    }

    private void StandAt(Vector3 position, Quaternion rotation)
    {
        ValidPosition = false;
        KartPosition = LastUpdatePosition = position;
        KartRotation = rotation;
        KartSpeed = 0;
    }

    private void TickPowerups(KartInfo info)
    {
        m_ActivePowerupList.RemoveAll(static powerup => powerup.ElapsedTime > powerup.MaxTime);
        m_FinalStats = info.baseStats;
        if (m_ActivePowerupList.Count == 0)
            return;

        foreach (var powerup in m_ActivePowerupList)
        {
            powerup.ElapsedTime += (float)Time.FixedStep;
            m_FinalStats += powerup.modifiers;
        }

        m_FinalStats.Grip = Clamp01(m_FinalStats.Grip);
    }

    private void GroundAirbourne(Body body)
    {
        if (AirPercent >= 1)
            body.Velocity += PhysicsWorld.Gravity * ((float)Time.FixedStep * m_FinalStats.AddedGravity);
    }

    private static float Clamp01(float value) => Math.Clamp(value, 0, 1);
}
