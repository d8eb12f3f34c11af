using System.Collections;
using Engine.Device;
using Engine.Rendering;
using Engine.UI;
using Engine.Web;

namespace Client.Platform;

/// <summary>Takes the photo that the player shares, shows it, and hands it to the album and the social networks. Each replaces the one before.</summary>
public sealed class ShareManager : BaseSingle<ShareManager>
{
    private const string mShareTextureName = "wxshare.jpg";
    private const int Quality = 100;
    private const int PhotoSavedMessage = 58001;

    // What the scripts can choose for TakePhoto.
    private const int SceneAndOverlay = 1;
    private const int OverlayAlone = 2;

    // The cameras that the scripts can name for TakePhotoEx.
    private const int SceneCamera = 1;
    private const int InterfaceCamera = 2;
    private const int OverlayCamera = 3;

    private static readonly int[] s_LayersOutOfPhotos = [21, 28];

    /// <summary>Hides the blob shadows while only the scene is shown; null otherwise.</summary>
    private IDisposable? m_ShadowRest;

    public static string SharePath => $"{Folders.Persistent}/{mShareTextureName}";

    public override void OnInit() => isInited = true;

    /// <summary>An unknown choice of cameras gives a blank picture.</summary>
    /// <param name="lv">The picture's size, in screens.</param>
    public void TakePhoto(int camera_type, float lv) => Take(lv, photo =>
    {
        if (camera_type == SceneAndOverlay)
            photo.DrawScene();
        if (camera_type is SceneAndOverlay or OverlayAlone)
            photo.Draw(YuloCamera.uiShareCamera);
    });

    public void TakePhotoEx(int[] camera_types, float lv) => Take(lv, photo =>
    {
        foreach (int camera in camera_types)
            switch (camera)
            {
                case SceneCamera: photo.DrawScene(); break;
                case InterfaceCamera: photo.Draw(YuloCamera.uiCamera); break;
                case OverlayCamera: photo.Draw(YuloCamera.uiShareCamera); break;
            }
    });

    public static void DrawAllMeshInstanced()
    {
        GrassInfo.InitiativeRenderer();
        TerrainGrass.InitiativeRenderer();
        Zk_Cloud.InitiativeRenderer();
        ShadowDraw.InitiativeRenderer();
    }

    public void SetOnlyShowScene() => SetPhotoMode(isOn: true);

    public void RecoverNormalShow() => SetPhotoMode(isOn: false);

    /// <summary>Shows everything again when the player leaves the place while only the scene is shown.</summary>
    public void EndOnlyShowScene()
    {
        if (m_ShadowRest != null)
            RecoverNormalShow();
    }

    /// <summary>A picture that can't be read leaves the image as it was.</summary>
    public IEnumerator ReLoadShareImage(RawImage? rawImage)
    {
        if (!rawImage.IsAlive())
            yield break;
        var slot = RawImageSlot.Of(rawImage);
        int asked = slot.Ask();
        using var request = WebRequest.GetPicture(SharePath).Send();
        yield return request;
        if (request.Picture is { } picture)
            slot.ShowDownload(asked, new Texture2D(picture, name: mShareTextureName));
    }

    /// <summary>1 when the album took the photo, else 0.</summary>
    public int SavePhoto()
    {
        var now = DateTime.Now;
        if (!SDKInterface.Instance.SavePhoto2Album(SharePath, $"mrlo_{now.Year}_{now.Month}_{now.Day}_{now.Hour}_{now.Minute}_{now.Second}.jpg"))
            return 0;
        CallLuaMethodManager.ParseMsgCode(PhotoSavedMessage);
        return 1;
    }

    public void FacebookSharePhoto() => SDKInterface.Instance.FacebookSharePhoto(SharePath);

    public void LineSharePhoto() => SDKInterface.Instance.LineSharePhoto(SharePath);

    public void InstagramSharePhoto() => SDKInterface.Instance.InstagramSharePhoto(SharePath);

    public void DiscordSharePhoto() => SDKInterface.Instance.DiscordSharePhoto(SharePath);

    // Sharing goes through the publisher's kit; these have no work.
    public void ShareJump(int plaform, string? des) { }

    public void ShareJumpWithUrl(int plaform, string? des, string? title, string? url) { }

    public void ReLoadShareImage() { }

    public void InitShareSDK() { }

    private static void Take(float scale, Action<CameraPhoto> draw)
    {
        if (!Camera.Main.IsAlive() || !YuloCamera.uiCamera.IsAlive())
            return;
        using (var photo = new CameraPhoto(scale))
        {
            draw(photo);
            photo.SaveJpeg(SharePath, Quality);
        }
        Log.Info("pic saved at : " + SharePath);
        CallLuaMethodManager.TakePhotoSuc();
    }

    private void SetPhotoMode(bool isOn)
    {
        m_ShadowRest?.Dispose();
        m_ShadowRest = isOn ? ShadowModule.Hide() : null;
        EntityManager.GetInstance().ChangeUserShadowShowState(!isOn);
        foreach (int layer in s_LayersOutOfPhotos)
        {
            if (isOn)
                CameraControl.instance?.CloseMainCullingMask(layer);
            else
                CameraControl.instance?.OpenMainCullingMask(layer);
        }
        PanelCoreManager.GetInstance().SetCinemaUIState(isOn);
    }
}
