/*
 * Passes the scripts' requests for photos to ShareManager and reads or changes the view through
 * the current CameraControl. The photo methods keep no state of their own here. Camera getters
 * return 0 and setters do nothing while there is no CameraControl.
 */
namespace Client.Script;

/// <summary>Takes and shares photos, and controls the camera's view.</summary>
public partial class PanelManager
{
    private static ShareManager Share => ShareManager.GetInstance();

    public static void TakePhoto(int camera_type, float lv) => Share.TakePhoto(camera_type, lv);

    public static void TakePhotoEx(int[]? camera_types, float lv) => Share.TakePhotoEx(camera_types ?? [], lv);

    /// <summary>
    /// Only 1 asks for the scene alone; any other number restores the normal display, so each call
    /// with 1 needs a later one with another number.
    /// </summary>
    public static void StartTakePhotoSet(int active)
    {
        if (active == 1)
            Share.SetOnlyShowScene();
        else
            Share.RecoverNormalShow();
    }

    /// <summary>
    /// The image is looked up once, before the routine starts.
    /// </summary>
    public static void SetShareRawImage(int pid, int compid)
        => CoroutineManager.Instance.StartRoutine(Share.ReLoadShareImage(new WidgetAddress(pid, compid).RawImage));

    public static int SavaShare2Photo() => Share.SavePhoto();

    public static void FacebookSharePhoto() => Share.FacebookSharePhoto();

    public static void LineSharePhoto() => Share.LineSharePhoto();

    public static void InstagramSharePhoto() => Share.InstagramSharePhoto();

    public static void DiscordSharePhoto() => Share.DiscordSharePhoto();

    public static void ShareJump(int plaform, string? des) => Share.ShareJump(plaform, des);

    public static void ShareJumpWithUrl(int plaform, string? des, string? title, string? url) => Share.ShareJumpWithUrl(plaform, des, title, url);

    /// <summary>Does nothing, because the publisher's SDK has its own keys. Scripts still call it.</summary>
    public static void SetPlatformConfig(int plat, string? appid, string? appkey, string? appurl) { }

    public static float GetCurCameraView() => CameraControl.instance?.viewDis ?? 0;

    public static void SetCurCameraView(float dis) => CameraControl.instance?.viewDis = dis;

    public static float GetCurCameraFov() => CameraControl.instance?.fieldOfView ?? 0;

    /// <summary>
    /// Accepts only angles strictly between 0 and 180. With 0, 180 or NaN the camera keeps its
    /// angle.
    /// </summary>
    public static void SetCurCameraFov(float fov)
    {
        if (fov is > 0 and < 180)
            CameraControl.instance?.fieldOfView = fov;
    }
}
