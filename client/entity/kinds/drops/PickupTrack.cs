/*
 * Flies a drop to its picker, frame by frame. OnInit fixes the flight time from the starting
 * distance, and OnUpdate reads the picker's position anew, so the ground course follows the picker
 * while the height follows the share of that time gone by.
 */
namespace Client.Entity;

/// <summary>The flight of an item to the player who picked it, faster and faster, wherever that player goes meanwhile.</summary>
public sealed class PickupTrack : MoveTrack
{
    /// <summary>Above the picker's feet.</summary>
    public const float C_PICKUP_HEIGHT = 1.5f;

    private const float ArrivedWithin = 0.2f;

    private float m_StaPosY;
    private float m_FlyTime;
    private double m_LastTime;
    private float m_LastSpeed;

    public override EMoveTrackType moveTrackType => EMoveTrackType.EMoveTrack_Pickup;

    public override void OnUpdate(double time)
    {
        // If only the picker is gone, the drop still lands, at the last target position stored.
        if (source is not { } entity || target is not { } picker)
        {
            m_IsDone = true;
            return;
        }

        m_TargetPos = picker.position;
        float left = entity.RoughDistanceTo(m_TargetPos);
        float passed = (float)(time - m_StartTime);
        float speed = passed * m_SpeedAcc;
        // Mean of the previous and present speed: at acceleration 60, a first frame of 0.1 s gives
        // 0.1 * (6 + 0) / 2 = 0.3.
        float step = (float)(time - m_LastTime) * (speed + m_LastSpeed) / 2;
        // Keeps a finish already set by OnInit, so a zero flight time is never divided by.
        m_IsDone |= left < ArrivedWithin || step >= left;
        if (m_IsDone)
            return;

        float progress = Math.Clamp(passed / m_FlyTime, 0, 1);
        entity.SetPosition(CurvedStep(entity.position, step, progress).WithY(float.Lerp(m_StaPosY, m_TargetPos.Y + C_PICKUP_HEIGHT, progress)));
        (m_LastTime, m_LastSpeed) = (time, speed);
    }

    protected override void OnInit()
    {
        float distance = target is { } picker ? source?.RoughDistanceTo(picker.position) ?? 0 : 0;
        m_IsDone = distance < ArrivedWithin || m_SpeedAcc <= 0;
        (m_LastTime, m_LastSpeed, m_StaPosY) = (m_StartTime, 0, source?.position.Y ?? 0);
        // From distance = acceleration * time² / 2: 30 units at 60 take 1 s.
        m_FlyTime = MathF.Sqrt(2 * distance / m_SpeedAcc);
    }
}
