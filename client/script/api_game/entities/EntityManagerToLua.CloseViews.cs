using System.Numerics;
using Engine.Rendering;
using static Client.Script.GameApi;

namespace Client.Script;

// Moves the camera's pivot back to the local player, and controls the close-up view and the photo camera.
public sealed partial class EntityManagerToLua
{
    private static Tween? s_CloseGlide;

    public static void RecoverCameraPivotTran()
    {
        if (Rig is not { } rig)
            return;
        float? zoom = DistanceOfState(rig, Scenes.cur_camera_name) is { } distance && Math.Abs(distance - rig.viewDis) > SameDistance ? distance : null;
        ReturnPivot(zoom ?? rig.viewDis, ZoomTime(rig, zoom));
    }

    public static void RecoverCameraPivotTranWithDis(float dis)
    {
        if (Rig is { } rig)
            ReturnPivot(dis, ZoomTime(rig, dis == rig.viewDis ? null : dis));
    }

    public static void RecoverCameraPivotPos(string? cur_camera_name)
    {
        if (Rig is not { } rig)
            return;
        float? zoom = DistanceOfState(rig, cur_camera_name);
        ReturnPivot(zoom, ZoomTime(rig, zoom));
    }

    public static void RecoverCurSceneCameraPivotPos(int force)
    {
        if (force != 1)
        {
            RecoverCameraPivotPos(Scenes.cur_camera_name);
            return;
        }
        if (Rig is not { } rig || User is not { WatchedTrans: { } model } user)
            return;
        Dialogs.KillPivotTween();
        if (rig.targetTrans is not { } pivot)
            return;
        user.SetPivotTran(model, isUser: true, user.curCameraPovitOffset, reset: true);
        rig.targetPosition = pivot.Position;
    }

    /// <summary>
    /// Moves the camera close to the player; angle_y is the pitch. Returns the six numbers with which <see cref="RecoverDaZaoCameraPivotTran"/> moves
    /// it back.
    /// </summary>
    public static float[]? SetDaZaoCameraPivotTran(float x, float y, float z, float angle_y, float dis)
    {
        if (CameraView.Of(Rig) is not { } from || User is not { WatchedTrans: { } model } user)
            return null;
        user.cameraFollowUser = false;
        float yaw = CameraView.ShortWay(from.Yaw, Rotations.ToEuler(user.rotation).Y);
        GlideClose(from, new CameraView(model.Position + new Vector3(x, y, z), angle_y, yaw, dis));
        return [.. TableOf(from.Pivot), from.Yaw, from.Pitch, from.Distance];
    }

    public static void RecoverDaZaoCameraPivotTran(float x, float y, float z, float angle_x, float angle_y, float dis)
    {
        if (CameraView.Of(Rig) is not { } from)
            return;
        GlideClose(from, new CameraView(new(x, y, z), Pitch: angle_y, Yaw: angle_x, dis)).OnComplete(() =>
        {
            // The movement ends where the player stood when it began, so the pivot is attached to the player again.
            User?.PutPivotOnModel();
            User?.enableManualOperation = true;
        });
    }

    public static void CameraPushDistanceTween(float during, float deltaDis, bool close) => Dialogs.CameraPushDistanceTween(during, deltaDis, close);

    public static void SetPhoto(bool photo) => User?.userController?.SetPhoto(photo);

    /// <summary>Moves the photo camera's pivot sideways and up, at most maxDis away from the player.</summary>
    public static void SetPhotoCameraMove(float x, float y, float dis, float maxDis)
    {
        if (Rig?.targetTrans is not { } pivot || User is not { } user || Camera.Main is not { } camera)
            return;
        var step = (camera.Transform.Right.WithY(0).Normalized() * x + Vector3.UnitY * y).Normalized() * dis;
        if (Vector3.Distance(pivot.Position + step, user.GetPivotBonePosition()) < maxDis)
            UserController.photoPivotOff += step;
    }

    private static Tween GlideClose(CameraView start, CameraView goal)
    {
        // If a movement back were still running, its end would give the player control in the middle of the new close-up.
        s_CloseGlide?.Kill();

        // Calculated in the space of the pivot's parent, because a ship or platform may carry the player during the movement.
        if (RequiredRig.targetTrans.OrNull()?.Parent is { } carrier)
        {
            start = start with { Pivot = carrier.InverseTransformPoint(start.Pivot) };
            goal = goal with { Pivot = carrier.InverseTransformPoint(goal.Pivot) };
        }

        return s_CloseGlide = start.GlideTo(goal, RequiredRig, RequiredRig.smooth_time_max, RequiredRig.camera_parameters?.ease_smooth ?? Ease.InOutQuad,
            isLocal: true);
    }

    /// <summary>Moves the pivot back to the player, at the height that fits the view distance, or the current height when there is none.</summary>
    private static void ReturnPivot(float? viewDistance, float seconds)
    {
        if (User is not { WatchedTrans: { } model } user)
            return;
        float height = viewDistance is { } distance ? user.CameraPivotOffsetAt(distance) : user.curCameraPovitOffset;
        user.SetPivotTran(model, isUser: true, height, reset: false);
        user.cameraFollowUser = false;
        Dialogs.SmoothCameraToTargetLocalPivot(model.TransformPoint(Vector3.UnitY * height), seconds, recover: true);
    }
}
