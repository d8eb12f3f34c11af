using System.Numerics;

namespace Client.Movement;

/// <summary>One way of getting from place to place. The move module makes each kind once and starts it again for every move.</summary>
public abstract class BaseMove(CharacterEntity owner, BaseMove.EMoveModeType modeType)
{
    public const float C_SERVER_CHECK_MOVE_DIS = 2.19f;

    /// <summary>An entity further than this from where the server has it is put there.</summary>
    public const float C_FORCE_RESET_DIS = 4;

    public readonly EMoveModeType m_MoveModeType = modeType;
    public int m_MoveType;
    public bool isMoveEnd;

    protected readonly CharacterEntity m_OwnerEntity = owner;

    /// <summary>The server has named no other height, and the present one may change on the way.</summary>
    protected bool m_KeepsHeight;

    public enum EMoveModeType
    {
        EMoveMode_Manual = 0,
        EMoveMode_OtherEntity = 1,
        EMoveMode_OtherEntityThenStop = 2,
        EMoveMode_Passive = 3,
        EMoveMode_Kart = 4,
        EMoveMode_LockTarget = 5,
        EMoveMode_Count = 6,
    }

    protected MoveModule Module => m_OwnerEntity.m_MoveModule;

    protected Vector3 Position => m_OwnerEntity.m_Pos;

    public virtual void MoveAbort()
    {
        isMoveEnd = true;
        m_OwnerEntity.m_StandHandler?.Invoke(isReset: false);
    }

    public virtual void ExecuteMove() => isMoveEnd = false;

    public virtual void Update(double time, float deltaTime) { }

    public virtual bool HasFixedUpdate() => false;

    public virtual void FixedUpdate(double fixedTime, float fixedDeltaTime) { }

    /// <summary>Drops whatever would outlast the entity's life, and tells nobody.</summary>
    public virtual void Forget() => isMoveEnd = true;

    /// <summary>How far the entity is from where the server has it.</summary>
    protected float GapTo(Vector3 place) => m_OwnerEntity.isFlying ? Vector3.Distance(Position, place) : Zk_Utils.GetDistanceEx(Position, place);

    /// <summary>The place at which the server has the entity, as the goal of this move.</summary>
    protected Vector3 TakeToldPlace()
    {
        m_KeepsHeight = Module.curRealPos.Y == Position.Y;
        return Module.curRealPos;
    }

    protected void EndAt(Vector3 place)
    {
        m_OwnerEntity.SetPosition(place);
        MoveAbort();
    }
}
