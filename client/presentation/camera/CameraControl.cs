namespace Client.Presentation;

/// <summary>The main camera.</summary>
[Pending("presentation")]
public sealed partial class CameraControl : Component
{
    public bool system_lock;
    public bool system_half_lock;
    public Transform? targetTrans;
    public CameraParameters? camera_parameters;

    public static CameraControl? instance => null;

    public void ChangeCameraState(string stateName, bool isSmooth = true, bool isReset = false, int ignoreAngleType = 0,
        float angle_speed = 0, float distanceSpeed = 0, int priorityType = 0)
    { }

    public bool SetCameraActive(bool active, bool set_mainlight = true) => false;

    public bool SetCreateRoleCameraActive(bool active) => false;

    public bool SetDunmmyCameraActive(bool active) => false;

    public void EnableUICamera(bool active) { }
}
