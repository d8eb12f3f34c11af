/*
 * Decides when the player's place, angles and speed go to the server, and sends them. Position
 * changes and stops set m_ReportMoveSpeed; SendMoveReport then takes the kart's or the normal way,
 * and each compares the present state with the m_LastReport fields. Both end in Report, which
 * fills the reused message and records what was sent for the next comparison. On a moving platform
 * a second message with the local position goes first.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// Telling the server where it is. Others carry a move on by themselves, so only a change is worth a report.
public sealed partial class UserEntity
{
    private const float ReportDistance = 2;
    /// <summary>
    /// About 5.7 degrees.
    /// </summary>
    private const float ReportRadians = 0.1f;
    private const float KartReportSeconds = 0.05f;
    private const float KartRestSpeed = 0.01f;
    /// <summary>
    /// Lies below any real speed, so a player at rest, with speed 0, still differs from a last
    /// speed of -1 and gets a first report.
    /// </summary>
    private const float NeverReported = -1;

    /// <summary>In flight every frame is reported.</summary>
    public static bool s_forceFlySyncPos;

    /// <summary>The next report goes out although nothing has changed: the model ran into something.</summary>
    public bool m_ForceUpdatePos;

    // A message is encoded when it is sent, so one of each serves for good.
    private readonly PBMsgSceneEntityMoveReport report = new() { pos = new(), user = true };
    private readonly PBMsgSceneEntityMobileGroundStateReport stateReport = new() { pos = new(), user = true };
    private float m_ReportMoveSpeed = NeverReported;
    private double m_LastReportTime = NeverReported;
    private float m_LastReportSpeed = NeverReported;
    private float m_LastReportAngle;
    private Vector3 m_LastReportPosition;

    public override void OnPosChangBefore(Vector3 pos)
    {
        // On the ground a change of height alone counts as rest: from (5, 1, 5) to (5, 3, 5) is a
        // move only in flight.
        if (isFlying ? Zk_Utils.Vector3Equal(pos, m_Pos) : Zk_Utils.Vector3EqualRejectY(pos, m_Pos))
        {
            ComeToRest();
            return;
        }

        // A passive move leaves the speed as it was.
        if (!m_MoveModule.IsPassiveMove())
            m_ReportMoveSpeed = m_MoveModule.movingSpeed * (m_SkillModule.isCastingSkill ? FightSettings.fight_speed_scale : 1);
        LogicPowerSaving.GetInstance().CloseLogicPwSetting();
    }

    public override void SendMoveReport(bool force)
    {
        // Force overrides the check for manual movement, but without a model nothing is sent.
        if (curInstance == null || !(force || CanManualMove()))
            return;
        if (IsKartControlActive)
            SendKartReport(force);
        else
            SendNormalReport(force);
    }

    public override void SendStopMoveReport()
    {
        m_ReportMoveSpeed = 0;
        SendMoveReport(force: true);
    }

    public override void SendMobileGroundStateChangeReport()
    {
        // Only the elevator id is refreshed here; the other fields go out as they were last
        // filled.
        stateReport.elevator_id = m_ElevatarId;
        EntityMsgHandler.SendSceneEntityMobileGroundStateReport(stateReport);
    }

    /// <param name="isReset">It has come to a stand; otherwise a move was broken off.</param>
    private void OnStand(bool isReset)
    {
        // Already at 0, or never reported, it does not switch power saving on again.
        if (m_ReportMoveSpeed > 0)
            ComeToRest();
        if (isReset)
            m_CheckAutoTaskTrackTime = SettingMgr.GetInstance().auto_task_track_time;
    }

    private void ComeToRest()
    {
        m_ReportMoveSpeed = 0;
        LogicPowerSaving.GetInstance().OpenLogicPwSetting();
    }

    private void SendNormalReport(bool force)
    {
        // No progress since the last report means a stop. After a report with speed 5, a call at
        // the same place sets 0, which differs from 5 and is sent; the next call finds 0 and 0 and
        // stays silent.
        if (Zk_Utils.Vector3Equal(m_Pos, m_LastReportPosition))
            m_ReportMoveSpeed = 0;

        Vector3 heading = m_MoveModule.curClientMoveDir;
        if (isFlying)
        {
            var flyDir = report.fly_dir ??= new PBVector3();
            (flyDir.x, flyDir.y, flyDir.z) = (heading.X, heading.Y, heading.Z);
            force |= s_forceFlySyncPos;
        }

        float angle = Zk_Utils.Vector3ToAngle(forward);
        // In flight, distance and angle do not count: any speed other than 0 is reported on each
        // call, and a hovering flyer is silent once its 0 has been sent.
        bool isKnown = isFlying ? m_ReportMoveSpeed == 0 && Zk_Utils.floatEqual(m_LastReportSpeed, 0) : IsLikeLastReport(m_Pos, angle);
        if (isKnown && !force && !m_ForceUpdatePos)
            return;

        // Cleared only when a report really goes out, so a request survives calls that return
        // early.
        m_ForceUpdatePos = false;
        float moveAngle = Zk_Utils.Vector3ToAngle(heading);
        if (mInMobileGround)
            ReportPlaceOnPlatform(angle, moveAngle);
        Report(m_Pos, angle, moveAngle);
    }

    private void SendKartReport(bool force)
    {
        // At most about 20 reports a second, and force does not lift this limit.
        if (Time.UnscaledNow - m_LastReportTime < KartReportSeconds)
            return;

        Vector3 place = _mKartMoveModule.KartPosition;

        // A kart at rest still trembles on its springs. Told such a speed, the others would never see it reach its place.
        bool isAtRest = _mKartMoveModule.KartSpeed < KartRestSpeed || Zk_Utils.Vector3Equal(place, m_LastReportPosition);
        m_ReportMoveSpeed = isAtRest ? 0 : _mKartMoveModule.KartSpeed;
        float angle = Zk_Utils.Vector3ToAngle(Vector3.Transform(Vector3.UnitZ, _mKartMoveModule.KartRotation));
        if (!force && IsLikeLastReport(place, angle))
            return;

        Report(place, angle, moveAngle: angle);
        m_LastReportTime = Time.UnscaledNow;
    }

    /// <summary>
    /// Distance is measured from the last report, not the last frame, so small steps add up until
    /// one is due. The remainder brings the angle difference into half a turn either way: 3.1 and
    /// -3.1 are 6.2 apart, which becomes about -0.08 and counts as the same heading.
    /// </summary>
    private bool IsLikeLastReport(Vector3 place, float angle)
        => Vector3.Distance(place, m_LastReportPosition) < ReportDistance
            && Zk_Utils.floatEqual(m_ReportMoveSpeed, m_LastReportSpeed)
            && MathF.Abs(MathF.IEEERemainder(angle - m_LastReportAngle, MathF.Tau)) < ReportRadians;

    private void ReportPlaceOnPlatform(float angle, float moveAngle)
    {
        // Relative to the transform's parent, unlike the m_Pos that SendNormalReport sends
        // afterwards.
        stateReport.pos.FromVector3(trans?.LocalPosition ?? Vector3.Zero);
        (stateReport.angle, stateReport.move_angle, stateReport.speed) = (angle, moveAngle, m_ReportMoveSpeed);
        SendMobileGroundStateChangeReport();
    }

    private void Report(Vector3 place, float angle, float moveAngle)
    {
        report.pos.FromVector3(place);
        (report.angle, report.move_angle, report.speed) = (angle, moveAngle, m_ReportMoveSpeed);
        report.scene_id = GameSceneManager.GetInstance().scene_id;
        (m_LastReportPosition, m_LastReportAngle, m_LastReportSpeed) = (place, angle, m_ReportMoveSpeed);
        EntityMsgHandler.SendSceneEntityMoveReport(report);
    }

    private void ResetReports()
    {
        // With the last speed at -1, the next speed of 0 or more counts as a change, even at the
        // origin.
        m_ReportMoveSpeed = m_LastReportSpeed = NeverReported;
        m_LastReportTime = m_LastReportAngle = 0;
        m_LastReportPosition = Vector3.Zero;
        m_ForceUpdatePos = false;
        stateReport.pos.FromVector3(Vector3.Zero);
    }
}
