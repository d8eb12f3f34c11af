using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>The view of a special camera, given by the values that the main camera uses. The main camera starts with them when it takes over.</summary>
internal readonly record struct HandoverView(Vector3 Pivot, float FieldOfView, float Pitch, float Yaw)
{
    // The pitch must be between −180 and 180. Otherwise the camera would turn from 350 to 10 degrees, which is almost a full turn, instead of from −10.
    public static HandoverView Of(Camera camera, CameraControl main) => new(
        camera.Transform.Position + camera.Transform.Forward * main.viewDis,
        camera.FieldOfView,
        CameraStateExtensions.Signed(camera.Transform.EulerAngles.X),
        camera.Transform.EulerAngles.Y);
}
