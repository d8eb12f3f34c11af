/*
 * Each setter clears the image, stores what is wanted, takes a request number from the image's
 * RawImageSlot and starts the load. The callback hands that number back to the slot, which refuses
 * a picture if a newer request or a clear came in between. Portraits are counted in
 * CustomHeadManager through m_HoldsHead, while a downloaded texture belongs to the slot, so the
 * two are released in different ways.
 */
using Engine.Rendering;
using Engine.UI;
using Engine.Web;

namespace Client.UI;

/// <summary>
/// Shows a portrait that a player made, or a picture from the web. It remembers the last one requested and loads it again when it is enabled.
/// </summary>
public sealed class CustomRawImageController : Component
{
    [Authored] private RawImage? m_RawImage;

    private int mRoleId;
    private string mPortraitId = "";
    private string mHeadUrl = "";
    /// <summary>
    /// True while a reference is counted for mRoleId and mPortraitId, so that each AddRefCount is
    /// matched by one CutRefCount.
    /// </summary>
    private bool m_HoldsHead;

    private RawImage? rawImage => m_RawImage.IsAlive() ? m_RawImage : m_RawImage = GetComponent<RawImage>();

    /// <summary>With an empty portrait id the image stays hidden.</summary>
    public void SetCustomHead(int role_id, string? portrait_id)
    {
        // Must come before the fields change, because it gives back the reference under the old
        // role and portrait ids.
        ClearRawImage();
        (mRoleId, mPortraitId, mHeadUrl) = (role_id, portrait_id ?? "", "");
        if (rawImage is not { } image || mPortraitId.Length == 0)
            return;
        int request = RawImageSlot.Of(image).Ask();
        CustomHeadManager.GetInstance().LoadCustomHead(role_id, mPortraitId, texture => OnCustomHeadLoaded(request, texture));
    }

    public void SetAnchorHead(string? url)
    {
        Log.Info("Head Url ++ " + WebAddress.WithoutQuery(url));
        ClearRawImage();
        Log.Info("Head Url ++ 1 ");
        if (rawImage is not { } image)
        {
            Log.Info("Head Url ++ 2 ");
            return;
        }
        (mPortraitId, mHeadUrl) = ("", url ?? "");
        if (mHeadUrl.Length == 0)
            return;
        Log.Info("Head Url ++ 3 ");
        int request = RawImageSlot.Of(image).Ask();
        DownLoadMgr.instance.DownloadImage(mHeadUrl, (success, texture) => OnAchorHeadLoad(request, success, texture));
    }

    public void ClearRawImage()
    {
        // This also raises the request number: if request 3 is still loading, the number becomes 4
        // and the late picture is refused.
        m_RawImage.OrNull()?.GetComponent<RawImageSlot>()?.Clear();
        rawImage?.Hide();
        if (m_HoldsHead)
            CustomHeadManager.GetInstance().CutRefCount(mRoleId, mPortraitId);
        m_HoldsHead = false;
    }

    protected override void OnCreated()
    {
        if (rawImage is { Texture: null } empty)
            empty.Enabled = false;
    }

    protected override void OnEnabled()
    {
        // The setters empty the other source's field, so at most one of the portrait id and the
        // address is filled.
        if (mRoleId > 0 && mPortraitId.Length > 0)
            SetCustomHead(mRoleId, mPortraitId);
        else if (mHeadUrl.Length > 0)
            SetAnchorHead(mHeadUrl);
    }

    // Without a picture of its own this component leaves the image alone: another one may be using it, and would not show its picture again.
    protected override void OnDisabled()
    {
        // The id and address are kept, which lets OnEnabled request the picture again.
        if (mPortraitId.Length > 0 || mHeadUrl.Length > 0)
            ClearRawImage();
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            ClearRawImage();
    }

    private void OnCustomHeadLoaded(int request, Texture? texture)
    {
        Log.Info("OnCustomHeadLoaded");
        if (!this.IsAlive())
            return;
        if (!m_RawImage.IsAlive())
        {
            Log.Error("OnCustomHeadLoaded m_RawImage is null");
        }
        else if (!texture.IsAlive())
        {
            Log.Error("OnCustomHeadLoaded texture is null");
        }
        else if (RawImageSlot.Of(m_RawImage).Show(request, texture) && !m_HoldsHead)
        {
            // Counted only once the slot has accepted the picture. A repeated callback for the
            // same request would be accepted again, but m_HoldsHead stops a second count.
            m_HoldsHead = true;
            OweSomething();
            CustomHeadManager.GetInstance().AddRefCount(mRoleId, mPortraitId);
        }
    }

    private void OnAchorHeadLoad(int request, bool success, Texture? texture)
    {
        Log.Info("OnAchorHeadLoad");
        if (!m_RawImage.IsAlive())
        {
            Log.Info("OnAchorHeadLoad m_RawImage is null");
            // No slot will take over this download, so it is destroyed here.
            texture?.Destroy();
        }
        else if (!success || texture == null)
        {
            Log.Info(success ? "OnAchorHeadLoad texture is null" : "OnAchorHeadLoad download is fail");
        }
        else
        {
            Log.Info("OnAchorHeadLoad texture set");
            RawImageSlot.Of(m_RawImage).ShowDownload(request, texture);
        }
    }
}
