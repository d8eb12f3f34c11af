using System.Numerics;

namespace Client.Movement;

/// <summary>Moves a character: by input, by the server, through the air.</summary>
[Pending("movement")]
public partial class MoveModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public float m_GroundHeight;
    public float m_FlyGroundHeight;

    public float curRealSpeed { get; set; }

    public Vector3 curRealDir { get; set; }

    public Vector3 curClientMoveDir { get; set; }

    public float moveSpeed { get; set; }

    public bool IsPassiveMove() => false;

    public bool isJumping => false;

    public bool isQingGong => false;

    public void UpdatePosition(float time, float deltaTime) { }

    public void UpdateKartMovePosition(float fixedTime, float fixedDeltaTime) { }

    public void OnUpateHeight(float time, float deltaTime) { }

    public void SetMoveState(Vector3 position, Vector3 dir, float speed, Vector3 flyDir, Vector3 moveDir) { }

    public bool MoveToPosition(Vector3 target, Vector3 forward, float speed) => false;

    public bool IsClientMoving() => false;

    public void OnStand() { }

    public void JumpModuleCheck() { }

    public void ForceStopJump() { }

    public void ClearQingGong() { }

    public float GetQinggGongRatateTime() => BaseEntity.C_ROTATION_TIME;

    public void ResetFlyData() { }

    public void ResetMoveData() { }
}
