using System.Numerics;

namespace Client.Entity;

// Whether the player may steer it now, and a flight's end near the ground.
public sealed partial class UserEntity
{
    /// <summary>Scripts take the steering away; each change of scene gives it back.</summary>
    public bool m_EnableManualOperation = true;
    public bool skillMoveLock;
    public double skillMoveLockTime;
    public float m_AutoGroundTimer;

    public bool fearMoving => m_SteeringModule.fearMoving;

    /// <summary>The game time until which the stick is locked.</summary>
    public double skillMoveLockTimer { get; set; }
    public bool enableManualOperation { get => m_EnableManualOperation; set => m_EnableManualOperation = value; }
    public float autoGroundTimer { get => m_AutoGroundTimer; set => m_AutoGroundTimer = value; }

    /// <summary>Nothing holds it that forbids both moving and turning.</summary>
    private bool IsFreeToAct
        => !IsDead() && !UILoadingPanel.s_IsLoading && !isControlled && m_SkillModule.IsCanMove()
            && mStateManager.CanMove(EMoveStateType.Normal, only_user: false) && !ChunkManager.instance.IsLookAimingPoint();

    public override bool IsJoystaickInput() => m_UserController is { isJoystaickInput: true };

    public override bool CanManualMove()
        => IsFreeToAct && !m_EnableRigidbody && !IsSkillMoveLock() && m_BuffModule.IsCanMove() && !m_MoveModule.IsPassiveMove();

    public bool IsCanRotation() => IsFreeToAct && m_UseSkillModule?.IsInCommonCDStaus() != true && m_BuffModule.IsCanRotation();

    /// <param name="lockTime">Seconds.</param>
    public void SetSkillMoveLock(float lockTime) => (skillMoveLock, skillMoveLockTime) = (true, Time.Now + lockTime);

    public void ClearSkillMoveLock() => skillMoveLock = false;

    public bool IsSkillMoveLock() => skillMoveLock && Time.Now < skillMoveLockTime;

    public override void DoInputProcess(double time, float deltaTime) => m_SteeringModule.DoInputProcess(deltaTime);

    public override void CheckTurn(Vector3 movDir, Vector3 forwardDir)
    {
        if (!ForceFieldMgr.GetInstance().IsWorking())
            base.CheckTurn(movDir, forwardDir);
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
        m_MoveModule.OnFlyingDrop(isMsg: false);
    }

    private void ResetSteering()
    {
        m_EnableManualOperation = true;
        skillMoveLock = false;
        skillMoveLockTime = skillMoveLockTimer = m_AutoGroundTimer = 0;
    }
}
