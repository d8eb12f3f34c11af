using System.Globalization;
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Moves the camera smoothly to another view and back. With a negative distance the current distance is kept. A new movement doesn't stop one that is
// still running.
public sealed partial class CallHostFromLua
{
    public static void SetCameraTransform(float duration, float posX, float posY, float posZ, float rotX, float rotY, float rotZ)
    {
        if (Rig is not { Transform: var place } rig || !float.IsFinite(posX + posY + posZ + rotX + rotY + rotZ))
            return;
        var (from, fromRotation) = (place.Position, place.Rotation);
        var (to, toRotation) = (new Vector3(posX, posY, posZ), Rotations.FromEuler(rotX, rotY, rotZ));
        CameraView.Glide(rig, duration, Ease.InOutQuad, part =>
        {
            place.Position = Vector3.Lerp(from, to, part);
            place.Rotation = Rotations.Lerp(fromRotation, toRotation, part);
        });
    }

    /// <summary>Returns the view before the movement, as "x/y/z/yaw/pitch/rotZ/distance".</summary>
    public static string SetCameraTween(float duration, float posX, float posY, float posZ, float rotX, float rotY, float rotZ, float dis)
    {
        if (CameraView.Of(Rig) is not { } from)
            return "";
        var to = new CameraView(new(posX, posY, posZ), CameraView.ShortWay(from.Pitch, rotX), CameraView.ShortWay(from.Yaw, rotY), dis);
        from.GlideTo(to, RequiredRig, duration, Ease.InOutQuad);
        return Joined(from.Pivot, from.Yaw, from.Pitch, rotZ, from.Distance);
    }

    /// <summary>
    /// Looks against the horizontal direction rotY, which is in radians. Returns the view before the movement, as "x/y/z/pitch/yaw/rotZ/distance".
    /// </summary>
    public static string SetCameraTweenByRadian(float duration, float posX, float posY, float posZ, float rotX, float rotY, float rotZ, float dis)
    {
        if (CameraView.Of(Rig) is not { } from)
            return "";
        float along = SignedYaw(Rotations.ToEuler(Rotations.Look(Zk_Utils.RadianToVector3(rotY))).Y % 360);
        float yaw = CameraView.ShortWay(from.Yaw, along > 0 ? along - 180 : along + 180);
        from.GlideTo(new CameraView(new(posX, posY, posZ), rotX, yaw, dis), RequiredRig, duration, Ease.InOutQuad);
        return Joined(from.Pivot, from.Pitch, from.Yaw, rotZ, from.Distance);
    }

    public static void RecoverCameraTween(float duration, float rotX, float rotY, float rotZ, float dis)
    {
        if (Rig is not { } rig || rig.targetTrans.OrNull() is not { } pivot || User is not { WatchedTrans: { } model } user)
            return;

        // Calculated in the space of the pivot's parent, which follows the player. So the movement still ends at the player if he walks on.
        var head = model.Position + Vector3.UnitY * user.curCameraPovitOffset;
        var from = new CameraView(pivot.LocalPosition, rig.currentAngleX, rig.currentAngleY, rig.viewDis);
        var to = new CameraView(pivot.Parent?.InverseTransformPoint(head) ?? head, rotX, CameraView.ShortWay(from.Yaw, rotY), dis);
        from.GlideTo(to, rig, duration, Ease.InOutQuad, isLocal: true);
    }

    private static string Joined(Vector3 pivot, float firstAngle, float secondAngle, float roll, float distance)
        => string.Create(CultureInfo.InvariantCulture, $"{pivot.X}/{pivot.Y}/{pivot.Z}/{firstAngle}/{secondAngle}/{roll}/{distance}");
}
