/*
 * Moves the owner straight towards its target each frame, in pieces no longer than LongestStep.
 * Call init before each charge, since it sets the limits and clears the distance covered. Update
 * feeds the pieces to Charge, which answers false once the charge is over; Update then calls
 * MoveAbort, which also reports the stop.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>A charge at an entity, which may move meanwhile. It ends at the edge of the navigation mesh.</summary>
public sealed class LockTargetMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_LockTarget)
{
    private int m_TargetEntityId;
    private float m_Speed;
    private float m_MoveDistance;
    private float m_MinDistance;
    private float m_MaxDistance;

    public void init(int targetEntityId, float speed, float minDistance, float maxDistance)
        => (m_TargetEntityId, m_Speed, m_MinDistance, m_MaxDistance, m_MoveDistance) = (targetEntityId, speed, minDistance, maxDistance, 0);

    public override void MoveAbort()
    {
        base.MoveAbort();
        m_OwnerEntity.SendStopMoveReport();
    }

    public override void Update(double time, float deltaTime)
    {
        if (isMoveEnd)
            return;

        Vector3 before = Position;
        float left = m_Speed * deltaTime;
        bool goesOn;
        do
        {
            // Short pieces let Charge notice a block that one long step would jump over. The loop
            // runs once even for a step of zero.
            goesOn = Charge(MathF.Min(left, NavMeshManager.LongestStep));
            left -= NavMeshManager.LongestStep;
        }
        while (goesOn && left > 0);

        // Goes out before the stop report that MoveAbort sends.
        if (m_OwnerEntity.IsUser() && Position != before)
            m_OwnerEntity.SendMoveReport(force: true);
        if (!goesOn)
            MoveAbort();
    }

    /// <summary>Answers whether the charge goes on.</summary>
    private bool Charge(float step)
    {
        if (m_OwnerEntity.IsDead() || EntityManager.GetInstance().GetEntity(m_TargetEntityId) is not { } target)
            return false;

        m_OwnerEntity.LookAtTarget(m_TargetEntityId);
        float distance = Vector3.Distance(Position, target.m_Pos);
        if (distance <= m_MinDistance)
            return false;

        Vector3 direction = (target.m_Pos - Position).Normalized();
        if (distance < step)
        {
            // With a minimum of 1, a target 1.5 away and a step of 2, the owner ends 1 short of
            // it.
            m_OwnerEntity.SetPosition(target.m_Pos - direction * MathF.Max(m_MinDistance, 0));
            return false;
        }

        Vector3 next = Position + direction * step;
        if (GameSceneManager.GetInstance().GetSceneResType() == ESceneResType.ERes_Scene && NavMeshManager.GetInstance().IsBlock(next))
            return false;

        m_OwnerEntity.SetPosition(next);
        m_MoveDistance += step;
        // Tested after the step: with steps of 3 and a limit of 10 the charge ends at 12.
        return m_MoveDistance < m_MaxDistance;
    }
}
