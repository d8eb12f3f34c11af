using System.Numerics;

namespace Client.Movement;

/// <summary>Takes the local player through an elevator that lies on its path: waits, boards, rides, and lets the path go on.</summary>
public sealed class ElevatorModule(UserEntity owner)
{
    private const int FramesBetweenChecks = 15;

    private readonly UserEntity m_OwnerEntity = owner;
    private int m_ElevatorId;

    /// <summary>The ride goes up.</summary>
    private bool m_TakeElevator;

    private SceneElevator? m_SceneElevator;

    public enum EElevatorStateType
    {
        None = 0,
        Down = 1,
        Down2Up = 2,
        Up = 3,
        Up2Down = 4,
    }

    private EElevatorStateType BoardingEnd => m_TakeElevator ? EElevatorStateType.Down : EElevatorStateType.Up;

    private EElevatorStateType FarEnd => m_TakeElevator ? EElevatorStateType.Up : EElevatorStateType.Down;

    /// <summary>A ride is planned or under way.</summary>
    public bool IsElevator() => m_ElevatorId != 0;

    /// <summary>The player stands on an elevator's platform.</summary>
    public bool IsInElevator(out int id)
    {
        id = m_OwnerEntity.mInMobileGround ? m_OwnerEntity.curInstance?.Owner.GetComponentInParent<SceneElevator>()?.mElevatorId ?? 0 : 0;
        return id != 0;
    }

    public void SetElevatorStart(int elevatorId, bool up)
        => (m_ElevatorId, m_TakeElevator, m_SceneElevator) = (elevatorId, up, elevatorId > 0 ? SceneElevator.GetSceneElevator(elevatorId) : null);

    /// <summary>Puts the running auto action aside for a ride with this elevator.</summary>
    public void SetCacheAIAction(int id)
    {
        if (id == 0 || m_OwnerEntity.AIController is not { } actions || !SceneElevator.GetElevatorMovePoint(id, m_OwnerEntity.m_Pos, out bool up))
            return;

        // Before the ride is noted: from then on the current action counts as the walk into the elevator, which is not kept.
        actions.CacheAiAction();
        SetElevatorStart(id, up);
        if (State(out _) != BoardingEnd)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.FindingPath_ElevatorStop);
    }

    /// <param name="pos">Where it is boarded for a ride in this direction.</param>
    public static int GetElevatorState(SceneElevator? sceneElevator, bool up, out Vector3 pos)
    {
        pos = Vector3.Zero;
        return sceneElevator.IsAlive() ? SceneElevator.GetElevatorState(sceneElevator.mElevatorId, up, out pos) : (int)EElevatorStateType.None;
    }

    public void Update()
    {
        if (!IsElevator() || Time.Frame % FramesBetweenChecks != 0)
            return;

        var state = State(out Vector3 boardingPlace);
        if (m_OwnerEntity.mInMobileGround && state == FarEnd)
        {
            // First, for the path that goes on may lead to another elevator.
            Dispose();
            m_OwnerEntity.AIController?.RecoverAiAction();
        }
        else if (!m_OwnerEntity.mInMobileGround && state == BoardingEnd)
        {
            m_OwnerEntity.AIController?.DoMoveAction(boardingPlace, stopCode: EPathStopType.EPathStop_StopElevator);
        }
    }

    public void Dispose() => SetElevatorStart(0, up: false);

    private EElevatorStateType State(out Vector3 boardingPlace) => (EElevatorStateType)GetElevatorState(m_SceneElevator, m_TakeElevator, out boardingPlace);
}
