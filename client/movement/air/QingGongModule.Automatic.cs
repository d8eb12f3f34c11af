using System.Numerics;
using Engine.Physics;
using static PBProto.EQingGongStateType;

namespace Client.Movement;

// The automatic leap: the local player leaps towards a far goal, again and again, and walks the rest.
public sealed partial class QingGongModule
{
    /// <summary>The line of sight to the goal begins so far above the feet, and ends so far before the goal.</summary>
    private const float SightHeight = 0.5f, SightMargin = 0.1f;

    private Vector3 m_DstPos;
    private bool m_AutoQG;

    /// <summary>The goal is near: walk there after landing.</summary>
    private bool m_AutoQGEndMove;

    /// <summary>Whether the goal is far enough, and nothing stands in the way.</summary>
    public bool CanQingGongUpToTarget(float x, float y, float z)
    {
        var settings = SettingMgr.GetInstance();
        var above = new Vector3(x, y + settings.big_qinggong_height_dis, z);
        float distance = mOwnerEntity.RoughDistanceTo(above);
        if (!mOwnerEntity.IsUser() || distance < settings.big_qinggong_move_dis)
            return false;

        Vector3 from = mOwnerEntity.m_Pos + Vector3.UnitY * SightHeight;
        return !Cast.Ray(from, (above - from).Normalized(), out _, distance - SightMargin, Zk_Utils.ComputeUserPosHeightMask);
    }

    public bool UseQingGongUpToTarget(float x, float y, float z)
    {
        if (!CanQingGongUpToTarget(x, y, z))
            return false;

        var goal = new Vector3(x, y, z);
        mOwnerEntity.LookAt(goal);
        if (Controller?.OnQingGong() != true)
            return false;

        (m_DstPos, m_AutoQG, m_AutoQGEndMove) = (goal, true, false);
        return true;
    }

    public void ClearAutoQingGong() => (m_DstPos, m_AutoQG, m_AutoQGEndMove) = (Vector3.Zero, false, false);

    private void UpdateAutoQingGong()
    {
        if (!m_AutoQG || m_StateType == EQingGongState_ForceFall)
            return;

        if (mOwnerEntity.RoughDistanceTo(m_DstPos) < SettingMgr.GetInstance().big_qinggong_near_dis)
        {
            m_AutoQGEndMove = true;
            BreakOff();
        }
        else if (m_StateType == EQingGongState_None)
        {
            UseQingGong();
        }
    }

    private void ContinueAutoQingGong()
    {
        if (!m_AutoQG && !m_AutoQGEndMove)
            return;

        var (goal, leapsOn) = (m_DstPos, m_AutoQG);
        ClearAutoQingGong();
        if (mOwnerEntity.IsDead())
            return;
        if (!leapsOn || !UseQingGongUpToTarget(goal.X, goal.Y, goal.Z))
            mOwnerEntity.AIController?.DoMoveAction(goal);
    }
}
