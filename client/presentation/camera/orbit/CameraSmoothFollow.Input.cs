using System.Numerics;
using Engine.Window;

namespace Client.Presentation;

// Turns and zooms the camera when the player drags or pinches. Near the ground, dragging brings the camera nearer instead of lowering it.
public sealed partial class CameraSmoothFollow
{
    private const float NoDistance = float.MaxValue;

    /// <summary>A drag that is longer than this in one frame is ignored, because the pointer must have jumped.</summary>
    private const float PointerJump = 20;

    [Authored] public float m_Scroll_MouseSpeed = 10;
    [Authored] public float m_Scroll_MouseYMax = 89.5f, m_Scroll_MouseYMin = -89.5f;
    [Authored] public float m_Scale_MouseScrollSpeed = 20;
    [Authored] public float m_Scale_DistanceMin = 3, m_Scale_DistanceMax = 30;

    /// <summary>If the camera is less than this above the character's feet, it counts as being at the ground.</summary>
    [Authored] public float m_Scroll_BottomDistance;
    [Authored] public float m_Scroll_BottomSpeed = 5;
    [Authored] public float m_RecoverGroundDistanceSpeed = 25;

    /// <summary>Whether a drag turns the camera only in its main direction.</summary>
    [Authored] public bool m_IsOpinionGesture = true;

    private readonly RecentDrag m_RecentDrag = new();

    /// <summary>The distance to which the camera returns after it has come nearer at the ground.</summary>
    private float m_IsGroundDistance = NoDistance;
    private bool m_IsRecoverGroundDistance;

    public event Action<Vector2>? OnCustomDragEvent;

    private bool IsGround => Character is { } character && Transform.Position.Y - character.Position.Y < m_Scroll_BottomDistance;

    private bool IsPulledIn => m_IsGroundDistance != NoDistance && m_IsGroundDistance > m_Desired_distance;

    private bool IsTriggerDragEvent => m_IsUseJoyStick ? Input.Touches.Length == 2 : Input.Touches.Length <= 1 && !IsInJoystickCorner(Input.MousePosition);

    /// <summary>Zooms in by the difference between the movements of two fingers.</summary>
    public void OnCustomScale_Event(Vector2 deltaPos1, Vector2 deltaPos2) => OnCustomScale_Event2(Vector2.Distance(deltaPos1, deltaPos2));

    private bool IsInJoystickCorner(Vector2 point) => m_Thumbpad.OrNull()?.Area is { } area && point.X <= area.XMax && point.Y <= area.YMax;

    private void ReadPointer()
    {
        if (!Input.IsMouseDown(0) && !Input.IsMouseDown(1) || Input.Touches is [.., { Phase: not TouchPhase.Moved }])
            return;
        if (IsTriggerDragEvent)
            OnCustomDragEvent?.Invoke(Input.MouseAxes);
    }

    private void OnCustomDrag_Event(Vector2 drag)
    {
        if (islock || MathF.Abs(drag.X) >= PointerJump || MathF.Abs(drag.Y) >= PointerJump || GameWindow.Current is not { } window)
            return;
        Vector2 way = m_RecentDrag.Add(drag);
        if (m_IsOpinionGesture)
            drag = MathF.Abs(way.X) >= MathF.Abs(way.Y) ? drag with { Y = 0 } : drag with { X = 0 };
        m_Desired_angle_x += m_Scroll_MouseSpeed * drag.X * window.Width / 360;

        float pitchRange = m_Scroll_MouseYMax - m_Scroll_MouseYMin;
        float lowering = pitchRange == 0 ? 0 : m_Scroll_MouseSpeed * drag.Y * window.Height / pitchRange;
        if (IsGround && lowering >= 0)
        {
            if (m_IsGroundDistance == NoDistance)
                m_IsGroundDistance = m_Desired_distance;
            ComeNearer(lowering * m_Scroll_BottomSpeed);
            return;
        }
        m_IsRecoverGroundDistance = IsPulledIn;
        m_Desired_angle_y = ClampAngle(m_Desired_angle_y - lowering * m_Scroll_MouseSpeed, IsGround ? float.MinValue : m_Scroll_MouseYMin, m_Scroll_MouseYMax);
    }

    private void RecoverGroundDistance()
    {
        if (!IsPulledIn)
            (m_IsGroundDistance, m_IsRecoverGroundDistance) = (NoDistance, false);
        else if (!IsGround)
            OnCustomScale_Event2(-m_RecoverGroundDistanceSpeed);
    }

    private void OnPinchIn(Gesture pinch) => Pinch(pinch, -pinch.PinchDelta);

    private void OnPinchOut(Gesture pinch) => Pinch(pinch, pinch.PinchDelta);

    // The mouse wheel is ignored here, because it can't be distinguished from a drag: it causes no touches.
    private void Pinch(Gesture pinch, float spread)
    {
        if (!m_IsUseJoyStick && (pinch.Finger == Gesture.WheelFinger || !IsTriggerDragEvent))
            OnCustomScale_Event2(spread);
    }

    private void OnCustomScale_Event2(float distance)
    {
        if (!islock)
            ComeNearer(m_Scale_MouseScrollSpeed * (IsGround ? MathF.Max(distance, 0) : distance * Time.Delta));
    }

    private void ComeNearer(float step) => m_Desired_distance = CameraStateExtensions.Hold(m_Desired_distance - step, m_Scale_DistanceMin, m_Scale_DistanceMax);
}
