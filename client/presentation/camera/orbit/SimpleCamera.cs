using System.Numerics;
using Engine.Rendering;
using Engine.Window;

namespace Client.Presentation;

/// <summary>
/// The camera of the wardrobe. Swiping turns it around the model, and pinching moves it to the next stop in a list. X is the pitch, Y the yaw.
/// </summary>
public sealed class SimpleCamera : GestureCamera
{
    /// <summary>A stop of the camera: its distance, pitch and yaw. With a yaw of 0, the camera looks at the front of the model.</summary>
    [Authored]
    public sealed class CameraInfo
    {
        public float distance;
        public float target_x;
        public float target_y;
    }

    [Authored] public List<CameraInfo?> mCameraInfos = [];
    [Authored] public Transform? mPivot;
    [Authored] public Camera? mCameraData;

    /// <summary>If the camera would turn by less than this angle to reach a stop, it doesn't turn.</summary>
    [Authored] public float mStartY;

    /// <summary>How many degrees before a stop the camera ends its turn.</summary>
    [Authored] public float mEndY;

    [Authored] public float mDistanceSpeed = 8;
    [Authored] public float mAngleSpeed = 180;
    [Authored] public float mRotationX = 30, mRotationY = 45, mDistance = 8;
    [Authored] public float mRotationX_Min = 5, mRotationX_Max = 75;
    [Authored] public float mPinchThreshold = 50;
    [Authored] public bool mDisableRotationX = true;

    private float mTargetRotationX = 30, mTargetRotationY = 45, mTargetDistance = 8;
    private float mAngleXUseTime, mAngleYUseTime, mDistanceUseTime;
    private double mStartTime;
    private bool mUpdateLearp;
    private bool mUpdatePos;
    private int mIndex;
    private readonly RecentDrag m_RecentDrag = new();
    private bool mSwipe;
    private bool mEnablePinching = true;
    private float mPichValue;
    private IDisposable? m_ShadowRest;

    public static float ClampAngle(float angle) => CameraStateExtensions.Signed(angle);

    public int GetCurIndex() => mIndex;

    public void AddCameraInfo(CameraInfo? info)
    {
        if (info != null && !mCameraInfos.Contains(info))
            mCameraInfos.Add(info);
    }

    public void ResetCamera()
    {
        mIndex = 0;
        mCameraInfos.Clear();
    }

    public void SetTargetPivot(Transform? tran) => (mPivot, mUpdatePos) = (tran, true);

    public void InitCameraInfo(float start_y, float end_y, float angle_speed, float distance_speed)
        => (mStartY, mEndY, mAngleSpeed, mDistanceSpeed) = (start_y, end_y, angle_speed, distance_speed);

    /// <summary>Moves the camera to one of its stops.</summary>
    /// <param name="move_distance">When true, the camera keeps its current yaw, or the one that it is turning to.</param>
    public void StartSimpleCamera(int index, bool smooth, bool move_distance)
    {
        if (index < 0 || index >= mCameraInfos.Count || !mPivot.IsAlive() || mCameraInfos[index] is not { } stop)
            return;

        // If the camera hasn't been placed since the last change, the fields are newer than the transform.
        if (!mUpdatePos)
            (mRotationX, mRotationY) = (Transform.EulerAngles.X, Transform.EulerAngles.Y);
        (mIndex, mTargetRotationX, mTargetDistance) = (index, stop.target_x, stop.distance);
        if (!move_distance)
            mTargetRotationY = stop.target_y + mPivot.EulerAngles.Y + 180;
        else if (!mUpdateLearp)
            mTargetRotationY = mRotationY;
        ReComputeRotation(turnsToStop: !move_distance);

        mUpdateLearp = smooth;
        if (!smooth)
        {
            (mRotationX, mRotationY, mDistance, mUpdatePos) = (mTargetRotationX, mTargetRotationY, mTargetDistance, true);
            return;
        }
        mStartTime = Time.Now;
        mAngleXUseTime = SecondsFor(mTargetRotationX - mRotationX, mAngleSpeed);
        mAngleYUseTime = SecondsFor(mTargetRotationY - mRotationY, mAngleSpeed);
        mDistanceUseTime = SecondsFor(mTargetDistance - mDistance, mDistanceSpeed);
    }

    /// <summary>Moves the camera forwards or backwards in the list of stops. At either end of the list it stays where it is.</summary>
    public void MoveIndex(int add_index)
    {
        int wanted = mIndex + add_index;
        mIndex = Math.Max(Math.Min(wanted, mCameraInfos.Count - 1), 0);
        if (mIndex == wanted)
            StartSimpleCamera(mIndex, smooth: true, move_distance: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        VarpZkUserShadow.Open(false);
        m_ShadowRest = ShadowModule.Hide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnSwipeEnd(default);
        VarpZkUserShadow.Open(true);
        m_ShadowRest?.Dispose();
        mCameraData.OrNull()?.PostProcessing = false;
    }

    protected override void OnLateUpdate()
    {
        if (mUpdateLearp)
            MoveOn();
        if (!mPivot.IsAlive())
            return;

        // Objects between the camera and the model become transparent.
        mCameraData.OrNull()?.Watched = mPivot.Position;
        if (!mUpdatePos)
            return;
        mUpdatePos = false;
        var backward = CameraStateExtensions.Backward(mRotationX, mRotationY);
        Transform.Position = mPivot.Position + backward * (CameraControl.instance?.DistanceToObstacle(mPivot.Position, backward, mDistance) ?? mDistance);
        Transform.LookAt(mPivot.Position);
    }

    protected override void OnSwipeStart(Gesture swipe) => mSwipe |= !TouchCheck.IsSwipeOverUI(swipe);

    protected override void OnSwipe(Gesture swipe)
    {
        if (!mSwipe)
            return;
        var travel = TravelOf(swipe) * new Vector2(1, mDisableRotationX ? 0 : 1);

        // The target angle is set too. This ends a turn to a stop that is still running.
        var way = m_RecentDrag.Add(travel);
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            mTargetRotationY = mRotationY += travel.X;
        else if (travel.Y != 0)
            mTargetRotationX = mRotationX = CameraStateExtensions.Hold(mRotationX - travel.Y, mRotationX_Min, mRotationX_Max);
        mUpdatePos = true;
    }

    protected override void OnSwipeEnd(Gesture swipe) => (mSwipe, mEnablePinching, mPichValue) = (false, true, 0);

    /// <summary>One pinch moves the camera by one stop at most.</summary>
    protected override void OnPinch(float spread)
    {
        if (!mEnablePinching)
            return;
        mPichValue -= spread;
        if (MathF.Abs(mPichValue) <= mPinchThreshold)
            return;
        MoveIndex(MathF.Sign(mPichValue));
        (mEnablePinching, mPichValue) = (false, 0);
    }

    private void ReComputeRotation(bool turnsToStop)
    {
        (mRotationX, mRotationY, mTargetRotationX) = (ClampAngle(mRotationX), ClampAngle(mRotationY), ClampAngle(mTargetRotationX));
        float turn = ClampAngle(mTargetRotationY - mRotationY);
        if (turnsToStop)
            turn = MathF.Abs(turn) < mStartY ? 0 : turn - MathF.Sign(turn) * mEndY;
        mTargetRotationY = mRotationY + turn;
    }

    private void MoveOn()
    {
        float passed = (float)(Time.Now - mStartTime);
        float PartOf(float seconds) => seconds > passed ? passed / seconds : 1;
        mRotationX = float.Lerp(mRotationX, mTargetRotationX, PartOf(mAngleXUseTime));
        mRotationY = float.Lerp(mRotationY, mTargetRotationY, PartOf(mAngleYUseTime));
        mDistance = float.Lerp(mDistance, mTargetDistance, PartOf(mDistanceUseTime));
        mUpdatePos = true;
        mUpdateLearp = passed < MathF.Max(mDistanceUseTime, MathF.Max(mAngleXUseTime, mAngleYUseTime));
    }

    private static float SecondsFor(float change, float speed) => speed > 0 ? MathF.Abs(change) / speed : 0;
}
