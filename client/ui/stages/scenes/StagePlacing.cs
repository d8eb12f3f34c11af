using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>How all kinds of stages move their cameras and stands.</summary>
internal static class StagePlacing
{
    /// <summary>Widens the authored view on screens that are taller than the design.</summary>
    public static Camera? FitToScreen(Camera? camera)
    {
        if (camera != null)
            NonstaCamSca.SetView(camera);
        return camera;
    }

    public static void Aim(Camera camera, CfgUISceneCameraInfo row)
    {
        camera.Orthographic = row.projection;
        if (row.projection)
            NonstaCamSca.SetView(camera, orthographicSize: row.size);
        else
            NonstaCamSca.SetView(camera, fieldOfView: row.cameraview);
        Put(camera.Transform, row.CameraPos, row.CameraRot);
        camera.GetComponent<CameraShake>()?.MoveRest(row.CameraPos);
        camera.PostProcessing = !row.is_hide_post_processing;
    }

    public static void Put(Transform? transform, Vector3 localPosition, Vector3 worldAngles)
    {
        transform?.LocalPosition = localPosition;
        transform?.EulerAngles = worldAngles;
    }

    /// <summary>Moves one object and turns another, each angle by itself, and tells the scripts at the end.</summary>
    public static Tween Glide(Transform moved, Transform turned, Vector3 localPosition, Vector3 worldAngles, float duration)
    {
        var (fromPosition, fromAngles) = (moved.LocalPosition, turned.EulerAngles);
        return Tweens.Float(0, 1, duration, Step)
            .Ease(CameraControl.instance?.camera_parameters?.ease_smooth ?? Ease.InOutQuad)
            .OnComplete(CallLuaMethodManager.OnUISceneTweenComplete);

        void Step(float done)
        {
            done = Math.Clamp(done, 0, 1);
            moved.OrNull()?.LocalPosition = Vector3.Lerp(fromPosition, localPosition, done);
            turned.OrNull()?.EulerAngles = Vector3.Lerp(fromAngles, worldAngles, done);
        }
    }
}
