using System.Collections;
using System.Numerics;
using Client.Movement;
using Client.Presentation;
using Engine;

namespace Watched;

/// <summary>A scene in which the player is tried out on the training ground.</summary>
public abstract class TrainingGroundScene : ClientScene
{
    protected const int Training = 1003;
    protected const float Floor = 10;

    public override double FrameTime => 1 / 30.0;

    protected static MoveModule Moves => User.m_MoveModule;

    /// <summary>Has the server put the player somewhere, and turns the camera. Yaw 0 looks along z.</summary>
    protected IEnumerator GoTo(float x, float z, float height = 0, float yaw = 0)
    {
        yield return TeleportTo(new Vector3(x, Floor + height, z));
        CameraControl.instance!.findingPathCameraFollow = false;
        CameraControl.instance.currentAngleY = yaw;
        User.rotation = Rotations.FromEuler(0, yaw, 0);
        yield return Watch.Seconds(0.3);
    }

    protected void CheckNear(float actual, float expected, float tolerance, string what)
        => Watch.Check(MathF.Abs(actual - expected) <= tolerance, $"{what} should be {expected}, not {actual}");
}
