using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>What a special camera shows, in the terms of the main camera that takes over from it.</summary>
internal readonly record struct HandoverView(Vector3 Pivot, float FieldOfView, float Pitch, float Yaw)
{
    // The pitch is between −180 and 180: a move from 350 to 10 degrees instead of from −10 would turn the view head over heels.
    public static HandoverView Of(Camera camera, CameraControl main) => new(
        camera.Transform.Position + camera.Transform.Forward * main.viewDis,
        camera.FieldOfView,
        CameraStateExtensions.Signed(camera.Transform.EulerAngles.X),
        camera.Transform.EulerAngles.Y);
}
