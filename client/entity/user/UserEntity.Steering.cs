using System.Numerics;
using PBProto;

namespace Client.Entity;

// From the player's input, fear, force fields and ice to the place that it wants to reach in this frame.
public sealed partial class UserEntity
{
    private const float FearTurnSeconds = 1;

    /// <summary>Scripts take the steering away; each change of scene gives it back.</summary>
    public bool m_EnableManualOperation = true;
    public bool skillMoveLock;
    public float skillMoveLockTime;
    public float m_AutoGroundTimer;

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
    public bool fearMoving { get; set; }

    /// <summary>The game time until which the stick is locked.</summary>
    public float skillMoveLockTimer { get; set; }
    public bool enableManualOperation { get => m_EnableManualOperation; set => m_EnableManualOperation = value; }
    public float autoGroundTimer { get => m_AutoGroundTimer; set => m_AutoGroundTimer = value; }

    private static FightSettingConfigManager FightSettings => FightSettingConfigManager.GetInstance();

    /// <summary>The controller, while the player's input counts.</summary>
    private UserController? steering => m_EnableManualOperation && m_UserGameState != UserGameState.PlayCutscene ? m_UserController : null;

    /// <summary>Nothing holds it that forbids both moving and turning.</summary>
    private bool isFreeToAct
        => !IsDead() && !UILoadingPanel.s_IsLoading && !isControlled && m_SkillModule.IsCanMove()
            && mStateManager.CanMove(EMoveStateType.Normal, only_user: false) && !ChunkManager.instance.IsLookAimingPoint();

    public override bool IsJoystaickInput() => m_UserController is { isJoystaickInput: true };

    public override bool CanManualMove()
        => isFreeToAct && !m_EnableRigidbody && !IsSkillMoveLock() && m_BuffModule.IsCanMove() && !m_MoveModule.IsPassiveMove();

    public bool IsCanRotation() => isFreeToAct && m_UseSkillModule?.IsInCommonCDStaus() != true && m_BuffModule.IsCanRotation();

    /// <param name="lockTime">Seconds.</param>
    public void SetSkillMoveLock(float lockTime) => (skillMoveLock, skillMoveLockTime) = (true, (float)Time.Now + lockTime);

    public void ClearSkillMoveLock() => skillMoveLock = false;

    public bool IsSkillMoveLock() => skillMoveLock && Time.Now < skillMoveLockTime;

    public override void DoInputProcess(float time, float deltaTime)
    {
        fearMoving = false;
        if (steering is not { } controller || m_MoveModule.qinggongLockDir)
            return;
        if (m_MoveLimitModule.IsLimit)
        {
            DoMoveLineInputProcess(time, deltaTime);
            return;
        }

        bool isAfraid = m_BuffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Fear);
        bool isSteered = isAfraid || controller.isJoystaickInput;
        bool wasMoved = m_IsMovedByInput;
        m_IsMovedByInput = !IsKartControlActive && (isSteered || IsCarriedAlong()) && MoveByInput(controller, isAfraid, isSteered, deltaTime);

        // No stick is let go at the end of a slide or a pull, and the others would see the player run on.
        if (wasMoved && !m_IsMovedByInput && !m_MoveModule.IsClientMoving())
            m_MoveModule.OnStand();
    }

    /// <summary>Adds up all that moves the player in this frame. False when nothing does, or nothing may.</summary>
    private bool MoveByInput(UserController controller, bool isAfraid, bool isSteered, float deltaTime)
    {
        if (!CanManualMove())
        {
            if (IsCanRotation())
                TurnAlong(controller.inputDir.WithY(0));
            return false;
        }

        Vector3 direction = m_JumpMoving ? m_JumpDir : controller.inputDir;
        if (isAfraid)
            direction = Flee(direction.Y);
        direction = LevelUnlessFlying(direction);
        if (isSteered && direction != Vector3.Zero)
            TurnAlong(LevelUnlessFlying(CheckTurn(direction)));

        float speed = m_MoveModule.movingSpeed * (m_SkillModule.isCastingSkill && !m_AttackDistanceShort ? FightSettings.fight_speed_scale : 1);
        Vector3 velocity = direction * speed + PushOfForceFields() + DriftOnIce(isSteered, speed);
        if (velocity == Vector3.Zero)
            return false;

        // A path has ordered its step in this frame already, and is only bent by what carries the player along. Nothing carries it past the goal.
        Vector3 from = m_Pos;
        if (direction == Vector3.Zero && IsFindingPath() && m_MoveModule.m_CurBaseMove is ManualMove { isMoveEnd: false })
        {
            if (m_AIController is { isReachingGoal: true })
                return false;
            from = m_MoveModule.curClientWantPos;
        }

        MoveToPosition(from + velocity * deltaTime, forward, speed, adjustTargetPos: true);
        return true;
    }

    /// <summary>While the server keeps it on a line, the stick only says how far to lean to either side.</summary>
    public void DoMoveLineInputProcess(float time, float deltaTime)
    {
        var line = m_MoveLimitModule;
        Vector3 input = m_UserController is { isJoystaickInput: true } controller ? controller.inputDir : Vector3.Zero;
        if (IsDead())
            return;
        if (input == Vector3.Zero)
        {
            if (!IsFindingPath())
                rotation = line.ForwardQuaternion;
            return;
        }

        float angle = Vectors.Angle(line.forwardDir, input);
        bool isLeft = Vector3.Cross(line.forwardDir, input).Y < 0;
        float lean = angle > line.MaxAngle ? 1 : angle > 0 ? angle / line.MaxAngle : 0;
        var facing = Rotations.Lerp(line.ForwardQuaternion, isLeft ? line.LeftQuaternion : line.RightQuaternion, lean);
        rotation = facing;

        Vector3 direction = line.Stay ? line.MoveNormal * (isLeft ? -lean : lean) : Vector3.Transform(Vector3.UnitZ, facing);
        float speed = m_MoveModule.movingSpeed;
        MoveToPosition(m_Pos + direction * (speed * deltaTime), forward, speed, adjustTargetPos: false);
    }

    public void DoKartInputProcess(float time, float deltaTime)
    {
        if (steering is not { } controller || GameSceneManager.GetInstance().isLoadingState)
            return;
        _mKartMoveModule.SetCanMove(CanManualMove());
        _mKartMoveModule.Update(deltaTime, controller.KartInput);
    }

    public override void CheckTurn(Vector3 movDir, Vector3 forwardDir)
    {
        if (!ForceFieldMgr.GetInstance().IsWorking())
            base.CheckTurn(movDir, forwardDir);
    }

    /// <summary>Where it faces while it moves this way: a fighter from afar keeps its eyes on the target.</summary>
    public Vector3 CheckTurn(Vector3 direction)
    {
        if (m_SkillModule.isLockDir())
            return forward;
        if (!EnableAttackTurn() || direction == Vector3.Zero || !IsFighting() || CameraControl.instance == null)
            return direction;
        if (FightSettings.IsOnlyLookAtTargetCastSkill() && !m_SkillModule.isCastingSkill)
            return direction;

        var target = EntityManager.GetInstance().GetEntity(UserTargetMgr.GetInstance().m_LookTargetId);
        return target == null || Zk_Utils.Vector3EqualRejectY(target.position, m_Pos) ? direction : (target.position - m_Pos).WithY(0).Normalized();
    }

    public void UpdateJumpMoving()
    {
        bool isHeld = IsJoystaickInput();
        if (isHeld)
            m_JumpDir = m_UserController!.inputDir;
        m_JumpMoving = m_MoveModule.isJumping && (m_JumpMoving || (m_Moving && !isHeld));
        m_Moving = isHeld;
    }

    /// <summary>A flyer that hovers near the ground for a while lands by itself.</summary>
    public void UpdateDownGround(float deltaTime)
    {
        if (!isFlyingNormal || m_UserController is not { } controller)
            return;
        if (controller.flyDir != Vector3.Zero)
        {
            m_AutoGroundTimer = 0;
            return;
        }

        var flight = FlyManager.GetInstance();
        if (m_Pos.Y > m_MoveModule.m_GroundHeight + flight.m_DownGroundHeight)
            return;
        m_AutoGroundTimer += deltaTime;
        if (m_AutoGroundTimer < flight.m_DownGroundTime)
            return;
        m_AutoGroundTimer = 0;
        if (m_MoveModule.OnFlyingDrop(isMsg: false))
            controller.OnFlyingMoveEnd();
    }

    private bool IsCarriedAlong()
        => m_JumpMoving || m_MoveModule.isQingGong || ForceFieldMgr.GetInstance().IsWorking()
            || InertiaMgr.GetInstance().IsWorking(this) || SkillLineMgr.GetInstance().HasForceFieldLine();

    private Vector3 LevelUnlessFlying(Vector3 direction) => isFlying ? direction : direction.WithY(0);

    private void TurnAlong(Vector3 direction)
    {
        // A flyer that moves straight up or down keeps its facing, or its model would stand upright on its tail.
        if (direction.WithY(0) != Vector3.Zero)
            rotation = Rotations.Look(direction);
    }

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
            push += field.GetForceFieldDir(m_Pos) * field.GetForceFieldSpeed();
        foreach (var line in SkillLineMgr.GetInstance().GetForceFieldLine())
            push += line.GetForceFieldDir() * line.GetForceFieldSpeed();
        return push;
    }

    /// <summary>Ice remembers how it was crossed, and slides the player on when nothing else moves it.</summary>
    private Vector3 DriftOnIce(bool isSteered, float speed)
    {
        var inertia = InertiaMgr.GetInstance();
        if (!isSteered && !ForceFieldMgr.GetInstance().IsWorking())
            return inertia.GetAngle() * inertia.GetSpeed();
        if (inertia.IsInInertialZone(this))
            inertia.UpdateSpeed(forward, speed);
        return Vector3.Zero;
    }

    private void ResetSteering()
    {
        m_EnableManualOperation = true;
        skillMoveLock = fearMoving = m_JumpMoving = m_Moving = m_IsMovedByInput = false;
        m_FearInputTime = skillMoveLockTime = skillMoveLockTimer = m_AutoGroundTimer = 0;
        m_JumpDir = m_FearInput = Vector3.Zero;
    }
}
