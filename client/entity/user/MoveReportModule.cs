using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>Tells the server where the local player is. Others carry a move on by themselves, so only a change is worth a report.</summary>
public sealed class MoveReportModule(UserEntity owner)
{
    private const float ReportDistance = 2;
    private const float ReportRadians = 0.1f;

    /// <summary>In metres. A player who stands stays where the others see it, so smaller differences are reported than on the way.</summary>
    private const float RestDistance = 0.1f;
    private const float KartReportSeconds = 0.05f;
    private const float KartRestSpeed = 0.01f;

    /// <summary>The move angle of one who stands on a platform.</summary>
    private const float StandsOnPlatform = 0;
    private const float NeverReported = -1;
    private const long AtRest = -2;

    /// <summary>The next report goes out although nothing has changed: the model ran into something.</summary>
    public bool m_ForceUpdatePos;

    private readonly UserEntity m_User = owner;

    // A message is encoded when it is sent, so one of each serves for good.
    private readonly PBMsgSceneEntityMoveReport report = new() { pos = new(), user = true };
    private readonly PBMsgSceneEntityMobileGroundStateReport stateReport = new() { pos = new(), user = true };

    /// <summary>The frame in which it last took a step of its own.</summary>
    private long m_LastStepFrame = AtRest;
    private long m_LastReportFrame = AtRest;
    private double m_LastReportTime = NeverReported;
    private float m_LastReportSpeed = NeverReported;
    private float m_LastReportAngle;
    private Vector3 m_LastReportPosition;

    /// <summary>Whether it took a step in this frame or in the last one, as this frame's step may still be to come.</summary>
    private bool IsStepping => Time.Frame - m_LastStepFrame <= 1;

    public void OnPosChangBefore(Vector3 pos)
    {
        if (m_User.isFlying ? Zk_Utils.Vector3Equal(pos, m_User.m_Pos) : Zk_Utils.Vector3EqualRejectY(pos, m_User.m_Pos))
        {
            ComeToRest();
            return;
        }

        if (!m_User.m_MoveModule.IsPassiveMove())
            m_LastStepFrame = Time.Frame;
        LogicPowerSaving.GetInstance().CloseLogicPwSetting();
    }

    public void SendMoveReport(bool force)
    {
        if (m_User.curInstance == null)
            return;

        // A kart rolls on also while it may not be driven.
        if (m_User.IsKartControlActive)
            SendKartReport(force);
        else if (!force && !m_User.CanManualMove())
            SendRestIfHeld();
        else
            SendNormalReport(force);
    }

    public void SendStopMoveReport()
    {
        m_LastStepFrame = AtRest;
        SendMoveReport(force: true);
    }

    public void SendMobileGroundStateChangeReport()
    {
        stateReport.elevator_id = m_User.m_ElevatarId;
        EntityMsgHandler.SendSceneEntityMobileGroundStateReport(stateReport);
    }

    /// <param name="isReset">It has come to a stand; otherwise a move was broken off.</param>
    public void OnStand(bool isReset)
    {
        if (IsStepping)
            ComeToRest();
        if (isReset)
            m_User.m_AutoFightModule.m_CheckAutoTaskTrackTime = SettingMgr.GetInstance().auto_task_track_time;
    }

    public void Clear()
    {
        m_LastReportSpeed = NeverReported;
        m_LastStepFrame = AtRest;
        m_LastReportTime = m_LastReportAngle = 0;
        m_LastReportPosition = Vector3.Zero;
        m_ForceUpdatePos = false;
        stateReport.pos.FromVector3(Vector3.Zero);
    }

    private void ComeToRest()
    {
        m_LastStepFrame = AtRest;
        LogicPowerSaving.GetInstance().OpenLogicPwSetting();
    }

    /// <summary>
    /// Reports a stop when the player can't move by hand. A player who is stunned, or casts, in the middle of a run makes no other report until it is
    /// free, and the others would see it run on. It is also reported when a blow, a roll or its own turning has changed its place or facing.
    /// </summary>
    private void SendRestIfHeld()
    {
        var move = m_User.m_MoveModule;
        bool isMovedOtherwise = m_User.m_InTraffic || move is { isJumping: true } or { isQingGong: true }
            || move.IsPassiveMove() || move.IsLockTargetMove();
        bool isKnown = m_LastReportSpeed <= 0
            && (m_LastReportSpeed < 0 || IsStepping || IsLikeLastReport(m_User.m_Pos, Zk_Utils.Vector3ToAngle(m_User.forward), speed: 0));
        if (!isKnown && !isMovedOtherwise && !UILoadingPanel.s_IsLoading && !GameSceneManager.GetInstance().isLoadingState)
            SendStopMoveReport();
    }

    private void SendNormalReport(bool force)
    {
        float castingPace = m_User.m_SkillModule.isCastingSkill ? FightSettingConfigManager.GetInstance().fight_speed_scale : 1;

        // In a jump and on a slope each step has been reported in its own frame already, and is no stop because of that.
        bool hasMoved = !Zk_Utils.Vector3Equal(m_User.m_Pos, m_LastReportPosition) || (m_LastReportFrame == Time.Frame && m_LastReportSpeed > 0);
        bool isMoving = IsStepping && hasMoved;
        float speed = isMoving ? m_User.m_MoveModule.movingSpeed * castingPace : 0;
        Vector3 heading = m_User.m_MoveModule.curClientMoveDir;
        if (m_User.isFlying)
        {
            var flyDir = report.fly_dir ??= new PBVector3();
            (flyDir.x, flyDir.y, flyDir.z) = (heading.X, heading.Y, heading.Z);
            force |= UserEntity.s_forceFlySyncPos;
        }

        float angle = Zk_Utils.Vector3ToAngle(m_User.forward);
        bool isKnown = m_User.isFlying ? speed == 0 && Zk_Utils.floatEqual(m_LastReportSpeed, 0) : IsLikeLastReport(m_User.m_Pos, angle, speed);
        if (isKnown && !force && !m_ForceUpdatePos)
            return;

        m_ForceUpdatePos = false;

        // Without a direction of its own, as on a platform, the player's facing stands for it: the angle of a zero vector would say east.
        float moveAngle = heading.WithY(0) == Vector3.Zero ? angle : Zk_Utils.Vector3ToAngle(heading);
        if (m_User.mInMobileGround)
            ReportPlaceOnPlatform(angle, speed > 0 ? moveAngle : StandsOnPlatform, speed);
        Report(m_User.m_Pos, angle, moveAngle, speed);
    }

    private void SendKartReport(bool force)
    {
        if (Time.UnscaledNow - m_LastReportTime < KartReportSeconds || (!force && GameSceneManager.GetInstance().IsUserBetweenPlaces))
            return;

        var kart = m_User.KartMoveModule;
        Vector3 place = kart.KartPosition;

        // A kart at rest still trembles on its springs. Told such a speed, the others would never see it reach its place.
        bool isAtRest = kart.KartSpeed < KartRestSpeed || Zk_Utils.Vector3Equal(place, m_LastReportPosition);
        float speed = isAtRest ? 0 : kart.KartSpeed;
        float angle = Zk_Utils.Vector3ToAngle(Vector3.Transform(Vector3.UnitZ, kart.KartRotation));
        if (!force && IsLikeLastReport(place, angle, speed))
            return;

        Report(place, angle, moveAngle: angle, speed);
        m_LastReportTime = Time.UnscaledNow;
    }

    private bool IsLikeLastReport(Vector3 place, float angle, float speed)
        => Vector3.Distance(place, m_LastReportPosition) < ReportDistance
            && (speed > 0 || Zk_Utils.GetDistance(place, m_LastReportPosition) < RestDistance)
            && Zk_Utils.floatEqual(speed, m_LastReportSpeed)
            && MathF.Abs(MathF.IEEERemainder(angle - m_LastReportAngle, MathF.Tau)) < ReportRadians;

    private void ReportPlaceOnPlatform(float angle, float moveAngle, float speed)
    {
        // The model follows only at the end of the frame, and this may be the last report for long.
        stateReport.pos.FromVector3(m_User.trans?.Parent?.InverseTransformPoint(m_User.m_Pos) ?? Vector3.Zero);
        (stateReport.angle, stateReport.move_angle, stateReport.speed) = (angle, moveAngle, speed);
        SendMobileGroundStateChangeReport();
    }

    private void Report(Vector3 place, float angle, float moveAngle, float speed)
    {
        report.pos.FromVector3(place);
        (report.angle, report.move_angle, report.speed) = (angle, moveAngle, speed);
        report.scene_id = GameSceneManager.GetInstance().scene_id;
        (m_LastReportPosition, m_LastReportAngle, m_LastReportSpeed, m_LastReportFrame) = (place, angle, speed, Time.Frame);
        EntityMsgHandler.SendSceneEntityMoveReport(report);
    }
}
