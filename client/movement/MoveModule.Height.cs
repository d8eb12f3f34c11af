using PBProto;

namespace Client.Movement;

// The owner's height over the ground, and the way to its jumps and leaps.
public sealed partial class MoveModule
{
    // More than the millimetre that a character controller leaves below its feet.
    private const float LeastHeightChange = 0.002f;

    /// <summary>Written by the entity's ground check.</summary>
    public float m_GroundHeight;

    // Added to the ground for one frame: the arc of a push or a projectile, and a knock-up.
    public float m_SpecialHeight;
    public float m_JifeiHeight;

    public readonly MoveJumpModule mMoveJumpModule;
    public readonly QingGongModule mQingGongModule;
    internal readonly Footing m_Footing;

    public float groundHeight { get => m_GroundHeight; set => m_GroundHeight = value; }

    public EJumpStateType jumpStateType => mMoveJumpModule.jumpState;

    public bool isJumping => jumpStateType != EJumpStateType.EJumpState_Normal;

    public bool isQingGong => mQingGongModule.qinggong;

    public float qinggongSpeedRate => mQingGongModule.GetQingGongSpeedRate();

    public bool qinggongLockDir => mQingGongModule.GetLockDir();

    public float GetQinggGongRatateTime() => mQingGongModule.GetQinggGongRatateTime();

    public void JumpUp(EJumpStateType jumpState) => mMoveJumpModule.JumpUp(jumpState);

    public void TankJumpUp(float leapHeight, float acclerateUp, float acclerateDown)
        => mMoveJumpModule.JumpUp(EJumpStateType.EJumpState_One, isTank: true, leapHeight, acclerateUp, acclerateDown);

    public void ForceStopJump() => mMoveJumpModule.ForceStopJump();

    public void ClearJump() => mMoveJumpModule.ClearJump();

    public bool UseQingGong() => !isJumping && mQingGongModule.UseQingGong();

    public bool OnQingGong(int stage) => mQingGongModule.OnQingGong(stage);

    public void ForceStopQingGong() => mQingGongModule.ForceStopQingGong();

    public void EnterNewStageType(EQingGongStateType nextType) => mQingGongModule.EnterNewStageType(nextType);

    public void ClearQingGong() => mQingGongModule.ClearQingGong();

    public void ClearAutoQingGong() => mQingGongModule.ClearAutoQingGong();

    public bool UseQingGongUpToTarget(float x, float y, float z) => mQingGongModule.UseQingGongUpToTarget(x, y, z);

    /// <summary>Lands the owner, or lets it begin to fall. What floats at the server's height never falls.</summary>
    public void JumpModuleCheck()
    {
        if (m_OwnerEntity.isControlled || !m_OwnerEntity.FixHeight())
            return;

        if (isQingGong)
            mQingGongModule.CheckQingGongEnd();
        else
            mMoveJumpModule.CheckJumpState();
    }

    /// <summary>
    /// Lets the owner stand when its model is off. No effect set is played on it then, and only that of the landing would end the pose of
    /// the fall.
    /// </summary>
    public void StandIfUnseen()
    {
        if (m_OwnerEntity.m_EntityDisplay.ActorInstance?.actorObj is { IsActive: false })
            m_OwnerEntity.ResetState();
    }

    /// <summary>The last step of the entity's height update, after it has measured the ground.</summary>
    public void OnUpateHeight(float deltaTime)
    {
        UpdateNormalHeight(deltaTime);
        m_OwnerEntity.m_EntityDisplay.ActorInstance?.m_JiFeiHeight = m_JifeiHeight;
        m_SpecialHeight = m_JifeiHeight = 0;
    }

    private void UpdateNormalHeight(float deltaTime)
    {
        var owner = m_OwnerEntity;
        if (mCurMoveType == EMoveStateType.Dead || owner.entityType == EEntityType.Dialog_Player || owner.isFlying || !owner.FixHeight() || owner.isControlled)
            return;

        float source = owner.m_Pos.Y;
        float target = m_GroundHeight + m_JifeiHeight + m_SpecialHeight;
        float height = isQingGong
            ? mQingGongModule.UpdateQingGong(source, target, deltaTime)
            : mMoveJumpModule.UpdateJump(source, target);
        height = m_Footing.Step(height, target);
        if (!isQingGong && !isJumping && MathF.Abs(height - owner.m_Pos.Y) < LeastHeightChange)
            return;

        owner.SetPositionY(height);
        owner.SendMoveReport(force: true);
    }
}
