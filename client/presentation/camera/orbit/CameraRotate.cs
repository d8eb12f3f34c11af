using System.Numerics;
using Engine.Window;

namespace Client.Presentation;

/// <summary>
/// The camera that circles around the model when a player chooses a face or looks at models. When the player zooms in, the camera rises to the face. When
/// it looks up from below, it comes nearer. In this class, X is the yaw and Y the pitch.
/// </summary>
public sealed class CameraRotate : GestureCamera
{
    [Authored] public Transform? m_TargetTrans;
    [Authored] public float X_MouseSensitivity = 3, Y_MouseSensitivity = 3, S_MouseSensitivity = 0.8f;
    [Authored] public float m_MinLimitY, m_MaxLimitY = 80;
    [Authored] public float m_MinDis = 3.5f, m_MaxDis = 15;
    [Authored] public bool m_EnableRotate = true;
    [Authored] public float m_ViewDis = 5;

    /// <summary>Below this pitch a drag brings the camera nearer, by <see cref="m_ZoomSpeed"/> in each of the client's usual frames.</summary>
    [Authored] public float m_ChangeDisY;
    [Authored] public float m_ZoomSpeed = 0.1f;

    /// <summary>If the camera has a parent, its lowest local height.</summary>
    [Authored] public float m_MinHeight;

    /// <summary>
    /// Whether the height of the point that the camera looks at depends on the distance: <see cref="m_HeightOffset"/> at the shortest distance,
    /// <see cref="m_MinHeightOffset"/> from <see cref="m_ChangeDis"/> on.
    /// </summary>
    [Authored] public bool m_EnableChangeHeightOffset = true;
    [Authored] public float m_HeightOffset = 1, m_MinHeightOffset, m_ChangeDis = 6;
    [Authored] public float m_TargetHeight;

    [Authored] public int m_SmoothEase = Ease.InOutQuad;
    [Authored] public float m_PivotOffsetSpeed = 1, m_DistanceSpeed = 2;

    public Vector3 m_TargetPosition;

    private readonly List<int> mSwipeList = [];
    private readonly RecentDrag m_RecentDrag = new();
    private float m_ZoomAngleX, m_ZoomAngleY;

    /// <summary>The distance that the player has chosen. The camera returns to it after it has come nearer by itself.</summary>
    private float m_LogicViewDis = 5;

    private float m_InitialZoomAngleX, m_InitialZoomAngleY, m_InitialHeightOffset, m_InitialTargetHeight, m_InitialViewDis;
    private Tween? m_Tweener;

    /// <summary>Whether the running move changes the distance too. That ends when the player zooms.</summary>
    private bool m_MovesDistance;

    /// <summary>Sets the limits of the distance. A limit of 0 means that the current one is kept.</summary>
    public void SetViewDistanceLimit(float minDis, float maxDis = 0)
    {
        m_MinDis = minDis != 0 ? minDis : m_MinDis;
        m_MaxDis = maxDis != 0 ? maxDis : m_MaxDis;
    }

    /// <summary>Moves to a distance and to the height that belongs to it. With a speed of 0, that of this component is used.</summary>
    public void Smooth2Target(float distance, float pivotHeightOffset, float minPivotHeightOffset, float distanceSpeed = 0, float pivotSpeed = 0)
    {
        (m_HeightOffset, m_MinHeightOffset) = (pivotHeightOffset, minPivotHeightOffset);
        distance = WithinLimits(distance);
        float seconds = MathF.Max(
            SecondsFor(m_ViewDis - distance, distanceSpeed != 0 ? distanceSpeed : m_DistanceSpeed),
            SecondsFor(m_TargetHeight - pivotHeightOffset, pivotSpeed != 0 ? pivotSpeed : m_PivotOffsetSpeed));
        if (seconds <= 0)
            return;

        m_Tweener?.Kill();
        var (fromDistance, fromHeight) = (m_ViewDis, m_TargetHeight);
        m_MovesDistance = true;
        m_Tweener = Tweens.Float(0, 1, seconds, part =>
        {
            part = Math.Clamp(part, 0, 1);
            m_TargetHeight = float.Lerp(fromHeight, HeightAt(m_MovesDistance ? distance : m_ViewDis, m_MaxDis), part);
            if (m_MovesDistance)
                m_LogicViewDis = m_ViewDis = float.Lerp(fromDistance, distance, part);
        }).Ease(m_SmoothEase);
    }

    /// <summary>Turns the camera when the player drags, in the main direction of the drag only.</summary>
    public void SetCameraDir(Vector2 dirVal)
    {
        Vector2 way = m_RecentDrag.Add(dirVal);
        var drag = MathF.Abs(way.X) > MathF.Abs(way.Y) ? dirVal with { Y = 0 } : dirVal with { X = 0 };
        m_ZoomAngleY -= drag.Y * Y_MouseSensitivity;
        m_ZoomAngleX = CameraStateExtensions.Signed(m_ZoomAngleX + drag.X * X_MouseSensitivity);

        float step = m_ZoomSpeed * S_MouseSensitivity * m_RecentDrag.Frames;
        bool isLow = m_ZoomAngleY < m_ChangeDisY;
        if (drag.Y < 0 && (isLow || m_LogicViewDis > m_ViewDis))
            m_ViewDis = MathF.Min(m_ViewDis + step, m_LogicViewDis);
        else if (drag.Y > 0 && isLow)
            PullIn(step);
        m_ZoomAngleY = CameraStateExtensions.ClampAngleVal(m_ZoomAngleY, m_MinLimitY, m_MaxLimitY);
    }

    /// <summary>Zooms. A positive value brings the camera nearer.</summary>
    public void SetViewDistance(float value)
    {
        m_MovesDistance = false;
        m_LogicViewDis = m_ViewDis = WithinLimits(m_ViewDis - S_MouseSensitivity * value);
        m_ChangeDis = MathF.Min(m_ChangeDis, m_MaxDis);
        if (!m_EnableChangeHeightOffset || m_ChangeDis <= m_MinDis)
            return;

        // Zooming in only raises the height, and zooming out only lowers it. Otherwise the height would jump after the camera has come nearer by itself.
        float height = HeightAt(m_ViewDis, m_ChangeDis);
        if (m_ViewDis <= m_ChangeDis)
            m_TargetHeight = value > 0 ? MathF.Max(m_TargetHeight, height) : MathF.Min(m_TargetHeight, height);
        else if (value < 0)
            m_TargetHeight = m_MinHeightOffset;
    }

    protected override void OnCreated()
    {
        m_ChangeDisY = MathF.Max(m_ChangeDisY, m_MinLimitY);

        // The pitch must be between −180 and 180. Otherwise a camera that looks slightly up would have a pitch near 360, and the first swipe would change
        // it to the upper limit.
        (m_InitialZoomAngleX, m_InitialZoomAngleY) = (Transform.EulerAngles.Y, CameraStateExtensions.Signed(Transform.EulerAngles.X));
        (m_InitialHeightOffset, m_InitialTargetHeight, m_InitialViewDis) = (m_HeightOffset, m_TargetHeight, m_ViewDis);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (m_ZoomAngleX, m_ZoomAngleY) = (m_InitialZoomAngleX, m_InitialZoomAngleY);
        (m_HeightOffset, m_TargetHeight) = (m_InitialHeightOffset, m_InitialTargetHeight);
        m_LogicViewDis = m_ViewDis = m_InitialViewDis;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        mSwipeList.Clear();
        m_Tweener?.Kill();
    }

    protected override void OnLateUpdate()
    {
        if (!m_TargetTrans.IsAlive())
            return;
        if (m_EnableRotate)
            Transform.Rotation = Rotations.FromEuler(m_ZoomAngleY, m_ZoomAngleX, 0);
        m_TargetPosition = m_TargetTrans.Position + Vector3.UnitY * m_TargetHeight;
        Transform.Position = m_TargetPosition - Transform.Forward * m_ViewDis;
        if (Transform.Parent != null && Transform.LocalPosition.Y < m_MinHeight)
            Transform.LocalPosition = Transform.LocalPosition.WithY(m_MinHeight);
        Transform.LookAt(m_TargetPosition);
    }

    protected override void OnSwipeStart(Gesture swipe)
    {
        if (!TouchCheck.IsSwipeOverUI(swipe) && !mSwipeList.Contains(swipe.Finger))
            mSwipeList.Add(swipe.Finger);
    }

    protected override void OnSwipe(Gesture swipe)
    {
        if (mSwipeList.Contains(swipe.Finger))
            SetCameraDir(TravelOf(swipe));
    }

    protected override void OnSwipeEnd(Gesture swipe) => mSwipeList.Remove(swipe.Finger);

    protected override void OnPinch(float spread) => SetViewDistance(spread);

    private void PullIn(float step)
    {
        m_ViewDis = WithinLimits(m_ViewDis - step);
        float left = m_LogicViewDis == m_MinDis ? 1 : Math.Clamp((m_ViewDis - m_MinDis) / (m_LogicViewDis - m_MinDis), 0, 1);
        m_TargetHeight = float.Lerp(m_HeightOffset, m_TargetHeight, MathF.Pow(left, m_RecentDrag.Frames));
    }

    private float HeightAt(float distance, float farthest)
    {
        float part = farthest == m_MinDis ? 0 : Math.Clamp((distance - m_MinDis) / (farthest - m_MinDis), 0, 1);
        return float.Lerp(m_HeightOffset, m_MinHeightOffset, part);
    }

    private float WithinLimits(float distance) => CameraStateExtensions.Hold(distance, m_MinDis, m_MaxDis);

    private static float SecondsFor(float change, float speed) => speed > 0 ? MathF.Abs(change) / speed : 1;
}
