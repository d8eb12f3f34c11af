using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>Places cameras and models; all kinds of stages use it.</summary>
internal static class StagePlacing
{
    /// <summary>Widens the camera's view on screens that are taller than the one the stage was designed for.</summary>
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

    /// <summary>Moves one object and turns another smoothly. The three angles are interpolated separately. At the end the scripts are told.</summary>
    /// <param name="turned">Asked again for each step, because another object may take its place meanwhile.</param>
    public static Tween Glide(Transform moved, Func<Transform?> turned, Vector3 localPosition, Vector3 worldAngles, float duration)
    {
        var (fromPosition, fromAngles) = (moved.LocalPosition, turned()?.EulerAngles ?? worldAngles);
        return Tweens.Float(0, 1, duration, Step)
            .Ease(CameraControl.instance?.camera_parameters?.ease_smooth ?? Ease.InOutQuad)
            .OnComplete(CallLuaMethodManager.OnUISceneTweenComplete);

        void Step(float done)
        {
            done = Math.Clamp(done, 0, 1);
            moved.OrNull()?.LocalPosition = Vector3.Lerp(fromPosition, localPosition, done);
            turned()?.EulerAngles = Vector3.Lerp(fromAngles, worldAngles, done);
        }
    }
}
