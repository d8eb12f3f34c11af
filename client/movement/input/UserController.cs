using System.Numerics;

namespace Client.Movement;

/// <summary>
/// Turns steering and commands into actions of the local player, whose entity owns it. It only keeps the direction:
/// the entity reads <see cref="inputDir"/> and takes the step.
/// </summary>
public sealed partial class UserController(UserEntity userEntity)
{
    /// <summary>A flyer who steers nearly across the view keeps its height.</summary>
    private const float LeastAlongView = 0.02f;

    /// <summary>How much more forced forward weighs than the stick.</summary>
    private const float ForcedForwardWeight = 2;

    /// <summary>The player goes forward by itself, and the stick only bends the way.</summary>
    public bool m_ForceMoveForwardSticking;

    private readonly UserEntity mUserEntity = userEntity;

    /// <summary>In the world, on the ground plane.</summary>
    private Vector3 m_JoystickDir;

    private bool m_FlyJoySticking;

    /// <summary>Up, down or zero, by the fly stick.</summary>
    public Vector3 flyDir { get; private set; }

    public bool isJoystaickInput => !IsLockedBySkill && (CustomManager.GetInstance().activeMove || m_FlyJoySticking || m_ForceMoveForwardSticking);

    /// <summary>Where the player steers, in the world: a unit vector or zero.</summary>
    public Vector3 inputDir
    {
        get
        {
            if (!isJoystaickInput && !m_ForceMoveForwardSticking)
                return Vector3.Zero;

            Vector3 direction = WithViewPitch(m_JoystickDir);
            if (!flyDir.IsCloseTo(Vector3.Zero))
                direction.Y = flyDir.Y;
            if (m_ForceMoveForwardSticking)
                direction += mUserEntity.forward * ForcedForwardWeight;
            return direction.Normalized();
        }
    }

    public KartInputData KartInput
    {
        get
        {
            var input = CustomManager.GetInstance().CollectKartInput();
            return input with { Turn = Math.Clamp(input.Turn, -1, 1) };
        }
    }

    private bool IsLockedBySkill => mUserEntity.skillMoveLockTimer > Time.Now;

    public void OnInit()
    {
        var sources = CustomManager.GetInstance();
        sources.BindMoveStart(On_JoystickMoveStart);
        sources.BindMove(On_JoystickMove);
        sources.BindMoveEnd(On_JoystickMoveEnd);
        sources.customKeyInput?.OnSpaceEvent += OnJumpOrQingGong;
        m_ForceMoveForwardSticking = false;
    }

    public void Dispose()
    {
        var sources = CustomManager.GetInstance();
        sources.UnBindMoveStart(On_JoystickMoveStart);
        sources.UnBindMove(On_JoystickMove);
        sources.UnBindMoveEnd(On_JoystickMoveEnd);
        sources.customKeyInput?.OnSpaceEvent -= OnJumpOrQingGong;
        DestroyPivots();
        m_ForceMoveForwardSticking = false;
    }

    public void Update()
    {
        if (!isPhoto)
            LetCameraFollow(m_PivotTran);
        if (enableRaycast)
            UpdateTaps();
    }

    public void SetForceMoveForward(bool force) => m_ForceMoveForwardSticking = force;

    public void On_JoystickMoveStart()
    {
        CameraControl.instance?.BreakCameraFollow();
        CameraControl.instance?.StartUserMoveCamera();
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnJoystickMoveSta);
    }

    /// <summary>Forward on the stick is the way that the camera looks.</summary>
    public void On_JoystickMove(Vector3 dir)
    {
        if (IsLockedBySkill || GameSceneManager.GetInstance().is_forbid_joystick_move || !mUserEntity.m_EnableManualOperation)
        {
            // A key that is still held must steer nothing now. In the fly dungeon the direction doesn't come from the keys, and stays.
            if (!FlyManager.IsInFlyDungeon)
                m_JoystickDir = Vector3.Zero;
            return;
        }

        DisposeResolution(ref dir);
        m_JoystickDir = Vector3.Transform(dir, camTran?.Rotation ?? Quaternion.Identity).WithY(0);
        ActionMove(m_JoystickDir);
        CameraControl.instance?.userHandleMoveDir = dir.Normalized();
    }

    public void On_JoystickMoveEnd()
    {
        m_JoystickDir = Vector3.Zero;
        var moves = mUserEntity.m_MoveModule;
        if (moves.IsPassiveMove() || moves.IsLockTargetMove())
            return;

        moves.OnStand();
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnJoystickMoveEnd);
        CameraControl.instance?.BreakUserMoveCamera();
    }

    /// <summary>Takes the player out of whatever it does by itself, and steers it this way in the world.</summary>
    public void ActionMove(Vector3 dir)
    {
        if (dir.IsCloseTo(Vector3.Zero))
            return;

        mUserEntity.m_SkillModule.TryBreakSkillByMove();
        StopAutoAction();
        mUserEntity.AIController?.DropAiAction();
        mUserEntity.SetManualFight();
        mUserEntity.mIsAutoAttack = false;
        m_JoystickDir = dir;
    }

    /// <summary>Makes it a unit vector and cuts that to tenths, so that a trembling thumb is not reported to the server.</summary>
    public static void DisposeResolution(ref Vector3 dir) => dir = Vector3.Truncate(dir.Normalized() * 10) * 0.1f;

    public void OnFlyingMoveStart(Vector3 dir)
    {
        if (!mUserEntity.isFlyingNormal)
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Fly_Cannot_UpDown);
            return;
        }

        StopAutoAction();
        mUserEntity.StopAutoFight();
        flyDir = dir;
        m_FlyJoySticking = true;
    }

    public void OnFlyingMoveEnd()
    {
        m_FlyJoySticking = false;
        flyDir = Vector3.Zero;
        mUserEntity.m_AutoGroundTimer = 0;
    }

    private void StopAutoAction()
    {
        mUserEntity.AIController?.Stop(EPathStopType.EPathStop_JoystickMove);
        mUserEntity.m_UseSkillModule?.StopSkill();
    }

    /// <summary>A flyer climbs and sinks as the camera looks, and the other way round when it flies backwards.</summary>
    private Vector3 WithViewPitch(Vector3 direction)
    {
        if (!mUserEntity.isFlyingNormal || CameraControl.instance is not { isLockCamera: false } || camTran?.Forward is not { } view)
            return direction;

        float along = Vector3.Dot(direction, view);
        return MathF.Abs(along) > LeastAlongView ? direction.WithY(along < 0 ? -view.Y : view.Y) : direction;
    }
}
