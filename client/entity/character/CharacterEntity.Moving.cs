using System.Numerics;

namespace Client.Entity;

// Moves that come from outside, and the hooks by which the local player and its pet report their own.
public abstract partial class CharacterEntity
{
    /// <summary>The angle that leaves the facing as it is.</summary>
    public const float KeepAngle = -1000;

    /// <summary>The local player follows an NPC, and so counts as moving.</summary>
    public bool isFollowNpc;

    /// <summary>Called by the move module when it comes to a stand.</summary>
    public OnStandHandler? m_StandHandler;

    /// <summary>How often the server has put it elsewhere. Only the latest placing counts, also when an earlier one still waits for its transition.</summary>
    internal int m_ServerPlacings;

    private bool _TankMoveActive;

    public delegate void OnStandHandler(bool isReset);

    public bool IsTankMoveActive { get => _TankMoveActive; set => _TankMoveActive = value; }

    public bool TankMoveActive { get => _TankMoveActive; set => _TankMoveActive = value; }

    public bool IsInTank => false;

    public Quaternion SlopQuaternion => Quaternion.Identity;

    public virtual bool IsKartMoveActive => false;

    /// <summary>A kart's body places and turns it.</summary>
    public virtual bool IsKartControlActive => false;

    internal bool IsInTheAir => m_MoveModule.isJumping || m_MoveModule.isQingGong;

    public override void SetPosition(Vector3 pos)
    {
        OnPosChangBefore(pos);
        base.SetPosition(pos);
    }

    public virtual void OnPosChangBefore(Vector3 pos) { }

    public virtual void SendMoveReport(bool force) { }

    public virtual void SendMobileGroundStateChangeReport() { }

    public virtual void SendStopMoveReport() { }

    public virtual void ResetHangupPos(bool isforce) { }

    public virtual bool CanManualMove() => true;

    public virtual bool UseAnimantionPosition() => false;

    public virtual bool IsJoystaickInput() => false;

    public virtual bool IsMoving() => m_MoveModule.curRealSpeed > 0;

    public virtual bool MoveToPosition(Vector3 targetPos, Vector3 moveForword, float speed, bool adjustTargetPos = true)
        => m_MoveModule.MoveToPosition(targetPos, moveForword, speed);

    /// <summary>Takes a move from the server. Angles are radians from the x axis towards the z axis.</summary>
    public virtual void SetMoveState(Vector3 pos, float angle, float speed, Vector3 flyDir, float move_angle)
        => m_MoveModule.SetMoveState(pos, Zk_Utils.RadianToVector3(angle), speed, flyDir, Zk_Utils.RadianToVector3(move_angle));

    /// <summary>
    /// Puts it somewhere else, together with its model. Whoever places a character from outside comes through here: what moved it belongs to
    /// the old place and ends. Ways of moving take their steps with <see cref="SetPosition"/>.
    /// </summary>
    /// <param name="isInitAngle">It also faces the new way at once.</param>
    /// <param name="checkJump">It may fall from there, instead of snapping to the ground.</param>
    public void ForceResetPostion(Vector3 pos, float angle = KeepAngle, float speed = 0, bool isInitAngle = false, bool checkJump = false)
    {
        LeaveRide();
        LeaveHolder();
        if (this is UserEntity { IsKartControlActive: true } user)
        {
            user.KartMoveModule?.ForceResetPosition(pos, angle);
            SetPosition(pos);
            return;
        }

        SetPosition(pos);
        LedInstance?.MoveTo(m_Pos);
        if (angle != KeepAngle)
        {
            forward = Zk_Utils.RadianToVector3(angle);
            m_HasInitAngle |= isInitAngle;
        }

        // The demonstration of a skill places its dummies also in the middle of a jump, which must go on.
        if (!IsWardrobeEntity() && !IsSkillReportEntity())
            m_MoveModule.OnPlaced();
        if (checkJump)
            m_MoveModule.JumpModuleCheck();
        else
            SetPosImmediately();

        m_MoveModule.curRealSpeed = speed;
    }

    /// <summary>Moving ground is left by the next ground check, unless a script holds it there.</summary>
    protected internal virtual void LeaveRide()
    {
        m_GroundModule.LeaveObject();
        m_TrafficModule?.GetOff();
    }

    /// <summary>
    /// Leaves whoever carries this character, and ends their two-person action, which would take it back in the next frame. An NPC that the server has
    /// attached to a player stays there until the server detaches it.
    /// </summary>
    internal void LeaveHolder()
    {
        if (GetAttachedEntityId() != 0 || m_CarryModule.carrier is not { } carrier)
            return;
        carrier.OnEntityUnAttach();
        m_IsDongzuoConterol = m_InTraffic;
        ClearDongzuoData();
    }

    /// <summary>Gets off whatever belongs to the scene, before the scene goes.</summary>
    public void LeaveScene()
    {
        SetForceInMobileGround(inMobileGround: false, groundTran: null);
        m_TrafficModule?.GetOff();
        if (trans?.Owner.GetComponentInParent<SceneInteractObj>() != null)
            RecoverActorParent();
    }

    /// <summary>Brings the model to the entity's place.</summary>
    public virtual void ActionMoveTo() => LedInstance?.MoveTo(m_Pos);

    public void RecoverActorParent() => trans?.SetParent(ActorManager.GetInstance().rootTransform, keepWorldPlace: true);
}
