/*
 * Starting the follow reads the tuning and two camera states, one for rest and one for the highest
 * speed, and switches to the start state. After that, each call of UpdateKartFollow first turns
 * the yaw towards the pivot's heading, then moves field of view, pitch and distance towards a
 * blend of both states. Nothing moves before the start, during a pause or after the stop.
 */
using Engine.Physics;

namespace Client.Presentation;

// Turns the camera with a kart, and changes the view with the kart's speed.
public sealed partial class CameraControl
{
    private const float KilometresPerHour = 1 / 3.6f;

    private bool _isKartCameraActive;
    private bool _isKartCameraPauseFollow;
    private Body? _kartRigidbody;
    private float _maxSpeedValue;
    private float _kartFollowBias = 2;
    private Curve? _kartLerpCurve;
    private CameraStateInfo? _normalCamera;
    private CameraStateInfo? _maxSpeedCamera;

    /// <param name="maxSpeed">The speed in metres per second at which the view for the highest speed is reached; 0 for that of the camera's parameters.</param>
    public void StartKartCameraFollow(Body? kartRigidbody, float maxSpeed = 0)
    {
        if (camera_parameters is not { } tuning)
            return;
        _kartRigidbody = kartRigidbody;
        // The parameter is in km/h: 90 becomes 25 m/s.
        _maxSpeedValue = maxSpeed > 0 ? maxSpeed : tuning.kart_max_speed * KilometresPerHour;
        _kartFollowBias = tuning.kart_follow_bias;
        _kartLerpCurve = tuning.kart_lerp_curve;
        _normalCamera = GetRealStateByName(tuning.kart_start_state);
        _maxSpeedCamera = GetRealStateByName(tuning.kart_max_speed_state);
        (_isKartCameraActive, _isKartCameraPauseFollow) = (true, false);
        ChangeCameraState(tuning.kart_start_state, isSmooth: false);
    }

    /// <summary>Stops following the kart. The caller must then set another camera state.</summary>
    public void StopKartCameraFollow()
    {
        _isKartCameraActive = _isKartCameraPauseFollow = false;
        _maxSpeedValue = 0;
        _kartRigidbody = null;
        _normalCamera = _maxSpeedCamera = null;
    }

    public void PauseKartCameraFollow() => _isKartCameraPauseFollow = true;

    public void ResumeKartCameraFollow() => _isKartCameraPauseFollow = false;

    /// <summary>
    /// In metres per second. Unlike at the start, 0 doesn't select the parameter's speed but keeps
    /// the view at rest.
    /// </summary>
    public void UpdateKartMaxSpeed(float maxSpeed) => _maxSpeedValue = maxSpeed;

    public void UpdateKartFollow(float time)
    {
        if (!_isKartCameraActive || _isKartCameraPauseFollow)
            return;
        // The share of the remaining difference to cover now: bias 2 and 0.02 s give 4%. The limit
        // of 1 prevents overshooting after a long frame.
        float part = Math.Clamp(_kartFollowBias * time, 0, 1);
        UpdateCameraFollowY(part);
        UpdateCameraState(part);
    }

    private void UpdateCameraFollowY(float part)
    {
        if (targetTrans.IsAlive() && tran.IsAlive())
            currentAngleY += YawBetween(tran.Forward, targetTrans.Forward) * part;
    }

    private void UpdateCameraState(float part)
    {
        // Without both states and a live body, only the yaw follows.
        if (_normalCamera is not { } rest || _maxSpeedCamera is not { } racing || !_kartRigidbody.IsAlive())
            return;
        // Uses the velocity's length, so reversing widens the blend too.
        float speed = _maxSpeedValue > 0 ? Share(_kartRigidbody.Velocity.Length(), _maxSpeedValue) : 0;
        float blend = Math.Clamp(_kartLerpCurve?.Evaluate(speed) ?? speed, 0, 1);
        // The inner Lerp finds the goal, the outer one approaches it: 50 and 70 at blend 0.5 give
        // 60, so 50 moves to 50.4 at 4%.
        fieldOfView = float.Lerp(fieldOfView, float.Lerp(rest.m_FieldOfView, racing.m_FieldOfView, blend), part);
        currentAngleX = float.Lerp(m_CurrentAngleX, float.Lerp(rest.angle_x, racing.angle_x, blend), part);
        viewDis = float.Lerp(m_ViewDis, float.Lerp(rest.m_Distance, racing.m_Distance, blend), part);
    }
}
