using System.Numerics;

namespace Client.Movement;

/// <summary>Steps towards the point that this client has chosen.</summary>
public sealed class ManualMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_Manual)
{
    /// <summary>The wanted point moves on by one step each frame; a longer step is sure to reach it.</summary>
    private const float CatchUp = 1.5f;

    public Vector3 m_MoveDir;

    /// <summary>
    /// How long the frame lasted for which the step was chosen. A pet chooses its own after the moves of a frame and takes it in the next one, which
    /// may be much shorter.
    /// </summary>
    private float m_ChosenFor;

    /// <summary>It faces where it did when the walk began, and so may go backwards.</summary>
    public bool keepsFacing;

    private float DistanceLeft
        => m_OwnerEntity.isFlying ? Vector3.Distance(Position, Module.curClientWantPos) : Zk_Utils.GetDistance(Position, Module.curClientWantPos);

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_MoveDir = Module.curClientMoveDir;
        m_ChosenFor = Time.Delta;
        keepsFacing = false;
        if (DistanceLeft < Zk_Utils.C_FLOAT_MIN_VALUE)
            MoveAbort();
    }

    public override void Update(double time, float deltaTime)
    {
        if (isMoveEnd)
            return;

        if (m_OwnerEntity.CanManualMove())
            Step(MathF.Max(deltaTime, m_ChosenFor));
        else
            MoveAbort();
        m_ChosenFor = 0;
    }

    private void Step(float deltaTime)
    {
        Vector3 wanted = Module.curClientWantPos;
        m_OwnerEntity.CheckTurn((wanted - Position).Normalized(), m_OwnerEntity.forward);
        float distance = DistanceLeft;
        if (distance < Zk_Utils.C_FLOAT_MIN_VALUE)
        {
            MoveAbort();
            return;
        }

        float step = Module.movingSpeed * deltaTime * CatchUp;
        if (distance > step)
        {
            m_OwnerEntity.SetPosition(Vector3.Lerp(Position, wanted, Math.Clamp(step / distance, 0, 1)));
            return;
        }

        // In this order: the abort tells of a stand, and this frame is still reported as a step.
        MoveAbort();
        m_OwnerEntity.SetPosition(wanted);
    }
}
