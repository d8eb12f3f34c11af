using System.Numerics;
using static Client.Movement.BaseMove;

namespace Client.Movement;

/// <summary>
/// Moves one character: keeps where it wants to go and where the server last saw it, and runs one move mode at a time.
/// It writes the entity's place and never the model's. Speeds are units a second.
/// </summary>
public sealed partial class MoveModule : BaseEntityModule
{
    public const float C_GRAVITY_SPEED = 19.6f;

    /// <summary>The server knows the ground only coarsely. A height that differs from the own one by less than this is therefore ignored.</summary>
    private const float LeastServerHeightChange = 2;

    public EMoveStateType mCurMoveType = EMoveStateType.Normal;
    public EEntityMoveStateType m_MovingState;
    public Vector3 m_LastPosition;
    public BaseMove? m_CurBaseMove;

    /// <summary>When the server last told a move while a charge led the owner, which takes it up afterwards; null if there is none.</summary>
    private double? m_MissedStateTime;

    private Vector3 m_PushStart;

    private readonly BaseMove?[] m_BaseMoveInfos = new BaseMove?[(int)EMoveModeType.EMoveMode_Count];

    public MoveModule(CharacterEntity owner) : base(owner)
    {
        mMoveJumpModule = new MoveJumpModule(owner);
        mQingGongModule = new QingGongModule(owner);
        m_Footing = new Footing(owner);
    }

    public Vector3 curClientWantPos { get; set; }
    public Vector3 curClientMoveDir { get; set; }

    // The owner's place as the server has told it last.
    public Vector3 curRealPos { get; set; }
    public Vector3 curRealDir { get; set; }

    /// <summary>
    /// The owner's speed as the server has told it last. The running clip is fitted to it, but not to a stop: the last steps are still to
    /// come.
    /// </summary>
    public float curRealSpeed
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            if (value > 0)
                m_OwnerEntity.mStateManager.UpdateUpperLowerBodySpeed();
        }
    }

    public Vector3 forceMoveTarPos { get; set; }
    public int forceMoveTweenEaseType { get; set; }
    public float forceMoveTime { get; set; }

    /// <summary>This client decides where the owner goes.</summary>
    public bool isManualMoving => m_OwnerEntity.IsMyEntity() || m_OwnerEntity.IsFindingPath();

    public bool IsPassiveMove() => m_CurBaseMove is { m_MoveModeType: EMoveModeType.EMoveMode_Passive, isMoveEnd: false };

    public bool IsLockTargetMove() => m_CurBaseMove is { m_MoveModeType: EMoveModeType.EMoveMode_LockTarget, isMoveEnd: false };

    public bool IsClientMoving()
    {
        if (m_OwnerEntity.m_EnableRigidbody)
            return false;
        if (m_CurBaseMove is { isMoveEnd: false } || m_OwnerEntity.IsFindingPath())
            return true;

        return m_OwnerEntity switch
        {
            UserEntity user => user.fearMoving || user.isFollowNpc || (user.m_EnableManualOperation && user.m_UserController is { } controller
                && controller.isJoystaickInput && controller.inputDir != Vector3.Zero),
            UserPetEntity pet => pet.m_AutoFollow,
            _ => false,
        };
    }

    /// <summary>Starts a mode in place of the present one, which is not aborted.</summary>
    public void ExecuteBaseMove(int modeType, int moveType)
    {
        if ((uint)modeType >= m_BaseMoveInfos.Length)
        {
            m_CurBaseMove = null;
            return;
        }

        m_CurBaseMove = m_BaseMoveInfos[modeType] ??= NewMode((EMoveModeType)modeType);
        m_CurBaseMove.m_MoveType = moveType;
        m_CurBaseMove.ExecuteMove();
    }

    /// <summary>Takes the server's word on an entity that this client does not steer. During a forced move it is kept for afterwards.</summary>
    public void SetMoveState(Vector3 position, Vector3 dir, float speed, Vector3 flyDir, Vector3 moveDir)
    {
        bool isPushed = IsPassiveMove();
        if (KeepsOwnHeight(position.Y))
        {
            position.Y = isPushed ? m_Footing.Feet : m_OwnerEntity.m_Pos.Y;
        }
        else
        {
            mMoveJumpModule.FallOnFrom(position.Y);
            if (!isPushed)
                m_Footing.Forget();
        }

        curRealPos = position;
        curRealSpeed = speed;
        curClientMoveDir = moveDir;
        curRealDir = m_OwnerEntity.isFlying && !flyDir.IsCloseTo(Vector3.Zero) ? flyDir : dir;

        // A player's own client reports each step of the charge, so of players only the stop at the end counts.
        m_MissedStateTime = IsLockTargetMove() && (speed <= 0 || !m_OwnerEntity.IsPlayer()) ? Time.Now : null;
        if (m_OwnerEntity.isControlled || IsLockTargetMove() || isPushed)
            return;

        m_OwnerEntity.forward = dir;
        if (speed <= 0)
        {
            Start(EMoveModeType.EMoveMode_OtherEntityThenStop);
            DropEndedMode();
        }
        else if (m_OwnerEntity.IsKartMoveActive)
        {
            Start(EMoveModeType.EMoveMode_Kart);
        }
        else
        {
            m_MovingState = GaitAt(speed);
            Start(EMoveModeType.EMoveMode_OtherEntity);
        }
    }

    /// <summary>Steps towards a point; called again in every frame of a walk. False while the owner is being pushed.</summary>
    public bool MoveToPosition(Vector3 targetPos, Vector3 moveForword, float moveSpeed)
    {
        if (m_CurBaseMove?.m_MoveModeType == EMoveModeType.EMoveMode_Passive)
            return false;

        Vector3 position = m_OwnerEntity.m_Pos;
        if (m_OwnerEntity.updateHeight)
            targetPos = m_OwnerEntity.isFlying ? FlightTarget(targetPos) : targetPos.WithY(position.Y);

        curClientMoveDir = (targetPos - position).Normalized();
        curClientWantPos = targetPos;
        if (!moveForword.WithY(0).IsCloseTo(Vector3.Zero))
            m_OwnerEntity.forward = moveForword.WithY(0);

        m_MovingState = GaitAt(moveSpeed);
        Start(EMoveModeType.EMoveMode_Manual);
        return true;
    }

    /// <summary>Pushes the owner to a point in so many seconds, out of a leap too. Move type 1 throws it in an arc.</summary>
    public void PassiveMove(Vector3 forceTargetPos, float forceTime, int moveType, int easeType)
    {
        mQingGongModule.BreakOff();
        m_PushStart = m_OwnerEntity.m_Pos;
        curRealPos = forceMoveTarPos = curClientWantPos = forceTargetPos;
        forceMoveTime = forceTime;
        forceMoveTweenEaseType = easeType < Ease.Linear ? Ease.OutSine : easeType;
        curClientMoveDir = Vector3.Zero;
        Start(EMoveModeType.EMoveMode_Passive, moveType);
    }

    /// <summary>
    /// Charges at an entity until it is <paramref name="minDistance"/> away or <paramref name="maxDistance"/> has been run, out of a push or leap too.
    /// </summary>
    public void LockTargetMove(int targetEntityId, float speed, float minDistance, float maxDistance)
    {
        FlyAbort();
        mQingGongModule.BreakOff();
        m_MissedStateTime = null;
        Start(EMoveModeType.EMoveMode_LockTarget);
        (m_CurBaseMove as LockTargetMove)?.init(targetEntityId, speed, minDistance, maxDistance);
    }

    public void OnStand()
    {
        m_CurBaseMove?.isMoveEnd = true;
        m_CurBaseMove = null;
        curClientWantPos = curRealPos;
        m_MovingState = EEntityMoveStateType.Stand;
        curClientMoveDir = Vector3.Zero;
        curRealPos = m_OwnerEntity.m_Pos;
        curRealDir = m_OwnerEntity.forward;
        m_OwnerEntity.m_StandHandler?.Invoke(isReset: true);
    }

    /// <summary>The owner has been put elsewhere. No push, charge, slide, jump or leap goes on from where it was, and no fall is counted.</summary>
    public void OnPlaced()
    {
        OnStand();
        EndAirborne();
        m_Footing.Forget();
        m_OwnerEntity.EnableRigidbody(enable: false);
        if (m_OwnerEntity.IsUser())
            InertiaMgr.GetInstance().UpdateSpeed(Vector3.Zero, speed: 0);
    }

    /// <summary>Ends a jump or a leap without a fall, and lets the owner stand.</summary>
    public void EndAirborne()
    {
        if (isJumping)
            ForceStopJump();
        else if (isQingGong)
            ClearQingGong();
        else
            return;

        m_OwnerEntity.mStateManager.SetState(EAniStateType.ZhanLi, force: true);
    }

    /// <summary>Aborts a running passive move.</summary>
    public void FlyAbort()
    {
        if (IsPassiveMove())
            m_CurBaseMove!.MoveAbort();
    }

    /// <summary>Leaves nothing running, so that the entity's next life does not begin in the middle of a push, a jump or a climb.</summary>
    public void ResetMoveData()
    {
        curRealSpeed = 0;
        m_CurBaseMove?.MoveAbort();
        m_CurBaseMove = null;
        foreach (var mode in m_BaseMoveInfos)
            mode?.Forget();

        ClearJump();
        mQingGongModule.Forget();
        m_FlyingUp = false;
        m_GroundHeight = m_FlyGroundHeight = m_SpecialHeight = m_JifeiHeight = 0;
        m_Footing.Forget();
        mCurMoveType = EMoveStateType.Normal;
        m_MovingState = EEntityMoveStateType.Stand;
        m_LastPosition = Vector3.Zero;
    }

    public void UpdatePosition(double time, float deltaTime)
    {
        if (mCurMoveType != EMoveStateType.Normal)
            return;

        UpdateNormalPosition(time, deltaTime);
        OnUpdateSpecialHeight(deltaTime);
    }

    public void UpdateKartMovePosition(double fixedTime, float fixedDeltaTime)
    {
        if (mCurMoveType != EMoveStateType.Normal || m_CurBaseMove?.HasFixedUpdate() != true)
            return;

        m_CurBaseMove.FixedUpdate(fixedTime, fixedDeltaTime);
        DropEndedMode();
    }

    private void UpdateNormalPosition(double time, float deltaTime)
    {
        m_CurBaseMove?.Update(time, deltaTime);
        var ended = m_CurBaseMove is { isMoveEnd: true } mode ? mode.m_MoveModeType : EMoveModeType.EMoveMode_Count;
        DropEndedMode();
        if (ended == EMoveModeType.EMoveMode_Passive && isManualMoving)
            m_OwnerEntity.SendMoveReport(force: true); // the others may have heard of a place on the way
        else if (ended == EMoveModeType.EMoveMode_Passive)
            TakeUpAfterPush();
        else if (ended == EMoveModeType.EMoveMode_LockTarget && !isManualMoving && m_MissedStateTime is { } told)
            SetMoveState(PlaceAfterCharge((float)(Time.Now - told)), curRealDir, curRealSpeed, Vector3.Zero, curClientMoveDir);
    }

    /// <summary>
    /// A player's own client hears of the push late, and tells afterwards where it has ended. What it told before would set the player back for
    /// that long.
    /// </summary>
    private void TakeUpAfterPush()
    {
        if (m_OwnerEntity.IsPlayer() && Zk_Utils.GetDistance(curRealPos, m_PushStart) < Zk_Utils.GetDistance(curRealPos, forceMoveTarPos))
            (curRealPos, curRealSpeed) = (forceMoveTarPos, 0);
        SetMoveState(PlaceAfterPush(), curRealDir, curRealSpeed, Vector3.Zero, curClientMoveDir);
    }

    /// <summary>Where the owner is now by what the server told during the charge: it has moved on since then.</summary>
    private Vector3 PlaceAfterCharge(float secondsSince) => curRealPos + curClientMoveDir * (curRealSpeed * secondsSince);

    /// <summary>
    /// Where the server has the owner: at the goal of the push, unless it has told another place since. The goal's height is the one at
    /// which the push began, perhaps in the air. So a character that can fall does so from where it is, and one that floats goes back to
    /// its own height.
    /// </summary>
    private Vector3 PlaceAfterPush()
        => curRealPos == forceMoveTarPos && !m_OwnerEntity.isFlying
            ? curRealPos.WithY(m_OwnerEntity.FixHeight() ? m_OwnerEntity.m_Pos.Y : m_Footing.Feet) : curRealPos;

    private void DropEndedMode()
    {
        if (m_CurBaseMove is { isMoveEnd: true })
            m_CurBaseMove = null;
    }

    private bool KeepsOwnHeight(float serverHeight)
    {
        // It drops as its own client lets it drop. Late reports would pull it up again and again.
        if (m_OwnerEntity.isDroping)
            return true;
        if (m_OwnerEntity.isFlying || !m_OwnerEntity.updateHeight || !m_OwnerEntity.FixHeight())
            return false;

        // The server knows nothing of the height of a throw.
        return (m_OwnerEntity.IsNpc() && !m_OwnerEntity.IsClientNpc())
            || (serverHeight < m_OwnerEntity.m_Pos.Y + LeastServerHeightChange && serverHeight > m_Footing.Feet - LeastServerHeightChange);
    }

    private EEntityMoveStateType GaitAt(float speed)
    {
        if (speed <= 0)
            return EEntityMoveStateType.Stand;

        return speed * PerMille < m_OwnerEntity.GetSpeedLimit() ? EEntityMoveStateType.Walking : EEntityMoveStateType.Runing;
    }

    private void Start(EMoveModeType mode, int moveType = 0) => ExecuteBaseMove((int)mode, moveType);

    private BaseMove NewMode(EMoveModeType mode) => mode switch
    {
        EMoveModeType.EMoveMode_Manual => new ManualMove(m_OwnerEntity),
        EMoveModeType.EMoveMode_OtherEntity => new OtherEntityMove(m_OwnerEntity),
        EMoveModeType.EMoveMode_OtherEntityThenStop => new OtherEntityMoveThenStop(m_OwnerEntity),
        EMoveModeType.EMoveMode_Passive => new PassiveMove(m_OwnerEntity),
        EMoveModeType.EMoveMode_Kart => new KartMove(m_OwnerEntity),
        _ => new LockTargetMove(m_OwnerEntity),
    };
}
