using Engine.Scripting;

namespace Client.Script;

/// <summary>Pictures that must be loaded first: from the game's resources, from files and from the web. Also the portraits of players.</summary>
public partial class PanelManager
{
    public static void SetRawImageRes(WidgetAddress picture, string? folderName, string? resName) => picture.Picture?.SetRawImage(folderName, resName);

    /// <summary>When isClear is above 0, the old picture is hidden at once; otherwise it stays until the new one is loaded.</summary>
    public static void SetRawImage(WidgetAddress picture, string? resName, int isClear) =>
        picture.Picture?.SetRawImage(resName, isClear > 0, isLoading: false, null);

    public static void SetRawImageAndCallback(WidgetAddress picture, string? resName, int isClear, ScriptFunction? callback) =>
        picture.Picture?.SetRawImage(resName, isClear > 0, isLoading: false, Calling(callback));

    public static void SetRawImageGray(WidgetAddress picture, bool state) => picture.Picture?.SetGray(state);

    public static void SetRawImageColor(WidgetAddress picture, float r, float g, float b, float a) => picture.Picture?.SetColor(r, g, b, a);

    public static void SetImageUVRect(WidgetAddress picture, float x, float y, float width, float height) =>
        picture.Picture?.SetImageUVRect(x, y, width, height);

    /// <summary>Shows a picture file from the game's installation or from the client's data folder.</summary>
    public static void SetLocalRawImage(int pid, int compid, string? key, bool is_streamingAssets)
    {
        if (new WidgetAddress(pid, compid).RawImage is not { } image)
            return;
        var slot = RawImageSlot.Of(image);
        int request = slot.Ask();
        if (ResourceManager.LoadTexture(key, is_streamingAssets, texture => slot.Show(request, texture)) is { } known)
            slot.Show(request, known);
    }

    public static void SetWebRawImage(int pid, int compid, string? url)
    {
        if (string.IsNullOrEmpty(url))
        {
            Log.Info("Image url is null");
            return;
        }
        if (new WidgetAddress(pid, compid).RawImage is not { } image)
            return;
        var slot = RawImageSlot.Of(image);
        int request = slot.Ask();
        DownLoadMgr.instance.DownloadImage(ScriptReach.Web(url), (success, texture) =>
        {
            if (!image.IsAlive())
                Log.Info("m_RawImage is null");
            else if (texture == null)
                Log.Info(success ? "texture is null" : "download is fail");
            if (texture != null)
                slot.ShowDownload(request, texture);
        });
    }

    /// <summary>With an empty portrait id the portrait is hidden.</summary>
    public static void SetCustomHead(WidgetAddress head, int role_id, string? portrait_id) => head.Head?.SetCustomHead(role_id, portrait_id);

    /// <summary>With an empty address the portrait is hidden.</summary>
    public static void SetAnchorHead(WidgetAddress head, string? url) => head.Head?.SetAnchorHead(ScriptReach.Web(url));
}
