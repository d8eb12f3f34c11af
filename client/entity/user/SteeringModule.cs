using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// Works out the place that the local player wants to reach in this frame, from the player's input, fear, force fields and ice. Whether the
/// player may be steered at all is up to the entity.
/// </summary>
public sealed class SteeringModule(UserEntity owner)
{
    private const float FearTurnSeconds = 1;

    private readonly UserEntity m_User = owner;

    /// <summary>A jump keeps the direction that the stick had when it was let go.</summary>
    private bool m_JumpMoving;
    private Vector3 m_JumpDir;

    /// <summary>The stick was held in the last frame.</summary>
    private bool m_Moving;

    /// <summary>The stick, fear or something that carries it along has moved it in this frame.</summary>
    private bool m_IsMovedByInput;

    private Vector3 m_FearInput;
    private double m_FearInputTime;

    /// <summary>It has run in fear in this frame.</summary>
    public bool fearMoving { get; private set; }

    private static FightSettingConfigManager FightSettings => FightSettingConfigManager.GetInstance();

    /// <summary>The controller, while the player's input counts.</summary>
    private UserController? steering
        => m_User is { m_EnableManualOperation: true, m_UserGameState: not UserEntity.UserGameState.PlayCutscene } ? m_User.m_UserController : null;

    public void DoInputProcess(float deltaTime)
    {
        fearMoving = false;
        if (steering is not { } controller || m_User.m_MoveModule.qinggongLockDir)
            return;
        if (m_User.m_MoveLimitModule.IsLimit)
        {
            DoMoveLineInputProcess(deltaTime);
            return;
        }

        bool isAfraid = m_User.m_BuffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Fear);
        bool isSteered = isAfraid || controller.isJoystaickInput;
        bool wasMoved = m_IsMovedByInput;
        m_IsMovedByInput = !m_User.IsKartControlActive && (isSteered || IsCarriedAlong()) && MoveByInput(controller, isAfraid, isSteered, deltaTime);

        // No stick is let go at the end of a slide or a pull, and the others would see the player run on.
        if (wasMoved && !m_IsMovedByInput && !m_User.m_MoveModule.IsClientMoving())
            m_User.m_MoveModule.OnStand();
    }

    public void DoKartInputProcess(float deltaTime)
    {
        bool hasGround = !GameSceneManager.GetInstance().IsUserBetweenPlaces && !ChunkManager.instance.IsComing(m_User.m_Pos);
        m_User.KartComponent.EnableRigidbodyGravity(hasGround && !m_User.m_InTraffic);
        if (GameSceneManager.GetInstance().isLoadingState)
            return;
        var controller = steering;
        m_User.KartMoveModule.SetCanMove(controller != null && m_User.CanManualMove());
        m_User.KartMoveModule.Update(deltaTime, controller?.KartInput ?? default);
    }

    public void UpdateJumpMoving()
    {
        bool isHeld = m_User.IsJoystaickInput();
        if (isHeld)
            m_JumpDir = m_User.m_UserController!.inputDir;
        m_JumpMoving = m_User.m_MoveModule.isJumping && (m_JumpMoving || (m_Moving && !isHeld));
        m_Moving = isHeld;
    }

    public void TurnAlong(Vector3 direction)
    {
        // A flyer that moves straight up or down keeps its facing, or its model would stand upright on its tail.
        if (direction.WithY(0) != Vector3.Zero)
            m_User.rotation = Rotations.Look(direction);
    }

    public void Clear()
    {
        fearMoving = m_JumpMoving = m_Moving = m_IsMovedByInput = false;
        m_FearInputTime = 0;
        m_JumpDir = m_FearInput = Vector3.Zero;
    }

    /// <summary>Adds up all that moves the player in this frame. False when nothing does, or nothing may.</summary>
    private bool MoveByInput(UserController controller, bool isAfraid, bool isSteered, float deltaTime)
    {
        if (!m_User.CanManualMove())
        {
            if (m_User.IsCanRotation())
                TurnAlong(controller.inputDir.WithY(0));
            return false;
        }

        Vector3 direction = m_JumpMoving ? m_JumpDir : controller.inputDir;
        if (isAfraid)
            direction = Flee(direction.Y);
        direction = LevelUnlessFlying(direction);
        if (isSteered && direction != Vector3.Zero)
            TurnAlong(LevelUnlessFlying(FacingWhileMoving(direction)));

        bool isSlowedByCast = m_User.m_SkillModule.isCastingSkill && !m_User.IsAttackDistanceShort();
        float speed = m_User.m_MoveModule.movingSpeed * (isSlowedByCast ? FightSettings.fight_speed_scale : 1);
        Vector3 velocity = direction * speed + PushOfForceFields() + DriftOnIce(isSteered, speed);
        if (velocity == Vector3.Zero)
            return false;

        // A path has set its step for this frame already. What carries the player along is only added to that step, and never carries it past the goal.
        Vector3 from = m_User.m_Pos;
        if (direction == Vector3.Zero && m_User.IsFindingPath() && m_User.m_MoveModule.m_CurBaseMove is ManualMove { isMoveEnd: false })
        {
            if (m_User.m_AIController is { IsReachingGoal: true })
                return false;
            from = m_User.m_MoveModule.curClientWantPos;
        }

        m_User.MoveToPosition(from + velocity * deltaTime, m_User.forward, speed, adjustTargetPos: true);
        return true;
    }

    /// <summary>While the server keeps it on a line, the stick only says how far to lean to either side.</summary>
    private void DoMoveLineInputProcess(float deltaTime)
    {
        var line = m_User.m_MoveLimitModule;
        Vector3 input = m_User.m_UserController is { isJoystaickInput: true } controller ? controller.inputDir : Vector3.Zero;
        if (m_User.IsDead())
            return;
        if (input == Vector3.Zero)
        {
            if (!m_User.IsFindingPath())
                m_User.rotation = line.ForwardQuaternion;
            return;
        }

        float angle = Vectors.Angle(line.forwardDir, input);
        bool isLeft = Vector3.Cross(line.forwardDir, input).Y < 0;
        float lean = angle > line.MaxAngle ? 1 : angle > 0 ? angle / line.MaxAngle : 0;
        var facing = Rotations.Lerp(line.ForwardQuaternion, isLeft ? line.LeftQuaternion : line.RightQuaternion, lean);
        m_User.rotation = facing;

        Vector3 direction = line.Stay ? line.MoveNormal * (isLeft ? -lean : lean) : Vector3.Transform(Vector3.UnitZ, facing);
        float speed = m_User.m_MoveModule.movingSpeed;
        m_User.MoveToPosition(m_User.m_Pos + direction * (speed * deltaTime), m_User.forward, speed, adjustTargetPos: false);
    }

    /// <summary>The direction in which it faces while it moves. Somebody who fights from afar keeps facing the target.</summary>
    private Vector3 FacingWhileMoving(Vector3 direction)
    {
        if (m_User.m_SkillModule.isLockDir())
            return m_User.forward;
        if (!m_User.EnableAttackTurn() || direction == Vector3.Zero || !m_User.IsFighting() || CameraControl.instance == null)
            return direction;
        if (FightSettings.IsOnlyLookAtTargetCastSkill() && !m_User.m_SkillModule.isCastingSkill)
            return direction;

        var target = EntityManager.GetInstance().GetEntity(UserTargetMgr.GetInstance().m_LookTargetId);
        return target == null || Zk_Utils.Vector3EqualRejectY(target.position, m_User.m_Pos) ? direction : (target.position - m_User.m_Pos).WithY(0).Normalized();
    }

    private bool IsCarriedAlong()
        => m_JumpMoving || m_User.m_MoveModule.isQingGong || ForceFieldMgr.GetInstance().IsWorking()
            || InertiaMgr.GetInstance().IsWorking(m_User) || SkillLineMgr.GetInstance().HasForceFieldLine();

    private Vector3 LevelUnlessFlying(Vector3 direction) => m_User.isFlying ? direction : direction.WithY(0);

    private Vector3 Flee(float climb)
    {
        if (Time.Now - m_FearInputTime > FearTurnSeconds)
        {
            m_FearInput = new Vector3(GameRandom.Range(-1f, 1f), climb, GameRandom.Range(-1f, 1f)).Normalized();
            m_FearInputTime = Time.Now;
        }
        fearMoving = m_FearInput != Vector3.Zero;
        return m_FearInput;
    }

    private Vector3 PushOfForceFields()
    {
        Vector3 push = Vector3.Zero;
        foreach (var field in ForceFieldMgr.GetInstance().GetForceFieldList())
            push += field.GetForceFieldDir(m_User.m_Pos) * field.GetForceFieldSpeed();
        foreach (var line in SkillLineMgr.GetInstance().GetForceFieldLine())
            push += line.GetForceFieldDir() * line.GetForceFieldSpeed();
        return push;
    }

    /// <summary>Ice remembers how it was crossed, and slides the player on when nothing else moves it. A jump keeps its own direction.</summary>
    private Vector3 DriftOnIce(bool isSteered, float speed)
    {
        var inertia = InertiaMgr.GetInstance();
        if (!isSteered && !ForceFieldMgr.GetInstance().IsWorking())
            return m_JumpMoving ? Vector3.Zero : inertia.GetAngle() * inertia.GetSpeed();
        if (inertia.IsInInertialZone(m_User))
            inertia.UpdateSpeed(m_User.forward, speed);
        return Vector3.Zero;
    }
}
