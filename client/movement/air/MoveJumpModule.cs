using System.Numerics;
using PBProto;

namespace Client.Movement;

/// <summary>
/// Jumps and falls of one character. Its move module asks it for the height of each frame, which follows from the time since the
/// parabola began.
/// </summary>
public sealed partial class MoveJumpModule(CharacterEntity owner)
{
    /// <summary>A falling character lands this far above the ground.</summary>
    private const float LandingHeight = 0.1f;

    private const float DeepestSlip = 0.5f;

    /// <summary>Slows the rise, in units a second squared.</summary>
    public static float s_JumpAccelerated = 9.8f;

    public static float s_FallAccelerated = MoveModule.C_GRAVITY_SPEED;

    /// <summary>Ground that lies so much lower is fallen to; less is a step.</summary>
    public static float s_Jump_Threshold = 1;

    public static float s_Jump_Height;
    public static float s_Jump_Height2;

    /// <summary>The server hears of falls from this height on.</summary>
    public static float s_JumpDamageHeight = 5;

    /// <summary>The share of its speed that a character keeps in the air.</summary>
    public static float s_JumpSpeedRate = 0.5f;

    private readonly CharacterEntity mOwnerEntity = owner;
    private EJumpStateType m_JumpState;

    // The present parabola.
    private double mStartJump;
    private float mJumpInitialVelocity;
    private float mBeginJumpHeight;
    private int mBeginJumpScene;

    private bool mTankJump;
    private float mTankJumpAccelerated;
    private float mTankFallAccelerated;
    private float mTankJumpHeight;

    /// <summary>The time in the air began with a jump, not with a fall.</summary>
    private bool mJumpUp;

    /// <summary>A skill holds it in the air.</summary>
    private bool mKeepJumpHeight;

    /// <summary>The scripts hear of each change.</summary>
    public EJumpStateType jumpState
    {
        get => m_JumpState;
        set
        {
            if (m_JumpState == value)
                return;

            m_JumpState = value;
            CallLuaMethodManager.EntityJumpStateChange(mOwnerEntity.m_EntityID, IsInTheAir);
        }
    }

    /// <summary>-1 where the settings allow no jump.</summary>
    public float jumpUpInitialVelocity => SpeedToReach(mTankJump ? mTankJumpHeight : s_Jump_Height, RiseDeceleration);

    public float jumpUpInitialVelocity2 => SpeedToReach(s_Jump_Height2, s_JumpAccelerated);

    /// <summary>In the air by a jump, and not by a fall.</summary>
    internal bool HasJumpedUp => IsInTheAir && mJumpUp;

    private bool IsInTheAir => m_JumpState != EJumpStateType.EJumpState_Normal;

    private float RiseDeceleration => mTankJump ? mTankJumpAccelerated : s_JumpAccelerated;

    private float FallAcceleration => mTankJump ? mTankFallAccelerated : s_FallAccelerated;

    private float Elapsed => (float)(Time.Now - mStartJump);

    private float RiseTime => mJumpInitialVelocity > 0 ? mJumpInitialVelocity / RiseDeceleration : 0;

    internal static bool FollowsNavigationMesh => GameSceneManager.GetInstance().user_enable_nav_block;

    /// <summary>The first or the second jump. A tank's leap brings its own height and accelerations.</summary>
    public void JumpUp(EJumpStateType jumpStateType, bool isTank = false, float leapHeight = 0, float acclerateUp = 0, float acclerateDown = 0)
    {
        if (jumpStateType is not (EJumpStateType.EJumpState_One or EJumpStateType.EJumpState_Two))
            return;

        // Another player's jump may begin here before the last one has ended: on its own screen that player has landed already.
        if (m_JumpState == EJumpStateType.EJumpState_Two && (jumpStateType == EJumpStateType.EJumpState_Two || mOwnerEntity.IsUser()))
            return;
        if (mOwnerEntity.isFlying || mOwnerEntity.isRiding || mOwnerEntity.m_EnableRigidbody)
            return;

        bool isSecond = jumpStateType == EJumpStateType.EJumpState_Two;
        float speed = isSecond ? jumpUpInitialVelocity2 : isTank ? SpeedToReach(leapHeight, acclerateUp) : SpeedToReach(s_Jump_Height, s_JumpAccelerated);
        if (speed <= 0)
            return;

        (mTankJump, mTankJumpHeight, mTankJumpAccelerated, mTankFallAccelerated) = (isTank, leapHeight, acclerateUp, acclerateDown);
        mOwnerEntity.m_MoveModule.ClearQingGong();
        jumpState = jumpStateType;
        mJumpUp = true;
        BeginParabola(speed, isSecond ? ByMood(jump2_start_afx, jump2_start_fight_afx) : JumpStartAfx);
        mOwnerEntity.EnableRigidbody(enable: false);
    }

    /// <summary>The height of this frame, given the present one and the ground's.</summary>
    public float UpdateJump(float srcHeight, float targetHeight)
    {
        if (mOwnerEntity.isFlying || mOwnerEntity.entityType == EEntityType.Dialog_Player || mOwnerEntity.mStateManager.stateCommand.m_JifeiState)
            return targetHeight;

        if (IsInTheAir && mOwnerEntity.m_SkillModule.KeepJumpHeight())
        {
            mKeepJumpHeight = true;
            return srcHeight;
        }

        if (mKeepJumpHeight)
        {
            mKeepJumpHeight = false;
            JumpLast();
        }

        if (IsInTheAir)
            return HeightInTheAir(srcHeight, targetHeight);
        if (!FollowsNavigationMesh || !IsLedge(srcHeight - targetHeight))
            return targetHeight;

        OnJumpStart();
        return srcHeight;
    }

    /// <summary>Lands one who has come down, and lets one fall who has lost the ground. Riders never begin to fall, but may have mounted in a jump.</summary>
    public void CheckJumpState()
    {
        // In scenes that keep characters on the navigation mesh the height step lands them and lets them fall. On platforms there is no height step.
        if (FollowsNavigationMesh && mOwnerEntity.updateHeight)
            return;

        float ground = mOwnerEntity.m_GroundModule.FindGround(Zk_Utils.JumpComputeUserPosHeightMask);
        float above = mOwnerEntity.m_Pos.Y - ground;
        if (!IsInTheAir)
        {
            // Something may hold the character above the ground, such as a throw. That height is no ledge.
            float held = mOwnerEntity.m_MoveModule.m_SpecialHeight;
            if (mOwnerEntity.m_MountModule is not { m_MountID: not 0 } && IsLedge(above - held + SunkAtEdge()))
                OnJumpStart();
            return;
        }

        if (Elapsed < RiseTime || above > LandingHeight)
            return;

        OnJumpEnd(mOwnerEntity.m_GroundModule.IsOverDeepWater);
    }

    /// <summary>Begins a fall.</summary>
    public void OnJumpStart()
    {
        if (mOwnerEntity.isFlying)
            return;

        if (!IsInTheAir)
            jumpState = EJumpStateType.EJumpState_One;
        BeginParabola(0, m_JumpState == EJumpStateType.EJumpState_One ? FallStartAfx : ByMood(fall2_last_afx, fall2_last_fight_afx));
        if (mOwnerEntity.IsUser())
            EntityMsgHandler.SendJumpDownReport();
    }

    /// <summary>Lands.</summary>
    public void OnJumpEnd(bool water)
    {
        int afx = !mJumpUp ? FallEndAfx : m_JumpState == EJumpStateType.EJumpState_Two ? ByMood(jump2_end_afx, jump2_end_fight_afx) : JumpEndAfx;
        bool wasInTheAir = IsInTheAir;
        jumpState = EJumpStateType.EJumpState_Normal;
        if (mOwnerEntity is UserEntity user)
        {
            afx = ReportLanding(user, fallHeight: wasInTheAir ? mBeginJumpHeight - user.m_Pos.Y : 0) ?? afx;
            if (water)
                afx = user.swim_sta_afx;
        }

        PlayAfx(afx);
        ClearJump();
        mOwnerEntity.m_MoveModule.StandIfUnseen();
        mOwnerEntity.EnableRigidbody(enable: true);
    }

    /// <summary>Falls on from where a skill has held it.</summary>
    public void JumpLast()
    {
        if (!mOwnerEntity.isRealRiding && !mOwnerEntity.isFlying)
            BeginParabola(0, ByMood(s_JumpLast_AfxId, s_JumpLast_FightAfxId));
    }

    /// <summary>Another player's fall has begun earlier or later here than on its own screen, and goes on from the height that is told.</summary>
    public void FallOnFrom(float height)
    {
        if (!IsInTheAir || Elapsed < RiseTime)
            return;
        float fallen = MathF.Max(mBeginJumpHeight + mJumpInitialVelocity * RiseTime / 2 - height, 0);
        mStartJump = Time.Now - RiseTime - MathF.Sqrt(2 * fallen / FallAcceleration);
    }

    /// <summary>Lands at once, as before a teleport. That is no fall, however high the jump began.</summary>
    public void ForceStopJump()
    {
        ClearJump();
        OnJumpEnd(water: false);
    }

    /// <summary>Ends the jump without a landing.</summary>
    public void ClearJump()
    {
        jumpState = EJumpStateType.EJumpState_Normal;
        mJumpUp = mTankJump = mKeepJumpHeight = false;
    }

    private void BeginParabola(float upwardSpeed, int afx)
    {
        mStartJump = Time.Now;
        mJumpInitialVelocity = upwardSpeed;
        mBeginJumpHeight = mOwnerEntity.m_Pos.Y;
        mBeginJumpScene = GameSceneManager.GetInstance().scene_id;

        // The height step runs only for an entity whose place has changed.
        mOwnerEntity.SetPosChanged();
        PlayAfx(afx);
    }

    private float HeightInTheAir(float srcHeight, float ground)
    {
        float elapsed = Elapsed;
        if (elapsed == 0)
            return srcHeight;

        float rising = MathF.Min(elapsed, RiseTime);
        float falling = elapsed - rising;
        float height = mBeginJumpHeight + mJumpInitialVelocity * rising - RiseDeceleration * rising * rising / 2 - FallAcceleration * falling * falling / 2;
        if (height >= ground)
            return height;

        if (FollowsNavigationMesh)
        {
            mOwnerEntity.SetPositionY(ground);
            OnJumpEnd(mOwnerEntity.m_GroundModule.IsOverDeepWater);
            return ground;
        }

        // A long frame must not carry it so far under the ground that the landing test no longer finds it.
        return falling > 0 ? MathF.Max(height, MathF.Min(ground, srcHeight)) : height;
    }

    /// <summary>How far the local player has slipped down the edge that it steps over, for its collider is round below. A part of the drop.</summary>
    private float SunkAtEdge()
    {
        float sunk = mOwnerEntity.m_MoveModule.m_GroundHeight - mOwnerEntity.m_Pos.Y;
        return mOwnerEntity.IsUser() && sunk is > 0 and < DeepestSlip ? sunk : 0;
    }

    /// <summary>Answers the effect of a hard landing, if it was one and the occupation has any.</summary>
    private int? ReportLanding(UserEntity user, float fallHeight)
    {
        bool isHard = fallHeight >= s_JumpDamageHeight && !mTankJump;
        if (isHard)
            EntityMsgHandler.SendJumpHeightReport(fallHeight);
        if (GameSceneManager.GetInstance().scene_id == mBeginJumpScene)
            EntityMsgHandler.SendJumpEndReport();

        user.SendMoveReport(force: true);
        return isHard ? HardLandingAfx(fallHeight, user.Occupation) : null;
    }

    private static bool IsLedge(float drop) => drop >= s_Jump_Threshold - Zk_Utils.C_FLOAT_MIN_VALUE;

    private static float SpeedToReach(float height, float deceleration) => height > 0 && deceleration > 0 ? MathF.Sqrt(2 * deceleration * height) : -1;
}
