using System.Numerics;
using PBProto;

namespace Client.Entity;

// Telling the server where it is. Others carry a move on by themselves, so only a change is worth a report.
public sealed partial class UserPetEntity
{
    private const float ReportDistance = 2;
    private const float MountReportDistance = 1;
    private const float ReportRadians = 0.1f;

    /// <summary>Between two casts it may have made a short step, of which it could not tell then.</summary>
    private const float StandingReportDistance = 0.1f;
    private const float NeverReported = -1;

    // A message is encoded when it is sent, so one of each serves for good.
    private readonly PBMsgSceneEntityMoveReport report = new() { pos = new(), user = false };
    private readonly PBMsgSceneEntityMobileGroundStateReport stateReport = new() { pos = new(), user = false };

    /// <summary>The way since the last report, summed over the axes.</summary>
    private float m_SumDistance;
    private float m_ReportMoveSpeed = NeverReported;
    private float m_LastReportSpeed = NeverReported;
    private float m_LastReportAngle;

    /// <summary>
    /// Whether it has been sent away. Then it reports nothing more: the server would take that for a report of the pet that has come in its
    /// place.
    /// </summary>
    private bool HasBeenSentAway => m_AlphaEndDestory || m_IsBeingReleased;

    public override void OnPosChangBefore(Vector3 pos)
    {
        if (!isMount && Zk_Utils.Vector3EqualRejectY(pos, m_Pos))
        {
            m_ReportMoveSpeed = 0;
            return;
        }

        if (Zk_Utils.Vector3Equal(pos, m_Pos) || m_MoveModule.IsPassiveMove())
            return;

        Vector3 step = Vector3.Abs(pos - m_Pos);
        m_SumDistance += step.X + step.Z + (isMount ? step.Y : 0);
        if (m_PetOwner != null)
            m_ReportMoveSpeed = m_MoveModule.movingSpeed;
    }

    public override void SendMoveReport(bool force)
    {
        if (curInstance == null || HasBeenSentAway || m_MoveModule.IsPassiveMove() || m_UseSkillModule?.IsInCommonCDStaus() == true)
            return;

        float angle = Zk_Utils.Vector3ToAngle(forward);
        if (!force && !HasNews(angle))
            return;

        float moveAngle = Zk_Utils.Vector3ToAngle(m_MoveModule.curClientMoveDir);
        if (mInMobileGround)
            ReportPlaceOnPlatform(angle, moveAngle);
        report.pos.FromVector3(isMount ? m_FollowPosition : m_Pos);
        (report.angle, report.move_angle, report.speed) = (angle, moveAngle, m_ReportMoveSpeed);
        (report.scene_id, report.pet_entity_type) = (GameSceneManager.GetInstance().scene_id, m_EPetEntityType);
        EntityMsgHandler.SendSceneEntityMoveReport(report);
        (m_LastReportAngle, m_LastReportSpeed, m_SumDistance) = (angle, m_ReportMoveSpeed, 0);
    }

    public override void SendStopMoveReport()
    {
        m_ReportMoveSpeed = 0;
        SendMoveReport(force: true);
    }

    public override void SendMobileGroundStateChangeReport()
    {
        if (HasBeenSentAway)
            return;
        (stateReport.pet_entity_type, stateReport.elevator_id) = (m_EPetEntityType, m_ElevatarId);
        EntityMsgHandler.SendSceneEntityMobileGroundStateReport(stateReport);
    }

    private bool HasNews(float angle)
        => MathF.Abs(angle - m_LastReportAngle) >= ReportRadians
            || (m_ReportMoveSpeed == 0 && m_SumDistance >= StandingReportDistance)
            || (isMount ? m_SumDistance >= MountReportDistance : m_SumDistance >= ReportDistance || !Zk_Utils.floatEqual(m_ReportMoveSpeed, m_LastReportSpeed));

    /// <summary>For a mount pet the move angle only says whether it is gliding.</summary>
    private void ReportPlaceOnPlatform(float angle, float moveAngle)
    {
        stateReport.pos.FromVector3(isMount && m_AutoFollow ? m_FollowPosition : trans?.LocalPosition ?? Vector3.Zero);
        (stateReport.angle, stateReport.speed) = (angle, m_ReportMoveSpeed);
        stateReport.move_angle = !isMount ? moveAngle : m_AutoFollow ? 1 : 0;
        SendMobileGroundStateChangeReport();
    }

    private void ResetReports()
    {
        m_ReportMoveSpeed = m_LastReportSpeed = NeverReported;
        m_SumDistance = m_LastReportAngle = 0;
        stateReport.pos.FromVector3(Vector3.Zero);
    }
}
